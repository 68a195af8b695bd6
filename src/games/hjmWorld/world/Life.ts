/*
 * Applies damage, healing and timed recovery to one player's hit points, and reports death through
 * the callback it was given. Whether the player is dead is read from the bar's value each time.
 * Damage and healing show a number over the head, while timed recovery and a refill change the bar
 * silently.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { HJMW_REGEN_HP, HJMW_REGEN_MS } from '../constants.ts';
import type { Hud } from '../hud/Hud.ts';
import { lifeAt } from '../levels.ts';
import type { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** How well somebody is. His hit points live in the bar on his screen. */
export class Life extends Script<Player> {
  constructor(
    private readonly role: Role,
    private readonly world: World,
    private readonly hud: Hud,
    private readonly onDeath: () => void,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Hjmw_REVIVE, this, this.onRevive);
    EventBus.On(EventNames.MVC_Hjmw_LEVEL_UP, this, this.refill);
    gameClock.loop(HJMW_REGEN_MS, this, this.recoverHp);
    this.refill();
  }

  get isOver(): boolean {
    return this.hud.m_hpBar.value <= 0;
  }

  suffer(damage: number): void {
    if (this.isOver) return;
    this.hud.m_hpBar.value -= damage;
    this.owner.m_player.m_hurt.play();
    this.showOverHead(damage, 'lost');
    // Only the hit that uses up the last points gets past here, so one death is reported once.
    // With 10 left, two hits of 6 report it at the second, and a third returns at the top.
    if (!this.isOver) return;
    this.owner.m_die.selectedIndex = 1;
    this.onDeath();
  }

  heal(life: number): void {
    const { m_hpBar } = this.hud;
    const before = m_hpBar.value;
    m_hpBar.value = Math.min(m_hpBar.max, before + life);
    // Shows the real gain: healing 20 at 95 of 100 shows 5, and at full life nothing.
    if (m_hpBar.value > before) this.showOverHead(m_hpBar.value - before, 'healed');
  }

  /** Gives him all the life of his level, also when he has lost it. */
  refill(): void {
    const { m_hpBar, m_dbHpBtn } = this.hud;
    // Index 0 keeps the level's life, index 1 doubles it.
    m_hpBar.max = lifeAt(this.role.own.level) * (m_dbHpBtn.m_c1.selectedIndex + 1);
    m_hpBar.value = m_hpBar.max;
    this.owner.m_die.selectedIndex = 0;
  }

  private onRevive(role?: number): void {
    if (this.role.matches(role)) this.refill();
  }

  private recoverHp(): void {
    const { m_hpBar } = this.hud;
    // Without the check, the timer could lift a dead player above zero without a revive.
    if (!this.isOver) m_hpBar.value = Math.min(m_hpBar.max, m_hpBar.value + HJMW_REGEN_HP);
  }

  private showOverHead(amount: number, kind: 'healed' | 'lost'): void {
    for (const map of this.world.maps) showDamage(map, SplitScreenCopy.of(this.owner, map), amount, kind);
  }
}
