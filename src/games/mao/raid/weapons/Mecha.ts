import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { pictureUrl } from '../../goods/goods.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { Aim } from './Aim.ts';

const MACHINE_GUN = { intervalMs: 100, damage: 100, gunId: 1 } as const;
const CANNON = { intervalMs: 2000, damage: 500 } as const;
/** Shots of the mecha's cannon have this number instead of the `ID` of a gun. */
export const MECHA_SHELL_ID = -1;

/** The mecha that the cat can wear: a machine gun with endless bullets, and a cannon that fires automatically. */
export class Mecha extends Script<HeroView> {
  private readonly figure = new Figure('Dav/jijia');
  /** Game time of the latest shot of the machine gun. */
  private m_shootTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly aim: Aim,
  ) {
    super();
  }

  override awake(): void {
    this.showMecha();
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    gameClock.loop(CANNON.intervalMs, this, this.jjShootPao);
  }

  private showMecha(): void {
    const { m_sk: heldWeapon, m_jj: mechaHolder, m_gun } = this.owner;
    heldWeapon.selectedPage = 'mecha';
    m_gun.icon = pictureUrl('jijiaGun');
    mechaHolder.addChild(this.figure);
  }

  override update(): void {
    this.figure.play(this.player.isWalking ? 'walk' : 'stand');
  }

  /** The machine gun fires while the button is held. */
  private onAtkDown(pressed: boolean): void {
    gameClock.clear(this, this.jjShoot);
    if (!pressed) return;
    gameClock.loop(MACHINE_GUN.intervalMs, this, this.jjShoot);
    if (gameClock.now - this.m_shootTime >= MACHINE_GUN.intervalMs) this.jjShoot();
  }

  /** Fires the machine gun. */
  private jjShoot(): void {
    if (this.player.isDown) return;
    this.m_shootTime = gameClock.now;
    this.owner.m_gun.playShotAnimation();
    this.aim.shoot(MACHINE_GUN.damage, MACHINE_GUN.gunId);
    this.owner.ejectCasing();
  }

  /** Fires the cannon if there is an enemy in range. */
  private jjShootPao(): void {
    const { hasLanded, isDown } = this.player;
    if (this.aim.m_aimEnemy && hasLanded && !isDown) this.aim.shoot(CANNON.damage, MECHA_SHELL_ID);
  }
}
