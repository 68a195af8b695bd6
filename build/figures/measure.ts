/**
 * What figures cost: milliseconds of script a step for 200 of them, all playing, without the renderer's own work.
 *
 *     npx tsx build/figures/measure.ts
 */
import '../../src/engine/environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import { Skeleton, SkeletonTemplate } from '#animation';
import { motion, runStep, stage } from '#engine';

import { figures, person } from '#kit';
import { drawFigures } from './drawFigures.ts';

const COUNT = 200;
const STEPS = 600;

const start = performance.now();
const { data, sheet } = await drawFigures(
  figures({
    path: 'measure',
    body: person({ carries: 'blade' }),
    skins: { plain: { held: 'sword', back: 'cape' } },
  }),
);
/**
 * Includes creating the source with `figures` and `person`, because these arguments are evaluated
 * after `start` is taken.
 */
const built = performance.now() - start;
const texture = new Texture({ source: new TextureSource({ width: 1024, height: 1024 }) });
const template = SkeletonTemplate.parse(data, () => texture);
const crowd = Array.from({ length: COUNT }, (_, i) => {
  // Twenty figures in a row, 60 apart, so 200 figures fill ten rows with y from 100 to 640.
  const figure = new Skeleton(template).moveTo((i % 20) * 60, 100 + Math.floor(i / 20) * 60);
  // Spreads the actions evenly: 67 figures walk, 67 run and 66 play `blade`.
  figure.play(['walk', 'run', 'blade'][i % 3]!);
  return stage.addChild(figure);
});

const costs = { steps: [] as number[], meshes: [] as number[] };
for (let i = 0; i < STEPS; i++) {
  const before = performance.now();
  runStep();
  const moved = performance.now();
  for (const figure of crowd) figure.faces;
  costs.steps.push(moved - before);
  costs.meshes.push(performance.now() - moved);
}
/**
 * Sorts the list in place, so the order of the steps is lost afterwards. With 600 entries it takes
 * index 300, the upper of the two middle values, and a few slow steps hardly change it.
 */
const median = (list: number[]) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)]!.toFixed(2);
console.log(`${motion.size} figures of ${data.slots.length} slots, ${crowd[0]!.corners} corners each`);
console.log(`time ${median(costs.steps)} ms, bones and meshes ${median(costs.meshes)} ms a step`);
// Shifting by 10 divides by 1024 and rounds down, so 2047 shows as 1.
console.log(
  `one file: built in ${built.toFixed(0)} ms, ${JSON.stringify(data).length >> 10} kB, sheet ${sheet.length >> 10} kB`,
);
