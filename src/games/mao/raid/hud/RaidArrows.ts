import { Script } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { Component } from '#toolkit';
import { RaidArrow } from '../../ui/DovaVev.gen.ts';
import type { Raid } from '../Raid.ts';

/** So far from the cat's middle its arrows go around it: none covers the other. */
const AROUND_PX = { enemy: 165, crate: 110 } as const;
/** An enemy that is nearer is in sight. A crate stands among others that look the same. */
const NEAR_PX = { enemy: 330, crate: 170 } as const;

/** Around the cat, on its map: where the nearest enemy is, and the nearest crate that nobody has opened. */
export class RaidArrows extends Script<Component> {
  private readonly toEnemy: StraightPointer;
  private readonly toCrate: StraightPointer;

  constructor(private readonly raid: Raid) {
    super();
    this.toEnemy = new StraightPointer(raid.hero.comp, AROUND_PX.enemy, NEAR_PX.enemy);
    this.toCrate = new StraightPointer(raid.hero.comp, AROUND_PX.crate, NEAR_PX.crate);
  }

  override awake(): void {
    const [enemy, crate] = [RaidArrow.createInstance(), RaidArrow.createInstance()];
    crate.m_to.selectedPage = 'crate';
    this.owner.addChild(enemy, crate);
    enemy.addScript(this.toEnemy);
    crate.addScript(this.toCrate);
  }

  override update(): void {
    const { m_enemyList, crates, hero } = this.raid;
    this.toEnemy.goal = findNearest(m_enemyList, ({ owner }) => owner, hero.comp)?.owner ?? null;
    this.toCrate.goal = crates.nearestUnopened?.view ?? null;
  }
}
