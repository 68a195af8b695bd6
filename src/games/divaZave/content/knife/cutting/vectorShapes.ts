import type { Color, ShapeSource, StyledPath } from '#kit';
import { shape } from '#kit';

/** Where a drawing's origin lies, and how much larger it is shown. */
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

/** Ways that the game draws itself: sharp at any size, and next to no bytes. */
export const vectorShape = (paths: readonly StyledPath[]): ShapeSource => shape('drawing', { paths });

export function placedPath(d: string, zoom: Zoom, { fill, outline, outlineWidth }: PathColors): StyledPath {
  return [zoomPath(d, zoom), fill ?? null, outline, outlineWidth];
}

/** A way at its place, in whole px. Small letters tell steps from where the pen is, capital ones places. */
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
 * The ways and discs of a drawing's markup in the same form. Lines get thicker, but not as much as all else; those around
 * something filled are `outlineWidth` wide, if that is given.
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

const lineWidthScale = (scale: number): number => Math.max(1, scale * 0.45);

/** A circle of four curves. */
function circlePath(x: number, y: number, r: number): string {
  const k = r * 0.5523;
  return `M${x + r} ${y} c0 ${k} ${k - r} ${r} ${-r} ${r} c${-k} 0 ${-r} ${k - r} ${-r} ${-r} c0 ${-k} ${r - k} ${-r} ${r} ${-r} c${k} 0 ${r} ${r - k} ${r} ${r} Z`;
}
