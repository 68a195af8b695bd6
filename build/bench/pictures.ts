import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, Picture } from '#toolkit';
import { urlOf } from './benchPackage.ts';
import type { Scene } from './Scene.ts';
import { swing } from './Scene.ts';
import { drawSheet, PICTURE_PX } from './sheet.ts';

const PICTURE_COUNT = 2000;

/** Moves each object back and forth around the middle of the screen. */
function moveAll(objects: readonly { x: number; y: number }[], stepIndex: number): void {
  for (const [i, object] of objects.entries()) {
    object.x = 640 + 600 * swing(i, stepIndex);
    object.y = 360 + 300 * swing(i * 2, stepIndex);
  }
}

/** The reference for the other scenes: only the drawing library, without our engine. */
export async function bareSprites(): Promise<Scene> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 1280, height: 720, resolution: 0.25 });
  const root = new Container();
  const frame = new Rectangle(0, 0, PICTURE_PX, PICTURE_PX);
  const texture = new Texture({ source: drawSheet(), frame });
  const sprites = Array.from({ length: PICTURE_COUNT }, () => root.addChild(new Sprite(texture)));
  const step = (stepIndex: number) => {
    moveAll(sprites, stepIndex);
    renderer.render(root);
  };
  return { canvas: renderer.canvas, step };
}

export function movingPictures(screen: Screen): Scene {
  const layer = stage.addChild(new Component());
  const pictures = Array.from({ length: PICTURE_COUNT }, () => {
    const picture = new Picture();
    picture.icon = urlOf('coin');
    return layer.addChild(picture);
  });
  const step = (stepIndex: number) => {
    moveAll(pictures, stepIndex);
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
