import type { TextureSource } from 'pixi.js';
import type { FileCallback, FileSource } from '#engine';
import { interfaceClock, newPicture } from '#engine';
import { guarded } from '#platform/guarded';
import type { MiniGameHost } from './MiniGameHost.ts';

/** What lies on the device and has not been read for so long never will be. */
const PATIENCE_MS = 15_000;

/** The files of the package, and those that it has stored on the device. */
export class HostFiles implements FileSource {
  constructor(private readonly host: MiniGameHost) {}

  bytes(filePath: string, tell: FileCallback<Uint8Array>): void {
    const answer = inTime(tell);
    const files = this.host.getFileSystemManager();
    if (!files) answer(null, 'the runtime has no files');
    else
      guarded(files).readFile({
        filePath,
        success: ({ data }) => answer(data && typeof data !== 'string' ? new Uint8Array(data) : null),
        fail: (reason) => answer(null, reason),
      });
  }

  picture(path: string, tell: FileCallback<TextureSource>): void {
    const answer = inTime(tell);
    const image = this.host.createImage();
    if (!image) {
      answer(null, 'the runtime has no pictures');
      return;
    }
    image.onload = () => answer(newPicture(image, 'premultiply-alpha-on-upload'));
    image.onerror = (reason) => answer(null, reason);
    image.src = path;
  }

  font(_family: string, path: string, answer: FileCallback<string>): void {
    const name = this.host.loadFont?.(path);
    answer(typeof name === 'string' ? name : null, 'the runtime cannot read it');
  }
}

/** Answers once: with what comes, or that nothing does. */
function inTime<Content>(answer: FileCallback<Content>): FileCallback<Content> {
  const settle: FileCallback<Content> = (content, reason) => {
    if (!isOpen) return;
    isOpen = false;
    interfaceClock.clearAll(settle);
    answer(content, reason);
  };
  let isOpen = true;
  interfaceClock.once(PATIENCE_MS, settle, settle, [null, 'the runtime does not answer']);
  return settle;
}
