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
import { ring } from './palette.ts';
import { CARD_PICTURE, people } from './people.ts';
import { skillIcons } from './skills.ts';

const SKILL = 44;
/** What a role can do, in small. */
export const SkillSign = component('SkillSign', SKILL, SKILL, {
  parts: [picture(skillIcons.skFist, { name: 'icon', width: SKILL, height: SKILL })],
});

const skillsAt = (x: number, y: number, width: number): PartSource =>
  list(SkillSign, {
    name: 'skills',
    x,
    y,
    width,
    height: SKILL,
    layout: 'row',
    gap: 6,
    select: 'none',
    touchable: false,
  });

const CARD = { width: 282, height: 290 } as const;
const act = { x: 14, y: 232, width: CARD.width - 28, height: 46 } as const;

/** Whoever is owned can fight; the others show what they cost. */
export const RoleItem = component('RoleItem', CARD.width, CARD.height, {
  controllers: { unlock: ['owned', 'locked'], purse: ['enough', 'short'] },
  parts: [
    cover(card(ring), 0, 0, CARD.width, CARD.height),
    picture(people.boxer!, {
      name: 'icon',
      index: 1,
      x: 12,
      y: 12,
      ...CARD_PICTURE,
      pages: { unlock: { locked: { alpha: 0.72 } } },
    }),
    text('', {
      name: 'roleName',
      index: 2,
      x: 22,
      y: 14,
      width: 120,
      height: 40,
      ...darkText(ring, 28),
      align: 'left',
    }),
    place(primaryButton('FightButton', ring, act.width, act.height), {
      name: 'okBtn',
      index: 3,
      ...act,
      title: '出战',
      visibleOn: { unlock: ['owned'] },
    }),
    place(buyButton('UnlockButton', ring, act.width, act.height, icon('noto:coin', 34)), {
      name: 'unLockBtn',
      index: 4,
      ...act,
      followsParent: ['purse'],
      visibleOn: { unlock: ['locked'] },
    }),
    picture(uiIcon('lock', 48, '#5a3a4a'), { x: 216, y: 18, visibleOn: { unlock: ['locked'] } }),
    skillsAt(12, 174, CARD.width - 24),
  ],
});

const backdrop = arena(ring);

export const RoleSelectWnd = component('RoleSelectWnd', 1280, 720, {
  parts: [
    place(
      component('RoleGround', 1280, 720, {
        clickThrough: true,
        parts: [
          picture(backdrop, { x: -160, ...pinnedCenter }),
          ...pinToCenter(ribbonTitle(ring, '热血乱斗', { x: 430, y: 12, width: 420 })),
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

const frame = { title: '解锁角色', x: 0, y: 40, width: 680, height: 400 } as const;
/** Beside the picture. */
const about = { x: 390, width: 250 } as const;

export const UnlockRoleWnd = component('UnlockRoleWnd', frame.width, frame.y + frame.height, {
  controllers: { purse: ['enough', 'short'] },
  parts: [
    place(
      component('UnlockGround', frame.width, frame.y + frame.height, {
        clickThrough: true,
        parts: windowFrame(ring, { ...frame, hasCloseButton: false }),
      }),
    ),
    place(primaryButton('UnlockVideo', ring, 270, 76, uiIcon('video', 42)), {
      name: 'videoBtn',
      index: 1,
      x: 50,
      y: 334,
      title: '免费解锁',
    }),
    place(buyButton('UnlockCoins', ring, 270, 76, icon('noto:coin', 42)), {
      name: 'coinBtn',
      index: 2,
      x: 360,
      y: 334,
      followsParent: ['purse'],
    }),
    windowCloseButton(frame, { index: 3 }),
    picture(people.boxer!, {
      name: 'icon',
      index: 5,
      x: 44,
      y: 122,
      width: CARD_PICTURE.width * 1.25,
      height: CARD_PICTURE.height * 1.25,
    }),
    text('', { name: 'name', index: 7, ...about, y: 150, height: 50, ...darkText(ring, 38), align: 'left' }),
    skillsAt(about.x, 222, about.width),
  ],
});
