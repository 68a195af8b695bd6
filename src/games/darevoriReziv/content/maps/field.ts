import type { Art, ChildSource, ComponentSource, Palette, PartSource, PlatformKind } from '#kit';
import {
  art,
  BACKDROP_WIDTH,
  box,
  component,
  darker,
  groundStrip,
  lighter,
  line,
  outlined,
  picture,
  place,
  shape,
  times,
  verticalGradient,
} from '#kit';
import { strewn } from './strewn.ts';

/** Where feet stand: over the thumbs, so that nobody is hidden beneath them. */
export const FLOOR = 500;
const HEIGHT = 720;
/** The ground begins so far behind the feet. */
const DEPTH = 14;
/** Nobody gets over the ends of a map. */
const SKY = 900;

interface FieldSource {
  readonly palette: Palette;
  readonly width: number;
  /** It follows more slowly, as what is far away does. */
  readonly far: Art;
  readonly ground: PlatformKind;
  /** What stands about, from back to front. */
  readonly things: readonly PartSource[];
  /** How far the two ends reach in. */
  readonly ends: readonly [left: number, right: number];
  /** The places of floor, left and right end among the children. */
  readonly walls: readonly [number, number, number];
  readonly more?: readonly PartSource[];
  readonly id?: string;
}

/** A flat piece of land between two ends. Whatever is called "wall" is solid. */
export function field(name: string, source: FieldSource): ComponentSource {
  const { palette, width, far, ground, things, ends, walls, more = [], id } = source;
  const [left, right] = ends;
  const scenery: ChildSource = place(
    component(`${name}Scenery`, width, HEIGHT, {
      clickThrough: true,
      parts: [
        ...things,
        picture(groundStrip(palette, ground, HEIGHT - FLOOR + DEPTH), {
          y: FLOOR - DEPTH,
          width,
          tiled: true,
        }),
        // Nothing lies about where it is paved.
        ...(ground === 'stone' ? [] : strewn(palette, width, FLOOR, HEIGHT - FLOOR)),
      ],
    }),
  );
  return component(name, width, HEIGHT, {
    id,
    clickThrough: true,
    parts: inOrder([
      // One child: what else there is has places that code relies on.
      place(
        component(`${name}Far`, BACKDROP_WIDTH, HEIGHT, {
          clickThrough: true,
          parts: [picture(far, { width: BACKDROP_WIDTH, height: HEIGHT })],
        }),
        {
          name: 'far',
          index: 0,
        },
      ),
      { ...scenery, index: walls[0] - 1 },
      shape('none', { name: 'wall0', index: walls[0], y: FLOOR, width, height: HEIGHT - FLOOR }),
      shape('none', { name: 'wall1', index: walls[1], y: -SKY, width: left, height: SKY + FLOOR }),
      shape('none', {
        name: 'wall2',
        index: walls[2],
        x: width - right,
        y: -SKY,
        width: right,
        height: SKY + FLOOR,
      }),
      ...more,
    ]),
  });
}

const inOrder = (parts: readonly PartSource[]) => [...parts].sort((a, b) => (a.index ?? 0) - (b.index ?? 0));

/** The wall of the fort, to be laid side by side. */
export function rampart({ stone }: Palette, height = 300): Art {
  const tile = 160;
  const dark = darker(stone, 0.28);
  return art(
    tile,
    height,
    box(0, 34, tile, height - 34, 0, verticalGradient(stone, darker(stone, 0.2))) +
      box(8, 2, 62, 40, 4, stone, outlined) +
      box(88, 2, 62, 40, 4, stone, outlined) +
      box(0, 36, tile, 14, 0, lighter(stone, 0.25)) +
      line(`M0 36 H${tile}`, '#3a2a28', 4) +
      times(Math.floor((height - 60) / 44), (i) => {
        const y = 72 + i * 44;
        const x = i % 2 ? 30 : 104;
        return line(`M0 ${y} H${tile} M${x} ${y - 20} V${y}`, dark, 3, 0.55);
      }),
  );
}
