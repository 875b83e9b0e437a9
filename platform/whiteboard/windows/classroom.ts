/*
 * Buttons for classroom aids and games, each a route of `webtool`. The timer and the group scoring
 * have sizes of their own; the others share 1280 by 720. None names an `insertFunction`, so
 * pressing insert has no page function to run.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Timer', app: 'webtool', route: '#/timer', width: 760, height: 460 },
  { title: 'Group scoring', app: 'webtool', route: '#/scoring', width: 1100, height: 760 },
  { title: 'Copybook', app: 'webtool', route: '#/copybook', width: 1280, height: 720 },
  { title: 'Sports game', app: 'webtool', route: '#/sportsGame', width: 1280, height: 720 },
  { title: 'Note-length game', app: 'webtool', route: '#/noteLengthGame', width: 1280, height: 720 },
  { title: 'Pitch game', app: 'webtool', route: '#/pitchGame', width: 1280, height: 720 },
  { title: 'Dynasties', app: 'webtool', route: '#/dynasties', width: 1280, height: 720 },
  { title: 'Animal cell', app: 'webtool', route: '#/animalCell', width: 1280, height: 720 },
] satisfies AppWindow[]
