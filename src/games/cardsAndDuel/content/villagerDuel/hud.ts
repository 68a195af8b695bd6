/*
 * Lays out the screen controls of the duel on a 1280 by 720 area: stick, attack and skill buttons,
 * health bars with portraits, egg counter and hints. The small components are built first and then
 * placed in villagerGameUI, where pinnedRight and pinnedCenter tie them to a side or the middle.
 * Texts and portraits start empty. The pages of a controller decide which parts of a skill button
 * are visible, so one component serves all four skills.
 */
import {
  art,
  button,
  component,
  cover,
  disc,
  faded,
  hintLine,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystick,
  joystickBase,
  joystickKnob,
  label,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  roundButtonFace,
  text,
  whiteTextOn,
} from '#kit';
import { attackButton } from '../shared.ts';
import { village } from './palette.ts';

/** While the player aims, a small joystick replaces the button. */
const AIM_STICK_SIZE = 190;
/**
 * The aiming joystick is larger than the button: 190 against 108, so it reaches 41 beyond each
 * side when it is centred.
 */
const BUTTON_SIZE = 108;
const KNOB_SIZE = 62;
const ICON_SIZE = 64;
const centered = { x: BUTTON_SIZE / 2, y: BUTTON_SIZE / 2, anchor: [0.5, 0.5] } as const;
/**
 * These parts lie over the button, and touchable: false keeps them from taking the touch
 * themselves.
 */
const onlyWhileAiming = { touchable: false, visibleOn: { Cpoint: ['on'] } } as const;
const onlyDuringCooldown = { touchable: false, visibleOn: { time: ['cooling'] } } as const;

/** Each button has its own colour, so that the player finds it quickly. */
const skillColors = { one: '#3aa0f0', two: '#2fa36b', three: '#8a5ae0', four: '#e0922b' } as const;
/**
 * The order matters: the first position in villagerGameUI gets 'one', the second 'two' and so on.
 * Each name is also a page of the controller "which" and a key of skillColors, so a new slot needs
 * an entry in both places and a position.
 */
const slotNames = ['one', 'two', 'three', 'four'] as const;

/**
 * Two controllers work independently. Cpoint swaps the coloured face and the icon for the joystick
 * base and knob, while time lays a dark disc and a large text over the button during the cooldown.
 * The face starts with the first colour, and the page of "which" replaces its art.
 */
const skillBtn = button('VillagerSkillBtn', BUTTON_SIZE, BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: {
    Cpoint: ['off', 'on'],
    num: ['none', 'some'],
    time: ['ready', 'cooling'],
    which: [...slotNames],
  },
  parts: [
    picture(joystickBase(village, AIM_STICK_SIZE), { index: 0, ...centered, ...onlyWhileAiming }),
    picture(roundButtonFace(skillColors.one, BUTTON_SIZE), {
      index: 1,
      visibleOn: { Cpoint: ['off'] },
      pages: {
        which: Object.fromEntries(
          slotNames.map((key) => [key, { art: roundButtonFace(skillColors[key], BUTTON_SIZE) }]),
        ),
      },
    }),
    picture(joystickKnob(KNOB_SIZE), { name: 'aimPoint', index: 2, ...centered, ...onlyWhileAiming }),
    picture(null, {
      name: 'icon',
      index: 3,
      x: (BUTTON_SIZE - ICON_SIZE) / 2,
      y: (BUTTON_SIZE - ICON_SIZE) / 2 - 2,
      width: ICON_SIZE,
      height: ICON_SIZE,
      fit: 'contain',
      visibleOn: { Cpoint: ['off'] },
    }),
    text('', {
      name: 'skillNumTF',
      index: 4,
      x: 66,
      y: 68,
      width: 44,
      height: 36,
      ...whiteTextOn(village.hud, 26),
    }),
    picture(
      art(
        BUTTON_SIZE,
        BUTTON_SIZE,
        disc(BUTTON_SIZE / 2, BUTTON_SIZE / 2, BUTTON_SIZE / 2 - 2, faded('#14263a', 0.66)),
      ),
      onlyDuringCooldown,
    ),
    text('', {
      name: 'title',
      y: 18,
      width: BUTTON_SIZE,
      height: 68,
      ...whiteTextOn('#2b4a66', 44),
      ...onlyDuringCooldown,
    }),
  ],
});

/**
 * With a width of 140 and x 570 in villagerGameUI, its middle is at 640, half of the screen width.
 */
const eggCounter = label('VillagerEggs', 140, 58, {
  clickThrough: true,
  parts: [
    cover(hudPanel(village), 0, 0, 140, 58),
    picture(icon('noto:egg', 42), { x: 14, y: 8 }),
    text('', { name: 'title', x: 60, width: 70, height: 56, ...whiteTextOn(village.hud, 30) }),
  ],
});

/** A health bar, with space for the fighter's portrait. */
function fighterHpBar(name: string, kind: 'hp' | 'enemy') {
  // The copy leaves the object from hpBar unchanged and puts the panel before the bar's own parts,
  // so that it lies behind them. The panel reaches 82 to the left for the portrait and 14 past the
  // other sides: 82 + 270 + 14 = 366 and 14 + 34 + 14 = 62.
  const bar = hpBar(name, village, 270, 34, kind);
  return { ...bar, parts: [cover(hudPanel(village), -82, -14, 366, 62), ...bar.parts] };
}
/**
 * Portraits are placed separately from the bars, so they must be moved together. Each starts 8
 * inside its panel: 100 - 82 + 8 = 26 for the player and 896 - 82 + 8 = 822 for the opponent.
 */
const portraitOptions = { width: 66, height: 66, fit: 'contain', touchable: false } as const;

/** The hint is below both health bars. */
const HINT_WIDTH = 420;

/**
 * Each index is fixed and must stay unique. The skill buttons take 5 + i, so 5 to 8, and the egg
 * counter follows with 9; a fifth skill button would collide with it.
 */
export const villagerGameUI = component('VillagerGameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(joystick('VillagerStick', village), { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('VillagerPause', village, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(fighterHpBar('VillagerHp', 'hp'), { name: 'hpBar', index: 2, x: 100, y: 30 }),
    place(fighterHpBar('VillagerEnemyHp', 'enemy'), {
      name: 'enemyHpBar',
      index: 3,
      x: 896,
      y: 30,
      ...pinnedRight,
    }),
    place(attackButton, {
      name: 'atkBtn',
      index: 4,
      x: 1176,
      y: 606,
      ...pinnedRight,
    }),
    ...(
      [
        [1008, 640],
        [1018, 512],
        [1074, 402],
        [1184, 386],
      ] as const
    ).map(([x, y], i) =>
      place(skillBtn, {
        name: `skill${i + 1}Btn`,
        index: 5 + i,
        x,
        y,
        initialPages: { which: slotNames[i]! },
        ...pinnedRight,
      }),
    ),
    place(eggCounter, { name: 'eggNumTF', index: 9, x: 570, y: 18, touchable: false, ...pinnedCenter }),
    picture(null, { name: 'face', x: 26, y: 12, ...portraitOptions }),
    picture(null, { name: 'enemyFace', x: 822, y: 12, ...portraitOptions, ...pinnedRight }),
    place(hintLine('VillagerHint', village, HINT_WIDTH), {
      name: 'hint',
      x: (1280 - HINT_WIDTH) / 2,
      y: 92,
      touchable: false,
      ...pinnedCenter,
    }),
    place(pointingHand('VillagerHintHand'), { name: 'hand', touchable: false }),
  ],
});
