/*
 * Composes the scenes for a defeated hero and for the moment before a trial. A meadow and an arena
 * serve as grounds with a common frame, and helpers place heroes, foes and shadows on them. Scenes
 * of fallen heroes are combined into components that pick one by page.
 */
import type { Art, ComponentSource } from '#kit';
import { arena, artAt, dizzyStars, groundShadow, meadow, mirrored, palettes, scaled } from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, backdropView } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { monsters } from '../goods/monsters.ts';
import { wild } from '../palette.ts';
import { heroes } from '../world/hero.ts';

export const ENDING = { width: 480, height: 118 } as const;
/**
 * Both grounds use this frame, so their scenes have the same size and ground height and can
 * replace each other within one component.
 */
const frame = { ...ENDING, corner: 16, groundHeight: 24, visibleWidth: 560 } as const;
const hills = new SceneBackground(backdropView(meadow(wild), 800, 540, 0.4), frame);
const sand = new SceneBackground(backdropView(arena(palettes.arena), 800, 560, 0.4), frame);

/** Looks at the hero. */
const foe = (name: string, x: number, size = 1): Actor => ({
  ...actor(mirrored(scaled(size, monsters[name]!)), x, 4, 'bobs'),
  castsShadow: true,
});

/**
 * Pads the ellipse by 10 on each side, so radii of 34 and 8 need an area of 88 by 36.
 */
const shadow = (rx: number, ry: number, x: number): Actor =>
  actor(artAt(-rx - 10, -ry - 10, 2 * rx + 20, 2 * ry + 20, groundShadow(rx, ry)), x, 4, 'bobs');

/** A hero lies there alone: many can have beaten him. */
const fallen = (name: string, ground: SceneBackground, hero: Art): ComponentSource =>
  ground.scene(
    name,
    ground.duskOverlay(0.24),
    ...ground.actors(
      shadow(70, 10, 248),
      actor(hero, 280, 6, 'bobs'),
      actor(dizzyStars(), 208, -62, 'sways'),
    ),
  );

/**
 * Scene names carry the hero's position: SceneFallen0 and SceneFallen1.
 */
const [first, second] = heroes.map((hero, i) => fallen(`SceneFallen${i}`, hills, hero.fallen));
/**
 * The trial always shows the first hero.
 */
const inTrial = fallen('SceneTrialOver', sand, heroes[0]!.fallen);

/** Of whoever plays alone, and of two players. */
export const fallenAlone = sceneByPage('FallenAlone', 'result', { world: first!, trial: inTrial });
/**
 * Reuses the first hero's meadow scene from above.
 */
export const fallenOfTwo = sceneByPage('FallenOfTwo', 'roleIndex', { first: first!, second: second! });

/** He waits for the first wave. */
export const beforeTrial = sand.scene(
  'SceneTrial',
  sand.duskOverlay(0.1),
  ...sand.actors(
    shadow(34, 8, 118),
    foe('boss_2', 420, 0.5),
    foe('gw_3', 350, 0.9),
    foe('gw_2', 270),
    actor(scaled(0.82, heroes[0]!.striking), 118, 4, 'bobs'),
  ),
);
