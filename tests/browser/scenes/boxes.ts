// Puts coloured boxes on the stage, for `engine.test.ts`.

import { ColorMatrixFilter, Texture } from 'pixi.js';
import type { DrawElement } from '#engine';
import { DisplayObject, Drawable, driver, input, QuadElement, Screen, stage } from '#engine';
import { Shape, TextField } from '#toolkit';

class Box extends Drawable {
  private readonly quad = new QuadElement(this, Texture.WHITE);

  constructor(name: string, color: number, [x, y, width, height]: readonly [number, number, number, number]) {
    super();
    this.name = name;
    this.touchableEverywhere = true;
    // The two tints are multiplied, so both must work for the right colour.
    this.quad.tint = color | GREEN;
    this.tint = color | BLUE;
    this.setSize(width, height);
    this.moveTo(x, y);
  }

  protected draw(): readonly DrawElement[] {
    return [this.quad.place(0, 0, this.width, this.height)];
  }
}

const RED = 0xff0000;
const GREEN = 0x00ff00;
const BLUE = 0x0000ff;

const receivedEvents: string[] = [];

const corner = stage.addChild(new Box('corner', RED, [0, 0, 100, 100]));
for (const type of ['pointerDown', 'pointerUp', 'click'] as const)
  corner.listen(type, null, () => receivedEvents.push(type));

// A rotated container that clips its content, inside another one.
const outerClip = stage.addChild(new DisplayObject());
outerClip.setSize(200, 200);
outerClip.moveTo(200, 200);
outerClip.clipsContent = true;
const rotatedClip = outerClip.addChild(new DisplayObject());
rotatedClip.setSize(200, 200);
rotatedClip.moveTo(100, 0).angle = 45;
rotatedClip.clipsContent = true;
rotatedClip.addChild(new Box('clipped', GREEN, [-500, -500, 1000, 1000]));

// A green box that a filter turns red. It is partly outside the container.
const filtered = outerClip.addChild(new Box('filtered', GREEN, [-50, -50, 90, 90]));
const greenToRed = new ColorMatrixFilter();
greenToRed.matrix = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
filtered.filters = [greenToRed];

// A box whose right half is hidden by a mask.
const masked = stage.addChild(new Box('masked', BLUE, [900, 0, 200, 100]));
masked.mask = masked.addChild(new Box('mask', RED, [0, 0, 100, 100]));

// A layer that is much wider than the screen. Only one of its boxes is visible at a time.
const wideLayer = stage.addChild(new DisplayObject());
wideLayer.name = 'layer';
wideLayer.moveTo(600, 400);
for (let i = 0; i < 200; i++) wideLayer.addChild(new Box(`box${i}`, BLUE, [i * 1000, 0, 100, 100]));

// A small container that clips many boxes, all larger than itself.
const crowdedClip = stage.addChild(new DisplayObject());
crowdedClip.setSize(40, 40);
crowdedClip.moveTo(1100, 300);
crowdedClip.clipsContent = true;
for (let i = 0; i < 150; i++) crowdedClip.addChild(new Box(`red${i}`, RED, [0, 0, 100, 100]));

const shape = stage.addChild(new Shape({ shape: 'rect', color: GREEN }));
shape.setSize(100, 100);
shape.moveTo(1000, 600);

const letter = stage.addChild(new TextField({ size: 100, color: RED, align: 'center' }));
letter.setSize(200, 100);
letter.moveTo(300, 480);
letter.text = 'I';

// Each text has its own texture. Together, these are more textures than the renderer's smallest batch can hold.
for (const [i, character] of [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMN'].entries()) {
  const text = stage.addChild(new TextField({ autoSize: 'both' }));
  text.text = character;
  text.moveTo(20 * i, 660);
}

driver.connect({
  windows: () => [],
  launch: (name) => {
    if (name === 'scroll') {
      wideLayer.x -= 150_000;
      outerClip.x += 500;
      crowdedClip.x -= 100;
      crowdedClip.setSize(60, 40);
      letter.color = BLUE;
    } else {
      // Moves a box from the invisible part of the layer to the stage.
      stage.addChild(wideLayer.children[0]!).moveTo(0, 400);
    }
  },
  save: () => ({
    events: receivedEvents.splice(0),
    isKeyDown: input.isDown(65),
    stageWidth: stage.width,
  }),
  load: () => {},
});
await Screen.open(document.body);
