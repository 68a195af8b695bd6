/*
 * Sends key events through the shared `input` and checks the last side that `SideKeys` reported.
 */
import { afterEach, expect, test } from 'vitest';
import { DisplayObject, input, stage } from '#engine';
import { SideKeys } from './SideKeys.ts';

const [A, D, SPACE] = [65, 68, 32];

afterEach(() => {
  // Both objects outlive a test, so held keys and old listeners would otherwise carry over.
  input.releaseAll();
  stage.disposeChildren();
});

test('the latest of two keys leads, the other one is in force again, and no third key stops the walk', () => {
  const heard: number[] = [];
  stage.addChild(new DisplayObject()).addScript(new SideKeys(A, D, (side) => heard.push(side)));
  // SPACE reports nothing, so the previous 1 stays last.
  const presses = [
    ['keyDown', D, 1],
    ['keyDown', A, -1],
    ['keyUp', A, 1],
    ['keyDown', SPACE, 1],
    ['keyUp', SPACE, 1],
    ['keyUp', D, 0],
  ] as const;
  for (const [press, code, side] of presses) {
    input[press](code);
    expect(heard.at(-1)).toBe(side);
  }
});
