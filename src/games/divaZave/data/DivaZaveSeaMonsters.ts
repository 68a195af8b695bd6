export interface DivaZaveSeaMonsterRecord {
  /** Row in the table. */
  readonly Level: number;
  readonly Name: string;
  /** Component of the monster at the boat. */
  readonly Comp: string;
  /** Component of the monster on the cutting board: its body, then its barnacles. */
  readonly KillComp: string;
  /** Hit points of each barnacle. */
  readonly ScaleHp: number;
  /** Coins for removing all barnacles from the monster. */
  readonly Coin: number;
  /** Progress points for each barnacle. */
  readonly value: number;
}

/** Sea monsters that come to the boat to get their barnacles scraped off. */
export const DivaZaveCleanFishList: readonly DivaZaveSeaMonsterRecord[] = [
  {
    Level: 0,
    Name: '藤壶海龟',
    Comp: 'CleanFish0',
    KillComp: 'CleanKill0',
    ScaleHp: 10,
    Coin: 100,
    value: 1,
  },
  {
    Level: 1,
    Name: '藤壶鲸鱼',
    Comp: 'CleanFish1',
    KillComp: 'CleanKill1',
    ScaleHp: 20,
    Coin: 200,
    value: 2,
  },
  {
    Level: 2,
    Name: '藤壶鲨鱼',
    Comp: 'CleanFish2',
    KillComp: 'CleanKill2',
    ScaleHp: 30,
    Coin: 300,
    value: 3,
  },
];

/** The same table under the name that the code of the deck uses. */
export { DivaZaveCleanFishList as DivaZaveSeaMonsters };
