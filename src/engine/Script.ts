import type { DisplayObject } from './display/DisplayObject.ts';
import type { PointerEvent } from './input/PointerEvent.ts';
import type { Clock } from './time/Clock.ts';
import type { Updatable } from './time/UpdateLoop.ts';

/**
 * Behaviour for one display object, such as a player, an enemy or a shot. Attach it with `owner.addScript(new
 * Player(level))`. A script overrides only the methods that it needs.
 */
export abstract class Script<Owner extends DisplayObject = DisplayObject> implements Updatable {
  /** The object that the script is attached to. Available in `awake` and later. */
  owner!: Owner;

  /** The clock of the owner; null while the owner is not on the stage. */
  get clock(): Clock | null {
    return this.owner.clock;
  }

  /** Whether the script has been removed, or its owner has been disposed. */
  disposed = false;

  advance(ms: number): void {
    this.update(ms);
  }

  /** Called as soon as the script is attached. */
  awake(): void {}
  /** Called in every step while the owner is on the stage. `ms` is the length of the step. */
  update(_ms: number): void {}
  /** Called once, when the script is removed or its owner is disposed. */
  destroy(): void {}

  pointerDown(_event: PointerEvent): void {}
  pointerMove(_event: PointerEvent): void {}
  pointerUp(_event: PointerEvent): void {}
  /** The pointer was pressed on the owner and has now left it. */
  pointerLeave(_event: PointerEvent): void {}
  click(_event: PointerEvent): void {}

  /** Keys are sent to every script on the stage. `code` is the `keyCode` of the key: 65 is A. */
  keyDown(_code: number): void {}
  keyUp(_code: number): void {}

  /** The owner's body starts to touch another body. */
  contactBegin(_other: DisplayObject): void {}
  contactEnd(_other: DisplayObject): void {}
}
