import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Rectangle, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { isMelee } from '../../goods/guns.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { GunHand } from './Magazine.ts';
import { gunInHand } from './Magazine.ts';

/** Time between the start of a swing and its hit. */
const BLADE_HIT_DELAY_MS = 50;

/**
 * A melee weapon in the cat's hand. It hits all enemies in front of the cat and repeats that while the button is held.
 */
export class Blade extends Script<HeroView> {
  /** The table row of the melee weapon; null while the cat holds a gun. */
  private heldBlade: MaoGun | null = null;
  /** The drawing of the melee weapon. */
  private m_daoSk: Figure | null = null;

  constructor(private readonly player: MaoPlayerScript) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_GUN_CHANGE, this, this.onGunChanged);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
  }

  private onGunChanged(hand: GunHand): void {
    const weapon = gunInHand(hand)?.GunData;
    if (!weapon || weapon === this.heldBlade) return;
    this.heldBlade = isMelee(weapon) ? weapon : null;
    this.showHeldBlade();
  }

  /** Replaces the drawing of the previous weapon. A held gun is drawn elsewhere. */
  private showHeldBlade(): void {
    this.m_daoSk?.dispose();
    this.m_daoSk = null;
    if (!this.heldBlade) return;
    this.m_daoSk = new Figure(`Dav/${this.heldBlade.SkName}`);
    this.m_daoSk.play(0, false);
    this.owner.m_daoComp.m_holder.addChild(this.m_daoSk);
  }

  private onAtkDown(pressed: boolean): void {
    gameClock.clear(this, this.swing);
    if (!pressed || !this.heldBlade) return;
    gameClock.loop(this.heldBlade.ShootInterval * 1000, this, this.swing);
    this.swing();
  }

  private swing(): void {
    const { owner, heldBlade } = this;
    if (!heldBlade || this.player.isDown) return;
    const { m_t1: swingRight, m_t2: swingLeft } = owner;
    (owner.facingSide > 0 ? swingRight : swingLeft).play();
    // Uses a timer for each swing, so that quick presses all hit.
    gameClock.once(BLADE_HIT_DELAY_MS, this, () => this.hitEnemies(heldBlade.Atk));
  }

  private hitEnemies(damage: number): void {
    if (this.player.isDown) return;
    SoundMgr.instance.playSound('Dav/daoAtk');
    EventBus.Send(EventNames.MVC_Dao_Atk, [this.areaInFrontOfCat, damage]);
  }

  private get areaInFrontOfCat(): Rectangle {
    const { x, y, facingSide, m_daoComp } = this.owner;
    const reach = m_daoComp.width / 2;
    const left = facingSide > 0 ? x : x - reach;
    return new Rectangle(left, y - m_daoComp.height, reach, m_daoComp.height);
  }
}
