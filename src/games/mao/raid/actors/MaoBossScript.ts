import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoBoss } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import { gameClock } from '#engine';
import { Figure } from '#shell/Figure';
import { MaoConst } from '../../goods/MaoConst.ts';
import type { Boss } from '../../ui/DovaVev.gen.ts';
import { BaseEnemyScript } from './BaseEnemyScript.ts';
import type { MaoPlayerScript } from './MaoPlayerScript.ts';
import { isOnScreen } from './Target.ts';

const BOSS_ATTACK_DAMAGE = 500;
const BOSS_ATTACK_RANGE_PX = 250;
const BOSS_ATTACK_INTERVAL_MS = 2000;
/** The boss follows a cat that is between these distances. */
const [MAX_CHASE_DISTANCE_PX, CHASE_STOP_DISTANCE_PX] = [700, 20];

/** The boss alternates between these speeds, which are relative to the cat's speed. */
const BOSS_CHASE_PHASES = {
  calm: { speedFactor: 0.85, durationMs: 8000 },
  rush: { speedFactor: 1.5, durationMs: 1500 },
} as const;

/** A boss: follows the cat, speeds up now and then, and attacks at close range. */
export class MaoBossScript extends BaseEnemyScript<Boss> {
  private chasePhase: keyof typeof BOSS_CHASE_PHASES = 'calm';
  /** Remaining time of the current phase in milliseconds. */
  private m_upTime: number = BOSS_CHASE_PHASES.calm.durationMs;
  /** Game time of the latest attack. */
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
    if (this.distanceToPlayer <= BOSS_ATTACK_RANGE_PX && isOnScreen(this)) this.createBullet();
    this.chasePlayer(ms);
  }

  /** Follows a player who is not too far away, at alternating speeds, and stops right next to them. */
  private chasePlayer(ms: number): void {
    const { distanceToPlayer } = this;
    if (distanceToPlayer >= MAX_CHASE_DISTANCE_PX) return;
    this.facePlayer();
    if (distanceToPlayer <= CHASE_STOP_DISTANCE_PX) return;
    this.walkTowardsPlayer();
    this.alternateChaseSpeed(ms);
  }

  private facePlayer(): void {
    const { owner, m_playerShootSc: player } = this;
    owner.m_body.scaleX = player.X > owner.drawnX ? 1 : -1;
  }

  private walkTowardsPlayer(): void {
    const { owner, m_playerShootSc: player } = this;
    const angle = Utils.GetAngle(player.X, player.Y, this.X, this.Y);
    const speed = MaoConst.SPEED_MOVE * BOSS_CHASE_PHASES[this.chasePhase].speedFactor;
    owner.moveTo(owner.x + Math.cos(angle) * speed, owner.y + Math.sin(angle) * speed);
  }

  /** Starts the other phase when the time of the current one is over. */
  private alternateChaseSpeed(ms: number): void {
    this.m_upTime -= ms;
    if (this.m_upTime > 0) return;
    this.chasePhase = this.chasePhase === 'calm' ? 'rush' : 'calm';
    this.m_upTime = BOSS_CHASE_PHASES[this.chasePhase].durationMs;
  }

  /** Attacks the cat. The attack hits at the end of its animation, even if the cat has moved away by then. */
  private createBullet(): void {
    if (gameClock.now - this.m_shootTime < BOSS_ATTACK_INTERVAL_MS) return;
    this.m_shootTime = gameClock.now;
    this.owner.m_body.m_t0.play({
      done: () => EventBus.Send(EventNames.MVC_Boss_Atk, [this.m_playerShootSc, BOSS_ATTACK_DAMAGE]),
    });
  }
}
