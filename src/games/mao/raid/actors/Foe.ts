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

/** Soldiers and bosses: what they lose, and how they fall. Their life is the value of the bar over their heads. */
export abstract class Foe<View extends Component & { readonly m_hpBar: ProgressBar }>
  extends Actor<View>
  implements Target
{
  /** The row of a boss. */
  readonly BossData: MaoBoss | null = null;
  private isOver = false;

  constructor(
    protected readonly m_playerShootSc: MaoPlayerScript,
    /** From, and below. */
    private readonly HP: readonly [number, number],
  ) {
    super();
  }

  override awake(): void {
    const { m_hpBar } = this.owner;
    const [least, most] = this.HP;
    m_hpBar.max = Utils.MakeRandomInt(most, least);
    m_hpBar.value = m_hpBar.max;
    EventBus.On(EventNames.MVC_BULLET_HIT, this, this.onBulletHit);
    EventBus.On(EventNames.MVC_Dao_Atk, this, this.onDaoAtk);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
  }

  override update(ms: number): void {
    if (!this.isOver) this.fight(ms);
  }

  protected abstract fight(ms: number): void;

  /** Nobody goes on at a cat that has given up. */
  private onRelife(revived: boolean): void {
    if (!revived) this.isOver = true;
  }

  get Comp(): View {
    return this.owner;
  }

  delComp(): void {
    this.owner.dispose();
  }

  /** How far the cat is; as long as it is in the air, too far. */
  protected get distance(): number {
    const { m_playerShootSc: player } = this;
    if (!player.hasLanded) return Number.POSITIVE_INFINITY;
    return Utils.GetDistance(player.X, player.Y, this.X, this.Y);
  }

  private onBulletHit(target: Target, damage: number): void {
    if (target === this) this.lose(damage);
  }

  private onDaoAtk(area: Rectangle, damage: number): void {
    const { X, Y, Width, Height } = this;
    const isHit =
      area.x < X + Width / 2 &&
      area.x + area.width > X - Width / 2 &&
      area.y < Y &&
      area.y + area.height > Y - Height;
    if (isHit) this.lose(damage);
  }

  /** Nobody falls twice: another hit of the same moment finds him down. */
  private lose(damage: number): void {
    const { owner } = this;
    if (owner.m_hpBar.value <= 0) return;
    owner.m_hpBar.value -= damage;
    if (owner.parent) showDamage(owner.parent, owner, Math.round(damage), 'dealt');
    if (owner.m_hpBar.value <= 0) EventBus.Send(EventNames.MVC_Del_Enemy, [this]);
  }
}
