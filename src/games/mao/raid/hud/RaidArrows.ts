import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { RaidArrow } from '../../ui/DovaVev.gen.ts';
import { nearest } from '../nearest.ts';
import type { Raid } from '../Raid.ts';

/** So far from the cat's middle its arrows go around it: none covers the other. */
const AROUND_PX = { enemy: 165, crate: 110 } as const;
const BODY_PX = 50;
/** What is nearer is in sight. */
const NEAR_PX = 330;

/** Around the cat, on its map: where the nearest enemy is, and the nearest crate that nobody has opened. */
export class RaidArrows extends Script<Component> {
  private readonly toEnemy = RaidArrow.createInstance();
  private readonly toCrate = RaidArrow.createInstance();

  constructor(private readonly raid: Raid) {
    super();
  }

  override awake(): void {
    this.toCrate.m_to.selectedPage = 'crate';
    this.owner.addChild(this.toEnemy, this.toCrate);
  }

  override update(): void {
    const { m_enemyList, crates, hero } = this.raid;
    const enemy = nearest(m_enemyList, ({ owner }) => owner, hero.comp);
    this.point(this.toEnemy, enemy?.owner ?? null, AROUND_PX.enemy);
    this.point(this.toCrate, crates.nearestUnopened?.view ?? null, AROUND_PX.crate);
  }

  private point(arrow: RaidArrow, goal: PointData | null, around: number): void {
    const { x, y, visible } = this.raid.hero.comp;
    arrow.visible = visible && goal !== null && Utils.GetDistance(goal.x, goal.y, x, y) > NEAR_PX;
    if (!goal || !arrow.visible) return;
    const angle = Utils.GetAngle(goal.x, goal.y, x, y);
    arrow.rotation = angle;
    arrow.moveTo(x + Math.cos(angle) * around, y - BODY_PX + Math.sin(angle) * around);
  }
}
