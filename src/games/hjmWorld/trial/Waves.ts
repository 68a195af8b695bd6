import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import type { Component } from '#toolkit';
import { HjmwMapItemType } from '../itemTypes.ts';
import type { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { MonsterKind } from '../world/monsterStats.ts';
import { spawnMonster } from '../world/spawnMonster.ts';
import type { World } from '../world/World.ts';
import { HjmwTrialMonster } from './HjmwTrialMonster.ts';
import { monsterCountOfWave, monsterStatsOfWave } from './waveMonsters.ts';

/** The maximum itself is never used. */
const [MIN_WAVE_INTERVAL_S, MAX_WAVE_INTERVAL_S] = [10, 30];
const BOSS_WAVE_INTERVAL_MS = 90_000;
/** Distances from the middle of the arena at which monsters appear. The larger number itself is never used. */
const SPAWN_DISTANCE_IN_TENTHS_OF_RADIUS = {
  [HjmwMapItemType.Monster]: [4, 10],
  [HjmwMapItemType.Boss]: [8, 10],
} as const;

/** Sends endless waves of monsters, and a boss at regular intervals. */
export class Waves extends Script<Component> {
  m_wave = 0;
  private m_bossWave = 0;
  private readonly m_monsterList = new Set<Monster>();

  constructor(
    private readonly world: World,
    private readonly m_hint: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    this.startMonsterWave();
    gameClock.loop(BOSS_WAVE_INTERVAL_MS, this, this.startBossWave);
  }

  /** If it was the last monster, the next wave starts at once. */
  removeMonster(monster: Monster): void {
    this.m_monsterList.delete(monster);
    if (this.m_monsterList.size === 0) this.startMonsterWave();
    this.showMonsterCount();
  }

  private showMonsterCount(): void {
    this.m_hint.text = `第${this.m_wave}波　怪物 ${this.m_monsterList.size}`;
  }

  /** Starts the next wave. The one after it comes when all monsters are dead, or after a random time. */
  private startMonsterWave(): void {
    gameClock.clear(this, this.startMonsterWave);
    this.m_wave++;
    const monsterCount = monsterCountOfWave(this.m_wave);
    for (let i = 0; i < monsterCount; i++) this.addMonster(HjmwMapItemType.Monster, this.m_wave);
    const secondsToNextWave = Utils.MakeRandomInt(MAX_WAVE_INTERVAL_S, MIN_WAVE_INTERVAL_S);
    gameClock.once(secondsToNextWave * 1000, this, this.startMonsterWave);
  }

  private startBossWave(): void {
    this.m_bossWave++;
    this.addMonster(HjmwMapItemType.Boss, this.m_bossWave);
  }

  /** Monsters and bosses become stronger with each wave of their kind. */
  private addMonster(kind: MonsterKind, wave: number): void {
    const script = new HjmwTrialMonster(monsterStatsOfWave(kind, wave), this.world);
    const monster = spawnMonster(this.world, script, this.randomSpawnDistance(kind));
    this.m_monsterList.add(monster);
    this.showMonsterCount();
  }

  /** Returns a distance from the middle of the arena, in steps of a tenth of its radius. */
  private randomSpawnDistance(kind: MonsterKind): number {
    const { x, y } = this.world.center;
    const tenthOfRadius = Math.floor(Math.min(x, y) / 10);
    const [minTenths, maxTenths] = SPAWN_DISTANCE_IN_TENTHS_OF_RADIUS[kind];
    return tenthOfRadius * Utils.MakeRandomInt(maxTenths, minTenths);
  }
}
