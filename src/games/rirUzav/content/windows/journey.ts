/*
 * Builds the windows for choosing a map, for showing a caught fish and for the pause. The parts
 * are plain data, put together once when the module loads: each shore look except the last becomes
 * a small picture with a key such as "dt1". Parts with a name and an empty text or a null picture
 * are slots that start blank, and pages such as "advised" switch what a card shows. Names also tie
 * the parts to the transitions, so a part has to be renamed in both places.
 */
import type { Art, ComponentSource, PartSource } from '#kit';
import {
  art,
  box,
  button,
  clipped,
  colorPanel,
  component,
  cover,
  darker,
  darkText,
  fineline,
  groundTile,
  lighter,
  line,
  list,
  path,
  pauseWindow,
  picture,
  pinToCenter,
  place,
  popIn,
  rays,
  scaled,
  scaledAt,
  spin,
  text,
  times,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { MAIN_BUTTON, roundButtonWithCaption } from '../hud/buttons.ts';
import type { ShoreLook } from '../maps/shoreLooks.ts';
import { shoreLooks } from '../maps/shoreLooks.ts';
import { parkedCar } from '../maps/stands.ts';
import { jade as p } from '../palette.ts';
import { restingAnglerScene, windowBackdrop } from './frames.ts';

// ---- Choosing a map

const MAP_PICTURE_SIZE = { width: 236, height: 150 } as const;
/** The pictures are small, so a lower resolution is enough. */
const MAP_PICTURE_SCALE = 0.75;
/** Draws a small map: land, shore and water from above. */
function mapPicture({ palette, ground, waterColor, edgeTrees, obstacles }: ShoreLook, id: number): Art {
  // The id also becomes part of the clip name below, so each map's clip has its own name.
  const tile = groundTile(palette, ground, id).svg;
  // Later shapes cover earlier ones, so the order matters: ground, water, deep water, shore line,
  // waves, trees. The ground is four half-size tiles in steps of 80, as the water covers the right
  // side from about x = 132. The deep water is the same curve moved 44 to the right. The shapes
  // run past the edges and the rounded box cuts them off. A look needs at least two edge trees and
  // one obstacle, otherwise reading their svg throws while the module loads.
  const mapArt = art(
    MAP_PICTURE_SIZE.width,
    MAP_PICTURE_SIZE.height,
    clipped(
      `place${id}`,
      box(0, 0, MAP_PICTURE_SIZE.width, MAP_PICTURE_SIZE.height, 14, '#ffffff'),
      times(4, (i) => scaledAt((i % 2) * 80, Math.floor(i / 2) * 80, 0.5, tile)) +
        path(`M132 -10 Q150 40 134 76 T136 170 H250 V-10z`, waterColor) +
        path(`M176 -10 Q194 40 178 76 T180 170 H250 V-10z`, darker(waterColor, 0.18)) +
        line('M132 -10 Q150 40 134 76 T136 170', lighter(waterColor, 0.7), 6) +
        times(3, (i) =>
          line(`M${156 + i * 16} ${34 + i * 38} q8 -6 16 0 t16 0`, lighter(waterColor, 0.45), 3.5),
        ) +
        scaledAt(34, 62, 0.34, edgeTrees[0]!.svg) +
        scaledAt(88, 70, 0.3, edgeTrees[1]!.svg) +
        scaledAt(54, 128, 0.5, obstacles[0]!.svg) +
        scaledAt(104, 134, 0.32, edgeTrees[0]!.svg),
    ) + box(2, 2, MAP_PICTURE_SIZE.width - 4, MAP_PICTURE_SIZE.height - 4, 14, 'none', fineline),
  );
  // At 0.75 the art measures 177 by 112.5, while the icon slot of the card still has the full 236
  // by 150.
  return scaled(MAP_PICTURE_SCALE, mapArt);
}

/** "dt1" and so on. The last map has no picture, because the car doesn't go there. */
export const mapPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  shoreLooks.slice(0, -1).map((each, i) => [`dt${i + 1}`, mapPicture(each, i + 1)]),
);

/**
 * The picture plus a margin of 8 on both sides gives the width: 8 + 236 + 8 = 252. The title ends
 * at 164 + 44 = 208, which leaves 8 below it.
 */
const CARD_SIZE = { width: 252, height: 216 } as const;
/**
 * Both tags lie in the same corner, which works because they belong to different pages: "yes"
 * shows the recommendation, "beyond" shows that the fish are too strong and fades the picture to
 * half, and "no" shows neither.
 */
export const MapItem = button('MapItem', CARD_SIZE.width, CARD_SIZE.height, {
  controllers: { advised: ['no', 'yes', 'beyond'] },
  parts: [
    cover(colorPanel('#fffef4', p.roundness), 0, 0, CARD_SIZE.width, CARD_SIZE.height),
    picture(null, {
      name: 'icon',
      x: 8,
      y: 8,
      ...MAP_PICTURE_SIZE,
      pages: { advised: { beyond: { alpha: 0.5 } } },
    }),
    text('', { name: 'title', x: 8, y: 164, width: MAP_PICTURE_SIZE.width, height: 44, ...darkText(p, 28) }),
    text('去这里', {
      name: 'mark',
      x: 20,
      y: 12,
      width: 110,
      height: 40,
      ...whiteTextOn(p.primaryButton, 28),
      visibleOn: { advised: ['yes'] },
    }),
    text('鱼太强', {
      x: 20,
      y: 12,
      width: 110,
      height: 40,
      ...whiteTextOn('#a8321f', 28),
      visibleOn: { advised: ['beyond'] },
    }),
  ],
});

const mapWindowFrame = {
  title: '开车去哪里',
  x: 90,
  y: 90,
  width: 1100,
  height: 590,
  backdrop: windowBackdrop,
} as const;
/** The player chooses the map to which they drive. */
export const CarWnd = component('CarWnd', 1280, 720, {
  parts: pinToCenter([
    {
      // A picture of the car fills the free space after the last map in the list.
      ...windowBackground('CarGround', p, mapWindowFrame, [picture(parkedCar, { x: 1040, y: 560 })]),
      name: 'bg',
    },
    list(MapItem, {
      name: 'list',
      index: 1,
      x: 116,
      y: 162,
      width: 1050,
      height: 480,
      layout: 'flow',
      gap: 14,
      lineGap: 24,
      select: 'none',
    }),
    windowCloseButton(mapWindowFrame, { index: 2 }),
  ]),
});

// ---- The caught fish

const goldenRays = rays(200, '#ffe27a');
/**
 * Holds the name "bg" and index 0 without drawing a panel. It is as large as the window, so it is
 * set to let clicks through.
 */
const emptyBackground: PartSource = place(
  component('CatchGround', 1280, 720, { clickThrough: true, parts: [] }),
  {
    name: 'bg',
    index: 0,
  },
);
/**
 * The rays and the fish share the center (640, 310), so the rays turn around the fish. The fish
 * picture ends at y = 310 + 120 = 430, just above the name at 450.
 */
export const RewardWnd: ComponentSource = component('RewardWnd', 1280, 720, {
  parts: pinToCenter([
    emptyBackground,
    picture(goldenRays, {
      name: 'shine',
      index: 1,
      x: 640,
      y: 310,
      anchor: [0.5, 0.5],
      width: 620,
      height: 620,
    }),
    text('钓到了！', { index: 2, x: 440, y: 96, width: 400, height: 80, ...whiteTextOn(p.main, 56) }),
    picture(null, { name: 'icon', index: 3, x: 640, y: 310, width: 360, height: 240, anchor: [0.5, 0.5] }),
    // At the same position as the reel button, so that players don't have to move their thumb.
    place(
      roundButtonWithCaption('CatchOk', p.primaryButton, MAIN_BUTTON.size, uiIcon('check', 100), '收下'),
      {
        name: 'okBtn',
        index: 4,
        ...MAIN_BUTTON.placement,
      },
    ),
    text('', { name: 'nameTF', x: 390, y: 450, width: 500, height: 60, ...whiteTextOn(p.hud, 40) }),
    text('', { name: 'priceTF', x: 390, y: 510, width: 500, height: 46, ...whiteTextOn('#8a5a1c', 28) }),
  ]),
  transitions: { t0: popIn('icon'), turn: spin('shine') },
});

// ---- Pause

const basicPauseWindow = pauseWindow('PauseWnd', p, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'closeBtn',
  homeButtonIndex: 1,
  resumeButtonIndex: 2,
  illustration: {
    scene: restingAnglerScene,
    note: '浮漂替你守着，歇好了再来',
  },
});
/**
 * Copies the window and names its first part "bg"; the other parts stay as they are. This relies
 * on the background being the first part.
 */
export const PauseWnd: ComponentSource = {
  ...basicPauseWindow,
  parts: basicPauseWindow.parts.map((part, i) => (i === 0 ? { ...part, name: 'bg' } : part)),
};
