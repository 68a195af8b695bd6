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

/** One entry per visit. */
interface Visits {
  /** Coins and levels that the player owns at the beginning. */
  readonly coins: number[];
  readonly levels: number[];
  /** Whether a warning about the storage is shown. */
  readonly warnings: boolean[];
}

/** Opens the game three times. In each visit, the player earns one coin and one level. */
function visitThreeTimes(device: Device): Visits {
  const visits: Visits = { coins: [], levels: [], warnings: [] };
  for (let visit = 0; visit < 3; visit++) {
    const onRefused = vi.fn();
    openGame(device, onRefused);
    visits.coins.push(GameData.inst.Coin);
    visits.levels.push(level.value);

    GameData.inst.Coin++;
    level.value++;
    runFor(VISIT_DURATION_MS);
    visits.warnings.push(onRefused.mock.calls.length > 0);
  }
  return visits;
}

function openGame(device: Device, onRefused: () => void): void {
  device.startVisit();
  useStorage(device);
  storage.whenRefused(onRefused);
  moveOldSave();
  GameData.inst.init();
}

/** The player has seven coins and seven levels from an older version of the game. */
function createDeviceWithOldSave(faults: Faults): Device {
  const device = new Device(faults);
  device.texts.set('gameData', JSON.stringify({ ...GameData.inst.newSave(), coin: 7 }));
  device.texts.set('stroll.level', '7');
  return device;
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
afterEach(() => {
  vi.restoreAllMocks();
  useStorage(null);
});

const harmlessFaults: readonly { storageThat: string; faults: Faults }[] = [
  { storageThat: 'works', faults: {} },
  { storageThat: 'returns "" for missing keys', faults: returnsForMissingKeys('') },
  { storageThat: 'returns "undefined" for missing keys', faults: returnsForMissingKeys('undefined') },
  { storageThat: 'returns "null" for missing keys', faults: returnsForMissingKeys('null') },
  { storageThat: 'fails for missing keys', faults: failsForMissingKeys },
  { storageThat: 'finds nothing in the first read of a key', faults: findsNothingAtFirst },
  { storageThat: 'fails in the first read of a key', faults: failsAtFirst },
  { storageThat: 'fails three times in a row', faults: failuresInARow(3) },
  { storageThat: 'stores late', faults: storesLate },
];
const noWarnings = [false, false, false];

test.each(harmlessFaults)('a new player loses nothing in a storage that $storageThat', ({ faults }) => {
  const visits = visitThreeTimes(new Device(faults));

  expect(visits).toEqual({ coins: [0, 1, 2], levels: [0, 1, 2], warnings: noWarnings });
});

test.each(harmlessFaults)('an old save loses nothing in a storage that $storageThat', ({ faults }) => {
  const visits = visitThreeTimes(createDeviceWithOldSave(faults));

  expect(visits).toEqual({ coins: [7, 8, 9], levels: [7, 8, 9], warnings: noWarnings });
});

test('if a storage ignores all writes, the player is warned in every visit, and an old save remains', () => {
  const newPlayer = visitThreeTimes(new Device(ignoresWrites));
  const playerWithOldSave = visitThreeTimes(createDeviceWithOldSave(ignoresWrites));

  const warnings = [true, true, true];
  expect(newPlayer).toEqual({ coins: [0, 0, 0], levels: [0, 0, 0], warnings });
  expect(playerWithOldSave).toEqual({ coins: [7, 7, 7], levels: [7, 7, 7], warnings });
});

/** Each list has one entry per visit: what the player owns at the beginning, and whether a warning is shown. */
test.each([
  {
    storageThat: 'fails for stored keys in the first visit',
    faults: failsForStoredKeysInVisit(1),
    ownedByNewPlayer: [0, 1, 2],
    ownedWithOldSave: [0, 7, 8],
    warnings: [true, false, false],
  },
  {
    storageThat: 'fails in the first visit',
    faults: failsInVisit(1),
    ownedByNewPlayer: [0, 0, 1],
    ownedWithOldSave: [0, 7, 8],
    warnings: [true, false, false],
  },
  {
    storageThat: 'fails in the second visit',
    faults: failsInVisit(2),
    ownedByNewPlayer: [0, 0, 1],
    ownedWithOldSave: [7, 0, 8],
    warnings: [false, true, false],
  },
])('a storage that $storageThat loses at most the progress of this visit', (row) => {
  const newPlayer = visitThreeTimes(new Device(row.faults));
  const playerWithOldSave = visitThreeTimes(createDeviceWithOldSave(row.faults));

  const { ownedByNewPlayer, ownedWithOldSave, warnings } = row;
  expect(newPlayer).toEqual({ coins: ownedByNewPlayer, levels: ownedByNewPlayer, warnings });
  expect(playerWithOldSave).toEqual({ coins: ownedWithOldSave, levels: ownedWithOldSave, warnings });
});
