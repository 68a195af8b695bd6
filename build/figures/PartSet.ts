import type { Art, MarkupBySlot } from '#kit';
import { artAt, boundsOf } from '#kit';

/** Empty space around a part, so that it has smooth edges when it is rotated. */
const MARGIN_PX = 1;

/** Drawn parts of the figures in one file. Equal parts are stored once. */
export class PartSet {
  readonly arts = new Map<string, Art>();
  private readonly names = new Map<string, string>();

  constructor(private readonly scale: number) {}

  /** Adds the parts of one figure. Returns the name of the picture for each slot, or null for an empty slot. */
  addAll(parts: MarkupBySlot): Record<string, string | null> {
    return Object.fromEntries(Object.entries(parts).map(([slot, svg]) => [slot, svg ? this.add(svg) : null]));
  }

  /** Adds a part, unless there is an equal one. Returns the name of its picture. */
  private add(svg: string): string {
    const existingName = this.names.get(svg);
    if (existingName) return existingName;
    const name = `p${this.arts.size}`;
    this.names.set(svg, name);
    this.addNamed(name, svg);
    return name;
  }

  /** Adds a part that the game finds by its name. */
  addNamed(name: string, svg: string): void {
    this.arts.set(name, trimmedArt(svg, this.scale));
  }
}

/** Returns the drawing with bounds that fit its content. */
function trimmedArt(svg: string, scale: number): Art {
  const drawing = `<g transform="scale(${scale})">${svg}</g>`;
  const bounds = boundsOf(drawing);
  const left = Math.floor(bounds.x) - MARGIN_PX;
  const top = Math.floor(bounds.y) - MARGIN_PX;
  const right = Math.ceil(bounds.x + bounds.width) + MARGIN_PX;
  const bottom = Math.ceil(bounds.y + bounds.height) + MARGIN_PX;
  return artAt(left, top, right - left, bottom - top, drawing);
}
