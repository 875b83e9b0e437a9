/*
 * Joins the merging and event helpers into one object, utils.
 */
import { commonUtils } from './commonUtils.ts'
import { EventListener } from './EventListener.ts'

export const utils = { ...commonUtils, ...EventListener }
