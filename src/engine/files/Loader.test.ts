import { expect, test, vi } from 'vitest';
import type { FileCallback, FileSource } from '#engine';
import { Loader, runFor } from '#engine';

/** Files that finish loading when the test says so. */
class ControlledFiles implements FileSource {
  readonly requestedPaths: string[] = [];
  private readonly callbacks = new Map<string, FileCallback<Uint8Array>>();

  bytes(path: string, callback: FileCallback<Uint8Array>): void {
    this.requestedPaths.push(path);
    this.callbacks.set(path, callback);
  }
  picture(): void {}

  finishLoading(path: string, text: string | null): void {
    this.callbacks.get(path)!(text === null ? null : new TextEncoder().encode(text), 'gone');
  }
}

function createLoader() {
  const files = new ControlledFiles();
  const loader = new Loader();
  loader.root = '';
  loader.source = files;
  return { files, loader };
}

const textFile = (url: string, priority?: number) => ({ url, type: 'text' as const, priority });

test('the loader requests five files at a time, those with the lowest priority number first', () => {
  const { files, loader } = createLoader();
  loader.load(['a', 'b', 'c', 'd', 'e'].map((url) => textFile(url, 3)));
  loader.load([textFile('late', 2), textFile('a'), textFile('urgent', 1)]);
  expect(files.requestedPaths).toEqual(['a', 'b', 'c', 'd', 'e']);
  files.finishLoading('a', '');
  files.finishLoading('b', '');
  expect(files.requestedPaths.slice(5)).toEqual(['urgent', 'late']);
});

test('a group reports the files that failed, and loading it again requests them again', () => {
  const { files, loader } = createLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  const log: unknown[] = [];
  loader.onError(null, (url) => log.push(url));
  const items = [textFile('a'), { url: 'b', type: 'json' as const }, { url: 'c', type: 'json' as const }];
  loader.load(items, {
    onProgress: (progress) => log.push(progress),
    done: (failedUrls) => log.push(failedUrls),
  });

  files.finishLoading('a', null);
  runFor(17);
  files.finishLoading('b', '{ broken');
  files.finishLoading('c', '[1]');
  expect(log).toEqual(['a', 1 / 3]);
  runFor(17);
  expect(log.slice(2)).toEqual(['b', 1, ['a', 'b']]);
  expect([loader.get('b'), loader.get('c')]).toEqual([null, [1]]);

  loader.load(items);
  expect(files.requestedPaths).toEqual(['a', 'b', 'c', 'a', 'b']);
});

test("a JSON file fails to load if its bytes can't be decoded", () => {
  const { files, loader } = createLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(TextDecoder.prototype, 'decode').mockImplementationOnce(() => decodeURIComponent('%ff'));
  const done = vi.fn();
  loader.load([{ url: 'a', type: 'json' }], { done });
  files.finishLoading('a', '');
  runFor(17);
  expect(done).toHaveBeenCalledWith(['a']);
});

test('a file that is released while loading is kept only if it is requested again', () => {
  const { files, loader } = createLoader();
  loader.load([textFile('a'), textFile('b')]);
  for (const url of ['a', 'b']) loader.release(url);
  loader.load([textFile('a')]);
  for (const url of ['a', 'b']) files.finishLoading(url, url);
  expect([loader.get('a'), loader.get('b')]).toEqual(['a', null]);
});

test('callbacks for loaded files run after load() has returned, even if no steps run', async () => {
  const { loader } = createLoader();
  const done = vi.fn();
  loader.load([], { done });
  expect(done).not.toHaveBeenCalled();
  runFor(17);
  expect(done).toHaveBeenCalledOnce();
  await new Promise<void>((resolve) => {
    loader.load([], { done: () => resolve() });
  });
  expect(done).toHaveBeenCalledOnce();
});

test('no callbacks run when the owner was disposed while loading', () => {
  const { files, loader } = createLoader();
  const owner = { disposed: false };
  const done = vi.fn();
  loader.load([textFile('a')], { owner, done, onProgress: done });
  owner.disposed = true;
  files.finishLoading('a', '');
  runFor(17);
  expect(done).not.toHaveBeenCalled();
});
