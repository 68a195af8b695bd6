/** Any function at all. Only `Handler` and `Dispatcher` call one, with the arguments its registration promised. */
export type Listener = (...args: never[]) => unknown;

/** Whether an object has been disposed: what was started for it then reaches nobody. */
export function isDisposed(caller: object | null): boolean {
  return caller !== null && 'disposed' in caller && caller.disposed === true;
}

/** A call to make later: who, what, and the first arguments. A once handler forgets them when it runs. */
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

  /** Runs with the bound arguments first, the given ones behind them. */
  runWith(...extraArgs: unknown[]): unknown {
    const { caller, method, args, once } = this;
    if (!method) return undefined;
    if (once) this.recycle();
    if (isDisposed(caller)) return undefined;
    return Reflect.apply(method, caller, extraArgs.length ? [...args, ...extraArgs] : args);
  }

  /** Forgets the call. Doing so again does nothing, whoever still holds the handler. */
  recycle(): void {
    this.caller = null;
    this.method = null;
    this.args = [];
  }
}
