/** Whether the teacher really wants it. The dialog loads with the first question. */
export async function askSure(question: string): Promise<boolean> {
  const { confirmBox } = await import('./confirmBox')
  return confirmBox(question)
}
