import { readFileSync } from 'node:fs';
import path from 'node:path';
import { FakeFiles } from '#platform/fakes/FakeFiles';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import type { RuntimeFiles } from '#platform/runtime/FileRuntime';
import type { Answers } from '#platform/runtime/MiniGameRuntime';
import type { HostSound, HostTouch } from '../../../src/start/adapters/MiniGameHost.ts';
import { FakeCanvas } from './FakeCanvas.ts';

type OnTouch = (event: { changedTouches: readonly HostTouch[] }) => void;

class FakeSound implements HostSound {
  src = '';
  loop = false;
  volume = 1;
  playing = false;
  play(): void {
    this.playing = true;
  }
  stop(): void {
    this.playing = false;
  }
  destroy(): void {}
  onEnded(): void {}
  onError(): void {}
}

/** A mini-game runtime on an upright phone, with the package in a folder of the disk. */
export class FakeMiniGame extends FakeRuntime {
  /** What does not come: files, or the subpackage. */
  readonly missing = new Set<string>();
  readonly sounds: FakeSound[] = [];
  readonly fonts: string[] = [];
  private readonly touched: OnTouch[] = [];
  private readonly released: OnTouch[] = [];

  constructor(
    private readonly folder: string,
    /** Runs a script of the package. */
    private readonly run: (file: string) => void,
    /** The device's storage, which outlives a run. */
    readonly stored = new Map<string, string>(),
  ) {
    super();
  }

  override getSystemInfoSync() {
    return { ...super.getSystemInfoSync(), windowWidth: 360, windowHeight: 640, pixelRatio: 2 };
  }
  createCanvas() {
    return new FakeCanvas(true);
  }
  createImage() {
    const image = { width: 8, height: 8, onload() {} };
    setImmediate(() => image.onload());
    return image;
  }
  createInnerAudioContext(): HostSound {
    const sound = new FakeSound();
    this.sounds.push(sound);
    return sound;
  }
  getFileSystemManager(): RuntimeFiles {
    const files = new FakeFiles(this.folder).getFileSystemManager();
    return {
      ...files,
      readFile: (request) => {
        const { filePath, fail } = request;
        if (this.missing.has(filePath)) fail?.('no network');
        else files.readFile({ ...request, filePath: path.join(this.folder, filePath) });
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
  loadFont(file: string): string {
    readFileSync(path.join(this.folder, file));
    this.fonts.push(file);
    return 'Letters';
  }
  loadSubpackage({ name, success, fail }: Answers & { name: string }): void {
    if (this.missing.has(name)) {
      fail?.('no network');
      return;
    }
    this.run(`${name}/game.js`);
    success?.({});
  }
  request(): void {}
  showModal({ content }: { content: string }): void {
    throw new Error(content);
  }
  onTouchStart(listener: OnTouch): void {
    this.touched.push(listener);
  }
  onTouchEnd(listener: OnTouch): void {
    this.released.push(listener);
  }
  onTouchMove(): void {}
  onTouchCancel(): void {}
  onShow(): void {}

  tap(clientX: number, clientY: number): void {
    const changedTouches = [{ identifier: 0, clientX, clientY }];
    for (const listener of [...this.touched, ...this.released]) listener({ changedTouches });
  }
}
