import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, ProgressBar, UiPackage } from '#toolkit';
import { BLOCK_PX } from './benchPackage.ts';
import type { Scene } from './Scene.ts';
import { swing } from './Scene.ts';

const COLUMNS = 50;
const ROWS = 34;
const CHANGED_BARS_PER_STEP = 10;
/** For `times` of a transition. */
const ENDLESS = -1;

/** A world of blocks, much larger than the screen, that scrolls while all its transitions play. */
export function blockWorld(screen: Screen): Scene {
  const world = stage.addChild(new Component());
  const blocks = Array.from({ length: COLUMNS * ROWS }, (_, i) => {
    const block = UiPackage.create('Bench', 'block', Component);
    block.moveTo((i % COLUMNS) * BLOCK_PX, Math.floor(i / COLUMNS) * BLOCK_PX);
    for (const transition of block.transitions) transition.play({ times: ENDLESS });
    return world.addChild(block);
  });
  const step = (stepIndex: number) => {
    world.moveTo(-1000 + 900 * swing(0, stepIndex), -700 + 600 * swing(1, stepIndex));
    for (let i = 0; i < CHANGED_BARS_PER_STEP; i++) {
      const block = blocks[(stepIndex * CHANGED_BARS_PER_STEP + i) % blocks.length]!;
      const bar = block.childAt(1, ProgressBar);
      bar.value = stepIndex % 100;
    }
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
