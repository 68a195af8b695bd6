import type { Art, Parts } from '#kit';
import { artAt, boundsOf, moved } from '#kit';

/** The drawn parts of a file's figures. Those that look the same are kept once. */
export class PartSet {
  readonly arts = new Map<string, Art>();
  private readonly names = new Map<string, string>();

  constructor(private readonly scale: number) {}

  /** By slot the name of its picture. */
  addAll(parts: Parts): Record<string, string | null> {
    return Object.fromEntries(Object.entries(parts).map(([slot, svg]) => [slot, this.add(svg)]));
  }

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

/** Markup with as much of the plane as it covers. */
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
