import { artAt, at, disc, dizzyStars, figureArt, laboratory, person, smokePuff } from '#kit';
import { actor, backdropView, framedScene, scene } from '#shell/content/scenes/Scene';
import { lab } from './palette.ts';
import { pupil } from './pupil.ts';

/** The pupil after the explosion, with hair standing on end. */
const singedPupil = figureArt(person(), { ...pupil, hair: 'spiky' }, { move: 'stand' });

/** Soot on the pupil's coat and one cheek. */
const sootSpots = artAt(
  -40,
  -120,
  80,
  120,
  disc(-8, -46, 8, '#3a3032', ' opacity=".5"') +
    disc(6, -34, 5, '#3a3032', ' opacity=".5"') +
    disc(-12, -84, 6, '#3a3032', ' opacity=".45"') +
    disc(-5, -79, 4, '#3a3032', ' opacity=".45"'),
);

/** The illustration of the fail window: the pupil is dizzy but unhurt. */
export const explosionScene = framedScene(
  scene(
    [
      backdropView(laboratory(lab), 800, 600, 0.5),
      at(96, -24, smokePuff(96, '#a9a2a6')),
      at(306, -30, smokePuff(124, '#b9b2b6')),
      at(262, -128, smokePuff(70, '#c9c2c6')),
    ],
    { ...actor(singedPupil, 190, 4, 'bobs'), castsShadow: true },
    actor(sootSpots, 190, 4, 'bobs'),
    actor(dizzyStars(), 200, -166, 'sways'),
  ),
  { width: 560, height: 180, corner: 16, groundHeight: 22, visibleWidth: 640 },
);
