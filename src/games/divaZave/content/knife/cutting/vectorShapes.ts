import type { Color, ShapeSource, StyledPath } from '#kit';
import { shape } from '#kit';

/** Position of a drawing's origin and its scale. */
export interface Zoom {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

interface PathColors {
  readonly fill?: Color;
  readonly outline?: Color;
  readonly outlineWidth?: number;
}

/** A shape that the game draws from paths at runtime: sharp at any size, and it needs almost no storage. */
export const vectorShape = (paths: readonly StyledPath[]): ShapeSource => shape('drawing', { paths });

export function placedPath(d: string, zoom: Zoom, { fill, outline, outlineWidth }: PathColors): StyledPath {
  return [zoomPath(d, zoom), fill ?? null, outline, outlineWidth];
}

/**
 * Moves and scales an SVG path, rounded to whole px. Lower-case commands have relative numbers,
 * capital ones absolute positions.
 */
function zoomPath(d: string, { x, y, scale }: Zoom): string {
  return d.replace(/([a-zA-Z])([^a-zA-Z]*)/g, (_, command: string, numbers: string) => {
    const isAbsolute = command < 'a';
    const values = numbers.match(/-?\d*\.?\d+/g) ?? [];
    return (
      command +
      values
        .map((value, i) => Math.round(Number(value) * scale + (isAbsolute ? [x, y][i % 2]! : 0)))
        .join(' ')
    );
  });
}

const isColor = (text: string | undefined): text is Color => text?.startsWith('#') ?? false;

/**
 * Converts the paths and circles of an SVG text into styled paths. With `outlineWidth`, the outlines of filled shapes
 * get this width.
 */
export function pathsOfSvg(svg: string, zoom: Zoom, outlineWidth?: number): StyledPath[] {
  return [...svg.matchAll(/<(path|circle)([^>]*)\/>/g)].map(([, kind, attributes]) => {
    const readAttribute = (name: string) => new RegExp(` ${name}="([^"]*)"`).exec(attributes!)?.[1];
    const readNumber = (name: string) => Number(readAttribute(name) ?? 0);
    const [fill, stroke] = [readAttribute('fill'), readAttribute('stroke')];
    const lineWidth = Math.round(readNumber('stroke-width') * lineWidthScale(zoom.scale));
    const colors = {
      ...(isColor(fill) ? { fill } : {}),
      ...(isColor(stroke)
        ? { outline: stroke, outlineWidth: (isColor(fill) && outlineWidth) || lineWidth }
        : {}),
    };
    return placedPath(
      kind === 'path' ? readAttribute('d')! : circlePath(readNumber('cx'), readNumber('cy'), readNumber('r')),
      zoom,
      colors,
    );
  });
}

/** Lines get thicker in enlarged drawings, but not too thick: at four times the size, they are 1.8 times as thick. */
const lineWidthScale = (scale: number): number => Math.max(1, scale * 0.45);

/** Returns the path of a circle, made of four curves. */
function circlePath(x: number, y: number, r: number): string {
  const k = r * 0.5523;
  return `M${x + r} ${y} c0 ${k} ${k - r} ${r} ${-r} ${r} c${-k} 0 ${-r} ${k - r} ${-r} ${-r} c0 ${-k} ${r - k} ${-r} ${r} ${-r} c${k} 0 ${r} ${r - k} ${r} ${r} Z`;
}
