import type { Art } from '#kit';
import {
  artAt,
  at,
  box,
  cave,
  desert,
  forest,
  house,
  icon,
  meadow,
  palettes,
  rays,
  scaled,
  snowfield,
  still,
} from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, cut, dusk, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { village } from './villagerDuel/palette.ts';
import { bodyOf, villagers } from './villagerDuel/villagers.ts';

export const ENDING = { width: 600, height: 206 } as const;

/** `span` is how wide a part of the scene is seen. */
const ending = (span: number, place: readonly Art[], ...actors: readonly Actor[]): Art =>
  cut(stillScene(scene(place, ...actors)), { ...ENDING, corner: 18, ground: 34, span });

const evening = dusk(0.36);

/** Where the hero can fall, by the ids of the maps. Far away it is soft, and drawn at half its size. */
export const places = [
  meadow(palettes.forest),
  forest(palettes.forest),
  desert(palettes.desert),
  snowfield(palettes.snow),
  cave(palettes.cave),
].map((place) => scaled(0.5, ending(560, [view(place, 800, 570), evening])));

const SAND = '#f1dcb2';
/** Where the villagers fight their duels. */
const ring = [
  view(meadow(village), 800, 570),
  artAt(-200, -30, 800, 130, box(-200, -24, 800, 120, 0, '#d9b380') + box(-200, -17, 800, 120, 0, SAND)),
];

/** Where the villagers stand around the cup, in the order of their table. */
const PLACES = [-124, -36, 60, 350, 426, 506, 270];

/** Anybody may have beaten anybody: the whole village cheers. */
export const duelWon = ending(
  800,
  [...ring, at(172, -60, rays(560, '#fff3a0'))],
  ...Object.values(villagers).map((villager, i) =>
    actor(still(bodyOf(villager), villager.look, { move: 'cheer', moment: 0.7 }), PLACES[i]!, 4, 'hops'),
  ),
  actor(at(-60, -120, icon('noto:trophy', 120)), 172, 14, 'bobs'),
);

/** Where a villager lies in the dust. */
export const duelLost = ending(560, [
  ...ring,
  at(-40, -34, scaled(0.72, house(village, 1))),
  at(440, -34, scaled(0.72, house(palettes.sea, 2))),
  evening,
]);
