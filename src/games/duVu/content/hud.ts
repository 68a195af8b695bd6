/*
 * Lays out what lies over and under a fight on a 1280 by 720 design area. `gameScreen` is the
 * root: it puts `gameLayers` at the back, stretches `fightControls` over it and adds three small
 * buttons in a row. The controls are built from the parts in `bars.ts` and `buttons.ts`, each
 * placed with a fixed name and index, and pinned to a corner or edge so that it stays there when
 * the screen has another shape. The `mode` controller of `fightControls` decides what shows:
 * `timeTF` is visible only in `arena`.
 */
import {
  component,
  hudButton,
  icon,
  joystick,
  pauseButtonPlacement,
  pinnedCenter,
  place,
  pointingHand,
  privacyButton,
  shape,
  text,
  topHint,
  whiteTextOn,
} from '#kit';
import { coinLabel, levelBar, vitalsBars } from './bars.ts';
import {
  attackButton,
  chargeButton,
  gourdButton,
  smallButton,
  spellButton,
  stanceButton,
} from './buttons.ts';
import { temple } from './palette.ts';

export const joystickControl = joystick('ctrComp', temple);

/**
 * Shared by the buttons at the lower right. It holds nothing but the pin, so spreading it last
 * leaves their name, index and coordinates as they are. `as const` keeps the values as the literal
 * `'end'` instead of widening them to `string`.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;

/** The controls and bars above the map. */
export const fightControls = component('GameUI', 1280, 720, {
  clickThrough: true,
  controllers: { mode: ['map', 'arena'] },
  parts: [
    place(joystickControl, { name: 'ctrl', index: 0, y: 320, pin: ['start', 'end'] }),
    place(hudButton('BackButton', temple, 'home', 64), {
      index: 1,
      ...pauseButtonPlacement,
      name: 'backBtn',
    }),
    place(attackButton, { name: 'atkBtn', index: 2, x: 1172, y: 606, ...pinnedBottomRight }),
    // High enough for its keyboard key, which would otherwise be below the next button.
    place(stanceButton, { name: 'gunBtn', index: 3, x: 1012, y: 472, ...pinnedBottomRight }),
    place(chargeButton, { name: 'gunAtkBtn', index: 4, x: 1002, y: 627, ...pinnedBottomRight }),
    place(smallButton('DashButton', '#3f9ad8', icon('game-icons:sprint', 56, '#ffffff'), '突进'), {
      name: 'tjBtn',
      index: 5,
      x: 1130,
      y: 456,
      ...pinnedBottomRight,
    }),
    place(gourdButton, { name: 'hlBtn', index: 6, x: 1230, y: 456, ...pinnedBottomRight }),
    place(vitalsBars, { name: 'SXComp', index: 7, x: 18, y: 14 }),
    place(levelBar, { name: 'barLv', index: 8, x: 128, y: 134 }),
    place(smallButton('HandButton', '#4faf5a', icon('noto:raised-hand', 60)), {
      name: 'handBtn',
      index: 9,
      x: 800,
      y: 632,
      scaleX: 1.3,
      scaleY: 1.3,
      visible: false,
      ...pinnedBottomRight,
    }),
    place(spellButton, {
      name: 'dsBtn',
      index: 10,
      x: 888,
      y: 556,
      initialPages: { c1: 'stun' },
      ...pinnedBottomRight,
    }),
    place(spellButton, { name: 'langBtn', index: 11, x: 900, y: 446, ...pinnedBottomRight }),
    place(coinLabel, { name: 'coin', index: 12, x: 986, y: 20, pin: ['end', 'start'] }),
    text('', {
      name: 'timeTF',
      index: 13,
      x: 540,
      y: 66,
      width: 200,
      height: 60,
      ...whiteTextOn(temple.main, 48),
      ...pinnedCenter,
      visibleOn: { mode: ['arena'] },
    }),
    topHint('FightHint', temple, 560),
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

/** From back to front: the map, the enemies, the player and the damage numbers. */
export const gameLayers = component('GameLayer', 1280, 720, {
  clickThrough: true,
  parts: ['gameMap', 'gameE', 'gameR', 'numbers'].map((name) =>
    place(component(`${name}Layer`, 1280, 720, { clickThrough: true, parts: [] }), { name }),
  ),
});

/**
 * One number gives both the index of the part and its column. The count starts at 2 because `game`
 * and `gameUI` take 0 and 1, so 2, 3 and 4 land at x 18, 84 and 150. A button with a lower index
 * would start left of the screen edge.
 */
const cornerPlacement = (index: number) => ({ index, x: 18 + (index - 2) * 66, y: 164 });

/** The screen of the game: the map with everything on it, and the controls. */
export const gameScreen = component('HomeWnd', 1280, 720, {
  parts: [
    place(gameLayers, { name: 'game', index: 0 }),
    place(fightControls, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
    place(privacyButton('ysBtnHud', temple), { name: 'ysBtn', ...cornerPlacement(2) }),
    place(hudButton('tableBtnHud', temple, 'star'), { name: 'tableBtn', ...cornerPlacement(3) }),
    place(hudButton('moreBtnHud', temple, 'share'), { name: 'moreBtn', ...cornerPlacement(4) }),
    shape('none', { name: 'startBtn', index: 5, visible: false }),
  ],
  transitions: {
    aircraftMove: { steps: [{ part: 'gameUI', from: { alpha: 0 }, to: { alpha: 1 }, ms: 300 }] },
  },
});
