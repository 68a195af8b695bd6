import type { Color, ShapeSource, StyledPath } from '#kit';
import { shape } from '#kit';

/** Where a drawing's origin lies, and how much larger it is shown. */
export interface Zoom {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

interface Ink {
  readonly fill?: Color;
  readonly rim?: Color;
  readonly rimWidth?: number;
}

/** Ways that the game draws itself: sharp at any size, and next to no bytes. */
export const lineArt = (ways: readonly StyledPath[]): ShapeSource => shape('drawing', { paths: ways });

export function drawnWay(way: string, zoom: Zoom, { fill, rim, rimWidth }: Ink): StyledPath {
  return [zoomed(way, zoom), fill ?? null, rim, rimWidth];
}

/** A way at its place, in whole px. Small letters tell steps from where the pen is, capital ones places. */
function zoomed(way: string, { x, y, scale }: Zoom): string {
  return way.replace(/([a-zA-Z])([^a-zA-Z]*)/g, (_, command: string, numbers: string) => {
    const isPlace = command < 'a';
    const values = numbers.match(/-?\d*\.?\d+/g) ?? [];
    return (
      command +
      values.map((value, i) => Math.round(Number(value) * scale + (isPlace ? [x, y][i % 2]! : 0))).join(' ')
    );
  });
}

const isColor = (text: string | undefined): text is Color => text?.startsWith('#') ?? false;

/**
 * The ways and discs of a drawing's markup in the same form. Lines get thicker, but not as much as all else; those around
 * something filled are `rimWidth` wide, if that is given.
 */
export function drawnMarkup(svg: string, zoom: Zoom, rimWidth?: number): StyledPath[] {
  return [...svg.matchAll(/<(path|circle)([^>]*)\/>/g)].map(([, kind, attributes]) => {
    const read = (name: string) => new RegExp(` ${name}="([^"]*)"`).exec(attributes!)?.[1];
    const number = (name: string) => Number(read(name) ?? 0);
    const [fill, rim] = [read('fill'), read('stroke')];
    const lineWidth = Math.round(number('stroke-width') * lineScale(zoom.scale));
    const ink = {
      ...(isColor(fill) ? { fill } : {}),
      ...(isColor(rim) ? { rim, rimWidth: (isColor(fill) && rimWidth) || lineWidth } : {}),
    };
    return drawnWay(kind === 'path' ? read('d')! : round(number('cx'), number('cy'), number('r')), zoom, ink);
  });
}

const lineScale = (scale: number): number => Math.max(1, scale * 0.45);

/** A circle of four curves. */
function round(x: number, y: number, r: number): string {
  const k = r * 0.5523;
  return `M${x + r} ${y} c0 ${k} ${k - r} ${r} ${-r} ${r} c${-k} 0 ${-r} ${k - r} ${-r} ${-r} c0 ${-k} ${r - k} ${-r} ${r} ${-r} c${k} 0 ${r} ${r - k} ${r} ${r} Z`;
}
