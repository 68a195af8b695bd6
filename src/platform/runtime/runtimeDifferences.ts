import { guarded } from '../guarded.ts';
import type { MiniGameRuntime, RequestCallbacks } from './MiniGameRuntime.ts';

// Nearly all runtimes take the same arguments. This file contains the exceptions.

/** Huawei's runtime reads the name of a subpackage from `subpackage`, all others from `name`. */
export function subpackageArguments(name: string): { name: string; subpackage: string } {
  return { name, subpackage: name };
}

/** vivo's methods for stored texts and files. */
interface VivoRuntime {
  getStorageSync(request: { key: string }): unknown;
  setStorageSync(request: { key: string; value: string }): void;
  deleteStorageSync(request: { key: string }): void;
  readFile(
    request: RequestCallbacks<{ text?: string | ArrayBuffer }> & { uri: string; encoding: string },
  ): void;
}

const hasVivoMethod = (runtime: object, name: keyof VivoRuntime): runtime is VivoRuntime =>
  Reflect.get(runtime, name) !== undefined;

/** The methods of a web page's `localStorage` that we use. */
export type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/** Returns the storage of a runtime, which may throw errors like that of a web page. Returns null if it has none. */
export function storageOf(runtime: MiniGameRuntime): PageStorage | null {
  if (hasVivoMethod(runtime, 'deleteStorageSync'))
    return {
      getItem: (key) => textOrNull(runtime.getStorageSync({ key })),
      setItem: (key, value) => runtime.setStorageSync({ key, value }),
      removeItem: (key) => runtime.deleteStorageSync({ key }),
    };
  if (!runtime.getStorageSync) return null;
  return {
    getItem: (key) => textOrNull(runtime.getStorageSync?.(key)),
    setItem: (key, text) => runtime.setStorageSync?.(key, text),
    removeItem: (key) => runtime.removeStorageSync?.(key),
  };
}

/** Runtimes return an empty text for a missing key. */
const textOrNull = (text: unknown): string | null => (text ? String(text) : null);

type OnBytes = (bytes: Uint8Array | null, reason?: unknown) => void;

/** Reads a file of the package, and passes its bytes to the callback, or null and the reason. */
export function readFileBytes(runtime: MiniGameRuntime, filePath: string, callback: OnBytes): void {
  const fail = (reason: unknown): void => callback(null, reason);
  const passBytes = (content: string | ArrayBuffer | undefined): void => {
    // Some runtimes answer without content, and older ones only with texts.
    const hasBytes = content && typeof content !== 'string';
    callback(hasBytes ? new Uint8Array(content) : null, 'the runtime has sent no bytes');
  };
  if (hasVivoMethod(runtime, 'readFile')) {
    const success = ({ text }: { text?: string | ArrayBuffer }): void => passBytes(text);
    guarded(runtime).readFile({ uri: filePath, encoding: 'binary', success, fail });
    return;
  }
  const files = runtime.getFileSystemManager?.();
  if (files) guarded(files).readFile({ filePath, success: ({ data }) => passBytes(data), fail });
  else fail('the runtime has no files');
}
