import type { Art } from '#kit';
import { artAt, dizzyStars, figureArt, rays, templeCourt } from '#kit';
import { backdropView } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { body, monk } from './figures/fighter.ts';
import { bossPicture, followerPicture } from './figures/foes.ts';
import { temple } from './palette.ts';

export const ENDING = { width: 580, height: 244 } as const;
const court = new SceneBackground(backdropView(templeCourt(temple), 800, 645, 0.62), {
  ...ENDING,
  corner: 18,
  groundHeight: 22,
  visibleWidth: ENDING.width,
});

/** How dark it is when he has lost. */
const DUSK = 0.42;
const fighter = (move: string, moment: number): Art => figureArt(body, monk, { move, moment });

/** Who lies there needs more room to the sides than who stands. */
const lying = ({ svg }: Art): Art => artAt(-190, -130, 320, 160, svg);
const beaten = lying(fighter('die', 1));

/** The boss lies there, and the staff is up. */
export const won = court.scene(
  'SceneWon',
  court.actor(rays(240, '#fff3a0'), 230, -100),
  court.actor(lying(bossPicture({ move: 'die', moment: 1 })), 496, -12),
  court.actor(fighter('cheer', 0.5), 230),
);

/** Nobody is left in the arena but him. */
export const held = court.scene(
  'SceneHeld',
  court.actor(rays(240, '#fff3a0'), 312, -100),
  court.actor(lying(followerPicture('pig', { move: 'die', moment: 1 })), 172, -12),
  court.actor(lying(followerPicture('ape', { move: 'die', moment: 1 })), 520, -12),
  court.actor(fighter('cheer', 0.5), 312),
);

/** Whoever has felled him is gone. */
export const fallen = court.scene(
  'SceneFallen',
  court.duskOverlay(DUSK),
  court.actor(beaten, 320, -12),
  court.actor(dizzyStars(), 258, -74),
);

/** On his way, with the gate behind him. */
export const leaving = court.scene('SceneLeaving', court.actor(fighter('walk', 0.2), 450));
