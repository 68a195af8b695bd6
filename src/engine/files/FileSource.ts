import type { TextureSource } from 'pixi.js';

/** Receives the contents of a file, or null and the reason. */
export type FileCallback<Content> = (content: Content | null, reason?: unknown) => void;

/** Reads files. Each method calls back once, immediately or later. */
export interface FileSource {
  readBytes(path: string, callback: FileCallback<Uint8Array>): void;
  /** Reads a picture as a texture source. Without a screen, the texture source is empty. */
  readPicture(path: string, callback: FileCallback<TextureSource>): void;
  /** Makes the next request for a file go to the server, because the cached file may be damaged. */
  skipCacheOnce?(path: string): void;
  /**
   * Makes a file available and returns its path, for sound players of the system that read files themselves. If this
   * method is missing, the original path works.
   */
  locate?(path: string, callback: FileCallback<string>): void;
  /** Loads a font and returns its family name, because some runtimes choose their own name. */
  loadFont?(family: string, path: string, callback: FileCallback<string>): void;
}
