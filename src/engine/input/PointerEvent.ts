import type { DisplayObject } from '../display/DisplayObject.ts';

/** One finger on the screen, in stage units. */
export interface Touch {
  readonly id: number;
  readonly x: number;
  readonly y: number;
}

export type PointerEventType = 'pointerDown' | 'pointerMove' | 'pointerUp' | 'pointerLeave' | 'click';

/** What a finger or the mouse did, on its way from the touched object up to the stage. */
export class PointerEvent {
  private isStopped = false;

  constructor(
    readonly type: PointerEventType,
    /** The finger's number; the mouse is 0. */
    readonly id: number,
    readonly x: number,
    readonly y: number,
    /** The object that the press began on; of a click, what was under the finger at both ends. */
    readonly target: DisplayObject,
    /** All fingers on the screen, a lifted one no longer; null for the mouse. */
    readonly touches: readonly Touch[] | null,
  ) {}

  get stopped(): boolean {
    return this.isStopped;
  }

  /** Keeps the event from the parents of the object that hears it now. */
  stop(): void {
    this.isStopped = true;
  }
}
