import type { DisplayObject, PointerEvent, Touch } from '#engine';
import { input, Script } from '#engine';
import { Button } from '#toolkit';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';
import { NewPressDetector } from './NewPressDetector.ts';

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

interface SingleButtonOptions {
  /** A key that also holds the button. */
  readonly key?: string;
  /** Also called if the finger or key was already down when a window closed or the button appeared. For attacks. */
  readonly onPress?: () => void;
  /** Only called for presses that begin while the button can be pressed. */
  readonly onNewPress?: () => void;
  /** Called in every step while the button is held. */
  readonly onHold?: () => void;
  readonly onRelease?: () => void;
}

/** Like `trackHeldButton`, but for a single button. */
export function trackSingleButton(
  button: DisplayObject,
  { key, onPress, onNewPress, onHold, onRelease }: SingleButtonOptions,
): void {
  // Added first, so that it receives each press before `trackHeldButton` does.
  const detector = onNewPress && button.addScript(new NewPressDetector(key));
  const onUpdate: HeldButtonListener = (heldButton, previouslyHeld) => {
    if (heldButton === null) {
      onRelease?.();
    } else if (previouslyHeld === null) {
      onPress?.();
      if (detector?.isNewPress) onNewPress?.();
    } else {
      onHold?.();
    }
  };
  trackHeldButton([[button, key]], onUpdate);
}

/** A finger on the screen or a pressed key. */
interface Press {
  /** Returns the button that the finger or the key holds at the moment. */
  readonly findButton: () => DisplayObject | null;
}

class HeldButtonTracker extends Script {
  /** The fingers by their ids and the pressed keys by their names, the latest last. */
  private readonly presses = new Map<number | string, Press>();
  private heldButton: DisplayObject | null = null;

  constructor(
    private readonly buttons: readonly ButtonWithKey[],
    private readonly onUpdate: HeldButtonListener,
    private readonly neighbour: DisplayObject | undefined,
  ) {
    super();
  }

  override awake(): void {
    for (const [button, key] of this.buttons) {
      if (key) showKey(button, key);
      // When the finger is lifted, the button has already acted, so a click sound would come too late.
      if (button instanceof Button) button.silent = true;
      for (const type of ['pointerDown', 'pointerMove', 'pointerUp'])
        button.listen(type, this, this.trackFinger);
    }
  }

  override keyDown(): void {
    this.updateHeldButton();
  }

  override keyUp(): void {
    this.updateHeldButton();
  }

  override update(): void {
    const hasReportedChange = this.updateHeldButton();
    const { heldButton } = this;
    if (heldButton && !hasReportedChange) this.onUpdate(heldButton, heldButton);
  }

  private trackFinger(finger: PointerEvent): void {
    const { id } = finger;
    if (input.isPointerDown(id)) this.presses.set(id, { findButton: () => this.buttonUnder(finger) });
    else this.presses.delete(id);
    this.updateHeldButton();
  }

  private trackKeys(): void {
    for (const [, key] of this.buttons) {
      if (!key) continue;
      if (!input.isDown(keyCodeOf(key))) this.presses.delete(key);
      else if (!this.presses.has(key)) this.presses.set(key, { findButton: () => this.buttonWithKey(key) });
    }
  }

  private buttonUnder(finger: Touch): DisplayObject | null {
    const held = this.buttons.find(([button]) => input.isTouchOn(button, finger));
    if (held) return held[0];
    const { neighbour } = this;
    return neighbour && input.isTouchOn(neighbour, finger) ? neighbour : null;
  }

  private buttonWithKey(key: string): DisplayObject | null {
    const held = this.buttons.find(([button, ownKey]) => ownKey === key && input.canPress(button));
    return held ? held[0] : null;
  }

  /** Calls `onUpdate` if another button is held than before, and returns whether that is the case. */
  private updateHeldButton(): boolean {
    this.trackKeys();
    const previouslyHeld = this.heldButton;
    this.heldButton = this.findHeldButton();
    if (this.heldButton === previouslyHeld) return false;
    this.onUpdate(this.heldButton, previouslyHeld);
    return true;
  }

  private findHeldButton(): DisplayObject | null {
    // During a pause, a button counts as held until the player has released everything.
    if (this.clock?.paused && this.presses.size > 0) return this.heldButton;
    const latestFirst = [...this.presses.values()].reverse();
    for (const press of latestFirst) {
      const button = press.findButton();
      if (button) return button;
    }
    return null;
  }
}
