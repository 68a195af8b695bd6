import type { Art, MarkupBySlot } from '#kit';
import { artAt, boundsOf, moved } from '#kit';

/** Drawn parts of the figures in one file. Equal parts are stored once. */
export class PartSet {
  readonly arts = new Map<string, Art>();
  private readonly names = new Map<string, string>();

  constructor(private readonly scale: number) {}

  /** Adds the parts of one figure. Returns the name of the picture for each slot. */
  addAll(parts: MarkupBySlot): Record<string, string | null> {
    return Object.fromEntries(Object.entries(parts).map(([slot, svg]) => [slot, this.add(svg)]));
  }

  /** Returns the name of the picture. Equal parts share one, unless `name` is given. */
  add(svg: string | null, name?: string): string | null {
    if (!svg) return null;
    const existingName = this.names.get(svg);
    if (existingName && !name) return existingName;
    const pictureName = name ?? `p${this.arts.size}`;
    this.arts.set(pictureName, trimmedArt(svg, this.scale));
    if (!existingName) this.names.set(svg, pictureName);
    return pictureName;
  }
}

/** Returns the drawing with bounds that fit its content. */
function trimmedArt(svg: string, scale: number): Art {
  const drawing = moved(0, 0, svg, 0, scale);
  const box = boundsOf(drawing);
  const [left, top] = [Math.floor(box.x) - 1, Math.floor(box.y) - 1];
  return artAt(
    left,
    top,
    Math.ceil(box.x + box.width) + 1 - left,
    Math.ceil(box.y + box.height) + 1 - top,
    drawing,
  );
}
