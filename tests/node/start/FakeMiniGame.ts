import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { PointData } from 'pixi.js';
import { FakeFiles } from '#platform/fakes/FakeFiles';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import type { RuntimeFiles } from '#platform/runtime/FileRuntime';
import type { RequestCallbacks } from '#platform/runtime/MiniGameRuntime';
import type { HostSound, HostTouch } from '../../../src/start/adapters/MiniGameHost.ts';
import { FakeCanvas } from './FakeCanvas.ts';

type OnTouch = (event: { changedTouches: readonly HostTouch[] }) => void;

/** A package can't contain other types of files. Only test packages contain WebP pictures. */
const ALLOWED_EXTENSIONS = ['.png', '.jpg', '.json', '.js', '.mp3', '.ogg', '.ttf', '.bin', '.zip', '.webp'];

class FakeSound implements HostSound {
  src = '';
  loop = false;
  volume = 1;
  isPlaying = false;
  constructor(private readonly hasFile: (file: string) => boolean) {}
  play(): void {
    this.isPlaying = this.hasFile(this.src);
  }
  stop(): void {
    this.isPlaying = false;
  }
  destroy(): void {}
  onEnded(): void {}
  onError(): void {}
}

interface Subpackage {
  readonly name: string;
  readonly root: string;
}

/**
 * Simulates a mini-game runtime that runs a package from a local folder. The default device is a phone in portrait
 * mode.
 */
export class FakeMiniGame extends FakeRuntime {
  /** Files and subpackages that can't be loaded. */
  readonly missingFiles = new Set<string>();
  /** Folder of each subpackage in the runtime's configuration. */
  private readonly subpackages: ReadonlyMap<string, string>;
  /** Folders of the subpackages that have been loaded. */
  private readonly loadedFolders = new Set<string>();
  /** Requests of this kind are never answered. */
  unansweredRequests: 'subpackages' | 'files' | null = null;
  /** Whether files have wrong content. */
  corruptsFiles = false;
  size = { windowWidth: 360, windowHeight: 640 };
  /** The first one is the screen. */
  readonly canvases: FakeCanvas[] = [];
  readonly sounds: FakeSound[] = [];
  readonly fonts: string[] = [];
  private readonly touchStartListeners: OnTouch[] = [];
  private readonly touchMoveListeners: OnTouch[] = [];
  private readonly touchEndListeners: OnTouch[] = [];
  private readonly showListeners: (() => void)[] = [];
  private readonly hideListeners: (() => void)[] = [];
  private readonly interruptionEndListeners: (() => void)[] = [];
  private readonly resizeListeners: ((size: FakeMiniGame['size']) => void)[] = [];

  constructor(
    private readonly folder: string,
    /** Runs a script of the package. */
    private readonly runScript: (file: string) => void,
    /** The storage of the device. Pass it on to simulate another start. */
    readonly stored = new Map<string, string>(),
    /** Where the runtime looks for the subpackages. */
    { configFile, listName } = { configFile: 'game.json', listName: 'subpackages' },
  ) {
    super();
    const config = JSON.parse(readFileSync(path.join(folder, configFile), 'utf8'));
    this.subpackages = new Map(config[listName].map(({ name, root }: Subpackage) => [name, root]));
  }

  /** Whether a file can be read now. */
  private readonly hasFile = (file: string): boolean => {
    const roots = [...this.subpackages.values()];
    return (
      ALLOWED_EXTENSIONS.includes(path.extname(file)) &&
      !this.missingFiles.has(file) &&
      !roots.some((root) => file.startsWith(root) && !this.loadedFolders.has(root)) &&
      existsSync(path.join(this.folder, file))
    );
  };

  override getSystemInfoSync() {
    return { ...super.getSystemInfoSync(), ...this.size, pixelRatio: 2 };
  }
  /** The size of WeChat's menu. */
  getMenuButtonBoundingClientRect() {
    return { left: this.size.windowWidth - 100, bottom: 44 };
  }
  createCanvas() {
    const canvas = new FakeCanvas(true);
    if (this.canvases.length === 0) {
      canvas.width = this.size.windowWidth;
      canvas.height = this.size.windowHeight;
    }
    this.canvases.push(canvas);
    return canvas;
  }
  createImage() {
    const { hasFile } = this;
    return {
      width: 8,
      height: 8,
      onload() {},
      onerror(_reason: string) {},
      set src(file: string) {
        setImmediate(() => (hasFile(file) ? this.onload() : this.onerror('no such picture')));
      },
    };
  }
  createInnerAudioContext(): HostSound {
    const sound = new FakeSound(this.hasFile);
    this.sounds.push(sound);
    return sound;
  }
  getFileSystemManager(): RuntimeFiles {
    const files = new FakeFiles(this.folder).getFileSystemManager();
    return {
      ...files,
      readFile: (request) => {
        if (this.unansweredRequests === 'files') return;
        const { filePath, fail, success } = request;
        if (this.corruptsFiles) success?.({ data: new ArrayBuffer(64) });
        else if (this.hasFile(filePath))
          files.readFile({ ...request, filePath: path.join(this.folder, filePath) });
        else fail?.('no such file');
      },
    };
  }
  getStorageSync(key: string): string {
    return this.stored.get(key) ?? '';
  }
  setStorageSync(key: string, text: string): void {
    this.stored.set(key, text);
  }
  removeStorageSync(key: string): void {
    this.stored.delete(key);
  }
  loadFont(file: string): string | null {
    if (!this.hasFile(file)) return null;
    this.fonts.push(file);
    return 'Letters';
  }
  loadSubpackage({ name, success, fail }: RequestCallbacks & { name: string }): undefined {
    if (this.unansweredRequests === 'subpackages') return;
    const root = this.subpackages.get(name);
    if (!root || this.missingFiles.has(name)) {
      fail?.(root ? 'no network' : 'the configuration contains no such subpackage');
      return;
    }
    if (!this.loadedFolders.has(root)) this.runScript(`${root}game.js`);
    this.loadedFolders.add(root);
    success?.({});
  }
  request(): void {}
  /** Makes the test fail. */
  showModal({ content }: { content: string }): void {
    setImmediate(() => {
      throw new Error(content);
    });
  }
  onTouchStart(listener: OnTouch): void {
    this.touchStartListeners.push(listener);
  }
  onTouchEnd(listener: OnTouch): void {
    this.touchEndListeners.push(listener);
  }
  onTouchMove(listener: OnTouch): void {
    this.touchMoveListeners.push(listener);
  }
  onTouchCancel(): void {}
  onHide(listener: () => void): void {
    this.hideListeners.push(listener);
  }
  onShow(listener: () => void): void {
    this.showListeners.push(listener);
  }
  onAudioInterruptionEnd(listener: () => void): void {
    this.interruptionEndListeners.push(listener);
  }
  onWindowResize(listener: (size: FakeMiniGame['size']) => void): void {
    this.resizeListeners.push(listener);
  }

  goToBackground(): void {
    for (const listener of this.hideListeners) listener();
  }

  /** Returns from the background, where the runtime has stopped all sounds. */
  returnToForeground(): void {
    for (const sound of this.sounds) sound.isPlaying = false;
    for (const listener of this.showListeners) listener();
  }

  /** Rings for a moment. The game stays in the foreground, but the runtime stops all sounds. */
  ringAlarm(): void {
    for (const sound of this.sounds) sound.isPlaying = false;
    for (const listener of this.interruptionEndListeners) listener();
  }

  /** Changes the size of the window, as when a foldable phone is unfolded. */
  resize(size: FakeMiniGame['size']): void {
    this.size = size;
    for (const listener of this.resizeListeners) listener(size);
  }

  tap(clientX: number, clientY: number): void {
    for (const listener of [...this.touchStartListeners, ...this.touchEndListeners])
      listener(touchAt(clientX, clientY));
  }

  /** Puts a finger down at one position and moves it to another. */
  drag(from: PointData, to: PointData): void {
    for (const listener of this.touchStartListeners) listener(touchAt(from.x, from.y));
    for (const listener of this.touchMoveListeners) listener(touchAt(to.x, to.y));
  }
}

const touchAt = (clientX: number, clientY: number) => ({
  changedTouches: [{ identifier: 0, clientX, clientY }],
});
