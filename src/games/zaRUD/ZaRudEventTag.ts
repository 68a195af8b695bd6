/** The actions at the event points of the map. */
export enum ZaRudEventTag {
  KnockEgg = 'KnockEgg',
  Atk = 'Atk',
  Hp = 'Hp',
}

/** The values that a video can double. */
export type BoostTag = ZaRudEventTag.Atk | ZaRudEventTag.Hp;
