/*
 * Builds the home screens for one and for two players from the same parts. `sharedParts` supplies
 * the background, the buttons and the empty slots for the yard figures, and each screen adds its
 * own players, buttons and animations. Parts are addressed by name, in transitions too, so
 * renaming a part means changing its animation as well. The shared parts take the indexes up to
 * 19, and the additions of each screen continue at 20. The two-player screen also has the
 * controller `roleIndex`, which shades the player who isn't selected and moves the arrow.
 */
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
import { campusPalette } from '../palette.ts';
import { schoolBackground } from './frame.ts';
import { degreeButton, destinationButton, destinationIcons, skinOfferButton } from './homeButtons.ts';
import { moneyLabels } from './money.ts';

/**
 * The drawing starts 160 px left of the 1280 px wide area, so a screen wider than that still shows
 * the school there. `clickThrough` keeps this full-size part from catching taps.
 */
const homeBackground = component('SchoolGround', 1280, 720, {
  clickThrough: true,
  parts: [picture(schoolBackground, { x: -160 })],
});
/**
 * The origin is the centre of the shadow, so it can be placed directly at the feet without an
 * offset.
 */
const playerShadow = artAt(-70, -20, 140, 40, groundShadow(62, 15));

/**
 * Positions of the animated figures in the yard. The first and the third figure walk around, each behind the next
 * figure.
 */
const yardPositions = [
  { x: 60, y: 528 },
  { x: 452, y: 548 },
  { x: 800, y: 530 },
  { x: 1000, y: 566 },
  { x: 900, y: 330 },
] as const;
/**
 * Invisible 2 × 2 placeholders named p1 to p5 that mark where the figures stand. They take the
 * indexes 10 to 14. The next button has index 15, so a sixth position would collide with it.
 */
const yardSlots = yardPositions.map((position, i) =>
  shape('none', { name: `p${i + 1}`, index: 10 + i, width: 2, height: 2, ...position, ...pinnedCenter }),
);

/** Moves a figure to the other position and back. The figure turns around at both ends. */
function strollAnimation(part: string, from: number, to: number, ms: number): TransitionSource {
  // Without a duration, the new `scaleX` applies at once, and the figure flips instead of slowly
  // becoming thin.
  const turnStep = (startMs: number, scaleX: number) => ({ part, at: startMs, to: { scaleX } });
  // The two steps are the way there and the way back, and each takes `ms`. That is why the second
  // turn below happens at `ms` and not at half of it.
  const [walkThere, walkBack] = pingPongSteps(part, { x: from }, { x: to }, ms);
  // The turn at 0 is needed for every repetition: the previous round ends with `scaleX` -1, and
  // without a reset the figure would walk backwards. Linear easing keeps the walking speed even.
  // For `p1`, 340 px in 6500 ms is about 52 px per second.
  return {
    autoplay: -1,
    steps: [
      turnStep(0, 1),
      { ...walkThere!, ease: 'linear' },
      turnStep(ms, -1),
      { ...walkBack!, ease: 'linear' },
    ],
  };
}

/**
 * The figure becomes slightly narrower while it grows taller. The players have their anchor at the
 * feet, so the feet stay on the ground and only the upper body moves. On the two-player screen the
 * durations differ, 900 and 1040 ms, so the two don't breathe in step.
 */
const breathingAnimation = (part: string, ms: number): TransitionSource => ({
  autoplay: -1,
  steps: pingPongSteps(part, { scaleX: 1, scaleY: 1 }, { scaleX: 0.985, scaleY: 1.03 }, ms),
});

/**
 * Both screens spread these into their transitions and number their own from `t3`. Another `t1` or
 * `t2` there would replace one of these walks. The second figure to walk is faster: 400 px in 3600
 * ms, about 111 px per second.
 */
const yardAnimations = {
  t1: strollAnimation('p1', 60, 400, 6500),
  t2: strollAnimation('p3', 790, 1190, 3600),
};

/**
 * `i` counts the places in the bottom row from the left. A button is 118 px wide and the step is
 * 128, which leaves gaps of 10: the buttons start at 22, 150, 278 and so on. `options` comes last,
 * so it can override the position or the title.
 */
const dockButton = (art: Art, title: string, i: number, options: BasePartSource): ChildSource =>
  place(destinationButton, { x: 22 + i * 128, y: 584, title, icon: art, ...options });

/**
 * The clock and the degree button have different names on the two screens but the same indexes, 17
 * and 18. Code that looks them up by name has to use the name of the screen that is open.
 */
interface ButtonNames {
  readonly clockName: string;
  readonly degreeButtonName: string;
}

/** An invisible area above the clock on the school tower. Tapping it several times opens a hidden panel. */
const towerClock = component('Clock', 88, 88, { parts: [] });

/** Parts of both home screens. Each has a fixed index among the children. */
const sharedParts = ({ clockName, degreeButtonName }: ButtonNames): PartSource[] => [
  place(homeBackground, pinnedCenter),
  place(subtleButton('PrivacyButton', campusPalette, 120, 48), {
    name: 'ysBtn',
    index: 1,
    x: 22,
    y: 158,
    title: '隐私政策',
  }),
  place(hudButton('ShortcutButton', campusPalette, 'plus', 60), {
    name: 'tableBtn',
    index: 2,
    x: 22,
    y: 218,
  }),
  place(hudButton('MoreButton', campusPalette, 'gift', 60), { name: 'moreBtn', index: 3, x: 22, y: 218 }),
  place(primaryButton('StartButton', campusPalette, 330, 112, uiIcon('flag', 62)), {
    name: 'startBtn',
    index: 4,
    x: 1091,
    y: 644,
    anchor: [0.5, 0.5],
    title: '进校寻宝',
    ...pinnedRight,
  }),
  dockButton(destinationIcons.shop, '商店', 0, { name: 'shopBtn', index: 5 }),
  dockButton(destinationIcons.sell, '卖出', 1, { name: 'bagBtn', index: 6 }),
  dockButton(destinationIcons.store, '仓库', 2, { name: 'ckBtn', index: 7 }),
  ...yardSlots,
  place(hudButton('GamesButton', campusPalette, 'list', 60), {
    name: 'gamesBtn',
    index: 15,
    x: 1124,
    y: 16,
    ...pinnedRight,
  }),
  place(hudButton('HomeMenuButton', campusPalette, 'pause', 60), {
    name: 'pauseBtn',
    index: 16,
    x: 1198,
    y: 16,
    ...pinnedRight,
  }),
  place(towerClock, { name: clockName, index: 17, x: 596, y: 236, ...pinnedCenter }),
  place(degreeButton, { name: degreeButtonName, index: 18, x: 20, y: 82 }),
  dockButton(destinationIcons.skin, '换装', 3, { name: 'skinBtn', index: 19 }),
];

/**
 * Hidden until code shows it. It is the last part of both screens, so that it lies above the
 * buttons and players it can point at.
 */
const tutorialHand = place(pointingHand('HomeHand'), { name: 'hand', visible: false });

/**
 * The proportion is 4:5, the same as for the smaller player pictures in `levelUpWnd.ts`.
 */
const [ROLE_WIDTH, ROLE_HEIGHT] = [176, 220];
/**
 * The feet are at (88, 214), 6 px above the lower edge. The anchor, the shadow and the weapon are
 * all derived from this point, so the weapon's grip ends up at (80, 170), and the weapon is
 * rotated around the grip.
 */
const [FEET_X, FEET_Y] = [ROLE_WIDTH / 2, ROLE_HEIGHT - 6];

/** A player: "icon" is the skin, "weapon" is the held weapon. */
const homePlayer = button('StandingRole', ROLE_WIDTH, ROLE_HEIGHT, {
  anchor: [0.5, FEET_Y / ROLE_HEIGHT],
  button: { pressEffect: 'none' },
  parts: [
    picture(playerShadow, { x: FEET_X, y: FEET_Y }),
    picture(null, { name: 'icon', width: ROLE_WIDTH, height: ROLE_HEIGHT, fit: 'contain' }),
    // The hand holds the weapon at (40, 40) of its picture.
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
/**
 * `x` and `y` give the position of the feet because of the button's anchor, so players of any size
 * would stand on the same ground line at 650.
 */
const playerAt = (name: string, x: number, options: BasePartSource = {}): PartSource =>
  place(homePlayer, { name, x, y: 650, ...pinnedCenter, ...options });

/** Positions of the two players. The selected one is bright, and the other one is darker. */
const [FIRST_X, SECOND_X] = [716, 846];
/**
 * Takes the page on which the player is *not* selected. The first player is therefore shaded on
 * "second", and the second player on "first".
 */
const shadedOnPage = (page: string) => ({ pages: { roleIndex: { [page]: { tint: '#dde2ea' } } } }) as const;
const selectionArrow = picture(arrowMarker(), {
  name: 'chosen',
  x: FIRST_X,
  y: 436,
  pages: { roleIndex: { second: { x: SECOND_X } } },
  ...pinnedCenter,
});

/** The home screen for one player. */
export const oneHome = component('OneHome', 1280, 720, {
  parts: [
    ...sharedParts({ clockName: 'cdBtn', degreeButtonName: 'upLevelBtn' }),
    shape('none', { name: 'oreBtn', index: 20 }),
    place(skinOfferButton, { name: 'skinBtn1', index: 21, x: 1146, y: 104, ...pinnedRight }),
    place(skinOfferButton, { name: 'skinBtn2', index: 22, x: 1146, y: 248, ...pinnedRight }),
    ...moneyLabels,
    playerAt('role', 690),
    tutorialHand,
  ],
  transitions: { ...yardAnimations, t3: breathingAnimation('role', 900), t4: pulse('startBtn', 1.04, 700) },
});

/** The home screen for two players. */
export const duoHome = component('DuoHome', 1280, 720, {
  id: 'qgc4qz',
  controllers: { roleIndex: ['first', 'second'] },
  parts: [
    ...sharedParts({ clockName: 'touchBtn', degreeButtonName: 'levelBtn' }),
    dockButton(destinationIcons.swap, '换人', 4, { name: 'roleBtn', index: 20 }),
    ...moneyLabels,
    playerAt('role0', FIRST_X, shadedOnPage('second')),
    playerAt('role1', SECOND_X, shadedOnPage('first')),
    selectionArrow,
    tutorialHand,
  ],
  transitions: {
    ...yardAnimations,
    t3: breathingAnimation('role0', 900),
    t4: breathingAnimation('role1', 1040),
    hops: hop('chosen', 436, 10),
  },
});
