const retryDelayMs = 3000

/** Loads code that somebody waits for. On a dead line it tries on while it is wanted, and tells so once. */
export async function keepLoading<Code>(load: () => Promise<Code>, tellDeadLine?: () => void, isWanted = () => true): Promise<Code> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await load()
    } catch (error) {
      if (!isWanted()) throw error
      if (attempt === 1) tellDeadLine?.()
      await new Promise((resolve) => { setTimeout(resolve, retryDelayMs) })
    }
  }
}
