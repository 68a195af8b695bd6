import type { TextureSource } from 'pixi.js';
import { Texture } from 'pixi.js';
import type { FileCallback, FileSource } from './FileSource.ts';

/** The functions of Node that are used here. */
interface FileSystem {
  readFileSync(path: string): Uint8Array;
  existsSync(path: string): boolean;
}

declare const process: { getBuiltinModule(name: 'node:fs'): FileSystem };

/**
 * Reads files from the disk when running in Node. It calls back immediately, so tests that fast-forward time don't need
 * to wait for files.
 */
export class DiskFiles implements FileSource {
  // The module can't be imported, because browsers don't have it.
  private readonly fileSystem = process.getBuiltinModule('node:fs');

  readBytes(path: string, callback: FileCallback<Uint8Array>): void {
    let content: Uint8Array;
    try {
      content = this.fileSystem.readFileSync(path);
    } catch (reason) {
      callback(null, reason);
      return;
    }
    // Outside of `try`, because errors of the callback are not errors of the file.
    callback(content);
  }

  readPicture(path: string, callback: FileCallback<TextureSource>): void {
    if (this.fileSystem.existsSync(path)) callback(Texture.EMPTY.source);
    else callback(null, new Error('no such file'));
  }
}
