import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import type { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import type { Battlefield } from './Battlefield.ts';
import { ZavIrovEnemyScript } from './ZavIrovEnemyScript.ts';
import type { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** Finds out which enemies are hit by skills, and damages them. */
export class SkillHits extends Script<Component> {
  constructor(private readonly battlefield: Battlefield) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_SKILL_ATK, this, this.onSkillAtk);
  }

  /** Damages the enemies that either end of a sword touches. Call this in every step. */
  checkSkillHit(): void {
    const { swords } = this.battlefield;
    for (const sword of [...swords]) {
      if (sword.isOver) {
        remove(swords, sword);
        sword.del();
      } else {
        this.hitTouchedEnemies(sword);
      }
    }
  }

  /** Some swords disappear after killing an enemy. */
  private hitTouchedEnemies(sword: ZavIrovSkillScript): void {
    const swordEnds = sword.Point;
    // Copy the list, because dead enemies are removed from it.
    for (const enemy of [...this.battlefield.enemies]) {
      const hasKilledEnemy = hitWithEachEnd(enemy, sword, swordEnds);
      if (hasKilledEnemy && sword.endOnKill) {
        sword.isOver = true;
        return;
      }
    }
  }

  /** A falling sword has reached the ground: damages all enemies in this area. */
  private onSkillAtk(sword: ZavIrovSkillScript, x: number, y: number, width: number, height: number): void {
    const { enemies, layer } = this.battlefield;
    const hitArea = { x, y, width, height };
    for (const enemy of [...enemies]) {
      if (!overlap(enemy.boundsInParent(), hitArea)) continue;
      showDamage(layer, enemy, Math.ceil(sword.Atk), 'dealt');
      hitEnemy(enemy, sword);
    }
  }
}

/** An enemy that touches both ends is hit twice. Returns whether the enemy was killed. */
function hitWithEachEnd(enemy: Enemy1, sword: ZavIrovSkillScript, ends: readonly PointData[]): boolean {
  const touchingEnds = ends.filter((end) => isInsideEnemy(end, enemy));
  return touchingEnds.some(() => hitEnemy(enemy, sword));
}

/** The position of an enemy is the middle of its lower edge. */
const isInsideEnemy = (point: PointData, { x, y, width, height }: Enemy1): boolean =>
  Math.abs(point.x - x) <= width / 2 && point.y <= y && point.y >= y - height;

/** Returns whether this hit has killed the enemy. Dead enemies can't be hit. */
const hitEnemy = (enemy: Enemy1, sword: ZavIrovSkillScript): boolean =>
  enemy.getScript(ZavIrovEnemyScript)?.beHit(sword) ?? false;
