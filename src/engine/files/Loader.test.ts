import { expect, test, vi } from 'vitest';
import type { FileCallback, FileSource } from '#engine';
import { Loader, runFor } from '#engine';

/** Files that arrive when the test says so. */
class LateFiles implements FileSource {
  readonly asked: string[] = [];
  private readonly answers = new Map<string, FileCallback<Uint8Array>>();

  bytes(path: string, answer: FileCallback<Uint8Array>): void {
    this.asked.push(path);
    this.answers.set(path, answer);
  }
  picture(): void {}

  arrive(path: string, text: string | null): void {
    this.answers.get(path)!(text === null ? null : new TextEncoder().encode(text), 'gone');
  }
}

function lateLoader() {
  const files = new LateFiles();
  const loader = new Loader();
  loader.root = '';
  loader.source = files;
  return { files, loader };
}

const text = (url: string, priority?: number) => ({ url, type: 'text' as const, priority });

test('five files at a time, the urgent ones first, each only once', () => {
  const { files, loader } = lateLoader();
  loader.load(['a', 'b', 'c', 'd', 'e'].map((url) => text(url, 3)));
  loader.load([text('late', 2), text('a'), text('urgent', 1)]);
  expect(files.asked).toEqual(['a', 'b', 'c', 'd', 'e']);
  files.arrive('a', '');
  files.arrive('b', '');
  expect(files.asked.slice(5)).toEqual(['urgent', 'late']);
});

test('a group ends with the names of what failed, and the next try starts afresh', () => {
  const { files, loader } = lateLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  const log: unknown[] = [];
  loader.onError(null, (url) => log.push(url));
  const items = [text('a'), { url: 'b', type: 'json' as const }, { url: 'c', type: 'json' as const }];
  loader.load(items, { onProgress: (part) => log.push(part), done: (failed) => log.push(failed) });

  files.arrive('a', null);
  runFor(17);
  files.arrive('b', '{ broken');
  files.arrive('c', '[1]');
  expect(log).toEqual(['a', 1 / 3]);
  runFor(17);
  expect(log.slice(2)).toEqual(['b', 1, ['a', 'b']]);
  expect([loader.get('b'), loader.get('c')]).toEqual([null, [1]]);

  loader.load(items);
  expect(files.asked).toEqual(['a', 'b', 'c', 'a', 'b']);
});

test('a file whose damaged bytes a decoder refuses has failed like any other', () => {
  const { files, loader } = lateLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(TextDecoder.prototype, 'decode').mockImplementationOnce(() => decodeURIComponent('%ff'));
  const done = vi.fn();
  loader.load([{ url: 'a', type: 'json' }], { done });
  files.arrive('a', '');
  runFor(17);
  expect(done).toHaveBeenCalledWith(['a']);
});

test('what is released on its way is kept only if somebody wants it again', () => {
  const { files, loader } = lateLoader();
  loader.load([text('a'), text('b')]);
  for (const url of ['a', 'b']) loader.release(url);
  loader.load([text('a')]);
  for (const url of ['a', 'b']) files.arrive(url, url);
  expect([loader.get('a'), loader.get('b')]).toEqual(['a', null]);
});

test('what is there already is told after the call too, with or without steps', async () => {
  const { loader } = lateLoader();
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

test('a file that comes after its owner has gone reaches nobody', () => {
  const { files, loader } = lateLoader();
  const owner = { disposed: false };
  const done = vi.fn();
  loader.load([text('a')], { owner, done, onProgress: done });
  owner.disposed = true;
  files.arrive('a', '');
  runFor(17);
  expect(done).not.toHaveBeenCalled();
});
