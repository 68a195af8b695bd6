import { artAt, at, dazed, groundShadow, meadow, mirrored, still } from '#kit';
import { actor, cut, dusk, scene, view } from '#shell/content/scenes/Scene';
import { body, hunter } from './figures.ts';
import { wolf } from './foes.ts';
import { valley } from './palette.ts';

export const GLIMPSE = { width: 520, height: 190 } as const;

const evening = dusk(0.2);
const wolfShadow = artAt(-70, -14, 140, 28, groundShadow(64, 12));

/** He lies there, and the wolf stands before him. */
export const fallen = cut(
  scene(
    [
      view(meadow({ ...valley, sky: '#8fb4e8', haze: '#d8e6f4' }), 800, 600, 0.5),
      evening,
      at(335, 6, wolfShadow),
    ],
    actor(mirrored(wolf), 335, 6, 'bobs'),
    actor(still(body, hunter, { move: 'die', moment: 1 }), 150, 2, 'bobs'),
    actor(dazed(), 80, -106, 'sways'),
  ),
  { ...GLIMPSE, corner: 16, ground: 46, span: GLIMPSE.width },
);
