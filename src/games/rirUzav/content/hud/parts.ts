import {
  art,
  at,
  coinCounterPill,
  component,
  compose,
  cover,
  disc,
  hpBar,
  hudPanel,
  icon,
  joystick,
  outlineStroke,
  picture,
  place,
  text,
  whiteTextOn,
} from '#kit';
import { jade as p } from '../palette.ts';

export const coinCounter = coinCounterPill('CashLabel', p, 200);
export const JoystickComp = joystick('JoystickComp', p);

/** A fishing rod on a light circle. Without it, the dark rod would vanish on the dark panel. */
const rodBadge = compose(
  art(68, 68, disc(34, 34, 32, '#fdf3d4', outlineStroke(3))),
  at(10, 10, icon('noto:fishing-pole', 48)),
);

/** The player's title, level and progress to the next level. */
export const playerLevelPanel = component('InfoComp', 310, 92, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, 310, 92),
    picture(rodBadge, { index: 1, x: 10, y: 12 }),
    place(hpBar('LevelBar', p, 206, 24, 'xp'), { name: 'barLevel', index: 2, x: 86, y: 54 }),
    text('', {
      name: 'levelTF',
      index: 3,
      x: 210,
      y: 10,
      width: 52,
      height: 38,
      ...whiteTextOn(p.hud, 28),
      align: 'right',
    }),
    text('', {
      name: 'jjTF',
      index: 4,
      x: 86,
      y: 10,
      width: 134,
      height: 38,
      ...whiteTextOn(p.hud, 26),
      align: 'left',
    }),
    text('级', { x: 262, y: 12, width: 36, height: 36, ...whiteTextOn(p.hud, 22) }),
  ],
});
