import { bush, flower, tree } from '#kit';
import { hints } from '../hints.ts';
import { islands } from '../palette.ts';
import { level } from './level.ts';
import { block, cliff, ditch, end, flag, grass, meadow } from './solids.ts';

const WIDTH = 3920;

/**
 * A brief tap is enough for the first gaps, the next ask for a held arrow; who falls in climbs out again.
 * Up a cliff that is too high for one: stand on your friend's head, then pull the friend up.
 */
export const level1 = level('level1', {
  id: 'ete4a',
  width: WIDTH,
  solids: [
    end(0),
    end(WIDTH),
    meadow(0, 540, 620, [
      [70, tree(islands, 'round', 1), 'sways'],
      [390, hints.pads],
      [250, flower(islands, 0), 'sways'],
    ]),
    flag(500, 540),
    ditch(620, 60, 540, 500),
    meadow(680, 500, 290, [[95, hints.climb]]),
    ditch(970, 70, 500, 440),
    meadow(1040, 440, 190, [[120, bush(islands, 2)]]),
    ditch(1230, 90, 440, 540),
    meadow(1320, 540, 160, [[60, bush(islands, 1, true)]]),
    flag(1480, 540),
    meadow(1560, 540, 400, [
      [130, hints.lift],
      [300, flower(islands, 1), 'sways'],
    ]),
    ...cliff(1960, 330, 640),
    flag(2080, 330),
    ditch(2600, 120, 330, 330),
    block(2480, 210, 120, 120),
    block(2400, 270, 80, 60),
    block(2720, 330, 120),
    ditch(2840, 120, 330, 430),
    block(2960, 430, 120),
    flag(2980, 430),
    // Here both can be lost. Whoever hangs is pulled up to a foothold.
    block(3170, 630, 30),
    grass(3200, 540, 80),
    flag(3280, 540),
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
  friends: [
    [150, 540],
    [220, 540],
  ],
});
