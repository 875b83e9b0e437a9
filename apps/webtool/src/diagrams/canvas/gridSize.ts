/** Pixels between the lines along which the hand moves elements. */
export const gridSize = 5
