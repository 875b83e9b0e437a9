/** How requests name a pack among the types of resources. */
export const packType = '10'
