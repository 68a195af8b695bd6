import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, ProgressBar, UiPackage } from '#toolkit';
import { BLOCK_PX } from './content.ts';
import type { Scene } from './Scene.ts';
import { sway } from './Scene.ts';

const COLUMNS = 50;
const ROWS = 34;
const HITS = 10;

/** A world to dig in, much wider than the screen, that scrolls while all its transitions play. */
export function blockWorld(screen: Screen): Scene {
  const world = stage.addChild(new Component());
  const blocks = Array.from({ length: COLUMNS * ROWS }, (_, i) => {
    const block = UiPackage.create('Bench', 'block', Component);
    block.moveTo((i % COLUMNS) * BLOCK_PX, Math.floor(i / COLUMNS) * BLOCK_PX);
    for (const transition of block.transitions) transition.play({ times: -1 });
    return world.addChild(block);
  });
  const step = (count: number) => {
    world.moveTo(-1000 + 900 * sway(0, count), -700 + 600 * sway(1, count));
    for (let i = 0; i < HITS; i++) {
      blocks[(count * HITS + i) % blocks.length]!.childAt(1, ProgressBar).value = count % 100;
    }
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
