/** What somebody can do at the places of the map; the last two also name what a video doubles. */
export enum ZaRudEventTag {
  KnockEgg = 'KnockEgg',
  Atk = 'Atk',
  Hp = 'Hp',
}
