import type { RequestCallbacks } from './runtime/MiniGameRuntime.ts';

/** The graphics card takes only the things themselves. */
const PICTURES = ['createCanvas', 'createImage'];

/** What the package counts on in all that it has made, and for hearing of anything. */
const METHODS = /^((on|off|report)[A-Z]|(load|show|play|stop|destroy)$)/;

type Request = Required<Pick<RequestCallbacks, 'success' | 'fail'>>;

/**
 * Every call into a runtime or shell goes through here: what they give the package is guarded where it comes in,
 * and so is all that they make. Whatever they throw is logged, and the game goes on:
 *
 * - a request hears that it failed, and only one answer in any case;
 * - what was to be made or read (`create…`, `get…`) is missing;
 * - anything else answers with a rejected promise, as `attempt` hears it. So does a method that an ad, say, lacks.
 */
export function guarded<Outside extends object>(outside: Outside): Outside {
  // A proxy of nothing: one of the thing itself may not change what its maker has frozen.
  return new Proxy(Object.create(null), {
    get(_nothing, name) {
      // Some runtimes hand out a number for a thing.
      const member: unknown = Reflect.get(Object(outside), name);
      const method = String(name);
      if (member === undefined && METHODS.test(method))
        return () => heard(method, Promise.reject('there is none'));
      if (typeof member !== 'function') return member;
      return (...args: readonly unknown[]) =>
        call(method, args, (passed) => Reflect.apply(member, outside, passed));
    },
    set(_nothing, name, value) {
      call(String(name), [value], () => Reflect.set(outside, name, value));
      return true;
    },
  });
}

/** Runs an operation that answers with a promise, or with nothing where only the listeners tell. */
export function attempt(run: () => unknown, failed: (error: unknown) => void, done?: () => void): void {
  Promise.resolve(run()).then(done, failed);
}

function call(name: string, args: readonly unknown[], run: (args: readonly unknown[]) => unknown): unknown {
  const [first, ...others] = args;
  const request = isRequest(first) ? answeredOnce(first) : null;
  try {
    const result = run(request ? [request, ...others] : args);
    if (PICTURES.includes(name)) return result;
    if (name.startsWith('create')) return isObject(result) ? guarded(result) : undefined;
    return name.startsWith('get') ? result : heard(name, result);
  } catch (error) {
    console.error(`${name} threw`, error);
    request?.fail(error);
    return request || /^(create|get)/.test(name) ? undefined : heard(name, Promise.reject(error));
  }
}

/** A promise that fails is an error of the page where nobody listens to it. */
function heard(name: string, result: unknown): unknown {
  Promise.resolve(result).catch((error: unknown) => console.log(`${name} failed`, error));
  return result;
}

function answeredOnce(request: Partial<Request>): Request {
  let isOpen = true;
  const once = (answer: () => void): void => {
    if (!isOpen) return;
    isOpen = false;
    answer();
  };
  return {
    ...request,
    // Some runtimes leave the record out.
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
