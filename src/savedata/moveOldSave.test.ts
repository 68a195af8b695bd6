import { afterAll, expect, test } from 'vitest';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { SaveStore } from './SaveStore.ts';

const PAGE_ID = '0.285691078605398';
const OLD_SAVE = JSON.stringify({ ...GameData.inst.newSave(), coin: 7 });

const sizeOf = (texts: ReadonlyMap<string, string>) => [...texts].flat().join('').length;

/** Holds a limited number of characters. Throws an error after some changes, as if the page had been closed. */
class SmallStorage extends MemoryStorage {
  constructor(
    override readonly texts: Map<string, string>,
    private readonly maxLength: number,
    private changesLeft = Number.POSITIVE_INFINITY,
  ) {
    super();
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
    if (this.changesLeft === 0) throw new Error('the page was closed');
    this.changesLeft--;
  }
}

/**
 * Starts the game and returns what is stored afterwards. With `changesUntilClosed`, the page closes after this number of
 * changes to the storage, and the game starts again.
 */
function start(stored: Readonly<Record<string, string>>, freeSpace: number, changesUntilClosed?: number) {
  const texts = new Map(Object.entries(stored));
  const maxLength = sizeOf(texts) + freeSpace;
  let wasClosed = false;
  useStorage(new SmallStorage(texts, maxLength, changesUntilClosed));
  try {
    moveOldSave();
  } catch {
    wasClosed = true;
    useStorage(new SmallStorage(texts, maxLength));
    moveOldSave();
  }
  return { wasClosed, stored: Object.fromEntries(texts) };
}

afterAll(() => useStorage(null));

test.each([
  { storage: 'a full storage', freeSpace: 0 },
  { storage: 'a storage with much space', freeSpace: OLD_SAVE.length * 2 },
])('an old save in $storage is moved, whenever the page closes in between', ({ freeSpace }) => {
  let wasClosed = true;
  // Closes the page one change later each time, until the move is complete by then.
  for (let changesUntilClosed = 0; wasClosed; changesUntilClosed++) {
    const result = start({ gameData: OLD_SAVE, page: PAGE_ID }, freeSpace, changesUntilClosed);
    wasClosed = result.wasClosed;

    expect(result.stored).toEqual({ [SaveStore.SAVE_KEY]: OLD_SAVE, page: '' });
  }
});

const movedSave = { [SaveStore.SAVE_KEY]: OLD_SAVE };

test.each<{ data: string; stored: Record<string, string> }>([
  { data: 'a save without our fields', stored: { gameData: '{"aliveTime":1,"coin":5}', page: '3' } },
  { data: 'a foreign save beside our own', stored: { gameData: '{"coin":5}', ...movedSave } },
  { data: 'a text', stored: { gameData: 'level 3' } },
])('data of other games under the old key stays unchanged: $data', ({ stored }) => {
  expect(start(stored, OLD_SAVE.length).stored).toEqual(stored);
});

test('a save that an older version creates after the move is deleted', () => {
  const lateSave = OLD_SAVE.replace('"coin":7', '"coin":8');

  const { stored } = start({ gameData: lateSave, ...movedSave }, 0);

  expect(stored).toEqual(movedSave);
});
