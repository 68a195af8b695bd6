import { EventBus } from '#core/EventBus';

/**
 * A player with their belongings (`own`). In a game for two, every event about a player ends with the index of that
 * player. In a game for one, the index is left out.
 */
export abstract class Role<Belongings> {
  constructor(
    readonly index: number,
    readonly isSinglePlayer: boolean,
    readonly own: Belongings,
  ) {}

  send(event: string, ...payload: readonly unknown[]): void {
    EventBus.Send(event, this.isSinglePlayer ? payload : [...payload, this.index]);
  }

  /** Whether an event with this index is about this player. */
  matches(role?: number): boolean {
    return this.isSinglePlayer || role === this.index;
  }
}
