/** A fish, or a treasure that lies in the sea. */
export interface DivaZaveFishRecord {
  /** Its id: its place in `DivaZaveFishList`. */
  readonly Level: number;
  /** How many of it swim in a sea at once. */
  readonly fishMax: number;
  /** Grade, 1 to 5. */
  readonly xx: number;
  /** The view in which it is cut. A treasure has none: it is paid when the hook is back. */
  readonly KillComp?: string;
  readonly Img: string;
  readonly Name: string;
  /** What the hook has to strike off before it is caught. */
  readonly HP: number;
  /** Where it swims, px of the sea scene, upper and lower end. */
  readonly Depth: readonly [number, number];
  /** Meat for each piece that is cut off; coins for a whole treasure. */
  readonly value: number;
  /** What the knife has to strike off each piece. */
  readonly ScaleHp: number;
  /** Px a step. */
  readonly Speed: number;
}

/** Its drawing's number, name, how many, grade, hit points, depth from and to, value, each piece's hit points, speed. */
type FishRow = readonly [number, string, number, number, number, number, number, number, number, number];

export type FishWithoutId = Omit<DivaZaveFishRecord, 'Level'>;

/** The fish of a table. The first seven drawings are counted from 1, their cutting views from 0. */
export function toFishRecords(rows: readonly FishRow[]): FishWithoutId[] {
  return rows.map(([drawing, Name, fishMax, xx, HP, from, to, value, ScaleHp, Speed]) => ({
    fishMax,
    xx,
    KillComp: `FishKill${drawing}`,
    Img: `y${drawing < 7 ? drawing + 1 : drawing}`,
    Name,
    HP,
    Depth: [from, to],
    value,
    ScaleHp,
    Speed,
  }));
}
