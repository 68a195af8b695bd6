/*
 * Describes a one-bone figure whose single move computes position and rotation from the same
 * `moment`, so the flight needs no stored state.
 */
import type { FigureBody } from '#kit';
import { box, fineline, line } from '#kit';

const [FLIGHT_HEIGHT_PX, FLIGHT_DISTANCE_PX, FALL_DEPTH_PX] = [46, -58, 62];

/** The empty case of a cartridge. It flies up and back, then falls to the ground. */
export const shellCasing: FigureBody<null> = {
  box: [-80, -60, 100, 140],
  bones: [{ name: 'case', x: 0, y: 0 }],
  limbs: [],
  slots: [{ name: 'case', bone: 'case' }],
  moves: {
    fly: {
      ms: 520,
      bones: {
        case: {
          x: (moment) => FLIGHT_DISTANCE_PX * moment,
          // An arc plus a growing fall: at 0.5 it gives -46 + 15.5 = -30.5, at 1 the arc is 0 and
          // 62 remains.
          y: (moment) => -4 * FLIGHT_HEIGHT_PX * moment * (1 - moment) + FALL_DEPTH_PX * moment ** 2,
          rotation: (moment) => -620 * moment,
        },
      },
      lookChanges: { case: { 0: '', 0.98: null } },
    },
  },
  draw: () => ({ case: box(-12, -5, 24, 10, 3, '#ffc83d', fineline) + line('M-7 -1 h10', '#fff1b8', 2.5) }),
};
