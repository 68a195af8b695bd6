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
  pinnedCenter,
  place,
  pointingHand,
  pulse,
  text,
  topHint,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { jade as p } from '../palette.ts';
import { AutoBtn, MAIN_BUTTON, round, SKILL, SkillItem } from './buttons.ts';
import { CashLabel, InfoComp, JoystickComp } from './parts.ts';

const white = (name: string) => icon(`game-icons:${name}`, 100, '#ffffff');
const atThumb = { pin: ['end', 'end'] } as const;
const faint = { alpha: 0.25 } as const;
const states = ['ready', 'waiting', 'bite', 'fight', 'away', 'landing'] as const;
const at = (...shown: (typeof states)[number][]) => ({ btnType: shown });

const HINT = { x: 366, width: 616 } as const;
const BAR = { x: 452, width: 514 } as const;
/** How far the line has been pulled out: it breaks beyond its end. */
const LineBar = hpBar('LineBar', p, BAR.width, 26, 'enemy');
const FISH_BAR = hpBar('FishBar', p, BAR.width, 30);
/** With the panel for all that is told of a fight, as wide as the hint above it. */
const fish: ComponentSource = {
  ...FISH_BAR,
  parts: [cover(hudPanel(p), HINT.x - BAR.x, -54, HINT.width, 134), ...FISH_BAR.parts],
};

const skills = {
  width: 4 * SKILL + 3 * 14,
  height: SKILL + 26,
  layout: 'row',
  gap: 14,
  scroll: 'none',
  select: 'none',
  pin: ['middle', 'end'],
} as const;
const SKILLS = { x: 470, y: 596 } as const;

export const GameUI: ComponentSource = {
  ...component('GameUI', 1280, 720, {
    clickThrough: true,
    controllers: { btnType: states, skillType: ['types', 'skills', 'none'] },
    parts: [
      place(JoystickComp, {
        name: 'ctrl',
        index: 0,
        y: 320,
        pin: ['start', 'end'],
        // Nobody walks while his line is out: one sees the angler behind it.
        pages: { btnType: { waiting: faint, bite: faint, fight: faint } },
      }),
      place(hudButton('PauseButton', p, 'pause', 64), {
        index: 1,
        ...pauseButtonPlacement,
        name: 'pauseBtn',
      }),
      place(round('HandButton', '#4faf5a', 116, icon('noto:raised-hand', 80), '看看'), {
        name: 'hand',
        index: 2,
        x: 990,
        y: 626,
        visible: false,
        ...atThumb,
      }),
      place(InfoComp, { name: 'info', index: 3, x: 18, y: 14 }),
      place(round('BagButton', '#c98a3f', 86, icon('noto:backpack', 70), '背包'), {
        name: 'bagBtn',
        index: 4,
        x: 1138,
        y: 54,
        pin: ['end', 'start'],
      }),
      place(round('SkillBack', '#5f7f88', 76, uiIcon('back', 60), '返回'), {
        name: 'backBtn',
        index: 5,
        x: SKILLS.x - 52,
        y: SKILLS.y + 44,
        pin: ['middle', 'end'],
        visibleOn: { ...at('fight'), skillType: ['skills', 'none'] },
      }),
      place(round('ThrowButton', p.primaryButton, 172, white('fishing-pole'), '抛竿'), {
        name: 'paoBtn',
        index: 6,
        ...MAIN_BUTTON.place,
        visibleOn: at('ready'),
      }),
      place(round('PullInButton', '#5f7f88', 110, white('fishing-hook'), '收线'), {
        name: 'shouBtn',
        index: 7,
        x: 1000,
        y: 626,
        ...atThumb,
        visibleOn: at('waiting', 'bite'),
      }),
      place(round('HookButton', '#e8432f', MAIN_BUTTON.size, white('fishing'), '提竿！'), {
        name: 'shangBtn',
        index: 8,
        ...MAIN_BUTTON.place,
        visibleOn: at('bite'),
      }),
      place(round('ReelButton', '#2f9fd0', MAIN_BUTTON.size, white('fishing-lure'), '收线'), {
        name: 'xianBtn',
        index: 9,
        ...MAIN_BUTTON.place,
        visibleOn: at('fight'),
      }),
      place(fish, {
        name: 'fishHpBar',
        index: 10,
        x: BAR.x,
        y: 122,
        ...pinnedCenter,
        visibleOn: at('fight'),
      }),
      place(LineBar, {
        name: 'lineBar',
        index: 11,
        x: BAR.x,
        y: 164,
        ...pinnedCenter,
        visibleOn: at('fight'),
      }),
      text('鱼线', {
        index: 12,
        x: 372,
        y: 158,
        width: 76,
        height: 38,
        ...whiteTextOn(p.hud, 24),
        ...pinnedCenter,
        visibleOn: at('fight'),
      }),
      list(SkillItem, {
        name: 'skillList1',
        index: 13,
        ...SKILLS,
        ...skills,
        visibleOn: { ...at('fight'), skillType: ['types'] },
      }),
      list(SkillItem, {
        name: 'skillList2',
        index: 14,
        ...SKILLS,
        ...skills,
        visibleOn: { ...at('fight'), skillType: ['skills'] },
      }),
      place(AutoBtn, {
        name: 'autoBtn',
        index: 15,
        x: 1000,
        y: 500,
        ...atThumb,
        visibleOn: at('ready', 'waiting', 'bite', 'fight', 'landing'),
      }),
      place(round('GiftButton', '#d9568a', 86, icon('noto:money-bag', 70), '送金币'), {
        name: 'flBtn',
        index: 16,
        x: 1042,
        y: 54,
        pin: ['end', 'start'],
      }),
      text('', {
        name: 'fishNameTF',
        index: 17,
        ...HINT,
        y: 76,
        height: 42,
        ...whiteTextOn(p.hud, 30),
        ...pinnedCenter,
        visibleOn: at('fight'),
      }),
      text('还没有这一类技能，打开背包学一个', {
        x: SKILLS.x,
        y: SKILLS.y + 18,
        width: skills.width,
        height: 60,
        ...whiteTextOn(p.hud, 24),
        pin: ['middle', 'end'],
        visibleOn: { ...at('fight'), skillType: ['none'] },
      }),
      place(CashLabel, { name: 'cash', x: 18, y: 116 }),
      topHint('GoalHint', p, HINT.width, { x: HINT.x }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ],
    transitions: { t0: pulse('shangBtn', 1.1, 220), fl: pulse('flBtn', 1.06, 700) },
  }),
  id: 'qu8na1',
};

export const MainWnd = component('MainWnd', 1280, 720, {
  parts: [
    place(component('GameLayer', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
