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
  private readonly fileSystem = process.getBuiltinModule('node:fs');

  bytes(path: string, callback: FileCallback<Uint8Array>): void {
    let content: Uint8Array;
    try {
      content = this.fileSystem.readFileSync(path);
    } catch (reason) {
      callback(null, reason);
      return;
    }
    callback(content);
  }

  picture(path: string, callback: FileCallback<TextureSource>): void {
    if (this.fileSystem.existsSync(path)) callback(Texture.EMPTY.source);
    else callback(null, new Error('no such file'));
  }
}
