import { router } from '../../shell/router'
import { tellContainer } from '../../shell/surroundings'

type CreatedPlan = { address: string; id: string; userId: string }

const { history } = router.options

export const currentAddress = (): string => history.location

/**
 * The address of a new plan stays as it is when the plan has been stored. Its entry in the history remembers the plan,
 * so that a reload opens it instead of creating another.
 */
export function rememberCreatedPlan(plan: CreatedPlan): void {
  if (currentAddress() !== plan.address) return
  history.replace(plan.address, { createdPlan: plan })
  tellContainer({ plan: { id: plan.id, userId: plan.userId } })
}

export function recallCreatedPlan(): CreatedPlan | undefined {
  const { createdPlan } = history.state as { createdPlan?: CreatedPlan }
  return createdPlan?.address === currentAddress() ? createdPlan : undefined
}
