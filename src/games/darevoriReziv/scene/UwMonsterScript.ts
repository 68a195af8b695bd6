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
import { BOSS, SPEED_MONSTER, UwCamp, UwMonsterAct } from '../kinds.ts';
import type { Monster } from '../ui/GameDarevoriReziv.gen.ts';

/** It strikes when its left edge is as near as this to the player's. */
const STRIKE_PX = 10;
/** From one rank of a crowd to the next. */
const RANK_PX = 13;
/** Whoever stands about strikes like this: the area does not fly. */
const BLOW = 1;

export const figureOf = ({ Sk }: UiWorldMonster): string => `DarevoriReziv/monster/${Sk}`;

/** Falls onto the map, walks at the player, and strikes at its own pace when it has reached him. */
export class UwMonsterScript extends Script<Monster> {
  private readonly m_sk: Figure;
  private readonly m_speed = new Point();
  private m_lastAtkTime = 0;
  /** It has drawn back, and the blow has not landed yet: there is time to get out of its way. */
  strikesSoon = false;
  private facing = -1;

  constructor(
    readonly m_data: UiWorldMonster,
    private readonly m_playerComp: DisplayObject,
    private readonly m_wallRect: readonly Box[],
    private readonly m_levelData: UiWorldLevelWnd,
    /** The higher, the nearer to who looks on. */
    readonly rank = 0,
  ) {
    super();
    this.m_sk = new Figure(figureOf(m_data));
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
    m_sk.skin = this.rank;
    owner.m_sk.addChild(m_sk);
    for (const part of [owner.m_sk, owner.m_hpBar]) part.y += (this.rank - 1) * RANK_PX;
    m_sk.listen('event', this, (name: string) => {
      if (name === 'hit') this.strike();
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
    return this.m_data.Type === BOSS;
  }

  /** Its speed: none while nobody can see it, nor where it has reached him. */
  private moveToPlayer(): number {
    if (!this.m_sk.skeleton) return 0;
    const way = this.m_playerComp.x - this.owner.x;
    if (way) this.facing = Math.sign(way);
    // It looks at him from where it is seen.
    this.m_sk.scaleX = Math.sign(this.m_playerComp.x - this.owner.drawnX || this.facing) * this.m_data.Scale;
    if (Math.abs(way) >= STRIKE_PX) return this.facing * SPEED_MONSTER;
    if (this.m_lastAtkTime <= 0) this.Atk();
    return 0;
  }

  private playAct(name: UwMonsterAct): void {
    const isBlow = name === UwMonsterAct.Atk;
    this.m_sk.play(name, !isBlow, isBlow ? () => this.playAct(UwMonsterAct.Move) : null);
  }

  // ---- Blows

  /** Draws back; the blow lands later, where it stands then. */
  private Atk(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.strikesSoon = true;
    this.playAct(UwMonsterAct.Atk);
  }

  private strike(): void {
    this.strikesSoon = false;
    const { x, y, width, height } = this.owner;
    const { HighAtk, Atk, Scale } = this.m_data;
    const foot = y + (HighAtk ? height / 2 : height);
    EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [
      x,
      foot,
      width,
      height,
      BLOW,
      Math.abs(Scale),
      Atk,
      UwCamp.Other,
    ]);
  }

  /** Drops the blow that it has drawn back for. */
  calmDown(): void {
    this.m_lastAtkTime = this.m_data.AtkTime;
    this.strikesSoon = false;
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
    const cells = (this.isBoss ? BossDrop : Drop).map(numbersOf);
    const won: Stack[] = [];
    for (const [id = 0, num = 0, chance = 0] of cells) {
      if (chance <= Utils.MakeRandomInt(100)) continue;
      won.push({ id, num });
      if (!this.isBoss) break;
    }
    return won;
  }
}
