interface CreatedPlan { address: string; id: string; userId: string }

/**
 * The address of a new plan stays as it is when the plan has been stored. Its entry in the window's history remembers
 * the plan, so that a reload opens it instead of creating another.
 */
export function rememberCreatedPlan(plan: CreatedPlan): void {
  if (location.hash === plan.address) history.replaceState({ ...history.state, createdPlan: plan }, '')
}

export function recallCreatedPlan(): CreatedPlan | undefined {
  const { createdPlan } = history.state as { createdPlan?: CreatedPlan } | null ?? {}
  return createdPlan?.address === location.hash ? createdPlan : undefined
}
