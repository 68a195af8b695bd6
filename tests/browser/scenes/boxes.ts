// Puts coloured boxes on the stage, for `engine.test.ts`.

import { ColorMatrixFilter, Texture } from 'pixi.js';
import type { DrawElement } from '#engine';
import { DisplayObject, Drawable, driver, input, QuadElement, Screen, stage } from '#engine';
import { Shape, TextField } from '#toolkit';
import type { Area } from './areas.ts';
import {
  CLIP,
  CLIP_SHIFT_X,
  CORNER,
  CROWDED_CLIP,
  FILTERED_BOX,
  LAYER_BOX,
  LETTER,
  MASKED_BOX,
  MOVE_OBJECTS,
  MOVED_CROWDED_CLIP,
  SHAPE,
  SQUARE_TIP,
  TAKEN_OUT_BOX,
} from './areas.ts';

class Box extends Drawable {
  private readonly quad = new QuadElement(this, Texture.WHITE);

  constructor(name: string, color: number, area: Area) {
    super();
    this.name = name;
    this.touchableEverywhere = true;
    // The two tints are multiplied, so both must work for the right colour.
    this.quad.tint = color | GREEN;
    this.tint = color | BLUE;
    place(this, area);
  }

  protected updateDrawElements(): readonly DrawElement[] {
    return [this.quad.place(0, 0, this.width, this.height)];
  }
}

function place(object: DisplayObject, { x, y, width, height }: Area): void {
  object.setSize(width, height);
  object.moveTo(x, y);
}

const RED = 0xff0000;
const GREEN = 0x00ff00;
const BLUE = 0x0000ff;

const receivedEvents: string[] = [];

const corner = stage.addChild(new Box('corner', RED, CORNER));
for (const type of ['pointerDown', 'pointerUp', 'click'] as const)
  corner.listen(type, null, () => receivedEvents.push(type));

// A rotated container that clips its content, inside another one.
const outerClip = stage.addChild(new DisplayObject());
place(outerClip, CLIP);
outerClip.clipsContent = true;
const rotatedClip = outerClip.addChild(new DisplayObject());
rotatedClip.setSize(200, 200);
rotatedClip.moveTo(SQUARE_TIP.x - CLIP.x, SQUARE_TIP.y - CLIP.y).angle = 45;
rotatedClip.clipsContent = true;
rotatedClip.addChild(new Box('clipped', GREEN, { x: -500, y: -500, width: 1000, height: 1000 }));

// A green box that a filter turns red. It is partly outside the container.
const filtered = outerClip.addChild(new Box('filtered', GREEN, FILTERED_BOX));
filtered.moveTo(FILTERED_BOX.x - CLIP.x, FILTERED_BOX.y - CLIP.y);
const greenToRed = new ColorMatrixFilter();
greenToRed.matrix = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
filtered.filters = [greenToRed];

// A box whose right half is hidden by a mask.
const masked = stage.addChild(new Box('masked', BLUE, MASKED_BOX));
masked.mask = masked.addChild(
  new Box('mask', RED, { x: 0, y: 0, width: MASKED_BOX.width / 2, height: MASKED_BOX.height }),
);

// A layer that is much wider than the screen. Only one of its boxes is visible at a time.
const wideLayer = stage.addChild(new DisplayObject());
wideLayer.name = 'layer';
wideLayer.moveTo(LAYER_BOX.x, LAYER_BOX.y);
for (let i = 0; i < 200; i++)
  wideLayer.addChild(new Box(`box${i}`, BLUE, { ...LAYER_BOX, x: i * 1000, y: 0 }));

// A small container that clips many boxes, all larger than itself.
const crowdedClip = stage.addChild(new DisplayObject());
place(crowdedClip, CROWDED_CLIP);
crowdedClip.clipsContent = true;
for (let i = 0; i < 150; i++)
  crowdedClip.addChild(new Box(`red${i}`, RED, { x: 0, y: 0, width: 100, height: 100 }));

const shape = stage.addChild(new Shape({ shape: 'rect', color: GREEN }));
place(shape, SHAPE);

const letter = stage.addChild(new TextField({ size: 100, color: RED, align: 'center' }));
place(letter, LETTER);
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
    if (name === MOVE_OBJECTS) {
      // Another box of the layer moves to the same place.
      wideLayer.x -= 150_000;
      outerClip.x += CLIP_SHIFT_X;
      place(crowdedClip, MOVED_CROWDED_CLIP);
      letter.color = BLUE;
    } else {
      // Moves a box from the invisible part of the layer to the stage.
      stage.addChild(wideLayer.children[0]!).moveTo(TAKEN_OUT_BOX.x, TAKEN_OUT_BOX.y);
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
