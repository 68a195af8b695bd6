/*
 * Describes the graveyard region as plain data for the map, with gravestones drawn here and
 * plants, pots and trees taken from shared art. The two tracks, the seal and the single pieces use
 * one local coordinate frame, so things that belong together have to be moved together. The stones
 * are drawn once in two variants and then placed many times.
 */
import {
  artAt,
  darker,
  flower,
  groundShadow,
  groundTile,
  lighter,
  line,
  outlined,
  oval,
  path,
  pot,
  strokedPath,
  torch,
  tree,
  tuft,
} from '#kit';
import { valley as p, tinted } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { sized, stonesOf, stump } from '../things.ts';
import { seal } from '../ways.ts';

/**
 * EARTH colours the floor and, darkened, the mounds of the graves, so both change together.
 */
const [EARTH, STONE] = ['#7c86a4', '#aab4cc'] as const;
const pale = tuft(tinted({ ground: '#8fa0b8' }));
const stone = stonesOf('#9fa8c6');
const bloom = sized(0.8, flower(p, 5));

/** A mound, and a low stone that has sunk into it. */
const grave = (lean: number) =>
  artAt(
    -56,
    -62,
    112,
    92,
    oval(0, 10, 46, 17, darker(EARTH, 0.28)) +
      oval(0, 7, 42, 14, darker(EARTH, 0.12)) +
      groundShadow(28, 6, 0, -4) +
      path(`M-22 -4 L${-22 + lean} -38 Q${lean} -62 ${22 + lean} -38 L22 -4 Q0 2 -22 -4z`, STONE, outlined) +
      line(
        `M${-11 + lean * 0.6} -34 H${11 + lean * 0.6} M${-7 + lean * 0.4} -23 H${7 + lean * 0.4}`,
        darker(STONE, 0.3),
        4,
      ) +
      line(`M${-15 + lean * 0.7} -40 Q${-8 + lean} -50 ${lean} -50`, lighter(STONE, 0.5), 3.5),
  );
/**
 * The lean shifts the top of the stone while its foot stays between -22 and 22. With 7, the upper
 * corners move from -22 and 22 to -15 and 29.
 */
const [straight, leaning] = [grave(0), grave(7)];

/**
 * Both tracks contain the point 415, 360, which is where they join, and the first one ends at 760,
 * 350 in the middle of the seal. Flowers and pots stand a little below and to the right of a
 * grave: the bloom at 142, 204 belongs to the stone at 110, 180.
 */
export const graveyard: Country = {
  name: '幽魂墓园',
  area: cell(2, 0),
  floor: groundTile(tinted({ soil: EARTH }), 'soil'),
  edge: '#596284',
  groupGround: '#6d7898',
  tracks: [
    ['left', [250, 360], [415, 360], [600, 350], [760, 350]],
    ['bottom', [420, 500], [415, 360]],
  ],
  trackColors: { color: '#98a2bc', edge: '#667091' },
  paths: [
    strokedPath(
      '#b6bfd4',
      7,
      'M120 340l22 6 M230 366l24 -4 M350 352l20 8 M520 370l24 -6 M640 344l22 8 M402 470l22 6 M420 570l20 -6',
    ),
    // What is sealed there nobody knows.
    seal('#b9f0ff', 760, 350, 96),
  ],
  groups: [
    [150, 610, 6, 32, [pale, bloom, pale]],
    [640, 620, 6, 34, [pale, stone(0.5, 2), bloom]],
    [820, 470, 4, 28, [pale]],
    [560, 470, 4, 28, [pale]],
  ],
  singles: [
    [straight, 110, 180],
    [leaning, 240, 186],
    [straight, 370, 190],
    [leaning, 560, 180],
    [straight, 690, 186],
    [straight, 820, 180],
    [leaning, 120, 500],
    [straight, 260, 506],
    [straight, 560, 560],
    [leaning, 700, 550],
    [bloom, 142, 204],
    [bloom, 730, 210],
    [bloom, 288, 532],
    [sized(0.55, pot('#8f98b8')), 404, 212],
    [sized(0.55, pot('#8f98b8')), 594, 584],
    [sized(1, stump, '#a8b0d8'), 820, 610],
  ],
  tall: [sized(0.75, tree(p, 'bare', 1)), torch(p), sized(0.7, tree(p, 'bare', 3))],
};
