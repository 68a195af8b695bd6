import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { interfaceClock, MemoryStorage, runFor, storage, useStorage } from '#engine';
import { GameData } from './GameData.ts';
import { moveOldSave } from './moveOldSave.ts';
import { storedNumber } from './stored.ts';

const WRITE_DELAY_MS = 300;
const VISIT_DURATION_MS = 2000;

interface StorageFaults {
  /** Returned for missing keys. */
  readonly missingKeyText?: string;
  readonly throwsForMissingKeys?: boolean;
  /** Number of the visit in which all reads fail. */
  readonly unreadableVisit?: number;
  /** Result of the first read of each key in a visit. */
  readonly firstRead?: 'nothing' | 'failure';
  /** In each visit, the first reads of every stored key fail this many times. */
  readonly failedReadsInARow?: number;
  /** Number of the visit in which stored keys can't be read, but missing ones can. */
  readonly storedUnreadableVisit?: number;
  readonly writesLate?: boolean;
  readonly ignoresWrites?: boolean;
}

/** A storage with faults, through several visits of a player. */
class Device extends MemoryStorage {
  visits = 0;
  private readonly readBefore = new Set<string>();
  private failuresLeft = 0;

  constructor(private readonly faults: StorageFaults) {
    super();
  }

  override read(key: string): string | null {
    const {
      unreadableVisit,
      firstRead,
      throwsForMissingKeys,
      failedReadsInARow = 0,
      storedUnreadableVisit,
    } = this.faults;
    const visitAndKey = `${this.visits} ${key}`;
    const isFirst = !this.readBefore.has(visitAndKey);
    this.readBefore.add(visitAndKey);
    const isStored = this.texts.has(key);
    if (isFirst && isStored) this.failuresLeft = failedReadsInARow;
    const fails =
      this.visits === unreadableVisit ||
      (isStored ? this.visits === storedUnreadableVisit : throwsForMissingKeys) ||
      this.failuresLeft-- > 0;
    if (fails || (isFirst && firstRead === 'failure')) throw new Error('the storage is busy');
    if (isFirst && firstRead === 'nothing') return null;
    return super.read(key) ?? this.faults.missingKeyText ?? null;
  }

  override write(key: string, text: string): boolean {
    if (this.faults.writesLate) interfaceClock.once(WRITE_DELAY_MS, {}, () => super.write(key, text));
    else if (!this.faults.ignoresWrites) super.write(key, text);
    return true;
  }
}

const level = storedNumber('stroll.level', 0);

/**
 * Opens the game, and earns one coin and one level. Returns what the player had before, and whether a warning about the
 * storage was shown.
 */
function visit(device: Device): { found: readonly number[]; isWarned: boolean } {
  device.visits++;
  useStorage(device);
  const onRefused = vi.fn();
  storage.whenRefused(onRefused);
  moveOldSave();
  GameData.inst.init();
  const valuesBefore = [GameData.inst.Coin++, level.value++];
  runFor(VISIT_DURATION_MS);
  return { found: valuesBefore, isWarned: onRefused.mock.calls.length > 0 };
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
afterEach(() => {
  vi.restoreAllMocks();
  useStorage(null);
});

const withoutLoss = { newcomer: [0, 1, 2], veteran: [7, 8, 9], warnings: [false, false, false] };

test.each<typeof withoutLoss & { faults: StorageFaults }>([
  { faults: {}, ...withoutLoss },
  { faults: { missingKeyText: '' }, ...withoutLoss },
  { faults: { missingKeyText: 'undefined' }, ...withoutLoss },
  { faults: { missingKeyText: 'null' }, ...withoutLoss },
  { faults: { throwsForMissingKeys: true }, ...withoutLoss },
  { faults: { firstRead: 'nothing' }, ...withoutLoss },
  { faults: { firstRead: 'failure' }, ...withoutLoss },
  { faults: { failedReadsInARow: 3 }, ...withoutLoss },
  {
    faults: { storedUnreadableVisit: 1 },
    newcomer: [0, 1, 2],
    veteran: [0, 7, 8],
    warnings: [true, false, false],
  },
  { faults: { writesLate: true }, ...withoutLoss },
  { faults: { ignoresWrites: true }, newcomer: [0, 0, 0], veteran: [7, 7, 7], warnings: [true, true, true] },
  { faults: { unreadableVisit: 1 }, newcomer: [0, 0, 1], veteran: [0, 7, 8], warnings: [true, false, false] },
  { faults: { unreadableVisit: 2 }, newcomer: [0, 0, 1], veteran: [7, 0, 8], warnings: [false, true, false] },
])('no stored value is lost on a device with $faults', ({ faults, newcomer, veteran, warnings }) => {
  const oldTexts = { gameData: JSON.stringify({ ...GameData.inst.newSave(), coin: 7 }), 'stroll.level': '7' };
  for (const [texts, expected] of [
    [{}, newcomer],
    [oldTexts, veteran],
  ] as const) {
    const device = new Device(faults);
    for (const [key, text] of Object.entries(texts)) device.texts.set(key, text);
    const visits = warnings.map(() => visit(device));
    expect(visits).toEqual(expected.map((n, i) => ({ found: [n, n], isWarned: warnings[i] })));
  }
});
