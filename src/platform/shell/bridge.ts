import { Handler } from '#engine';
import { attempt } from '../guarded.ts';
import type { ShellBridge } from './ShellRuntime.ts';
import { appShell } from './ShellRuntime.ts';

/** Requests that the shell answers later. Each kind has at most one pending handler. */
export type ShellRequest = 'video' | 'platformId' | 'name' | 'login';

/** Reply for requests that the shell could not process. */
const FAILED_REPLY = { code: -1 };

const BRIDGE_CLASS_NAMES = { ios: 'GameBridge', android: 'app.GameBridge', ohos: null };

let bridge: ShellBridge | null | undefined;
const pendingReplyHandlers = new Map<ShellRequest, Handler>();

/** Connects to an Android or iOS shell. The listener receives its messages. */
export function openShellBridge(listener: (text: string) => void): void {
  const shell = appShell();
  const name = shell && BRIDGE_CLASS_NAMES[shell.os];
  bridge = name ? shell.createBridge(name) : null;
  bridge?.callWithBack(listener, nativeMethodName('NativeCallback'), {});
}

/** Calls a method of the shell. Does nothing if there is no shell. */
export function bridgeCall(method: string, params?: object | null, onError: () => void = () => {}): void {
  const shell = bridge;
  if (!shell) return;
  console.log('执行Native方法', method);
  attempt(() => shell.call(nativeMethodName(method), params ?? {}), onError);
}

type Caller = object | null | undefined;
type ReplyCallback = ((reply: never) => void) | null | undefined;

/** Sends a request to the shell, and calls back with its reply. An older request of the same kind fails. */
export function requestFromShell(
  request: ShellRequest,
  caller: Caller,
  callback: ReplyCallback,
  method: string,
  params?: object,
): void {
  awaitShellReply(request, caller, callback, (fail) => bridgeCall(method, params, fail));
}

/**
 * Sends a request with `send`, and calls back when `deliverShellReply` gets the reply. An older request of the same kind
 * fails.
 */
export function awaitShellReply(
  request: ShellRequest,
  caller: Caller,
  callback: ReplyCallback,
  send: (fail: () => void) => void,
): void {
  const replacedHandler = pendingReplyHandlers.get(request);
  const handler = caller && callback ? Handler.create(caller, callback) : undefined;
  if (handler) pendingReplyHandlers.set(request, handler);
  else pendingReplyHandlers.delete(request);

  const fail = (): void => {
    const isLatestRequest = pendingReplyHandlers.get(request) === handler;
    if (isLatestRequest) deliverShellReply(request, FAILED_REPLY);
  };
  if (bridge) send(fail);
  else fail();
  // Called last, because it may send another request.
  replacedHandler?.runWith(FAILED_REPLY);
}

/** Passes a reply to the pending handler. Returns whether there was one. */
export function deliverShellReply(request: ShellRequest, reply: object): boolean {
  const handler = pendingReplyHandlers.get(request);
  // Removed first, because the handler may send the same request again.
  pendingReplyHandlers.delete(request);
  handler?.runWith(reply);
  return handler !== undefined;
}

/** iOS shells expect a colon after the names of methods with arguments. */
function nativeMethodName(method: string): string {
  return appShell()?.os === 'ios' ? `${method}:` : method;
}
