import { guarded } from '#platform/guarded';
import { bringNet } from './bringNet.ts';
import { give, giveIfMissing } from './give.ts';
import { Listeners } from './Listeners.ts';
import type { HostTouch, MiniGameHost } from './MiniGameHost.ts';

/** Gives a mini-game runtime what a page has, as far as the engine and its libraries look for it. */
export function bringPage(runtime: MiniGameHost): void {
  const host = guarded(runtime);
  const page = new Listeners();
  const screen = host.createCanvas();
  // The screen's canvas begins in the size of the screen.
  const { width, height } = screen;
  const { windowWidth = width, windowHeight = height, pixelRatio = 1 } = host.getSystemInfoSync() ?? {};
  const isCanvas = (value: object) => 'getContext' in value;

  give({
    innerWidth: windowWidth,
    innerHeight: windowHeight,
    devicePixelRatio: pixelRatio,
    document: {
      body: {
        clientWidth: windowWidth,
        clientHeight: windowHeight,
        append() {},
        contains: (object: unknown) => object === screen,
        querySelector: () => screen,
      },
      createElement: () => host.createCanvas(),
    },
    addEventListener: page.add,
    removeEventListener: page.remove,
    alert: (content: string) => host.showModal({ content, showCancel: false }),
    // Unguarded: as on a page, whoever stores something hears by an error that it was refused.
    localStorage: {
      getItem: (key: string) => runtime.getStorageSync(key) || null,
      setItem: (key: string, text: string) => runtime.setStorageSync(key, text),
      removeItem: (key: string) => runtime.removeStorageSync(key),
    },
    PointerEvent: Touch,
    HTMLCanvasElement: kind(isCanvas),
    WebGLRenderingContext: kind((value) => !('drawBuffers' in value)),
  });
  giveIfMissing({ performance: { now: Date.now }, navigator: { userAgent: '', platform: '' } });
  bringNet(host);

  // Not every runtime tells the time with the frame.
  const { requestAnimationFrame: nextFrame } = globalThis;
  give({
    requestAnimationFrame: (run: FrameRequestCallback) => nextFrame(() => run(performance.now())),
  });
  host.onError((error) => page.tell('error', error));
  bringTouches(host, screen);
}

/** A finger, as pages tell of it. */
class Touch {
  readonly pointerType = 'touch';
  readonly pointerId: number;
  readonly clientX: number;
  readonly clientY: number;

  constructor({ identifier, clientX, clientY }: HostTouch) {
    this.pointerId = identifier;
    this.clientX = clientX;
    this.clientY = clientY;
  }
}

function bringTouches(host: MiniGameHost, screen: HTMLCanvasElement): void {
  const listeners = new Listeners();
  Object.assign(screen, {
    style: {},
    addEventListener: listeners.add,
    removeEventListener: listeners.remove,
    setPointerCapture() {},
  });
  const tellAs =
    (type: string) =>
    ({ changedTouches }: { readonly changedTouches: readonly HostTouch[] }) => {
      for (const touch of changedTouches) listeners.tell(type, new Touch(touch));
    };
  host.onTouchStart(tellAs('pointerdown'));
  host.onTouchMove(tellAs('pointermove'));
  host.onTouchEnd(tellAs('pointerup'));
  host.onTouchCancel(tellAs('pointercancel'));
}

/** A class by which `instanceof` knows the runtime's own objects. */
function kind(isOne: (value: object) => boolean): object {
  return class {
    static [Symbol.hasInstance](value: object): boolean {
      return isOne(value);
    }
  };
}
