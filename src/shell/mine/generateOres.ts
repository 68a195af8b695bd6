/** What the tables of all mines have in common. */
export interface OreRow {
  readonly Hp: number;
  /** The page on which a block shows it. */
  readonly Icon: string;
  /** The first and the last line in which it lies. */
  readonly UpLine: number;
  readonly DownLine: number;
}

export const COLUMN_COUNT = 14;
/** So many ores of a mine lie beneath each other and fill it; all others are veins in them. */
const LAYER_COUNT = 3;
const VEIN_CHANCE = 0.3;

/** The only columns with ground over the first line: here the mine begins. */
const SURFACE_COLUMNS = { from: 5, to: 8 } as const;

/** Lays out a new mine, line by line; line 0 is its surface. Where veins meet, the latest one is seen. */
export function generateOres<Ore extends OreRow>(ores: readonly Ore[]): (Ore | null)[][] {
  const [topOre = null] = ores;
  const isSurface = (column: number) => column >= SURFACE_COLUMNS.from && column <= SURFACE_COLUMNS.to;
  const lines = [Array.from({ length: COLUMN_COUNT }, (_, column) => (isSurface(column) ? topOre : null))];
  for (const layer of ores.slice(0, LAYER_COUNT)) {
    for (let line = layer.UpLine; line <= layer.DownLine; line++)
      lines[line] = Array(COLUMN_COUNT).fill(layer);
  }
  for (const vein of ores.slice(LAYER_COUNT)) {
    for (const line of lines.slice(vein.UpLine, vein.DownLine + 1)) {
      for (let column = 0; column < COLUMN_COUNT; column++)
        if (Math.random() < VEIN_CHANCE) line[column] = vein;
    }
  }
  return lines;
}
