/*
 * Keeps one player's hit points in the HUD's health bar, which damage, healing, regeneration and
 * revival all read and write. There is no separate flag for death: a player is dead while the bar
 * is at zero or below. Death also switches the figure to its 'dead' page and calls `onDeath`, and
 * only `restoreFullHp` switches it back. `awake` fills the bar before play and repeats that on
 * each level-up and on a revive that matches the role.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { HJMW_REGEN_HP, HJMW_REGEN_INTERVAL_MS } from '../constants.ts';
import type { Hud } from '../hud/Hud.ts';
import { boostFactorOf } from '../hud/Hud.ts';
import { maxHpAt } from '../levels.ts';
import type { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** The health of a player. The hit points are stored in the health bar. */
export class Health extends Script<Player> {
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
    EventBus.On(EventNames.MVC_Hjmw_LEVEL_UP, this, this.restoreFullHp);
    gameClock.loop(HJMW_REGEN_INTERVAL_MS, this, this.recoverHp);
    this.restoreFullHp();
  }

  get isDead(): boolean {
    return this.hud.m_hpBar.value <= 0;
  }

  takeDamage(damage: number): void {
    // Makes death happen once per life. With 5 points left, a hit of 8 empties the bar and calls
    // `die`; a further hit stops here, so `onDeath` isn't called again.
    if (this.isDead) return;
    this.hud.m_hpBar.value -= damage;
    this.owner.m_player.m_hurt.play();
    this.showHpChange(damage, 'lost');
    if (this.isDead) this.die();
  }

  private die(): void {
    this.owner.m_die.selectedPage = 'dead';
    this.onDeath();
  }

  heal(hp: number): void {
    const { m_hpBar } = this.hud;
    const hpBefore = m_hpBar.value;
    m_hpBar.value = Math.min(m_hpBar.max, hpBefore + hp);
    // The number shown is what was really gained: at 95 of 100, healing 20 shows 5, and at full
    // health nothing is shown.
    const healedHp = m_hpBar.value - hpBefore;
    if (healedHp > 0) this.showHpChange(healedHp, 'healed');
  }

  /** Restores all hit points. This also revives a dead player. */
  restoreFullHp(): void {
    const { m_hpBar, m_dbHpBtn } = this.hud;
    // The maximum is set first because the value is copied from it. Level and boost are read anew
    // on each call.
    m_hpBar.max = maxHpAt(this.role.own.level) * boostFactorOf(m_dbHpBtn);
    m_hpBar.value = m_hpBar.max;
    this.owner.m_die.selectedPage = 'alive';
  }

  private onRevive(role?: number): void {
    if (this.role.matches(role)) this.restoreFullHp();
  }

  private recoverHp(): void {
    const { m_hpBar } = this.hud;
    // Without the check, regeneration would lift a dead player's bar above zero, and `isDead`
    // would turn false while the figure still shows 'dead'.
    if (!this.isDead) m_hpBar.value = Math.min(m_hpBar.max, m_hpBar.value + HJMW_REGEN_HP);
  }

  private showHpChange(amount: number, kind: 'healed' | 'lost'): void {
    for (const map of this.world.maps) showDamage(map, SplitScreenCopy.of(this.owner, map), amount, kind);
  }
}
