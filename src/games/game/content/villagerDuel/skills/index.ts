/*
 * Builds the button pictures and the on-screen components of the duel's skills, tied together by
 * the skill's number. `VillagerSkillScript` moves such a component, plays its `anim` if it has
 * one, and removes it when that ends. Its size or, for the beam, its corners decide what is hit,
 * so a change of size here changes the fight and not just the look.
 */
import type { Art, ComponentSource, PartSource, TransitionSource } from '#kit';
import {
  art,
  artAt,
  at,
  box,
  component,
  compose,
  energyBall,
  faded,
  glow,
  heldPicture,
  hitStar,
  icon,
  oval,
  picture,
  rock,
  scaled,
  shape,
  slashArc,
  smokePuff,
  stroke,
} from '#kit';
import { village } from './palette.ts';

// The size of each component is the skill's hit box.

/** Pictures on the buttons, by skill. */
const signs: Readonly<Record<number, string>> = {
  1: 'grapple',
  2: 'charged-arrow',
  3: 'whirlwind',
  4: 'earth-crack',
  5: 'sprint',
  6: 'big-egg',
  7: 'pitchfork',
  8: 'muscle-up',
  9: 'fire-ring',
  10: 'laser-blast',
  11: 'cactus',
  12: 'fire-dash',
  13: 'ghost',
  14: 'shield-bash',
  15: 'bull',
  16: 'direwolf',
};
/**
 * Skill 6, for instance, gets the key `duelSkill6`. Skills 0 and 17 have no picture: 0 is the
 * plain strike, and 17 follows by itself after 16.
 */
export const skillPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(signs).map(([id, name]) => [`duelSkill${id}`, icon(`game-icons:${name}`, 64, '#ffffff')]),
);

/**
 * The anchor is the middle because the hit test reaches half the width and height to each side of
 * the position. Without `anim` no transition ends the strike, so its flight, its lifetime or its
 * number has to.
 */
const skill = (
  id: number,
  width: number,
  height: number,
  parts: readonly PartSource[],
  anim?: TransitionSource,
): ComponentSource =>
  component(`vSkill${id}`, width, height, {
    hollow: true,
    anchor: [0.5, 0.5],
    parts,
    ...(anim && { transitions: { anim } }),
  });

const inMiddle = (what: Art, width: number, height: number): PartSource => {
  // Widgets and icons begin at their corner, effects have their middle at their origin.
  const isCentred = what.x < 0;
  // In a box of 70, a picture 64 wide that begins at its corner goes to x = 3, and a centred one
  // to x = 35.
  return picture(what, {
    x: isCentred ? width / 2 : (width - what.width) / 2,
    y: isCentred ? height / 2 : (height - what.height) / 2,
  });
};

/** Flies, turned to where it goes. */
const thrown = (id: number, size: number, what: Art) => skill(id, size, size, [inMiddle(what, size, size)]);

/** Bursts around the caster and fades. */
function burst(id: number, width: number, height: number, what: Art, turn: number): ComponentSource {
  const parts = [picture(what, { name: 'burst', x: width / 2, y: height / 2 })];
  // Only the picture grows and turns, so the hit box has its full size from the start. The fade
  // begins when the growth ends, and the whole takes 380 + 180 = 560 ms.
  return skill(id, width, height, parts, {
    steps: [
      {
        part: 'burst',
        from: { scaleX: 0.4, scaleY: 0.4, angle: 0, alpha: 1 },
        to: { scaleX: 1, scaleY: 1, angle: turn },
        ms: 380,
        ease: 'quadOut',
      },
      { part: 'burst', at: 380, to: { alpha: 0 }, ms: 180 },
    ],
  });
}

/** What bursts out of the ground lies around the feet, flat as the ground. */
const FEET_PX = 60;
const REACH = { x: 140, y: 70 } as const;
const COUNT = 10;

/**
 * The middle of the art is its origin, as `burst` expects. The margin of 20 around the oval keeps
 * its thick outline from being cut off.
 */
const around = (what: Art, color: `#${string}`): Art =>
  compose(
    at(
      0,
      FEET_PX,
      artAt(
        -REACH.x - 20,
        -REACH.y - 20,
        REACH.x * 2 + 40,
        REACH.y * 2 + 40,
        oval(0, 0, REACH.x, REACH.y, faded(color, 0.35), stroke(color, 10, 0.9)),
      ),
    ),
    ...Array.from({ length: COUNT }, (_, i) => {
      // The first piece is at the back, at y = -70 + 60 = -10, and the sixth in front, at y = 130.
      // Sorting by y draws the front ones last, so that they overlap those behind.
      const angle = (i / COUNT) * Math.PI * 2 - Math.PI / 2;
      return { x: Math.cos(angle) * REACH.x, y: Math.sin(angle) * REACH.y + FEET_PX };
    })
      .sort((one, other) => one.y - other.y)
      .map(({ x, y }) => at(x, y, what)),
  );

/**
 * Moves the origin from the icon's corner to near its foot, so that the flame stands on its point
 * of the ring.
 */
const flame = at(-32, -58, icon('noto:fire', 64));
const stone = scaled(0.55, rock(village, 3));

const BEAM = { width: 720, height: 96 } as const;
/**
 * Draws nothing and only marks a point, which the script reads by name as `m_p0` to `m_p3`.
 */
const corner = (name: string, x: number, y: number, index: number): PartSource =>
  shape('none', { name, x, y, index });

/**
 * Anchored at the middle of its left edge, so it turns around the place it is shot from. The
 * corners go around the edge in order, as the script joins them into a polygon. They are parts of
 * their own, so the hit area stays 720 long while the ray still grows.
 */
const beam = component('vSkill10', BEAM.width, BEAM.height, {
  hollow: true,
  anchor: [0, 0.5],
  parts: [
    picture(
      art(
        BEAM.width,
        BEAM.height,
        box(20, 8, 696, 80, 40, faded('#b06cff', 0.45)) +
          box(28, 22, 684, 52, 26, '#c98aff') +
          box(34, 34, 672, 28, 14, '#ffffff'),
      ),
      { name: 'ray', index: 0 },
    ),
    corner('p0', 0, 0, 7),
    corner('p1', BEAM.width, 0, 8),
    corner('p2', BEAM.width, BEAM.height, 9),
    corner('p3', 0, BEAM.height, 10),
  ],
  transitions: {
    anim: {
      steps: [
        { part: 'ray', from: { scaleX: 0.1, alpha: 1 }, to: { scaleX: 1 }, ms: 140, ease: 'quadOut' },
        { part: 'ray', at: 340, to: { alpha: 0 }, ms: 160 },
      ],
    },
  },
});

const claws = smokePuff(150);

/**
 * Skills 5 and 8 are left out because they only move or enlarge the villager and send no strike.
 * Entries without parts still need their size for the hit test.
 */
export const skillComponents: readonly ComponentSource[] = [
  skill(0, 130, 130, []),
  thrown(1, 76, heldPicture('hammer', 70)),
  thrown(2, 70, icon('game-icons:plain-arrow', 64, '#ffffff')),
  burst(3, 320, 260, slashArc(260, '#58c8ff'), 540),
  burst(4, 380, 280, around(stone, '#a9713e'), 0),
  thrown(6, 54, icon('noto:egg', 50)),
  thrown(7, 110, slashArc(110, '#ffd65c')),
  burst(9, 340, 280, around(flame, '#ff6a2c'), 0),
  beam,
  skill(11, 90, 110, []),
  thrown(12, 110, hitStar(110)),
  skill(13, 120, 140, [picture(glow(150, '#bfa8ff'), { x: 60, y: 70 })]),
  thrown(14, 110, energyBall(110)),
  skill(15, 240, 160, []),
  skill(16, 120, 110, []),
  skill(17, 200, 170, [picture(claws, { x: 100, y: 110, alpha: 0.8 })]),
];
