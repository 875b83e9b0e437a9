import monster1 from './monsters/monster1.svg'
import monster2 from './monsters/monster2.svg'
import monster3 from './monsters/monster3.svg'
import monster4 from './monsters/monster4.svg'
import monster5 from './monsters/monster5.svg'

/** The last one shows a group and never stands for a single student. */
export const monsterAvatars = [monster1, monster2, monster3, monster4, monster5] as const

export function drawMonster(): string {
  return monsterAvatars[Math.floor(Math.random() * 4)]!
}
