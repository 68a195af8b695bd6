import type { Art, PartSource } from '#kit';
import {
  artAt,
  at,
  box,
  compose,
  disc,
  drawFish,
  fineline,
  fishOutlines,
  line,
  OUTLINE,
  oval,
  path,
  picture,
  rope,
  scaled,
  stroke,
  times,
} from '#kit';
import { jade } from '../palette.ts';

// Fishing gear on the ground of the landing place. Players can walk over it.

const driedFish = drawFish(fishOutlines.bream, 58, { color: '#9fb8c4', bellyColor: '#f4f8f8' });
/** A mat with fish that dry in the sun. */
const fishDryingMat: Art = compose(
  artAt(
    -92,
    -48,
    184,
    96,
    box(-86, -42, 172, 84, 8, '#ecd49a', fineline) +
      line('M-82 -24 h164 M-82 -8 h164 M-82 8 h164 M-82 24 h164', '#d3b271', 3) +
      line('M-44 -41 v82 M44 -41 v82', '#b98f52', 4),
  ),
  ...[-54, 0, 54].map((x, i) => at(x, i % 2 ? 12 : -12, driedFish)),
);

const NET_COLUMNS = 7;
/** A net that is spread out to dry, with floats along one edge. */
const fishingNet: Art = artAt(
  -100,
  -46,
  200,
  96,
  oval(0, 6, 90, 34, OUTLINE, ' opacity=".08"') +
    times(NET_COLUMNS, (i) =>
      line(`M${-84 + i * 24} -30 l26 66 M${-58 + i * 24} -30 l-26 66`, '#f4f1e4', 2.5),
    ) +
    line('M-72 36 Q0 46 84 36', '#f4f1e4', 3) +
    line('M-90 -28 Q0 -42 94 -28', '#f4f1e4', 4) +
    times(5, (i) => disc(-84 + i * 42, -31 - (i % 4 ? 5 : 0), 7, '#f0604a', fineline)),
);

const FRINGE_COUNT = 9;
/** A rug where the road reaches the landing place. */
const welcomeRug: Art = artAt(
  -104,
  -50,
  208,
  100,
  times(FRINGE_COUNT, (i) => line(`M-100 ${-36 + i * 9} h200`, '#f4e6c0', 4)) +
    box(-88, -44, 176, 88, 6, jade.main, fineline) +
    box(-76, -33, 152, 66, 4, 'none', stroke('#f4e6c0', 4)) +
    path('M0 -22 L44 0 L0 22 L-44 0z', '#f0c65a', fineline) +
    disc(0, 0, 8, jade.main),
);

const ropeCoil = scaled(1.2, rope);

export const fishingGear: readonly PartSource[] = [
  picture(welcomeRug, { x: 1306, y: 482 }),
  picture(fishDryingMat, { x: 1236, y: 600 }),
  picture(ropeCoil, { x: 1180, y: 350 }),
  picture(fishingNet, { x: 1270, y: 880 }),
  picture(ropeCoil, { x: 1400, y: 740 }),
];
