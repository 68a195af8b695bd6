import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, Picture } from '#toolkit';
import type { BenchScene } from './BenchScene.ts';
import { swingValue } from './BenchScene.ts';
import { benchItemUrl } from './benchPackage.ts';
import { drawSheetOfSquares, PICTURE_SIZE_PX } from './sheet.ts';

const PICTURE_COUNT = 2000;
const SCREEN_CENTER_PX = { x: 640, y: 360 };
const MOVE_DISTANCE_PX = { x: 600, y: 300 };

/** Moves each object back and forth around the middle of the screen. */
function moveAll(objects: readonly { x: number; y: number }[], stepIndex: number): void {
  for (const [i, object] of objects.entries()) {
    object.x = SCREEN_CENTER_PX.x + MOVE_DISTANCE_PX.x * swingValue(i, stepIndex);
    // With another phase than x, so that the objects don't move along one line.
    object.y = SCREEN_CENTER_PX.y + MOVE_DISTANCE_PX.y * swingValue(i * 2, stepIndex);
  }
}

/** The reference for the other scenes: only the drawing library, without our engine. */
export async function bareSprites(): Promise<BenchScene> {
  const renderer = new WebGLRenderer();
  // At this resolution, the canvas has as many pixels as the page of the benchmark.
  await renderer.init({ width: 1280, height: 720, resolution: 0.25 });
  const root = new Container();
  const frame = new Rectangle(0, 0, PICTURE_SIZE_PX, PICTURE_SIZE_PX);
  const texture = new Texture({ source: drawSheetOfSquares(), frame });
  const sprites = Array.from({ length: PICTURE_COUNT }, () => root.addChild(new Sprite(texture)));
  const step = (stepIndex: number) => {
    moveAll(sprites, stepIndex);
    renderer.render(root);
  };
  return { canvas: renderer.canvas, step };
}

export function movingPictures(screen: Screen): BenchScene {
  const layer = stage.addChild(new Component());
  const pictures = Array.from({ length: PICTURE_COUNT }, () => {
    const picture = new Picture();
    picture.icon = benchItemUrl('coin');
    return layer.addChild(picture);
  });
  const step = (stepIndex: number) => {
    moveAll(pictures, stepIndex);
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
