/*
 * Stages the hunter in the `die` move, with swaying stars, before a meadow under a dusk overlay,
 * and exports it as a framed scene.
 */
import { dizzyStars, figureArt, meadow } from '#kit';
import { actor, backdropView, duskOverlay, framedScene, scene } from '#shell/content/scenes/Scene';
import { hunter, hunterBody } from './figures.ts';
import { valley } from './palette.ts';

/**
 * Feeds both the frame and `visibleWidth`, so the two widths cannot drift apart.
 */
export const DEFEAT_SCENE_SIZE = { width: 520, height: 190 } as const;

/** Shows no monster, because any kind may have killed the player. */
export const defeatScene = framedScene(
  scene(
    [backdropView(meadow({ ...valley, sky: '#8fb4e8', haze: '#d8e6f4' }), 800, 600, 0.5), duskOverlay(0.2)],
    actor(figureArt(hunterBody, hunter, { move: 'die', moment: 1 }), 295, 2, 'bobs'),
    actor(dizzyStars(), 203, -106, 'sways'),
  ),
  { ...DEFEAT_SCENE_SIZE, corner: 16, groundHeight: 46, visibleWidth: DEFEAT_SCENE_SIZE.width },
);
