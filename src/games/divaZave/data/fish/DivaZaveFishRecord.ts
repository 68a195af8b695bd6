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

export const toFishRecords = (rows: readonly FishRow[]): FishWithoutId[] =>
  rows.map(([drawingNumber, name, countPerSea, grade, hp, minY, maxY, meatPerPiece, hpPerPiece, speed]) => ({
    fishMax: countPerSea,
    xx: grade,
    KillComp: `FishKill${drawingNumber}`,
    Img: pictureNameOf(drawingNumber),
    Name: name,
    HP: hp,
    Depth: [minY, maxY],
    value: meatPerPiece,
    ScaleHp: hpPerPiece,
    Speed: speed,
  }));

/** The pictures of the first seven drawings are numbered from 1: drawing 0 has the picture `y1`. */
const pictureNameOf = (drawingNumber: number): string =>
  `y${drawingNumber < 7 ? drawingNumber + 1 : drawingNumber}`;
