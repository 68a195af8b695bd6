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
import { numbersOf } from '../goods.ts';
import { BOSS_TYPE, SPEED_MONSTER, UwCamp, UwMonsterAct } from '../kinds.ts';
import type { Monster } from '../ui/GameDarevoriReziv.gen.ts';

/** It strikes when its left edge is as near as this to the player's. */
const ATTACK_DISTANCE_PX = 10;
/** From one rank of a crowd to the next. */
const LANE_SPACING_PX = 13;
/** Whoever stands about strikes like this: the area does not fly. */
const MELEE_ATTACK_TYPE = 1;

export const figurePathOf = ({ Sk }: UiWorldMonster): string => `DarevoriReziv/monster/${Sk}`;

/** Falls onto the map, walks at the player, and strikes at its own pace when it has reached him. */
export class UwMonsterScript extends Script<Monster> {
  private readonly m_sk: Figure;
  private readonly m_speed = new Point();
  private m_lastAtkTime = 0;
  /** It has drawn back, and the blow has not landed yet: there is time to get out of its way. */
  isAboutToHit = false;
  private facing = -1;

  constructor(
    readonly m_data: UiWorldMonster,
    private readonly m_playerComp: DisplayObject,
    private readonly m_wallRect: readonly Box[],
    private readonly m_levelData: UiWorldLevelWnd,
    /** The higher, the nearer to who looks on. */
    readonly lane = 0,
  ) {
    super();
    this.m_sk = new Figure(figurePathOf(m_data));
  }

  override awake(): void {
    const { owner, m_data, m_sk } = this;
    const { Width, Height, Hp, Scale } = m_data;
    owner.setSize(Width, Height);
    owner.m_hpBar.max = Hp;
    owner.m_hpBar.value = Hp;
    // In a crowd only those whom a blow has met show it.
    owner.m_hpBar.visible = this.isBoss;
    m_sk.scale.set(-Scale, Scale);
    m_sk.skin = this.lane;
    owner.m_sk.addChild(m_sk);
    for (const part of [owner.m_sk, owner.m_hpBar]) part.y += (this.lane - 1) * LANE_SPACING_PX;
    m_sk.listen('event', this, (name: string) => {
      if (name === 'hit') this.createHitArea();
    });
    this.playAct(UwMonsterAct.Move);
    console.log('怪物出现：', m_data.ID);
  }

  override update(ms: number): void {
    const { owner, m_speed, m_wallRect } = this;
    this.m_lastAtkTime -= ms;
    fall(owner, m_speed, m_wallRect);
    m_speed.x = this.moveToPlayer();
    walk(owner, m_speed.x, 0, m_wallRect);
  }

  getRect(): Rectangle {
    return this.owner.boundsInParent();
  }

  get isBoss(): boolean {
    return this.m_data.Type === BOSS_TYPE;
  }

  /** Its speed: none while nobody can see it, nor where it has reached him. */
  private moveToPlayer(): number {
    if (!this.m_sk.skeleton) return 0;
    const dx = this.m_playerComp.x - this.owner.x;
    if (dx) this.facing = Math.sign(dx);
    // It looks at him from where it is seen.
    this.m_sk.scaleX = Math.sign(this.m_playerComp.x - this.owner.drawnX || this.facing) * this.m_data.Scale;
    if (Math.abs(dx) >= ATTACK_DISTANCE_PX) return this.facing * SPEED_MONSTER;
    if (this.m_lastAtkTime <= 0) this.Atk();
    return 0;
  }

  private playAct(name: UwMonsterAct): void {
    const isAttack = name === UwMonsterAct.Atk;
    this.m_sk.play(name, !isAttack, isAttack ? () => this.playAct(UwMonsterAct.Move) : null);
  }

  // ---- Blows

  /** Draws back; the blow lands later, where it stands then. */
  private Atk(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.isAboutToHit = true;
    this.playAct(UwMonsterAct.Atk);
  }

  private createHitArea(): void {
    this.isAboutToHit = false;
    const { x, y, width, height } = this.owner;
    const { HighAtk, Atk, Scale } = this.m_data;
    const hitBottomY = y + (HighAtk ? height / 2 : height);
    EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [
      x,
      hitBottomY,
      width,
      height,
      MELEE_ATTACK_TYPE,
      Math.abs(Scale),
      Atk,
      UwCamp.Other,
    ]);
  }

  /** Drops the blow that it has drawn back for. */
  cancelAttack(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.isAboutToHit = false;
    this.playAct(UwMonsterAct.Move);
  }

  /** Whether that was its end. */
  beAtk(damage: number): boolean {
    flash(this.m_sk);
    this.owner.m_hpBar.value -= damage;
    this.owner.m_hpBar.visible = true;
    return this.owner.m_hpBar.value <= 0;
  }

  /** What it leaves: the first of its level's drops that wins its chance; a boss leaves all that do. */
  getReward(): Stack[] {
    const { Drop, BossDrop } = this.m_levelData;
    const dropCells = (this.isBoss ? BossDrop : Drop).map(numbersOf);
    const rewards: Stack[] = [];
    for (const [id = 0, num = 0, chance = 0] of dropCells) {
      if (chance <= Utils.MakeRandomInt(100)) continue;
      rewards.push({ id, num });
      if (!this.isBoss) break;
    }
    return rewards;
  }
}
