import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import { tapAt } from './fingers.ts';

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
  tapAt(tip, forMs);
  return true;
}
