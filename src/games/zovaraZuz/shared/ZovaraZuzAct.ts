/** What players and enemies do; the players' figures have actions of these names. */
export const ZovaraZuzAct = {
  Idle: 'Idle',
  Move: 'Move',
  Attack: 'Attack',
  death: 'death',
} as const;
export type ZovaraZuzAct = (typeof ZovaraZuzAct)[keyof typeof ZovaraZuzAct];
