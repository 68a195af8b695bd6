import { campfire, clearWater, flower, tuft } from '#kit';
import { valley as p } from '../palette.ts';
import type { Scene } from './Country.ts';
import { log, sized, stonesOf, stump } from './things.ts';

const stone = stonesOf(p.stone);
const blades = tuft(p);
const [rose, violet, white, gold] = [2, 3, 4, 1].map((kind) => sized(0.9, flower(p, kind)));

/** Gardens beside the way, and a fire before the tent. */
export const village: Scene = {
  area: [70, 960, 940, 720],
  groupGround: '#6dba94',
  ponds: [
    {
      x: 116,
      y: 206,
      rx: 84,
      ry: 38,
      water: clearWater,
      bankPlants: [blades, stone(0.4, 2), blades, stone(0.5, 1)],
    },
  ],
  groups: [
    [80, 84, 6, 26, [violet!, violet!, white!, blades]],
    [252, 120, 6, 25, [gold!, gold!, rose!, blades]],
    [84, 560, 6, 28, [rose!, white!, blades]],
    [246, 640, 6, 25, [gold!, violet!, blades]],
    [576, 690, 5, 25, [white!, blades]],
    [880, 470, 6, 28, [violet!, rose!, blades]],
  ],
  singles: [
    [sized(0.9, stump), 300, 540],
    [sized(0.8, log), 730, 476],
    [campfire(p), 596, 500],
  ],
};
