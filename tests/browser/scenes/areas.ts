// Areas of the objects in `boxes.ts` on the stage, so that tests can refer to them.

export interface Area {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const area = (x: number, y: number, width: number, height: number): Area => ({ x, y, width, height });

/** A red box in the top left corner of the stage. */
export const CORNER = area(0, 0, 100, 100);

/** A container that clips a green square, and a red box that begins left of it and above it. */
export const CLIP = area(200, 200, 200, 200);
/** The upper tip of the square, which is rotated by 45 degrees. */
export const SQUARE_TIP = { x: 300, y: 200 } as const;
export const FILTERED_BOX = area(150, 150, 90, 90);

/** A small container that clips many larger red boxes. */
export const CROWDED_CLIP = area(1100, 300, 40, 40);

/** The commands that `boxes.ts` understands, and what they change. */
export const MOVE_OBJECTS = 'move objects';
export const CLIP_SHIFT_X = 500;
export const MOVED_CROWDED_CLIP = area(1000, 300, 60, 40);
export const TAKE_BOX_OUT = 'take a box out of the layer';
export const TAKEN_OUT_BOX = area(0, 400, 100, 100);

/** A blue box with a mask that hides its right half. */
export const MASKED_BOX = area(900, 0, 200, 100);
/** The only blue box of a wide layer that is on the stage. */
export const LAYER_BOX = area(600, 400, 100, 100);
/** A text field with a red letter in the middle. It turns blue when the objects move. */
export const LETTER = area(300, 480, 200, 100);
/** A green shape that never changes. */
export const SHAPE = area(1000, 600, 100, 100);
