import type { RequestCallbacks } from './runtime/MiniGameRuntime.ts';

/** Methods whose results are returned unguarded, because the graphics card only accepts the original objects. */
const UNGUARDED_RESULTS = ['createCanvas', 'createImage'];

/**
 * Runtime objects may lack these methods. `guarded` adds methods that return a rejected promise, so that callers don't
 * have to check.
 */
const EXPECTED_METHODS = /^((on|off|report)[A-Z]|(load|show|play|stop|destroy)$)/;

type Request = Required<Pick<RequestCallbacks, 'success' | 'fail'>>;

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
  if (typeof member === 'function')
    return (...args: readonly unknown[]) =>
      callSafely(name, (guardedArgs) => Reflect.apply(member, api, guardedArgs), args);
  const isMissingMethod = member === undefined && EXPECTED_METHODS.test(name);
  return isMissingMethod ? () => logRejection(name, Promise.reject('no such method')) : member;
}

/** Runs a function that may return a promise, and passes its error to `onError`. */
export function attempt(run: () => unknown, onError: (error: unknown) => void, onDone?: () => void): void {
  Promise.resolve(run()).then(onDone, onError);
}

/** Calls a method and logs its errors. If the first argument is a request, the request gets exactly one answer. */
function callSafely(
  name: string,
  run: (args: readonly unknown[]) => unknown,
  args: readonly unknown[] = [],
): unknown {
  const [first, ...others] = args;
  const request = isRequest(first) ? answerOnce(first) : null;
  try {
    return guardResult(name, run(request ? [request, ...others] : args));
  } catch (error) {
    console.error(`${name} threw`, error);
    request?.fail(error);
    // Callers handle the rejected promise with `attempt`.
    const returnsPromise = !request && !/^(create|get)/.test(name);
    return returnsPromise ? logRejection(name, Promise.reject(error)) : undefined;
  }
}

/** Wraps a created object, and logs the error if the method has returned a promise that is rejected. */
function guardResult(name: string, result: unknown): unknown {
  if (name.startsWith('get') || UNGUARDED_RESULTS.includes(name)) return result;
  if (name.startsWith('create')) return isObject(result) ? guarded(result) : undefined;
  return logRejection(name, result);
}

/** Logs the error of a rejected promise. Otherwise the browser would report it as an error of the page. */
function logRejection(name: string, result: unknown): unknown {
  Promise.resolve(result).catch((error: unknown) => console.log(`${name} failed`, error));
  return result;
}

/** Returns a request that passes on only the first answer. */
function answerOnce(request: Partial<Request>): Request {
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

function isRequest(value: unknown): value is Partial<Request> {
  return isObject(value) && ('success' in value || 'fail' in value);
}
