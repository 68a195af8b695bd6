/*
 * Composes a framed picture of the beaten hero with swaying stars, set in the sweets landscape
 * under a dusk overlay.
 */
import { candyland, dizzyStars, figureArt, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { actor, backdropView, duskOverlay, framedScene, scene } from '#shell/content/scenes/Scene';
import { sweets } from '../palette.ts';

/**
 * Gives the frame its size and also its visibleWidth, so both stay at 480 when the width is
 * changed here.
 */
export const DEFEAT_PICTURE = { width: 480, height: 190 } as const;

const eveningOverlay = duskOverlay(0.22, '#5a2a7c');
const defeatedHero = figureArt(
  person({ carries: 'blade' }),
  { ...cast.tamer, held: 'bat' },
  { move: 'die', moment: 1 },
);

/** The player lies on the ground, and the monster has left. */
export const defeatScene = framedScene(
  scene(
    [backdropView(candyland(sweets), 760, 610, 0.5), eveningOverlay],
    actor(defeatedHero, 250, 8, 'bobs'),
    actor(dizzyStars(), 180, -100, 'sways'),
  ),
  { ...DEFEAT_PICTURE, corner: 16, groundHeight: 36, visibleWidth: DEFEAT_PICTURE.width },
);
