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
} from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, cut, dusk, scene, view } from '#shell/content/scenes/Scene';
import { crowd } from './villagerDuel/crowd.ts';
import { village } from './villagerDuel/palette.ts';

export const ENDING = { width: 600, height: 206 } as const;

/** `span` is how wide a part of the scene is seen. */
const ending = (span: number, place: readonly Art[], ...actors: readonly Actor[]): Art =>
  cut(scene(place, ...actors), { ...ENDING, corner: 18, ground: 34, span });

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

/** Where the onlookers stand: room is left for the winner in the middle, his cup, and whom he has beaten. */
const ONLOOKERS = [-46, 396, 458] as const;

/** For whoever has won: the village cheers. */
export const duelWon = ending(
  560,
  [...ring, at(200, -70, rays(460, '#fff3a0'))],
  ...ONLOOKERS.map((x, i) => actor(scaled(0.72, crowd[i + 1]!), x, -14, 'hops')),
  actor(at(-42, -84, icon('noto:trophy', 84)), 318, 8, 'bobs'),
);

/** Where a villager lies in the dust. */
export const duelLost = ending(560, [
  ...ring,
  at(-40, -34, scaled(0.72, house(village, 1))),
  at(440, -34, scaled(0.72, house(palettes.sea, 2))),
  evening,
]);
