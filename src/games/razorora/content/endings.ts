import type { Art } from '#kit';
import { arena, at, dazed, icon, rays, scaled, turned } from '#kit';
import { actor, cut, scene, still, view } from '#shell/content/scenes/Scene';
import { ring } from './palette.ts';

// Any role may have fought: the pictures show what it was about, not who it was.

const frame = { width: 600, height: 238, corner: 18, ground: 40, span: 640 } as const;
const hall = view(arena(ring), 800, 590);

export const won: Art = cut(
  still(
    scene(
      [hall, at(200, -70, rays(560, '#ffe08a'))],
      actor(at(-84, -156, icon('noto:trophy', 168)), 200, 14, 'hops'),
      actor(at(-34, -60, icon('noto:party-popper', 72)), 66, 4, 'sways'),
      actor(at(-34, -60, icon('noto:confetti-ball', 72)), 336, 4, 'sways'),
    ),
  ),
  frame,
);

export const beaten: Art = cut(
  still(
    scene(
      [hall],
      actor(at(-70, -118, turned(24, icon('noto:boxing-glove', 140))), 200, 20, 'sways'),
      actor(at(0, 0, scaled(1.5, dazed())), 200, -132, 'sways'),
    ),
  ),
  frame,
);
