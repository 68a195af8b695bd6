import { bush, flower, tree } from '#kit';
import { hints } from '../hints.ts';
import { islands } from '../palette.ts';
import { levelComponent } from './levelComponent.ts';
import { block, ditchFloor, endWall, grass, meadow, pillars, reviveFlag, rock } from './solids.ts';

const LEVEL_WIDTH = 4860;

/** The key hangs in a gap between rocks. One player goes down on the rope, and the other one holds and pulls it. */
export const level2 = levelComponent('level2', {
  width: LEVEL_WIDTH,
  solids: [
    endWall(0),
    endWall(LEVEL_WIDTH),
    meadow(0, 540, 440, [
      [80, tree(islands, 'palm', 1), 'sways'],
      [330, bush(islands, 3, true)],
    ]),
    reviveFlag(440, 540),
    grass(520, 540, 120),
    ditchFloor(640, 120, 500, 450),
    meadow(760, 450, 160, [[60, flower(islands, 3), 'sways']]),
    ditchFloor(920, 110, 450, 360),
    grass(1030, 360, 160),
    ditchFloor(1190, 90, 360, 290),
    reviveFlag(1280, 290),
    meadow(1360, 290, 400, [
      [110, hints.hang],
      [300, flower(islands, 4), 'sways'],
    ]),
    // A player who falls past the key can climb out on the right.
    rock(1760, 650, 200),
    block(1900, 530, 60),
    block(1930, 410, 30),
    meadow(1960, 290, 320, [[220, tree(islands, 'palm', 2), 'sways']]),
    reviveFlag(1970, 290),
    ditchFloor(2280, 120, 290, 390),
    meadow(2400, 390, 160, [[120, bush(islands, 5)]]),
    reviveFlag(2410, 390),
    ditchFloor(2560, 100, 390, 470),
    ...pillars(2660, [470, 420, 470, 400, 450, 500, 430, 480, 420]),
    ditchFloor(4100, 120, 420, 540),
    meadow(4220, 540, 640, [
      [110, tree(islands, 'palm', 4), 'sways'],
      [560, tree(islands, 'palm', 5), 'sways'],
    ]),
    reviveFlag(4240, 540),
    grass(4460, 500, 60, 40),
    grass(4520, 460, 200, 80),
    grass(4720, 500, 60, 40),
    rock(580, 500, 60, 40),
    block(260, 490, 60, 50),
    block(2080, 230, 80, 60),
  ],
  key: [1860, 500],
  door: [4590, 460],
  playerFeet: [
    [90, 540],
    [160, 540],
  ],
});
