import type { TextureSource } from 'pixi.js';
import type { Answer, FileSource } from '#engine';
import { newPicture } from '#engine';
import type { MiniGameHost } from './MiniGameHost.ts';

/** The files of the package, and those that it has stored on the device. */
export class HostFiles implements FileSource {
  constructor(private readonly host: MiniGameHost) {}

  bytes(filePath: string, answer: Answer<Uint8Array>): void {
    this.host.getFileSystemManager().readFile({
      filePath,
      success: ({ data }) => answer(typeof data === 'string' ? null : new Uint8Array(data)),
      fail: (reason) => answer(null, reason),
    });
  }

  picture(path: string, answer: Answer<TextureSource>): void {
    const image = this.host.createImage();
    image.onload = () => answer(newPicture(image, 'premultiply-alpha-on-upload'));
    image.onerror = (reason) => answer(null, reason);
    image.src = path;
  }

  font(_family: string, path: string, answer: Answer<string>): void {
    answer(this.host.loadFont?.(path) ?? null, 'the runtime cannot read it');
  }
}
