import { afterAll, expect, test } from 'vitest';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { SaveStore } from './SaveStore.ts';

const PAGE_ID = '0.285691078605398';
const saveWithCoins = (coin: number) => JSON.stringify({ ...GameData.inst.newSave(), coin });
const OLD_SAVE = saveWithCoins(7);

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
function start(
  stored: Readonly<Record<string, string>>,
  { freeSpace = 0, changesUntilClosed }: { freeSpace?: number; changesUntilClosed?: number } = {},
) {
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

const movedSave = { [SaveStore.SAVE_KEY]: OLD_SAVE };

test.each([
  { storage: 'a full storage', freeSpace: 0 },
  { storage: 'a storage with much space', freeSpace: OLD_SAVE.length * 2 },
])('an old save in $storage reaches its new key even if the page closes during the move', ({ freeSpace }) => {
  // An older version in another page stops when it finds another page id than its own.
  const idAfterMove = '';

  // Closes the page before the first change to the storage, then before the second one, until there are no more.
  let wasClosed = true;
  for (let changesUntilClosed = 0; wasClosed; changesUntilClosed++) {
    const result = start({ gameData: OLD_SAVE, page: PAGE_ID }, { freeSpace, changesUntilClosed });

    expect(result.stored).toEqual({ ...movedSave, page: idAfterMove });
    wasClosed = result.wasClosed;
  }
});

test.each<{ data: string; stored: Record<string, string> }>([
  { data: 'a save without our fields', stored: { gameData: '{"aliveTime":1,"coin":5}', page: '3' } },
  { data: 'a foreign save beside our own', stored: { gameData: '{"coin":5}', ...movedSave } },
  { data: 'a text', stored: { gameData: 'level 3' } },
])('data of other games under the old key stays unchanged: $data', ({ stored }) => {
  expect(start(stored, { freeSpace: OLD_SAVE.length }).stored).toEqual(stored);
});

test('if an older version stores its save again after it was moved, this second save is deleted', () => {
  const { stored } = start({ gameData: saveWithCoins(8), ...movedSave });

  expect(stored).toEqual(movedSave);
});
