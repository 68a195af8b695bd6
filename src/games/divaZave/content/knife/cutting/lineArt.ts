import type { Color, ShapeSource } from '#kit';
import { shape, stretch } from '#kit';

/** Where a drawing's origin lies, and how much larger it is shown. */
export interface Zoom {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

interface Ink {
  readonly color?: Color;
  readonly rim?: Color;
  readonly rimWidth?: number;
  readonly alpha?: number;
}

/** A way that the game draws itself: sharp at any size, and next to no bytes. */
export function drawnWay(way: string, { x, y, scale }: Zoom, ink: Ink): ShapeSource {
  return shape('path', { x, y, path: wholeNumbers(stretch(way, scale, scale)), ...ink });
}

const wholeNumbers = (way: string): string =>
  way.replace(/-?\d*\.\d+/g, (number) => String(Math.round(Number(number))));

const isColor = (text: string | undefined): text is Color => text?.startsWith('#') ?? false;

/** The ways and discs of a drawing's markup in the same form. Lines get thicker, but not as much as all else. */
export function drawnMarkup(svg: string, zoom: Zoom): ShapeSource[] {
  return [...svg.matchAll(/<(path|circle)([^>]*)\/>/g)].map(([, kind, attributes]) => {
    const read = (name: string) => new RegExp(` ${name}="([^"]*)"`).exec(attributes!)?.[1];
    const number = (name: string) => Number(read(name) ?? 0);
    const [fill, rim, alpha] = [read('fill'), read('stroke'), read('opacity')];
    const ink = {
      ...(isColor(fill) ? { color: fill } : {}),
      ...(isColor(rim) ? { rim, rimWidth: Math.round(number('stroke-width') * lineScale(zoom.scale)) } : {}),
      ...(alpha ? { alpha: Number(alpha) } : {}),
    };
    if (kind === 'path') return drawnWay(read('d')!, zoom, ink);
    const r = number('r');
    const [x, y] = [zoom.x + number('cx') * zoom.scale, zoom.y + number('cy') * zoom.scale];
    return drawnWay(round(r), { x: Math.round(x), y: Math.round(y), scale: zoom.scale }, ink);
  });
}

const lineScale = (scale: number): number => Math.max(1, scale * 0.45);

/** A circle around the origin, of curves. */
function round(r: number): string {
  const k = r * 0.5523;
  return `M${r} 0 C${r} ${k} ${k} ${r} 0 ${r} C${-k} ${r} ${-r} ${k} ${-r} 0 C${-r} ${-k} ${-k} ${-r} 0 ${-r} C${k} ${-r} ${r} ${-k} ${r} 0 Z`;
}
