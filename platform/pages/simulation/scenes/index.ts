import type { Scene } from '../Pen.ts'
import { biology } from './biology.ts'
import { chemistry } from './chemistry.ts'
import { electricity } from './electricity.ts'
import { heat } from './heat.ts'
import { motion } from './motion.ts'
import { waves } from './waves.ts'

/** By the name of the picture that stands for a topic, without its suffix. */
export const scenes: Record<string, Scene> = { ...motion, ...waves, ...heat, ...electricity, ...chemistry, ...biology }
