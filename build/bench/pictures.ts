import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component, Picture } from '#toolkit';
import { urlOf } from './content.ts';
import type { Scene } from './Scene.ts';
import { sway } from './Scene.ts';
import { drawSheet, PICTURE_PX } from './sheet.ts';

const COUNT = 2000;

function moveAll(things: readonly { x: number; y: number }[], step: number): void {
  for (const [i, thing] of things.entries()) {
    thing.x = 640 + 600 * sway(i, step);
    thing.y = 360 + 300 * sway(i * 2, step);
  }
}

/** The reference: the drawing library alone, without steps, owners or input. */
export async function bareSprites(): Promise<Scene> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 1280, height: 720, resolution: 0.25 });
  const root = new Container();
  const frame = new Rectangle(0, 0, PICTURE_PX, PICTURE_PX);
  const texture = new Texture({ source: drawSheet(), frame });
  const sprites = Array.from({ length: COUNT }, () => root.addChild(new Sprite(texture)));
  const step = (count: number) => {
    moveAll(sprites, count);
    renderer.render(root);
  };
  return { canvas: renderer.canvas, step };
}

export function movingPictures(screen: Screen): Scene {
  const layer = stage.addChild(new Component());
  const pictures = Array.from({ length: COUNT }, () => {
    const picture = new Picture();
    picture.icon = urlOf('coin');
    return layer.addChild(picture);
  });
  const step = (count: number) => {
    moveAll(pictures, count);
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
