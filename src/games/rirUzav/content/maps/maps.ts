import type { Art, Block, ComponentSource, PartSource } from '#kit';
import { at, component, compose, picture, pingPongSteps, place } from '#kit';
import { land, SHORE_LAND } from './land.ts';
import { quay } from './landing.ts';
import { barrier, marker } from './markers.ts';
import type { Place } from './places.ts';
import { places } from './places.ts';
import { BODY, FISHING_X, MAP, SHORE_X, WALKED } from './size.ts';
import { parkedCar, stops } from './stops.ts';
import { FOAM_X, foam, water } from './water.ts';

/** Nobody gets higher up than his feet at 310. */
const TOP = 200;
const frame: readonly Block[] = [
  { x: 0, y: 0, width: SHORE_X + 200, height: TOP },
  { x: SHORE_X + BODY.width / 2 + 2, y: 0, width: 100, height: MAP.height },
  { x: -60, y: 0, width: 130, height: MAP.height },
  { x: 0, y: WALKED, width: SHORE_X + 200, height: MAP.height - WALKED },
];

/** Where everybody arrives. */
const CAR = { x: 200, y: 330, width: 220, height: 120 } as const;

/** Where things stand in the way; those that are seen together take turns. */
const obstacles = [
  [380, 740],
  [900, 730],
  [660, 960],
] as const;
const CLUMP = { apart: 34, width: 130 } as const;

/** Two things behind another, as high as somebody who walks there: he is stopped by what he sees, not by bare grass. */
function clump(one: Art, other: Art): Art {
  const up = ({ y }: Art) => Math.min(0, -BODY.height - 2 - y);
  return compose(at(-CLUMP.apart, up(one), one), at(CLUMP.apart, up(other), other), at(0, 0, one));
}

/** Child 0 is where the line can be thrown, 2 the car, 3 to 6 the edges of the land, 7 the shore. */
function shoreMap(look: Place, id: number): ComponentSource {
  const { things } = look;
  return component(`Map${id}`, MAP.width, MAP.height, {
    clickThrough: true,
    parts: [
      marker('water', {
        x: FISHING_X + BODY.width / 2,
        y: 0,
        width: SHORE_X - FISHING_X,
        height: MAP.height,
      }),
      place(
        component(`Ground${id}`, MAP.width, MAP.height, {
          clickThrough: true,
          parts: [place(land(look, id)), water(look, id)],
        }),
      ),
      marker('car', CAR),
      ...frame.map((area, i) => marker(`wall${i}`, area)),
      marker('ready', { ...SHORE_LAND, y: 300, height: MAP.height - 300 }),
      foam(look, id),
      place(component(`Quay${id}`, MAP.width, MAP.height, { clickThrough: true, parts: quay(look) })),
      picture(parkedCar, { x: CAR.x + CAR.width / 2, y: CAR.y + CAR.height - 8 }),
      ...stops(id !== places.length),
      ...obstacles.flatMap(([x, foot], i): PartSource[] => {
        const [one, other] = [0, 1].map((k) => things[(i + id + k) % things.length]!);
        const thing = clump(one!, other!);
        return [
          picture(thing, { x, y: foot }),
          marker(`wall${i + 20}`, barrier(x - CLUMP.width / 2, CLUMP.width, foot + thing.y, foot)),
        ];
      }),
    ],
    transitions: {
      t0: { autoplay: -1, steps: pingPongSteps('foam', { x: FOAM_X }, { x: FOAM_X - 9 }, 1700) },
    },
  });
}

export const maps: readonly ComponentSource[] = places.map((each, i) => shoreMap(each, i + 1));
