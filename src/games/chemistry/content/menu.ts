/*
 * Builds the menu from which items are dragged onto the table, together with its tabs, entries and
 * handles. The entries come from one factory and start with an empty icon and title, to be filled
 * in for each item. In `labMenu`, `menuMode` chooses between the items and the guided experiments,
 * `menu1` chooses which item list is visible, and `inout` chooses which handle is shown. The tabs
 * turn these pages through `selectsPage`. `qcList` has index 7 because the background, two mode
 * tabs and four category tabs come before it, so another category would shift it.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  art,
  box,
  button,
  card,
  colorPanel,
  component,
  cover,
  darker,
  darkText,
  fittedIntoSquare,
  lighter,
  list,
  panel,
  picture,
  place,
  roundButtonFace,
  selectedRow,
  text,
  uiIcon,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { menuBottle } from './bottles.ts';
import { lampSvg } from './fire.ts';
import { lab } from './palette.ts';
import { filledTubeSvg } from './testTube.ts';

export const MENU_WIDTH = 256;
/**
 * Each extra line takes this much height from the icon. It equals the height of `formula`.
 */
const EXTRA_LINE_HEIGHT = 28;

/** An entry that can be dragged onto the table. `extraLines` are shown above its name. */
function menuEntry(
  name: string,
  id: string | undefined,
  width: number,
  height: number,
  color: `#${string}`,
  extraLines: readonly PartSource[] = [],
): ComponentSource {
  // The 52 covers the margin of 9 above the icon and the title below it. Equipment gets 128 - 52 =
  // 76, a chemical with its formula line gets 138 - 52 - 28 = 58.
  const iconSpace = height - 52 - extraLines.length * EXTRA_LINE_HEIGHT;
  // The icon is square, so the smaller side decides. Equipment is limited by height, min(85, 76) =
  // 76, and a lesson by width, min(200, 251) = 200.
  const iconSize = Math.min(width - 22, iconSpace);
  const iconY = 9 + (iconSpace - iconSize) / 2;
  // `pressEffect` is off, and the `down` page lifts the icon by 5 instead. The `locked` page turns
  // the panel grey, fades the icon and shows the video badge. `extraLines` come last, so they lie
  // on top and don't shift the other parts.
  return button(name, width, height, {
    id,
    button: { pressEffect: 'none' },
    controllers: { button: ['up', 'down'], lock: ['free', 'locked'] },
    parts: [
      cover(card(lab), 0, 0, width, height),
      cover(colorPanel(color, lab.roundness), 7, 7, width - 14, height - 50, {
        pages: { lock: { locked: { art: colorPanel('#b9c6cd', lab.roundness) } } },
      }),
      picture(null, {
        name: 'icon',
        x: (width - iconSize) / 2,
        y: iconY,
        width: iconSize,
        height: iconSize,
        pages: { button: { down: { y: iconY - 5 } }, lock: { locked: { alpha: 0.5 } } },
      }),
      text('', { name: 'title', x: 5, y: height - 42, width: width - 10, height: 34, ...darkText(lab, 22) }),
      picture(roundButtonFace(lab.primaryButton, 46), {
        x: width - 50,
        y: 2,
        visibleOn: { lock: ['locked'] },
      }),
      picture(uiIcon('video', 28), { x: width - 41, y: 10, visibleOn: { lock: ['locked'] } }),
      ...extraLines,
    ],
  });
}

/** A fourth line of chemicals is partly visible, so that the player notices that the list can be scrolled. */
const CHEMICAL_ENTRY_HEIGHT = 138;
/**
 * Sits directly above the title: it runs from y 64 to 92, and the title starts at 138 - 42 = 96.
 * `color` has to follow the spread, or `darkText` would override it.
 */
const formula = text('', {
  name: 'formula',
  x: 9,
  y: CHEMICAL_ENTRY_HEIGHT - 74,
  width: 89,
  height: 28,
  ...darkText(lab, 22),
  color: '#6a4fc0',
});

/** An entry for equipment. */
export const equipmentEntry = menuEntry('ItemQcBtn', undefined, 107, 128, '#a9dcd6');
/** An entry for a chemical. */
export const chemicalEntry = menuEntry('ItemYpBtn', undefined, 107, CHEMICAL_ENTRY_HEIGHT, '#ddd4f8', [
  formula,
]);
/** The list of guided experiments. Its two entries fill the whole height. */
const LESSON_LIST_AREA = { y: 84, height: 618, gap: 12 } as const;
/** An entry for a guided experiment. */
export const lessonEntry = menuEntry(
  'ItemMbBtn',
  'q42goh',
  222,
  (LESSON_LIST_AREA.height - LESSON_LIST_AREA.gap) / 2,
  '#ffd79a',
);

/** The tabs above the list of items. Their keys are pages of the menu. */
const itemCategories = {
  glass: { title: '仪器', art: fittedIntoSquare(filledTubeSvg(2), 42, 28) },
  heat: { title: '加热', art: fittedIntoSquare(lampSvg, 42, 0) },
  solids: { title: '固体', art: fittedIntoSquare(menuBottle(2, 9, '#8a5ab0').svg, 42, 0) },
  liquids: { title: '液体', art: fittedIntoSquare(menuBottle(0, 2, '#3f86e8').svg, 42, 0) },
} as const;

/**
 * Two columns start at x 18 and 18 + 109 + 6 = 133. Two rows start at y 86 and 158 and end at 224,
 * which leaves 12 above the item lists at 236. A larger tab needs the lists moved down.
 */
const CATEGORY_TAB = { width: 109, height: 66, gap: 6 } as const;
/** The tab of an item category. */
export const itemCategoryTab = button('Menu1', CATEGORY_TAB.width, CATEGORY_TAB.height, {
  button: { mode: 'radio' },
  controllers: { c1: Object.keys(itemCategories), button: ['up', 'selected'] },
  parts: [
    cover(card(lab), 0, 0, CATEGORY_TAB.width, CATEGORY_TAB.height, {
      pages: { button: { selected: { art: selectedRow(lab) } } },
    }),
    picture(itemCategories.glass.art, {
      x: 5,
      y: 9,
      pages: {
        c1: Object.fromEntries(Object.entries(itemCategories).map(([page, { art }]) => [page, { art }])),
      },
    }),
    text('', { name: 'title', x: 47, y: 8, width: 58, height: 46, ...darkText(lab, 24) }),
  ],
});

/** The two mode tabs look like one switch. */
const MODE_TAB_SIZE = { width: 112, height: 60 } as const;
/**
 * As wide as both mode tabs, which stand side by side at x 18 and 18 + 112 = 130. It belongs to
 * the background, so the tabs only add their selected look.
 */
const modeSwitchTrack = art(
  MODE_TAB_SIZE.width * 2,
  MODE_TAB_SIZE.height,
  box(0, 0, MODE_TAB_SIZE.width * 2, MODE_TAB_SIZE.height, 18, darker(lab.frame, 0.3)) +
    box(3, 5, MODE_TAB_SIZE.width * 2 - 6, MODE_TAB_SIZE.height - 8, 15, darker(lab.frame, 0.08)),
);
/**
 * The lighter box is 43 high and the dark one behind it 48, so 5 of the dark one stay visible
 * below as a raised edge.
 */
const selectedModeBackground = art(
  MODE_TAB_SIZE.width,
  MODE_TAB_SIZE.height,
  box(5, 6, MODE_TAB_SIZE.width - 10, MODE_TAB_SIZE.height - 12, 13, darker(lab.main, 0.25)) +
    box(
      5,
      6,
      MODE_TAB_SIZE.width - 10,
      MODE_TAB_SIZE.height - 17,
      13,
      verticalGradient(lighter(lab.main, 0.26), lab.main),
    ),
);
const modeTab = button('ModeTab', MODE_TAB_SIZE.width, MODE_TAB_SIZE.height, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    picture(selectedModeBackground, { visibleOn: { button: ['selected'] } }),
    text('', { name: 'title', y: 6, width: MODE_TAB_SIZE.width, height: 46, ...whiteTextOn(lab.frame, 26) }),
  ],
});

/** A button beside the menu that slides it in or out. */
const menuHandle = (name: string, arrow: 'left' | 'right'): ComponentSource =>
  button(name, 54, 92, {
    parts: [
      cover(card(lab), 0, 0, 54, 92),
      picture(uiIcon(arrow, 40, darker(lab.frame, 0.1)), { x: 8, y: 26 }),
    ],
  });
/** For parts that are hidden while the menu shows the guided experiments. */
const onlyInItemsMode = { menuMode: ['items'] } as const;
/**
 * Shared by the three lists, which all end at y 702: 236 + 466 and 84 + 618. The width of 224
 * holds two entries and their gap, 107 + 8 + 107 = 222. Three lines of chemicals with their gaps
 * take 3 * (138 + 6) = 432 of the 466, so 34 of the fourth line show.
 */
const listArea = { x: 19, width: 224, pin: ['start', 'stretch'] } as const;

/** A single component, so that the lists in `MenuComp` keep their fixed indexes. */
const menuBackground = component('MenuGround', MENU_WIDTH, 720, {
  clickThrough: true,
  parts: [
    cover(panel(lab), 0, 0, MENU_WIDTH + 20, 720, { pin: ['start', 'stretch'] }),
    picture(modeSwitchTrack, { x: 18, y: 14 }),
  ],
});

/**
 * The menu at the right edge, with lists of equipment (`qcList`), chemicals (`ypList`) and guided experiments
 * (`mbList`).
 */
export const labMenu = component('MenuComp', MENU_WIDTH, 720, {
  controllers: {
    menuMode: ['items', 'templates'],
    menu1: Object.keys(itemCategories),
    inout: ['in', 'out'],
  },
  parts: [
    place(menuBackground, { pin: ['start', 'stretch'] }),
    place(modeTab, { name: 'freeTab', x: 18, y: 14, title: '自己做', selectsPage: ['menuMode', 'items'] }),
    place(modeTab, {
      name: 'guidedTab',
      x: 130,
      y: 14,
      title: '跟着做',
      selectsPage: ['menuMode', 'templates'],
    }),
    ...Object.entries(itemCategories).map(([page, { title }], i) =>
      place(itemCategoryTab, {
        name: `tab${i}`,
        x: 18 + (i % 2) * (CATEGORY_TAB.width + CATEGORY_TAB.gap),
        y: 86 + Math.floor(i / 2) * (CATEGORY_TAB.height + CATEGORY_TAB.gap),
        title,
        initialPages: { c1: page },
        selectsPage: ['menu1', page],
        visibleOn: onlyInItemsMode,
      }),
    ),
    list(equipmentEntry, {
      name: 'qcList',
      index: 7,
      ...listArea,
      y: 236,
      height: 466,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
      select: 'none',
      visibleOn: { ...onlyInItemsMode, menu1: ['glass', 'heat'] },
    }),
    list(chemicalEntry, {
      name: 'ypList',
      ...listArea,
      y: 236,
      height: 466,
      layout: 'flow',
      gap: 8,
      lineGap: 6,
      select: 'none',
      visibleOn: { ...onlyInItemsMode, menu1: ['solids', 'liquids'] },
    }),
    list(lessonEntry, {
      name: 'mbList',
      ...listArea,
      ...LESSON_LIST_AREA,
      layout: 'column',
      select: 'none',
      visibleOn: { menuMode: ['templates'] },
    }),
    place(menuHandle('InButton', 'left'), { name: 'inBtn', x: -50, y: 314, visibleOn: { inout: ['out'] } }),
    place(menuHandle('OutButton', 'right'), { name: 'outBtn', x: -50, y: 314, visibleOn: { inout: ['in'] } }),
  ],
});
