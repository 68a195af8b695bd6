export interface DivaZaveSeaMonsterRecord {
  readonly Level: number;
  readonly Name: string;
  /** How it waits at the boat. */
  readonly Comp: string;
  /** How it lies under the knife: its body, then its barnacles. */
  readonly KillComp: string;
  /** What the knife has to strike off each barnacle. */
  readonly ScaleHp: number;
  /** What it leaves when it is clean. */
  readonly Coin: number;
  /** Points for each barnacle. */
  readonly value: number;
}

/** Sea monsters that want their barnacles scraped off. */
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

/** The same, as the sea calls those that come to the boat. */
export { DivaZaveCleanFishList as DivaZaveSeaMonsters };
