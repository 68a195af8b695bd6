/*
 * Tests the loader with a file source that the test controls by hand. `load()` makes the loader
 * request files, `finishLoading()` then delivers or fails them one by one, and `runStep()` lets
 * the loader report to the group. Contents can be read with `get()` as soon as a file has
 * finished, but `onProgress` and `done` wait for a step. Each test creates its own loader, so no
 * loaded files carry over.
 */
import { expect, test, vi } from 'vitest';
import type { FileCallback, FileSource } from '#engine';
import { Loader, runStep } from '#engine';

/** Files that finish loading when the test says so. */
class ControlledFiles implements FileSource {
  readonly requestedPaths: string[] = [];
  private readonly callbacks = new Map<string, FileCallback<Uint8Array>>();

  readBytes(path: string, callback: FileCallback<Uint8Array>): void {
    this.requestedPaths.push(path);
    this.callbacks.set(path, callback);
  }
  readPicture(): void {}

  /**
   * Passing null makes the file fail. The path must have been requested before, otherwise there is
   * no callback and the call throws.
   */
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

const jsonFile = (url: string) => ({ url, type: 'json' as const });
const textFile = (url: string, priority?: number) => ({ url, type: 'text' as const, priority });

test('the loader requests five files at a time, those with the lowest priority number first', () => {
  const { files, loader } = createLoader();
  const firstFive = ['a', 'b', 'c', 'd', 'e'];

  loader.load(firstFive.map((url) => textFile(url, 3)));
  loader.load([textFile('less urgent', 2), textFile('most urgent', 1)]);
  expect(files.requestedPaths).toEqual(firstFive);

  // Each finished file frees one of the five places at once, without a step. The first goes to
  // priority 1, although it was queued last, and the second to priority 2.
  files.finishLoading('a', '');
  files.finishLoading('b', '');
  expect(files.requestedPaths.slice(firstFive.length)).toEqual(['most urgent', 'less urgent']);
});

test('a file that is already loading is not requested again', () => {
  const { files, loader } = createLoader();
  loader.load([textFile('a')]);

  loader.load([textFile('a'), textFile('b')]);

  expect(files.requestedPaths).toEqual(['a', 'b']);
});

test('a group of files reports its progress after each step', () => {
  const { files, loader } = createLoader();
  const [onProgress, done] = [vi.fn(), vi.fn()];
  loader.load([textFile('text'), jsonFile('list')], { onProgress, done });

  files.finishLoading('text', 'hello');
  runStep();
  expect(onProgress).toHaveBeenLastCalledWith(1 / 2);

  files.finishLoading('list', '[1]');
  // The last file has finished, but the group hears of it only in the next step.
  expect(done).not.toHaveBeenCalled();
  runStep();
  expect(onProgress).toHaveBeenLastCalledWith(1);
  expect(done).toHaveBeenCalledExactlyOnceWith([]);
  expect(loader.get('list')).toEqual([1]);
});

test('a group of files finishes loading even if some of them are missing or damaged', () => {
  const { files, loader } = createLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  const reports: object[] = [];
  // Empties the list and returns what it held, so each check sees only the reports since the
  // previous one.
  const takeReports = () => reports.splice(0);
  loader.load([textFile('missing'), jsonFile('damaged'), jsonFile('intact')], {
    onProgress: (progress) => reports.push({ progress }),
    done: (allFailedUrls) => reports.push({ allFailedUrls }),
  });

  files.finishLoading('missing', null);
  runStep();
  expect(takeReports()).toEqual([{ progress: 1 / 3 }]);

  files.finishLoading('damaged', '{ broken');
  files.finishLoading('intact', '[1]');
  expect(takeReports(), 'before the next step').toEqual([]);

  runStep();
  // Two files finished between the steps, so progress goes from 1/3 straight to 1, without a
  // report of 2/3. Failed files count as finished, and `done` comes after the last progress.
  expect(takeReports()).toEqual([{ progress: 1 }, { allFailedUrls: ['missing', 'damaged'] }]);
  expect(loader.get('damaged')).toBeNull();
  expect(loader.get('intact')).toEqual([1]);
});

test('loading a group again requests only the files that have failed', () => {
  const { files, loader } = createLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  const group = [textFile('missing'), jsonFile('damaged'), jsonFile('intact')];
  loader.load(group);
  files.finishLoading('missing', null);
  files.finishLoading('damaged', '{ broken');
  files.finishLoading('intact', '[1]');

  loader.load(group);

  // Skips the three requests of the first call. A damaged file did arrive, but it counts as failed
  // and is requested again, while the intact one is kept.
  expect(files.requestedPaths.slice(group.length)).toEqual(['missing', 'damaged']);
});

test("a JSON file fails to load if its bytes can't be decoded", () => {
  const { files, loader } = createLoader();
  vi.spyOn(console, 'error').mockReturnValue();
  // Throws for one call only, so later decoding works as usual. If the error escaped from the
  // file's callback, the group would not finish.
  vi.spyOn(TextDecoder.prototype, 'decode').mockImplementationOnce(() => {
    throw new URIError('invalid bytes');
  });
  const done = vi.fn();
  loader.load([jsonFile('undecodable')], { done });

  files.finishLoading('undecodable', '');
  runStep();

  const failedFiles = ['undecodable'];
  expect(done).toHaveBeenCalledWith(failedFiles);
});

test('a file that is released while loading is kept only if it is requested again', () => {
  const { files, loader } = createLoader();
  const urls = ['needed again', 'released'];
  loader.load(urls.map((url) => textFile(url)));

  // Both requests are still running here. Releasing doesn't stop them, so their contents arrive
  // anyway, and the loader must drop the one that nobody has asked for since.
  for (const url of urls) loader.release(url);
  loader.load([textFile('needed again')]);
  for (const url of urls) files.finishLoading(url, 'content');

  expect(loader.get('needed again')).toBe('content');
  expect(loader.get('released')).toBeNull();
});

test.each([
  { moment: 'in the next step', wait: runStep },
  { moment: 'soon after load() if no steps run', wait: () => new Promise((resolve) => setTimeout(resolve)) },
])('the end of loading is reported once, $moment', async ({ wait }) => {
  const { loader } = createLoader();
  const done = vi.fn();

  // An empty group has nothing to wait for, yet `done` must not run inside `load()` or in a
  // microtask right after it. The last step below checks that the timeout and the step don't both
  // report.
  loader.load([], { done });
  expect(done, 'inside load()').not.toHaveBeenCalled();
  await Promise.resolve();
  expect(done, 'before the next step').not.toHaveBeenCalled();

  await wait();
  expect(done).toHaveBeenCalledOnce();

  runStep();
  expect(done).toHaveBeenCalledOnce();
});

test('no callbacks run when the owner was disposed while loading', () => {
  const { files, loader } = createLoader();
  const owner = { disposed: false };
  const done = vi.fn();
  // One mock serves as both callbacks, so a single check covers progress and end.
  loader.load([textFile('a')], { owner, done, onProgress: done });

  owner.disposed = true;
  files.finishLoading('a', '');
  runStep();

  expect(done).not.toHaveBeenCalled();
});
