/*
 * Builds the window for choosing a role and the window for unlocking one. The first holds a list
 * of role cards, and each card holds a row of skill icons; the second shows a single role with its
 * picture, name and the same kind of row. The controllers carry the state: `unlock` switches a
 * card between its two buttons, and `purse` is followed by the buy buttons in both places.
 */
import type { PartSource } from '#kit';
import {
  arena,
  buyButton,
  card,
  component,
  cover,
  darkText,
  icon,
  list,
  picture,
  pinnedCenter,
  pinToCenter,
  place,
  pointingHand,
  primaryButton,
  ribbonTitle,
  text,
  uiIcon,
  windowCloseButton,
  windowFrame,
} from '#kit';
import { CoinLabel } from './hud.ts';
import { palette } from './palette.ts';
import { CARD_PICTURE_SIZE, rolePictures } from './rolePictures.ts';
import { skillIcons } from './skills.ts';

const SKILL_ICON_SIZE = 44;
/** The small icon of a skill on a role's card. */
export const SkillSign = component('SkillSign', SKILL_ICON_SIZE, SKILL_ICON_SIZE, {
  parts: [picture(skillIcons.skFist, { name: 'icon', width: SKILL_ICON_SIZE, height: SKILL_ICON_SIZE })],
});

/**
 * Used by the role card and by the unlock window, which pass different widths. An icon of 44 and a
 * gap of 6 make five icons 244 wide, which fits both 258 on the card and 250 in the window. A
 * sixth icon would need 294.
 */
const skillIconList = (x: number, y: number, width: number): PartSource =>
  list(SkillSign, {
    name: 'skills',
    x,
    y,
    width,
    height: SKILL_ICON_SIZE,
    layout: 'row',
    gap: 6,
    select: 'none',
    touchable: false,
  });

/**
 * This size is matched to the list in `RoleSelectWnd`, which has a gap of 14. Four cards take 4 *
 * 282 + 3 * 14 = 1170 of its width of 1176, and two rows take 594 of its height of 600.
 */
const CARD_SIZE = { width: 282, height: 290 } as const;
/**
 * The fight button and the buy button both fill this area. They are visible on opposite pages of
 * `unlock`, so they don't overlap on screen. The area starts 14 below the skill icons, which end
 * at 174 + 44 = 218.
 */
const actionButtonArea = { x: 14, y: 232, width: CARD_SIZE.width - 28, height: 46 } as const;

/** The card of a role, with a button to fight or, for locked roles, to buy it. */
export const RoleItem = component('RoleItem', CARD_SIZE.width, CARD_SIZE.height, {
  controllers: { unlock: ['owned', 'locked'], purse: ['enough', 'short'] },
  parts: [
    cover(card(palette), 0, 0, CARD_SIZE.width, CARD_SIZE.height),
    picture(rolePictures.boxer!, {
      name: 'icon',
      index: 1,
      x: 12,
      y: 12,
      ...CARD_PICTURE_SIZE,
      pages: { unlock: { locked: { alpha: 0.72 } } },
    }),
    text('', {
      name: 'roleName',
      index: 2,
      x: 22,
      y: 14,
      width: 120,
      height: 40,
      ...darkText(palette, 28),
      align: 'left',
    }),
    place(primaryButton('FightButton', palette, actionButtonArea.width, actionButtonArea.height), {
      name: 'okBtn',
      index: 3,
      ...actionButtonArea,
      title: '出战',
      visibleOn: { unlock: ['owned'] },
    }),
    place(
      buyButton(
        'UnlockButton',
        palette,
        actionButtonArea.width,
        actionButtonArea.height,
        icon('noto:coin', 34),
      ),
      {
        name: 'unLockBtn',
        index: 4,
        ...actionButtonArea,
        followsParent: ['purse'],
        visibleOn: { unlock: ['locked'] },
      },
    ),
    picture(uiIcon('lock', 48, '#5a3a4a'), { x: 18, y: 106, visibleOn: { unlock: ['locked'] } }),
    skillIconList(12, 174, CARD_SIZE.width - 24),
  ],
});

/**
 * Drawn at x -160 in the window below, which centres a 1600 wide picture on the 1280 wide window.
 */
const hallBackground = arena(palette);

export const RoleSelectWnd = component('RoleSelectWnd', 1280, 720, {
  parts: [
    place(
      component('RoleGround', 1280, 720, {
        clickThrough: true,
        parts: [
          picture(hallBackground, { x: -160, ...pinnedCenter }),
          ...pinToCenter(ribbonTitle(palette, '热血乱斗', { x: 430, y: 12, width: 420 })),
        ],
      }),
      { index: 0, pin: ['stretch', 'stretch'] },
    ),
    list(RoleItem, {
      name: 'list',
      index: 1,
      x: 55,
      y: 108,
      width: 1176,
      height: 600,
      layout: 'flow',
      gap: 14,
      select: 'none',
      ...pinnedCenter,
    }),
    windowCloseButton({ x: 0, y: 26, width: 1242 }, { index: 2, pin: ['end', 'start'] }),
    place(CoinLabel, { name: 'coin', index: 3, x: 24, y: 18 }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

/**
 * The frame starts at y 40, so the component is 440 high and the space above the frame belongs to
 * it.
 */
const unlockFrame = { title: '解锁角色', x: 0, y: 40, width: 680, height: 400 } as const;
/** The column with name and skills, to the right of the picture. */
const detailsColumn = { x: 390, width: 250 } as const;

/**
 * The enlarged picture is 322.5 by 185 and ends at x 366.5 and y 307. That leaves it clear of the
 * details column at 390 and of the buttons at 334. Only the coin button follows `purse`; the video
 * button doesn't depend on the player's coins.
 */
export const UnlockRoleWnd = component(
  'UnlockRoleWnd',
  unlockFrame.width,
  unlockFrame.y + unlockFrame.height,
  {
    controllers: { purse: ['enough', 'short'] },
    parts: [
      place(
        component('UnlockGround', unlockFrame.width, unlockFrame.y + unlockFrame.height, {
          clickThrough: true,
          parts: windowFrame(palette, { ...unlockFrame, hasCloseButton: false }),
        }),
      ),
      place(primaryButton('UnlockVideo', palette, 270, 76, uiIcon('video', 42)), {
        name: 'videoBtn',
        index: 1,
        x: 50,
        y: 334,
        title: '免费解锁',
      }),
      place(buyButton('UnlockCoins', palette, 270, 76, icon('noto:coin', 42)), {
        name: 'coinBtn',
        index: 2,
        x: 360,
        y: 334,
        followsParent: ['purse'],
      }),
      windowCloseButton(unlockFrame, { index: 3 }),
      picture(rolePictures.boxer!, {
        name: 'icon',
        index: 5,
        x: 44,
        y: 122,
        width: CARD_PICTURE_SIZE.width * 1.25,
        height: CARD_PICTURE_SIZE.height * 1.25,
      }),
      text('', {
        name: 'name',
        index: 7,
        ...detailsColumn,
        y: 150,
        height: 50,
        ...darkText(palette, 38),
        align: 'left',
      }),
      skillIconList(detailsColumn.x, 222, detailsColumn.width),
    ],
  },
);
