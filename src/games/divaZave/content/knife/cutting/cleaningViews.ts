import type { Art, ComponentSource } from '#kit';
import { artAt, Chance, component, disc, fineline, line, outlined, picture } from '#kit';
import { DivaZaveCleanFishList } from '../../../data/DivaZaveSeaMonsters.ts';
import type { Species } from '../fish/species.ts';
import { onBoard } from './onBoard.ts';

const SIZE = 60;

export const barnacle: Art = artAt(
  -SIZE / 2,
  -SIZE / 2,
  SIZE,
  SIZE,
  disc(0, 0, 25, '#efe4cf', outlined) +
    line(
      'M-20 -9 L-9 -4 M-8 -20 L-4 -9 M10 -19 L5 -9 M20 -7 L9 -3 M18 11 L8 5 M4 21 L2 10 M-12 18 L-6 8',
      '#bfa98c',
      3.5,
    ) +
    disc(0, 0, 9, '#6c5a4c', fineline) +
    line('M-4 -3 L4 4', '#d9c6aa', 3),
);

/** Sits fast. It is tinted when it was only knocked loose. */
const barnaclePiece = component('Barnacle', SIZE, SIZE, {
  anchor: [0.5, 0.5],
  parts: [picture(barnacle, { x: SIZE / 2, y: SIZE / 2 })],
});

const guests: readonly (Species & { readonly barnacles: number })[] = [
  { form: 'turtle', length: 0, color: '#a9713e', belly: '#e8c49a', fins: '#8cc66a', barnacles: 24 },
  { form: 'whale', length: 0, color: '#5a8fd6', belly: '#e4f0fa', barnacles: 34 },
  { form: 'shark', length: 0, color: '#7f9db5', belly: '#f4f8fa', angry: true, barnacles: 42 },
];

/** How far a barnacle lies beside its row, px. */
const ASIDE = 9;

/** Guests from the deep under the knife: first the body, then its barnacles. */
export const cleaningViews: readonly ComponentSource[] = DivaZaveCleanFishList.map(({ KillComp, Level }) => {
  const { barnacles, ...guest } = guests[Level]!;
  const chance = new Chance(Level);
  const { view, gap, places } = onBoard(KillComp, guest, { length: 960, pieces: barnacles, isBare: false });
  return {
    ...view,
    id: Level === 2 ? 'k4tfoj' : undefined,
    crowd: {
      item: barnaclePiece,
      scale: Math.min(1.1, (gap * 0.8) / SIZE),
      places: places.map(([x, y]) => [
        x + chance.between(-ASIDE, ASIDE),
        y + chance.between(-ASIDE, ASIDE),
        '#ffffff',
      ]),
    },
  };
});
