/** Whether another screen led to this one. A host may also open it in a window of its own, with nothing before it. */
export const canGoBack = (): boolean => Boolean((history.state as { back?: string } | null)?.back)
