/*
 * Drives one monster in a room. Each step turns it towards the player and then either moves it
 * closer or, once the two touch, lets it strike if its interval has passed. A strike only sends
 * the attack value over the event bus; the player's script takes off the hit points. Damage
 * arrives through `beAtk`, which announces the death but does not itself remove the monster.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { SchoolMonster } from '#core/rows/school';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';
import { GROUND_Y, MOVE_SPEED } from '../constants.ts';
import type { Monster } from '../ui/GameSchool.gen.ts';

/** Monsters are slightly faster than the player, who can't escape from them for long. */
const MONSTER_PX_PER_STEP = MOVE_SPEED * 1.1;

/** A monster that walks to the player and attacks at regular intervals while it touches them. */
export class SchoolMonsterScript extends Script<Monster> {
  private readonly m_sk: Figure;
  private m_hp: number;
  /**
   * Minus infinity makes the first attack due at the first touch, whatever the clock shows.
   */
  private m_atkTime = Number.NEGATIVE_INFINITY;

  constructor(
    readonly row: SchoolMonster,
    private readonly player: DisplayObject,
  ) {
    super();
    this.m_hp = row.Hp;
    this.m_sk = new Figure(`School/monster/${row.Res}`);
  }

  override awake(): void {
    const { W, H } = this.row;
    this.m_sk.play('yidong');
    this.owner.setSize(W, H);
    this.owner.y = GROUND_Y;
    this.owner.addChild(this.m_sk).moveTo(W / 2, H);
  }

  override update(): void {
    const { owner, player, row } = this;
    const direction = player.x > owner.x ? 1 : -1;
    owner.scaleX = direction;
    // Both `x` values count as centres: with widths of 100 and 80, touching starts below a
    // distance of 90.
    const isTouchingPlayer = Math.abs(player.x - owner.x) < (player.width + owner.width) / 2;
    const isAttackDue = gameClock.now - this.m_atkTime >= row.AtkTime;
    if (!isTouchingPlayer) owner.x += direction * MONSTER_PX_PER_STEP;
    else if (isAttackDue) this.attack();
  }

  private attack(): void {
    this.m_atkTime = gameClock.now;
    EventBus.Send(EventNames.MVC_MONSTER_ATK, [this.row.AtkValue]);
  }

  beAtk(damage: number): void {
    this.m_hp -= damage;
    flash(this.m_sk);
    if (this.m_hp <= 0) EventBus.Send(EventNames.MVC_MONSTER_DEAD, [this.owner, this.row]);
  }
}
