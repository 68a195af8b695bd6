import type { Listener } from '#engine';
import { bus } from '#engine';
import type { EventName, ListenerFor, SendArguments } from './EventName.ts';

/**
 * The one channel between all parts of the system. A sender never knows who listens.
 *
 * A list as payload becomes the listener's arguments, anything else its only one. A listener leaves with its
 * caller: display objects and scripts do so when they are disposed, others through `offAllCaller`.
 */
export class EventBus {
  static readonly PLAT_LIFECYCLE = 'PLAT_LIFECYCLE';
  static readonly PLAT_HIDE = 'PLAT_HIDE';
  static readonly NATIVE_AD_REFRESH = 'NATIVE_AD_REFRESH';
  static readonly NATIVEICON_AD_CLOSE = 'NATIVEICON_AD_CLOSE';
  static readonly HWSDKinitsuccess = 'HWSDKinitsuccess';
  static readonly HWSDKinitfail = 'HWSDKinitfail';

  /** Returns when every listener has run. An empty payload (0, false, '') is none. A tag goes into the payload. */
  static Send<Payload extends readonly unknown[]>(
    name: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void;
  static Send(name: string, data: unknown = null, mvctype?: string | number): void {
    const payload = mvctype === undefined ? data : Object.assign(data || {}, { mvctype });
    bus.send(name, payload || undefined);
  }

  static HasListener(name: string): boolean {
    return bus.has(name);
  }

  /** For a look from the console. */
  static dumpListeners(): void {
    console.log('event bus', Object.keys(bus).join());
  }

  static On<Payload extends readonly unknown[]>(
    name: EventName<Payload>,
    caller: object | null,
    listener: ListenerFor<Payload>,
  ): void;
  /** `args` come before the payload. */
  static On(name: string, caller: object | null, listener: Listener, args: readonly unknown[]): void;
  static On(name: string, caller: object | null, listener: Listener, args?: readonly unknown[]): void {
    bus.on(name, caller, listener, args);
  }

  static Off(name: string, caller: object | null, listener: Listener): void {
    bus.off(name, caller, listener);
  }

  /** Removes every listener of a name. */
  static offAll(name: string): void {
    bus.offAll(name);
  }

  /** Removes everything that one caller listens to. */
  static offAllCaller(caller: object | null): void {
    bus.offAllCaller(caller);
  }
}
