import type { RequestCallbacks } from './runtime/MiniGameRuntime.ts';

/** Methods whose results are not wrapped, because the graphics card only accepts the original objects. */
const METHODS_WITH_UNWRAPPED_RESULT = ['createCanvas', 'createImage'];

/**
 * Runtime objects may lack these methods. `guarded` adds methods that return a rejected promise, so that callers don't
 * have to check.
 */
const METHODS_ADDED_IF_MISSING = /^((on|off|report)[A-Z]|(load|show|play|stop|destroy)$)/;

type Method = (...args: readonly unknown[]) => unknown;
type RuntimeRequest = Required<Pick<RequestCallbacks, 'success' | 'fail'>>;

/**
 * Wraps an object of a runtime or shell, so that its errors are logged and never stop the game. Objects that its methods
 * create are wrapped, too.
 */
export function guarded<Api extends object>(api: Api): Api {
  // `api` can't be the target of the proxy, because it may be frozen.
  const emptyTarget: Api = Object.create(null);
  return new Proxy(emptyTarget, {
    get: (_target, key) => guardedMember(api, key),
    set(_target, name, value) {
      callSafely(String(name), () => Reflect.set(api, name, value));
      return true;
    },
  });
}

/** Returns a member of a wrapped object. Its methods are wrapped, too, and missing ones are added. */
function guardedMember(api: object, key: string | symbol): unknown {
  // `api` can be a number, because some runtimes return one for a download.
  const member = Reflect.get(Object(api), key);
  const name = String(key);
  if (typeof member === 'function') return guardedMethod(api, name, member);
  const isMissingMethod = member === undefined && METHODS_ADDED_IF_MISSING.test(name);
  if (isMissingMethod) return () => rejectAndLog(name, 'no such method');
  return member;
}

/** Returns a method that calls the original one. If its first argument is a request, that gets exactly one answer. */
function guardedMethod(api: object, name: string, method: Method): Method {
  return (...args) => {
    const [first, ...others] = args;
    if (!isRequest(first)) return callSafely(name, () => Reflect.apply(method, api, args));
    const request = withSingleAnswer(first);
    const sendRequest = (): unknown => Reflect.apply(method, api, [request, ...others]);
    return callSafely(name, sendRequest, request.fail);
  };
}

/** Runs a function that may return a promise, and passes its error to `onError`. */
export function attempt(run: () => unknown, onError: (error: unknown) => void, onDone?: () => void): void {
  Promise.resolve(run()).then(onDone, onError);
}

/** Returns the result of a method. If the method throws, logs the error and returns the result of `onError`. */
function callSafely(
  name: string,
  run: () => unknown,
  onError = (error: unknown): unknown => resultAfterError(name, error),
): unknown {
  try {
    return guardResult(name, run());
  } catch (error) {
    console.error(`${name} threw`, error);
    return onError(error);
  }
}

/**
 * Returns the result of a method that has thrown an error: undefined if the method should return an object, otherwise a
 * rejected promise, which callers handle with `attempt`.
 */
function resultAfterError(name: string, error: unknown): unknown {
  const returnsObject = /^(create|get)/.test(name);
  return returnsObject ? undefined : rejectAndLog(name, error);
}

/** Wraps a created object, and logs the error if the method has returned a promise that is rejected. */
function guardResult(name: string, result: unknown): unknown {
  if (name.startsWith('get') || METHODS_WITH_UNWRAPPED_RESULT.includes(name)) return result;
  if (name.startsWith('create')) return isObject(result) ? guarded(result) : undefined;
  return logRejection(name, result);
}

function rejectAndLog(name: string, reason: unknown): unknown {
  return logRejection(name, Promise.reject(reason));
}

/** Logs the error of a rejected promise. Otherwise the browser would report it as an error of the page. */
function logRejection(name: string, result: unknown): unknown {
  Promise.resolve(result).catch((error: unknown) => console.log(`${name} failed`, error));
  return result;
}

/** Returns a request that passes on only the first answer. */
function withSingleAnswer(request: Partial<RuntimeRequest>): RuntimeRequest {
  let isPending = true;
  const once = (answer: () => void): void => {
    if (!isPending) return;
    isPending = false;
    answer();
  };
  return {
    ...request,
    // Some runtimes call back without a reply.
    success: (reply) => once(() => request.success?.(reply ?? {})),
    fail: (...reason) => once(() => request.fail?.(...reason)),
  };
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

function isRequest(value: unknown): value is Partial<RuntimeRequest> {
  return isObject(value) && ('success' in value || 'fail' in value);
}
