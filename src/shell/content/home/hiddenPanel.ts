/*
 * Fills the screen with a background that stretches to its edges, while the pictures and the
 * enlarged guests keep their places around the centre.
 */
import {
  artAt,
  component,
  icon,
  mirrored,
  oval,
  picture,
  pinnedCenter,
  place,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { park } from '../park.ts';
import { guests } from './guests.ts';

/**
 * The origin is the middle of the floor, placed at (640, 560). The guests are 236 wide and scaled
 * by 1.6, so their middle is at about 451 + 189 = 640, and their feet are near 360 + 120 * 1.6 =
 * 552, on the floor.
 */
const danceFloor = artAt(
  -340,
  -60,
  680,
  120,
  oval(0, 0, 330, 54, '#5a4fc8') + oval(0, -4, 250, 36, '#7a6ee6'),
);

/** A party that opens after twenty taps on the launcher's cat. */
export const hiddenPanel = component('hiddenPanel', 1280, 720, {
  id: '88ni1j',
  parts: [
    shape('rect', {
      name: 'bg',
      index: 0,
      color: '#2a2470',
      width: 1280,
      height: 720,
      pin: ['stretch', 'stretch'],
    }),
    picture(icon('noto:mirror-ball', 170), { x: 555, y: 40, ...pinnedCenter }),
    picture(danceFloor, { x: 640, y: 560, ...pinnedCenter }),
    place(guests, { x: 451, y: 360, scaleX: 1.6, scaleY: 1.6, ...pinnedCenter }),
    picture(icon('noto:party-popper', 130), { x: 270, y: 420, ...pinnedCenter }),
    picture(mirrored(icon('noto:party-popper', 130)), { x: 1010, y: 420, ...pinnedCenter }),
    text('被你发现啦!', {
      y: 222,
      width: 1280,
      height: 90,
      pin: ['stretch', 'start'],
      ...whiteTextOn(park.main, 64),
    }),
    text('点一下，回到乐园', {
      y: 630,
      width: 1280,
      height: 44,
      pin: ['stretch', 'start'],
      ...whiteTextOn(park.hud, 28),
    }),
  ],
});
