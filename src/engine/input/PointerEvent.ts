import type { DisplayObject } from '../display/DisplayObject.ts';

/** A finger on the screen, in stage units. */
export interface Touch {
  readonly id: number;
  readonly x: number;
  readonly y: number;
}

export type PointerEventType = 'pointerDown' | 'pointerMove' | 'pointerUp' | 'pointerLeave' | 'click';

/** An event of a finger or the mouse. It is sent to the pressed object first, then to its ancestors up to the stage. */
export class PointerEvent {
  private isStopped = false;

  constructor(
    readonly type: PointerEventType,
    /** The number of the finger, or 0 for the mouse. */
    readonly id: number,
    readonly x: number,
    readonly y: number,
    /**
     * The innermost object that receives this event. For a click, the pointer was on it both when it went down and when
     * it was released.
     */
    readonly target: DisplayObject,
    /** All fingers that are on the screen now, or null for the mouse. */
    readonly touches: readonly Touch[] | null,
  ) {}

  get isPropagationStopped(): boolean {
    return this.isStopped;
  }

  /** Prevents the event from reaching the ancestors of the current object. */
  stop(): void {
    this.isStopped = true;
  }
}
