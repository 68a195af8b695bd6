import { BagWeight } from '#savedata/parts/DavGoods';

/** Numbers that several parts of the game use. Prices are in Dav coins. */
export const MaoConst = {
  /** Speed of the cat and the basic speed of bosses, in pixels per step. */
  SPEED_MOVE: 4,
  /** Coins for a video. */
  VideoMaoCoin: 500_000,
  /** Number of soldiers in a raid. */
  EnemyNum: 20,
  BagWeight,
  /** Hit points of the cat without armour. */
  BaseHp: 2500,
  /** Price of an exploration, which finds a box. */
  KanTanCoin: 2_000_000,
  /** Number of pieces needed to build the mecha. */
  PieceNum: 100,
  /** Number of mecha pieces in a box, if it contains any. */
  KanTanPieceNum: 5,
  /** Price of a skin. */
  SkinCoin: 800_000,
  /** The seventh boss that the player defeats drops its gun for certain. The others drop it by chance. */
  BossDropCount: 7,
} as const;
