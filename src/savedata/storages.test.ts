import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, MemoryStorage, runFor, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { storedNumber } from './stored.ts';

const LATE_MS = 300;
const VISIT_MS = 2000;

interface Quirk {
  /** What it answers for a key that it doesn't have. */
  readonly nothing?: string;
  /** It fails for a key that it doesn't have. */
  readonly missesLoudly?: boolean;
  /** The visit in which nothing can be read. */
  readonly failsIn?: number;
  /** What becomes of the first question for each key in a visit. */
  readonly first?: 'nothing' | 'failure';
  /** How many reads fail in a row, starting with the first read of each stored key in a visit. */
  readonly failsInARow?: number;
  /** The visit in which stored keys can't be read, but missing ones can. */
  readonly hidesStoredIn?: number;
  readonly storesLate?: boolean;
  readonly refusesSilently?: boolean;
}

/** A device as there are some, through all visits of its player. */
class Device extends MemoryStorage {
  visits = 0;
  private readonly asked = new Set<string>();
  private failuresLeft = 0;

  constructor(private readonly quirk: Quirk) {
    super();
  }

  override read(key: string): string | null {
    const { failsIn, first, missesLoudly, failsInARow = 0, hidesStoredIn } = this.quirk;
    const question = `${this.visits} ${key}`;
    const isFirst = !this.asked.has(question);
    this.asked.add(question);
    const isStored = this.texts.has(key);
    if (isFirst && isStored) this.failuresLeft = failsInARow;
    const fails =
      this.visits === failsIn ||
      (isStored ? this.visits === hidesStoredIn : missesLoudly) ||
      this.failuresLeft-- > 0;
    if (fails || (isFirst && first === 'failure')) throw new Error('the storage is busy');
    if (isFirst && first === 'nothing') return null;
    return super.read(key) ?? this.quirk.nothing ?? null;
  }

  override write(key: string, text: string): boolean {
    if (this.quirk.storesLate) interfaceClock.once(LATE_MS, {}, () => super.write(key, text));
    else if (!this.quirk.refusesSilently) super.write(key, text);
    return true;
  }
}

const level = storedNumber('stroll.level', 0);

/** The coins and the level that somebody has as he comes. He earns one of each, and may hear that nothing is stored. */
function visit(device: Device): { found: readonly number[]; isWarned: boolean } {
  device.visits++;
  useStorage(device);
  const warned = vi.fn();
  storage.whenRefused(warned);
  moveOldSave();
  GameData.inst.init();
  const found = [GameData.inst.Coin++, level.value++];
  runFor(VISIT_MS);
  return { found, isWarned: warned.mock.calls.length > 0 };
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
afterEach(() => {
  vi.restoreAllMocks();
  useStorage(null);
});

const whole = { newcomer: [0, 1, 2], veteran: [7, 8, 9], warnings: [false, false, false] };

test.each<typeof whole & { quirk: Quirk }>([
  { quirk: {}, ...whole },
  { quirk: { nothing: '' }, ...whole },
  { quirk: { nothing: 'undefined' }, ...whole },
  { quirk: { nothing: 'null' }, ...whole },
  { quirk: { missesLoudly: true }, ...whole },
  { quirk: { first: 'nothing' }, ...whole },
  { quirk: { first: 'failure' }, ...whole },
  { quirk: { failsInARow: 3 }, ...whole },
  { quirk: { hidesStoredIn: 1 }, newcomer: [0, 1, 2], veteran: [0, 7, 8], warnings: [true, false, false] },
  { quirk: { storesLate: true }, ...whole },
  { quirk: { refusesSilently: true }, newcomer: [0, 0, 0], veteran: [7, 7, 7], warnings: [true, true, true] },
  { quirk: { failsIn: 1 }, newcomer: [0, 0, 1], veteran: [0, 7, 8], warnings: [true, false, false] },
  { quirk: { failsIn: 2 }, newcomer: [0, 0, 1], veteran: [7, 0, 8], warnings: [false, true, false] },
])('on a device with $quirk nothing stored is ever lost', ({ quirk, newcomer, veteran, warnings }) => {
  const old = { gameData: JSON.stringify({ ...GameData.inst.newSave(), coin: 7 }), 'stroll.level': '7' };
  for (const [texts, expected] of [
    [{}, newcomer],
    [old, veteran],
  ] as const) {
    const device = new Device(quirk);
    for (const [key, text] of Object.entries(texts)) device.texts.set(key, text);
    const visits = warnings.map(() => visit(device));
    expect(visits).toEqual(expected.map((n, i) => ({ found: [n, n], isWarned: warnings[i] })));
  }
});
