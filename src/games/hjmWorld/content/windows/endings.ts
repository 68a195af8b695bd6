import type { Art } from '#kit';
import { arena, artAt, at, dazed, groundShadow, meadow, mirrored, palettes, scaled } from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, cut, dusk, scene, view } from '#shell/content/scenes/Scene';
import { monsters } from '../goods/monsters.ts';
import { wild } from '../palette.ts';
import { heroes } from '../world/hero.ts';

export const ENDING = { width: 480, height: 118 } as const;
const frame = { ...ENDING, corner: 16, ground: 24, span: 560 } as const;
const evening = dusk(0.24);
const hills = view(meadow(wild), 800, 540, 0.4);
const sand = view(arena(palettes.arena), 800, 560, 0.4);

/** He looks at whom he has beaten. */
const foe = (name: string, x: number, size = 1): Actor => ({
  ...actor(mirrored(scaled(size, monsters[name]!)), x, 4, 'bobs'),
  stands: true,
});

/** A hero lies there, and whoever has beaten him stands by. */
const fallen = (place: Art, hero: (typeof heroes)[number], ...foes: readonly Actor[]): Art =>
  cut(
    scene(
      [place, evening, at(118, 4, artAt(-80, -20, 160, 40, groundShadow(70, 10)))],
      ...foes,
      actor(hero.fallen, 150, 6, 'bobs'),
      actor(dazed(), 78, -62, 'sways'),
    ),
    frame,
  );

/** Of each player. */
export const inWorld = heroes.map((hero) => fallen(hills, hero, foe('gw_4', 310), foe('gw_1', 400)));
export const inTrial = fallen(sand, heroes[0]!, foe('boss_2', 340, 0.55));

/** He waits for the first wave. */
export const beforeTrial = cut(
  scene(
    [sand, dusk(0.1), at(118, 4, artAt(-40, -12, 80, 24, groundShadow(34, 8)))],
    foe('boss_2', 420, 0.5),
    foe('gw_3', 350, 0.9),
    foe('gw_2', 270),
    actor(scaled(0.82, heroes[0]!.striking), 118, 4, 'bobs'),
  ),
  frame,
);
