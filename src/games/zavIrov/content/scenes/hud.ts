import type { Art, PartSource } from '#kit';
import {
  barFill,
  barTrack,
  button,
  captionedButton,
  coinCounterPill,
  component,
  counterBackground,
  cover,
  hpBar,
  hudButton,
  hudPanel,
  icon,
  joystick,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  progressBar,
  roundButtonFace,
  text,
  topHint,
  whiteTextOn,
} from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import { peak } from '../palette.ts';
import { disciple } from './people.ts';
import { SKILL_ICON_SIZE, skillButtonLooks } from './skillButtonLooks.ts';

export const whiteIcon = (name: string, size: number): Art => icon(`game-icons:${name}`, size, '#ffffff');

export const coinCounter = coinCounterPill('CoinLabelXX', peak, 210);
export const joystickArea = joystick('StickXX', peak);

// ---- Health, mana and experience in the upper left corner

const PLAYER_BAR = { x: 116, width: 250 } as const;

/** The hit point bar, with the background of all three bars and the player's portrait. */
const hpBarWithPortrait = {
  ...hpBar('LifeXX', peak, PLAYER_BAR.width, 28),
  parts: [
    cover(hudPanel(peak), -104, -12, 366, 78),
    picture(portrait(disciple, '#bfe8dc', {}, 34), { x: -54, y: 27 }),
    ...hpBar('LifeXX', peak, PLAYER_BAR.width, 28).parts,
  ],
};

/** The name of the player's level and a bar for its experience. The text is drawn twice, for a shadow. */
export const experienceBar = progressBar('ExpBarXX', PLAYER_BAR.width, 36, {
  clickThrough: true,
  parts: [
    cover(hudPanel(peak), -104, 0, 366, 42),
    picture(barTrack(peak.hud, 16), { x: 36, y: 13, width: PLAYER_BAR.width - 36 }),
    picture(barFill('#f2c14a', 12), { name: 'bar', x: 38, y: 15, width: PLAYER_BAR.width - 40 }),
    ...['shadeTF', 'nameTF'].map((name, i) =>
      text('', {
        name,
        index: 3 + i,
        x: -92 - i * 2,
        y: 5 - i * 2,
        width: 120,
        height: 34,
        ...whiteTextOn(peak.hud, 26),
        color: i ? '#ffe9a8' : '#0d1f1f',
      }),
    ),
  ],
});

const playerBars = {
  life: (index: number) => place(hpBarWithPortrait, { name: 'hpBar', index, x: PLAYER_BAR.x, y: 22 }),
  mana: (index: number) =>
    place(hpBar('ManaXX', peak, PLAYER_BAR.width, 22, 'mp'), {
      name: 'manaBar',
      index,
      x: PLAYER_BAR.x,
      y: 54,
    }),
  exp: (index: number) => place(experienceBar, { name: 'expBar', index, x: PLAYER_BAR.x, y: 92 }),
};

// ---- Buttons

const SKILL_BUTTON_SIZE = 104;
const skillPages = Object.keys(skillButtonLooks);
const buttonFacesByPage = Object.entries(skillButtonLooks).map(([kind, { color }]) => [
  kind,
  { art: roundButtonFace(color, SKILL_BUTTON_SIZE) },
]);
/** The title shows the remaining cooldown in seconds. The controller "mana" shows whether there is enough mana. */
export const skillButton = button('SkillBtnXX', SKILL_BUTTON_SIZE, SKILL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { mana: ['enough', 'short'], cd: ['ready', 'cooling'], kind: skillPages },
  button: { sound: '' },
  parts: [
    picture(roundButtonFace(skillButtonLooks.s1.color, SKILL_BUTTON_SIZE), {
      pages: { kind: Object.fromEntries(buttonFacesByPage) },
    }),
    picture(roundButtonFace('#7f8f96', SKILL_BUTTON_SIZE), { visibleOn: { mana: ['short'] } }),
    picture(null, {
      name: 'icon',
      x: (SKILL_BUTTON_SIZE - SKILL_ICON_SIZE) / 2,
      y: (SKILL_BUTTON_SIZE - SKILL_ICON_SIZE) / 2 - 3,
      width: SKILL_ICON_SIZE,
      height: SKILL_ICON_SIZE,
      pages: { cd: { cooling: { alpha: 0.3 } }, mana: { short: { alpha: 0.5 } } },
    }),
    text('', {
      name: 'title',
      y: 18,
      width: SKILL_BUTTON_SIZE,
      height: 60,
      ...whiteTextOn(peak.hud, 42),
      visibleOn: { cd: ['cooling'] },
    }),
  ],
});

const handButton = captionedButton('HandXX', '#f2803c', 126, whiteIcon('hand', 76), '');
export const bagButton = captionedButton('OpenBagXX', '#a8693c', 84, icon('noto:backpack', 56), '背包');

const pinnedBottomRight = { pin: ['end', 'end'] } as const;
const placeSkillButton = (
  number: 1 | 2 | 3 | 4 | 5 | 6 | 7,
  index: number,
  x: number,
  y: number,
  size = SKILL_BUTTON_SIZE,
) =>
  place(skillButton, {
    name: `skill${number}`,
    index,
    x,
    y,
    scaleX: size / SKILL_BUTTON_SIZE,
    scaleY: size / SKILL_BUTTON_SIZE,
    icon: skillButtonLooks[`s${number}`].sign,
    initialPages: { kind: `s${number}` },
    visibleOn: { place: ['battle'] },
    ...pinnedBottomRight,
  });

/** Shows the player what to do next. */
const hintPanel = topHint('HintXX', peak, 480, { x: 390, y: 72 });
const onlyInBattle = { visibleOn: { place: ['battle'] } } as const;

/** The controls of the battles and of the map with the doors. The page "battle" has additional ones. */
export const outdoorControls = component('GameUIXX', 1280, 720, {
  clickThrough: true,
  controllers: { place: ['battle', 'world'] },
  parts: [
    place(joystickArea, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    playerBars.exp(1),
    place(hudButton('WorldHomeXX', peak, 'home', 64), {
      ...pauseButtonPlacement,
      name: 'homeBtn',
      index: 2,
      visibleOn: { place: ['world'] },
    }),
    // Close to the edge, so that the buttons don't hide a player in the corner of the map.
    placeSkillButton(7, 3, 1190, 452),
    placeSkillButton(2, 4, 1022, 650),
    placeSkillButton(3, 5, 1056, 524),
    placeSkillButton(4, 6, 1074, 402, 92),
    placeSkillButton(1, 7, 1178, 610, 148),
    placeSkillButton(5, 8, 1194, 334, 92),
    { ...placeSkillButton(6, 9, 770, 656), visible: false },
    playerBars.life(10),
    playerBars.mana(11),
    // On the map with the doors, this button has the same position as at home. In a battle, the skill buttons are
    // there.
    place(handButton, {
      name: 'handBtn',
      index: 12,
      x: 1196,
      y: 208,
      visible: false,
      pages: { place: { world: { x: 1170, y: 596 } } },
      ...pinnedBottomRight,
    }),
    place(bagButton, { name: 'bagBtn', index: 13, x: 1220, y: 70, ...onlyInBattle, ...pinnedRight }),
    picture(counterBackground(peak, 48), {
      index: 14,
      x: 530,
      y: 18,
      width: 220,
      ...onlyInBattle,
      ...pinnedCenter,
    }),
    text('', {
      name: 'enemyNum',
      index: 15,
      x: 628,
      y: 18,
      width: 108,
      height: 48,
      ...whiteTextOn(peak.hud, 30),
      ...onlyInBattle,
      ...pinnedCenter,
    }),
    text('妖兽', {
      x: 542,
      y: 18,
      width: 90,
      height: 48,
      ...whiteTextOn(peak.hud, 26),
      color: '#ffd9a0',
      ...onlyInBattle,
      ...pinnedCenter,
    }),
    hintPanel,
    place(pointingHand('BattleHandXX'), { name: 'pointer', visible: false }),
  ],
});

export const homeControls = component('HomeUIXX', 1280, 720, {
  id: 'c06z6',
  clickThrough: true,
  controllers: { c1: ['0', '1'] },
  parts: [
    place(joystickArea, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    place(hudButton('HomePauseXX', peak, 'pause', 64), { ...pauseButtonPlacement, index: 1, visible: false }),
    place(handButton, { name: 'handBtn', index: 2, x: 1170, y: 596, visible: false, ...pinnedBottomRight }),
    playerBars.life(3),
    playerBars.mana(4),
    playerBars.exp(5),
    hintPanel,
  ],
});

/** A sign with the name and a short description of a place. `x` is its middle. */
export const doorSign = (x: number, y: number, name: string, description: string): PartSource[] => [
  cover(hudPanel(peak), x - 120, y, 240, 76),
  text(name, { x: x - 112, y: y + 2, width: 224, height: 42, ...whiteTextOn(peak.hud, 30) }),
  text(description, {
    x: x - 112,
    y: y + 41,
    width: 224,
    height: 30,
    ...whiteTextOn(peak.hud, 22),
    color: '#ffe9a8',
  }),
];
