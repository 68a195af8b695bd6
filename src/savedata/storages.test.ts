import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, MemoryStorage, runFor, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { storedNumber } from './stored.ts';

const WRITE_DELAY_MS = 300;
const VISIT_DURATION_MS = 2000;

interface Read {
  /** The stored text, or null for a missing key. */
  readonly text: string | null;
  /** Number of the visit, from 1. */
  readonly visit: number;
  /** Whether the key is read for the first time in this visit. */
  readonly isFirst: boolean;
}

interface Faults {
  /** Returns the text that the storage reads, or throws an error. */
  readonly read?: (read: Read) => string | null;
  /** Calls `store`, unless the text is lost. */
  readonly write?: (store: () => void) => void;
}

function throwError(): never {
  throw new Error('the storage is busy');
}

const returnsForMissingKeys = (missingText: string): Faults => ({ read: ({ text }) => text ?? missingText });
const failsForMissingKeys: Faults = { read: ({ text }) => text ?? throwError() };
const findsNothingAtFirst: Faults = { read: ({ text, isFirst }) => (isFirst ? null : text) };
const failsAtFirst: Faults = { read: ({ text, isFirst }) => (isFirst ? throwError() : text) };
const failsInVisit = (failingVisit: number): Faults => ({
  read: ({ text, visit }) => (visit === failingVisit ? throwError() : text),
});
const failsForStoredKeysInVisit = (failingVisit: number): Faults => ({
  read: ({ text, visit }) => (visit === failingVisit && text !== null ? throwError() : text),
});
const storesLate: Faults = { write: (store) => interfaceClock.once(WRITE_DELAY_MS, {}, store) };
const ignoresWrites: Faults = { write() {} };

/** From the first read of each stored key on, this many reads in a row fail. */
function failuresInARow(count: number): Faults {
  let failuresLeft = 0;
  const read = ({ text, isFirst }: Read) => {
    if (isFirst && text !== null) failuresLeft = count;
    if (failuresLeft <= 0) return text;
    failuresLeft--;
    return throwError();
  };
  return { read };
}

/** A storage with faults, through several visits of a player. */
class Device extends MemoryStorage {
  private visit = 0;
  private readonly keysReadInVisit = new Set<string>();

  constructor(private readonly faults: Faults) {
    super();
  }

  startVisit(): void {
    this.visit++;
    this.keysReadInVisit.clear();
  }

  override read(key: string): string | null {
    const text = super.read(key);
    const isFirst = !this.keysReadInVisit.has(key);
    this.keysReadInVisit.add(key);
    return this.faults.read ? this.faults.read({ text, visit: this.visit, isFirst }) : text;
  }

  override write(key: string, text: string): boolean {
    const store = () => void super.write(key, text);
    if (this.faults.write) this.faults.write(store);
    else store();
    return true;
  }
}

const level = storedNumber('stroll.level', 0);

interface Visit {
  /** What the player owned at the beginning. */
  readonly coins: number;
  readonly level: number;
  /** Whether a warning about the storage was shown. */
  readonly isWarned: boolean;
}

/** Opens the game, and earns one coin and one level. */
function visit(device: Device): Visit {
  device.startVisit();
  useStorage(device);
  const onRefused = vi.fn();
  storage.whenRefused(onRefused);
  moveOldSave();
  GameData.inst.init();
  const ownedBefore = { coins: GameData.inst.Coin, level: level.value };
  GameData.inst.Coin++;
  level.value++;
  runFor(VISIT_DURATION_MS);
  return { ...ownedBefore, isWarned: onRefused.mock.calls.length > 0 };
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
afterEach(() => {
  vi.restoreAllMocks();
  useStorage(null);
});

interface StorageCase {
  readonly storageThat: string;
  readonly faults: Faults;
  /** Coins, and also levels, that a new player finds at each visit. */
  readonly newcomer: readonly number[];
  /** The same for a player who had seven of each in an older version. */
  readonly veteran: readonly number[];
  readonly warnings: readonly boolean[];
}

const withoutLoss = { newcomer: [0, 1, 2], veteran: [7, 8, 9], warnings: [false, false, false] };

const storageCases: readonly StorageCase[] = [
  { storageThat: 'works', faults: {}, ...withoutLoss },
  { storageThat: 'returns "" for missing keys', faults: returnsForMissingKeys(''), ...withoutLoss },
  {
    storageThat: 'returns "undefined" for missing keys',
    faults: returnsForMissingKeys('undefined'),
    ...withoutLoss,
  },
  { storageThat: 'returns "null" for missing keys', faults: returnsForMissingKeys('null'), ...withoutLoss },
  { storageThat: 'fails for missing keys', faults: failsForMissingKeys, ...withoutLoss },
  { storageThat: 'finds nothing in the first read of a key', faults: findsNothingAtFirst, ...withoutLoss },
  { storageThat: 'fails in the first read of a key', faults: failsAtFirst, ...withoutLoss },
  { storageThat: 'fails three times in a row', faults: failuresInARow(3), ...withoutLoss },
  { storageThat: 'stores late', faults: storesLate, ...withoutLoss },
  {
    storageThat: 'ignores all writes',
    faults: ignoresWrites,
    newcomer: [0, 0, 0],
    veteran: [7, 7, 7],
    warnings: [true, true, true],
  },
  {
    storageThat: 'fails for stored keys in the first visit',
    faults: failsForStoredKeysInVisit(1),
    newcomer: [0, 1, 2],
    veteran: [0, 7, 8],
    warnings: [true, false, false],
  },
  {
    storageThat: 'fails in the first visit',
    faults: failsInVisit(1),
    newcomer: [0, 0, 1],
    veteran: [0, 7, 8],
    warnings: [true, false, false],
  },
  {
    storageThat: 'fails in the second visit',
    faults: failsInVisit(2),
    newcomer: [0, 0, 1],
    veteran: [7, 0, 8],
    warnings: [false, true, false],
  },
];

const expectedVisits = (owned: readonly number[], warnings: readonly boolean[]): Visit[] =>
  owned.map((amount, i) => ({ coins: amount, level: amount, isWarned: warnings[i] === true }));

test.each(storageCases)('a new player loses nothing that is stored in a storage that $storageThat', (row) => {
  const device = new Device(row.faults);

  const visits = row.warnings.map(() => visit(device));

  expect(visits).toEqual(expectedVisits(row.newcomer, row.warnings));
});

test.each(storageCases)('an old save is not lost in a storage that $storageThat', (row) => {
  const device = new Device(row.faults);
  device.texts.set('gameData', JSON.stringify({ ...GameData.inst.newSave(), coin: 7 }));
  device.texts.set('stroll.level', '7');

  const visits = row.warnings.map(() => visit(device));

  expect(visits).toEqual(expectedVisits(row.veteran, row.warnings));
});
