import type { Art } from '#kit';
import { artAt, dizzyStars, figureArt, rays, templeCourt } from '#kit';
import { backdropView } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { bossPicture, minionPicture } from './figures/enemies.ts';
import { monk, playerBody } from './figures/player.ts';
import { temple } from './palette.ts';

export const SCENE_SIZE = { width: 580, height: 244 } as const;
const courtyard = new SceneBackground(backdropView(templeCourt(temple), 730, 600, 0.52), {
  ...SCENE_SIZE,
  corner: 18,
  groundHeight: 22,
  visibleWidth: SCENE_SIZE.width,
});

const DUSK_OPACITY = 0.42;
const playerArt = (move: string, moment: number): Art => figureArt(playerBody, monk, { move, moment });

/** A lying figure needs a wider frame than a standing one. */
const withLyingFrame = ({ svg }: Art): Art => artAt(-190, -130, 320, 160, svg);
const defeatedPlayer = withLyingFrame(playerArt('die', 1));

/** The player cheers beside the dead boss. */
export const victoryScene = courtyard.scene(
  'SceneWon',
  courtyard.actor(rays(240, '#fff3a0'), 230, -100),
  courtyard.actor(withLyingFrame(bossPicture({ move: 'die', moment: 1 })), 496, -12),
  courtyard.actor(playerArt('cheer', 0.5), 230),
);

/** The player cheers between dead enemies. */
export const survivedScene = courtyard.scene(
  'SceneHeld',
  courtyard.actor(rays(240, '#fff3a0'), 312, -100),
  courtyard.actor(withLyingFrame(minionPicture('pig', { move: 'die', moment: 1 })), 172, -12),
  courtyard.actor(withLyingFrame(minionPicture('ape', { move: 'die', moment: 1 })), 520, -12),
  courtyard.actor(playerArt('cheer', 0.5), 312),
);

/** The player is unconscious on the ground. */
export const defeatScene = courtyard.scene(
  'SceneFallen',
  courtyard.duskOverlay(DUSK_OPACITY),
  courtyard.actor(defeatedPlayer, 320, -12),
  courtyard.actor(dizzyStars(), 258, -74),
);

/** The player walks away from the gate. */
export const leavingScene = courtyard.scene('SceneLeaving', courtyard.actor(playerArt('walk', 0.2), 450));
