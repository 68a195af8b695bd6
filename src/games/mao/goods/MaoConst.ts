import { BagWeight } from '#savedata/parts/DavGoods';

/** The numbers of the base and its raids. Money is in Dav coins. */
export const MaoConst = {
  /** Pixels a step: the cat, and the bosses before they hurry. */
  SPEED_MOVE: 4,
  /** What a watched video pays. */
  VideoMaoCoin: 500_000,
  /** Soldiers on a map. */
  EnemyNum: 20,
  BagWeight,
  /** The cat's life without clothing and helmet. */
  BaseHp: 2500,
  /** The price of an exploration. */
  KanTanCoin: 2_000_000,
  /** Pieces that make a mecha. */
  PieceNum: 100,
  /** Pieces in a box that holds pieces. */
  KanTanPieceNum: 5,
  /** The price of a skin. */
  SkinCoin: 800_000,
  /** With so many bosses beaten, one surely drops its arm. */
  BossDropCount: 7,
} as const;
