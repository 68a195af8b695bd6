import { bush, flower, tree } from '#kit';
import { hints } from '../hints.ts';
import { islands } from '../palette.ts';
import { levelComponent } from './levelComponent.ts';
import {
  block,
  cliff,
  ditchFloor,
  endWall,
  grass,
  meadow,
  nest,
  pillars,
  reviveFlag,
  rock,
} from './solids.ts';

const LEVEL_WIDTH = 6100;

/** There are nests above deep gaps. One player sits in a nest, while the other swings across on the rope. */
export const level3 = levelComponent('level3', {
  id: 'ete4h',
  width: LEVEL_WIDTH,
  solids: [
    endWall(0),
    endWall(LEVEL_WIDTH),
    meadow(0, 420, 420, [
      [70, tree(islands, 'pine', 1), 'sways'],
      [260, hints.swing],
    ]),
    reviveFlag(330, 420),
    ...nest(560, 350),
    // Players who fall can walk along the bottom and climb out on the right. This is also possible at the other nests.
    rock(420, 660, 420),
    block(780, 560, 60),
    meadow(840, 480, 340, [[240, bush(islands, 6, true)]]),
    reviveFlag(1180, 480),
    meadow(1260, 480, 320, [[120, tree(islands, 'pine', 2), 'sways']]),
    // The same cliff as in the first level. The key hangs in the path of the player who swings from the next nest.
    ...cliff(1580, 270, 640),
    reviveFlag(1690, 270),
    ...nest(2360, 200),
    rock(2220, 600, 420),
    block(2520, 490, 60),
    block(2580, 410, 60),
    meadow(2640, 330, 340, [[90, flower(islands, 2), 'sways']]),
    reviveFlag(2980, 330),
    grass(3060, 330, 160),
    ditchFloor(3220, 130, 330, 410),
    grass(3350, 410, 100),
    ditchFloor(3450, 100, 410, 470),
    grass(3550, 470, 100),
    ditchFloor(3650, 90, 470, 370),
    grass(3740, 370, 100),
    ditchFloor(3840, 100, 370, 420),
    ...pillars(3940, [420, 480, 430, 380, 440]),
    ditchFloor(4700, 90, 440, 420),
    grass(4790, 420, 150),
    reviveFlag(4940, 420),
    grass(5020, 420, 160),
    ...nest(5320, 350),
    // Players who fall below this nest can also climb out on the left, to go back for the key.
    rock(5180, 660, 420),
    block(5180, 540, 60),
    block(5540, 560, 60),
    meadow(5600, 480, 500, [[440, tree(islands, 'pine', 4), 'sways']]),
    reviveFlag(5610, 480),
    grass(5720, 450, 60, 30),
    grass(5780, 420, 60, 60),
    grass(5840, 390, 160, 90),
    grass(6000, 430, 60, 50),
    grass(6060, 455, 40, 25),
    block(1000, 430, 60, 50),
    block(1440, 430, 60, 50),
    block(1900, 210, 80, 60),
    block(2860, 280, 60, 50),
    rock(3060, 280, 60, 50),
  ],
  key: [2430, 490],
  door: [5882, 390],
  playerFeet: [
    [60, 420],
    [130, 420],
  ],
});
