import { afterAll, describe, expect, test } from 'vitest';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { SaveStore } from './SaveStore.ts';

const PAGE_ID = '0.285691078605398';
const saveWithCoins = (coin: number) => JSON.stringify({ ...GameData.inst.newSave(), coin });
const OLD_SAVE = saveWithCoins(7);

/** Older versions store the save under this key, as other games on the same server do. */
const OLD_SAVE_KEY = 'gameData';
const MOVED_SAVE = { [SaveStore.SAVE_KEY]: OLD_SAVE };

const sizeOf = (texts: ReadonlyMap<string, string>) => [...texts].flat().join('').length;

/** A storage that holds a limited number of characters. */
class LimitedStorage extends MemoryStorage {
  changeCount = 0;
  /** Throws an error instead of this change, as if the page had been closed. */
  closesPageAtChange: number | null = null;
  private readonly maxLength: number;

  constructor(stored: Readonly<Record<string, string>>, freeSpace: number) {
    super();
    for (const [key, text] of Object.entries(stored)) this.texts.set(key, text);
    this.maxLength = sizeOf(this.texts) + freeSpace;
  }

  get stored(): Record<string, string> {
    return Object.fromEntries(this.texts);
  }

  override write(key: string, text: string): boolean {
    if (sizeOf(new Map(this.texts).set(key, text)) > this.maxLength) return false;
    this.change();
    return super.write(key, text);
  }

  override remove(key: string): void {
    this.change();
    super.remove(key);
  }

  private change(): void {
    this.changeCount++;
    if (this.changeCount === this.closesPageAtChange) throw new Error('the page was closed');
  }
}

function startGame(storage: LimitedStorage): void {
  useStorage(storage);
  moveOldSave();
}

afterAll(() => useStorage(null));

const STORED_BY_OLDER_VERSION = { [OLD_SAVE_KEY]: OLD_SAVE, page: PAGE_ID };
/** The empty page id stops an older version that is still open in another page. */
const STORED_AFTER_MOVE = { ...MOVED_SAVE, page: '' };

describe.each([
  { storageThat: 'is full', freeSpace: 0 },
  { storageThat: 'has much free space', freeSpace: OLD_SAVE.length * 2 },
])('when the storage $storageThat', ({ freeSpace }) => {
  test('the save of an older version moves to its new key', () => {
    const storage = new LimitedStorage(STORED_BY_OLDER_VERSION, freeSpace);

    startGame(storage);

    expect(storage.stored).toEqual(STORED_AFTER_MOVE);
  });

  test('the next start completes the move of an old save if the page was closed meanwhile', () => {
    const storageOfCompleteMove = new LimitedStorage(STORED_BY_OLDER_VERSION, freeSpace);
    startGame(storageOfCompleteMove);

    // Closes the page at each change of the storage that belongs to the move.
    for (let change = 1; change <= storageOfCompleteMove.changeCount; change++) {
      const storage = new LimitedStorage(STORED_BY_OLDER_VERSION, freeSpace);
      storage.closesPageAtChange = change;
      expect(() => startGame(storage)).toThrow('the page was closed');

      startGame(storage);
      expect(storage.stored, `closed at change ${change}`).toEqual(STORED_AFTER_MOVE);
    }
  });
});

test.each<{ data: string; stored: Record<string, string> }>([
  { data: 'a save without our fields', stored: { [OLD_SAVE_KEY]: '{"aliveTime":1,"coin":5}', page: '3' } },
  { data: 'a foreign save beside our own', stored: { [OLD_SAVE_KEY]: '{"coin":5}', ...MOVED_SAVE } },
  { data: 'a text', stored: { [OLD_SAVE_KEY]: 'level 3' } },
])('starting the game leaves data of another game under our old key unchanged: $data', ({ stored }) => {
  const storage = new LimitedStorage(stored, OLD_SAVE.length);

  startGame(storage);

  expect(storage.stored).toEqual(stored);
});

test('a save under the old key is deleted if there is already one under the new key', () => {
  // An older version in another page has stored its save again after the move.
  const storage = new LimitedStorage({ [OLD_SAVE_KEY]: saveWithCoins(8), ...MOVED_SAVE }, 0);

  startGame(storage);

  expect(storage.stored).toEqual(MOVED_SAVE);
});
