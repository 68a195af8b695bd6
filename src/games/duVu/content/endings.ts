import type { Art } from '#kit';
import { at, dazed, mirrored, rays, still, templeCourt } from '#kit';
import { actor, cut, dusk, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { body, monk } from './figures/fighter.ts';
import { bossPicture } from './figures/foes.ts';
import { temple } from './palette.ts';

export const ENDING = { width: 580, height: 244 } as const;
export const GLIMPSE = { width: 420, height: 178 } as const;
const small = { ...GLIMPSE, corner: 16, ground: 34, span: 500 } as const;
const frame = { ...ENDING, corner: 18, ground: 44, span: ENDING.width } as const;
const court = view(templeCourt(temple), 800, 610, 0.62);

const evening = dusk(0.42);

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
      [court, evening],
      actor(mirrored(bossPicture({})), 400, 12, 'bobs'),
      actor(still(body, monk, { move: 'die', moment: 1 }), 130, 10, 'bobs'),
      actor(dazed(), 70, -52, 'sways'),
    ),
  ),
  frame,
);

/** Down, but not yet out. */
export const fallen: Art = cut(
  stillScene(
    scene(
      [court, evening],
      actor(still(body, monk, { move: 'die', moment: 1 }), 230, 8, 'bobs'),
      actor(dazed(), 160, -54, 'sways'),
    ),
  ),
  small,
);

/** On his way, with the gate behind him. */
export const leaving: Art = cut(
  stillScene(scene([court], actor(still(body, monk, { move: 'walk', moment: 0.2 }), 290, 10, 'bobs'))),
  small,
);
