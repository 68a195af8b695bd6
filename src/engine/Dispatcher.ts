import type { Listener } from './Handler.ts';
import { isDisposed } from './Handler.ts';
import { report } from './report.ts';

interface ListenerRegistration {
  readonly name: string;
  readonly caller: object | null;
  readonly listener: Listener;
  readonly args: readonly unknown[];
}

/**
 * Sends named events to listeners immediately, in the order in which they registered.
 *
 * Registrations are stored by name and by caller, so that removing all listeners of a caller stays fast among thousands
 * of others.
 */
export class Dispatcher {
  private readonly byName = new Map<string, Set<ListenerRegistration>>();
  private readonly byCaller = new Map<object | null, Set<ListenerRegistration>>();

  get size(): number {
    let size = 0;
    for (const registrations of this.byName.values()) size += registrations.size;
    return size;
  }

  /**
   * Registers a listener. Does nothing if this caller has already registered it for this name, or has been disposed.
   */
  on(name: string, caller: object | null, listener: Listener, args: readonly unknown[] = []): void {
    if (isDisposed(caller) || this.findRegistration(name, caller, listener)) return;
    const registration = { name, caller, listener, args };
    getOrAddGroup(this.byName, name).add(registration);
    getOrAddGroup(this.byCaller, caller).add(registration);
  }

  off(name: string, caller: object | null, listener: Listener): void {
    const registration = this.findRegistration(name, caller, listener);
    if (registration) this.remove(registration);
  }

  /** Removes all listeners of an event. */
  offAll(name: string): void {
    for (const registration of this.byName.get(name) ?? []) this.remove(registration);
  }

  /** Removes all listeners of a caller. */
  offAllCaller(caller: object | null): void {
    for (const registration of this.byCaller.get(caller) ?? []) this.remove(registration);
  }

  /** Whether an event has any listeners. */
  has(name: string): boolean {
    return this.byName.has(name);
  }

  /** Calls all listeners of an event. If the payload is an array, its entries are the arguments of the listeners. */
  send(name: string, payload?: unknown): void {
    const registrations = this.byName.get(name);
    if (!registrations) return;
    const eventArgs = toArguments(payload);
    // A copy, so that listeners that are added meanwhile wait for the next event.
    for (const registration of [...registrations]) {
      const wasRemoved = !registrations.has(registration);
      if (!wasRemoved) callListener(registration, eventArgs);
    }
  }

  private findRegistration(
    name: string,
    caller: object | null,
    listener: Listener,
  ): ListenerRegistration | undefined {
    const callerRegistrations = this.byCaller.get(caller);
    if (!callerRegistrations) return undefined;
    for (const registration of callerRegistrations) {
      if (registration.name === name && registration.listener === listener) return registration;
    }
    return undefined;
  }

  private remove(registration: ListenerRegistration): void {
    removeFromGroup(this.byName, registration.name, registration);
    removeFromGroup(this.byCaller, registration.caller, registration);
  }
}

/** Events for the whole package. Scripts and display objects stop listening when they are disposed. */
export const bus = new Dispatcher();

/**
 * Calls a listener with its registered arguments, followed by those of the event. Its errors stop neither the other
 * listeners nor the sender.
 */
function callListener({ caller, listener, args }: ListenerRegistration, eventArgs: readonly unknown[]): void {
  if (isDisposed(caller)) return;
  try {
    Reflect.apply(listener, caller, [...args, ...eventArgs]);
  } catch (error) {
    report(error);
  }
}

function toArguments(payload: unknown): readonly unknown[] {
  if (payload === undefined) return [];
  return Array.isArray(payload) ? payload : [payload];
}

function getOrAddGroup<K>(groups: Map<K, Set<ListenerRegistration>>, key: K): Set<ListenerRegistration> {
  const group = groups.get(key) ?? new Set();
  groups.set(key, group);
  return group;
}

function removeFromGroup<K>(
  groups: Map<K, Set<ListenerRegistration>>,
  key: K,
  registration: ListenerRegistration,
): void {
  const group = groups.get(key);
  group?.delete(registration);
  if (group?.size === 0) groups.delete(key);
}
