import { EventBus } from '#core/EventBus';

/**
 * Somebody who plays, with what he owns. Where two play, every event about one of them names him, as its last word;
 * whoever plays alone needs no name.
 */
export abstract class Role<Own> {
  constructor(
    readonly index: number,
    readonly isAlone: boolean,
    readonly own: Own,
  ) {}

  send(event: string, ...payload: readonly unknown[]): void {
    EventBus.Send(event, this.isAlone ? payload : [...payload, this.index]);
  }

  /** Whether an event means him. */
  matches(role?: number): boolean {
    return this.isAlone || role === this.index;
  }
}
