import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, MemoryStorage, runFor, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { storedNumber } from './stored.ts';

const WRITE_DELAY_MS = 300;
const VISIT_DURATION_MS = 2000;
/** Number of coins and levels that a player has from an older version of the game. */
const OLD = 7;
/** What the player seems to own while the storage can't be read. */
const UNREADABLE = 0;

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
  readonly coinsAtStart: number;
  readonly levelAtStart: number;
  /** Whether the player sees a warning about the storage. */
  readonly isWarned: boolean;
}

/** A visit that starts with this many coins and levels. */
const visitFrom = (progress: number): Visit => ({
  coinsAtStart: progress,
  levelAtStart: progress,
  isWarned: false,
});
const warnedVisitFrom = (progress: number): Visit => ({ ...visitFrom(progress), isWarned: true });

/** Opens the game three times. In each visit, the player earns one coin and one level. */
function earnCoinAndLevelInThreeVisits(device: Device): Visit[] {
  return [1, 2, 3].map(() => {
    const onRefused = vi.fn();
    openGame(device, onRefused);
    const [coinsAtStart, levelAtStart] = [GameData.inst.Coin, level.value];

    GameData.inst.Coin++;
    level.value++;
    runFor(VISIT_DURATION_MS);
    return { coinsAtStart, levelAtStart, isWarned: onRefused.mock.calls.length > 0 };
  });
}

function openGame(device: Device, onRefused: () => void): void {
  device.startVisit();
  useStorage(device);
  storage.whenWriteRefused(onRefused);
  moveOldSave();
  GameData.inst.init();
}

function createDeviceWithOldSave(faults: Faults): Device {
  const device = new Device(faults);
  device.texts.set('gameData', JSON.stringify({ ...GameData.inst.newSave(), coin: OLD }));
  device.texts.set('stroll.level', `${OLD}`);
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
  { storageThat: 'finds a key only in the second read', faults: findsNothingAtFirst },
  { storageThat: 'fails in the first read of a key', faults: failsAtFirst },
  { storageThat: 'fails three times in a row', faults: failuresInARow(3) },
  { storageThat: 'stores late', faults: storesLate },
];

test.each(harmlessFaults)(
  'the player keeps all coins and levels when the storage $storageThat',
  ({ faults }) => {
    const visitsOfNewPlayer = earnCoinAndLevelInThreeVisits(new Device(faults));
    const visitsWithOldSave = earnCoinAndLevelInThreeVisits(createDeviceWithOldSave(faults));

    expect(visitsOfNewPlayer).toEqual([visitFrom(0), visitFrom(1), visitFrom(2)]);
    expect(visitsWithOldSave).toEqual([visitFrom(OLD), visitFrom(OLD + 1), visitFrom(OLD + 2)]);
  },
);

// If the progress of a visit is lost, the next visit starts with what was stored before it.
test.each([
  {
    storageThat: 'ignores all writes',
    faults: ignoresWrites,
    visitsOfNewPlayer: [warnedVisitFrom(0), warnedVisitFrom(0), warnedVisitFrom(0)],
    visitsWithOldSave: [warnedVisitFrom(OLD), warnedVisitFrom(OLD), warnedVisitFrom(OLD)],
  },
  {
    storageThat: 'cannot read stored keys in visit 1',
    faults: failsForStoredKeysInVisit(1),
    // A new player has no stored keys yet, so they lose nothing.
    visitsOfNewPlayer: [warnedVisitFrom(0), visitFrom(1), visitFrom(2)],
    visitsWithOldSave: [warnedVisitFrom(UNREADABLE), visitFrom(OLD), visitFrom(OLD + 1)],
  },
  {
    storageThat: 'cannot read anything in visit 1',
    faults: failsInVisit(1),
    visitsOfNewPlayer: [warnedVisitFrom(UNREADABLE), visitFrom(0), visitFrom(1)],
    visitsWithOldSave: [warnedVisitFrom(UNREADABLE), visitFrom(OLD), visitFrom(OLD + 1)],
  },
  {
    storageThat: 'cannot read anything in visit 2',
    faults: failsInVisit(2),
    visitsOfNewPlayer: [visitFrom(0), warnedVisitFrom(UNREADABLE), visitFrom(1)],
    visitsWithOldSave: [visitFrom(OLD), warnedVisitFrom(UNREADABLE), visitFrom(OLD + 1)],
  },
])(
  'the player is warned that progress may be lost when the storage $storageThat',
  ({ faults, visitsOfNewPlayer, visitsWithOldSave }) => {
    expect(earnCoinAndLevelInThreeVisits(new Device(faults))).toEqual(visitsOfNewPlayer);
    expect(earnCoinAndLevelInThreeVisits(createDeviceWithOldSave(faults))).toEqual(visitsWithOldSave);
  },
);
