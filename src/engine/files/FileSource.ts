import type { TextureSource } from 'pixi.js';

/** What became of a file: its contents, or null and why. */
export type FileCallback<Content> = (content: Content | null, reason?: unknown) => void;

/** Where files come from. Each question is answered once, at once or later. */
export interface FileSource {
  bytes(path: string, callback: FileCallback<Uint8Array>): void;
  /** A picture as the renderer takes it. Where nothing is drawn it is an empty one, if the file is there. */
  picture(path: string, callback: FileCallback<TextureSource>): void;
  /** Answers with where a file lies, once it is there, for players that read by themselves. Missing if that is its path. */
  locate?(path: string, callback: FileCallback<string>): void;
  /** Makes a font known, and answers with the name by which it goes then: some runtimes give one of their own. */
  font?(family: string, path: string, callback: FileCallback<string>): void;
}
