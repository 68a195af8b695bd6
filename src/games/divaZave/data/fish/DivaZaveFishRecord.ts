/** A fish or a treasure. */
export interface DivaZaveFishRecord {
  /** The id: its index in `DivaZaveFishList`. */
  readonly Level: number;
  /** How many of them swim in a sea at once. */
  readonly fishMax: number;
  /** Grade, 1 to 5. Higher grades are rarer. */
  readonly xx: number;
  /** Component for the cutting board. Treasures have none: they are paid when the hook is back. */
  readonly KillComp?: string;
  /** Name of the picture. */
  readonly Img: string;
  readonly Name: string;
  /** Hit points that the hook has to remove to catch it. */
  readonly HP: number;
  /** Smallest and largest y position in the scene, px. */
  readonly Depth: readonly [number, number];
  /** Meat for each piece that is cut off, or coins for a treasure. */
  readonly value: number;
  /** Hit points of each piece on the cutting board. */
  readonly ScaleHp: number;
  /** Swimming speed, px per step. */
  readonly Speed: number;
}

type FishRow = readonly [
  drawingNumber: number,
  name: string,
  countPerSea: number,
  grade: number,
  hp: number,
  minY: number,
  maxY: number,
  meatPerPiece: number,
  hpPerPiece: number,
  speed: number,
];

export type FishWithoutId = Omit<DivaZaveFishRecord, 'Level'>;

/**
 * Converts rows into records. Cutting views have the number of their drawing. Pictures have it, too, but the first
 * seven are numbered from 1: drawing 0 has the picture `y1` and the cutting view `FishKill0`.
 */
export function toFishRecords(rows: readonly FishRow[]): FishWithoutId[] {
  return rows.map(([drawingNumber, Name, fishMax, xx, HP, from, to, value, ScaleHp, Speed]) => ({
    fishMax,
    xx,
    KillComp: `FishKill${drawingNumber}`,
    Img: `y${drawingNumber < 7 ? drawingNumber + 1 : drawingNumber}`,
    Name,
    HP,
    Depth: [from, to],
    value,
    ScaleHp,
    Speed,
  }));
}
