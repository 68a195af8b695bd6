import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { pictureOf } from '../../goods/goods.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { Aim } from './Aim.ts';

const STREAM = { everyMs: 100, damage: 100, gunId: 1 } as const;
const CANNON = { everyMs: 2000, damage: 500 } as const;
/** In place of a gun's id, for the shells of the mecha. */
export const SHELL = -1;

/** The mecha around the cat: a stream of bullets that never ends, and a cannon that fires by itself. */
export class Mecha extends Script<HeroView> {
  private readonly figure = new Figure('Dav/jijia');
  private m_shootTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly aim: Aim,
  ) {
    super();
  }

  override awake(): void {
    const { m_sk, m_jj, m_gun } = this.owner;
    m_sk.selectedPage = 'mecha';
    m_gun.icon = pictureOf('jijiaGun');
    m_jj.addChild(this.figure);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    gameClock.loop(CANNON.everyMs, this, this.jjShootPao);
  }

  override update(): void {
    this.figure.play(this.player.walks ? 'walk' : 'stand');
  }

  private onAtkDown(pressed: boolean): void {
    gameClock.clear(this, this.jjShoot);
    if (!pressed) return;
    gameClock.loop(STREAM.everyMs, this, this.jjShoot);
    if (gameClock.now - this.m_shootTime >= STREAM.everyMs) this.jjShoot();
  }

  private jjShoot(): void {
    if (this.player.isDown) return;
    this.m_shootTime = gameClock.now;
    this.owner.m_gun.m_t0.play();
    this.aim.shoot(STREAM.damage, STREAM.gunId);
    this.owner.throwCase();
  }

  private jjShootPao(): void {
    const { hasLanded, isDown } = this.player;
    if (this.aim.m_aimEnemy && hasLanded && !isDown) this.aim.shoot(CANNON.damage, SHELL);
  }
}
