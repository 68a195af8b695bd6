import { Script } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { Component } from '#toolkit';
import { RaidArrow } from '../../ui/DovaVev.gen.ts';
import type { Raid } from '../Raid.ts';

/** Distance of the arrows from the centre of the cat. They differ so that the arrows don't overlap. */
const ARROW_DISTANCE_PX = { enemy: 165, crate: 110 } as const;
/**
 * An arrow is hidden when its target is closer. For crates the distance is short, because several of them can be
 * visible.
 */
const ARROW_HIDE_RANGE_PX = { enemy: 330, crate: 170 } as const;

/** Two arrows around the cat: one points to the nearest enemy, one to the nearest unopened crate. */
export class RaidArrows extends Script<Component> {
  private readonly enemyPointer: StraightPointer;
  private readonly cratePointer: StraightPointer;

  constructor(private readonly raid: Raid) {
    super();
    const { comp: cat } = raid.hero;
    this.enemyPointer = new StraightPointer(cat, ARROW_DISTANCE_PX.enemy, ARROW_HIDE_RANGE_PX.enemy);
    this.cratePointer = new StraightPointer(cat, ARROW_DISTANCE_PX.crate, ARROW_HIDE_RANGE_PX.crate);
  }

  override awake(): void {
    const enemyArrow = RaidArrow.createInstance();
    const crateArrow = RaidArrow.createInstance();
    crateArrow.m_to.selectedPage = 'crate';
    this.owner.addChild(enemyArrow, crateArrow);
    enemyArrow.addScript(this.enemyPointer);
    crateArrow.addScript(this.cratePointer);
  }

  override update(): void {
    const { m_enemyList, crates, hero } = this.raid;
    const nearestEnemy = findNearest(m_enemyList, ({ owner }) => owner, hero.comp);
    this.enemyPointer.goal = nearestEnemy?.owner ?? null;
    this.cratePointer.goal = crates.nearestUnopenedCrate?.view ?? null;
  }
}
