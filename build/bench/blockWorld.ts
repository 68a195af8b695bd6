import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, ProgressBar, UiPackage } from '#toolkit';
import type { BenchScene } from './BenchScene.ts';
import { swingValue } from './BenchScene.ts';
import { BLOCK_SIZE_PX } from './benchPackage.ts';

const COLUMN_COUNT = 50;
const ROW_COUNT = 34;
const CHANGED_BARS_PER_STEP = 10;
/** The world scrolls around this position, and up to this distance from it. */
const WORLD_CENTER_PX = { x: -1000, y: -700 };
const SCROLL_DISTANCE_PX = { x: 900, y: 600 };
/** For `times` of a transition. */
const REPEAT_FOREVER = -1;
/** Position of the bar among the children of a block. */
const BAR_INDEX = 1;

/** A world of blocks, much larger than the screen, that scrolls while all its transitions play and some bars change. */
export function blockWorld(screen: Screen): BenchScene {
  const world = stage.addChild(new Component());
  const blocks = Array.from({ length: COLUMN_COUNT * ROW_COUNT }, (_, i) =>
    world.addChild(createBlock(i % COLUMN_COUNT, Math.floor(i / COLUMN_COUNT))),
  );
  const bars = blocks.map((block) => block.childAt(BAR_INDEX, ProgressBar));
  const step = (stepIndex: number) => {
    scroll(world, stepIndex);
    changeSomeBars(bars, stepIndex);
    // Continues the transitions.
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}

/** Creates a block whose transitions never end. */
function createBlock(column: number, row: number): Component {
  const block = UiPackage.create('Bench', 'block', Component);
  block.moveTo(column * BLOCK_SIZE_PX, row * BLOCK_SIZE_PX);
  for (const transition of block.transitions) transition.play({ times: REPEAT_FOREVER });
  return block;
}

function scroll(world: Component, stepIndex: number): void {
  // With different phases, x and y don't change direction at the same time.
  const x = WORLD_CENTER_PX.x + SCROLL_DISTANCE_PX.x * swingValue(0, stepIndex);
  const y = WORLD_CENTER_PX.y + SCROLL_DISTANCE_PX.y * swingValue(1, stepIndex);
  world.moveTo(x, y);
}

/** Changes a few bars. Each step continues where the previous one stopped. */
function changeSomeBars(bars: readonly ProgressBar[], stepIndex: number): void {
  const firstIndex = stepIndex * CHANGED_BARS_PER_STEP;
  for (let i = firstIndex; i < firstIndex + CHANGED_BARS_PER_STEP; i++)
    bars[i % bars.length]!.value = stepIndex % 100;
}
