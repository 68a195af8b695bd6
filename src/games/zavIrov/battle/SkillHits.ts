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
    const { skills, enemys } = this.battlefield;
    for (const skill of [...skills]) {
      if (skill.isOver) {
        remove(skills, skill);
        skill.del();
        continue;
      }
      const points = skill.Point;
      if (!points.length) continue;
      // Copy the list, because dead enemies are removed from it.
      for (const enemy of [...enemys]) {
        const { x, y, width, height } = enemy;
        for (const point of points) {
          const isInside = Math.abs(point.x - x) <= width / 2 && point.y <= y && point.y >= y - height;
          if (isInside && !skill.isOver && hitEnemy(enemy, skill) && skill.endOnKill) skill.isOver = true;
        }
      }
    }
  }

  private onSkillAtk(skill: ZavIrovSkillScript, x: number, y: number, width: number, height: number): void {
    const { enemys, layer } = this.battlefield;
    const area = { x, y, width, height };
    for (const enemy of [...enemys]) {
      if (!overlap(enemy.boundsInParent(), area)) continue;
      showDamage(layer, enemy, Math.ceil(skill.Atk), 'dealt');
      hitEnemy(enemy, skill);
    }
  }
}

const hitEnemy = (enemy: Enemy1, skill: ZavIrovSkillScript): boolean =>
  enemy.getScript(ZavIrovEnemyScript)?.beHit(skill) ?? false;
