import type { DisplayObject, PointerEvent, Touch } from '#engine';
import { input, Script } from '#engine';
import { Button } from '#toolkit';
import { showKey } from './keyCaps.ts';
import { keyCodeOf } from './keys.ts';

/** A button, and the key that holds it too. */
export type ButtonWithKey = readonly [button: DisplayObject, key?: string];

/** In a step in which nothing has changed, `before` is what is held. */
type Tell = (held: DisplayObject | null, before: DisplayObject | null) => void;

/**
 * Tells which of some buttons is held, by a finger, the mouse or its key: at once when that changes, and again in every
 * step while it stays so. The latest one counts, and the one before it again when that is let go. A thumb may slide from
 * one to the next, and onto a neighbour that otherwise minds itself. What lies beneath a window is not held.
 */
export function trackHeldButton(
  buttons: readonly ButtonWithKey[],
  tell: Tell,
  neighbour?: DisplayObject,
): void {
  buttons[0]?.[0].addScript(new HeldButtons(buttons, tell, neighbour));
}

class HeldButtons extends Script {
  /** Fingers by their number and keys by their name, the latest last; and where the fingers are. */
  private readonly holders = new Map<number | string, Touch | null>();
  private held: DisplayObject | null = null;

  constructor(
    private readonly buttons: readonly ButtonWithKey[],
    private readonly tell: Tell,
    private readonly neighbour: DisplayObject | undefined,
  ) {
    super();
  }

  override awake(): void {
    const follow = (finger: PointerEvent) => this.follow(finger);
    for (const [button, key] of this.buttons) {
      if (key) showKey(button, key);
      if (button instanceof Button) button.silent = true;
      for (const type of ['pointerDown', 'pointerMove', 'pointerUp']) button.listen(type, this, follow);
    }
  }

  override keyDown(): void {
    this.look();
  }

  override keyUp(): void {
    this.look();
  }

  override update(): void {
    if (!this.look() && this.held) this.tell(this.held, this.held);
  }

  private follow(finger: PointerEvent): void {
    if (input.isPointerDown(finger.id)) this.holders.set(finger.id, finger);
    else this.holders.delete(finger.id);
    this.look();
  }

  /** Whether something else is held than before. In a pause only letting go counts. */
  private look(): boolean {
    const before = this.held;
    this.followKeys();
    if (this.clock?.paused && this.holders.size > 0) return false;
    this.held = this.latest();
    if (this.held === before) return false;
    this.tell(this.held, before);
    return true;
  }

  private followKeys(): void {
    for (const [, key] of this.buttons) {
      if (!key) continue;
      if (!input.isDown(keyCodeOf(key))) this.holders.delete(key);
      else if (!this.holders.has(key)) this.holders.set(key, null);
    }
  }

  private latest(): DisplayObject | null {
    const { neighbour } = this;
    const buttons: readonly ButtonWithKey[] = neighbour ? [...this.buttons, [neighbour]] : this.buttons;
    let latest: DisplayObject | null = null;
    for (const [holder, finger] of this.holders) {
      const held = buttons.find(([button, key]) =>
        finger ? input.isTouchOn(button, finger) : key === holder && input.canPress(button),
      );
      latest = held?.[0] ?? latest;
    }
    return latest;
  }
}
