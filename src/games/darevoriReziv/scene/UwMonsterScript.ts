import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevelWnd, UiWorldMonster } from '#core/rows/darevoriReziv';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject, Rectangle } from '#engine';
import { Point, Script } from '#engine';
import type { Stack } from '#savedata/stacks';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import { parseNumbers } from '../goods.ts';
import { BOSS_TYPE, SPEED_MONSTER, UwCamp, UwMonsterAct } from '../kinds.ts';
import type { Monster } from '../ui/GameDarevoriReziv.gen.ts';

/** Maximum horizontal distance to the player for an attack. */
const MAX_ATTACK_DISTANCE_PX = 10;
/** Vertical distance between the lanes in which monsters are drawn. */
const LANE_SPACING_PX = 13;
/** Monsters attack with the type of melee weapons, because they don't shoot. */
const MELEE_ATTACK_TYPE = 1;

export const figurePathOf = ({ Sk }: UiWorldMonster): string => `DarevoriReziv/monster/${Sk}`;

/** A monster falls onto the map, walks to the player and attacks at regular intervals. */
export class UwMonsterScript extends Script<Monster> {
  private readonly m_sk: Figure;
  private readonly m_speed = new Point();
  private m_lastAtkTime = 0;
  /** An attack has started but not hit yet, so the player can still avoid it. */
  isAboutToHit = false;
  private facing = -1;

  constructor(
    readonly m_data: UiWorldMonster,
    private readonly m_playerComp: DisplayObject,
    private readonly m_wallRect: readonly Box[],
    private readonly m_levelData: UiWorldLevelWnd,
    /** Monsters are drawn in several lanes. Those with a higher number are in front. */
    readonly lane = 0,
  ) {
    super();
    this.m_sk = new Figure(figurePathOf(m_data));
  }

  override awake(): void {
    const { owner } = this;
    const { m_hpBar, m_sk: figureLayer } = owner;
    const { ID, Width, Height, Hp } = this.m_data;
    owner.setSize(Width, Height);
    m_hpBar.max = Hp;
    m_hpBar.value = Hp;
    // Only bosses show their life bar before they are hit.
    m_hpBar.visible = this.isBoss;
    this.addFigure();
    // Lane 1 is the middle one. In the others, the monster is drawn a little above or below its real position.
    for (const part of [figureLayer, m_hpBar]) part.y += (this.lane - 1) * LANE_SPACING_PX;
    this.playAct(UwMonsterAct.Move);
    console.log('怪物出现：', ID);
  }

  /** At first, the figure faces left. During an attack, it sends an event at the moment of the hit. */
  private addFigure(): void {
    const { m_sk, m_data } = this;
    m_sk.scale.set(-m_data.Scale, m_data.Scale);
    m_sk.skin = this.lane;
    this.owner.m_sk.addChild(m_sk);
    m_sk.listen('event', this, this.onFigureEvent);
  }

  private onFigureEvent(name: string): void {
    if (name === 'hit') this.createHitArea();
  }

  override update(ms: number): void {
    const { owner, m_speed, m_wallRect } = this;
    this.m_lastAtkTime -= ms;
    fall(owner, m_speed, m_wallRect);
    this.moveToPlayer();
    walk(owner, m_speed.x, 0, m_wallRect);
  }

  getRect(): Rectangle {
    return this.owner.boundsInParent();
  }

  get isBoss(): boolean {
    return this.m_data.Type === BOSS_TYPE;
  }

  /** Turns to the player and walks on, or attacks at close range. Stands still until the figure is loaded. */
  private moveToPlayer(): void {
    this.m_speed.x = 0;
    const isFigureLoaded = this.m_sk.skeleton !== null;
    if (!isFigureLoaded) return;
    const dx = this.m_playerComp.x - this.owner.x;
    this.turnToPlayer(dx);
    const isInRange = Math.abs(dx) < MAX_ATTACK_DISTANCE_PX;
    if (!isInRange) this.m_speed.x = this.facing * SPEED_MONSTER;
    else if (this.m_lastAtkTime <= 0) this.Atk();
  }

  private turnToPlayer(dx: number): void {
    if (dx) this.facing = Math.sign(dx);
    // Monsters close to the player are drawn beside them, sometimes on the opposite side of their real position. The
    // figure must face the player from where it is visible.
    const drawnDx = this.m_playerComp.x - this.owner.drawnX;
    this.m_sk.scaleX = Math.sign(drawnDx || this.facing) * this.m_data.Scale;
  }

  private playAct(name: UwMonsterAct): void {
    if (name === UwMonsterAct.Atk) this.m_sk.play(name, false, () => this.playAct(UwMonsterAct.Move));
    else this.m_sk.play(name, true, null);
  }

  // ---- Attacks

  /** Starts an attack. The hit follows later, at the position that the monster has then. */
  private Atk(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.isAboutToHit = true;
    this.playAct(UwMonsterAct.Atk);
  }

  /** Hits everything at the monster's own position. A high attack doesn't hit below the middle of the body. */
  private createHitArea(): void {
    this.isAboutToHit = false;
    const { x: leftX, y, width, height } = this.owner;
    const { HighAtk: isHighAttack, Atk: damage, Scale } = this.m_data;
    const bottomY = y + (isHighAttack ? height / 2 : height);
    const area = [leftX, bottomY, width, height] as const;
    // 1 means to the right. If the scale is larger, the area is a little farther to the right.
    const direction = Math.abs(Scale);
    const attack = [MELEE_ATTACK_TYPE, direction, damage, UwCamp.Other] as const;
    EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [...area, ...attack]);
  }

  /** Stops an attack that has not hit yet. */
  cancelAttack(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.isAboutToHit = false;
    this.playAct(UwMonsterAct.Move);
  }

  /** Returns whether the monster has died. */
  beAtk(damage: number): boolean {
    flash(this.m_sk);
    this.owner.m_hpBar.value -= damage;
    this.owner.m_hpBar.visible = true;
    return this.owner.m_hpBar.value <= 0;
  }

  /**
   * Returns random rewards for this monster. The level table lists possible rewards with their probabilities. An
   * ordinary monster leaves at most one reward, a boss can leave all of them.
   */
  getReward(): Stack[] {
    const { Drop, BossDrop } = this.m_levelData;
    const possibleRewards = (this.isBoss ? BossDrop : Drop).map(parseNumbers);
    const rewards: Stack[] = [];
    for (const [id = 0, num = 0, chancePercent = 0] of possibleRewards) {
      const isDropped = Utils.MakeRandomInt(100) < chancePercent;
      if (!isDropped) continue;
      rewards.push({ id, num });
      if (!this.isBoss) break;
    }
    return rewards;
  }
}
