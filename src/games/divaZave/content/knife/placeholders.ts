/*
 * Builds a set of minimal components from kit parts and collects them in one array. Names, ids and
 * child indices matter more here than looks, because they are what code outside a component can
 * refer to. The buttons, the labels and two of the small components share one on/off controller,
 * and a shared page setting fades their content. The transitions find their targets by part name.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  button,
  coinCounterPill,
  component,
  dangerButton,
  darkText,
  label,
  loadingBar,
  normalButton,
  picture,
  place,
  popIn,
  primaryButton,
  pulse,
  shape,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { openSea as p } from '../palette.ts';

const ON_OFF_CONTROLLER = { c1: ['on', 'off'] };
/**
 * Only the `off` page is listed, so `on` keeps the part's own alpha. The keys must match the
 * controller and page names in `ON_OFF_CONTROLLER`, which the surrounding component has to
 * declare.
 */
const fadedWhenOff = { pages: { c1: { off: { alpha: 0.5 } } } };

/** Names of unused buttons, with the component ids that other code relies on. */
const placeholderButtonIds = {
  Btn1: undefined,
  Btn5: 'th9tqa',
  SpareBtn1: 'nneo2c',
  SpareBtn2: undefined,
  SpareBtn3: undefined,
};

/**
 * Each table entry becomes one button: `Btn5` gets the id 'th9tqa', while `Btn1` passes on
 * `undefined`.
 */
const placeholderButtons = Object.entries(placeholderButtonIds).map(([name, id]) =>
  button(name, 88, 88, {
    id,
    controllers: ON_OFF_CONTROLLER,
    parts: [picture(uiIcon('check', 88, '#3fae5a'), fadedWhenOff)],
  }),
);

/**
 * Both spare labels use this same part object. `popIn('title')` in `SpareLabel2` refers to its
 * name, so the two must change together.
 */
const placeholderTitle = text('', {
  name: 'title',
  width: 180,
  height: 44,
  ...whiteTextOn(p.hud, 26),
  ...fadedWhenOff,
});

/**
 * Both parts are centred by hand: (1280 - 400) / 2 = 440 for the text and (1280 - 500) / 2 = 390
 * for the bar.
 */
const unusedLoadingWindow = component('GameLoadingWnd', 1280, 720, {
  parts: [
    text('起航中…', { x: 440, y: 560, width: 400, height: 50, ...whiteTextOn(p.hud, 34) }),
    place(loadingBar('GameLoadingBar', p, 500), { name: 'bar', index: 2, x: 390, y: 620 }),
  ],
});

/**
 * The child indices 5, 7 and 8 are set explicitly and don't follow from the order of the list. The
 * pulse addresses `startBtn1` by name.
 */
const unusedStartMenu = component('StartMenu', 1280, 720, {
  parts: [
    place(primaryButton('StartButton', p, 260, 84), {
      name: 'startBtn1',
      index: 5,
      x: 510,
      y: 250,
      title: '出海',
    }),
    place(normalButton('StartOther', p, 260, 84), {
      name: 'startBtn3',
      index: 7,
      x: 510,
      y: 360,
      title: '图鉴',
    }),
    place(dangerButton('StartClear', p, 260, 84), {
      name: 'zxBtn',
      index: 8,
      x: 510,
      y: 470,
      title: '清除数据',
    }),
  ],
  transitions: { calls: { ...pulse('startBtn1'), autoplay: 0 } },
});

/** Child indices of the numbered markers on an unused map. They are fixed, although the game doesn't show the map. */
const markerChildIndices = [49, 86, 109, 128, 166, 172, 178, 184, 190, 197, 210, 223, 245, 264, 273];

/**
 * A marker's name is its position in the list, not its child index: the third one is called '2',
 * has index 109 and is at x = 280. Inserting an index in the middle would rename all markers after
 * it.
 */
const unusedMarkerMap = component('MarkerMap', 2090, 720, {
  parts: markerChildIndices.map(
    (index, i): PartSource => shape('none', { name: `${i}`, index, x: i * 140, y: 360 }),
  ),
});

/** Components that the package has to contain. The game doesn't show them. */
export const placeholders: readonly ComponentSource[] = [
  ...placeholderButtons,
  label('SpareLabel1', 180, 44, { id: 'th9tq3', controllers: ON_OFF_CONTROLLER, parts: [placeholderTitle] }),
  label('SpareLabel2', 180, 44, {
    controllers: ON_OFF_CONTROLLER,
    parts: [placeholderTitle],
    transitions: { pops: { ...popIn('title'), autoplay: 0 } },
  }),
  component('SpareComp1', 88, 88, {
    controllers: ON_OFF_CONTROLLER,
    parts: [picture(uiIcon('star', 88), { name: 'star', ...fadedWhenOff })],
    transitions: { t0: { ...pulse('star'), autoplay: 0 } },
  }),
  component('CoinIcon', 196, 56, {
    controllers: ON_OFF_CONTROLLER,
    parts: [place(coinCounterPill('CoinLabel', p, 196), { name: 'icon' })],
  }),
  component('AllNumComp', 300, 60, {
    parts: [
      text('0', { name: 'allNum', index: 5, width: 300, height: 60, ...darkText(p, 34) }),
      ...[7, 9].map((index) => shape('none', { index })),
    ],
  }),
  unusedLoadingWindow,
  unusedStartMenu,
  unusedMarkerMap,
];
