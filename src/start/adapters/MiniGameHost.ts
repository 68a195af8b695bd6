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
  /** The reply stays a text. Runtimes parse it only for "json". */
  readonly dataType: 'text';
}

/** The methods of WeChat and Baidu that replace those of a web page. Their results may be missing. */
export interface MiniGameHost {
  /** The first canvas is the screen. */
  createCanvas(): HTMLCanvasElement;
  createImage(): HTMLImageElement | undefined;
  createInnerAudioContext(): HostSound | undefined;
  getSystemInfoSync(): { windowWidth?: number; windowHeight?: number; pixelRatio?: number } | undefined;
  getFileSystemManager(): RuntimeFiles | undefined;
  /** Returns an empty string if nothing is stored. */
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, text: string): void;
  removeStorageSync(key: string): void;
  request(request: HostRequest): void;
  showModal(question: { content: string; showCancel: boolean }): void;
  /** Returns the name of the loaded font family, or null if the file can't be read. */
  loadFont?(path: string): string | null;
  onTouchStart: ListenToTouches;
  onTouchMove: ListenToTouches;
  onTouchEnd: ListenToTouches;
  onTouchCancel: ListenToTouches;
  onShow(listener: () => void): void;
  onError: Listen<{ readonly message: string }>;
}
