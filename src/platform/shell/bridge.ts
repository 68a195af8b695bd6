import { Handler } from '#engine';
import { attempt } from '../guarded.ts';
import type { ShellBridge } from './ShellRuntime.ts';
import { appShell } from './ShellRuntime.ts';

/** What a shell answers later. Each kind has one place for whoever waits. */
export type ShellRequest = 'video' | 'platformId' | 'name' | 'login';

/** The code that says that a shell did not do what it was asked. */
const FAILED_REPLY = { code: -1 };

const BRIDGE_CLASSES = { ios: 'GameBridge', android: 'app.GameBridge', ohos: null };

let bridge: ShellBridge | null | undefined;
const pendingHandlers = new Map<ShellRequest, Handler>();

/** Opens the way to an Android or iOS shell; its messages go to the listener. */
export function openBridge(listener: (text: string) => void): void {
  const shell = appShell();
  const name = shell && BRIDGE_CLASSES[shell.os];
  bridge = name ? shell.createBridge(name) : null;
  bridge?.callWithBack(listener, nativeMethodName('NativeCallback'), {});
}

/** Without a shell nothing happens. */
export function bridgeCall(method: string, params?: object | null, onError: () => void = () => {}): void {
  const shell = bridge;
  if (!shell) return;
  console.log('执行Native方法', method);
  attempt(() => shell.call(nativeMethodName(method), params ?? {}), onError);
}

/**
 * Asks for something that `answer` brings; without a method it is on its way already. Who waited in this place before is
 * told that it failed.
 */
export function requestFromShell(
  request: ShellRequest,
  caller: object | null | undefined,
  callback: ((reply: never) => void) | null | undefined,
  method: string | null,
  params?: object,
): void {
  const replacedHandler = pendingHandlers.get(request);
  pendingHandlers.delete(request);
  const handler = caller && callback ? Handler.create(caller, callback) : undefined;
  if (handler) pendingHandlers.set(request, handler);
  const onError = (): void => {
    if (pendingHandlers.get(request) === handler) deliverReply(request, FAILED_REPLY);
  };
  if (!bridge) deliverReply(request, FAILED_REPLY);
  else if (method) bridgeCall(method, params, onError);
  replacedHandler?.runWith(FAILED_REPLY);
}

/** Tells whoever waits. Whether anybody did. */
export function deliverReply(request: ShellRequest, reply: object): boolean {
  const handler = pendingHandlers.get(request);
  // The place is free before the handler runs, as it may ask again.
  pendingHandlers.delete(request);
  handler?.runWith(reply);
  return handler !== undefined;
}

/** An iOS shell marks every method that takes something. */
function nativeMethodName(method: string): string {
  return appShell()?.os === 'ios' ? `${method}:` : method;
}
