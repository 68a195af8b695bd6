import type { DisplayObject, PointerEvent, Touch } from '#engine';
import { input, Script } from '#engine';
import { Button } from '#toolkit';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';

/** A button and the key that also holds it. */
export type ButtonWithKey = readonly [button: DisplayObject, key?: string | undefined];

/** If nothing has changed since the last call, both arguments are the same. */
type HeldButtonListener = (heldButton: DisplayObject | null, previouslyHeld: DisplayObject | null) => void;

/**
 * Calls `onUpdate` with the button that is held by a finger, the mouse or its key: when another button is held, and in
 * every step while a button is held. Of several held buttons, the latest counts. When it is released, the previous one
 * does. A finger can slide from one button to the next, and to `neighbour`, a button that has its own handler. Buttons
 * covered by a window don't count.
 */
export function trackHeldButton(
  buttons: readonly ButtonWithKey[],
  onUpdate: HeldButtonListener,
  neighbour?: DisplayObject,
): void {
  const [firstButton] = buttons[0] ?? [];
  firstButton?.addScript(new HeldButtonTracker(buttons, onUpdate, neighbour));
}

/** Handlers for a single button. */
interface HoldHandlers {
  readonly onPress: () => void;
  /** Called in every step while the button is held. */
  readonly onHold?: () => void;
  readonly onRelease?: () => void;
}

/** Like `trackHeldButton`, but for a single button: calls a handler when it is pressed, held and released. */
export function trackSingleButton(
  button: DisplayObject,
  key: string | undefined,
  { onPress, onHold, onRelease }: HoldHandlers,
): void {
  trackHeldButton([[button, key]], (heldButton, previouslyHeld) => {
    if (!heldButton) onRelease?.();
    else if (heldButton === previouslyHeld) onHold?.();
    else onPress();
  });
}

class HeldButtonTracker extends Script {
  /** Fingers by id and keys by name, the latest last. The value is the position of the finger, or null for keys. */
  private readonly fingersAndKeys = new Map<number | string, Touch | null>();
  private heldButton: DisplayObject | null = null;
  private readonly touchableButtons: readonly DisplayObject[];

  constructor(
    private readonly buttons: readonly ButtonWithKey[],
    private readonly onUpdate: HeldButtonListener,
    neighbour: DisplayObject | undefined,
  ) {
    super();
    const ownButtons = buttons.map(([button]) => button);
    this.touchableButtons = neighbour ? [...ownButtons, neighbour] : ownButtons;
  }

  override awake(): void {
    const onTouch = (finger: PointerEvent) => this.trackFinger(finger);
    for (const [button, key] of this.buttons) {
      // Not every button has a key.
      if (key) showKey(button, key);
      // When the finger is lifted, the button has already acted, so a click sound would come too late.
      if (button instanceof Button) button.silent = true;
      for (const type of ['pointerDown', 'pointerMove', 'pointerUp']) button.listen(type, this, onTouch);
    }
  }

  override keyDown(): void {
    this.updateHeldButton();
  }

  override keyUp(): void {
    this.updateHeldButton();
  }

  override update(): void {
    const hasChanged = this.updateHeldButton();
    const { heldButton } = this;
    // `updateHeldButton` has already reported a change.
    if (!hasChanged && heldButton) this.onUpdate(heldButton, heldButton);
  }

  private trackFinger(finger: PointerEvent): void {
    if (input.isPointerDown(finger.id)) this.fingersAndKeys.set(finger.id, finger);
    else this.fingersAndKeys.delete(finger.id);
    this.updateHeldButton();
  }

  /** Calls `onUpdate` if another button is held than before, and returns whether that is the case. */
  private updateHeldButton(): boolean {
    this.trackKeys();
    // During a pause, the held button stays the same until the player has released everything.
    const isAnythingHeld = this.fingersAndKeys.size > 0;
    if (isAnythingHeld && this.clock?.paused) return false;
    const previouslyHeld = this.heldButton;
    this.heldButton = this.findHeldButton();
    if (this.heldButton === previouslyHeld) return false;
    this.onUpdate(this.heldButton, previouslyHeld);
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
    for (const [fingerOrKey, touch] of [...this.fingersAndKeys].reverse()) {
      const button = this.findButtonHeldBy(fingerOrKey, touch);
      if (button) return button;
    }
    return null;
  }

  private findButtonHeldBy(fingerOrKey: number | string, touch: Touch | null): DisplayObject | null {
    if (touch) return this.touchableButtons.find((button) => input.isTouchOn(button, touch)) ?? null;
    // Only keys have no touch.
    const isHeld = ([button, key]: ButtonWithKey) => key === fingerOrKey && input.canPress(button);
    return this.buttons.find(isHeld)?.[0] ?? null;
  }
}
