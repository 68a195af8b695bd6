import type { Color } from '#kit';
import {
  arrowMarker,
  art,
  button,
  coinCounterPill,
  component,
  cover,
  disc,
  hpBar,
  hudButton,
  hudPanel,
  joystick,
  pauseButtonPlacement,
  picture,
  place,
  pointingHand,
  progressBar,
  pulse,
  roundButton,
  text,
  turned,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { palette } from './palette.ts';
import { skillIcons } from './skills.ts';

export const CoinLabel = coinCounterPill('CoinLabel', palette, 200);
export const Joystick = joystick('Joystick', palette, 'sideways');

const HP_BAR_SIZE = { width: 300, height: 34 } as const;

/** The player's hit points and portrait. */
export const HpBar = progressBar('HpBar', HP_BAR_SIZE.width, HP_BAR_SIZE.height, {
  titleFormat: 'both',
  parts: [
    cover(hudPanel(palette), -70, -12, HP_BAR_SIZE.width + 84, HP_BAR_SIZE.height + 24),
    ...hpBar('Life', palette, HP_BAR_SIZE.width, HP_BAR_SIZE.height).parts,
    picture(null, { name: 'head', index: 4, x: -76, y: -19, width: 72, height: 72 }),
  ],
});

/** The enemy's hit points and portrait, mirrored, at the right edge of the screen. */
const FoeBar = progressBar('FoeBar', HP_BAR_SIZE.width, HP_BAR_SIZE.height, {
  titleFormat: 'both',
  parts: [
    cover(hudPanel(palette), -14, -12, HP_BAR_SIZE.width + 84, HP_BAR_SIZE.height + 24),
    ...hpBar('FoeLife', palette, HP_BAR_SIZE.width, HP_BAR_SIZE.height, 'enemy').parts.map((part) =>
      part.name === 'bar' ? { ...part, x: HP_BAR_SIZE.width - (part.x ?? 0), anchor: [1, 0] as const } : part,
    ),
    picture(null, { name: 'head', x: HP_BAR_SIZE.width + 76, y: -19, width: 72, height: 72, scaleX: -1 }),
  ],
});

const SKILL_BUTTON_SIZE = 100;
const cooldownCover = (color: Color) =>
  art(
    SKILL_BUTTON_SIZE,
    SKILL_BUTTON_SIZE,
    disc(SKILL_BUTTON_SIZE / 2, SKILL_BUTTON_SIZE / 2 - 2, SKILL_BUTTON_SIZE / 2 - 2, color),
  );

/** A button for a skill. During the cooldown, a dark cover shrinks around it like the hand of a clock. */
export const SkillBtn = button('SkillBtn', SKILL_BUTTON_SIZE, SKILL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { cd: ['ready', 'cooling'] },
  parts: [
    picture(skillIcons.skFist, {
      name: 'icon',
      width: SKILL_BUTTON_SIZE,
      height: SKILL_BUTTON_SIZE,
      pin: ['stretch', 'stretch'],
    }),
    picture(cooldownCover('#1c1026'), {
      name: 'cdMask',
      index: 1,
      alpha: 0.62,
      width: SKILL_BUTTON_SIZE,
      height: SKILL_BUTTON_SIZE,
      fill: 'counterclockwise',
      pin: ['stretch', 'stretch'],
      visibleOn: { cd: ['cooling'] },
    }),
    text('', {
      name: 'title',
      width: SKILL_BUTTON_SIZE,
      height: SKILL_BUTTON_SIZE - 4,
      pin: ['stretch', 'stretch'],
      ...whiteTextOn('#1c1026', 40),
      visibleOn: { cd: ['cooling'] },
    }),
  ],
});

/** A marker at the edge of the screen. While the enemy is outside the screen, the marker points to them. */
const FoeMark = component('FoeMark', 84, 84, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { side: ['right', 'left'] },
  parts: [
    picture(turned(-90, arrowMarker('#ff5a3c', 60)), {
      name: 'arrow',
      x: 92,
      y: 42,
      pages: { side: { left: { x: -8, scaleX: -1 } } },
    }),
    picture(null, { name: 'head', width: 84, height: 84 }),
  ],
  transitions: { beckons: pulse('head', 1.06, 420) },
});

/**
 * Center and size of each skill button, as `[x, y, size]`. The first skill is the easiest to reach. All of these
 * buttons are close to the right edge. The buttons for jumping and rolling are further left, but below the floor. So no
 * button covers a fighter to the right of the player.
 */
const skillButtonPlacements = [
  [1186, 596, 146],
  [1124, 470, 96],
  [1226, 470, 96],
  [1124, 368, 96],
  [1226, 368, 96],
] as const;
const pinnedBottomRight = { pin: ['end', 'end'] } as const;

export const GameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(Joystick, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', palette, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    ...skillButtonPlacements.map(([x, y, size], i) =>
      place(SkillBtn, {
        name: `skillBtn${i}`,
        index: 2 + i,
        x,
        y,
        width: size,
        height: size,
        ...pinnedBottomRight,
      }),
    ),
    place(roundButton('JumpButton', '#3fae6a', 96, uiIcon('up', 62)), {
      name: 'jumpBtn',
      index: 7,
      x: 1056,
      y: 668,
      ...pinnedBottomRight,
    }),
    place(roundButton('RollButton', palette.secondary, 88, uiIcon('again', 54)), {
      name: 'rollBtn',
      index: 8,
      x: 950,
      y: 672,
      ...pinnedBottomRight,
    }),
    place(HpBar, { name: 'hpBar', index: 9, x: 92, y: 30 }),
    place(FoeBar, { name: 'foeBar', x: 796, y: 30, pin: ['end', 'start'] }),
    place(FoeMark, { name: 'foe', y: 236, visible: false, touchable: false }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});
