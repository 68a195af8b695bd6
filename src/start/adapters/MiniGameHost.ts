import type { RuntimeFiles } from '#platform/runtime/FileRuntime';
import type { RequestCallbacks } from '#platform/runtime/MiniGameRuntime';

export interface HostTouch {
  readonly identifier: number;
  readonly clientX: number;
  readonly clientY: number;
}

type Listen<Event> = (listener: (event: Event) => void) => void;
type ListenToTouches = Listen<{ readonly changedTouches: readonly HostTouch[] }>;

export interface HostSound {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  onError: Listen<unknown>;
}

export interface HostRequest extends RequestCallbacks<{ statusCode: number; data: unknown }> {
  readonly url: string;
  readonly method?: string;
  readonly data?: string;
  readonly header?: Readonly<Record<string, string>>;
  /** Any other word than "json" leaves the reply a text. */
  readonly dataType: 'text';
}

/** What a mini-game runtime has in place of a page: the same on WeChat and Baidu. What it is asked for may fail to come. */
export interface MiniGameHost {
  /** The first one is the screen. */
  createCanvas(): HTMLCanvasElement;
  createImage(): HTMLImageElement | undefined;
  createInnerAudioContext(): HostSound | undefined;
  getSystemInfoSync(): { windowWidth?: number; windowHeight?: number; pixelRatio?: number } | undefined;
  getFileSystemManager(): RuntimeFiles | undefined;
  /** An empty text when there is nothing. */
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, text: string): void;
  removeStorageSync(key: string): void;
  request(request: HostRequest): void;
  showModal(question: { content: string; showCancel: boolean }): void;
  /** Tells the name by which the font goes from now on; nothing if it cannot be read. */
  loadFont?(path: string): string | null;
  onTouchStart: ListenToTouches;
  onTouchMove: ListenToTouches;
  onTouchEnd: ListenToTouches;
  onTouchCancel: ListenToTouches;
  onShow(listener: () => void): void;
  onError: Listen<{ readonly message: string }>;
}
