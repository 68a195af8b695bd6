import type { Art } from '#kit';
import { artAt, at, box, dazed, faded, mirrored, rays, still, templeCourt } from '#kit';
import { actor, cut, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { body, monk } from './figures/fighter.ts';
import { bossPicture } from './figures/foes.ts';
import { temple } from './palette.ts';

export const ENDING = { width: 580, height: 244 } as const;
const frame = { ...ENDING, corner: 18, ground: 44, span: ENDING.width } as const;
const court = view(templeCourt(temple), 800, 610, 0.62);

const dusk = artAt(-200, -540, 800, 640, box(-200, -540, 800, 640, 0, faded('#2a2450', 0.42)));

/** The boss lies there, and the staff is up. */
export const won: Art = cut(
  stillScene(
    scene(
      [court, at(200, -90, rays(520, '#fff3a0'))],
      actor(bossPicture({ move: 'die', moment: 1 }), 420, 12, 'bobs'),
      actor(still(body, monk, { move: 'cheer', moment: 0.5 }), 170, 12, 'hops'),
    ),
  ),
  frame,
);

/** He lies there, and the boss laughs. */
export const lost: Art = cut(
  stillScene(
    scene(
      [court, dusk],
      actor(mirrored(bossPicture({})), 400, 12, 'bobs'),
      actor(still(body, monk, { move: 'die', moment: 1 }), 130, 10, 'bobs'),
      actor(dazed(), 70, -52, 'sways'),
    ),
  ),
  frame,
);
