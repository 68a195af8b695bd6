import { bush, flower, tree } from '#kit';
import { hints } from '../hints.ts';
import { islands } from '../palette.ts';
import { levelComponent } from './levelComponent.ts';
import { block, cliff, ditchFloor, endWall, grass, meadow, reviveFlag } from './solids.ts';

const LEVEL_WIDTH = 3920;

/**
 * The first gaps need only a short tap, the next ones a held arrow. Players who fall in can climb out.
 * One cliff is too high for a single player: one player jumps from the other's head and then pulls the other up.
 */
export const level1 = levelComponent('level1', {
  id: 'ete4a',
  width: LEVEL_WIDTH,
  solids: [
    endWall(0),
    endWall(LEVEL_WIDTH),
    meadow(0, 540, 620, [
      [70, tree(islands, 'round', 1), 'sways'],
      [390, hints.buttons],
      [250, flower(islands, 0), 'sways'],
    ]),
    reviveFlag(500, 540),
    ditchFloor(620, 60, 540, 500),
    meadow(680, 500, 290, [[95, hints.pullUp]]),
    ditchFloor(970, 70, 500, 440),
    meadow(1040, 440, 190, [[120, bush(islands, 2)]]),
    ditchFloor(1230, 90, 440, 540),
    meadow(1320, 540, 160, [[60, bush(islands, 1, true)]]),
    reviveFlag(1480, 540),
    meadow(1560, 540, 400, [
      [130, hints.jumpFromHead],
      [300, flower(islands, 1), 'sways'],
    ]),
    ...cliff(1960, 330, 640),
    reviveFlag(2080, 330),
    ditchFloor(2600, 120, 330, 330),
    block(2480, 210, 120, 120),
    block(2400, 270, 80, 60),
    block(2720, 330, 120),
    ditchFloor(2840, 120, 330, 430),
    block(2960, 430, 120),
    reviveFlag(2980, 430),
    // Both players can be lost in this gap. A player who hangs on the rope is pulled up to this block.
    block(3170, 630, 30),
    grass(3200, 540, 80),
    reviveFlag(3280, 540),
    meadow(3360, 540, 560, [
      [100, tree(islands, 'blossom', 3), 'sways'],
      [480, tree(islands, 'round', 5), 'sways'],
    ]),
    block(3620, 500, 160, 40),
    block(3560, 520, 60, 20),
    block(3780, 520, 60, 20),
  ],
  key: [2540, 140],
  door: [3662, 500],
  playerFeet: [
    [150, 540],
    [220, 540],
  ],
});
