import type { Art } from '#kit';
import {
  artAt,
  at,
  beast,
  box,
  cloudPicture,
  dazed,
  house,
  icon,
  meadow,
  mirrored,
  palettes,
  rays,
  scaled,
  still,
} from '#kit';
import type { Actor } from '#shell/content/scenes/Scene';
import { actor, cut, dusk, scene, still as stillScene, view } from '#shell/content/scenes/Scene';
import { heroBody } from './cardBattle/figures.ts';
import { heroes } from './cardBattle/heroes.ts';
import { village } from './villagerDuel/palette.ts';
import { bodyOf, villagers } from './villagerDuel/villagers.ts';

export const ENDING = { width: 600, height: 206 } as const;

/** `span` is how wide a part of the scene is seen. */
const ending = (span: number, place: readonly Art[], ...actors: readonly Actor[]): Art =>
  cut(stillScene(scene(place, ...actors)), { ...ENDING, corner: 18, ground: 34, span });

const evening = dusk(0.36);

/** The hero lies there, and a wolf stands over him. */
export const fallen = ending(
  560,
  [view(meadow(palettes.forest), 800, 570), evening],
  actor(still(heroBody, heroes[0]!, { move: 'die', moment: 1, without: ['back'] }), 150, -10, 'bobs'),
  actor(dazed(), 74, -98, 'sways'),
  actor(mirrored(still(beast('wolf'), { angry: true }, { move: 'stand' })), 330, -10, 'bobs'),
);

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

const UPPER_HALF = ['back', 'tail', 'trunk', 'head', 'face', 'hair', 'nearArm', 'farArm', 'held', 'other'];
const legs = still(heroBody, { trousers: '#4a4f5c' }, { move: 'die', moment: 1, without: UPPER_HALF });

/** Whoever it is that lies in the dust: only the legs are seen. */
export const duelLost = ending(
  560,
  [
    ...ring,
    at(-40, -34, scaled(0.72, house(village, 1))),
    at(440, -34, scaled(0.72, house(palettes.sea, 2))),
    evening,
  ],
  actor(scaled(1.2, legs), 306, 4, 'bobs'),
  actor(cloudPicture(1.2, '#e3c48e'), 170, 10, 'bobs'),
  actor(dazed(), 170, -116, 'sways'),
  actor(at(-40, -74, icon('noto:dagger', 80)), 20, 10, 'bobs'),
);
