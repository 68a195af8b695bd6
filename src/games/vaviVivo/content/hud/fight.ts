import type { ComponentSource } from '#kit';
import {
  art,
  box,
  component,
  cover,
  horizontalGradient,
  hudPanel,
  icon,
  label,
  picture,
  roundButtonFace,
  text,
  whiteTextOn,
} from '#kit';
import { methodPictures } from '../methods.ts';
import { dusk as p } from '../palette.ts';
import { rolePictures } from '../roles.ts';

export const METHOD_BUTTON_SIZE = 88;
const onlyIfLearnt = { CD: ['ready', 'cooling'] };

/** Button for a fishing method. It is empty until the player has learnt the method. */
export const MethodItem: ComponentSource = label('MethodItem', METHOD_BUTTON_SIZE, METHOD_BUTTON_SIZE, {
  controllers: { CD: ['ready', 'cooling', 'unknown'] },
  parts: [
    picture(roundButtonFace(p.hud, METHOD_BUTTON_SIZE - 4), {
      name: 'bg',
      index: 0,
      x: 2,
      y: 2,
      visibleOn: onlyIfLearnt,
    }),
    picture(methodPictures.ff1!, {
      name: 'icon',
      x: 2,
      y: 2,
      width: METHOD_BUTTON_SIZE - 4,
      height: METHOD_BUTTON_SIZE - 4,
      visibleOn: onlyIfLearnt,
      pages: { CD: { cooling: { alpha: 0.35 } } },
    }),
    text('1', {
      name: 'title',
      x: 48,
      y: 52,
      width: 40,
      height: 36,
      ...whiteTextOn('#5a3048', 26),
      visibleOn: onlyIfLearnt,
    }),
  ],
});

const TRACK_WIDTH = 380;

/** Shows who is winning. The fish moves between the player on the left and the open water on the right. */
export const TugTrack: ComponentSource = component('TugTrack', TRACK_WIDTH, 46, {
  clickThrough: true,
  parts: [
    picture(
      art(
        TRACK_WIDTH,
        18,
        box(0, 0, TRACK_WIDTH, 18, 9, horizontalGradient('#5fc07a', '#f2c84a', '#f0503c')),
      ),
      {
        y: 14,
      },
    ),
    picture(rolePictures.role1!, { name: 'who', x: -26, y: 23, width: 46, height: 46, anchor: [0.5, 0.5] }),
    picture(icon('noto:water-wave', 42), { x: TRACK_WIDTH + 8, y: 2 }),
    picture(icon('noto:fish', 48), { name: 'mark', y: 23, anchor: [0.5, 0.5] }),
  ],
});

/** Background for the name and the bars of the fish. */
export const FightGround: ComponentSource = component('FightGround', 560, 144, {
  clickThrough: true,
  parts: [cover(hudPanel(p), 0, 0, 560, 144)],
});
