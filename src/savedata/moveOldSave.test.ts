import { afterAll, expect, test } from 'vitest';
import { MemoryStorage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { SaveStore } from './SaveStore.ts';

const MARK = '0.285691078605398';
const SAVE = JSON.stringify({ ...GameData.inst.newSave(), coin: 7 });

const sizeOf = (texts: ReadonlyMap<string, string>) => [...texts].flat().join('').length;

/** A device's storage that holds so many characters, on a page that dies after so many changes. */
class SmallStorage extends MemoryStorage {
  constructor(
    override readonly texts: Map<string, string>,
    private readonly most: number,
    private changesLeft = Number.POSITIVE_INFINITY,
  ) {
    super();
  }

  override write(key: string, text: string): boolean {
    if (sizeOf(new Map(this.texts).set(key, text)) > this.most) return false;
    this.change();
    return super.write(key, text);
  }

  override remove(key: string): void {
    this.change();
    super.remove(key);
  }

  private change(): void {
    if (this.changesLeft-- === 0) throw new Error('the page died');
  }
}

/** What is stored after a start, and if the page dies during that, after a second one. */
function start(stored: Readonly<Record<string, string>>, room: number, changes?: number) {
  const texts = new Map(Object.entries(stored));
  const most = sizeOf(texts) + room;
  let died = false;
  useStorage(new SmallStorage(texts, most, changes));
  try {
    moveOldSave();
  } catch {
    died = true;
    useStorage(new SmallStorage(texts, most));
    moveOldSave();
  }
  return { died, stored: Object.fromEntries(texts) };
}

afterAll(() => useStorage(null));

test.each([0, SAVE.length * 2])(
  'with room for %i more characters, a save of before gets its own name and is never lost, wherever the page dies',
  (room) => {
    for (let changes = 0, died = true; died; changes++) {
      const end = start({ gameData: SAVE, page: MARK }, room, changes);
      expect(end.stored).toEqual({ [SaveStore.SAVE_KEY]: SAVE, page: '' });
      died = end.died;
    }
  },
);

const moved = { [SaveStore.SAVE_KEY]: SAVE };

test.each<Record<string, string>>([
  { gameData: '{"aliveTime":1,"coin":5}', page: '3' },
  { gameData: '{"coin":5}', ...moved },
  { gameData: 'level 3' },
])('what another game has stored stays as it is: %o', (stored) => {
  expect(start(stored, SAVE.length).stored).toEqual(stored);
});

test('what a page of an older version writes after the move is dropped', () => {
  const late = SAVE.replace('"coin":7', '"coin":8');
  expect(start({ gameData: late, ...moved }, 0).stored).toEqual(moved);
});
