import type { ComponentSource, PersonLook } from '#kit';
import {
  art,
  component,
  figureArt,
  glow,
  hpBar,
  levelUpRays,
  levelUpSteps,
  moved,
  person,
  picture,
  place,
} from '#kit';
import { FOE } from '../goods/foes.ts';
import { peak } from '../palette.ts';

const body = person();
export const disciple: PersonLook = {
  hair: 'bun',
  hairColor: '#2f2a3a',
  clothes: 'robe',
  coat: '#f4faf6',
  trim: '#2fa396',
  belt: '#2fa396',
  boots: '#3d4a5a',
  mood: 'calm',
};

// ---- The player

/** What is hit, and what picks up experience. */
const [WIDTH, HEIGHT] = [64, 96] as const;
const PICTURE = { width: 120, height: 124, foot: 116 } as const;
const drawn = (pose = {}, x = PICTURE.width / 2, scale = 0.62) =>
  art(PICTURE.width, PICTURE.height, moved(x, PICTURE.foot, figureArt(body, disciple, pose).svg, 0, scale));
const FRAMES = 8;
const FRAME_MS = 70;
const standing = drawn();
const LIES_MS = 1000;
/** From lying on, drawn so that he is whole. */
const gettingUp = [1, 0.4, 0.2].map((moment) => drawn({ move: 'die', moment }, 80, 0.56));

/** Goes one step with each foot, then stands, unless he walks on; or lies for a moment and gets up. */
const figure = component('DiscipleFigure', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    // On his back, with the hilt over the shoulder.
    picture(null, {
      name: 'weapon',
      x: WIDTH / 2 - 8,
      y: HEIGHT - 50,
      width: 78,
      height: 78,
      anchor: [0.5, 0.5],
      angle: 84,
    }),
    picture(standing, {
      name: 'picture',
      x: WIDTH / 2,
      y: HEIGHT,
      anchor: [0.5, PICTURE.foot / PICTURE.height],
    }),
  ],
  transitions: {
    walk: {
      steps: [
        { part: 'weapon', to: { alpha: 1 } },
        ...[
          ...Array.from({ length: FRAMES }, (_, i) => drawn({ move: 'walk', moment: i / FRAMES })),
          standing,
        ].map((art, i) => ({
          part: 'picture',
          at: i * FRAME_MS + (i === FRAMES ? 20 : 0),
          to: { art },
        })),
      ],
    },
    getUp: {
      steps: [
        { part: 'weapon', to: { alpha: 0 } },
        ...[...gettingUp, standing].map((art, i) => ({
          part: 'picture',
          at: i && LIES_MS + i * FRAME_MS * 2,
          to: { art },
        })),
        { part: 'weapon', at: LIES_MS + gettingUp.length * FRAME_MS * 2, to: { alpha: 1 } },
      ],
    },
  },
});

export const PlayerXX = component('PlayerXX', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [place(figure, { name: 'figure', index: 0, x: WIDTH / 2, y: HEIGHT })],
});

// ---- Enemies

const foe = (name: string, id?: string): ComponentSource =>
  component(name, 72, 80, {
    id,
    anchor: [0.5, 1],
    clickThrough: true,
    parts: [
      picture(null, {
        name: 'img',
        index: 0,
        x: 36,
        y: 80,
        width: FOE.width,
        height: FOE.height,
        anchor: [0.5, FOE.foot / FOE.height],
      }),
      place(hpBar('FoeHp', peak, 64, 10, 'enemy'), { name: 'hp', index: 1, x: 4, y: -26 }),
    ],
  });

export const Enemy1 = foe('Enemy1');
export const otherFoes = [foe('EnemyXXA', 'c06z10'), foe('EnemyXXB'), foe('Enemy3')] as const;

/** Around whoever has risen to a new level. */
export const RiseXX = component('RiseXX', 200, 200, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [levelUpRays(100, 100), picture(glow(220, '#fff6c8'), { name: 'light', x: 100, y: 100 })],
  transitions: {
    rise: {
      steps: [
        ...levelUpSteps,
        {
          part: 'light',
          from: { scaleX: 0.4, scaleY: 0.4 },
          to: { scaleX: 1.2, scaleY: 1.2 },
          ms: 500,
          ease: 'quadOut',
        },
        { part: 'light', at: 500, to: { alpha: 0 }, ms: 500 },
      ],
    },
  },
});
