// Runs in the browser: each scene is drawn for some seconds of game time, and its script is timed.

import { CanvasSource, Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { Skeleton, SkeletonTemplate } from '#animation';
import type { FileSource } from '#engine';
import { loader, runStep, Screen, Script, stage } from '#engine';
import type { ComponentData, ItemData } from '#toolkit';
import { Component, Picture, ProgressBar, UiPackage } from '#toolkit';

const PACKAGE_ID = 'benchpac';
const SHEET_PX = 512;
const PICTURE_PX = 32;
const BATCHES = 20;
const BATCH_STEPS = 20;

/** A number that goes to and fro, different for each index, for things that move. */
const sway = (index: number, step: number): number => Math.sin(index + step / 20);

const drawnSheet: FileSource = {
  bytes: (_path, answer) => answer(new Uint8Array()),
  picture: (_path, answer) => answer(sheetSource()),
};

function sheetSource(): CanvasSource {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SHEET_PX;
  const context = canvas.getContext('2d')!;
  for (let i = 0; i < 256; i++) {
    context.fillStyle = `hsl(${i * 7} 70% 60%)`;
    context.fillRect((i % 16) * PICTURE_PX, Math.floor(i / 16) * PICTURE_PX, PICTURE_PX, PICTURE_PX);
  }
  return new CanvasSource({ resource: canvas });
}

const items: Record<string, ItemData> = {
  coin: {
    type: 'picture',
    name: 'coin',
    width: PICTURE_PX,
    height: PICTURE_PX,
    sheet: 0,
    frame: [0, 0, PICTURE_PX, PICTURE_PX],
  },
  block: component('block', 'component', [
    { part: 'picture', url: urlOf('coin'), width: 64, height: 64, fit: 'stretch' },
    { part: 'component', name: 'bar', item: urlOf('bar'), y: 50, value: 50 },
    { part: 'text', name: 'level', text: '12', size: 18, width: 64, height: 24 },
  ]),
  bar: component('bar', 'progress', [
    { part: 'picture', url: urlOf('coin'), width: 60, height: 8, fit: 'stretch', tint: 0x333333 },
    { part: 'picture', name: 'bar', url: urlOf('coin'), width: 60, height: 8, fit: 'stretch' },
  ]),
};

function urlOf(id: string): string {
  return `ui://${PACKAGE_ID}${id}`;
}

function component(name: string, kind: ComponentData['kind'], parts: ComponentData['parts']): ComponentData {
  const transitions = ['shake', 'flash'].map((transition) => ({
    name: transition,
    steps: [{ at: 0, part: '', to: { alpha: 0.5 }, ms: 500 }],
  }));
  return { type: 'component', kind, name, width: 64, height: 64, parts, transitions };
}

/** Milliseconds of a step: the mean of the batch that the rest of the machine disturbed least. */
function time(canvas: HTMLCanvasElement, step: (count: number) => void): number {
  const means = Array.from({ length: BATCHES }, (_, batch) => {
    let spent = 0;
    for (let i = 0; i < BATCH_STEPS; i++) {
      const start = performance.now();
      step(batch * BATCH_STEPS + i);
      spent += performance.now() - start;
      finishDrawing(canvas);
    }
    return spent / BATCH_STEPS;
  });
  return Math.min(...means);
}

/** Waits for the drawing, which happens elsewhere: a full queue would hold up the next step. */
function finishDrawing(canvas: HTMLCanvasElement): void {
  const card = canvas.getContext('webgl2');
  card?.readPixels(0, 0, 1, 1, card.RGBA, card.UNSIGNED_BYTE, new Uint8Array(4));
}

async function bareSprites(count: number): Promise<number> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 1280, height: 720, resolution: 0.25 });
  const root = new Container();
  const texture = new Texture({ source: sheetSource(), frame: new Rectangle(0, 0, PICTURE_PX, PICTURE_PX) });
  const sprites = Array.from({ length: count }, () => root.addChild(new Sprite(texture)));
  const ms = time(renderer.canvas, (step) => {
    for (const [i, sprite] of sprites.entries()) {
      sprite.x = 640 + 600 * sway(i, step);
      sprite.y = 360 + 300 * sway(i * 2, step);
    }
    renderer.render(root);
  });
  return ms;
}

function movingPictures(screen: Screen, count: number): number {
  const layer = stage.addChild(new Component());
  const pictures = Array.from({ length: count }, () => {
    const picture = new Picture();
    picture.icon = urlOf('coin');
    return layer.addChild(picture);
  });
  const ms = time(screen.canvas, (step) => {
    for (const [i, picture] of pictures.entries()) {
      picture.x = 640 + 600 * sway(i, step);
      picture.y = 360 + 300 * sway(i * 2, step);
    }
    runStep();
    screen.draw();
  });
  layer.dispose();
  return ms;
}

class Block extends Script<Component> {
  life = 100;
  override update(): void {
    if (this.life <= 0) this.owner.dispose();
  }
}

function blockWorld(screen: Screen, columns: number, rows: number): number {
  const world = stage.addChild(new Component());
  const blocks: Component[] = [];
  for (let i = 0; i < columns * rows; i++) {
    const block = UiPackage.create('Bench', 'block', Component);
    block.moveTo((i % columns) * 64, Math.floor(i / columns) * 64);
    block.addScript(new Block());
    blocks.push(world.addChild(block));
    block.transitionAt(0).play({ times: -1 });
    block.transitionAt(1).play({ times: -1 });
  }
  const ms = time(screen.canvas, (step) => {
    world.moveTo(-1000 + 900 * sway(0, step), -800 + 700 * sway(1, step));
    // Somebody digs: bars go down, and a block flashes now and then.
    for (let i = 0; i < 10; i++) {
      const block = blocks[(step * 10 + i) % blocks.length]!;
      block.childAt(1, ProgressBar).value = step % 100;
      if (i === 0) block.transitionAt(1).play();
    }
    runStep();
    screen.draw();
  });
  world.dispose();
  return ms;
}

const FIGURE_PARTS = 14;

/** A body with limbs of two bones each, all of them swinging. */
function figureData(): SkeletonData {
  const names = Array.from({ length: FIGURE_PARTS }, (_, i) => `part${i}`);
  const parentOf = (i: number) => (i === 0 ? undefined : names[i % 2 ? 0 : i - 1]);
  return {
    box: [-30, -100, 60, 100],
    bones: names.map((name, i) => ({ name, parent: parentOf(i), x: i, y: i ? 10 : -60 })),
    slots: names.map((name) => ({ name, bone: name })),
    skins: [{ name: 'plain', slots: Object.fromEntries(names.map((name) => [name, 'limb'])) }],
    actions: [
      {
        name: 'walk',
        ms: 600,
        bones: Object.fromEntries(
          names.map((name, i) => [name, { rotation: [0, 30 + i, 0, -30, 0], x: [0, 2, 0] }]),
        ),
      },
    ],
    sheet: 'sheet',
    resolution: 1,
    pictures: { limb: { frame: [0, 0, 12, 24], x: -6, y: 0 } },
  };
}

function playingFigures(screen: Screen, count: number): number {
  const layer = stage.addChild(new Component());
  const texture = new Texture({ source: sheetSource() });
  const template = SkeletonTemplate.parse(figureData(), () => texture);
  for (let i = 0; i < count; i++) {
    layer.addChild(new Skeleton(template)).moveTo(60 * (i % 20) + 50, 60 * Math.floor(i / 20) + 110);
  }
  const ms = time(screen.canvas, () => {
    runStep();
    screen.draw();
  });
  layer.dispose();
  return ms;
}

/** Milliseconds of script for each step and its drawing. */
export interface Costs {
  readonly bareSprites: number;
  readonly movingPictures: number;
  readonly blockWorld: number;
  readonly figures: number;
}

export async function run(): Promise<Costs> {
  loader.source = drawnSheet;
  const screen = await Screen.open(document.body);
  screen.hold();
  await new Promise<void>((done) =>
    loader.load([{ url: 'bench/sheet', type: 'picture' }], { done: () => done() }),
  );
  UiPackage.add('bench/Bench', { id: PACKAGE_ID, name: 'Bench', sheets: ['sheet'], resolution: 1, items });
  return {
    bareSprites: await bareSprites(2000),
    movingPictures: movingPictures(screen, 2000),
    blockWorld: blockWorld(screen, 50, 34),
    figures: playingFigures(screen, 200),
  };
}
