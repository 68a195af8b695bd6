/*
 * Builds the screen of a fishing trip from two layers. `lakeScene` is the wide world with lake,
 * boat, fish and waves, and `tripControls` holds the buttons and labels in a 1280 x 720 layout.
 * `tripScreen` places them side by side in the tree, so moving the scene leaves the controls where
 * they are. Pictures without art and empty texts are places to be filled under their names while
 * the game runs.
 */
import type { Art } from '#kit';
import {
  art,
  button,
  component,
  counterBackground,
  counterPill,
  cover,
  faded,
  glow,
  hudButton,
  hudPanel,
  icon,
  label,
  line,
  list,
  path,
  pauseButtonPlacement,
  picture,
  pingPong,
  pingPongSteps,
  pinnedCenter,
  place,
  pointingHand,
  popIn,
  roundButton,
  roundButtonFace,
  text,
  uiIcon,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { boatWithLine } from './boat.ts';
import { darkWater } from './darkWater.ts';
import { lakeView } from './lake.ts';
import { ink } from './palette.ts';
import { DARK_WATER_Y, LAKE_AREA, SCENE_HEIGHT, SCENE_WIDTH, WATERLINE } from './sceneLayout.ts';

/** A fish or other catch in the lake. Rare ones glow, so that the player notices them. */
export const fishInLake = label('Fish', 100, 60, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { worth: ['plain', 'rare'] },
  parts: [
    picture(glow(230, '#fff2a8'), {
      name: 'bg',
      index: 0,
      x: 50,
      y: 30,
      pin: ['middle', 'middle'],
      visibleOn: { worth: ['rare'] },
    }),
    picture(null, { name: 'icon', width: 100, height: 60, pin: ['stretch', 'stretch'] }),
  ],
  transitions: { shines: pingPong('bg', { alpha: 0.55 }, { alpha: 1 }, 620) },
});

/**
 * Length of one wave and also the width of its tile. The `flow` transition moves by exactly this
 * distance, so both have to change together.
 */
const WAVE_LENGTH = 160;
/**
 * The curve starts and ends at y 12 after one full wave, so tiles join smoothly. The white line
 * repeats the upper edge of the filled shape; a change to one path has to be made in the other
 * too.
 */
const waveCrest: Art = art(
  WAVE_LENGTH,
  44,
  path(
    `M0 12 q${WAVE_LENGTH / 4} -15 ${WAVE_LENGTH / 2} 0 t${WAVE_LENGTH / 2} 0 V44 H0z`,
    verticalGradient(faded('#a9c6bc', 0.85), faded('#a9c6bc', 0)),
  ) + line(`M0 12 q${WAVE_LENGTH / 4} -15 ${WAVE_LENGTH / 2} 0 t${WAVE_LENGTH / 2} 0`, '#ffffff', 4, 0.85),
);

/**
 * The order of the parts is the order of drawing: dark water lies over boat and fish, and the
 * waves lie over everything. Fish positions count from the corner of `LAKE_AREA`, not from that of
 * the scene. The waves slide from -160 to 0 at constant speed and start again, which can't be seen
 * because the shift is one whole tile. Their additional two wave lengths of width keep the scene
 * covered at both ends of the movement.
 */
export const lakeScene = component('Game', SCENE_WIDTH, SCENE_HEIGHT, {
  clickThrough: true,
  parts: [
    place(lakeView, { name: 'bg', index: 0 }),
    place(boatWithLine, { name: 'ship', index: 1, x: LAKE_AREA.x + LAKE_AREA.width / 2, y: WATERLINE }),
    place(component('FishView', LAKE_AREA.width, LAKE_AREA.height, { clickThrough: true, parts: [] }), {
      name: 'fishView',
      index: 2,
      ...LAKE_AREA,
    }),
    place(darkWater, { name: 'mask', index: 3, y: DARK_WATER_Y }),
    picture(waveCrest, {
      name: 'waves',
      x: -WAVE_LENGTH,
      y: WATERLINE - 4,
      width: SCENE_WIDTH + WAVE_LENGTH * 2,
      tiled: true,
    }),
  ],
  transitions: {
    flow: {
      autoplay: -1,
      steps: [{ part: 'waves', from: { x: -WAVE_LENGTH }, to: { x: 0 }, ms: 4600, ease: 'linear' }],
    },
  },
});

// ---- Controls over the scene

const STEER_BUTTON_SIZE = 136;
/**
 * Placed by its center at 1166, 600, the button reaches to x 1258 and y 692 and so stays inside
 * the 1280 x 720 layout.
 */
const REEL_BUTTON_SIZE = 184;

/**
 * `name` is the name of the component. The name of the placed part, such as "leftBtn", is given
 * separately in `tripControls`.
 */
const steerButton = (name: string, direction: 'left' | 'right') =>
  roundButton(name, ink.secondary, STEER_BUTTON_SIZE, uiIcon(direction, STEER_BUTTON_SIZE * 0.6));

/**
 * The icon covers y 20 to 116 and the title starts at 112, so the title is listed after the icon
 * to be drawn over it.
 */
const reelButton = button('ReelButton', REEL_BUTTON_SIZE, REEL_BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  button: { sound: '' },
  parts: [
    picture(roundButtonFace(ink.primaryButton, REEL_BUTTON_SIZE)),
    picture(icon('noto:hook', 96), { x: REEL_BUTTON_SIZE / 2 - 48, y: 20, width: 96, height: 96 }),
    text('放线', {
      name: 'title',
      y: 112,
      width: REEL_BUTTON_SIZE,
      height: 48,
      ...whiteTextOn(ink.primaryButton, 36),
    }),
  ],
});

/**
 * The background begins at x 6 and is 6 px narrower than the label, so it ends exactly at the
 * right edge. The clock hangs by its center and therefore grows evenly to all sides when it beats.
 */
const TIME_LABEL_SIZE = { width: 196, height: 64 } as const;

/**
 * The game adds digits named "title", because the time changes in every step. The stopwatch beats when time is running
 * out.
 */
const timeLabel = label('TimeLabel', TIME_LABEL_SIZE.width, TIME_LABEL_SIZE.height, {
  anchor: [0.5, 0],
  parts: [
    picture(counterBackground(ink, 52), { x: 6, y: 6, width: TIME_LABEL_SIZE.width - 6 }),
    picture(icon('noto:stopwatch', TIME_LABEL_SIZE.height), {
      name: 'clock',
      x: 32,
      y: 32,
      anchor: [0.5, 0.5],
    }),
  ],
  transitions: {
    beat: { steps: pingPongSteps('clock', { scaleX: 1, scaleY: 1 }, { scaleX: 1.25, scaleY: 1.25 }, 160) },
  },
});

const basketLabel = counterPill('BasketLabel', ink, icon('noto:basket', 56), 150);

/** The icon of a tool that is active on this trip. */
const activeToolIcon = label('ToolSign', 56, 56, {
  parts: [
    picture(roundButtonFace(ink.hud, 56), { alpha: 0.8 }),
    picture(null, { name: 'icon', x: 28, y: 27, width: 38, height: 38, fit: 'contain', anchor: [0.5, 0.5] }),
  ],
  transitions: { pops: popIn('icon') },
});

/**
 * Shared by the hint's background and its text, so that both keep the same place. It ends at x
 * 940, before the reel button begins at 1074.
 */
const HINT_AREA = { x: 380, y: 640, width: 560, height: 60 } as const;

/**
 * The pins tie the parts to edges or to the middle, so they keep their places when the layer is
 * stretched. Background and text of the hint belong to the group "hint", which starts hidden, so
 * showing the group shows both. The tool row doesn't scroll: five icons need 5 * 56 + 4 * 8 = 312
 * of its 320 px, and a sixth would not fit.
 */
export const tripControls = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(hudButton('PauseButton', ink, 'pause', 64), { index: 0, ...pauseButtonPlacement }),
    place(steerButton('SailLeft', 'left'), {
      name: 'leftBtn',
      index: 1,
      x: 96,
      y: 616,
      pin: ['start', 'end'],
    }),
    place(steerButton('SailRight', 'right'), {
      name: 'rightBtn',
      index: 2,
      x: 254,
      y: 616,
      pin: ['start', 'end'],
    }),
    place(reelButton, { name: 'pgBtn', index: 3, x: 1166, y: 600, pin: ['end', 'end'] }),
    place(timeLabel, { name: 'timeLabel', index: 4, x: 640, y: 14, ...pinnedCenter }),
    place(basketLabel, { name: 'basket', x: 22, y: 18 }),
    list(activeToolIcon, {
      name: 'tools',
      x: 22,
      y: 84,
      width: 320,
      height: 56,
      layout: 'row',
      gap: 8,
      scroll: 'none',
      select: 'none',
      touchable: false,
    }),
    cover(hudPanel(ink), HINT_AREA.x, HINT_AREA.y, HINT_AREA.width, HINT_AREA.height, {
      name: 'hintBg',
      pin: ['middle', 'end'],
      group: 'hint',
    }),
    text('', {
      name: 'hintTF',
      ...HINT_AREA,
      pin: ['middle', 'end'],
      group: 'hint',
      ...whiteTextOn(ink.hud, 28),
    }),
    { part: 'group', name: 'hint', visible: false },
    place(pointingHand('Hand'), { name: 'hand', visible: false }),
  ],
});

/**
 * The controls come second, so they lie over the scene. They alone are stretched with the window,
 * while the scene keeps its own size.
 */
export const tripScreen = component('GameWnd', 1280, 720, {
  parts: [
    place(lakeScene, { name: 'game', index: 0 }),
    place(tripControls, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});
