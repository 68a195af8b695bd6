/*
 * Checks when the texts given to `storage` reach the store behind it, and that reads return the
 * latest text even while the store refuses, answers late or waits for a batch to end. `storage` is
 * a single shared object, so each test plugs in an empty `disk` and unplugs it afterwards. Most
 * tests spy on `disk.write` or read `disk` directly to tell stored texts from remembered ones. Two
 * tests replace `localStorage` instead and import the modules afresh.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock } from '../time/clocks.ts';
import { runFor } from '../time/steps.ts';
import { batchWrites, MemoryStorage, storage, useStorage } from './Storage.ts';

/** Receives the texts that `storage` stores. */
let disk: MemoryStorage;

beforeEach(() => {
  disk = new MemoryStorage();
  useStorage(disk);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  useStorage(null);
});

test("if the page can't store anything, texts can still be written, read and removed", async () => {
  const fail = () => {
    throw new Error('storage is blocked');
  };
  vi.stubGlobal('localStorage', { getItem: fail, setItem: fail, removeItem: fail });
  const errorLog = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Makes the import below evaluate the modules again, now with the blocked `localStorage`.
  // `runFor` has to come from the same import, because the fresh modules have their own clock.
  vi.resetModules();
  const { runFor, storage } = await import('#engine');
  const onRefused = vi.fn();

  storage.write('coins', '5');
  // Registered between two refused writes. However many attempts fail, the game must hear of it
  // once.
  storage.whenWriteRefused(onRefused);
  storage.write('level', '6');
  runFor(2000);
  expect(storage.read('coins')).toBe('5');
  expect(storage.read('level')).toBe('6');
  // One report for the game, and one for the log.
  expect(onRefused).toHaveBeenCalledOnce();
  expect(errorLog).toHaveBeenCalledOnce();

  // `removeItem` throws too, so the removal has to take effect without the help of the page.
  storage.remove('coins');
  expect(storage.read('coins')).toBeNull();
  expect(storage.read('level')).toBe('6');
});

test('a text that could not be saved is saved with the next successful write', () => {
  // The mock refuses without calling the real method, so `disk` stays empty until the mock is
  // restored.
  const write = vi.spyOn(disk, 'write').mockReturnValue(false);
  storage.write('pets', '7');
  storage.write('pets', '7 8');
  expect(storage.read('pets')).toBe('7 8');
  expect(disk.read('pets')).toBeNull();

  write.mockRestore();
  // Writing another key also delivers the waiting text, and in its latest form, '7 8'.
  storage.write('coins', '5');

  expect(disk.read('pets')).toBe('7 8');
  expect(disk.read('coins')).toBe('5');
});

test('a text is stored a moment later if the storage has failed once', () => {
  const onRefused = vi.fn();
  storage.whenWriteRefused(onRefused);
  // Only the first write fails; later ones reach the real method. No other write follows, so the
  // passing of time alone must bring the second attempt.
  vi.spyOn(disk, 'write').mockReturnValueOnce(false);

  storage.write('coins', '5');
  runFor(2000);

  expect(disk.read('coins')).toBe('5');
  expect(onRefused).not.toHaveBeenCalled();
});

test('a storage that answers late gets each write only once', () => {
  const onRefused = vi.fn();
  storage.whenWriteRefused(onRefused);
  // Accepts each write at once, but the text arrives 300 ms later. With a write every 100 ms,
  // reading `disk` gives outdated coins during the loop.
  const write = vi.spyOn(disk, 'write').mockImplementation((key, text) => {
    interfaceClock.once(300, {}, () => disk.texts.set(key, text));
    return true;
  });

  const writeCount = 25;
  for (let coins = 1; coins <= writeCount; coins++) {
    storage.write('coins', `${coins}`);
    // The storage is still saving the coins, so they must not be sent again.
    storage.write('level', '1');
    runFor(100);
  }
  runFor(2000);

  // 25 writes of each key make 50 calls. `level` counts every time, although its text stays the
  // same.
  expect(disk.read('coins')).toBe(`${writeCount}`);
  // Repeated writes would overload a slow storage.
  expect(write).toHaveBeenCalledTimes(2 * writeCount);
  expect(onRefused).not.toHaveBeenCalled();
});

test('a value can be stored if the runtime returns undefined for missing keys', async () => {
  const texts = new Map<string, string>();
  const setItem = (key: string, text: string) => texts.set(key, text);
  // A browser returns null for a missing key, but `Map.get` returns undefined, which `storage` has
  // to turn into null.
  vi.stubGlobal('localStorage', { getItem: (key: string) => texts.get(key), setItem });
  vi.resetModules();
  const { storage } = await import('./Storage.ts');
  expect(storage.read('coins')).toBeNull();

  storage.write('coins', '5');

  expect(texts.get('coins')).toBe('5');
});

test('after stopSaving(), writes can be read but are not stored', () => {
  storage.write('coins', '5');

  storage.stopSaving();
  storage.write('coins', '1');
  expect(storage.read('coins')).toBe('1');
  // The removal must not reach `disk` either, so the 5 coins from before `stopSaving()` remain.
  storage.remove('coins');

  expect(disk.read('coins')).toBe('5');
});

test('a text that changes many times during a step is stored only once, when the step ends', () => {
  const write = vi.spyOn(disk, 'write');

  batchWrites(() => {
    // The text is passed as a function here. Of the 26 writes, only the last value is stored, and
    // `gift` causes no write because it is removed before the batch ends.
    for (let coins = 1; coins <= 26; coins++) storage.write('coins', () => `${coins}`);
    storage.write('gift', 'taken');
    storage.remove('gift');
    expect(write).not.toHaveBeenCalled();
  });

  expect(write.mock.calls).toEqual([['coins', '26']]);
  expect(storage.read('gift')).toBeNull();
});

test('reading a text during a batch of writes stores only this text before the batch ends', () => {
  const write = vi.spyOn(disk, 'write');

  batchWrites(() => {
    storage.write('coins', '26');
    storage.write('level', '1');

    // The read stores `level` ahead of `coins`, which was written first. The end of the batch then
    // stores only `coins`, without repeating `level`.
    expect(storage.read('level')).toBe('1');
    expect(write.mock.calls).toEqual([['level', '1']]);
  });

  expect(write.mock.calls).toEqual([
    ['level', '1'],
    ['coins', '26'],
  ]);
});

test('an error during a batch of writes loses neither these writes nor later ones', () => {
  const runBrokenBatch = () =>
    batchWrites(() => {
      storage.write('coins', '26');
      throw new Error('a broken game');
    });

  expect(runBrokenBatch).toThrow('a broken game');
  expect(disk.read('coins')).toBe('26');

  // If the error left the batch open, this write would wait and `disk` would still hold 26.
  storage.write('coins', '27');
  expect(disk.read('coins')).toBe('27');
});
