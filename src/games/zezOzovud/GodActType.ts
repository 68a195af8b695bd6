/** Names of the animations of the player's figure and of pets. */
export enum GodActType {
  Idle = 'daiji',
  Move = 'yidong',
  ATK = 'gongji',
}
