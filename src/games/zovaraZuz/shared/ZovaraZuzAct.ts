/** Actions of players and beasts. The players' figures have animations with the same names, except for `death`. */
export const ZovaraZuzAct = {
  Idle: 'Idle',
  Move: 'Move',
  Attack: 'Attack',
  death: 'death',
} as const;
export type ZovaraZuzAct = (typeof ZovaraZuzAct)[keyof typeof ZovaraZuzAct];
