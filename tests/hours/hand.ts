import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { driver, input, runFor, stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';

const FINGER = 9;
const TAP_MS = 50;

/** Where the hand of the game or of the window over it points now. */
function fingertip(): PointData | null {
  const seen = (object: DisplayObject): DisplayObject | undefined => {
    if (!object.visible) return undefined;
    if (object.getScript(PointingHand)) return object;
    for (const child of object.children) {
      const hand = seen(child);
      if (hand) return hand;
    }
    return undefined;
  };
  const window = WindowMgr.Instance.stack.at(-1);
  const hand = window && seen(window.view);
  return hand ? hand.convertTo(stage, { x: hand.width / 2, y: hand.height }) : null;
}

/** Presses what the game's hand points at, as a player does who was told nothing else. False if it points nowhere. */
export function followHand(forMs = TAP_MS): boolean {
  const tip = fingertip();
  if (!tip) return false;
  input.down(FINGER, tip.x, tip.y);
  runFor(forMs);
  input.up(FINGER, tip.x, tip.y);
  return true;
}

/** Presses the first of these buttons that the window in front has in reach. False if it has none of them. */
export function pressFirst(...names: readonly string[]): boolean {
  const window = driver.windows().at(-1);
  const path = names.map((name) => `${window}/${name}`).find((path) => driver.find(path)?.touchable);
  if (path) click(path);
  return path !== undefined;
}
