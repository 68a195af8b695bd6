import { EventBus } from '#core/EventBus';

/**
 * A player with their belongings (`own`). In a game for two, every event about a player ends with the index of that
 * player. In a game for one, the index is left out.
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

  /** Whether an event with this index is about this player. */
  matches(role?: number): boolean {
    return this.isAlone || role === this.index;
  }
}
