// Coloured boxes on the stage: what the engine's road looks at and presses.

import { ColorMatrixFilter, Texture } from 'pixi.js';
import type { DrawElement } from '#engine';
import { DisplayObject, Drawable, driver, input, QuadElement, Screen, stage } from '#engine';
import { Shape, TextField } from '#toolkit';

class Box extends Drawable {
  private readonly face = new QuadElement(this, Texture.WHITE);

  constructor(name: string, color: number, [x, y, width, height]: readonly [number, number, number, number]) {
    super();
    this.name = name;
    this.touchableEverywhere = true;
    // Only together they make the colour.
    this.face.tint = color | GREEN;
    this.tint = color | BLUE;
    this.setSize(width, height);
    this.moveTo(x, y);
  }

  protected draw(): readonly DrawElement[] {
    return [this.face.place(0, 0, this.width, this.height)];
  }
}

const RED = 0xff0000;
const GREEN = 0x00ff00;
const BLUE = 0x0000ff;

const heard: string[] = [];

const corner = stage.addChild(new Box('corner', RED, [0, 0, 100, 100]));
for (const type of ['pointerDown', 'pointerUp', 'click'] as const)
  corner.listen(type, null, () => heard.push(type));

// A turned window that clips, in a window that clips.
const outer = stage.addChild(new DisplayObject());
outer.setSize(200, 200);
outer.moveTo(200, 200);
outer.clipsContent = true;
const inner = outer.addChild(new DisplayObject());
inner.setSize(200, 200);
inner.moveTo(100, 0).angle = 45;
inner.clipsContent = true;
inner.addChild(new Box('clipped', GREEN, [-500, -500, 1000, 1000]));

// A green box that a filter makes red, partly outside the window.
const filtered = outer.addChild(new Box('filtered', GREEN, [-50, -50, 90, 90]));
const greenToRed = new ColorMatrixFilter();
greenToRed.matrix = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
filtered.filters = [greenToRed];

// One half of a box, seen through a mask.
const masked = stage.addChild(new Box('masked', BLUE, [900, 0, 200, 100]));
masked.mask = masked.addChild(new Box('mask', RED, [0, 0, 100, 100]));

// A wide layer: one box is in view at a time.
const layer = stage.addChild(new DisplayObject());
layer.name = 'layer';
layer.moveTo(600, 400);
for (let i = 0; i < 200; i++) layer.addChild(new Box(`box${i}`, BLUE, [i * 1000, 0, 100, 100]));

// A small window full of boxes that reach beyond it.
const full = stage.addChild(new DisplayObject());
full.setSize(40, 40);
full.moveTo(1100, 300);
full.clipsContent = true;
for (let i = 0; i < 150; i++) full.addChild(new Box(`red${i}`, RED, [0, 0, 100, 100]));

const form = stage.addChild(new Shape({ shape: 'rect', color: GREEN }));
form.setSize(100, 100);
form.moveTo(1000, 600);

const sign = stage.addChild(new TextField({ size: 100, color: RED, align: 'center' }));
sign.setSize(200, 100);
sign.moveTo(300, 480);
sign.text = 'I';

// More textures at once than the renderer's smallest batch takes: each text has one of its own.
for (const [i, letter] of [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMN'].entries()) {
  const text = stage.addChild(new TextField({ autoSize: 'both' }));
  text.text = letter;
  text.moveTo(20 * i, 660);
}

driver.connect({
  windows: () => [],
  launch: (name) => {
    if (name === 'scroll') {
      layer.x -= 150_000;
      outer.x += 500;
      full.x -= 100;
      full.setSize(60, 40);
      sign.color = BLUE;
    } else {
      // Takes a box out of the part of the layer that is not in view.
      stage.addChild(layer.children[0]!).moveTo(0, 400);
    }
  },
  save: () => ({ heard: heard.splice(0), keys: input.isDown(65), width: stage.width }),
  load: () => {},
});
await Screen.open(document.body);
