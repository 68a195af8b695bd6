import type { Art, PersonLook } from '#kit';
import {
  art,
  artAt,
  component,
  disc,
  faded,
  figureArt,
  label,
  line,
  oval,
  picture,
  radialGradient,
  scaledAt,
  shape,
  spark,
  text,
  whiteTextOn,
} from '#kit';
import { heroBody } from './figures.ts';

/** Draws the face of a character in a circle. */
export function portraitOf(look: PersonLook, size: number): Art {
  const { svg } = figureArt(heroBody, look, { hiddenSlots: ['shadow', 'held', 'other'] });
  const scale = size / 92;
  return artAt(
    -size / 2,
    -size / 2,
    size,
    size,
    `<clipPath id="face${size}"><circle r="${size / 2 - 3}"/></clipPath>` +
      disc(0, 0, size / 2 - 1, '#f4e6c4') +
      `<g clip-path="url(#face${size})">${scaledAt(-3 * scale, 118 * scale, scale, svg)}</g>` +
      `<circle r="${size / 2 - 2}" fill="none" stroke="#ffffff" stroke-width="4"/>`,
  );
}

// ---- Characters, positioned by their feet

const PLAYER_SIZE = { width: 70, height: 176 } as const;
const FEET_POSITION = { x: PLAYER_SIZE.width / 2, y: PLAYER_SIZE.height } as const;
/** Where the shots of a gun begin. */
const MUZZLE_POSITION = { x: FEET_POSITION.x + 50, y: PLAYER_SIZE.height - 54 } as const;

/** The light of the player's lantern on the wall and the floor. */
const lanternLight = artAt(
  -330,
  -330,
  660,
  560,
  oval(0, -50, 320, 270, radialGradient(faded('#ffdf9a', 0.34), faded('#ffd080', 0.16), faded('#ffc870', 0))),
);

export const Player = component('Player', PLAYER_SIZE.width, PLAYER_SIZE.height, {
  id: 'ny93n1',
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [
    picture(lanternLight, { name: 'light', index: 0, x: FEET_POSITION.x, y: FEET_POSITION.y - 40 }),
    shape('none', { name: 'sk', index: 1, ...FEET_POSITION }),
    picture(spark(96, '#fff0a0'), { name: 'gun', index: 2, ...MUZZLE_POSITION, alpha: 0 }),
  ],
  transitions: {
    shoot: {
      steps: [
        { part: 'gun', to: { alpha: 1 } },
        { part: 'gun', at: 70, to: { alpha: 0 }, ms: 60 },
        { part: 'sk', to: { x: FEET_POSITION.x - 7 }, ms: 40 },
        { part: 'sk', at: 50, to: { x: FEET_POSITION.x }, ms: 90 },
      ],
    },
  },
});

/** Range of a gun, measured from the middle of the player. */
const GUN_RANGE_PX = 500;
const BEAM_LENGTH = GUN_RANGE_PX - (MUZZLE_POSITION.x - FEET_POSITION.x);
const beam = art(
  BEAM_LENGTH,
  16,
  line(`M8 8 H${BEAM_LENGTH - 8}`, '#ffe28a', 14, 0.45) + line(`M6 8 H${BEAM_LENGTH - 6}`, '#fffbe0', 6),
);

/** A shot: a beam of light as long as the range of a gun. The component is placed at the player's feet. */
export const Shot = component('Shot', 0, 0, {
  clickThrough: true,
  parts: [
    picture(beam, {
      name: 'beam',
      x: MUZZLE_POSITION.x - FEET_POSITION.x,
      y: MUZZLE_POSITION.y - FEET_POSITION.y - 8,
      anchor: [0, 0],
    }),
  ],
  transitions: {
    flies: {
      steps: [
        { part: 'beam', from: { scaleX: 0.1, alpha: 1 }, to: { scaleX: 1 }, ms: 60, ease: 'linear' },
        { part: 'beam', at: 60, to: { alpha: 0 }, ms: 90, ease: 'linear' },
      ],
    },
  },
});

export const Monster = component('Monster', 70, 110, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [shape('none', { name: 'bg', index: 0 })],
});

/** Unused: the component name is fixed, but the damage numbers come from code that all games share. */
export const HpNum = label('HpNum', 120, 44, {
  clickThrough: true,
  anchor: [0.5, 1],
  parts: [text('', { name: 'title', width: 120, height: 44, ...whiteTextOn('#7a2a12', 34) })],
  transitions: {
    t0: {
      steps: [
        { part: 'title', from: { y: 0, alpha: 1 }, to: { y: -60 }, ms: 600, ease: 'quadOut' },
        { part: 'title', at: 450, to: { alpha: 0 }, ms: 200 },
      ],
    },
  },
});
