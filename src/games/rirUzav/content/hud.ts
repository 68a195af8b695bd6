/*
 * Describes the fishing screen as data: the level panel, the round buttons, the two bars of the
 * fight and the rows of skills, all laid out on an area of 1280 by 720. Two controllers of
 * `GameUI` decide what is visible. `btnType` follows what the player is doing and swaps the
 * buttons at the lower right, while `skillType` swaps the row of skills for another row or a
 * message. Nothing here reacts to a press or fills in a value: texts that change start empty and
 * carry a name. `MainWnd` finally joins this layer with an empty one for the game.
 */
import type { Art, Color, ComponentSource } from '#kit';
import {
  art,
  button,
  coinPill,
  component,
  cover,
  disc,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystick,
  label,
  list,
  pauseCorner,
  picture,
  place,
  pointingHand,
  pulse,
  rimmed,
  roundFace,
  sign,
  text,
  toMiddle,
} from '#kit';
import { jade as p } from './palette.ts';

/**
 * Placed at y 116 in `GameUI`, 10 below the level panel, which ends at 14 + 92 = 106.
 */
export const CashLabel = coinPill('CashLabel', p, 200);
/**
 * Has no position of its own: `GameUI` places it and fades it on three pages.
 */
export const JoystickComp = joystick('JoystickComp', p);

/** Who the angler is: his realm, his level, and how far it is to the next one. */
export const InfoComp = component('InfoComp', 310, 92, {
  hollow: true,
  parts: [
    cover(hudPanel(p), 0, 0, 310, 92),
    picture(icon('noto:fishing-pole', 60), { index: 1, x: 14, y: 14 }),
    place(hpBar('LevelBar', p, 206, 24, 'xp'), { name: 'barLevel', index: 2, x: 86, y: 54 }),
    text('', {
      name: 'levelTF',
      index: 3,
      x: 210,
      y: 10,
      width: 52,
      height: 38,
      ...rimmed(p.hud, 28),
      align: 'right',
    }),
    text('', {
      name: 'jjTF',
      index: 4,
      x: 86,
      y: 10,
      width: 134,
      height: 38,
      ...rimmed(p.hud, 26),
      align: 'left',
    }),
    text('级', { x: 262, y: 12, width: 36, height: 36, ...rimmed(p.hud, 22) }),
  ],
});

// ---- For the thumb

/** A round button with its word on its lower edge. */
function round(name: string, color: Color, size: number, what: Art, title: string): ComponentSource {
  // A fifth of the button's size, but at least 22 so that captions on small buttons stay readable:
  // 190 gives 38, while 76 would give 15 and gets 22.
  const letters = Math.max(22, Math.round(size * 0.2));
  // The anchor makes x and y of a placed button its center, so buttons of different sizes can
  // share a position. Icon and caption are centered too: 0.22 + 0.56 + 0.22 = 1, and the caption,
  // 1.2 wide, starts at -0.1.
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundFace(color, size)),
      picture(what, {
        name: 'icon',
        x: size * 0.22,
        y: size * 0.07,
        width: size * 0.56,
        height: size * 0.56,
      }),
      text(title, {
        name: 'title',
        x: -size * 0.1,
        // Above the key that stands on the lower edge where there is a mouse
        y: size - 14 - letters * 1.3,
        width: size * 1.2,
        height: letters * 1.3,
        ...rimmed(color, letters),
      }),
    ],
  });
}

/**
 * The 100 is only the size of the drawing; `round` shows it at 0.56 of the button, about 106 on a
 * button of 190.
 */
const white = (name: string) => icon(`game-icons:${name}`, 100, '#ffffff');
/**
 * `as const` keeps the pair a fixed tuple of literals instead of an array of strings.
 */
const atThumb = { hold: ['end', 'end'] } as const;
/**
 * Used for the joystick on the pages `waiting`, `bite` and `fight`.
 */
const faint = { alpha: 0.25 } as const;
/**
 * Shared by the buttons to throw, hook and reel. Their pages don't overlap, so one at a time is
 * visible here; giving two of them the same page would stack them.
 */
const MAIN = { x: 1160, y: 590, ...atThumb } as const;
/**
 * The order must match the values of `FishingState`, since these serve as page numbers: `Fight` is
 * 3 and `fight` has index 3.
 */
const states = ['ready', 'waiting', 'bite', 'fight', 'away', 'landing'] as const;
/**
 * Builds the condition for `only`: `at('waiting', 'bite')` gives `{ btnType: ['waiting', 'bite']
 * }`. A page name that isn't in `states` fails to compile.
 */
const at = (...shown: (typeof states)[number][]) => ({ btnType: shown });

/**
 * Side of a skill's icon. The shade and the width of the rows are computed from it.
 */
const SKILL = 88;
/**
 * The radius is 44 - 3 = 41, which leaves a margin of 3 around the disc.
 */
const shade = art(SKILL, SKILL, disc(SKILL / 2, SKILL / 2, SKILL / 2 - 3, '#0d2224', ' opacity=".7"'));

/** A type of skill, or a skill that cools down beneath its shade. */
export const SkillItem = button('SkillItem', SKILL, SKILL + 26, {
  parts: [
    picture(null, { name: 'bg', index: 0 }),
    picture(null, { name: 'icon', index: 1, width: SKILL, height: SKILL }),
    picture(shade, { name: 'mask', index: 2, fill: 'clockwise' }),
    text('', {
      name: 'title',
      index: 3,
      x: -8,
      y: SKILL - 12,
      width: SKILL + 16,
      height: 34,
      ...rimmed(p.hud, 22),
    }),
  ],
});

/**
 * The icon's x of 21 centers it only at this size: 21 + 50 + 21 = 92. It has to change along with
 * the size.
 */
const AUTO = 92;
/** Pulls by itself for a while: locked, at work, or told to wait. */
export const AutoBtn: ComponentSource = {
  ...button('AutoBtn', AUTO, AUTO, {
    anchor: [0.5, 0.5],
    controllers: { auto: ['locked', 'running', 'paused'] },
    parts: [
      picture(roundFace('#8a6fd0', AUTO), {
        pages: {
          auto: { running: { art: roundFace('#4faf5a', AUTO) }, paused: { art: roundFace('#7f8a94', AUTO) } },
        },
      }),
      picture(sign('video', 50), {
        x: 21,
        y: 14,
        pages: { auto: { running: { art: sign('again', 50) }, paused: { art: sign('pause', 50) } } },
      }),
      text('自动', {
        name: 'title',
        x: -14,
        y: AUTO - 30,
        width: AUTO + 28,
        height: 34,
        ...rimmed('#3c2f66', 24),
      }),
    ],
  }),
  id: 'jf67od',
};

// ---- The fight

const BAR = 460;
/** How far the line has been pulled out: it breaks beyond its end. */
const LineBar = hpBar('LineBar', p, BAR, 26, 'enemy');
/**
 * Takes y 122 to 152 in `GameUI`; the line's bar follows at 164, after a gap of 12.
 */
const fish = hpBar('FishBar', p, BAR, 30);

/**
 * Placed at x 366, the hint ends at 982, just before the gift button, whose left edge is at 1042 -
 * 43 = 999.
 */
const HINT = 616;
/**
 * Has no page condition where it is placed, so it doesn't depend on either controller.
 */
const hint = label('GoalHint', HINT, 48, {
  hollow: true,
  parts: [
    cover(hudPanel(p), 0, 0, HINT, 48),
    text('', { name: 'title', x: 14, width: HINT - 28, height: 46, ...rimmed(p.hud, 25) }),
  ],
});

/**
 * Room for exactly four items, as many as there are skill types: 4 × 88 + 3 × 14 = 394. Five would
 * need 496, and the row doesn't scroll.
 */
const skills = {
  width: 4 * SKILL + 3 * 14,
  height: SKILL + 26,
  layout: 'row',
  gap: 14,
  scroll: 'none',
  select: 'none',
  hold: ['middle', 'end'],
} as const;
/**
 * Both rows start here, and the back button and the message are placed relative to it. The back
 * button's center is at x 418, so its right edge, 456, stays 14 away from the row.
 */
const SKILLS = { x: 470, y: 596 } as const;

/**
 * The transitions find their parts by name, so renaming `shangBtn` or `flBtn` means changing them
 * as well. `hand` and `pointer` start hidden and no controller shows them; code has to.
 */
export const GameUI: ComponentSource = {
  ...component('GameUI', 1280, 720, {
    hollow: true,
    controllers: { btnType: states, skillType: ['types', 'skills', 'none'] },
    parts: [
      place(JoystickComp, {
        name: 'ctrl',
        index: 0,
        y: 320,
        hold: ['start', 'end'],
        // Nobody walks while his line is out: one sees the angler behind it.
        pages: { btnType: { waiting: faint, bite: faint, fight: faint } },
      }),
      place(hudButton('PauseButton', p, 'pause', 64), { index: 1, ...pauseCorner, name: 'pauseBtn' }),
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
        hold: ['end', 'start'],
      }),
      place(round('SkillBack', '#5f7f88', 76, sign('back', 60), '返回'), {
        name: 'backBtn',
        index: 5,
        x: SKILLS.x - 52,
        y: SKILLS.y + 44,
        hold: ['middle', 'end'],
        only: { skillType: ['skills', 'none'] },
      }),
      place(round('ThrowButton', p.loud, 172, white('fishing-pole'), '抛竿'), {
        name: 'paoBtn',
        index: 6,
        ...MAIN,
        only: at('ready'),
      }),
      place(round('PullInButton', '#5f7f88', 110, white('fishing-hook'), '收线'), {
        name: 'shouBtn',
        index: 7,
        x: 1000,
        y: 626,
        ...atThumb,
        only: at('waiting', 'bite'),
      }),
      place(round('HookButton', '#e8432f', 190, white('fishing'), '提竿！'), {
        name: 'shangBtn',
        index: 8,
        ...MAIN,
        only: at('bite'),
      }),
      place(round('ReelButton', '#2f9fd0', 190, white('fishing-lure'), '收线'), {
        name: 'xianBtn',
        index: 9,
        ...MAIN,
        only: at('fight'),
      }),
      place(fish, {
        name: 'fishHpBar',
        index: 10,
        x: 410,
        y: 122,
        ...toMiddle,
        only: at('fight'),
      }),
      place(LineBar, {
        name: 'lineBar',
        index: 11,
        x: 410,
        y: 164,
        ...toMiddle,
        only: at('fight'),
      }),
      text('鱼线', {
        index: 12,
        x: 330,
        y: 158,
        width: 76,
        height: 38,
        ...rimmed(p.hud, 24),
        ...toMiddle,
        only: at('fight'),
      }),
      list(SkillItem, {
        name: 'skillList1',
        index: 13,
        ...SKILLS,
        ...skills,
        only: { skillType: ['types'] },
      }),
      list(SkillItem, {
        name: 'skillList2',
        index: 14,
        ...SKILLS,
        ...skills,
        only: { skillType: ['skills'] },
      }),
      place(AutoBtn, { name: 'autoBtn', index: 15, x: 1000, y: 500, ...atThumb }),
      place(round('GiftButton', '#d9568a', 86, icon('noto:money-bag', 70), '送金币'), {
        name: 'flBtn',
        index: 16,
        x: 1042,
        y: 54,
        hold: ['end', 'start'],
      }),
      text('', {
        name: 'fishNameTF',
        index: 17,
        x: 410,
        y: 76,
        width: BAR,
        height: 42,
        ...rimmed(p.hud, 30),
        ...toMiddle,
        only: at('fight'),
      }),
      text('还没有这一类技能，打开背包学一个', {
        x: SKILLS.x,
        y: SKILLS.y + 18,
        width: skills.width,
        height: 60,
        ...rimmed(p.hud, 24),
        hold: ['middle', 'end'],
        only: { skillType: ['none'] },
      }),
      place(CashLabel, { name: 'cash', x: 18, y: 116 }),
      place(hint, { name: 'hint', x: 366, y: 14, touchable: false, ...toMiddle }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ],
    transitions: { t0: pulse('shangBtn', 1.1, 220), fl: pulse('flBtn', 1.06, 700) },
  }),
  id: 'qu8na1',
};

/**
 * `GameUI` comes second so that it lies over the game, and is held to both ends of each axis to
 * fill the window.
 */
export const MainWnd = component('MainWnd', 1280, 720, {
  parts: [
    place(component('GameLayer', 1280, 720, { hollow: true, parts: [] }), { name: 'game', index: 0 }),
    place(GameUI, { name: 'gameUI', index: 1, hold: ['stretch', 'stretch'] }),
  ],
});
