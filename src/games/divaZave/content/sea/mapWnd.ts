/*
 * Builds the window where the player picks a sea. One card button holds the looks of all seas as
 * pages of its `c1` controller, and the list places that card five times. Pressing a card selects
 * the page of the list that has its map id. The window adds a background, a close button and two
 * more buttons around the list.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  art,
  box,
  button,
  component,
  cover,
  darkText,
  icon,
  line,
  normalButton,
  outlined,
  picture,
  pinToCenter,
  place,
  primaryButton,
  selectionFrame,
  shape,
  star,
  text,
  uiIcon,
  videoBadge,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { openSea as p } from '../palette.ts';
import { seaPages, seas } from './seas.ts';

const [CARD_WIDTH, CARD_HEIGHT, VIEW_HEIGHT] = [162, 336, 276];

/**
 * The horizon is at y 98. The water below it is 276 - 92 - 12 = 172 px high and ends at y 270,
 * which leaves the same 6 px margin as at the top.
 */
const [VIEW_LEFT, VIEW_TOP, SKY_HEIGHT] = [6, 6, 92];
const viewColumn = { x: VIEW_LEFT, width: CARD_WIDTH - VIEW_LEFT * 2 };

/** A preview of each sea, from its sky down to the sea floor. */
const seaViews: readonly PartSource[] = seas.flatMap(({ sky, surface, water }, map) => {
  const visibleOn = { c1: [`${map}`] };
  return [
    shape('rect', { ...viewColumn, y: VIEW_TOP, height: SKY_HEIGHT, colors: sky, visibleOn }),
    shape('rect', {
      ...viewColumn,
      y: VIEW_TOP + SKY_HEIGHT,
      height: VIEW_HEIGHT - SKY_HEIGHT - VIEW_TOP * 2,
      colors: [surface[1], ...water.slice(0, 4)],
      visibleOn,
    }),
  ];
});

/**
 * The wave covers the seam between sky and water. Its four arcs of 36.5 px run from x 8 to x 154,
 * the width of the frame.
 */
const viewFrame = art(
  CARD_WIDTH,
  VIEW_HEIGHT,
  line(`M8 ${VIEW_TOP + SKY_HEIGHT} q18 -12 36.500 0 t36.500 0 t36.500 0 t36.500 0`, '#ffffff', 5, 0.9) +
    box(4, 4, CARD_WIDTH - 8, VIEW_HEIGHT - 8, 8, 'none', outlined),
);

/** The animal on each sea's card, by map id. */
const seaAnimals = ['noto:penguin', 'noto:tropical-fish', 'noto:fish', 'noto:dragon', 'noto:shark'] as const;

const STAR_SIZE = 60;

/**
 * The order of the parts matters: the dark veil of a locked card covers the view, the animal and
 * the count, while the lock and the video badge come after it and stay bright. The title is below
 * the veil.
 */
const mapButton: ComponentSource = button('MapBtn', CARD_WIDTH, CARD_HEIGHT, {
  button: { mode: 'radio' },
  controllers: {
    c1: seaPages,
    c2: ['open', 'locked'],
    video: ['no', 'yes'],
    button: ['up', 'selected'],
    complete: ['no', 'yes'],
  },
  parts: [
    ...seaViews,
    picture(viewFrame),
    picture(icon(seaAnimals[0], 92), {
      x: 35,
      y: 136,
      pages: {
        c1: Object.fromEntries(seaAnimals.map((animal, map) => [`${map}`, { art: icon(animal, 92) }])),
      },
    }),
    picture(star(STAR_SIZE, true), {
      x: (CARD_WIDTH - STAR_SIZE) / 2,
      y: 20,
      visibleOn: { complete: ['yes'] },
    }),
    text('', {
      name: 'kinds',
      y: VIEW_HEIGHT - 52,
      width: CARD_WIDTH,
      height: 40,
      ...whiteTextOn(p.hud, 28),
    }),
    shape('rect', {
      ...viewColumn,
      y: VIEW_TOP,
      height: VIEW_HEIGHT - VIEW_TOP * 2,
      color: '#0a1830',
      alpha: 0.55,
      visibleOn: { c2: ['locked'] },
    }),
    picture(uiIcon('lock', 64), { x: 49, y: 22, visibleOn: { c2: ['locked'] } }),
    picture(videoBadge(50), { x: 56, y: 216, visibleOn: { video: ['yes'] } }),
    text('', { name: 'title', y: VIEW_HEIGHT + 6, width: CARD_WIDTH, height: 46, ...darkText(p, 32) }),
    cover(selectionFrame(p), -4, -4, CARD_WIDTH + 8, VIEW_HEIGHT + 8, {
      visibleOn: { button: ['selected'] },
    }),
  ],
});

const CARD_GAP = 12;
/** Map ids in the order of their cards' child indices, which other code relies on. */
const childOrder = [0, 1, 2, 4, 3];

/**
 * The child index and the place on screen are independent. Map 4 has index 7 but stands last at x
 * 696, and map 3 has index 8 at x 522. `seas` needs an entry for each id here.
 */
const seaCards = component('MapList', (CARD_WIDTH + CARD_GAP) * 5 - CARD_GAP, CARD_HEIGHT, {
  clickThrough: true,
  controllers: { c1: seaPages },
  parts: childOrder.map((map, i) =>
    place(mapButton, {
      name: `startBtn${map}`,
      index: 4 + i,
      x: map * (CARD_WIDTH + CARD_GAP),
      title: seas[map]!.name,
      selectsPage: ['c1', `${map}`],
    }),
  ),
});

/**
 * Shared by the background and the close button, so that both move together.
 */
const windowFrame = { title: '五海海图', x: 160, y: 92, width: 960, height: 560 };

export const mapWnd = component('WordWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('MapGround', p, windowFrame),
    place(seaCards, { name: 'word', index: 1, x: 211, y: 176 }),
    place(normalButton('MapBook', p, 230, 80, icon('noto:open-book', 44)), {
      name: 'collectBtn',
      index: 2,
      x: 380,
      y: 534,
      title: '图鉴',
    }),
    windowCloseButton(windowFrame, { name: 'backBtn', index: 3 }),
    place(primaryButton('MapGo', p, 250, 80), { name: 'startBtn', index: 4, x: 650, y: 534, title: '出航' }),
  ]),
});
