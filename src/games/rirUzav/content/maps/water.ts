import type { Art, Color, PartSource } from '#kit';
import {
  art,
  component,
  darker,
  dyed,
  lighter,
  line,
  path,
  picture,
  place,
  scatteredPoints,
  shape,
  times,
} from '#kit';
import { fishPictures } from '../fish.ts';
import type { Place } from './places.ts';
import { MAP, SHORE_X } from './size.ts';

const WIDTH = MAP.width - SHORE_X;
const TILE = 180;

/** An uneven edge from top to bottom, which goes on in the next tile. */
const WAY = `M20 0 Q44 ${TILE * 0.25} 20 ${TILE * 0.5} T20 ${TILE}`;
const WHITE: Color = '#ffffff';
const edge = art(64, TILE, path(`${WAY} H64 V0z`, WHITE));
const surf = art(64, TILE, line(`M20 -20 L20 0 ${WAY.slice(WAY.indexOf('Q'))} V${TILE + 20}`, WHITE, 9, 0.8));

const ripples: Art = art(
  360,
  240,
  times(7, (i) => {
    const [x, y] = [14 + ((i * 157) % 270), 22 + i * 31];
    return line(
      `M${x} ${y} q${14 + i * 2} -9 ${30 + i * 3} 0 t${24 + i * 2} 0`,
      WHITE,
      4,
      0.32 - (i % 3) * 0.08,
    );
  }),
);

/** How far from the shore the water gets deeper, and how dark it is there. */
const DEPTHS = [
  [150, 0.1],
  [430, 0.2],
  [860, 0.3],
] as const;

/** So many kinds of fish live in each water. */
const KINDS = 5;
/** They are seen deep beneath the surface, in its colour. */
const shoal = (water: Color, id: number): PartSource[] =>
  scatteredPoints(12, [330, 320, 1150, 740]).map((at, i) =>
    picture(fishPictures[`wp${(id - 1) * KINDS + (i % KINDS) + 1}`]!, {
      ...at,
      scaleX: i % 3 ? 0.8 : -0.8,
      scaleY: 0.8,
      tint: darker(water, 0.45),
      alpha: 0.3,
    }),
  );

/** It begins at the shore and is never still. */
export function water({ water: color, afloat }: Place, id: number): PartSource {
  const shallow = lighter(color, 0.18);
  const sea = component(`Water${id}`, WIDTH, MAP.height, {
    clipsContent: true,
    clickThrough: true,
    parts: [
      shape('rect', { width: WIDTH, height: MAP.height, color: shallow }),
      ...DEPTHS.flatMap(([x, dark]): PartSource[] => [
        picture(dyed(darker(color, dark - 0.08), edge), {
          x: x - 20,
          width: 64,
          height: MAP.height,
          tiled: true,
        }),
        shape('rect', {
          x: x + 43,
          width: WIDTH - x - 43,
          height: MAP.height,
          color: darker(color, dark - 0.08),
        }),
      ]),
      place(component(`Shoal${id}`, WIDTH, MAP.height, { clickThrough: true, parts: shoal(color, id) }), {
        name: 'shoal',
      }),
      picture(ripples, {
        name: 'ripples',
        x: -80,
        width: WIDTH + 160,
        height: MAP.height,
        tiled: true,
      }),
      ...Array.from({ length: 16 }, (_, i) =>
        picture(afloat[i % afloat.length]!, {
          // Where fish are pulled in nothing lies in their way.
          x: 330 + ((i * 397) % (WIDTH - 420)),
          y: i % 2 ? 70 + ((i * 53) % 90) : MAP.height - 30 - ((i * 37) % 70),
        }),
      ),
    ],
    transitions: {
      drift: {
        autoplay: -1,
        steps: [
          { part: 'ripples', from: { x: -80 }, to: { x: -20 }, ms: 4200, ease: 'sineInOut' },
          { part: 'ripples', at: 4200, to: { x: -80 }, ms: 4200, ease: 'sineInOut' },
          { part: 'shoal', from: { x: 0 }, to: { x: -26 }, ms: 4200, ease: 'sineInOut' },
          { part: 'shoal', at: 4200, to: { x: 0 }, ms: 4200, ease: 'sineInOut' },
        ],
      },
    },
  });
  return place(sea, { x: SHORE_X });
}

export const FOAM_X = SHORE_X + 2;
const along = { width: 64, height: MAP.height, tiled: true } as const;

/** Where the waves run out. */
export const foam = ({ water: color }: Place, id: number): PartSource =>
  place(
    component(`Foam${id}`, 64, MAP.height, {
      clickThrough: true,
      parts: [picture(dyed(lighter(color, 0.18), edge), along), picture(surf, along)],
    }),
    { name: 'foam', x: FOAM_X },
  );
