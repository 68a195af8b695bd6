import { icon } from '../art/icon.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture, text } from '../describe.ts';
import { hop } from './motions.ts';
import { whiteTextOn } from './textStyles.ts';

const SIZE = 64;
/** The finger is not in the middle of the picture. */
const FINGER_ASIDE = 5;

/**
 * A hopping hand, held by the tip of its finger. The script `PointingHand` lets it show what to press next; `how` says in a
 * word how, where a tap isn't enough.
 */
export const pointingHand = (name: string, how?: string): ComponentSource =>
  component(name, SIZE, SIZE, {
    clickThrough: true,
    anchor: [0.5, 1],
    parts: [
      picture(icon('noto:backhand-index-pointing-down', SIZE), {
        name: 'icon',
        x: -FINGER_ASIDE,
        width: SIZE,
        height: SIZE,
      }),
      ...(how
        ? [text(how, { x: SIZE / 2 - 80, y: -44, width: 160, height: 40, ...whiteTextOn('#4a3020', 30) })]
        : []),
    ],
    transitions: { hops: hop('icon', 0, 14) },
  });
