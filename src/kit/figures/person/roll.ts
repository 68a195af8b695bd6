import type { Curve } from '../curve.ts';
import type { Move } from '../Move.ts';
import type { Build } from './build.ts';
import type { Carry } from './moves.ts';

const RADIANS = Math.PI / 180;
/** Of somebody who is curled up: how far head and hips are round. */
const HEAD = 43;
const HIPS = 25;
/** Where the head's middle and the feet are then, seen from the hips. */
const TUCKED_HEAD = [43, -20] as const;
const TUCKED_FEET = [26, 10] as const;

/** Curled up, head over heels on the spot, and on the feet again: the game moves the figure on. */
export function roll(build: Build, { arm, fore, held }: Carry): Move {
  const standing = -9 - build.shin - build.thigh;
  const turn = (moment: number) => 360 * Math.min(1, Math.max(0, (moment - 0.06) / 0.86));
  const curled = (moment: number) => Math.min(1, Math.sin(moment * Math.PI) * 1.7) ** 2;
  /** A place seen from the hips, turned with them. */
  const around = ([x, y]: readonly [number, number], moment: number) => {
    const [sin, cos] = [Math.sin(turn(moment) * RADIANS), Math.cos(turn(moment) * RADIANS)];
    return [x * cos - y * sin, x * sin + y * cos] as const;
  };
  /** The hips are as high as whatever touches the ground makes them. */
  const hips = (moment: number) => {
    const [x, y] = around(TUCKED_HEAD, moment);
    return [-x / 2, -Math.max(y + HEAD, HIPS)] as const;
  };
  const mixed =
    (open: number, closed: Curve): Curve =>
    (moment) =>
      open + ((typeof closed === 'function' ? closed(moment) : Number(closed)) - open) * curled(moment);
  const turning =
    (open: number, closed: number): Curve =>
    (moment) =>
      turn(moment) + open + (closed - open) * curled(moment);
  const foot = (x: number) => ({
    x: mixed(x, (moment) => hips(moment)[0] + around(TUCKED_FEET, moment)[0]),
    y: mixed(0, (moment) => Math.min(0, hips(moment)[1] + around(TUCKED_FEET, moment)[1] + 9)),
    rotation: turning(0, 10),
  });
  return {
    ms: 520,
    bones: {
      hips: {
        rotation: turning(0, 0),
        x: mixed(0, (moment) => hips(moment)[0]),
        y: mixed(0, (moment) => hips(moment)[1] - standing),
      },
      chest: { rotation: mixed(0, 62) },
      head: { rotation: turning(0, 84), y: mixed(0, 20) },
      nearFoot: foot(-3),
      farFoot: foot(3),
      nearArm: { rotation: mixed(arm, -52) },
      nearFore: { rotation: mixed(fore, -76) },
      farArm: { rotation: mixed(-8, -52) },
      farFore: { rotation: mixed(-20, -76) },
      // What is held trails behind, clear of the ground.
      held: { rotation: mixed(held, -168) },
    },
    looks: { face: { 0.1: 'blink', 0.85: '' } },
  };
}
