/** The frame after the next begins when the next one is on the screen. */
export const painted = () => new Promise((resolve) => { requestAnimationFrame(() => requestAnimationFrame(resolve)) })
