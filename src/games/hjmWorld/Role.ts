import { EventBus } from '#core/EventBus';
import type { Belongings } from './Belongings.ts';
import { ofOne, ofTwo } from './Belongings.ts';

/**
 * Somebody who plays, with what he owns. Where two play, every event about one of them names him, as its last word;
 * whoever plays alone needs no name.
 */
export class Role {
  readonly own: Belongings;

  constructor(
    readonly index: number,
    readonly isAlone: boolean,
  ) {
    this.own = isAlone ? ofOne : ofTwo(index);
  }

  tell(event: string, ...payload: readonly unknown[]): void {
    EventBus.Send(event, this.isAlone ? payload : [...payload, this.index]);
  }

  /** Whether an event means him. */
  isMeant(role?: number): boolean {
    return this.isAlone || role === this.index;
  }
}
