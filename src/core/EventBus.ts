import type { Listener } from '#engine';
import { bus } from '#engine';
import type { EventName, ListenerFor, SendArguments } from './EventName.ts';

/**
 * Sends events between all parts of the package.
 *
 * A payload that is a list becomes the listener's arguments; any other payload is its only argument. Listeners are
 * removed when their caller is a display object or script that is disposed. For other callers, use `offAllCaller`.
 */
export class EventBus {
  /** The app has come to the front. */
  static readonly PLAT_LIFECYCLE = 'PLAT_LIFECYCLE';
  /** The app has gone to the background. */
  static readonly PLAT_HIDE = 'PLAT_HIDE';
  /** A native ad has new content. */
  static readonly NATIVE_AD_REFRESH = 'NATIVE_AD_REFRESH';
  /** The player has closed the small native ad. */
  static readonly NATIVEICON_AD_CLOSE = 'NATIVEICON_AD_CLOSE';
  /** The service of the platform has started. */
  static readonly HWSDKinitsuccess = 'HWSDKinitsuccess';
  /** The service of the platform could not start. */
  static readonly HWSDKinitfail = 'HWSDKinitfail';

  /**
   * Calls all listeners before it returns. A payload of 0, false or '' counts as no payload. A tag is added to the
   * payload as its property `mvctype`.
   */
  static Send<Payload extends readonly unknown[]>(
    name: EventName<Payload>,
    ...sent: SendArguments<Payload>
  ): void;
  static Send(name: string, data: unknown = null, mvctype?: string | number): void {
    const payload = mvctype === undefined ? data : Object.assign(data || {}, { mvctype });
    bus.send(name, payload || undefined);
  }

  /** Whether an event has any listeners. */
  static HasListener(name: string): boolean {
    return bus.has(name);
  }

  /** For debugging in the console. */
  static dumpListeners(): void {
    console.log('event bus', Object.keys(bus).join());
  }

  static On<Payload extends readonly unknown[]>(
    name: EventName<Payload>,
    caller: object | null,
    listener: ListenerFor<Payload>,
  ): void;
  /** The listener receives `args` before the payload. */
  static On(name: string, caller: object | null, listener: Listener, args: readonly unknown[]): void;
  static On(name: string, caller: object | null, listener: Listener, args?: readonly unknown[]): void {
    bus.on(name, caller, listener, args);
  }

  /** Removes one listener of an event. */
  static Off(name: string, caller: object | null, listener: Listener): void {
    bus.off(name, caller, listener);
  }

  /** Removes all listeners of an event. */
  static offAll(name: string): void {
    bus.offAll(name);
  }

  /** Removes all listeners of a caller. */
  static offAllCaller(caller: object | null): void {
    bus.offAllCaller(caller);
  }
}
