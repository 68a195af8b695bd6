import type { Listener } from './Handler.ts';
import { isDisposed } from './Handler.ts';

interface Registration {
  readonly name: string;
  readonly caller: object | null;
  readonly listener: Listener;
  readonly args: readonly unknown[];
  readonly serial: number;
}

/**
 * Named events, delivered at once and in the order of registration.
 *
 * Registrations are kept by name and by caller: a world of two thousand listeners leaves in one pass over
 * its own registrations, however many others there are.
 */
export class Dispatcher {
  private readonly byName = new Map<string, Set<Registration>>();
  private readonly byCaller = new Map<object | null, Set<Registration>>();
  private lastSerial = 0;

  /** The number of registrations. */
  get size(): number {
    let size = 0;
    for (const registrations of this.byName.values()) size += registrations.size;
    return size;
  }

  /** The same caller and listener count once for a name. A disposed caller hears nothing any more. */
  on(name: string, caller: object | null, listener: Listener, args: readonly unknown[] = []): void {
    if (isDisposed(caller) || this.find(name, caller, listener)) return;
    const registration = { name, caller, listener, args, serial: ++this.lastSerial };
    groupOf(this.byName, name).add(registration);
    groupOf(this.byCaller, caller).add(registration);
  }

  off(name: string, caller: object | null, listener: Listener): void {
    const registration = this.find(name, caller, listener);
    if (registration) this.remove(registration);
  }

  /** Removes every registration of a name. */
  offAll(name: string): void {
    for (const registration of this.byName.get(name) ?? []) this.remove(registration);
  }

  /** Removes every registration of a caller. */
  offAllCaller(caller: object | null): void {
    for (const registration of this.byCaller.get(caller) ?? []) this.remove(registration);
  }

  has(name: string): boolean {
    return this.byName.has(name);
  }

  /** A list as payload becomes the listeners' arguments; anything else is their only one; undefined is none. */
  send(name: string, payload?: unknown): void {
    const registrations = this.byName.get(name);
    if (!registrations) return;
    const args = Array.isArray(payload) ? payload : payload === undefined ? [] : [payload];
    const lastSerial = this.lastSerial;
    // A Set's iteration skips what is removed on the way; what is added on the way has a later serial.
    for (const { caller, listener, args: boundArgs, serial } of registrations) {
      if (serial <= lastSerial && !isDisposed(caller))
        Reflect.apply(listener, caller, boundArgs.length ? [...boundArgs, ...args] : args);
    }
  }

  private find(name: string, caller: object | null, listener: Listener): Registration | undefined {
    const callerRegistrations = this.byCaller.get(caller);
    if (!callerRegistrations) return undefined;
    for (const registration of callerRegistrations) {
      if (registration.name === name && registration.listener === listener) return registration;
    }
    return undefined;
  }

  private remove(registration: Registration): void {
    removeFrom(this.byName, registration.name, registration);
    removeFrom(this.byCaller, registration.caller, registration);
  }
}

/** The events that everything hears: scripts and display objects leave it when they are disposed. */
export const bus = new Dispatcher();

function groupOf<K>(groups: Map<K, Set<Registration>>, key: K): Set<Registration> {
  const group = groups.get(key) ?? new Set();
  groups.set(key, group);
  return group;
}

function removeFrom<K>(groups: Map<K, Set<Registration>>, key: K, registration: Registration): void {
  const group = groups.get(key);
  group?.delete(registration);
  if (group?.size === 0) groups.delete(key);
}
