/*
 * Lays out the window for the daily coin gift. The controller `c2` decides what stands below the
 * reward text: on `waits` the video button, on `taken` a note that today's gift is gone. The text
 * `reward` starts empty and is filled by name.
 */
import {
  component,
  darkText,
  picture,
  pinToCenter,
  place,
  primaryButton,
  text,
  uiIcon,
  windowCloseButton,
} from '#kit';
import { campBackground } from '../../base/campBackground.ts';
import { camp } from '../../palette.ts';
import { coinPile } from '../coin.ts';

/**
 * Centred across the 1280 wide window: (1280 - 640) / 2 = 320.
 */
const frame = { title: '每日福利', x: 320, y: 140, width: 640, height: 460 } as const;
/**
 * Keeps 40 free on both sides of the frame, which gives x 360 and width 560.
 */
const contentArea = { x: frame.x + 40, width: frame.width - 80 } as const;

/** A daily gift: coins for a video. */
export const benefitWnd = component('BenefitWnd', 1280, 720, {
  controllers: { c1: ['small', 'large'], c2: ['waits', 'taken'] },
  parts: pinToCenter([
    campBackground('BenefitGround', frame, [picture(coinPile, { ...contentArea, y: 202, height: 175 })]),
    text('', { name: 'reward', ...contentArea, y: 398, height: 50, ...darkText(camp, 36) }),
    place(primaryButton('BenefitBtn', camp, 300, 88, uiIcon('video', 46)), {
      name: 'okBtn',
      x: 490,
      y: 474,
      title: '看视频领取',
      visibleOn: { c2: ['waits'] },
    }),
    text('今天领过啦，明天重新打开游戏再领', {
      ...contentArea,
      y: 480,
      height: 70,
      ...darkText(camp, 28),
      visibleOn: { c2: ['taken'] },
    }),
    windowCloseButton(frame),
  ]),
});
