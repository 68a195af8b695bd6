type Listener = (event: object) => void;

/** The part of a page's events that the engine uses. */
export class EventListeners {
  private readonly byType = new Map<string, Listener[]>();

  readonly add = (type: string, listener: Listener): void => {
    const others = this.byType.get(type);
    if (others) others.push(listener);
    else this.byType.set(type, [listener]);
  };

  readonly remove = (type: string, listener: Listener): void => {
    const others = this.byType.get(type) ?? [];
    this.byType.set(
      type,
      others.filter((other) => other !== listener),
    );
  };

  dispatch(type: string, event: object): void {
    for (const listener of this.byType.get(type) ?? []) listener(event);
  }
}
