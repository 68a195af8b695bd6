/*
 * Puts the whole fishing screen together from the buttons and panels of the neighboring modules.
 * `GameUI` holds every part, and its two controllers choose among them: `btnType` has a page for
 * each `FishingState`, and `skillType` picks the skill types, the skills of a type, or a hint that
 * there are none. The skill area also requires the page `fight`, so it is gone outside a fight.
 * Positions refer to an area of 1280 by 720, and pins tie parts to its edges or middle. `MainWnd`
 * lays this over the empty layer of the game.
 */
import type { ComponentSource } from '#kit';
import {
  component,
  cover,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  list,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  place,
  pointingHand,
  pulse,
  text,
  topHint,
  uiIcon,
  videoBadge,
  whiteTextOn,
} from '#kit';
import { jade as p } from '../palette.ts';
import { AutoBtn, MAIN_BUTTON, roundButtonWithCaption, SKILL_ICON_SIZE, SkillItem } from './buttons.ts';
import { coinCounter, JoystickComp, playerLevelPanel } from './parts.ts';

/**
 * `name` is the part after the `game-icons:` prefix. The buttons scale the drawing to their own
 * size.
 */
const whiteIcon = (name: string) => icon(`game-icons:${name}`, 100, '#ffffff');
/**
 * For buttons near the right thumb. `MAIN_BUTTON.placement` has the same pin, so they keep their
 * distance from the main button.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/**
 * The joystick stays in place at a quarter of its opacity instead of disappearing.
 */
const almostTransparent = { alpha: 0.25 } as const;
/** Pages of the controller `btnType`, in the order of `FishingState`. */
const fishingPages = ['ready', 'waiting', 'bite', 'fight', 'away', 'landing'] as const;
/**
 * Returns an object so that it can be spread next to a `skillType` condition, as the skill lists
 * do. Only names from `fishingPages` compile.
 */
const onFishingPages = (...pages: (typeof fishingPages)[number][]) => ({ btnType: pages });

/**
 * Also spread into the name of the fish, which is therefore centered under the hint. The area ends
 * at 366 + 616 = 982, left of the gift button, which begins at 999.
 */
const HINT_AREA = { x: 366, width: 616 } as const;
/**
 * Lies inside `HINT_AREA`: 86 are free on the left for the label of the line, which spans 372 to
 * 448, and 16 on the right, as the bars end at 966.
 */
const BAR_AREA = { x: 452, width: 514 } as const;
/** Tension of the line. The line breaks soon after the bar is full. */
const LineBar = hpBar('LineBar', p, BAR_AREA.width, 26, 'enemy');
/**
 * Kept apart from the version with the panel, which needs its parts to put the panel before them
 * and so behind the bar.
 */
const fishHpBar = hpBar('FishBar', p, BAR_AREA.width, 30);
/** The bar, with a panel behind all information about the fight. The panel is as wide as the hint above. */
const fishHpBarWithPanel: ComponentSource = {
  ...fishHpBar,
  parts: [cover(hudPanel(p), HINT_AREA.x - BAR_AREA.x, -54, HINT_AREA.width, 134), ...fishHpBar.parts],
};

/**
 * The width fits four items and the three gaps between them: 4 × 88 + 3 × 14 = 394. Since
 * scrolling is off, a fifth item would not fit.
 */
const skillListOptions = {
  width: 4 * SKILL_ICON_SIZE + 3 * 14,
  height: SKILL_ICON_SIZE + 26,
  layout: 'row',
  gap: 14,
  scroll: 'none',
  select: 'none',
  pin: ['middle', 'end'],
} as const;
/**
 * The lists end at 596 + 114 = 710, 10 above the lower edge. The back button adds 44, half an
 * icon, to y because its anchor is its center.
 */
const SKILL_LIST_POSITION = { x: 470, y: 596 } as const;

/**
 * `as const` makes this a tuple, without which TypeScript would reject spreading it into the
 * arguments of `component` and `cover`.
 */
const noSkillHintSize = [skillListOptions.width, 60] as const;
/**
 * Takes the place of the lists when `skillType` is `none`. The text has 16 full-width characters,
 * about 352 at size 22, and 394 - 28 = 366 to fit in; size 24 would need 384.
 */
const noSkillHint = component('NoSkillHint', ...noSkillHintSize, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, ...noSkillHintSize),
    text('还没有这一类技能，打开背包学一个', {
      x: 14,
      width: skillListOptions.width - 28,
      height: 60,
      ...whiteTextOn(p.hud, 22),
    }),
  ],
});

/** Gives the player coins for a video. */
const plainGiftButton = roundButtonWithCaption(
  'GiftButton',
  '#d9568a',
  86,
  icon('noto:money-bag', 70),
  '送金币',
);
/**
 * The badge is added after the button's own parts so that it lies on top, and its negative
 * position lets it stick out at the upper left corner.
 */
const giftButton: ComponentSource = {
  ...plainGiftButton,
  parts: [...plainGiftButton.parts, picture(videoBadge(34), { x: -8, y: -6 })],
};

/**
 * The indices matter for the fight: the panel belongs to `fishHpBar` at 10 and reaches from y 68
 * to 202, so the line's bar, its label and the fish's name need higher ones to lie over it.
 * `autoBtn` lists every page but `away`. The lists and the hint for missing skills share one place
 * and rely on different `skillType` pages to stay apart.
 */
export const GameUI: ComponentSource = {
  ...component('GameUI', 1280, 720, {
    clickThrough: true,
    controllers: { btnType: fishingPages, skillType: ['types', 'skills', 'none'] },
    parts: [
      place(JoystickComp, {
        name: 'ctrl',
        index: 0,
        y: 320,
        pin: ['start', 'end'],
        // The player can't walk while fishing, so the joystick shows what is behind it.
        pages: { btnType: { waiting: almostTransparent, bite: almostTransparent, fight: almostTransparent } },
      }),
      place(hudButton('PauseButton', p, 'pause', 64), {
        index: 1,
        ...pauseButtonPlacement,
        name: 'pauseBtn',
      }),
      place(roundButtonWithCaption('HandButton', '#4faf5a', 116, icon('noto:raised-hand', 80), '看看'), {
        name: 'hand',
        index: 2,
        x: 990,
        y: 626,
        visible: false,
        ...pinnedBottomRight,
      }),
      place(playerLevelPanel, { name: 'info', index: 3, x: 18, y: 14 }),
      place(roundButtonWithCaption('BagButton', '#c98a3f', 86, icon('noto:backpack', 70), '背包'), {
        name: 'bagBtn',
        index: 4,
        x: 1138,
        y: 54,
        pin: ['end', 'start'],
      }),
      place(roundButtonWithCaption('SkillBack', '#5f7f88', 76, uiIcon('back', 60), '返回'), {
        name: 'backBtn',
        index: 5,
        x: SKILL_LIST_POSITION.x - 52,
        y: SKILL_LIST_POSITION.y + 44,
        pin: ['middle', 'end'],
        visibleOn: { ...onFishingPages('fight'), skillType: ['skills', 'none'] },
      }),
      place(roundButtonWithCaption('ThrowButton', p.primaryButton, 172, whiteIcon('fishing-pole'), '抛竿'), {
        name: 'paoBtn',
        index: 6,
        ...MAIN_BUTTON.placement,
        visibleOn: onFishingPages('ready'),
      }),
      place(roundButtonWithCaption('PullInButton', '#5f7f88', 110, whiteIcon('fishing-hook'), '收线'), {
        name: 'shouBtn',
        index: 7,
        x: 1000,
        y: 626,
        ...pinnedBottomRight,
        visibleOn: onFishingPages('waiting', 'bite'),
      }),
      place(
        roundButtonWithCaption('HookButton', '#e8432f', MAIN_BUTTON.size, whiteIcon('fishing'), '提竿！'),
        {
          name: 'shangBtn',
          index: 8,
          ...MAIN_BUTTON.placement,
          visibleOn: onFishingPages('bite'),
        },
      ),
      place(
        roundButtonWithCaption('ReelButton', '#2f9fd0', MAIN_BUTTON.size, whiteIcon('fishing-lure'), '收线'),
        {
          name: 'xianBtn',
          index: 9,
          ...MAIN_BUTTON.placement,
          visibleOn: onFishingPages('fight'),
        },
      ),
      place(fishHpBarWithPanel, {
        name: 'fishHpBar',
        index: 10,
        x: BAR_AREA.x,
        y: 122,
        ...pinnedCenter,
        visibleOn: onFishingPages('fight'),
      }),
      place(LineBar, {
        name: 'lineBar',
        index: 11,
        x: BAR_AREA.x,
        y: 164,
        ...pinnedCenter,
        visibleOn: onFishingPages('fight'),
      }),
      text('鱼线', {
        index: 12,
        x: 372,
        y: 158,
        width: 76,
        height: 38,
        ...whiteTextOn(p.hud, 24),
        ...pinnedCenter,
        visibleOn: onFishingPages('fight'),
      }),
      list(SkillItem, {
        name: 'skillList1',
        index: 13,
        ...SKILL_LIST_POSITION,
        ...skillListOptions,
        visibleOn: { ...onFishingPages('fight'), skillType: ['types'] },
      }),
      list(SkillItem, {
        name: 'skillList2',
        index: 14,
        ...SKILL_LIST_POSITION,
        ...skillListOptions,
        visibleOn: { ...onFishingPages('fight'), skillType: ['skills'] },
      }),
      place(AutoBtn, {
        name: 'autoBtn',
        index: 15,
        x: 1000,
        y: 500,
        ...pinnedBottomRight,
        visibleOn: onFishingPages('ready', 'waiting', 'bite', 'fight', 'landing'),
      }),
      place(giftButton, {
        name: 'flBtn',
        index: 16,
        x: 1042,
        y: 54,
        pin: ['end', 'start'],
      }),
      text('', {
        name: 'fishNameTF',
        index: 17,
        ...HINT_AREA,
        y: 76,
        height: 42,
        ...whiteTextOn(p.hud, 30),
        ...pinnedCenter,
        visibleOn: onFishingPages('fight'),
      }),
      place(noSkillHint, {
        x: SKILL_LIST_POSITION.x,
        y: SKILL_LIST_POSITION.y + 18,
        pin: ['middle', 'end'],
        visibleOn: { ...onFishingPages('fight'), skillType: ['none'] },
      }),
      place(coinCounter, { name: 'cash', x: 18, y: 116 }),
      topHint('GoalHint', p, HINT_AREA.width, { x: HINT_AREA.x }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ],
    transitions: { t0: pulse('shangBtn', 1.1, 220), fl: pulse('flBtn', 1.06, 700) },
  }),
  id: 'qu8na1',
};

/**
 * The game layer has no parts of its own and lets clicks through. `GameUI` has the higher index,
 * so its buttons stay above whatever the layer shows, and its pins stretch it with the window.
 */
export const MainWnd = component('MainWnd', 1280, 720, {
  parts: [
    place(component('GameLayer', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
