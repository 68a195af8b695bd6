import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { gameClock, Script } from '#engine';
import { MIN_TURN_DISTANCE_PX } from '#shell/map/AvoidHeroOverlap';
import { middleOf, overlap } from '#shell/map/boxes';
import type { Monster } from './ui/GameZaRUD.gen.ts';

const HEALING_DELAY_MS = 3000;
const RESPAWN_DELAY_MS = 5000;

/** A monster that doesn't move. It hits back after each attack, even after the one that kills it. */
export class ZaRudMonsterScript extends Script<Monster> {
  constructor(readonly row: ZaRUDMonster) {
    super();
  }

  override awake(): void {
    const { ID, Name, Hp } = this.row;
    const { owner } = this;
    const picturePage = ID - 1;
    owner.m_c1.selectedIndex = picturePage;
    owner.m_hpBar.max = Hp;
    owner.m_hpBar.value = Hp;
    owner.m_nameTF.text = Name;
    owner.m_idTF.text = `No.${ID}`;
    EventBus.On(EventNames.MVC_ZARUD_PLAYER_ATTACK, this, this.onBeAttack);
  }

  private onBeAttack(area: Box, damage: number): void {
    const { owner, row } = this;
    if (!owner.visible || !overlap(owner, area)) return;
    this.turnTowards(area);
    owner.m_t0.play();
    this.takeDamage(damage);
    if (row.Atk > 0) EventBus.Send(EventNames.MVC_ZARUD_MONSTER_ATTACK, [row.Atk]);
    // Shows the damage as a number.
    EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [owner.x + owner.width / 2, owner.y, damage, owner]);
  }

  /** The life bar is visible until the monster heals. Without more damage, it heals completely after a while. */
  private takeDamage(damage: number): void {
    const { m_hpBar } = this.owner;
    m_hpBar.visible = true;
    m_hpBar.value -= damage;
    gameClock.clear(this, this.heal);
    if (m_hpBar.value <= 0) this.die();
    else gameClock.once(HEALING_DELAY_MS, this, this.heal);
  }

  /** The monster doesn't turn if the attacker is right in its middle. */
  private turnTowards(attackerArea: Box): void {
    const dx = middleOf(attackerArea).x - middleOf(this.owner).x;
    if (Math.abs(dx) > MIN_TURN_DISTANCE_PX) this.owner.m_sk.scaleX = Math.sign(dx);
  }

  private die(): void {
    const { owner, row } = this;
    owner.visible = false;
    EventBus.Send(EventNames.MVC_ZARUD_MONSTER_DEAD, [row, owner]);
    gameClock.once(RESPAWN_DELAY_MS, this, this.respawn);
    if (row.DeathSound) SoundMgr.instance.playSound(`ZaRUD/${row.DeathSound}`);
  }

  private heal(): void {
    const { m_hpBar } = this.owner;
    m_hpBar.value = m_hpBar.max;
    m_hpBar.visible = false;
  }

  private respawn(): void {
    this.owner.visible = true;
    this.heal();
  }
}
