import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import type { FileCallback, FileSource } from './FileSource.ts';

/** What is used of Node. */
declare const process: {
  getBuiltinModule(name: 'node:fs'): {
    readFileSync(path: string): Uint8Array;
    existsSync(path: string): boolean;
  };
};

/**
 * Files on the disk, for runs in Node. They answer at once: a test that winds the time sees everything
 * arrive within it.
 */
export class DiskFiles implements FileSource {
  // Asked for at run time, because a page's bundle has no file system to import.
  private readonly disk = process.getBuiltinModule('node:fs');

  bytes(path: string, answer: FileCallback<Uint8Array>): void {
    let content: Uint8Array;
    try {
      content = this.disk.readFileSync(path);
    } catch (reason) {
      answer(null, reason);
      return;
    }
    answer(content);
  }

  picture(path: string, answer: FileCallback<TextureSource>): void {
    if (this.disk.existsSync(path)) answer(Texture.EMPTY.source);
    else answer(null, new Error('no such file'));
  }
}
