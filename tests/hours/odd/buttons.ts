import type { DisplayObject } from '#engine';
import { driver, input, stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';

/** A finger that no other player has. */
const FINGER = 5;
const TAP_MS = 50;

/** They lead into other games, which have players of their own. */
const ELSEWHERE = /^(fish|rirUzav|games|moreG|yxGame|godWp|hxsy)Btn$/;

/** All that a finger reaches in the window in front, and that answers it. */
export function buttonsInReach(): DisplayObject[] {
  const found: DisplayObject[] = [];
  const look = (object: DisplayObject) => {
    if (!object.visible || !object.touchable) return;
    if ((object.fingerRoom > 0 || object.onClick) && input.canPress(object)) found.push(object);
    for (const child of object.children) look(child);
  };
  const front = WindowMgr.Instance.stack.at(-1);
  if (front) look(front.view);
  return found.filter(({ name }) => !ELSEWHERE.test(name));
}

export function tap(button: DisplayObject): void {
  const { x, y } = button.middleIn(stage);
  input.down(FINGER, x, y);
  driver.advance(TAP_MS);
  input.up(FINGER, x, y);
}

export const oneOf = <T>(things: readonly T[]): T | undefined =>
  things[Math.floor(Math.random() * things.length)];

export const chance = (share: number) => Math.random() < share;
