/*
 * Builds the two messages that tell a defeated player about the revival, one for each player
 * figure. Both share one layout and differ only in component name and look. The transition "show"
 * fades the whole component in and out again, while "swirls" moves only the dizzy stars and runs
 * separately.
 */
import type { ComponentSource, PersonLook } from '#kit';
import {
  artAt,
  component,
  dizzyStars,
  figureArt,
  moved,
  person,
  picture,
  shape,
  sway,
  text,
  whiteTextOn,
} from '#kit';
import { cast } from '#shell/content/cast/cast';

const [MESSAGE_WIDTH, MESSAGE_HEIGHT] = [500, 260];
/**
 * Common reference for the vertical layout: the ellipse starts 30 above it, the stars 84 above it
 * and the second text 24 below it. Changing it moves them all together with the figure.
 */
const FEET_Y = 166;
const BACKGROUND_COLOR = '#241a33';
/**
 * Counted from the start of "show", not from the end of the fade-in. The message is fully visible
 * from 200 to 2200 ms and gone at 2500 ms.
 */
const VISIBLE_MS = 2200;

const body = person({ carries: 'blade' });

/**
 * A message for defeated players: their health is restored. It is not a window, because the game continues. Play its
 * transition "show".
 */
const defeatMessage = (name: string, look: PersonLook): ComponentSource =>
  component(name, MESSAGE_WIDTH, MESSAGE_HEIGHT, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      shape('ellipse', {
        x: 110,
        y: FEET_Y - 30,
        width: MESSAGE_WIDTH - 220,
        height: 40,
        color: BACKGROUND_COLOR,
        alpha: 0.5,
      }),
      picture(
        artAt(-110, -100, 220, 116, moved(58, 0, figureArt(body, look, { move: 'die', moment: 1 }).svg)),
        {
          x: MESSAGE_WIDTH / 2,
          y: FEET_Y,
        },
      ),
      picture(dizzyStars(), { name: 'stars', x: MESSAGE_WIDTH / 2 - 14, y: FEET_Y - 84 }),
      text('你被打倒了！', { width: MESSAGE_WIDTH, height: 56, ...whiteTextOn(BACKGROUND_COLOR, 42) }),
      text('已经复活，变强了再来', {
        y: FEET_Y + 24,
        width: MESSAGE_WIDTH,
        height: 44,
        ...whiteTextOn(BACKGROUND_COLOR, 30),
      }),
    ],
    transitions: {
      show: {
        steps: [
          { part: '', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 },
          { part: '', at: VISIBLE_MS, to: { alpha: 0 }, ms: 300 },
        ],
      },
      swirls: sway('stars', 8, 400),
    },
  });

export const eaterDefeat = defeatMessage('EaterFallen', cast.king);
export const clickerDefeat = defeatMessage('ClickerFallen', cast.gamer);
