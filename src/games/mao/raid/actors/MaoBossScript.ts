import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoBoss } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { gameClock, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { MaoConst } from '../../goods/MaoConst.ts';
import type { Boss } from '../../ui/DovaVev.gen.ts';
import { Foe } from './Foe.ts';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import { isInSight } from './Target.ts';

/** What it takes from the cat. */
const ATK = 500;
const STRIKE_PX = 250;
const STRIKE_EVERY_MS = 2000;
/** It goes after a cat that is nearer than the one and farther than the other. */
const [FAR_PX, NEAR_PX] = [700, 20];

/** How fast it goes, as a share of its speed, and for how long. */
const PHASES = { calm: { rate: 0.85, ms: 8000 }, rush: { rate: 1.5, ms: 1500 } } as const;

/** A boss: comes after the cat, now and then in a rush, and strikes whoever is near. */
export class MaoBossScript extends Foe<Boss> {
  private phase: keyof typeof PHASES = 'calm';
  private m_upTime: number = PHASES.calm.ms;
  private m_shootTime = Number.NEGATIVE_INFINITY;

  constructor(
    player: MaoPlayerScript,
    override readonly BossData: MaoBoss,
  ) {
    super(player, [10_000, 15_000]);
  }

  override awake(): void {
    super.awake();
    const figure = new Figure(`Dav/${this.BossData.SkName}`);
    figure.play('yidong');
    this.owner.m_body.m_sk.addChild(figure);
  }

  protected fight(ms: number): void {
    if (this.distance <= STRIKE_PX && isInSight(stage, this)) this.createBullet();
    this.chasePlayer(ms);
  }

  private chasePlayer(ms: number): void {
    const { owner, distance, m_playerShootSc: player } = this;
    if (distance >= FAR_PX) return;
    owner.m_body.scaleX = player.X > owner.drawnX ? 1 : -1;
    if (distance <= NEAR_PX) return;
    const angle = Utils.GetAngle(player.X, player.Y, this.X, this.Y);
    const speed = MaoConst.SPEED_MOVE * PHASES[this.phase].rate;
    owner.moveTo(owner.x + Math.cos(angle) * speed, owner.y + Math.sin(angle) * speed);
    this.m_upTime -= ms;
    if (this.m_upTime > 0) return;
    this.phase = this.phase === 'calm' ? 'rush' : 'calm';
    this.m_upTime = PHASES[this.phase].ms;
  }

  /** The blow lands when its swing has ended, wherever the cat is by then. */
  private createBullet(): void {
    if (gameClock.now - this.m_shootTime < STRIKE_EVERY_MS) return;
    this.m_shootTime = gameClock.now;
    this.owner.m_body.m_t0.play({
      done: () => EventBus.Send(EventNames.MVC_Boss_Atk, [this.m_playerShootSc, ATK]),
    });
  }
}
