import type { MapEnemy } from '#core/rows/zavIrov';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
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
  private wave = 0;

  constructor(
    private readonly field: Field,
    /** Those that may come. */
    private readonly kinds: readonly MapEnemy[],
    private toCome: number,
  ) {
    super();
  }

  override awake(): void {
    gameClock.once(WAVE_MS, this, this.sendWave);
  }

  private sendWave(): void {
    this.wave++;
    const most = Math.min(FIRST_MOST + this.wave, MOST);
    const count = Math.min(Utils.MakeRandomInt(most, LEAST), this.toCome);
    this.toCome -= count;
    for (let i = 0; i < count; i++) {
      const record = this.kinds[Utils.MakeRandomInt(this.kinds.length)];
      if (record) this.addEnemy(record);
    }
    if (this.toCome > 0) gameClock.once(WAVE_MS, this, this.sendWave);
  }

  private addEnemy(record: MapEnemy): void {
    const { layer, player, enemys } = this.field;
    const enemy = Enemy1.createInstance();
    layer.addChild(enemy.moveTo(near(player.x, layer.width), near(player.y, layer.height)));
    enemy.addScript(new ZavIrovEnemyScript(player, record));
    enemys.push(enemy);
  }
}

/** Somewhere around a place, but on the map. */
const near = (place: number, size: number): number =>
  Utils.MakeRandomInt(Math.min(place + AROUND, size), Math.max(0, place - AROUND));
