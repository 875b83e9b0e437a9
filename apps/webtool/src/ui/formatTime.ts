/*
 * Writes a time to the minute, in the device's own time zone.
 */
import dayjs from 'dayjs'

export const formatTime = (time: string | number) => dayjs(time).format('YYYY-MM-DD HH:mm')
