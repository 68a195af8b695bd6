/** What somebody can do at the places of the map. */
export enum ZaRudEventTag {
  KnockEgg = 'KnockEgg',
  Atk = 'Atk',
  Hp = 'Hp',
}

/** What a video doubles. */
export type BoostTag = ZaRudEventTag.Atk | ZaRudEventTag.Hp;
