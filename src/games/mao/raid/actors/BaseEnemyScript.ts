import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoBoss } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { Actor } from '#shell/map/Actor';
import type { Component, ProgressBar } from '#toolkit';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import type { Target } from './Target.ts';

/**
 * Base class of soldiers and bosses: hit points, damage and death. The hit points are the value of the bar above the
 * enemy.
 */
export abstract class BaseEnemyScript<View extends Component & { readonly m_hpBar: ProgressBar }>
  extends Actor<View>
  implements Target
{
  /** The boss's row in the table; null for soldiers. */
  readonly BossData: MaoBoss | null = null;
  private isRaidLost = false;

  constructor(
    protected readonly m_playerShootSc: MaoPlayerScript,
    /** The enemy gets random hit points between the first number and the second. */
    private readonly hpRange: readonly [number, number],
  ) {
    super();
  }

  /** Gives the enemy random hit points. From now on, the cat's weapons can hit it. */
  override awake(): void {
    const { m_hpBar } = this.owner;
    const [minHp, maxHp] = this.hpRange;
    m_hpBar.max = Utils.MakeRandomInt(maxHp, minHp);
    m_hpBar.value = m_hpBar.max;
    EventBus.On(EventNames.MVC_BULLET_HIT, this, this.onBulletHit);
    EventBus.On(EventNames.MVC_Dao_Atk, this, this.onDaoAtk);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
  }

  override update(ms: number): void {
    if (!this.isRaidLost) this.fight(ms);
  }

  protected abstract fight(ms: number): void;

  /** Enemies stop fighting when the player has declined the revival. */
  private onRelife(revived: boolean): void {
    if (!revived) this.isRaidLost = true;
  }

  get Comp(): View {
    return this.owner;
  }

  delComp(): void {
    this.owner.dispose();
  }

  /** Distance to the cat in pixels; infinite until it has landed. */
  protected get distanceToPlayer(): number {
    const { m_playerShootSc: player } = this;
    if (!player.hasLanded) return Number.POSITIVE_INFINITY;
    return Utils.GetDistance(player.X, player.Y, this.X, this.Y);
  }

  private onBulletHit(target: Target, damage: number): void {
    if (target === this) this.takeDamage(damage);
  }

  /** Called when the cat's melee weapon hits this area of the map. */
  private onDaoAtk(area: Rectangle, damage: number): void {
    if (this.isTouching(area)) this.takeDamage(damage);
  }

  private isTouching(area: Rectangle): boolean {
    const { X, Y, Width, Height } = this;
    const [left, right] = [X - Width / 2, X + Width / 2];
    const [top, bottom] = [Y - Height, Y];
    return area.left < right && area.right > left && area.top < bottom && area.bottom > top;
  }

  /** Ignores hits after death, so that the enemy is removed only once. */
  private takeDamage(damage: number): void {
    const { owner } = this;
    const { m_hpBar } = owner;
    if (m_hpBar.value <= 0) return;
    m_hpBar.value -= damage;
    if (owner.parent) showDamage(owner.parent, owner, Math.round(damage), 'dealt');
    if (m_hpBar.value <= 0) EventBus.Send(EventNames.MVC_Del_Enemy, [this]);
  }
}
