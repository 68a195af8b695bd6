import type { Art } from '#kit';
import { arena, at, dazed, icon, rays, turned } from '#kit';
import { actor, cut, scene, still, view, who } from '#shell/content/scenes/Scene';
import { fighters } from './cast.ts';
import { ring } from './palette.ts';

// Any role may have fought: the window puts its figure into the picture.

const frame = { width: 600, height: 238, corner: 18, ground: 40, span: 640 } as const;
/** Where a picture lies in its window, and where the one who has fought stands there. */
export const ENDING = { x: 40, y: 104 } as const;
export const FIGHTER = { x: 270, y: 310 } as const;
const hall = view(arena(ring), 800, 590);

export const won: Art = cut(
  still(
    scene(
      [hall, at(200, -70, rays(560, '#ffe08a'))],
      actor(at(-75, -140, icon('noto:trophy', 150)), 310, 12, 'hops'),
      actor(at(-34, -60, icon('noto:party-popper', 72)), -10, 4, 'sways'),
      actor(at(-34, -60, icon('noto:confetti-ball', 72)), 440, 4, 'sways'),
    ),
  ),
  frame,
);

export const beaten: Art = cut(
  still(
    scene(
      [hall],
      actor(at(-40, -68, turned(24, icon('noto:boxing-glove', 80))), 340, 12, 'sways'),
      actor(at(0, 0, dazed()), 58, -84, 'sways'),
    ),
  ),
  frame,
);

const drinks = { farArm: [-60, -76], nearArm: [8, -14], other: -64, face: 'happy' } as const;
/** Between two rounds nobody is anybody's enemy. */
export const rest: Art = cut(
  still(
    scene(
      [hall],
      who({ ...fighters.boxer.look, other: 'bottle' }, 120, drinks),
      who({ ...fighters.ox.look, other: 'bottle' }, 270, drinks),
    ),
  ),
  { width: 500, height: 170, corner: 16, ground: 24, span: 620 },
);
