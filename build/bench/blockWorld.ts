import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, ProgressBar, UiPackage } from '#toolkit';
import { BLOCK_PX } from './benchPackage.ts';
import type { Scene } from './Scene.ts';
import { swing } from './Scene.ts';

const COLUMNS = 50;
const ROWS = 34;
const CHANGED_BARS_PER_STEP = 10;
/** The world scrolls around this position, and up to this distance from it. */
const CENTER_PX = { x: -1000, y: -700 };
const SCROLL_DISTANCE_PX = { x: 900, y: 600 };
/** For `times` of a transition. */
const ENDLESS = -1;

/** A world of blocks, much larger than the screen, that scrolls while all its transitions play and some bars change. */
export function blockWorld(screen: Screen): Scene {
  const world = stage.addChild(new Component());
  const blocks = Array.from({ length: COLUMNS * ROWS }, (_, i) => {
    const block = UiPackage.create('Bench', 'block', Component);
    block.moveTo((i % COLUMNS) * BLOCK_PX, Math.floor(i / COLUMNS) * BLOCK_PX);
    for (const transition of block.transitions) transition.play({ times: ENDLESS });
    return world.addChild(block);
  });
  // Child 0 of a block is its picture.
  const bars = blocks.map((block) => block.childAt(1, ProgressBar));
  const step = (stepIndex: number) => {
    // With different phases, x and y don't change direction at the same time.
    const x = CENTER_PX.x + SCROLL_DISTANCE_PX.x * swing(0, stepIndex);
    const y = CENTER_PX.y + SCROLL_DISTANCE_PX.y * swing(1, stepIndex);
    world.moveTo(x, y);
    // The bars take turns: each step changes the next ones.
    const firstChangedBar = stepIndex * CHANGED_BARS_PER_STEP;
    for (let i = firstChangedBar; i < firstChangedBar + CHANGED_BARS_PER_STEP; i++)
      bars[i % bars.length]!.value = stepIndex % 100;
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
