import { guarded } from '../guarded.ts';

export type ShellOs = 'ios' | 'android' | 'ohos';

/** Calls the native code of an Android or iOS shell. */
export interface ShellBridge {
  call(method: string, params: object): unknown;
  callWithBack(callback: (text: string) => void, method: string, argument: unknown): unknown;
}

/** Global object of an app shell. */
export interface ShellRuntime {
  readonly os: ShellOs;
  createBridge(className: string): ShellBridge | undefined;
  openWebView(url: string, x: number, y: number, width: number, height: number, closable: boolean): void;
  /** Sends a message to the shell. Only HarmonyOS has this method. */
  sendSync(message: string, argument: string, reply?: (text: string) => void): unknown;
}

declare global {
  var gameShell: ShellRuntime | undefined;
}

/** Returns the app shell around the game. Undefined in browsers and mini-game runtimes. */
export function appShell(): ShellRuntime | undefined {
  return globalThis.gameShell && guarded(globalThis.gameShell);
}

export function isOhos(): boolean {
  return appShell()?.os === 'ohos';
}
