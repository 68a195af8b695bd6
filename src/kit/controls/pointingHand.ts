import { icon } from '../art/icon.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture, text } from '../describe.ts';
import { hop } from './motions.ts';
import { whiteTextOn } from './textStyles.ts';

const HAND_SIZE_PX = 64;
/** How far the fingertip is to the right of the picture's centre. */
const FINGERTIP_OFFSET_X_PX = 5;

/**
 * A hopping hand with its anchor at the fingertip. The script `PointingHand` moves it to the button to press next.
 * `gesture` is a word such as "hold", shown if a tap isn't enough.
 */
export const pointingHand = (name: string, gesture?: string): ComponentSource =>
  component(name, HAND_SIZE_PX, HAND_SIZE_PX, {
    clickThrough: true,
    anchor: [0.5, 1],
    parts: [
      picture(icon('noto:backhand-index-pointing-down', HAND_SIZE_PX), {
        name: 'icon',
        x: -FINGERTIP_OFFSET_X_PX,
        width: HAND_SIZE_PX,
        height: HAND_SIZE_PX,
      }),
      ...(gesture
        ? [
            text(gesture, {
              x: HAND_SIZE_PX / 2 - 80,
              y: -44,
              width: 160,
              height: 40,
              ...whiteTextOn('#4a3020', 30),
            }),
          ]
        : []),
    ],
    transitions: { hops: hop('icon', 0, 14) },
  });
