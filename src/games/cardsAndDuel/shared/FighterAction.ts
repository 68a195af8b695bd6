/** The animations that all figures of fighters have. The skills of a duel have more. */
export enum FighterAction {
  Stand = 'daiji',
  Walk = 'yidong',
  Attack = 'gongji',
  FallDown = 'daodi',
}
