import type { Art, Color } from '#kit';
import { art, box, clipped, darker, figureArt, lettering, lighter, moved, outlined } from '#kit';
import { heroBody } from './figures.ts';
import { heroes } from './heroes.ts';

export const CARD = { width: 96, height: 124 } as const;

/** From plain to legendary: whoever draws a card sees at once what it is worth. */
const TIERS: readonly { readonly upTo: number; readonly color: Color }[] = [
  { upTo: 10, color: '#7fc66a' },
  { upTo: 20, color: '#5aaef0' },
  { upTo: 30, color: '#b07af0' },
  { upTo: 40, color: '#ff9a3c' },
  { upTo: 50, color: '#ffcf3a' },
];

/** So much smaller than the hero himself is his portrait. */
const PORTRAIT = 0.6;

function card(id: number): Art {
  const { width, height } = CARD;
  const { color } = TIERS.find(({ upTo }) => id <= upTo)!;
  const hero = figureArt(heroBody, heroes[id - 1]!, { move: 'stand', without: ['shadow'] });
  const inside = { x: 8, y: 8, width: width - 16, height: height - 16 };
  const window = box(inside.x, inside.y, inside.width, inside.height, 9, '#ffffff');
  return art(
    width,
    height,
    box(2.5, 2.5, width - 5, height - 5, 14, color, outlined) +
      box(inside.x, inside.y, inside.width, inside.height, 9, lighter(color, 0.4)) +
      clipped(`card${id}`, window, moved(width / 2 - 2, height + 4, hero.svg, 0, PORTRAIT)) +
      box(inside.x, height - 31, inside.width, 23, 6, darker(color, 0.36)) +
      lettering(width / 2, height - 9, 20, `攻 ${id}`, '#ffffff'),
  );
}

const nameOf = (id: number) => `card${String(id).padStart(2, '0')}`;

/** "card01" to "card50". */
export const cardPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  heroes.map((_, i) => [nameOf(i + 1), card(i + 1)]),
);
