import type { DisplayObject, PointerEvent, Touch } from '#engine';
import { input, Script } from '#engine';
import { Button } from '#toolkit';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';

/** A button, and the key that holds it too. */
export type ButtonWithKey = readonly [button: DisplayObject, key?: string];

/** In a step in which nothing has changed, `before` is what is held. */
type HeldButtonListener = (held: DisplayObject | null, heldBefore: DisplayObject | null) => void;

/**
 * Tells which of some buttons is held, by a finger, the mouse or its key: at once when that changes, and again in every
 * step while it stays so. The latest one counts, and the one before it again when that is let go. A thumb may slide from
 * one to the next, and onto a neighbour that otherwise minds itself. What lies beneath a window is not held.
 */
export function trackHeldButton(
  buttons: readonly ButtonWithKey[],
  onUpdate: HeldButtonListener,
  neighbour?: DisplayObject,
): void {
  buttons[0]?.[0].addScript(new HeldButtonTracker(buttons, onUpdate, neighbour));
}

class HeldButtonTracker extends Script {
  /** Fingers by their number and keys by their name, the latest last; and where the fingers are. */
  private readonly fingersAndKeys = new Map<number | string, Touch | null>();
  private heldButton: DisplayObject | null = null;

  constructor(
    private readonly buttons: readonly ButtonWithKey[],
    private readonly onUpdate: HeldButtonListener,
    private readonly neighbour: DisplayObject | undefined,
  ) {
    super();
  }

  override awake(): void {
    const follow = (finger: PointerEvent) => this.trackFinger(finger);
    for (const [button, key] of this.buttons) {
      if (key) showKey(button, key);
      if (button instanceof Button) button.silent = true;
      for (const type of ['pointerDown', 'pointerMove', 'pointerUp']) button.listen(type, this, follow);
    }
  }

  override keyDown(): void {
    this.updateHeldButton();
  }

  override keyUp(): void {
    this.updateHeldButton();
  }

  override update(): void {
    if (!this.updateHeldButton() && this.heldButton) this.onUpdate(this.heldButton, this.heldButton);
  }

  private trackFinger(finger: PointerEvent): void {
    if (input.isPointerDown(finger.id)) this.fingersAndKeys.set(finger.id, finger);
    else this.fingersAndKeys.delete(finger.id);
    this.updateHeldButton();
  }

  /** Whether something else is held than before. In a pause only letting go counts. */
  private updateHeldButton(): boolean {
    const heldBefore = this.heldButton;
    this.trackKeys();
    if (this.clock?.paused && this.fingersAndKeys.size > 0) return false;
    this.heldButton = this.findHeldButton();
    if (this.heldButton === heldBefore) return false;
    this.onUpdate(this.heldButton, heldBefore);
    return true;
  }

  private trackKeys(): void {
    for (const [, key] of this.buttons) {
      if (!key) continue;
      if (!input.isDown(keyCodeOf(key))) this.fingersAndKeys.delete(key);
      else if (!this.fingersAndKeys.has(key)) this.fingersAndKeys.set(key, null);
    }
  }

  private findHeldButton(): DisplayObject | null {
    const { neighbour } = this;
    const buttons: readonly ButtonWithKey[] = neighbour ? [...this.buttons, [neighbour]] : this.buttons;
    let latest: DisplayObject | null = null;
    for (const [holder, finger] of this.fingersAndKeys) {
      const held = buttons.find(([button, key]) =>
        finger ? input.isTouchOn(button, finger) : key === holder && input.canPress(button),
      );
      latest = held?.[0] ?? latest;
    }
    return latest;
  }
}
