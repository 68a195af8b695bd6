/**
 * Keeps the listeners of each event type in a list and calls them in the order they were added.
 * `add` and `remove` are arrow functions, so they work when passed on without their object.
 */
type Listener = (event: object) => void;

/** The event methods of a web page that the engine uses. */
export class EventListeners {
  private readonly byType = new Map<string, Listener[]>();

  readonly add = (type: string, listener: Listener): void => {
    const others = this.byType.get(type);
    if (others) others.push(listener);
    else this.byType.set(type, [listener]);
  };

  readonly remove = (type: string, listener: Listener): void => {
    const others = this.byType.get(type) ?? [];
    // The new list leaves a running `dispatch` on the old one, so it skips no listener.
    this.byType.set(
      type,
      others.filter((other) => other !== listener),
    );
  };

  dispatch(type: string, event: object): void {
    for (const listener of this.byType.get(type) ?? []) listener(event);
  }
}
