/** Any function. Only `Handler` and `Dispatcher` call such functions, with the arguments that were registered. */
export type Listener = (...args: never[]) => unknown;

/** Whether an object has been disposed. Its pending calls and events are then dropped. */
export function isDisposed(caller: object | null): boolean {
  return caller !== null && 'disposed' in caller && caller.disposed === true;
}

/** A function to call later, with its `this` and its first arguments. With `once`, it can be called only once. */
export class Handler {
  caller: object | null = null;
  method: Listener | null = null;
  args: readonly unknown[] = [];
  once = false;

  static create(
    caller: object | null,
    method: Listener,
    args: readonly unknown[] = [],
    once = true,
  ): Handler {
    const handler = new Handler();
    handler.caller = caller;
    handler.method = method;
    handler.args = args;
    handler.once = once;
    return handler;
  }

  run(): unknown {
    return this.runWith();
  }

  /** Calls the function with the stored arguments, followed by the given ones. */
  runWith(...extraArgs: unknown[]): unknown {
    const { caller, method, args } = this;
    if (!method) return undefined;
    // Clears the fields before the call, so that `method` can't trigger this handler a second time.
    if (this.once) this.disable();
    return isDisposed(caller) ? undefined : Reflect.apply(method, caller, [...args, ...extraArgs]);
  }

  /** Makes the handler do nothing from now on. Safe to call more than once. */
  disable(): void {
    this.caller = null;
    this.method = null;
    this.args = [];
  }
}
