/*
 * Builds the two full-screen boards on which the player makes strokes, one for cutting and one for
 * cleaning. Both are assembled from the same pieces: table, progress bar with text, stroke and
 * effect layers, combo counter and pointing hand. These pieces keep their part names in both
 * windows but not their child indices, which is why some helpers take an index. The buttons with
 * fixed indices come after the stroke layer, so that it doesn't cover them.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  barFill,
  barTrack,
  closeButton,
  component,
  cover,
  hudPanel,
  icon,
  normalButton,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pointingHand,
  primaryButton,
  progressBar,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { openSea as p } from '../../palette.ts';
import { barnacle } from '../cutting/cleaningViews.ts';
import { cuttingTable } from './board.ts';

/**
 * The track and the text use this size too. The fill is inset by 5 px on each side, which makes it
 * 410 by 30.
 */
const [BAR_WIDTH, BAR_HEIGHT] = [420, 40];

/** Shows how many pieces have been cut off. */
const cutBar = progressBar('CutBar', BAR_WIDTH, BAR_HEIGHT, {
  parts: [
    picture(barTrack(p.hud, BAR_HEIGHT), { width: BAR_WIDTH }),
    picture(barFill('#ff8f5c', BAR_HEIGHT - 10), { name: 'bar', x: 5, y: 5, width: BAR_WIDTH - 10 }),
  ],
});

/**
 * The bar and its text are separate parts at the same position, so both must take it from here.
 */
const BAR_POSITION = { x: 110, y: 662 } as const;
/**
 * The index must be higher than that of the part with the bar, or the bar would cover the text. In
 * the cutting window the bar is 3 and the text 4. In the cleaning window the bar is inside
 * `ground`, which starts at the window's origin, so the same coordinates still match.
 */
const progressText = (index: number): PartSource =>
  text('', {
    name: 'fishScale',
    index,
    ...BAR_POSITION,
    width: BAR_WIDTH,
    height: BAR_HEIGHT - 2,
    ...whiteTextOn(p.hud, 26),
  });

/** Number of pieces cut in one stroke, such as "连切 ×12". It grows with the number. */
const comboCounter = component('KnifeCombo', 360, 90, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [text('', { name: 'count', width: 360, height: 90, ...whiteTextOn('#ff6a3c', 58) })],
});

/** The layer that receives the strokes, and above it the one for effects. */
const knifeLayers = (firstIndex: number): PartSource[] => [
  place(component('KnifeArea', 1280, 720, { parts: [] }), {
    name: 'mouseComp',
    index: firstIndex,
    pin: ['stretch', 'stretch'],
  }),
  place(component('KnifeEffects', 1280, 720, { clickThrough: true, parts: [] }), {
    name: 'skComp',
    index: firstIndex + 1,
    pin: ['stretch', 'stretch'],
  }),
];

/**
 * Both parts start hidden and are addressed by name when needed. They have no fixed index and come
 * after the layers and buttons in the lists.
 */
const comboAndHand = (): PartSource[] => [
  place(comboCounter, { name: 'combo', x: 640, y: 146, visible: false, ...pinnedCenter }),
  place(pointingHand('KnifeHand'), { name: 'hand', visible: false }),
];

/**
 * Has neither name nor index yet. The cutting window adds them to a copy of the object. The
 * cleaning window has no close button and is left with `okBtn`.
 */
const cuttingCloseButton = place(closeButton('KnifeClose'), { x: 1226, y: 48, ...pinnedRight });

/**
 * Tells whether anything has been cut or scraped off. The button that ends the work depends on it:
 * in the cutting window, `no` shows a trash can and `yes` a check mark. The page names here must
 * match the keys under `hasCut` in both buttons.
 */
const hasCutController = { hasCut: ['no', 'yes'] };

/** The board on which caught fish are cut into meat. */
const cuttingWnd = component('DivaZaveWnd', 1280, 720, {
  controllers: hasCutController,
  parts: [
    cuttingTable('CuttingTable'),
    cover(hudPanel(p), 22, 12, 300, 60),
    text('', { name: 'name', index: 2, x: 34, y: 14, width: 276, height: 54, ...whiteTextOn(p.hud, 34) }),
    // Not touchable, because giant fish extend below the bar and strokes may start there.
    place(cutBar, { name: 'bar', index: 3, ...BAR_POSITION, touchable: false }),
    progressText(4),
    ...knifeLayers(5),
    { ...cuttingCloseButton, name: 'closeBtn', index: 7 },
    place(normalButton('CuttingNext', p, 190, 66, uiIcon('check', 36)), {
      name: 'nextBtn',
      index: 8,
      x: 1070,
      y: 640,
      pages: {
        hasCut: {
          // The fish is lost.
          no: { text: '不要了', art: icon('game-icons:trash-can', 36, '#ffffff') },
          yes: { text: '切好了', art: uiIcon('check', 36) },
        },
      },
      ...pinnedRight,
    }),
    picture(icon('noto:cut-of-meat', 64), { x: 64, y: 648 }),
    ...comboAndHand(),
  ],
});

/** The board on which a sea monster gets its barnacles scraped off. */
const cleaningWnd = component('CleanFishWnd', 1280, 720, {
  controllers: hasCutController,
  parts: [
    place(
      component('CleaningGround', 1280, 720, {
        parts: [cuttingTable('CleaningTable'), place(cutBar, { name: 'bar', ...BAR_POSITION })],
      }),
      { name: 'ground', pin: ['stretch', 'stretch'] },
    ),
    progressText(1),
    ...knifeLayers(2),
    place(primaryButton('CleaningOk', p, 200, 70, uiIcon('check', 38)), {
      name: 'okBtn',
      index: 4,
      x: 1060,
      y: 638,
      pages: {
        hasCut: {
          no: { text: '不刮了', art: uiIcon('close', 38) },
          yes: { text: '刮好了', art: uiIcon('check', 38) },
        },
      },
      ...pinnedRight,
    }),
    picture(barnacle, { x: 96, y: 682 }),
    ...comboAndHand(),
    place(pointingHand('CleaningHand'), { name: 'okHand', visible: false }),
  ],
});

/**
 * Only whole windows are listed. The bar, the layers and the counter get into the package as parts
 * of them.
 */
export const knifeWnds: readonly ComponentSource[] = [cuttingWnd, cleaningWnd];
