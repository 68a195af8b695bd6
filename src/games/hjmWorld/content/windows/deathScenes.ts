/*
 * Composes the small animated scenes shown in the dialogs for death and for the start of a trial.
 * Two backgrounds, hills and arena, share one frame, and each scene adds a dusk overlay and a row
 * of actors. The fallen scenes are then grouped by controller page, so one component can show the
 * fitting scene.
 */
import type { Art, ComponentSource } from '#kit';
import { arena, artAt, dizzyStars, groundShadow, meadow, mirrored, palettes, scaled } from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, backdropView } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { monsterPictures } from '../goods/monsters.ts';
import { wild } from '../palette.ts';
import { heroes } from '../world/heroes.ts';

/**
 * The dialogs use this size to centre a scene: in a window 620 wide it starts at x 70.
 */
export const SCENE_SIZE = { width: 480, height: 118 } as const;
const sceneFrame = { ...SCENE_SIZE, corner: 16, groundHeight: 24, visibleWidth: 560 } as const;
const hillsBackground = new SceneBackground(backdropView(meadow(wild), 800, 540, 0.4), sceneFrame);
const arenaBackground = new SceneBackground(backdropView(arena(palettes.arena), 800, 560, 0.4), sceneFrame);

/** A monster that looks at the hero. */
const monsterActor = (name: string, x: number, size = 1): Actor => ({
  ...actor(mirrored(scaled(size, monsterPictures[name]!)), x, 4, 'bobs'),
  castsShadow: true,
});

/**
 * The drawing area leaves 10 units around the ellipse on each side. For radii of 70 and 10 it is
 * 160 by 40, starting at -80, -20.
 */
const shadowActor = (rx: number, ry: number, x: number): Actor =>
  actor(artAt(-rx - 10, -ry - 10, 2 * rx + 20, 2 * ry + 20, groundShadow(rx, ry)), x, 4, 'bobs');

/** Shows only the dead hero, because any monster may have been the cause. */
const deathScene = (name: string, background: SceneBackground, hero: Art): ComponentSource =>
  background.scene(
    name,
    background.duskOverlay(0.24),
    ...background.actors(
      shadowActor(70, 10, 248),
      actor(hero, 280, 6, 'bobs'),
      actor(dizzyStars(), 208, -62, 'sways'),
    ),
  );

/**
 * The order of heroes decides who is the first player. The list must hold at least two, as both
 * scenes are used below with a non-null assertion.
 */
const [firstPlayerScene, secondPlayerScene] = heroes.map((hero, i) =>
  deathScene(`SceneFallen${i}`, hillsBackground, hero.defeated),
);
const trialScene = deathScene('SceneTrialOver', arenaBackground, heroes[0]!.defeated);

/** For a single player, and for two players. */
export const soloDeathScene = sceneByPage('FallenAlone', 'result', {
  world: firstPlayerScene!,
  trial: trialScene,
});
/**
 * The pages are named after the roleIndex pages of the dialog that places this scene.
 */
export const duoDeathScene = sceneByPage('FallenOfTwo', 'roleIndex', {
  first: firstPlayerScene!,
  second: secondPlayerScene!,
});

/** The hero waits for the first wave of monsters. */
export const trialStartScene = arenaBackground.scene(
  'SceneTrial',
  arenaBackground.duskOverlay(0.1),
  ...arenaBackground.actors(
    shadowActor(34, 8, 118),
    monsterActor('boss_2', 420, 0.5),
    monsterActor('gw_3', 350, 0.9),
    monsterActor('gw_2', 270),
    actor(scaled(0.82, heroes[0]!.attacking), 118, 4, 'bobs'),
  ),
);
