import type { DisplayObject, PointerEvent } from '#engine';
import { input, interfaceClock, stage } from '#engine';
import { DOUBLE_PRESS_MS } from '#shell/controls/isDoublePress';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { isButton } from './buttons.ts';

/** Duration of the second tap, and the minimum time between both. */
const TAP_DURATION_MS = 40;
/** If the finger moves further than this, the press is a drag, not a tap. */
const MAX_TAP_MOVE_PX = 20;
/** Added to the id of the finger for the second tap, because the player may use the first one again at once. */
const SECOND_TAP_FINGER_OFFSET = 10;

interface FirstTap {
  readonly x: number;
  readonly y: number;
  readonly startMs: number;
  readonly openWindows: readonly BaseWindow[];
}

/** From now on, turns each tap of any player into an accidental double tap while `isPlaying` is true. */
export class DoubleTaps {
  /** Buttons that the second half of a double tap has pressed in a window that was not open at the first half. */
  readonly accidentalPresses = new Set<string>();
  private readonly firstTaps = new Map<number, FirstTap>();
  private readonly down = input.down.bind(input);
  private readonly up = input.up.bind(input);

  constructor(private readonly isPlaying: () => boolean) {
    input.down = (finger, x, y) => {
      const openWindows = [...WindowMgr.Instance.openList];
      this.firstTaps.set(finger, { x, y, startMs: interfaceClock.now, openWindows });
      this.down(finger, x, y);
    };
    input.up = (finger, x, y) => {
      this.up(finger, x, y);
      this.planSecondTap(finger, x, y);
    };
  }

  /** Taps again after a random time, unless the first press has been a drag, or too long for a double tap. */
  private planSecondTap(finger: number, x: number, y: number): void {
    const firstTap = this.firstTaps.get(finger);
    if (!firstTap || Math.hypot(x - firstTap.x, y - firstTap.y) > MAX_TAP_MOVE_PX) return;
    const remainingMs = firstTap.startMs + DOUBLE_PRESS_MS - interfaceClock.now;
    const maxExtraDelayMs = remainingMs - 2 * TAP_DURATION_MS;
    if (maxExtraDelayMs < 0) return;
    const delayMs = TAP_DURATION_MS + Math.random() * maxExtraDelayMs;
    interfaceClock.once(delayMs, {}, () =>
      this.tapAgain(finger + SECOND_TAP_FINGER_OFFSET, x, y, firstTap.openWindows),
    );
  }

  private tapAgain(finger: number, x: number, y: number, windowsBefore: readonly BaseWindow[]): void {
    if (!this.isPlaying()) return;
    const recordPress = ({ target }: PointerEvent) => this.recordAccidentalPress(target, windowsBefore);
    stage.listen('pointerDown', this, recordPress);
    this.down(finger, x, y);
    stage.unlisten('pointerDown', this, recordPress);
    interfaceClock.once(TAP_DURATION_MS, {}, () => this.up(finger, x, y));
  }

  private recordAccidentalPress(target: DisplayObject, windowsBefore: readonly BaseWindow[]): void {
    const pressedObjects = withAncestors(target);
    const window = WindowMgr.Instance.openList.find(({ view }) => pressedObjects.includes(view));
    const button = pressedObjects.find(isButton);
    if (window && button && !windowsBefore.includes(window))
      this.accidentalPresses.add(`${window.constructor.name}/${button.name}`);
  }
}

/** Returns the object and all objects that contain it, from the inside out. */
function withAncestors(object: DisplayObject): DisplayObject[] {
  return object.parent ? [object, ...withAncestors(object.parent)] : [object];
}
