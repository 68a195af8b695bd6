import { Handler } from '#engine';
import { attempt } from '../guarded.ts';
import type { ShellBridge } from './ShellRuntime.ts';
import { appShell } from './ShellRuntime.ts';

/** What a shell answers later. Each kind has one place for whoever waits. */
export type Request = 'video' | 'platformId' | 'name' | 'login';

/** The code that says that a shell did not do what it was asked. */
const FAILED = { code: -1 };

const BRIDGE_CLASSES = { ios: 'GameBridge', android: 'app.GameBridge', ohos: null };

let bridge: ShellBridge | null | undefined;
const waiting = new Map<Request, Handler>();

/** Opens the way to an Android or iOS shell; its messages go to the listener. */
export function openBridge(listener: (text: string) => void): void {
  const shell = appShell();
  const name = shell && BRIDGE_CLASSES[shell.os];
  bridge = name ? shell.createBridge(name) : null;
  bridge?.callWithBack(listener, nativeName('NativeCallback'), {});
}

/** Without a shell nothing happens. */
export function bridgeCall(method: string, params?: object | null, failed: () => void = () => {}): void {
  const shell = bridge;
  if (!shell) return;
  console.log('执行Native方法', method);
  attempt(() => shell.call(nativeName(method), params ?? {}), failed);
}

/**
 * Asks for something that `answer` brings; without a method it is on its way already. Who waited in this place before is
 * told that it failed.
 */
export function askShell(
  request: Request,
  caller: object | null | undefined,
  callback: ((reply: never) => void) | null | undefined,
  method: string | null,
  params?: object,
): void {
  const replaced = waiting.get(request);
  waiting.delete(request);
  const handler = caller && callback ? Handler.create(caller, callback) : undefined;
  if (handler) waiting.set(request, handler);
  const failed = (): void => {
    if (waiting.get(request) === handler) answer(request, FAILED);
  };
  if (!bridge) answer(request, FAILED);
  else if (method) bridgeCall(method, params, failed);
  replaced?.runWith(FAILED);
}

/** Tells whoever waits. Whether anybody did. */
export function answer(request: Request, reply: object): boolean {
  const handler = waiting.get(request);
  // The place is free before the handler runs, as it may ask again.
  waiting.delete(request);
  handler?.runWith(reply);
  return handler !== undefined;
}

/** An iOS shell marks every method that takes something. */
function nativeName(method: string): string {
  return appShell()?.os === 'ios' ? `${method}:` : method;
}
