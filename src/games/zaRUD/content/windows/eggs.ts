/*
 * Describes the window in which eggs are opened and the one that presents the new pet. The nest,
 * the cracks, the hammer and the star are separate parts, so that the t0 transition can play the
 * blows over a nest that otherwise just rocks. Both windows share one background, and PetGotWnd
 * shows the pet with the same PetItem cell as the bag. Transitions address parts by name, so the
 * names and the steps have to change together.
 */
import type { Art, ComponentSource } from '#kit';
import {
  artAt,
  buyButton,
  candyland,
  closeButton,
  component,
  glow,
  groundShadow,
  hitStar,
  icon,
  line,
  normalButton,
  OUTLINE,
  picture,
  pinnedRight,
  pinToCenter,
  place,
  pointingHand,
  primaryButton,
  rays,
  ribbonTitle,
  scaled,
  scaledAt,
  spark,
  spin,
  subtleButton,
  sway,
  uiIcon,
  withRenamedParts,
} from '#kit';
import { nestLayers } from '../eventPointArt.ts';
import { CoinLabel } from '../hud.ts';
import { sweets as p } from '../palette.ts';
import { PetItem } from './pets.ts';

const wideBackground = candyland(p, 4);
const NEST_MIDDLE = { x: 640, y: 400 } as const;
const NEST_SCALE = 3.4;
/**
 * The box and scale for the shadow and the two nest layers. The egg has its own box in eggArt, yet
 * all four are placed at nestPosition, so their origins coincide.
 */
const nestArt = (svg: string): Art => scaled(NEST_SCALE, artAt(-92, -62, 184, 84, svg));
const nestParts = nestLayers(2);
/** The egg in the nest is drawn larger than on the map. */
const eggArt = (svg: string): Art =>
  scaled(NEST_SCALE, artAt(-50, -102, 100, 104, scaledAt(0, -14, 1.4, svg)));
/**
 * With the nest at 340, 190 in the window, this point lies at 640, 520, which is also where the
 * cracks go. Moving one without the other would tear them apart.
 */
const nestPosition = { x: 300, y: 330 } as const;

/** Rocks gently until the player opens it. */
export const EggInNest = component('EggInNest', 600, 380, {
  clickThrough: true,
  parts: [
    picture(nestArt(groundShadow(78, 16)), { index: 0, ...nestPosition }),
    picture(nestArt(nestParts.behind), { name: 'behind', index: 1, ...nestPosition }),
    picture(eggArt(nestParts.egg), { name: 'egg', index: 2, ...nestPosition }),
    picture(nestArt(nestParts.inFront), { name: 'before', index: 3, ...nestPosition }),
    picture(spark(54), { name: 'gleam', index: 4, x: 376, y: 120 }),
  ],
  transitions: { rock: sway('egg', 3, 700) },
});

const CRACKS_PATH = 'M-24 -36 l10 6 8 -10 9 12 10 -9 9 7 M4 -28 l-4 12 8 8 M-14 -30 l-4 10';
/**
 * Runs through eggArt like the egg itself, so the cracks get the same total enlargement of 3.4 *
 * 1.4 = 4.76 and stay on the shell.
 */
const eggCracks = eggArt(line(CRACKS_PATH, OUTLINE, 2));
/**
 * Gives the name c1 to what buyButton calls purse, matching the controller name used in the
 * windows.
 */
const priceButton = withRenamedParts(buyButton('PriceButton', p, 240, 84, icon('noto:coin', 56)), {
  purse: 'c1',
});
/** The controller that shows whether the player can pay has to be the second one. */
export const PriceButton: ComponentSource = {
  ...priceButton,
  controllers: { button: [], ...priceButton.controllers },
};

/**
 * The three buttons in the row span 275 to 1005, with gaps of 40 and 275 left on either side of
 * 1280. The odds button is 70 high instead of 84 and therefore sits at 613, so that its middle is
 * also at 648.
 */
const buttonRow = { y: 606 } as const;
/**
 * The free and the price button occupy the same place, and c1 shows one of them. The close button
 * and the coin label bring their own pin, unlike the parts around them. In t0 the blows land at
 * 180 and 580 ms: the first reveals the cracks, the second sets off the star. From 840 on
 * everything returns to alpha 0, so t0 leaves no trace and can be played again.
 */
export const eggWindow = component('KnockEggWnd', 1280, 720, {
  controllers: { c1: ['free', 'paid'] },
  parts: pinToCenter([
    place(
      component('KnockEggGround', 1280, 720, {
        clickThrough: true,
        parts: [
          picture(wideBackground, { x: -160 }),
          picture(glow(190, '#fff6c8'), { ...NEST_MIDDLE, scaleX: 4, scaleY: 4 }),
          ...ribbonTitle(p, '敲蛋', { x: 470, y: 24, width: 340 }),
        ],
      }),
      { index: 0 },
    ),
    place(EggInNest, { name: 'nest', index: 1, x: NEST_MIDDLE.x - 300, y: NEST_MIDDLE.y - 210 }),
    place(closeButton('KnockEggClose'), { name: 'closeBtn', index: 2, x: 1228, y: 52, ...pinnedRight }),
    place(CoinLabel, { name: 'coin', index: 3, x: 40, y: 30, pin: ['start', 'start'] }),
    place(PriceButton, { name: 'coinBtn', index: 4, x: 275, ...buttonRow, visibleOn: { c1: ['paid'] } }),
    place(normalButton('VideoEgg', p, 240, 84, uiIcon('video', 44)), {
      name: 'videoBtn',
      index: 5,
      x: 555,
      ...buttonRow,
      title: '敲一个',
    }),
    place(primaryButton('FreeEgg', p, 240, 84), {
      name: 'freeBtn',
      index: 6,
      x: 275,
      ...buttonRow,
      title: '免费敲',
      visibleOn: { c1: ['free'] },
    }),
    place(subtleButton('OddsButton', p, 170, 70), {
      name: 'oddsBtn',
      index: 7,
      x: 835,
      y: 613,
      title: '概率',
    }),
    picture(eggCracks, { name: 'cracks', x: NEST_MIDDLE.x, y: NEST_MIDDLE.y + 120, alpha: 0 }),
    picture(icon('noto:hammer', 220), { name: 'hammer', x: 900, y: 400, anchor: [0.85, 0.85], alpha: 0 }),
    picture(hitStar(300, '#fff0a0'), { name: 'star', x: NEST_MIDDLE.x, y: NEST_MIDDLE.y - 50, alpha: 0 }),
    place(pointingHand('EggHand'), { name: 'hand', visible: false }),
  ]),
  transitions: {
    t0: {
      steps: [
        { part: 'hammer', from: { alpha: 1, angle: 40 }, to: { angle: -30 }, ms: 180, ease: 'quadIn' },
        { part: 'cracks', at: 180, to: { alpha: 1 } },
        { part: 'hammer', at: 180, to: { angle: 40 }, ms: 240, ease: 'quadOut' },
        { part: 'hammer', at: 420, to: { angle: -30 }, ms: 160, ease: 'quadIn' },
        {
          part: 'star',
          at: 580,
          from: { alpha: 1, scaleX: 0.3, scaleY: 0.3 },
          to: { scaleX: 2.4, scaleY: 2.4 },
          ms: 260,
        },
        { part: 'star', at: 840, to: { alpha: 0 }, ms: 100 },
        { part: 'hammer', at: 840, to: { alpha: 0 } },
        { part: 'cracks', at: 840, to: { alpha: 0 } },
      ],
    },
  },
});

/** The headline above a new pet. */
export const ResultRibbon = component('ResultRibbon', 420, 90, {
  clickThrough: true,
  controllers: { result: ['pet'] },
  parts: [
    place(
      component('ResultRibbonFace', 420, 90, {
        clickThrough: true,
        parts: ribbonTitle(p, '孵出来了！', { x: 0, y: 0, width: 420 }),
      }),
      { name: 'tag', index: 0 },
    ),
  ],
});

/**
 * t0 plays on its own and brings the cell from scale 0 to 2, the same value the part has at rest.
 * The centred anchor keeps it at 640, 350 meanwhile; at full size it spans y 220 to 480, between
 * the ribbon and the button.
 */
export const PetGotWnd = component('PetGotWnd', 1280, 720, {
  parts: pinToCenter([
    picture(wideBackground, { index: 0, x: -160 }),
    picture(rays(300, '#fff1a8'), { name: 'rays', index: 1, x: 640, y: 340, scaleX: 3, scaleY: 3 }),
    place(ResultRibbon, { index: 2, x: 430, y: 50 }),
    place(PetItem, {
      name: 'petItem',
      index: 3,
      x: 640,
      y: 350,
      anchor: [0.5, 0.5],
      scaleX: 2,
      scaleY: 2,
      touchable: false,
    }),
    place(primaryButton('PetGotOk', p, 260, 86), {
      name: 'okBtn',
      index: 4,
      x: 510,
      y: 580,
      title: '太好了',
    }),
  ]),
  transitions: {
    t0: {
      autoplay: 1,
      steps: [
        { part: 'petItem', to: { scaleX: 0, scaleY: 0 } },
        { part: 'petItem', to: { scaleX: 2, scaleY: 2 }, ms: 420, ease: 'backOut' },
      ],
    },
    turn: spin('rays'),
  },
});
