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

/** Files of other kinds never get into a package. */
const TYPES = ['.png', '.jpg', '.json', '.js', '.mp3', '.ogg', '.ttf', '.bin', '.zip'];

class FakeSound implements HostSound {
  src = '';
  loop = false;
  volume = 1;
  playing = false;
  constructor(private readonly has: (file: string) => boolean) {}
  play(): void {
    this.playing = this.has(this.src);
  }
  stop(): void {
    this.playing = false;
  }
  destroy(): void {}
  onEnded(): void {}
  onError(): void {}
}

interface Subpackage {
  readonly name: string;
  readonly root: string;
}

/** A mini-game runtime, on an upright phone unless told otherwise, with the package in a folder of the disk. */
export class FakeMiniGame extends FakeRuntime {
  /** What does not come: files, or a subpackage. */
  readonly missing = new Set<string>();
  /** The folders of the subpackages that game.json declares, by their names. */
  private readonly subpackages: ReadonlyMap<string, string>;
  /** The folders of those that have come. */
  private readonly loaded = new Set<string>();
  /** Whoever asks for these gets no answer. */
  unansweredRequests: 'subpackages' | 'files' | null = null;
  /** Whether files arrive with other bytes than they had. */
  corruptsFiles = false;
  size = { windowWidth: 360, windowHeight: 640 };
  /** The first one fills the screen, whatever its own size. */
  readonly canvases: FakeCanvas[] = [];
  readonly sounds: FakeSound[] = [];
  readonly fonts: string[] = [];
  private readonly touched: OnTouch[] = [];
  private readonly moved: OnTouch[] = [];
  private readonly released: OnTouch[] = [];
  private readonly shown: (() => void)[] = [];

  constructor(
    private readonly folder: string,
    /** Runs a script of the package. */
    private readonly run: (file: string) => void,
    /** The device's storage, which outlives a run. */
    readonly stored = new Map<string, string>(),
  ) {
    super();
    const { subpackages } = JSON.parse(readFileSync(path.join(folder, 'game.json'), 'utf8'));
    this.subpackages = new Map(subpackages.map(({ name, root }: Subpackage) => [name, root]));
  }

  /** Whether the runtime finds a file of the package now. */
  private readonly has = (file: string): boolean => {
    const roots = [...this.subpackages.values()];
    return (
      TYPES.includes(path.extname(file)) &&
      !this.missing.has(file) &&
      !roots.some((root) => file.startsWith(root) && !this.loaded.has(root)) &&
      existsSync(path.join(this.folder, file))
    );
  };

  override getSystemInfoSync() {
    return { ...super.getSystemInfoSync(), ...this.size, pixelRatio: 2 };
  }
  /** As wide as on WeChat. */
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
    const { has } = this;
    return {
      width: 8,
      height: 8,
      onload() {},
      onerror(_reason: string) {},
      set src(file: string) {
        setImmediate(() => (has(file) ? this.onload() : this.onerror('no such picture')));
      },
    };
  }
  createInnerAudioContext(): HostSound {
    const sound = new FakeSound(this.has);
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
        else if (this.has(filePath))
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
    if (!this.has(file)) return null;
    this.fonts.push(file);
    return 'Letters';
  }
  loadSubpackage({ name, success, fail }: RequestCallbacks & { name: string }): undefined {
    if (this.unansweredRequests === 'subpackages') return;
    const root = this.subpackages.get(name);
    if (!root || this.missing.has(name)) {
      fail?.(root ? 'no network' : 'game.json declares no such subpackage');
      return;
    }
    if (!this.loaded.has(root)) this.run(`${root}game.js`);
    this.loaded.add(root);
    success?.({});
  }
  request(): void {}
  /** An alert fails the test. */
  showModal({ content }: { content: string }): void {
    setImmediate(() => {
      throw new Error(content);
    });
  }
  onTouchStart(listener: OnTouch): void {
    this.touched.push(listener);
  }
  onTouchEnd(listener: OnTouch): void {
    this.released.push(listener);
  }
  onTouchMove(listener: OnTouch): void {
    this.moved.push(listener);
  }
  onTouchCancel(): void {}
  onShow(listener: () => void): void {
    this.shown.push(listener);
  }

  /** From the background, where the runtime has silenced everything. */
  returnToForeground(): void {
    for (const sound of this.sounds) sound.playing = false;
    for (const listener of this.shown) listener();
  }

  tap(clientX: number, clientY: number): void {
    for (const listener of [...this.touched, ...this.released]) listener(touchAt(clientX, clientY));
  }

  /** A finger comes down at a place, and moves to another one. */
  drag(from: PointData, to: PointData): void {
    for (const listener of this.touched) listener(touchAt(from.x, from.y));
    for (const listener of this.moved) listener(touchAt(to.x, to.y));
  }
}

const touchAt = (clientX: number, clientY: number) => ({
  changedTouches: [{ identifier: 0, clientX, clientY }],
});
