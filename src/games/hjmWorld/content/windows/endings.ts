import type { Art, ComponentSource } from '#kit';
import { arena, artAt, dazed, groundShadow, meadow, mirrored, palettes, scaled } from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, view } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { monsters } from '../goods/monsters.ts';
import { wild } from '../palette.ts';
import { heroes } from '../world/hero.ts';

export const ENDING = { width: 480, height: 118 } as const;
const frame = { ...ENDING, corner: 16, ground: 24, span: 560 } as const;
const hills = new SceneGround(view(meadow(wild), 800, 540, 0.4), frame);
const sand = new SceneGround(view(arena(palettes.arena), 800, 560, 0.4), frame);

/** Looks at the hero. */
const foe = (name: string, x: number, size = 1): Actor => ({
  ...actor(mirrored(scaled(size, monsters[name]!)), x, 4, 'bobs'),
  stands: true,
});

const shadow = (rx: number, ry: number, x: number): Actor =>
  actor(artAt(-rx - 10, -ry - 10, 2 * rx + 20, 2 * ry + 20, groundShadow(rx, ry)), x, 4, 'bobs');

/** A hero lies there alone: many can have beaten him. */
const fallen = (name: string, ground: SceneGround, hero: Art): ComponentSource =>
  ground.scene(
    name,
    ground.dusk(0.24),
    ...ground.cast(shadow(70, 10, 248), actor(hero, 280, 6, 'bobs'), actor(dazed(), 208, -62, 'sways')),
  );

const [first, second] = heroes.map((hero, i) => fallen(`SceneFallen${i}`, hills, hero.fallen));
const inTrial = fallen('SceneTrialOver', sand, heroes[0]!.fallen);

/** Of whoever plays alone, and of two players. */
export const fallenAlone = sceneByPage('FallenAlone', 'result', { world: first!, trial: inTrial });
export const fallenOfTwo = sceneByPage('FallenOfTwo', 'roleIndex', { first: first!, second: second! });

/** He waits for the first wave. */
export const beforeTrial = sand.scene(
  'SceneTrial',
  sand.dusk(0.1),
  ...sand.cast(
    shadow(34, 8, 118),
    foe('boss_2', 420, 0.5),
    foe('gw_3', 350, 0.9),
    foe('gw_2', 270),
    actor(scaled(0.82, heroes[0]!.striking), 118, 4, 'bobs'),
  ),
);
