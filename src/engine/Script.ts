import type { DisplayObject } from './display/DisplayObject.ts';
import type { PointerEvent } from './input/PointerEvent.ts';
import type { Clock } from './time/Clock.ts';
import type { Updatable } from './time/UpdateLoop.ts';

/**
 * Behaviour for one display object: a player, an enemy, a shot. `owner.addScript(new Player(level))` attaches
 * it. A script overrides the hooks that it needs; the others cost nothing.
 */
export abstract class Script<Owner extends DisplayObject = DisplayObject> implements Updatable {
  /** The object it belongs to, there from `awake` on. */
  owner!: Owner;

  /** The clock of the place where the owner stands; null while the owner is not on the stage. */
  get clock(): Clock | null {
    return this.owner.clock;
  }

  /** Whether it has ended, alone or with its owner. */
  disposed = false;

  advance(ms: number): void {
    this.update(ms);
  }

  /** Runs at once when the script is attached. */
  awake(): void {}
  /** Runs in every step while the owner is on the stage; `ms` is the length of the step. */
  update(_ms: number): void {}
  /** Runs once, inside the owner's disposal or when the script is removed. */
  destroy(): void {}

  pointerDown(_event: PointerEvent): void {}
  pointerMove(_event: PointerEvent): void {}
  pointerUp(_event: PointerEvent): void {}
  /** A held pointer has left the owner. */
  pointerLeave(_event: PointerEvent): void {}
  click(_event: PointerEvent): void {}

  /** Every script on the stage hears the keys; `code` is the key's number (65 is A). */
  keyDown(_code: number): void {}
  keyUp(_code: number): void {}

  /** The owner's body begins to touch another one. */
  contactBegin(_other: DisplayObject): void {}
  contactEnd(_other: DisplayObject): void {}
}
