import type { TextureSource } from 'pixi.js';
import type { FileCallback, FileSource } from '#engine';
import { createPictureSource, interfaceClock } from '#engine';
import { readFileBytes } from '#platform/runtime/runtimeDifferences';
import type { MiniGameHost } from './MiniGameHost.ts';

/** Files on the device are read quickly. After this time, the runtime has lost the request. */
const LOAD_TIMEOUT_MS = 15_000;

/** Reads the files of the package, and those that it has stored on the device. */
export class HostFiles implements FileSource {
  constructor(private readonly host: MiniGameHost) {}

  readBytes(filePath: string, callback: FileCallback<Uint8Array>): void {
    readFileBytes(this.host, filePath, withTimeout(callback));
  }

  readPicture(path: string, callback: FileCallback<TextureSource>): void {
    const answer = withTimeout(callback);
    const image = this.host.createImage?.();
    if (!image) {
      answer(null, 'the runtime has no pictures');
      return;
    }
    image.onload = () => answer(createPictureSource(image, 'premultiply-alpha-on-upload'));
    image.onerror = (reason) => answer(null, reason);
    image.src = path;
  }

  /** Where the runtime can't load fonts, texts use the phone's own font. */
  loadFont(family: string, path: string, answer: FileCallback<string>): void {
    if (!this.host.loadFont) {
      answer(family);
      return;
    }
    const fontFamily = this.host.loadFont(path);
    answer(typeof fontFamily === 'string' ? fontFamily : null, 'the runtime cannot read it');
  }
}

/** Returns a callback that runs only once, with a failure if there is no result in time. */
function withTimeout<Content>(answer: FileCallback<Content>): FileCallback<Content> {
  const timerOwner = {};
  let isPending = true;
  const finish: FileCallback<Content> = (content, reason) => {
    if (!isPending) return;
    isPending = false;
    interfaceClock.clearAll(timerOwner);
    answer(content, reason);
  };
  interfaceClock.once(LOAD_TIMEOUT_MS, timerOwner, () => finish(null, 'the runtime does not answer'));
  return finish;
}
