/*
 * Builds the cards for rods and anglers, both those for sale and those to choose from. `itemCard`
 * lays out the shared frame, picture and texts, and the two exported builders add the parts for
 * their own states. The controller `c1` holds the state of a card, and `visibleOn` shows the parts
 * that belong to its current page. The pages and price style exported here are also used by the
 * methods window.
 */
import type { Art, ComponentSource, PartSource } from '#kit';
import {
  card,
  colorPanel,
  cover,
  darkText,
  icon,
  label,
  picture,
  priceArea,
  pricePlate,
  SHORTAGE_COLOR,
  selectionFrame,
  text,
  uiIcon,
  videoBadge,
  whiteTextOn,
} from '#kit';
import { dusk as p } from '../palette.ts';

export const [CARD_WIDTH, CARD_HEIGHT] = [170, 216];
/**
 * Leaves a margin of 8 on both sides of the card, so the texts are 154 wide.
 */
const fullWidth = { x: 8, width: CARD_WIDTH - 16 };
const PRICE = { x: 12, y: 163, width: CARD_WIDTH - 24 } as const;

/** Returns a card with a rod or an angler. `stateParts` show the price, or whether the player owns it. */
function itemCard(
  name: string,
  art: Art,
  statePages: readonly string[],
  stateParts: readonly PartSource[],
  id?: string,
): ComponentSource {
  // `stateParts` must name pages that are in `statePages`, since their visibility hangs on `c1`.
  // `title` and `about` are empty here and are found by name when filled.
  return label(name, CARD_WIDTH, CARD_HEIGHT, {
    id,
    controllers: { c1: statePages, purse: affordabilityPages },
    parts: [
      cover(card(p), 0, 0, CARD_WIDTH, CARD_HEIGHT),
      cover(colorPanel('#f0d6e0', p.roundness), 12, 12, CARD_WIDTH - 24, 88),
      picture(art, { name: 'icon', x: 41, y: 12, width: 88, height: 88, anchor: [0, 0] }),
      text('', { name: 'title', ...fullWidth, y: 101, height: 34, ...darkText(p, 26) }),
      text('', { name: 'about', ...fullWidth, y: 132, height: 30, ...darkText(p, 22), alpha: 0.75 }),
      ...stateParts,
    ],
  });
}

/**
 * Page names shared with `visibleOn` in `saleParts`; rename them in both places.
 */
const SALE_PAGES = ['owned', 'coin', 'video'];
/** `showCost` selects the page "short" if the player has too few coins. The price is then red. */
export const affordabilityPages = ['enough', 'short'];
/**
 * Works only in a component that has a `purse` controller with the page "short".
 */
export const priceText = { name: 'coin', pages: { purse: { short: { color: SHORTAGE_COLOR } } } } as const;

/**
 * The three states share the strip at the foot of the card, and one is visible at a time. The
 * indexes 5 and 6 put the price plate and its text right after the five common parts, the plate
 * beneath the text.
 */
const saleParts: readonly PartSource[] = [
  picture(pricePlate(p, icon('noto:coin', 36), PRICE.width), {
    index: 5,
    x: PRICE.x,
    y: PRICE.y,
    visibleOn: { c1: ['coin'] },
  }),
  text('', {
    ...priceText,
    index: 6,
    ...priceArea(PRICE.x, PRICE.y, PRICE.width),
    ...darkText(p, 26),
    visibleOn: { c1: ['coin'] },
  }),
  picture(uiIcon('check', 40, '#3fae5a'), { x: 65, y: 160, visibleOn: { c1: ['owned'] } }),
  picture(pricePlate(p, videoBadge(36), PRICE.width), {
    x: PRICE.x,
    y: PRICE.y,
    visibleOn: { c1: ['video'] },
  }),
  text('免费得', {
    ...priceArea(PRICE.x, PRICE.y, PRICE.width),
    ...darkText(p, 26),
    visibleOn: { c1: ['video'] },
  }),
];

export const shopCard = (name: string, art: Art, id: string): ComponentSource =>
  itemCard(name, art, SALE_PAGES, saleParts, id);

/**
 * The card in use shows both a label and a frame; the other two states show a prompt or a lock in
 * the same place.
 */
const selectionParts: readonly PartSource[] = [
  text('使用中', {
    ...fullWidth,
    y: 160,
    height: 38,
    ...whiteTextOn('#d8603c', 28),
    visibleOn: { c1: ['used'] },
  }),
  text('点击使用', { ...fullWidth, y: 160, height: 38, ...darkText(p, 26), visibleOn: { c1: ['owned'] } }),
  picture(uiIcon('lock', 36, '#9a8fa8'), { x: 67, y: 161, visibleOn: { c1: ['foreign'] } }),
  cover(selectionFrame(p), 0, 0, CARD_WIDTH, CARD_HEIGHT - 5, { visibleOn: { c1: ['used'] } }),
];

/**
 * Unlike `shopCard`, this passes no `id`.
 */
export const selectionCard = (name: string, art: Art): ComponentSource =>
  itemCard(name, art, ['used', 'owned', 'foreign'], selectionParts);
