/** What the role and the pets can do, as their figures call it. */
export enum GodActType {
  Idle = 'daiji',
  Move = 'yidong',
  ATK = 'gongji',
}
