/*
 * Builds the two windows of the villager duel from kit parts. The selection window repeats one
 * card template in a horizontal list, and the game window stacks the HUD on the arena. Sizes
 * derive from the card constants, so the cards, the list and its centring change together.
 */
import {
  button,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  farm,
  list,
  picture,
  pinToCenter,
  place,
  scaled,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { villagerArena } from './arena.ts';
import { villagerGameUI } from './hud.ts';
import { village } from './palette.ts';

const CARD_SIZE = { width: 156, height: 356 } as const;
const CARD_GAP = 8;
const VILLAGER_COUNT = 7;
/**
 * There is one gap fewer than there are cards: 7 * 156 + 6 * 8 = 1140.
 */
const LIST_WIDTH = VILLAGER_COUNT * CARD_SIZE.width + (VILLAGER_COUNT - 1) * CARD_GAP;
/** Drawn at half its size, because the window covers most of it. */
const farmBackdrop = picture(scaled(0.5, farm(village)), { x: -160, width: 1600, height: 720 });
const windowFrame = { title: '选择村民', x: 30, y: 120, width: 1220, height: 500 } as const;

/**
 * The green panel and its label show only on the page 'owned', and the lock only on 'locked', so
 * both can use the same strip at the bottom of the card.
 */
const roleItem = button('VillagerRoleItem', CARD_SIZE.width, CARD_SIZE.height, {
  controllers: { has: ['locked', 'owned'] },
  parts: [
    cover(card(village), 0, 0, CARD_SIZE.width, CARD_SIZE.height),
    cover(colorPanel('#bfe3a0', village.roundness), 10, 10, CARD_SIZE.width - 20, 220),
    picture(null, { name: 'icon', x: 8, y: 26, width: CARD_SIZE.width - 16, height: 200, fit: 'contain' }),
    text('', { name: 'title', y: 236, width: CARD_SIZE.width, height: 44, ...darkText(village, 28) }),
    cover(colorPanel(village.primaryButton, village.roundness), 14, 286, CARD_SIZE.width - 28, 50, {
      visibleOn: { has: ['owned'] },
    }),
    text('出战', {
      x: 14,
      y: 286,
      width: CARD_SIZE.width - 28,
      height: 50,
      ...whiteTextOn(village.primaryButton, 26),
      visibleOn: { has: ['owned'] },
    }),
    picture(uiIcon('lock', 40), { x: (CARD_SIZE.width - 40) / 2, y: 290, visibleOn: { has: ['locked'] } }),
  ],
});

/**
 * The list is centred on x = 640: with a width of 1140 it runs from 70 to 1210, inside the frame's
 * 30 to 1250.
 */
export const selectWnd = component('VillagerSelectRoleWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('VillagerSelectGround', village, { ...windowFrame, backdrop: [farmBackdrop] }),
    list(roleItem, {
      name: 'list',
      x: 640 - LIST_WIDTH / 2,
      y: 200,
      width: LIST_WIDTH,
      height: CARD_SIZE.height + 10,
      layout: 'row',
      gap: CARD_GAP,
      scroll: 'x',
    }),
    windowCloseButton(windowFrame, { name: 'backBtn' }),
  ]),
});

/**
 * Duel reaches these parts as m_map and m_gameUI, so their names must stay in step with it.
 */
export const gameWnd = component('VillagerGameWnd', 1280, 720, {
  parts: [
    place(villagerArena, { name: 'map', index: 0 }),
    place(villagerGameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
