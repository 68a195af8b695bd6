import type { MapEnemy } from '#core/rows/zavIrov';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import type { Component } from '#toolkit';
import { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import type { Battlefield } from './Battlefield.ts';
import { ZavIrovEnemyScript } from './ZavIrovEnemyScript.ts';

const WAVE_INTERVAL_MS = 10_000;
/**
 * A wave has at least two enemies. The first wave has at most three, and each later one can have one more, but fewer
 * than `WAVE_SIZE_LIMIT`.
 */
const MIN_WAVE_SIZE = 2;
const FIRST_WAVE_MAX_SIZE = 3;
const WAVE_SIZE_LIMIT = 10;
/** Maximum horizontal and vertical distance between the player and a new enemy. */
const MAX_SPAWN_OFFSET_PX = 500;

/** Adds a wave of enemies every ten seconds, until all enemies of the battle have appeared. */
export class Waves extends Script<Component> {
  private m_waveNum = 0;

  constructor(
    private readonly battlefield: Battlefield,
    /** The kinds of enemies that can appear. */
    private readonly m_mapEnemys: readonly MapEnemy[],
    /** Number of enemies that have not appeared yet. */
    private m_birthEnemyNum: number,
  ) {
    super();
  }

  override awake(): void {
    gameClock.once(WAVE_INTERVAL_MS, this, this.waveEnemy);
  }

  /** Adds one wave, and schedules the next one. */
  private waveEnemy(): void {
    this.m_waveNum++;
    const sizeLimit = Math.min(FIRST_WAVE_MAX_SIZE + this.m_waveNum, WAVE_SIZE_LIMIT);
    const randomSize = Utils.MakeRandomInt(sizeLimit, MIN_WAVE_SIZE);
    const waveSize = Math.min(randomSize, this.m_birthEnemyNum);
    this.m_birthEnemyNum -= waveSize;
    for (let i = 0; i < waveSize; i++) {
      const enemyRow = this.m_mapEnemys[Utils.MakeRandomInt(this.m_mapEnemys.length)];
      if (enemyRow) this.birthEnemy(enemyRow);
    }
    const hasMoreEnemies = this.m_birthEnemyNum > 0;
    if (hasMoreEnemies) gameClock.once(WAVE_INTERVAL_MS, this, this.waveEnemy);
  }

  /** Adds an enemy near the player. */
  private birthEnemy(enemyRow: MapEnemy): void {
    const { layer, player, enemies } = this.battlefield;
    const enemy = Enemy1.createInstance();
    const x = randomCoordinateNear(player.x, layer.width);
    const y = randomCoordinateNear(player.y, layer.height);
    layer.addChild(enemy.moveTo(x, y));
    enemy.addScript(new ZavIrovEnemyScript(player, enemyRow));
    enemy.addScript(new AvoidHeroOverlap(player));
    enemies.push(enemy);
  }
}

/** Returns a random coordinate near another one, but inside the map. */
function randomCoordinateNear(coordinate: number, mapSize: number): number {
  const min = Math.max(0, coordinate - MAX_SPAWN_OFFSET_PX);
  const max = Math.min(coordinate + MAX_SPAWN_OFFSET_PX, mapSize);
  return Utils.MakeRandomInt(max, min);
}
