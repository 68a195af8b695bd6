import { gunzipSync } from 'fflate';
import type { FileCallback, FileSource } from '#engine';
import { interfaceClock, loader } from '#engine';
import { guarded } from '../guarded.ts';
import type { MiniGameRuntime } from '../runtime/MiniGameRuntime.ts';
import { isPacked, subpackagePath } from './subpackagePath.ts';

declare global {
  /** Where each game has a subpackage: the addresses of the files in it. The package's first script tells. */
  var subpackages: Readonly<Record<string, readonly string[]>> | undefined;
  /** Where files lie that several games have alike, by the addresses that games ask for. */
  var twins: Readonly<Record<string, string>> | undefined;
  /** Baidu. */
  var swan: MiniGameRuntime | undefined;
}

/** What games share. */
const SHARED = 'subpack2';

/** A subpackage of which nothing more has come for so long has failed. */
const PATIENCE_MS = 30_000;

/** The files of a package in parts: whoever asks for one gets its subpackage first. */
export class SubpackageFiles implements FileSource {
  private readonly gameOf: ReadonlyMap<string, string>;
  private readonly underWay = new Map<string, Promise<void>>();

  constructor(
    private readonly files: FileSource,
    private readonly runtime: MiniGameRuntime,
    games: Readonly<Record<string, readonly string[]>>,
    private readonly twins: Readonly<Record<string, string>> = {},
  ) {
    this.gameOf = new Map(
      Object.entries(games).flatMap(([game, files]) => files.map((file) => [file, game] as const)),
    );
  }

  bytes(path: string, answer: FileCallback<Uint8Array>): void {
    this.locate(path, (place, reason) => {
      if (place === null) answer(null, reason);
      else this.files.bytes(place, this.gameOf.has(path) && isPacked(path) ? unpacked(answer) : answer);
    });
  }

  picture(path: string, answer: Parameters<FileSource['picture']>[1]): void {
    this.locate(path, (place, reason) => {
      if (place === null) answer(null, reason);
      else this.files.picture(place, answer);
    });
  }

  /** The runtimes read no packed fonts. */
  font(family: string, path: string, answer: FileCallback<string>): void {
    if (this.files.font) this.files.font(family, path.replace('.woff2', '.ttf'), answer);
    else answer(null, 'the runtime reads no fonts');
  }

  locate(path: string, answer: FileCallback<string>): void {
    const game = this.gameOf.get(path);
    const place = game === undefined ? (this.twins[path] ?? path) : subpackagePath(game, path);
    const subpackage = game ?? (path.startsWith(`${SHARED}/`) ? SHARED : null);
    if (subpackage === null) answer(place);
    else
      this.load(subpackage).then(
        () => answer(place),
        (reason: unknown) => answer(null, reason),
      );
  }

  /** One that did not come is asked for again the next time. */
  private load(name: string): Promise<void> {
    const known = this.underWay.get(name);
    if (known) return known;
    const loading = new Promise<void>((resolve, reject) => {
      const request = { name, subpackage: name, success: () => resolve(), fail: reject };
      const wait = () => interfaceClock.once(PATIENCE_MS, request, reject, ['the runtime does not answer']);
      if (!this.runtime.loadSubpackage) reject('the runtime has no subpackages');
      else {
        const download = this.runtime.loadSubpackage(request);
        if (download) guarded(download).onProgressUpdate(wait);
        wait();
      }
    });
    this.underWay.set(name, loading);
    loading.catch(() => this.underWay.delete(name));
    return loading;
  }
}

/** Answers with what was packed. Bytes that are damaged are as good as none. */
function unpacked(answer: FileCallback<Uint8Array>): FileCallback<Uint8Array> {
  return (packed, reason) => {
    let bytes: Uint8Array | null;
    try {
      bytes = packed && gunzipSync(packed);
    } catch (error) {
      answer(null, error);
      return;
    }
    answer(bytes, reason);
  };
}

/** Lets the loader find the files of a package in parts; any other it reads as they lie. */
export function openSubpackages(): void {
  const { subpackages, twins, swan, qg, tt, wx } = globalThis;
  const runtime = 'swanGlobal' in globalThis ? swan : (qg ?? tt ?? wx);
  if (subpackages && runtime)
    loader.source = new SubpackageFiles(loader.source, guarded(runtime), subpackages, twins);
}
