import type { StepSource } from '#kit';
import {
  art,
  box,
  component,
  hpBar,
  icon,
  label,
  picture,
  place,
  pulse,
  shape,
  text,
  victoryBanner,
  whiteTextOn,
} from '#kit';
import { BEAST_CANVAS } from './beasts.ts';
import { neon, woods } from './palettes.ts';

/** Area in which a beast can be hit. It is the same for all beasts. */
const BEAST_SIZE = { width: 110, height: 100 } as const;
const pictureAtFeet = {
  x: BEAST_SIZE.width / 2,
  y: BEAST_SIZE.height + 6,
  anchor: [0.5, 1] as const,
  ...BEAST_CANVAS,
};

/** Applies a step to both pictures of a beast. The second picture faces left. */
const bothPictures = (step: Omit<StepSource, 'part'>): StepSource[] => [
  { part: 'icon', ...step },
  { part: 'icon1', ...step },
];

/** A beast in either game. Its death animation is shorter than any swing, so a second hit can't delay it. */
export const enemy = component('enemy', BEAST_SIZE.width, BEAST_SIZE.height, {
  clickThrough: true,
  controllers: { direction: ['right', 'left'] },
  parts: [
    picture(null, { name: 'icon', index: 0, ...pictureAtFeet, visibleOn: { direction: ['right'] } }),
    picture(null, {
      name: 'icon1',
      index: 1,
      ...pictureAtFeet,
      scaleX: -1,
      visibleOn: { direction: ['left'] },
    }),
    place(hpBar('BeastHp', woods, 76, 12, 'enemy'), {
      name: 'hp',
      index: 2,
      x: 17,
      y: BEAST_SIZE.height + 4,
    }),
  ],
  transitions: {
    Move: {
      steps: [
        ...bothPictures({ from: { angle: 0, scaleY: 1 }, to: { angle: -4, scaleY: 0.95 }, ms: 130 }),
        ...bothPictures({ at: 130, to: { angle: 0, scaleY: 1.03 }, ms: 130 }),
        ...bothPictures({ at: 260, to: { angle: 4, scaleY: 0.95 }, ms: 130 }),
        ...bothPictures({ at: 390, to: { angle: 0, scaleY: 1 }, ms: 130 }),
      ],
    },
    Attack: {
      steps: [
        ...bothPictures({ to: { scaleY: 0.82 }, ms: 90 }),
        ...bothPictures({ at: 90, to: { scaleY: 1.16, y: pictureAtFeet.y - 16 }, ms: 110, ease: 'backOut' }),
        ...bothPictures({ at: 200, to: { scaleY: 1, y: pictureAtFeet.y }, ms: 140 }),
      ],
    },
    death: {
      steps: [
        { part: 'hp', to: { visible: false } },
        ...bothPictures({
          from: { alpha: 1 },
          to: { angle: 24, scaleY: 0.4, alpha: 0 },
          ms: 240,
          ease: 'quadIn',
        }),
      ],
    },
    /** Blinks when the beast is hit. A red tint would turn green beasts brown. */
    hit: {
      steps: [...bothPictures({ to: { alpha: 0.5 } }), ...bothPictures({ at: 110, to: { alpha: 1 } })],
    },
  },
});

/**
 * The player of ZovaraZuz. "Templet" holds the figure. The pellet that the player is about to eat floats above the
 * head.
 */
export const eatingPlayer = component('EatingPlayer', 80, 100, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'Templet', index: 0, x: 40, y: 98 }),
    picture(null, { name: 'icon', index: 1, x: 14, y: -150, width: 52, height: 52 }),
  ],
});

export const weaponSlot = component('WeaponSlot', 52, 52, {
  clickThrough: true,
  parts: [picture(null, { name: 'icon', index: 0, width: 52, height: 52 })],
});

/** Shows the number of clicks and the attack in one line above the player, but below the billboards. */
const PLAYER_CAPTION = { x: -96, y: -106, width: 272, height: 30 } as const;
const CLICK_COUNT_WIDTH = 150;
const clickCountLabel = label('ClickCount', PLAYER_CAPTION.width, PLAYER_CAPTION.height, {
  clickThrough: true,
  parts: [
    picture(
      art(
        PLAYER_CAPTION.width,
        PLAYER_CAPTION.height,
        box(0, 0, PLAYER_CAPTION.width, PLAYER_CAPTION.height, 14, neon.hud),
      ),
      {
        alpha: 0.92,
      },
    ),
    text('', {
      name: 'title',
      width: CLICK_COUNT_WIDTH,
      height: PLAYER_CAPTION.height,
      ...whiteTextOn(neon.hud, 22),
    }),
  ],
});

/** The player of VadidUzira. Wears a crown after beating every enemy. */
export const clickerPlayer = component('player', 80, 100, {
  clickThrough: true,
  controllers: { direction: ['right', 'left'], rank: ['climbs', 'king'] },
  parts: [
    shape('none', {
      name: 'Templet',
      index: 0,
      x: 40,
      y: 98,
      pages: { direction: { left: { scaleX: -1 } } },
    }),
    place(weaponSlot, { name: 'weapon1', index: 1, x: -30, y: 10 }),
    place(weaponSlot, { name: 'weapon2', index: 2, x: 58, y: 10 }),
    place(clickCountLabel, { name: 'clickCount', index: 3, x: PLAYER_CAPTION.x, y: PLAYER_CAPTION.y }),
    text('', {
      name: 'attack',
      index: 4,
      x: PLAYER_CAPTION.x + CLICK_COUNT_WIDTH,
      y: PLAYER_CAPTION.y,
      width: PLAYER_CAPTION.width - CLICK_COUNT_WIDTH,
      height: PLAYER_CAPTION.height,
      ...whiteTextOn(neon.main, 22),
    }),
    picture(null, { name: 'icon', index: 5, x: 14, y: PLAYER_CAPTION.y - 56, width: 52, height: 52 }),
    picture(icon('noto:crown', 50), {
      x: 40,
      y: -72,
      angle: 16,
      visibleOn: { rank: ['king'] },
    }),
  ],
  transitions: {
    Idle: { steps: [] },
    Move: { steps: [] },
    Attack: { steps: [] },
  },
});

/** Shown when the last enemy has been beaten. */
export const clickerVictoryBanner = victoryBanner(
  'ClickTriumph',
  neon,
  '怪兽全被打倒了！',
  icon('noto:trophy', 150),
);

/** A number that rises next to the button that was clicked. */
export const gainNumber = label('PromptText', 160, 44, {
  clickThrough: true,
  controllers: { text: ['loss', 'gain', 'power'] },
  parts: [
    text('', {
      name: 'title',
      width: 160,
      height: 44,
      anchor: [0.5, 0.5],
      x: 80,
      y: 22,
      ...whiteTextOn(woods.hud, 34),
      outlineColor: '#3a1c24',
      pages: {
        text: { loss: { tint: '#ffd23c' }, gain: { tint: '#7dff9a' }, power: { tint: '#ffa05c' } },
      },
    }),
  ],
  transitions: {
    animationText: {
      steps: [
        {
          part: 'title',
          from: { scaleX: 0.5, scaleY: 0.5 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 160,
          ease: 'backOut',
        },
        { part: 'title', from: { y: 22 }, to: { y: -44 }, ms: 720, ease: 'quadOut' },
        { part: 'title', at: 420, from: { alpha: 1 }, to: { alpha: 0 }, ms: 300, ease: 'linear' },
      ],
    },
  },
});

export const soulPellet = component('soulPellet', 56, 56, {
  clickThrough: true,
  parts: [picture(null, { name: 'icon', index: 0, x: 28, y: 28, width: 56, height: 56, anchor: [0.5, 0.5] })],
  transitions: {
    float: pulse('icon', 1.14, 420),
  },
});
