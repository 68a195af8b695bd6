import type { UiWorldLevel } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import type { Component } from '#toolkit';
import { parseNumbers } from '../goods.ts';
import { getWaveListByLevel } from '../levels.ts';

const SPAWN_INTERVAL_MS = 3000;

/**
 * Creates a monster every three seconds. A new wave starts when all monsters are dead or the time of the current wave
 * is over.
 */
export class Waves extends Script<Component> {
  /** Waves that have not started yet. */
  private readonly m_waves: UiWorldLevel[];
  /** Ids of the monsters that still have to appear in this wave. */
  private m_monsterBirths: number[] = [];
  /** Number of waves in the level. */
  readonly waveCount: number;

  constructor(
    level: number,
    private readonly spawn: (monsterId: number) => void,
  ) {
    super();
    this.m_waves = getWaveListByLevel(level);
    this.waveCount = this.m_waves.length;
  }

  override awake(): void {
    this.startWave();
    gameClock.loop(SPAWN_INTERVAL_MS, this, this.initMonsters);
  }

  /** 1 for the first wave. */
  get currentWaveNumber(): number {
    return this.waveCount - this.m_waves.length;
  }

  get hasSpawnedWholeWave(): boolean {
    return this.m_monsterBirths.length === 0;
  }

  /** Starts the next wave, if there is one. Monsters of the old wave that have not appeared yet are left out. */
  startWave(): void {
    const wave = this.m_waves.shift();
    if (!wave) return;
    // A cell such as "3&2" means two monsters with the id 3.
    this.m_monsterBirths = wave.Monster.flatMap((cell) => {
      const [id = 0, count = 0] = parseNumbers(cell);
      return Array<number>(count).fill(id);
    });
    SoundMgr.instance.playSound('DarevoriReziv/wave');
    gameClock.once(wave.Time * 1000, this, this.startWave);
  }

  /** Creates the next monster of the wave, if there is one left. */
  private initMonsters(): void {
    const monsterId = this.m_monsterBirths.shift();
    if (monsterId !== undefined) this.spawn(monsterId);
  }

  stop(): void {
    gameClock.clearAll(this);
  }
}
