import type { MiniGameRuntime } from './MiniGameRuntime.ts';

declare global {
  /** Global object of the quick games of OPPO, Honor, vivo, Huawei and Xiaomi. */
  var qg: MiniGameRuntime | undefined;
  /** Global object of Douyin. */
  var tt: MiniGameRuntime | undefined;
  /** Global object of WeChat. */
  var wx: MiniGameRuntime | undefined;
  /** The two global objects of Baidu. */
  var swan: MiniGameRuntime | undefined;
  var swanGlobal: unknown;
}

/** Whether this is Baidu's runtime. It may also have the global object of another one. */
export function isBaidu(): boolean {
  return globalThis.swan !== undefined && globalThis.swanGlobal !== undefined;
}

/** Returns the global object of the mini-game runtime, or undefined on a web page. */
export function findRuntimeObject(): MiniGameRuntime | undefined {
  const { swan, qg, tt, wx } = globalThis;
  return isBaidu() ? swan : (qg ?? tt ?? wx);
}
