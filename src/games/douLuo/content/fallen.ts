import { dazed, meadow, still } from '#kit';
import { actor, cut, dusk, scene, view } from '#shell/content/scenes/Scene';
import { body, hunter } from './figures.ts';
import { valley } from './palette.ts';

export const GLIMPSE = { width: 520, height: 190 } as const;

/** He lies there alone: any of them can have felled him. */
export const fallen = cut(
  scene(
    [view(meadow({ ...valley, sky: '#8fb4e8', haze: '#d8e6f4' }), 800, 600, 0.5), dusk(0.2)],
    actor(still(body, hunter, { move: 'die', moment: 1 }), 295, 2, 'bobs'),
    actor(dazed(), 203, -106, 'sways'),
  ),
  { ...GLIMPSE, corner: 16, ground: 46, span: GLIMPSE.width },
);
