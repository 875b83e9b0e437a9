/** Within this time two presses are one double press, as systems count them. */
export const doublePressMs = 500
