import type { ComponentSource } from '#kit';
import { artAt, Chance, component, disc, fineline, line, outlined, path, picture, starPath } from '#kit';
import { DivaZaveSeaMonsters } from '../../../data/DivaZaveSeaMonsters.ts';
import type { Species } from '../fish/species.ts';
import { onBoard } from './onBoard.ts';

const SIZE = 60;

/** Sits fast. It is tinted when it was only knocked loose. */
const barnacle = component('Barnacle', SIZE, SIZE, {
  anchor: [0.5, 0.5],
  parts: [
    picture(
      artAt(
        -SIZE / 2,
        -SIZE / 2,
        SIZE,
        SIZE,
        path(starPath(0, 0, 25, 0.8, 9), '#efe4cf', outlined) +
          line('M-16 -12 L-8 -6 M14 -16 L8 -8 M-14 14 L-7 8 M16 12 L9 6 M0 -22 L0 -12', '#b8a48a', 3) +
          disc(0, 0, 10, '#6c5a4c', fineline) +
          line('M-4 -3 L4 4', '#d9c6aa', 3),
      ),
      { x: SIZE / 2, y: SIZE / 2 },
    ),
  ],
});

const guests: readonly (Species & { readonly barnacles: number })[] = [
  { form: 'turtle', length: 0, color: '#5c9a5a', belly: '#f0dc9c', fins: '#7cc06a', barnacles: 24 },
  { form: 'whale', length: 0, color: '#5a8fd6', belly: '#e4f0fa', barnacles: 34 },
  { form: 'shark', length: 0, color: '#7f9db5', belly: '#f4f8fa', angry: true, barnacles: 42 },
];

/** How far a barnacle lies beside its row, px. */
const ASIDE = 9;

/** Guests from the deep under the knife: first the body, then its barnacles. */
export const cleaningViews: readonly ComponentSource[] = DivaZaveSeaMonsters.map(({ KillComp, Level }) => {
  const { barnacles, ...guest } = guests[Level]!;
  const chance = new Chance(Level);
  const { view, gap, places } = onBoard(KillComp, guest, { length: 960, pieces: barnacles, isBare: false });
  return {
    ...view,
    ...(Level === 2 ? { id: 'k4tfoj' } : {}),
    crowd: {
      item: barnacle,
      scale: Math.min(1.1, (gap * 0.8) / SIZE),
      places: places.map(([x, y]) => [
        x + chance.between(-ASIDE, ASIDE),
        y + chance.between(-ASIDE, ASIDE),
        '#ffffff',
      ]),
    },
  };
});
