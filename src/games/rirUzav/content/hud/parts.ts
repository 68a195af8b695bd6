import {
  coinPill,
  component,
  cover,
  hpBar,
  hudPanel,
  icon,
  joystick,
  picture,
  place,
  text,
  whiteTextOn,
} from '#kit';
import { jade as p } from '../palette.ts';

export const coinCounter = coinPill('CashLabel', p, 200);
export const JoystickComp = joystick('JoystickComp', p);

/** The player's title, level and progress to the next level. */
export const playerLevelPanel = component('InfoComp', 310, 92, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, 310, 92),
    picture(icon('noto:fishing-pole', 60), { index: 1, x: 14, y: 14 }),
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
