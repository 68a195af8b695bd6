import type { MapEnemy } from '#core/rows/zavIrov';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import type { Component } from '#toolkit';
import { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import type { Field } from './Field.ts';
import { ZavIrovEnemyScript } from './ZavIrovEnemyScript.ts';

const WAVE_MS = 10_000;
/** So many come at least; a wave is one larger than the one before, up to the most. */
const LEAST = 2;
const FIRST_MOST = 3;
const MOST = 10;
/** They appear at most so far beside the player, and above or below him. */
const AROUND = 500;

/** Sends enemies from time to time, until all of a battle have come. */
export class Waves extends Script<Component> {
  private m_waveNum = 0;

  constructor(
    private readonly field: Field,
    /** Those that may come. */
    private readonly m_mapEnemys: readonly MapEnemy[],
    private m_birthEnemyNum: number,
  ) {
    super();
  }

  override awake(): void {
    gameClock.once(WAVE_MS, this, this.waveEnemy);
  }

  private waveEnemy(): void {
    this.m_waveNum++;
    const most = Math.min(FIRST_MOST + this.m_waveNum, MOST);
    const count = Math.min(Utils.MakeRandomInt(most, LEAST), this.m_birthEnemyNum);
    this.m_birthEnemyNum -= count;
    for (let i = 0; i < count; i++) {
      const record = this.m_mapEnemys[Utils.MakeRandomInt(this.m_mapEnemys.length)];
      if (record) this.birthEnemy(record);
    }
    if (this.m_birthEnemyNum > 0) gameClock.once(WAVE_MS, this, this.waveEnemy);
  }

  private birthEnemy(record: MapEnemy): void {
    const { layer, player, enemys } = this.field;
    const enemy = Enemy1.createInstance();
    layer.addChild(enemy.moveTo(near(player.x, layer.width), near(player.y, layer.height)));
    enemy.addScript(new ZavIrovEnemyScript(player, record));
    enemy.addScript(new AvoidHeroOverlap(player));
    enemys.push(enemy);
  }
}

/** Somewhere around a place, but on the map. */
const near = (place: number, size: number): number =>
  Utils.MakeRandomInt(Math.min(place + AROUND, size), Math.max(0, place - AROUND));
