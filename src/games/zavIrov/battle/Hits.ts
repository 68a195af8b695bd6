/*
 * Finds the enemies that swords touch and passes the hits on to the enemies' scripts. Contact by a
 * sword's points is checked step by step, while damage to a whole area arrives as an event. Both
 * ways walk over copies of the lists, because hits can shorten them.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import type { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import type { Field } from './Field.ts';
import { ZavIrovEnemyScript } from './ZavIrovEnemyScript.ts';
import type { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** Who is hit by what. */
export class Hits extends Script<Component> {
  constructor(private readonly field: Field) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_SKILL_ATK, this, this.onSkillAtk);
  }

  /** Each end of a sword hits whoever stands there, in every step. */
  checkSkillHit(): void {
    const { skills, enemys } = this.field;
    for (const skill of [...skills]) {
      // A sword that ends during a step stays listed until the next call, which takes it out and
      // deletes it here.
      if (skill.isOver) {
        remove(skills, skill);
        skill.del();
        continue;
      }
      const points = skill.Point;
      if (!points.length) continue;
      // Those who fall leave the list.
      for (const enemy of [...enemys]) {
        const { x, y, width, height } = enemy;
        for (const point of points) {
          // An enemy's position is the middle of its lower edge: at (100, 200) with width 40 and
          // height 60, it covers x from 80 to 120 and y from 140 to 200.
          const isIn = Math.abs(point.x - x) <= width / 2 && point.y <= y && point.y >= y - height;
          if (isIn && !skill.isOver && hit(enemy, skill) && skill.endOnKill) skill.isOver = true;
        }
      }
    }
  }

  private onSkillAtk(skill: ZavIrovSkillScript, x: number, y: number, width: number, height: number): void {
    const { enemys, layer } = this.field;
    const area = { x, y, width, height };
    for (const enemy of [...enemys]) {
      if (!overlap(enemy.boundsInParent(), area)) continue;
      showDamage(layer, enemy, Math.ceil(skill.Atk), 'dealt');
      // The result is ignored, so an area hit doesn't end the sword here.
      hit(enemy, skill);
    }
  }
}

const hit = (enemy: Enemy1, skill: ZavIrovSkillScript): boolean =>
  enemy.getScript(ZavIrovEnemyScript)?.beHit(skill) ?? false;
