import type { PartSource } from '#kit';
import {
  alongBank,
  clearWater,
  distanceToPaths,
  isOutside,
  lilyPad,
  picture,
  place,
  pondPaths,
  rock,
  scatteredPoints,
  shape,
  smooth,
  strokedPath,
  tuft,
} from '#kit';
import { wild } from '../palette.ts';
import { bareGround } from './bareGround.ts';
import { flowers } from './flowers.ts';
import { groups } from './groups.ts';
import { HOME, ponds, SIDE, WAY, ways } from './plan.ts';
import type { Thing } from './sights.ts';
import { forOne, sights } from './sights.ts';

// Ways, ponds, meadows and sights between the hut and the mines. Nothing of it stops anybody.

/** So far to each side of the hut things are strewn, and so many places are tried. */
const [FIELD, GROUPS] = [4900, 200];
/** Around the hut and its yard. */
const AROUND_HUT = { across: 560, down: 460 } as const;

/** Whether something so wide hides nothing there. */
const isFree = ({ x, y }: { x: number; y: number }, radius: number): boolean =>
  (Math.abs(x) > AROUND_HUT.across || Math.abs(y) > AROUND_HUT.down) &&
  distanceToPaths(ways, { x, y }) > radius + WAY / 2 &&
  [...sights, ...forOne].every(([, atX, atY]) => Math.hypot(x - atX, y - atY) > radius + 70) &&
  isOutside({ x, y }, ponds, radius);

/** One group does not lie on another one. */
const APART = 330;
const strewn = scatteredPoints(GROUPS, [-FIELD, -FIELD, 2 * FIELD, 2 * FIELD])
  .filter((place) => isFree(place, 110))
  .filter(({ x, y }, i, all) =>
    all.slice(0, i).every((other) => Math.hypot(x - other.x, y - other.y) > APART),
  );

const trodden = ways.map((way) => smooth(way.map(([x, y]) => [HOME + x, HOME + y])));
const waters = ponds.map((pond) => ({ ...pond, x: HOME + pond.x, y: HOME + pond.y }));
const bank = [tuft(wild), rock(wild, 2), tuft(wild), tuft(wild), rock(wild, 4)];
/** Somebody can stand behind what is so high. */
const TALL = 90;
const show = (things: readonly Thing[], more: Partial<PartSource> = {}): PartSource[] =>
  [...things]
    .sort((a, b) => a[2] - b[2])
    .map(([art, x, y], i) => {
      const name = -art.y >= TALL ? `tall${i}${more.name ?? ''}` : undefined;
      return picture(art, { x: HOME + x, y: HOME + y, ...more, name });
    });

export const country: readonly PartSource[] = [
  ...flowers,
  shape('drawing', {
    width: SIDE,
    height: SIDE,
    paths: [
      ...trodden.map((way) => strokedPath('#b59a5e', WAY + 14, way)),
      ...trodden.map((way) => strokedPath('#dcc48c', WAY, way)),
      ...waters.flatMap((pond) => pondPaths(pond, clearWater)),
    ],
  }),
  // Every other time they lie the other way round.
  ...strewn.map(({ x, y }, i) =>
    picture(groups[i % groups.length]!, {
      x: HOME + x,
      y: HOME + y,
      ...(Math.floor(i / groups.length) % 2 ? { scaleX: -1 } : {}),
    }),
  ),
  ...waters.flatMap((pond) => [
    ...alongBank(pond, bank),
    picture(lilyPad(wild, 1), { x: pond.x + pond.rx * 0.4, y: pond.y + 16 }),
    picture(lilyPad(wild, 2), { x: pond.x - pond.rx * 0.3, y: pond.y - 30 }),
  ]),
  ...show(sights),
  ...show(forOne, { name: 'OfOne', visibleOn: { home: ['one'] } }),
  place(bareGround, { name: 'bare' }),
];
