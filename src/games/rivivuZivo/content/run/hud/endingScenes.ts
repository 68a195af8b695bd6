import type { PersonLook } from '#kit';
import { at, dizzyStars, figureArt, icon, person, rays, schoolyard } from '#kit';
import { stances } from '#shell/content/cast/stances';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, backdropView, character } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { skinLooks } from '../../home/skins.ts';
import { campusPalette } from '../../palette.ts';

export const ENDING_SCENE_WIDTH = 540;
const sceneFrame = {
  width: ENDING_SCENE_WIDTH,
  height: 116,
  corner: 16,
  groundHeight: 20,
  visibleWidth: 800,
} as const;

const firstPlayerLook = skinLooks.pf_1!;
const secondPlayerLook = skinLooks.pf_2!;
const schoolyardScenes = new SceneBackground(backdropView(schoolyard(campusPalette), 800, 590), sceneFrame);
/** At this size, a standing player with a hat fits into the scene. */
const standingScale = { size: 0.76 } as const;
const defeatedPlayer = (look: PersonLook, x: number) =>
  actor(figureArt(person(), look, { move: 'die', moment: 1 }), x, 8, 'bobs');
const itemOnGround = (iconName: Parameters<typeof icon>[0], x: number): Actor => ({
  ...actor(at(-36, -68, icon(iconName, 72)), x, 0, 'bobs'),
  castsShadow: true,
});

/**
 * The player is on the ground, but can still be revived. The scene shows no enemy, because any of them may have won.
 */
const defeatScene = (name: string, look: PersonLook) =>
  schoolyardScenes.scene(
    name,
    ...schoolyardScenes.actors(defeatedPlayer(look, 243), actor(dizzyStars(), 163, -62, 'sways')),
  );
export const firstPlayerDefeated = defeatScene('SceneFallen', firstPlayerLook);
export const secondPlayerDefeated = defeatScene('SceneSecondFallen', secondPlayerLook);

/** The player has lost everything. The bag stays on the ground. */
const lossScene = (name: string, look: PersonLook) =>
  schoolyardScenes.scene(
    name,
    ...schoolyardScenes.actors(
      itemOnGround('noto:backpack', 84),
      character({ ...look, mood: 'sad' }, 278, {}, standingScale),
    ),
  );
export const firstPlayerLoss = lossScene('SceneRobbed', firstPlayerLook);
export const secondPlayerLoss = lossScene('SceneSecondRobbed', secondPlayerLook);

/** The boss is gone, and the player gets diamonds. */
export const bossDefeated = schoolyardScenes.scene(
  'SceneWon',
  schoolyardScenes.actor(rays(170, '#fff3a0'), ENDING_SCENE_WIDTH / 2, -38),
  ...schoolyardScenes.actors(
    itemOnGround('noto:gem-stone', 39),
    character(firstPlayerLook, 203, stances.cheers, standingScale),
    itemOnGround('noto:gem-stone', 367),
  ),
);
