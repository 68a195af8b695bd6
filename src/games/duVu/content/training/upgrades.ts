/*
 * Builds the tabs of upgrades that the player chooses from. Each tab is a table of titles and
 * icons, which `upgradePage` turns into a grid of radio buttons. A button's place in the table
 * decides its position, its name and the page of `c1` that it selects, so the order of the entries
 * is part of the contract. The row of level points in each button is a list with no entries of its
 * own here.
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

/** Size of the page that shows the upgrades of one tab. */
export const UPGRADE_PAGE_SIZE = { width: 700, height: 506 } as const;

/**
 * The discs in `levelPoint` are drawn with literal numbers for this size: center 9, and radius 7
 * plus half of the 2.5 stroke reaches 8.25, just inside the edge. If the size changes, those
 * numbers must change, too.
 */
const LEVEL_POINT_SIZE = 18;
/**
 * Ten points need 10 * 18 + 9 * 4 = 216 px. The list in `upgradeButton` is 220 px wide, so an
 * eleventh point goes to its second line.
 */
const LEVEL_POINT_GAP = 4;
/** One level of an upgrade: lit if the player has it. */
export const levelPoint = component('Point', LEVEL_POINT_SIZE, LEVEL_POINT_SIZE, {
  controllers: { lit: ['off', 'on'] },
  parts: [
    picture(
      art(
        LEVEL_POINT_SIZE,
        LEVEL_POINT_SIZE,
        disc(9, 9, 7, mix(p.paper, p.frame, 0.3), ` stroke="${darker(p.frame, 0.1)}" stroke-width="2.5"`),
      ),
      {
        pages: {
          lit: {
            on: {
              art: art(
                LEVEL_POINT_SIZE,
                LEVEL_POINT_SIZE,
                disc(9, 9, 7, '#f0683a', fineline) + disc(7, 7, 2, '#ffffff'),
              ),
            },
          },
        },
      },
    ),
  ],
});

/** Selects an upgrade. */
function upgradeButton(name: string, width: number, height: number): ComponentSource {
  // Icon and title are placeholders that `upgradePage` fills for each upgrade. The icon ends at 12
  // + 54 = 66, and title and points both start at 78, clear of it.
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
      list(levelPoint, {
        name: 'list',
        x: 78,
        y: 45,
        width: 10 * (LEVEL_POINT_SIZE + LEVEL_POINT_GAP),
        height: 2 * LEVEL_POINT_SIZE,
        layout: 'flow',
        gap: LEVEL_POINT_GAP,
        lineGap: 0,
        select: 'none',
        touchable: false,
      }),
    ],
  });
}

/** For pages with one column and with two columns. */
export const wideUpgradeButton = { ...upgradeButton('ListBtn', UPGRADE_PAGE_SIZE.width, 92), id: 'kaysnj' };
/**
 * Two of these and the gap of 16 in `upgradePage` fill the page exactly: 342 + 16 + 342 = 700.
 */
export const narrowUpgradeButton = upgradeButton('ListBtn2', 342, 92);

interface Upgrade {
  /**
   * May hold a short remark after the name, separated by a space. Both share one line of the
   * button.
   */
  readonly title: string;
  /**
   * Drawn at 54 px, the size of the button's icon field.
   */
  readonly icon: Art;
}
/**
 * The symbol is inset by (54 - 36) / 2 = 9 px on each side. The disc's radius of 24 and half of
 * its stroke of 4 reach 26 of the 27 px available.
 */
const ICON_SIZES = { disc: 54, symbol: 36 } as const;
/** A white symbol on a coloured disc. */
const upgrade = (title: string, name: IconName, color: Color): Upgrade => ({
  title,
  icon: compose(
    art(
      ICON_SIZES.disc,
      ICON_SIZES.disc,
      disc(ICON_SIZES.disc / 2, ICON_SIZES.disc / 2, 24, color, stroke(darker(color, 0.25), 4)),
    ),
    at(
      (ICON_SIZES.disc - ICON_SIZES.symbol) / 2,
      (ICON_SIZES.disc - ICON_SIZES.symbol) / 2,
      icon(name, ICON_SIZES.symbol, '#ffffff'),
    ),
  ),
});

/** All upgrades of one tab, in one or two columns. */
function upgradePage(
  name: string,
  prefix: string,
  upgrades: readonly Upgrade[],
  id?: string,
): ComponentSource {
  // Five wide buttons need 5 * 92 + 4 * 10 = 500 of the 506 px in height. A sixth would not fit,
  // so from there on two columns are used, which hold up to ten.
  const columns = upgrades.length > 5 ? 2 : 1;
  const item = columns > 1 ? narrowUpgradeButton : wideUpgradeButton;
  // Columns are filled from top to bottom, the left one first. With 10 upgrades there are 5 rows,
  // so number 7 stands in column 1, row 2. With an odd number, the left column gets the extra one.
  const rows = Math.ceil(upgrades.length / columns);
  return component(name, UPGRADE_PAGE_SIZE.width, UPGRADE_PAGE_SIZE.height, {
    id,
    clickThrough: true,
    controllers: { c1: upgrades.map((_, i) => `${i}`) },
    parts: upgrades.map(({ title, icon }, i) =>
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

/** Upgrades of the staff attacks. */
export const staffUpgradesPage = upgradePage('GunPips', 'Gun', [
  upgrade('轻棍 连招更长', 'game-icons:spinning-blades', '#3f9ad8'),
  upgrade('重棍 蓄力更强', 'game-icons:weight', '#8a5fd0'),
  upgrade('劈棍 边走边蓄', 'game-icons:bo', stanceColors.chop),
  upgrade('立棍 一跃而下', 'game-icons:jump-across', stanceColors.pole),
  upgrade('戳棍 出手最快', 'game-icons:thrown-spear', stanceColors.thrust),
]);
/** Upgrades of the player's attributes and of the gourd. */
export const attributeUpgradesPage = upgradePage('AttPips', 'att', [
  upgrade('生命', 'game-icons:hearts', '#e0524a'),
  upgrade('法力', 'game-icons:drop', '#3f8fd8'),
  upgrade('体力', 'game-icons:sprint', '#e0a030'),
  upgrade('防御 每级减伤1%', 'game-icons:shield', '#5f7f9a'),
  upgrade('攻击', 'game-icons:punch', '#e07038'),
  upgrade('暴击 暂无', 'game-icons:impact-point', '#9a8f88'),
  upgrade('暴伤 暂无', 'game-icons:shattered-heart', '#9a8f88'),
  upgrade('体力恢复', 'game-icons:lungs', '#3fa88a'),
  upgrade('葫芦次数', 'game-icons:round-potion', '#4faf5a'),
  upgrade('葫芦药力', 'game-icons:health-potion', '#4faf5a'),
]);
/** Upgrades of the spells. */
export const spellUpgradesPage = upgradePage('FsPips', 'fs', [
  upgrade('定身术', 'game-icons:frozen-body', '#3f8fc0'),
  upgrade('护体金身', 'game-icons:shield-reflect', '#c9703a'),
]);
/** The upgrade that gives the player more experience. */
export const experienceUpgradePage = upgradePage(
  'Pips4',
  'jy',
  [upgrade('悟性', 'game-icons:brain', '#8a5fd0')],
  'kaysor',
);
