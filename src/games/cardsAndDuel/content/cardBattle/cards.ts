/*
 * Draws one card picture for each entry of `heroLooks` while the module loads, and stores them by
 * name. A card's id is the position of its look plus one. The id also decides the quality colour
 * and the number printed at the bottom, so moving a look in the list changes both for it.
 */
import type { Art, Color } from '#kit';
import { art, box, clipped, darker, figureArt, lettering, lighter, outlined, scaledAt } from '#kit';
import { heroBody } from './figures.ts';
import { heroLooks } from './heroLooks.ts';

export const CARD_SIZE = { width: 96, height: 124 } as const;

/** The background colour of a card shows its quality. Each colour is used for the cards up to `maxId`. */
const QUALITY_COLORS: readonly { readonly maxId: number; readonly color: Color }[] = [
  { maxId: 10, color: '#7fc66a' },
  { maxId: 20, color: '#5aaef0' },
  { maxId: 30, color: '#b07af0' },
  { maxId: 40, color: '#ff9a3c' },
  { maxId: 50, color: '#ffcf3a' },
];

/** Scale of the hero's drawing on a card. */
const PORTRAIT_SCALE = 0.6;

function drawCard(id: number): Art {
  const { width, height } = CARD_SIZE;
  // The first entry whose `maxId` isn't below the id wins, so the list must stay in ascending
  // order: 10 still gets the first colour, 11 the second. An id above 50 would throw here.
  const { color } = QUALITY_COLORS.find(({ maxId }) => id <= maxId)!;
  const hero = figureArt(heroBody, heroLooks[id - 1]!, { move: 'stand', hiddenSlots: ['shadow'] });
  const innerArea = { x: 8, y: 8, width: width - 16, height: height - 16 };
  const innerShape = box(innerArea.x, innerArea.y, innerArea.width, innerArea.height, 9, '#ffffff');
  return art(
    width,
    height,
    box(2.5, 2.5, width - 5, height - 5, 14, color, outlined) +
      box(innerArea.x, innerArea.y, innerArea.width, innerArea.height, 9, lighter(color, 0.4)) +
      clipped(`card${id}`, innerShape, scaledAt(width / 2 - 2, height + 4, PORTRAIT_SCALE, hero.svg)) +
      box(innerArea.x, height - 31, innerArea.width, 23, 6, darker(color, 0.36)) +
      lettering(width / 2, height - 9, 20, `攻 ${id}`, '#ffffff'),
  );
}

/**
 * Card 7 becomes "card07", but the hero's skins in figures.ts have no leading zero: "card7".
 */
const pictureNameOf = (id: number) => `card${String(id).padStart(2, '0')}`;

/** The pictures "card01" to "card50". */
export const cardPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  heroLooks.map((_, i) => [pictureNameOf(i + 1), drawCard(i + 1)]),
);
