import type { Art, BasePartSource, ChildSource, PartSource, TransitionSource } from '#kit';
import {
  arrowMarker,
  artAt,
  button,
  component,
  groundShadow,
  hop,
  hudButton,
  picture,
  pingPongSteps,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  primaryButton,
  pulse,
  shape,
  subtleButton,
  uiIcon,
} from '#kit';
import { campus } from '../palette.ts';
import { schoolBehind } from './frame.ts';
import { degreeButton, offerButton, pictures, placeButton } from './homeButtons.ts';
import { purse } from './money.ts';

const schoolGround = component('SchoolGround', 1280, 720, {
  clickThrough: true,
  parts: [picture(schoolBehind, { x: -160 })],
});
const shadow = artAt(-70, -20, 140, 40, groundShadow(62, 15));

/** Those who live in the yard stand in these; the first and the third are on their way. */
const yard = [
  { x: 60, y: 548 },
  { x: 452, y: 528 },
  { x: 800, y: 566 },
  { x: 1000, y: 530 },
  { x: 900, y: 330 },
] as const;
const people = yard.map((at, i) =>
  shape('none', { name: `p${i + 1}`, index: 10 + i, width: 2, height: 2, ...at, ...pinnedCenter }),
);

/** There and back again, looking the way one goes. */
function stroll(part: string, from: number, to: number, ms: number): TransitionSource {
  const turn = (at: number, scaleX: number) => ({ part, at, to: { scaleX } });
  const [there, back] = pingPongSteps(part, { x: from }, { x: to }, ms);
  return {
    autoplay: -1,
    steps: [turn(0, 1), { ...there!, ease: 'linear' }, turn(ms, -1), { ...back!, ease: 'linear' }],
  };
}

const breathe = (part: string, ms: number): TransitionSource => ({
  autoplay: -1,
  steps: pingPongSteps(part, { scaleX: 1, scaleY: 1 }, { scaleX: 0.985, scaleY: 1.03 }, ms),
});

const walks = { t1: stroll('p1', 60, 400, 6500), t2: stroll('p3', 790, 1190, 3600) };

const dock = (art: Art, title: string, i: number, options: BasePartSource): ChildSource =>
  place(placeButton, { x: 22 + i * 128, y: 584, title, icon: art, ...options });

interface Names {
  readonly taps: string;
  readonly level: string;
}

/** Lies over the one on the school's tower, and counts taps. */
const clock = component('Clock', 88, 88, { parts: [] });

/** What both homes have, each at its place among the children. */
const common = ({ taps, level }: Names): PartSource[] => [
  place(schoolGround, pinnedCenter),
  place(subtleButton('PrivacyButton', campus, 120, 48), {
    name: 'ysBtn',
    index: 1,
    x: 22,
    y: 158,
    title: '隐私政策',
  }),
  place(hudButton('ShortcutButton', campus, 'plus', 60), { name: 'tableBtn', index: 2, x: 22, y: 218 }),
  place(hudButton('MoreButton', campus, 'gift', 60), { name: 'moreBtn', index: 3, x: 22, y: 218 }),
  place(primaryButton('StartButton', campus, 330, 112, uiIcon('flag', 62)), {
    name: 'startBtn',
    index: 4,
    x: 1091,
    y: 644,
    anchor: [0.5, 0.5],
    title: '进校寻宝',
    ...pinnedRight,
  }),
  dock(pictures.shop, '商店', 0, { name: 'shopBtn', index: 5 }),
  dock(pictures.sell, '卖出', 1, { name: 'bagBtn', index: 6 }),
  dock(pictures.store, '仓库', 2, { name: 'ckBtn', index: 7 }),
  ...people,
  place(hudButton('GamesButton', campus, 'list', 60), {
    name: 'gamesBtn',
    index: 15,
    x: 1124,
    y: 16,
    ...pinnedRight,
  }),
  place(hudButton('HomeMenuButton', campus, 'pause', 60), {
    name: 'pauseBtn',
    index: 16,
    x: 1198,
    y: 16,
    ...pinnedRight,
  }),
  place(clock, { name: taps, index: 17, x: 596, y: 236, ...pinnedCenter }),
  place(degreeButton, { name: level, index: 18, x: 20, y: 82 }),
  dock(pictures.skin, '换装', 3, { name: 'skinBtn', index: 19 }),
];

const hand = place(pointingHand('HomeHand'), { name: 'hand', visible: false });

const [ROLE_WIDTH, ROLE_HEIGHT] = [176, 220];
const [FEET_X, FEET_Y] = [ROLE_WIDTH / 2, ROLE_HEIGHT - 6];

/** Somebody who plays: "icon" is the skin, "weapon" what is in the hand. */
const standingRole = button('StandingRole', ROLE_WIDTH, ROLE_HEIGHT, {
  anchor: [0.5, FEET_Y / ROLE_HEIGHT],
  button: { pressEffect: 'none' },
  parts: [
    picture(shadow, { x: FEET_X, y: FEET_Y }),
    picture(null, { name: 'icon', width: ROLE_WIDTH, height: ROLE_HEIGHT, fit: 'contain' }),
    // Held by the grip, which lies at (40, 40) of its picture.
    picture(null, {
      name: 'weapon',
      x: FEET_X - 8,
      y: FEET_Y - 44,
      anchor: [40 / 140, 40 / 76],
      angle: -28,
      width: 140,
      height: 76,
    }),
  ],
});
const standing = (name: string, x: number, options: BasePartSource = {}): PartSource =>
  place(standingRole, { name, x, y: 650, ...pinnedCenter, ...options });

/** Of two, the one whose things are on show; the other stands in the shade. */
const [FIRST_X, SECOND_X] = [716, 846];
const inShade = (page: string) => ({ pages: { roleIndex: { [page]: { tint: '#dde2ea' } } } }) as const;
const chosenMark = picture(arrowMarker(), {
  name: 'chosen',
  x: FIRST_X,
  y: 436,
  pages: { roleIndex: { second: { x: SECOND_X } } },
  ...pinnedCenter,
});

export const oneHome = component('OneHome', 1280, 720, {
  parts: [
    ...common({ taps: 'cdBtn', level: 'upLevelBtn' }),
    shape('none', { name: 'oreBtn', index: 20 }),
    place(offerButton, { name: 'skinBtn1', index: 21, x: 1146, y: 104, ...pinnedRight }),
    place(offerButton, { name: 'skinBtn2', index: 22, x: 1146, y: 248, ...pinnedRight }),
    ...purse,
    standing('role', 690),
    hand,
  ],
  transitions: { ...walks, t3: breathe('role', 900), t4: pulse('startBtn', 1.04, 700) },
});

/** The chosen one stands in front, in the light. */
export const duoHome = component('DuoHome', 1280, 720, {
  id: 'qgc4qz',
  controllers: { roleIndex: ['first', 'second'] },
  parts: [
    ...common({ taps: 'touchBtn', level: 'levelBtn' }),
    dock(pictures.swap, '换人', 4, { name: 'roleBtn', index: 20 }),
    ...purse,
    standing('role0', FIRST_X, inShade('second')),
    standing('role1', SECOND_X, inShade('first')),
    chosenMark,
    hand,
  ],
  transitions: {
    ...walks,
    t3: breathe('role0', 900),
    t4: breathe('role1', 1040),
    hops: hop('chosen', 436, 10),
  },
});
