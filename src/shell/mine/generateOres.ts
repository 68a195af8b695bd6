/** Columns that the ore tables of all mines have. */
export interface OreRow {
  readonly Hp: number;
  /** The page of a block that shows this ore. */
  readonly Icon: string;
  /** First line that can contain the ore. Line 0 is the surface. */
  readonly UpLine: number;
  /** Last line that can contain the ore. */
  readonly DownLine: number;
}

export const COLUMN_COUNT = 14;
/** The mine consists of this many layers, each filled with one kind of ore. */
const LAYER_COUNT = 3;
const VEIN_CHANCE = 0.3;

/** Only these columns have a block at the surface. The player starts there. */
const SURFACE_COLUMNS = { from: 5, to: 8 } as const;

/**
 * Returns the ores of a new mine by line and column. Line 0 is the surface. Where veins overlap, the ore that is later
 * in the table replaces the earlier one.
 */
export function generateOres<Ore extends OreRow>(ores: readonly Ore[]): (Ore | null)[][] {
  // The table begins with the layers, from top to bottom. All other ores form veins in them.
  const layers = ores.slice(0, LAYER_COUNT);
  const veins = ores.slice(LAYER_COUNT);
  // The uppermost layer also has some blocks at the surface.
  const lines = [surfaceLine(layers[0] ?? null)];
  for (const layer of layers) addLayer(layer, lines);
  for (const vein of veins) addVein(vein, lines);
  return lines;
}

/** Fills the lines of a layer with its ore. */
function addLayer<Ore extends OreRow>(layer: Ore, lines: (Ore | null)[][]): void {
  for (let line = layer.UpLine; line <= layer.DownLine; line++) {
    lines[line] = Array(COLUMN_COUNT).fill(layer);
  }
}

/** Replaces random blocks by the ore of a vein, in all lines that can contain it. */
function addVein<Ore extends OreRow>(vein: Ore, lines: (Ore | null)[][]): void {
  for (const line of lines.slice(vein.UpLine, vein.DownLine + 1)) {
    for (let column = 0; column < COLUMN_COUNT; column++)
      if (Math.random() < VEIN_CHANCE) line[column] = vein;
  }
}

function surfaceLine<Ore>(ore: Ore | null): (Ore | null)[] {
  const hasBlock = (column: number) => column >= SURFACE_COLUMNS.from && column <= SURFACE_COLUMNS.to;
  return Array.from({ length: COLUMN_COUNT }, (_, column) => (hasBlock(column) ? ore : null));
}
