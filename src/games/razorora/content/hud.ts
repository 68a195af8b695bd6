import type { Color } from '#kit';
import {
  arrowMarker,
  art,
  button,
  coinPill,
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
import { ring } from './palette.ts';
import { skillIcons } from './skills.ts';

export const CoinLabel = coinPill('CoinLabel', ring, 200);
export const Joystick = joystick('Joystick', ring);

const LIFE = { width: 300, height: 34 } as const;

/** The player's life, beside his face. */
export const HpBar = progressBar('HpBar', LIFE.width, LIFE.height, {
  titleFormat: 'both',
  parts: [
    cover(hudPanel(ring), -70, -12, LIFE.width + 84, LIFE.height + 24),
    ...hpBar('Life', ring, LIFE.width, LIFE.height).parts,
    picture(null, { name: 'head', index: 4, x: -76, y: -19, width: 72, height: 72 }),
  ],
});

/** That of the enemy, at the other end of the screen: it runs out towards his face. */
const FoeBar = progressBar('FoeBar', LIFE.width, LIFE.height, {
  titleFormat: 'both',
  parts: [
    cover(hudPanel(ring), -14, -12, LIFE.width + 84, LIFE.height + 24),
    ...hpBar('FoeLife', ring, LIFE.width, LIFE.height, 'enemy').parts.map((part) =>
      part.name === 'bar' ? { ...part, x: LIFE.width - (part.x ?? 0), anchor: [1, 0] as const } : part,
    ),
    picture(null, { name: 'head', x: LIFE.width + 76, y: -19, width: 72, height: 72, scaleX: -1 }),
  ],
});

const FACE = 100;
const veil = (color: Color) => art(FACE, FACE, disc(FACE / 2, FACE / 2 - 2, FACE / 2 - 2, color));

/** Cools down under a veil that runs out like a clock. */
export const SkillBtn = button('SkillBtn', FACE, FACE, {
  anchor: [0.5, 0.5],
  controllers: { cd: ['ready', 'cooling'] },
  parts: [
    picture(skillIcons.skFist, { name: 'icon', width: FACE, height: FACE, pin: ['stretch', 'stretch'] }),
    picture(veil('#1c1026'), {
      name: 'cdMask',
      index: 1,
      alpha: 0.62,
      width: FACE,
      height: FACE,
      fill: 'counterclockwise',
      pin: ['stretch', 'stretch'],
      visibleOn: { cd: ['cooling'] },
    }),
    text('', {
      name: 'title',
      width: FACE,
      height: FACE - 4,
      pin: ['stretch', 'stretch'],
      ...whiteTextOn('#1c1026', 40),
      visibleOn: { cd: ['cooling'] },
    }),
  ],
});

/** At the edge of the screen: there, out of sight, is whom you fight. */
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
 * The blow lies under the thumb, the others above it; middles and sizes. Whoever fights to the right of the player is
 * seen from head to foot: what lies farther to the left lies beneath the floor.
 */
const skills = [
  [1186, 596, 146],
  [1124, 470, 96],
  [1226, 470, 96],
  [1124, 368, 96],
  [1226, 368, 96],
] as const;
const atThumb = { pin: ['end', 'end'] } as const;

export const GameUI = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(Joystick, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    place(hudButton('PauseButton', ring, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    ...skills.map(([x, y, size], i) =>
      place(SkillBtn, { name: `skillBtn${i}`, index: 2 + i, x, y, width: size, height: size, ...atThumb }),
    ),
    place(roundButton('JumpButton', '#3fae6a', 96, uiIcon('up', 62)), {
      name: 'jumpBtn',
      index: 7,
      x: 1056,
      y: 668,
      ...atThumb,
    }),
    place(roundButton('RollButton', ring.secondary, 88, uiIcon('again', 54)), {
      name: 'rollBtn',
      index: 8,
      x: 950,
      y: 672,
      ...atThumb,
    }),
    place(HpBar, { name: 'hpBar', index: 9, x: 92, y: 30 }),
    place(FoeBar, { name: 'foeBar', x: 796, y: 30, pin: ['end', 'start'] }),
    place(FoeMark, { name: 'foe', y: 236, visible: false, touchable: false }),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});
