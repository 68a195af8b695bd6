import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Button, List } from '#toolkit';
import { PressEffect } from '../../src/toolkit/PressEffect.ts';
import { visibleInFrontWindow } from './visibleInFrontWindow.ts';

/** These parts look like buttons, but the hero walks into them, or they only show the player's character. */
const NOT_FOR_PRESSING = ['GiftBox', 'lbBtn', 'role'];

/** Returns a button in the front window that does nothing when the player presses it, or undefined. */
export function findDeadButton(): Button | undefined {
  const [view, ...parts] = visibleInFrontWindow();
  return parts
    .filter((part) => part instanceof Button)
    .find((button) => !NOT_FOR_PRESSING.includes(button.name) && !reactsToPress(button, view));
}

/** Whether a button, or something around it in the window, handles presses. */
function reactsToPress(button: Button, view: DisplayObject | undefined): boolean {
  const selectsPage = button.getController('button')?.pages.includes('selected');
  if (!button.enabled || selectsPage) return true;
  for (let object: DisplayObject | null = button; object && object !== view; object = object.parent)
    if (!object.renderable || handlesPresses(object)) return true;
  return false;
}

const handlesPresses = (object: DisplayObject): boolean =>
  object.ownListenerCount > 0 ||
  (object instanceof List && object.onClickRow !== null) ||
  object.scripts.some(
    (script) =>
      !(script instanceof PressEffect) &&
      (script.click !== Script.prototype.click || script.pointerDown !== Script.prototype.pointerDown),
  );
