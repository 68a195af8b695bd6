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

/** While a thumb aims, a small stick stands in place of the button. */
const AIM = 190;
const FACE = 108;
const KNOB = 62;
const ICON = 64;
const middle = { x: FACE / 2, y: FACE / 2, anchor: [0.5, 0.5] } as const;
const whileAiming = { touchable: false, visibleOn: { Cpoint: ['on'] } } as const;
const whileCooling = { touchable: false, visibleOn: { time: ['cooling'] } } as const;

/** Each of the four has its own, so that the thumb finds it without reading. */
const skillColors = { one: '#3aa0f0', two: '#2fa36b', three: '#8a5ae0', four: '#e0922b' } as const;
const skillKeys = ['one', 'two', 'three', 'four'] as const;

const skillBtn = button('VillagerSkillBtn', FACE, FACE, {
  anchor: [0.5, 0.5],
  controllers: {
    Cpoint: ['off', 'on'],
    num: ['none', 'some'],
    time: ['ready', 'cooling'],
    which: [...skillKeys],
  },
  parts: [
    picture(joystickBase(village, AIM), { index: 0, ...middle, ...whileAiming }),
    picture(roundButtonFace(skillColors.one, FACE), {
      index: 1,
      visibleOn: { Cpoint: ['off'] },
      pages: {
        which: Object.fromEntries(
          skillKeys.map((key) => [key, { art: roundButtonFace(skillColors[key], FACE) }]),
        ),
      },
    }),
    picture(joystickKnob(KNOB), { name: 'aimPoint', index: 2, ...middle, ...whileAiming }),
    picture(null, {
      name: 'icon',
      index: 3,
      x: (FACE - ICON) / 2,
      y: (FACE - ICON) / 2 - 2,
      width: ICON,
      height: ICON,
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
    picture(art(FACE, FACE, disc(FACE / 2, FACE / 2, FACE / 2 - 2, faded('#14263a', 0.66))), whileCooling),
    text('', {
      name: 'title',
      y: 18,
      width: FACE,
      height: 68,
      ...whiteTextOn('#2b4a66', 44),
      ...whileCooling,
    }),
  ],
});

const eggs = label('VillagerEggs', 140, 58, {
  clickThrough: true,
  parts: [
    cover(hudPanel(village), 0, 0, 140, 58),
    picture(icon('noto:egg', 42), { x: 14, y: 8 }),
    text('', { name: 'title', x: 60, width: 70, height: 56, ...whiteTextOn(village.hud, 30) }),
  ],
});

/** A fighter's life beside the fighter. */
function life(name: string, kind: 'hp' | 'enemy') {
  const bar = hpBar(name, village, 270, 34, kind);
  return { ...bar, parts: [cover(hudPanel(village), -82, -14, 366, 62), ...bar.parts] };
}
const portrait = { width: 66, height: 66, fit: 'contain', touchable: false } as const;

/** Below both bars of life. */
const HINT = 420;

export const villagerGameUI = component('VillagerGameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(joystick('VillagerStick', village), { name: 'ctrl', index: 0, y: 320 }),
    place(hudButton('VillagerPause', village, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(life('VillagerHp', 'hp'), { name: 'hpBar', index: 2, x: 100, y: 30 }),
    place(life('VillagerEnemyHp', 'enemy'), { name: 'enemyHpBar', index: 3, x: 896, y: 30, ...pinnedRight }),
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
        initialPages: { which: skillKeys[i]! },
        ...pinnedRight,
      }),
    ),
    place(eggs, { name: 'eggNumTF', index: 9, x: 570, y: 18, touchable: false, ...pinnedCenter }),
    picture(null, { name: 'face', x: 26, y: 12, ...portrait }),
    picture(null, { name: 'enemyFace', x: 822, y: 12, ...portrait, ...pinnedRight }),
    place(hintLine('VillagerHint', village, HINT), {
      name: 'hint',
      x: (1280 - HINT) / 2,
      y: 92,
      touchable: false,
      ...pinnedCenter,
    }),
    place(pointingHand('VillagerHintHand'), { name: 'hand', touchable: false }),
  ],
});
