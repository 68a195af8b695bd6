/*
 * Lays out the bag window as data, with the bag on the right and a second panel on the left. The
 * controller `type` decides whether the left side shows the worn equipment or an opened container,
 * while the bag keeps its place. The panels hold only backgrounds and drawn empty slots; the real
 * item lists are children of the window, laid over them. The empty slots are derived from the
 * options of those lists, so that both line up.
 */
import type { ListSource } from '#kit';
import {
  card,
  colorPanel,
  component,
  cover,
  darkText,
  emptySlots,
  innerPanel,
  label,
  list,
  picture,
  pinToCenter,
  place,
  shape,
  slot,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { softRays } from '#shell/content/scenes/softRays';
import { SchoolGoodsItem } from './goods.ts';
import { hallwayPiece } from './hallwayPiece.ts';
import { palette } from './palette.ts';
import { pointer } from './pointer.ts';
import { openBox } from './scenes.ts';

/**
 * Counts from the panel's corner. The close button needs window coordinates, so its y of 90 is
 * `PANEL_Y` 50 plus this 40.
 */
const BAG_FRAME = { title: '背包', x: 0, y: 40, width: 640, height: 580 } as const;
/**
 * Takes the height from the bag, so that both panels end on the same line.
 */
const FOUND_FRAME = { ...BAG_FRAME, title: '找到的东西', width: 400 } as const;
/**
 * Same size as the found panel, because the two take turns in one place.
 */
const EQUIPMENT_FRAME = { ...FOUND_FRAME, title: '装备' } as const;
/**
 * With slots of 88, `bagList` holds 6 columns and 5 rows (568 × 472 in 572 × 476), and `boxList` 3
 * columns and 2 rows (280 × 184 in 284 × 190). Further rows are reached by scrolling.
 */
const SLOT_LIST_OPTIONS = { layout: 'flow', gap: 8, scroll: 'y', select: 'none' } as const;

/** The slots of the bag. `boxList` has those of an opened container. */
const bagList = list(SchoolGoodsItem, {
  name: 'bagList',
  index: 2,
  x: 594,
  y: 162,
  width: 572,
  height: 476,
  ...SLOT_LIST_OPTIONS,
});
/**
 * Used twice: `BagWnd` places it, and `foundPanel` reads its position and size for the empty
 * slots.
 */
const boxList = list(SchoolGoodsItem, {
  name: 'boxList',
  index: 6,
  x: 160,
  y: 166,
  width: 284,
  height: 190,
  ...SLOT_LIST_OPTIONS,
  visibleOn: { type: ['found'] },
});
/**
 * Window coordinates of the panels. The empty slots are computed from them too, so a panel has to
 * be placed with these same values.
 */
const [BAG_X, FOUND_X, PANEL_Y] = [560, 100, 50];
/**
 * Turns the list's window position into one inside the panel. For `bagList` that is 594 - 560 = 34
 * and 162 - 50 = 112. A list without x or y counts as being at 0.
 */
const emptySlotsOf = (bag: ListSource, panelX: number) =>
  emptySlots(slot(palette), { ...bag, x: (bag.x ?? 0) - panelX, y: (bag.y ?? 0) - PANEL_Y });

/**
 * The empty slots come after the inner panel, which would otherwise cover them.
 */
const bagPanel = component('BagPanel', BAG_FRAME.width, BAG_FRAME.y + BAG_FRAME.height, {
  clickThrough: true,
  parts: [
    windowBackground('BagPanelGround', palette, BAG_FRAME, [
      cover(innerPanel(palette), 20, 100, 600, 500),
      emptySlotsOf(bagList, BAG_X),
    ]),
  ],
});

/**
 * Counts from the panel's corner. It starts below `boxTF`, which ends at 384 + 50 - 50 = 384 in
 * the panel, and ends at 590 of 620.
 */
const OPEN_BOX_AREA = { x: 42, y: 400, width: 316, height: 190 } as const;
/** The panel for an opened container. The part `light` is visible while there are goods left in it. */
const foundPanel = component('FoundPanel', FOUND_FRAME.width, FOUND_FRAME.y + FOUND_FRAME.height, {
  clickThrough: true,
  parts: [
    windowBackground('FoundPanelGround', palette, FOUND_FRAME, [
      cover(innerPanel(palette), 42, 100, 316, 220),
      emptySlotsOf(boxList, FOUND_X),
      place(
        hallwayPiece('FoundHallway', { ...OPEN_BOX_AREA, corner: 12, paintY: 60, floorY: 130 }),
        OPEN_BOX_AREA,
      ),
    ]),
    softRays(FOUND_FRAME.width / 2, OPEN_BOX_AREA.y + 96, 190, { name: 'light' }),
    picture(openBox, { x: FOUND_FRAME.width / 2, y: OPEN_BOX_AREA.y + 158 }),
  ],
});

/**
 * The width leaves 36 on both sides of the 400 wide panel. The rows stand at 402 and 500, so there
 * are 10 between them.
 */
const ROW_SIZE = { width: 328, height: 88 } as const;

/** Shows an equipped item with its name and effect. */
const wornRow = label('WornRow', ROW_SIZE.width, ROW_SIZE.height, {
  parts: [
    cover(card(palette), 0, 0, ROW_SIZE.width, ROW_SIZE.height),
    cover(colorPanel('#bfe0d2', palette.roundness), 10, 8, 72, 66),
    picture(null, { name: 'icon', x: 14, y: 9, width: 64, height: 64, fit: 'contain' }),
    text('', { name: 'title', x: 96, y: 6, width: 224, height: 40, ...darkText(palette, 28), align: 'left' }),
    text('', {
      name: 'about',
      x: 96,
      y: 44,
      width: 224,
      height: 32,
      ...darkText(palette, 24),
      align: 'left',
      alpha: 0.75,
    }),
  ],
});

/**
 * Ends at 98 + 290 = 388, which is 14 above the first row.
 */
const HERO_AREA = { x: 36, y: 98, width: ROW_SIZE.width, height: 290 } as const;
/**
 * Counts from the top of the hallway picture. The figure stands 28 lower, at 98 + 232 + 28 = 358
 * in the panel, so its feet are on the floor and not on its back edge.
 */
const FLOOR_Y = 232;
/** The equipment panel: the player's figure in the hallway, and the equipped clothes and gun. */
const wornPanel = component('WornPanel', EQUIPMENT_FRAME.width, EQUIPMENT_FRAME.y + EQUIPMENT_FRAME.height, {
  clickThrough: true,
  parts: [
    windowBackground('WornGround', palette, EQUIPMENT_FRAME, [
      place(
        hallwayPiece('WornHallway', { ...HERO_AREA, corner: 12, paintY: 150, floorY: FLOOR_Y }),
        HERO_AREA,
      ),
      softRays(EQUIPMENT_FRAME.width / 2, HERO_AREA.y + 150, 280),
    ]),
    shape('none', { name: 'hero', x: EQUIPMENT_FRAME.width / 2, y: HERO_AREA.y + FLOOR_Y + 28 }),
    place(wornRow, { name: 'dress', x: HERO_AREA.x, y: 402 }),
    place(wornRow, { name: 'gun', x: HERO_AREA.x, y: 500 }),
  ],
});

/**
 * `found` and `worn` lie at the same position and must stay on opposite pages, or they would
 * overlap. `boxList` and `boxTF` are not inside the found panel, so they need the same `visibleOn`
 * as it has.
 */
export const BagWnd = component('BagWnd', 1280, 720, {
  clickThrough: true,
  controllers: { type: ['bag', 'found'] },
  parts: pinToCenter([
    place(bagPanel, { index: 0, x: BAG_X, y: PANEL_Y }),
    place(foundPanel, { name: 'found', index: 1, x: FOUND_X, y: PANEL_Y, visibleOn: { type: ['found'] } }),
    bagList,
    text('', {
      name: 'bag',
      index: 4,
      x: 1020,
      y: 104,
      width: 130,
      height: 42,
      ...darkText(palette, 26),
      align: 'right',
    }),
    boxList,
    text('', {
      name: 'boxTF',
      index: 7,
      x: 120,
      y: 384,
      width: 360,
      height: 50,
      ...darkText(palette, 26),
      visibleOn: { type: ['found'] },
    }),
    windowCloseButton({ x: BAG_X, y: 90, width: BAG_FRAME.width }, { index: 8 }),
    place(wornPanel, { name: 'worn', x: FOUND_X, y: PANEL_Y, visibleOn: { type: ['bag'] } }),
    pointer,
  ]),
});
