/*
 * Defines two popups of the card shop: a full-screen display of a drawn card, and a smaller offer
 * of a card for a video. In the first, two independent controllers choose the content: `news`
 * changes the title and shows the trophies, while `worth` shows the rays and changes the sentence
 * about the attack. The texts written directly on the parts serve the pages `first` and
 * `stronger`, which have no override. The transitions find their targets by the names `cardIcon`
 * and `rays`, so those names must change in both places.
 */
import {
  celebrationRays,
  component,
  darkText,
  icon,
  picture,
  pinnedCenter,
  pinToCenter,
  place,
  popIn,
  primaryButton,
  pulse,
  ribbonTitle,
  shape,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { arenaPalette } from '../../palette.ts';
import { cardPictures } from '../cards.ts';

/**
 * Used for width and height, so the rays stay square. They are placed at the same point as the
 * card, which is only 192 by 248, and come before it in the parts, so the card lies on top of
 * them.
 */
const RAYS_SIZE_PX = 560;

/** Shows a new card in large size. */
export const cardGetWnd = component('CardGetWnd', 1280, 720, {
  controllers: { news: ['first', 'another', 'last'], worth: ['stronger', 'weaker'] },
  parts: [
    shape('rect', { width: 1280, height: 720, color: '#10201a', alpha: 0.72, pin: ['stretch', 'stretch'] }),
    picture(celebrationRays, {
      name: 'rays',
      x: 640,
      y: 340,
      width: RAYS_SIZE_PX,
      height: RAYS_SIZE_PX,
      ...pinnedCenter,
      visibleOn: { worth: ['stronger'] },
    }),
    picture(cardPictures.card01!, {
      name: 'cardIcon',
      index: 2,
      x: 640,
      y: 340,
      width: 192,
      height: 248,
      anchor: [0.5, 0.5],
      ...pinnedCenter,
    }),
    // This title covers the title of the shop.
    ...pinToCenter(
      ribbonTitle(arenaPalette, '获得新卡！', {
        x: 390,
        y: 84,
        width: 500,
        size: 44,
        pages: { news: { another: { text: '又来一张！' }, last: { text: '50张卡全部集齐！' } } },
      }),
    ),
    ...[440, 840].map((x) =>
      picture(icon('noto:trophy', 150), {
        x: x - 60,
        y: 280,
        width: 120,
        height: 120,
        ...pinnedCenter,
        visibleOn: { news: ['last'] },
      }),
    ),
    text('攻击力 {atk}！回到战斗，点这张卡就能换上', {
      name: 'atkTF',
      x: 240,
      y: 540,
      width: 800,
      height: 44,
      ...whiteTextOn(arenaPalette.hud, 28),
      ...pinnedCenter,
      pages: { worth: { weaker: { text: '攻击力 {atk}，不比手上那张强，先不换' } } },
    }),
    text('点任意处继续', {
      x: 440,
      y: 610,
      width: 400,
      height: 40,
      ...whiteTextOn(arenaPalette.hud, 24),
      alpha: 0.85,
      ...pinnedCenter,
    }),
  ],
  transitions: { anim: popIn('cardIcon', 0), glow: pulse('rays') },
});

/** As high as the shop, so that this title covers the title of the shop. */
const [OFFER_WIDTH, OFFER_HEIGHT] = [600, 552];
/**
 * The frame starts 40 below the top of the component and is 40 lower in height, so its bottom edge
 * still meets the component's: 40 + 512 = 552. Change both values together. The background and the
 * close button both use this frame.
 */
const offerFrame = { title: '金币不够', x: 0, y: 40, width: OFFER_WIDTH, height: OFFER_HEIGHT - 40 };
/** Three of the rare cards, as examples. */
const [SIDE_CARD_SIZE, MIDDLE_CARD_SIZE] = [
  { width: 116, height: 150 },
  { width: 146, height: 189 },
];

/** Offers a rare card for a video if the player has too few coins. */
export const cardVideoOfferWnd = component('CardVideoOfferWnd', OFFER_WIDTH, OFFER_HEIGHT, {
  parts: [
    windowBackground('CardOfferGround', arenaPalette, offerFrame, [
      picture(cardPictures.card38!, { x: 112, y: 168, ...SIDE_CARD_SIZE, angle: -9 }),
      picture(cardPictures.card46!, { x: 374, y: 150, ...SIDE_CARD_SIZE, angle: 9 }),
      picture(cardPictures.card50!, {
        x: (OFFER_WIDTH - MIDDLE_CARD_SIZE.width) / 2,
        y: 122,
        ...MIDDLE_CARD_SIZE,
      }),
    ]),
    text('看完视频，免费得一张稀有卡！', {
      index: 1,
      x: 40,
      y: 346,
      width: OFFER_WIDTH - 80,
      height: 48,
      ...darkText(arenaPalette, 28),
    }),
    place(primaryButton('CardOfferWatch', arenaPalette, 260, 80, uiIcon('video', 44)), {
      name: 'buyBtn',
      index: 2,
      x: (OFFER_WIDTH - 260) / 2,
      y: 424,
      title: '看视频',
    }),
    windowCloseButton(offerFrame, { index: 3 }),
  ],
});
