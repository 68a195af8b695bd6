/*
 * Stages the felled hunter in the `die` move under swaying stars, with a darkened meadow behind,
 * as one framed scene.
 */
import { dizzyStars, figureArt, meadow } from '#kit';
import { actor, backdropView, duskOverlay, framedScene, scene } from '#shell/content/scenes/Scene';
import { body, hunter } from './figures.ts';
import { valley } from './palette.ts';

/**
 * Both the frame and `visibleWidth` read this, so a new width needs changing only here.
 */
export const GLIMPSE = { width: 520, height: 190 } as const;

/** He lies there alone: any of them can have felled him. */
export const fallen = framedScene(
  scene(
    [backdropView(meadow({ ...valley, sky: '#8fb4e8', haze: '#d8e6f4' }), 800, 600, 0.5), duskOverlay(0.2)],
    actor(figureArt(body, hunter, { move: 'die', moment: 1 }), 295, 2, 'bobs'),
    actor(dizzyStars(), 203, -106, 'sways'),
  ),
  { ...GLIMPSE, corner: 16, groundHeight: 46, visibleWidth: GLIMPSE.width },
);
