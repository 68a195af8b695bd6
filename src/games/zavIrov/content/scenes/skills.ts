import type { Art, Color, ComponentSource, PartSource, TransitionSource } from '#kit';
import {
  artAt,
  energyBall,
  faded,
  label,
  lighter,
  oval,
  path,
  picture,
  shape,
  spin,
  stroke,
  text,
} from '#kit';
import { defaultSword } from '../goods/goods.ts';

/** The sword is drawn diagonally. The default angle turns it, so that it points to the right. */
const swordPicture = (x: number, y: number, size: number, angle = 45): PartSource =>
  picture(defaultSword, {
    name: 'icon',
    index: 3,
    x,
    y,
    width: size,
    height: size,
    anchor: [0.5, 0.5],
    angle,
  });
/** Invisible markers at both ends of the part that hits enemies. */
const hitMarkers = (from: number, to: number, y: number): PartSource[] => [
  shape('none', { name: 'point0', index: 1, x: to, y }),
  shape('none', { name: 'point1', index: 2, x: from, y }),
];
const lightTrail = (length: number, width: number, color: Color): Art =>
  artAt(
    -length,
    -width / 2,
    length + width / 2,
    width,
    path(`M${-length} 0 Q0 ${-width} ${width / 2} 0 Q0 ${width} ${-length} 0z`, faded(color, 0.4)) +
      path(
        `M${-length * 0.8} 0 Q0 ${-width / 2} ${width / 3} 0 Q0 ${width / 2} ${-length * 0.8} 0z`,
        faded(lighter(color, 0.6), 0.7),
      ),
  );

interface FlyingSwordOptions {
  readonly size: number;
  readonly color: Color;
  readonly id?: string;
}

/** A sword that points to the right. The game turns it in the direction of its flight. */
const flyingSword = (name: string, { size, color, id }: FlyingSwordOptions): ComponentSource =>
  label(name, size * 1.3, size * 0.5, {
    id,
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      picture(lightTrail(size * 1.2, size * 0.32, color), { index: 0, x: size * 0.8, y: size * 0.25 }),
      ...hitMarkers(size * 0.3, size * 1.1, size * 0.25),
      swordPicture(size * 0.65, size * 0.25, size),
    ],
  });

const SKY_SWORD = { width: 190, height: 150 } as const;
const shockwave = artAt(
  -95,
  -40,
  190,
  80,
  oval(0, 0, 84, 30, faded('#bff4ff', 0.5), stroke('#ffffff', 6, 0.9)),
);
const FALL_DURATION_MS = 200;

/** The sword falls from the sky. The game damages the enemies around it when this animation ends. */
const fallingSword: TransitionSource = {
  steps: [
    { part: 'ring', to: { alpha: 0, scaleX: 0.2, scaleY: 0.2 } },
    {
      part: 'icon',
      from: { y: -190, alpha: 0.2 },
      to: { y: 40, alpha: 1 },
      ms: FALL_DURATION_MS,
      ease: 'quadIn',
    },
    { part: 'ring', at: FALL_DURATION_MS, to: { alpha: 1 } },
    { part: 'ring', at: FALL_DURATION_MS, to: { scaleX: 1.1, scaleY: 1.1 }, ms: 130, ease: 'quadOut' },
  ],
};

const CIRCLING_SWORD = { size: 250, radius: 104 } as const;

/** The keys are component names. `SkillXXA` belongs to skill 5. */
export const skillComponents = {
  Skill1: label('Skill1', SKY_SWORD.width, SKY_SWORD.height, {
    id: 'c06z1m',
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      picture(shockwave, { name: 'ring', index: 0, x: SKY_SWORD.width / 2, y: SKY_SWORD.height / 2 + 14 }),
      swordPicture(SKY_SWORD.width / 2, 40, 130, 135),
    ],
    transitions: { t0: fallingSword },
  }),
  Skill2: flyingSword('Skill2', { size: 92, color: '#5fd0ff' }),
  Skill3: flyingSword('Skill3', { size: 84, color: '#b58cff' }),
  /** A sword that circles around the player. One turn takes as long as the game needs to create all eight swords. */
  Skill4: label('Skill4', CIRCLING_SWORD.size, CIRCLING_SWORD.size, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      ...hitMarkers(
        CIRCLING_SWORD.size / 2 + CIRCLING_SWORD.radius - 26,
        CIRCLING_SWORD.size / 2 + CIRCLING_SWORD.radius + 14,
        CIRCLING_SWORD.size / 2,
      ),
      swordPicture(CIRCLING_SWORD.size / 2 + CIRCLING_SWORD.radius, CIRCLING_SWORD.size / 2, 66, 135),
    ],
    transitions: { t0: spin('', 3000) },
  }),
  SkillXXA: flyingSword('SkillXXA', { size: 96, color: '#ffd65c' }),
  Skill7: flyingSword('Skill7', { size: 210, color: '#ff8a5c' }),
} as const;

/** Experience that a dead enemy leaves on the ground. The title is the amount. */
export const experienceBall = label('Exp', 46, 46, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(energyBall(62, '#2fcf94'), { name: 'bg', index: 0, x: 23, y: 23, anchor: [0.5, 0.5] }),
    text('', {
      name: 'title',
      width: 46,
      height: 46,
      size: 26,
      color: '#ffffff',
      outlineColor: '#0c5a48',
      outlineWidth: 4,
      align: 'center',
      valign: 'middle',
    }),
  ],
  // The number fades out and the ball shrinks, so that many of them don't hide the ground.
  transitions: {
    calm: {
      autoplay: 1,
      steps: [
        { part: 'title', at: 1500, ms: 500, from: { alpha: 1 }, to: { alpha: 0 } },
        {
          part: 'bg',
          at: 1500,
          ms: 500,
          from: { scaleX: 1, scaleY: 1 },
          to: { scaleX: 0.5, scaleY: 0.5 },
        },
      ],
    },
  },
});
