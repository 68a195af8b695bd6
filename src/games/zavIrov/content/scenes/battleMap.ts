import type { Art, Palette, PartSource } from '#kit';
import {
  beyond,
  bush,
  Chance,
  chest,
  component,
  crystals,
  flower,
  glow,
  groundTile,
  icon,
  mushroom,
  picture,
  place,
  rimmed,
  rock,
  shape,
  sign,
  signpost,
  swing,
  text,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { landPages, lands, peak } from '../palette.ts';
import { portal } from './portal.ts';
import { thicket } from './thicket.ts';

const MAP = { width: 5600, height: 3600 } as const;

const boxes = [
  { x: 3500, y: 520 },
  { x: 5300, y: 700 },
  { x: 4100, y: 1700 },
  { x: 1500, y: 3400 },
  { x: 3000, y: 3200 },
  { x: 5200, y: 3300 },
] as const;
/** Beside the start, so that whoever comes home sees it at once. */
const home = { x: 150, y: 420, width: 240, height: 150 } as const;

/** Signs that point home, on the ways to the boxes. */
const signs = [
  { x: 1120, y: 520 },
  { x: 2060, y: 640 },
  { x: 3300, y: 760 },
  { x: 4400, y: 900 },
  { x: 640, y: 1300 },
  { x: 900, y: 2200 },
  { x: 1800, y: 1700 },
  { x: 3100, y: 1900 },
  { x: 4300, y: 2300 },
] as const;

/** Whoever stands farther to the left goes home upwards. */
const FROM_BELOW = 1000;

/** Nothing grows so near to what matters. */
const CLEAR = 170;
const landmarks = [...boxes, ...signs, { x: home.x + home.width / 2, y: home.y + home.height / 2 }];

// ---- The three lands lie over each other, one at a time to be seen

const tiles = { bamboo: 'grass', desert: 'sand', abyss: 'stone' } as const;

interface Growth {
  /** Stands at the upper edge. */
  readonly tall: readonly Art[];
  /** Lies about: low enough to walk over. */
  readonly low: readonly Art[];
  /** Stands around the map, if not the same as above. */
  readonly around?: readonly Art[];
}
const growth: Readonly<Record<(typeof landPages)[number], Growth>> = {
  bamboo: {
    tall: [tree(peak, 'bamboo', 1), tree(peak, 'bamboo', 2), tree(peak, 'blossom', 3)],
    low: [tuft(peak), flower(peak, 1), flower(peak, 2), bush(peak, 1), rock(peak, 2)],
    around: thicket,
  },
  desert: {
    tall: [tree(lands[1].palette, 'cactus', 1), tree(lands[1].palette, 'bare', 2), rock(lands[1].palette, 5)],
    low: [
      tuft(lands[1].palette),
      rock(lands[1].palette, 1),
      icon('noto:bone', 54),
      rock(lands[1].palette, 3),
    ],
  },
  abyss: {
    tall: [crystals('#b56cf2'), tree(lands[2].palette, 'bare', 4), crystals('#5ac8e8')],
    low: [mushroom('#8a5ae8'), rock(lands[2].palette, 2), icon('noto:skull', 50), crystals('#7a5ad0')],
  },
};

function land({ name, palette }: { name: (typeof landPages)[number]; palette: Palette }) {
  const chance = new Chance(name.length);
  const { tall, low, around = tall } = growth[name];
  const scatter = Array.from({ length: 150 }, (_, i) => {
    // One in each field of a board, so that none lies on another.
    const [column, row] = [i % 19, Math.floor(i / 19)];
    const at = { x: 40 + column * 292 + chance.between(0, 200), y: 330 + row * 410 + chance.between(0, 320) };
    return landmarks.some(({ x, y }) => Math.hypot(at.x - x, at.y - y) < CLEAR)
      ? []
      : [picture(low[i % low.length]!, at)];
  }).flat();
  return component(`Land_${name}`, MAP.width, MAP.height, {
    hollow: true,
    parts: [
      picture(groundTile(palette, tiles[name]), beyond(MAP)),
      ...woodsAround(MAP, around),
      ...scatter,
      ...Array.from({ length: 61 }, (_, i) =>
        picture(tall[i % tall.length]!, {
          x: i * 94 + chance.between(-16, 16),
          y: (i % 2 ? 116 : 172) + chance.between(-8, 8),
        }),
      ),
    ],
  });
}

const grounds = lands.map(land);
/** Its pages are the numbers of the battles. */
const BattleGround = component('BattleGroundXX', MAP.width, MAP.height, {
  hollow: true,
  controllers: { land: landPages },
  parts: grounds.map((ground, i) => place(ground, { only: { land: [landPages[i]!] } })),
});

const BOX = { width: 140, height: 120 } as const;
/** As large as the place from which one reaches into it. */
export const TreasureXX = component('TreasureXX', BOX.width, BOX.height, {
  hollow: true,
  controllers: { state: ['full', 'empty'] },
  parts: [
    picture(glow(200, '#fff0a0'), { name: 'light', x: 70, y: 56, only: { state: ['full'] } }),
    picture(chest(peak), { x: 70, y: 96, pages: { state: { empty: { art: chest(peak, true) } } } }),
  ],
  transitions: { shine: swing('light', { alpha: 0.45 }, { alpha: 1 }, 700) },
});

const battleMap = (name: string, ground: PartSource[]) =>
  component(name, MAP.width, MAP.height, {
    hollow: true,
    parts: [
      ...ground,
      ...boxes.map(({ x, y }, i) =>
        place(TreasureXX, { name: `bx${i}`, index: 9 + i, x: x - BOX.width / 2, y: y - BOX.height / 2 }),
      ),
      shape('none', { name: 'home', index: 15, ...home }),
    ],
  });

const homeX = home.x + home.width / 2;
export const Map0 = battleMap('Map0', [
  place(BattleGround, { name: 'ground', index: 0 }),
  picture(portal('#4fe0b0'), { index: 1, x: homeX, y: home.y + home.height / 2 }),
  text('回家', {
    index: 2,
    x: home.x,
    y: home.y - 34,
    width: home.width,
    height: 40,
    ...rimmed(peak.hud, 32),
  }),
  place(
    component('SignsXX', MAP.width, MAP.height, {
      hollow: true,
      parts: signs.flatMap(({ x, y }) => [
        ...(x < FROM_BELOW
          ? [picture(signpost(peak), { x, y }), picture(sign('up', 36, '#5a3424'), { x: x - 18, y: y - 87 })]
          : [picture(signpost(peak, 'left'), { x, y })]),
        text('回家', { x: x - 60, y: y - 132, width: 120, height: 34, ...rimmed(peak.hud, 26) }),
      ]),
    }),
    { index: 3 },
  ),
]);

/** No battle is fought on these. */
export const otherMaps = [battleMap('Map1', []), battleMap('Map2', [])] as const;
