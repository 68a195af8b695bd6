/*
 * Puts together the figures that move on the maps: the player, the enemies and the glow of a
 * level-up. The player's poses are all drawn from one body and one look when the module loads, and
 * the transitions then only swap finished pictures at set times. Player and enemies have their
 * origin at the middle of their feet, so a position on the map is where they stand.
 */
import type { ComponentSource, PersonLook } from '#kit';
import {
  art,
  component,
  figureArt,
  glow,
  hpBar,
  levelUpRays,
  levelUpSteps,
  person,
  picture,
  place,
  scaledAt,
} from '#kit';
import { ENEMY_PICTURE } from '../goods/enemies.ts';
import { peak } from '../palette.ts';

const personBody = person();
/**
 * The portrait beside the hit point bar uses this look too, so a change here shows in both places.
 */
export const disciple: PersonLook = {
  hair: 'bun',
  hairColor: '#2f2a3a',
  clothes: 'robe',
  coatColor: '#f4faf6',
  trimColor: '#2fa396',
  beltColor: '#2fa396',
  bootColor: '#3d4a5a',
  mood: 'calm',
};

// ---- The player

/** The area in which enemies touch the player and the player collects experience. */
const [PLAYER_WIDTH, PLAYER_HEIGHT] = [64, 96] as const;
const PLAYER_PICTURE = { width: 120, height: 124, feetY: 116 } as const;
/**
 * `x` and `feetY` say where the figure's origin lands in the 120 by 124 picture. The component
 * anchors the picture at 116 / 124 of its height, so the feet stay on the ground in each pose.
 */
const disciplePicture = (pose = {}, x = PLAYER_PICTURE.width / 2, scale = 0.62) =>
  art(
    PLAYER_PICTURE.width,
    PLAYER_PICTURE.height,
    scaledAt(x, PLAYER_PICTURE.feetY, scale, figureArt(personBody, disciple, pose).svg),
  );
/**
 * The moments run from 0 to 7/8. The standing picture follows as the ninth, at 8 * 70 + 20 = 580
 * ms.
 */
const WALK_FRAMES = 8;
const FRAME_DURATION_MS = 70;
/**
 * Also ends both transitions, so the figure looks the same after walking or getting up as it did
 * before.
 */
const standingPicture = disciplePicture();
/**
 * The lying picture appears at 0 ms, the next two at 1140 and 1280, and the standing one at 1420.
 * The weapon is hidden until that same moment. "walk" sets it visible as well, so it doesn't stay
 * hidden if a walk cuts the getting up short.
 */
const LYING_DURATION_MS = 1000;
/** Lying and getting up. These pictures are smaller and moved, so that the figure fits in. */
const gettingUpPictures = [1, 0.4, 0.2].map((moment) => disciplePicture({ move: 'die', moment }, 80, 0.56));

/**
 * The player's figure. "walk" shows one step with each foot and then stands still. "getUp" lies on the ground for a
 * moment first.
 */
const discipleFigure = component('DiscipleFigure', PLAYER_WIDTH, PLAYER_HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    // The weapon on the player's back, with the grip above the shoulder.
    picture(null, {
      name: 'weapon',
      x: PLAYER_WIDTH / 2 - 8,
      y: PLAYER_HEIGHT - 50,
      width: 78,
      height: 78,
      anchor: [0.5, 0.5],
      angle: 84,
    }),
    picture(standingPicture, {
      name: 'picture',
      x: PLAYER_WIDTH / 2,
      y: PLAYER_HEIGHT,
      anchor: [0.5, PLAYER_PICTURE.feetY / PLAYER_PICTURE.height],
    }),
  ],
  transitions: {
    walk: {
      steps: [
        { part: 'weapon', to: { alpha: 1 } },
        ...[
          ...Array.from({ length: WALK_FRAMES }, (_, i) =>
            disciplePicture({ move: 'walk', moment: i / WALK_FRAMES }),
          ),
          standingPicture,
        ].map((art, i) => ({
          part: 'picture',
          at: i * FRAME_DURATION_MS + (i === WALK_FRAMES ? 20 : 0),
          to: { art },
        })),
      ],
    },
    getUp: {
      steps: [
        { part: 'weapon', to: { alpha: 0 } },
        ...[...gettingUpPictures, standingPicture].map((art, i) => ({
          part: 'picture',
          at: i && LYING_DURATION_MS + i * FRAME_DURATION_MS * 2,
          to: { art },
        })),
        {
          part: 'weapon',
          at: LYING_DURATION_MS + gettingUpPictures.length * FRAME_DURATION_MS * 2,
          to: { alpha: 1 },
        },
      ],
    },
  },
});

/**
 * Wraps the figure so that both origins meet: the figure is placed at the bottom centre, which is
 * the anchor of this component too.
 */
export const playerOnMap = component('PlayerXX', PLAYER_WIDTH, PLAYER_HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [place(discipleFigure, { name: 'figure', index: 0, x: PLAYER_WIDTH / 2, y: PLAYER_HEIGHT })],
});

// ---- Enemies

const enemyComponent = (name: string, id?: string): ComponentSource =>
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
        width: ENEMY_PICTURE.width,
        height: ENEMY_PICTURE.height,
        anchor: [0.5, ENEMY_PICTURE.feetY / ENEMY_PICTURE.height],
      }),
      place(hpBar('FoeHp', peak, 64, 10, 'enemy'), { name: 'hp', index: 1, x: 4, y: -26 }),
    ],
  });

/**
 * The picture starts empty, so the art of the enemy has to be set on the part "img". The bar is 64
 * px wide in a component of 72, which leaves 4 px on each side.
 */
export const enemyOnMap = enemyComponent('Enemy1');
export const unusedEnemies = [
  enemyComponent('EnemyXXA', 'c06z10'),
  enemyComponent('EnemyXXB'),
  enemyComponent('Enemy3'),
] as const;

/** Shown around the player after a level-up. */
export const levelUpEffect = component('RiseXX', 200, 200, {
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
