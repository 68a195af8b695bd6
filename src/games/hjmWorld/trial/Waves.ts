import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import type { Component } from '#toolkit';
import { HjmwMapItemType } from '../kinds.ts';
import type { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { FoeKind } from '../world/foes.ts';
import type { World } from '../world/World.ts';
import { spawn } from '../world/spawn.ts';
import { foeOfWave, sizeOfWave } from './foes.ts';
import { HjmwTrialMonster } from './HjmwTrialMonster.ts';

/** Seconds until the next wave, the second one excluded. */
const [SOONEST, LATEST] = [10, 30];
const BOSS_MS = 90_000;
/** How far from the middle they come, in tenths of the arena's half. */
const distances = {
  [HjmwMapItemType.Monster]: [4, 10],
  [HjmwMapItemType.Boss]: [8, 10],
} as const;

/** Lets monsters come into an arena without end: wave upon wave, and now and then a boss. */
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
    gameClock.loop(BOSS_MS, this, this.startBossWave);
  }

  /** Whoever has killed them all does not have to wait. */
  remove(monster: Monster): void {
    this.m_monsterList.delete(monster);
    if (this.m_monsterList.size === 0) this.startMonsterWave();
    this.count();
  }

  private count(): void {
    this.m_hint.text = `第${this.m_wave}波　怪物 ${this.m_monsterList.size}`;
  }

  private startMonsterWave(): void {
    gameClock.clear(this, this.startMonsterWave);
    this.m_wave++;
    for (let left = sizeOfWave(this.m_wave); left > 0; left--)
      this.send(HjmwMapItemType.Monster, this.m_wave);
    gameClock.once(Utils.MakeRandomInt(LATEST, SOONEST) * 1000, this, this.startMonsterWave);
  }

  private startBossWave(): void {
    this.m_bossWave++;
    this.send(HjmwMapItemType.Boss, this.m_bossWave);
  }

  private send(kind: FoeKind, wave: number): void {
    const { world } = this;
    const { x, y } = world.middle;
    const [nearest, farthest] = distances[kind];
    const distance = Math.floor(Math.min(x, y) / 10) * Utils.MakeRandomInt(farthest, nearest);
    this.m_monsterList.add(spawn(world, new HjmwTrialMonster(foeOfWave(kind, wave), world), distance));
    this.count();
  }
}
