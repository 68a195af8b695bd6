/*
 * Shows the felled tamer in a framed evening landscape, with stars swaying to his left and higher
 * up.
 */
import { candyland, dizzyStars, figureArt, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { actor, backdropView, duskOverlay, framedScene, scene } from '#shell/content/scenes/Scene';
import { sweets } from '../palette.ts';

/**
 * One source for the frame's size and the visibleWidth, so the two cannot drift apart when the
 * width changes.
 */
export const GLIMPSE = { width: 480, height: 190 } as const;

const evening = duskOverlay(0.22, '#5a2a7c');
const tamer = figureArt(
  person({ carries: 'blade' }),
  { ...cast.tamer, held: 'bat' },
  { move: 'die', moment: 1 },
);

/** Whoever has felled him is gone. */
export const fallen = framedScene(
  scene(
    [backdropView(candyland(sweets), 760, 610, 0.5), evening],
    actor(tamer, 250, 8, 'bobs'),
    actor(dizzyStars(), 180, -100, 'sways'),
  ),
  { ...GLIMPSE, corner: 16, groundHeight: 36, visibleWidth: GLIMPSE.width },
);
