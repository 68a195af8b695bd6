/*
 * Builds the four lists of things to learn, one component for each tab. `lesson` pairs a caption
 * with a drawn icon, and `lessons` arranges the entries as buttons made by `choice`. A press
 * selects the page of the controller `c1` that has the button's index. Names and pages both come
 * from the position in the list, so the order of the entries is part of what the components offer
 * to the outside.
 */
import type { Art, Color, ComponentSource, IconName } from '#kit';
import {
  art,
  at,
  button,
  component,
  compose,
  cover,
  darker,
  darkText,
  disc,
  fineline,
  icon,
  list,
  mix,
  picture,
  place,
  row,
  selectedRow,
  stroke,
  text,
} from '#kit';
import { temple as p } from '../palette.ts';
import { stanceColors } from '../stances.ts';

/** Where the lessons of a tab lie. */
export const LESSONS = { width: 700, height: 506 } as const;

/**
 * The size of a pip is used both for its art and for the width and height of the list in `choice`,
 * so the lines still fit if it changes.
 */
const PIP = 18;
/**
 * Ten pips with nine gaps take 216 of the 220 pixels that `choice` allows, so an eleventh goes to
 * the second line.
 */
const GAP = 4;
/** How far something is learnt: one of ten side by side. */
export const Point = component('Point', PIP, PIP, {
  controllers: { lit: ['off', 'on'] },
  parts: [
    picture(
      art(
        PIP,
        PIP,
        disc(9, 9, 7, mix(p.paper, p.frame, 0.3), ` stroke="${darker(p.frame, 0.1)}" stroke-width="2.5"`),
      ),
      {
        pages: {
          lit: {
            on: { art: art(PIP, PIP, disc(9, 9, 7, '#f0683a', fineline) + disc(7, 7, 2, '#ffffff')) },
          },
        },
      },
    ),
  ],
});

/** One thing to learn: a press chooses it. */
function choice(name: string, width: number, height: number): ComponentSource {
  // The icon and the title start empty, and `lessons` fills them in when it places the button. The
  // list of pips can't be touched or selected, because the whole row is one radio button.
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      cover(row(p), 0, 0, width, height, {
        pages: { button: { selected: { art: selectedRow(p) } } },
      }),
      picture(null, { name: 'icon', x: 12, y: (height - 54) / 2, width: 54, height: 54, fit: 'contain' }),
      text('', {
        name: 'title',
        x: 78,
        y: 4,
        width: width - 92,
        height: 40,
        ...darkText(p, 27),
        align: 'left',
      }),
      list(Point, {
        name: 'list',
        x: 78,
        y: 45,
        width: 10 * (PIP + GAP),
        height: 2 * PIP,
        layout: 'flow',
        gap: GAP,
        lineGap: 0,
        select: 'none',
        touchable: false,
      }),
    ],
  });
}

/**
 * The spread only adds a fixed id to the wide button. It fills the full width of a tab.
 */
export const ListBtn = { ...choice('ListBtn', LESSONS.width, 92), id: 'kaysnj' };
/**
 * Two of these and the gap of 16 make up the full width: 342 * 2 + 16 = 700.
 */
export const ListBtn2 = choice('ListBtn2', 342, 92);

interface Lesson {
  readonly title: string;
  readonly icon: Art;
}
/**
 * The sign is inset by (54 - 36) / 2 = 9 on each side. The disc with half its outline has a radius
 * of 26, which just fits into 27.
 */
const ICON = { size: 54, sign: 36 } as const;
/** Its sign in white, on a disc of its own colour. */
const lesson = (title: string, name: IconName, color: Color): Lesson => ({
  title,
  icon: compose(
    art(ICON.size, ICON.size, disc(ICON.size / 2, ICON.size / 2, 24, color, stroke(darker(color, 0.25), 4))),
    at((ICON.size - ICON.sign) / 2, (ICON.size - ICON.sign) / 2, icon(name, ICON.sign, '#ffffff')),
  ),
});

/** The lessons of one tab, one below the other or in two columns. */
function lessons(name: string, prefix: string, all: readonly Lesson[], id?: string): ComponentSource {
  // Five wide rows take 5 * 92 + 4 * 10 = 500 of the 506 pixels, so a sixth entry needs the second
  // column. More than ten entries would be too tall even then.
  const columns = all.length > 5 ? 2 : 1;
  const item = columns > 1 ? ListBtn2 : ListBtn;
  // The entries fill the first column from top to bottom and then the second. With ten entries
  // there are 5 rows, so index 7 lies at x 358 and y 204.
  const rows = Math.ceil(all.length / columns);
  // `c1` gets one page for each entry, named by its index as a string, the same string that the
  // entry's button selects. The id stays undefined unless the caller passes one.
  return component(name, LESSONS.width, LESSONS.height, {
    id,
    clickThrough: true,
    controllers: { c1: all.map((_, i) => `${i}`) },
    parts: all.map(({ title, icon }, i) =>
      place(item, {
        name: `${prefix}${i}`,
        x: Math.floor(i / rows) * (item.width + 16),
        y: (i % rows) * (item.height + 10),
        title,
        icon,
        selectsPage: ['c1', `${i}`],
      }),
    ),
  });
}

/**
 * The last three entries take their colours from `stanceColors`, so they match the stances
 * elsewhere.
 */
export const GunPips = lessons('GunPips', 'Gun', [
  lesson('轻棍 连招更长', 'game-icons:spinning-blades', '#3f9ad8'),
  lesson('重棍 蓄力更强', 'game-icons:weight', '#8a5fd0'),
  lesson('劈棍 边走边蓄', 'game-icons:bo', stanceColors.chop),
  lesson('立棍 一跃而下', 'game-icons:jump-across', stanceColors.pole),
  lesson('戳棍 出手最快', 'game-icons:thrown-spear', stanceColors.thrust),
]);
/**
 * Ten entries, so this list has two columns. The two grey ones, whose captions say that they
 * aren't available yet, hold indices 5 and 6; without them the later entries would get other names
 * and pages.
 */
export const AttPips = lessons('AttPips', 'att', [
  lesson('生命', 'game-icons:hearts', '#e0524a'),
  lesson('法力', 'game-icons:drop', '#3f8fd8'),
  lesson('体力', 'game-icons:sprint', '#e0a030'),
  lesson('防御', 'game-icons:shield', '#5f7f9a'),
  lesson('攻击', 'game-icons:punch', '#e07038'),
  lesson('暴击 暂无', 'game-icons:impact-point', '#9a8f88'),
  lesson('暴伤 暂无', 'game-icons:shattered-heart', '#9a8f88'),
  lesson('体力恢复', 'game-icons:lungs', '#3fa88a'),
  lesson('葫芦次数', 'game-icons:round-potion', '#4faf5a'),
  lesson('葫芦药力', 'game-icons:health-potion', '#4faf5a'),
]);
/**
 * With two entries it stays in one column and uses the wide button.
 */
export const FsPips = lessons('FsPips', 'fs', [
  lesson('定身术', 'game-icons:frozen-body', '#3f8fc0'),
  lesson('护体金身', 'game-icons:shield-reflect', '#c9703a'),
]);
export const Pips4 = lessons('Pips4', 'jy', [lesson('悟性', 'game-icons:brain', '#8a5fd0')], 'kaysor');
