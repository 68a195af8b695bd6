/*
 * Builds the game window: a backdrop, an empty layer for the level and, on top, the controls and
 * displays. Small functions each make one part, and `hud` places them on a screen of 1280 by 720,
 * pinned to edges or the centre. Parts that change during play have names, such as `runner` or
 * `tf`, or controller pages, so renaming them here breaks whatever looks them up. The palette,
 * pictures and task text come from the caller, so several games can share the layout.
 */
import type { Art, Color, ComponentSource, Palette, UiIconName } from '#kit';
import {
  barTrack,
  button,
  component,
  counterBackground,
  cover,
  hudButton,
  icon,
  mix,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  place,
  pointingHand,
  roundButton,
  roundButtonFace,
  shape,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';

/**
 * The default height of the lower buttons. One that needs another height has to set `y` after the
 * spread, as the jump button does with 616, or this value wins.
 */
const nearBottom = { y: 632 } as const;
const pinnedBottomLeft = { ...nearBottom, pin: ['start', 'end'] } as const;
const pinnedBottomRight = { ...nearBottom, pin: ['end', 'end'] } as const;

/** A round button without a sound, because players hold it down. */
const holdButton = (name: string, color: Color, size: number, iconName: UiIconName): ComponentSource => ({
  ...roundButton(name, color, size, uiIcon(iconName, size * 0.6)),
  button: { sound: '' },
});

/** The button that returns the player to their checkpoint. It is grey if they have none. */
const checkpointButton = (palette: Palette): ComponentSource => {
  // The anchor is the middle of the button, so placed at x 1030 and y 650 it covers 984 to 1076
  // and 604 to 696, which is still on the screen.
  const size = 92;
  // Half the icon size of 54 is 27, which centres the flag horizontally at x 19. The 30 lifts it 3
  // pixels above the middle, to y 16.
  const flag = { x: size / 2 - 27, y: size / 2 - 30 };
  return button('btn1', size, size, {
    anchor: [0.5, 0.5],
    controllers: { c1: ['none', 'has'] },
    parts: [
      picture(roundButtonFace(mix(palette.hud, '#8a96a8', 0.5), size), {
        pages: { c1: { has: { art: roundButtonFace('#35b45f', size) } } },
      }),
      picture(uiIcon('flag', 54), { ...flag, alpha: 0.7, pages: { c1: { has: { alpha: 1 } } } }),
    ],
  });
};

/**
 * The track covers y 16 to 40, so its middle is 28. Both face pictures use that 28 as a plain
 * number and have to be changed together with this.
 */
const PROGRESS_BAR = { width: 420, height: 24, y: 16 } as const;

/** Shows the positions of the player and the hunter in the level. */
const progressBar = (runner: Art, hunter: Art): ComponentSource =>
  component('WayBar', PROGRESS_BAR.width, 56, {
    parts: [
      cover(
        barTrack('#2b3350', PROGRESS_BAR.height),
        0,
        PROGRESS_BAR.y,
        PROGRESS_BAR.width,
        PROGRESS_BAR.height,
      ),
      picture(icon('noto:chequered-flag', 46), { x: PROGRESS_BAR.width - 22, y: 0 }),
      picture(hunter, { name: 'hunter', y: 28 }),
      picture(runner, { name: 'runner', y: 28 }),
    ],
  });

/** A small panel with an icon. It shows the number of the level or of rescued people. */
const counterPanel = (palette: Palette, iconArt: Art, id?: string): ComponentSource =>
  component('BarPanel', 170, 56, {
    id,
    parts: [
      picture(counterBackground(palette, 44), { x: 6, y: 6, width: 164 }),
      text('', { name: 'tf', x: 58, y: 6, width: 100, height: 44, ...whiteTextOn(palette.hud, 26) }),
      picture(iconArt, { name: 'icon', width: 56, height: 56 }),
    ],
  });

/** A title with the player's task, shown when a level begins. */
const levelTitle = (palette: Palette, task: string, id?: string): ComponentSource =>
  component('TransitionPanel', 1280, 150, {
    id,
    clickThrough: true,
    parts: [
      shape('none', {}),
      shape('rect', {
        name: 'ground',
        color: palette.hud,
        x: -400,
        width: 2080,
        height: 110,
        y: 20,
        alpha: 0,
      }),
      text('', { name: 'title', x: 340, y: 24, width: 600, height: 60, ...whiteTextOn(palette.main, 46) }),
      text(task, { name: 'task', x: 340, y: 84, width: 600, height: 40, ...whiteTextOn(palette.hud, 26) }),
      picture(uiIcon('forward', 60), { name: 'arrow', x: 900, y: 44 }),
    ],
    transitions: {
      start: {
        steps: [
          { part: 'ground', from: { alpha: 0 }, to: { alpha: 0.55 }, ms: 250 },
          ...['title', 'task', 'arrow'].map((part) => ({
            part,
            from: { alpha: 0 },
            to: { alpha: 1 },
            ms: 250,
          })),
          { part: 'arrow', at: 250, from: { x: 900 }, to: { x: 960 }, ms: 1400 },
          ...['ground', 'title', 'task', 'arrow'].map((part) => ({
            part,
            at: 1700,
            to: { alpha: 0 },
            ms: 350,
          })),
        ],
      },
    },
  });

interface HudSource {
  readonly palette: Palette;
  readonly backdrop: ComponentSource;
  /** The player's face in a ring. */
  readonly runnerFace: Art;
  readonly hunterFace: Art;
  readonly task: string;
  readonly counterIcon: Art;
  /**
   * Optional fixed ids for the two panels. An id left out reaches the component as undefined.
   */
  readonly ids: { readonly BarPanel?: string; readonly TransitionPanel?: string };
}

export function hud(source: HudSource) {
  const { palette, ids } = source;
  // The counter, the title and the checkpoint button are each built once, because the same object
  // is both placed in `GameUI` and returned under its own name.
  const counter = counterPanel(palette, source.counterIcon, ids.BarPanel);
  // Its `start` transition fades the parts in within 250 ms and slides the arrow by 60 pixels
  // until 1650 ms. The fade-out begins at 1700 ms, after the arrow has stopped, and ends at 2050
  // ms.
  const titlePanel = levelTitle(palette, source.task, ids.TransitionPanel);
  const checkpointButtonSource = checkpointButton(palette);
  const GameUI = component('GameUI', 1280, 720, {
    clickThrough: true,
    parts: [
      place(hudButton('PauseButton', palette, 'pause', 64), { index: 0, ...pauseButtonPlacement }),
      place(holdButton('JumpButton', palette.primaryButton, 152, 'up'), {
        name: 'jumpBtn',
        x: 1176,
        ...pinnedBottomRight,
        y: 616,
      }),
      place(holdButton('LeftButton', palette.secondary, 124, 'left'), {
        name: 'leftBtn',
        x: 92,
        ...pinnedBottomLeft,
      }),
      place(holdButton('RightButton', palette.secondary, 124, 'right'), {
        name: 'rightBtn',
        x: 236,
        ...pinnedBottomLeft,
      }),
      place(checkpointButtonSource, { name: 'saveBtn', x: 1030, ...pinnedBottomRight, y: 650 }),
      place(progressBar(source.runnerFace, source.hunterFace), {
        name: 'way',
        x: 430,
        y: 18,
        ...pinnedCenter,
      }),
      place(counter, { name: 'bar', x: 22, y: 18 }),
      place(titlePanel, { name: 'start', y: 190, ...pinnedCenter, touchable: false }),
      place(pointingHand('RunHand', '按住'), { name: 'hand', visible: false }),
    ],
  });
  // The indexes fix the order of backdrop, level and controls. The backdrop and the controls
  // stretch with the window, while the level layer keeps its size.
  const GameWnd = component('GameWnd', 1280, 720, {
    parts: [
      place(source.backdrop, {
        name: 'backdrop',
        index: 0,
        width: 1280,
        height: 720,
        pin: ['stretch', 'stretch'],
      }),
      place(component('LevelRoot', 1280, 720, { clickThrough: true, parts: [] }), { name: 'map', index: 1 }),
      place(GameUI, { name: 'gameUI', index: 2, pin: ['stretch', 'stretch'] }),
    ],
  });
  // Each key equals the name given to the component itself. Keep the two the same when renaming
  // one.
  return { GameWnd, GameUI, BarPanel: counter, TransitionPanel: titlePanel, btn1: checkpointButtonSource };
}
