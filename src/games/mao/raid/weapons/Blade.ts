import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Rectangle, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { GunType } from '../../goods/guns.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import type { Hand, Magazine } from './Magazine.ts';

/** Time between the start of a swing and its hit. */
const HIT_DELAY_MS = 50;

/**
 * A melee weapon in the cat's hand. It hits all enemies in front of the cat and repeats that while the button is held.
 */
export class Blade extends Script<HeroView> {
  private weapon: MaoGun | null = null;
  /** The drawing of the melee weapon. */
  private m_daoSk: Figure | null = null;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly magazines: Readonly<Record<Hand, Magazine>>,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_GUN_CHANGE, this, this.onGunChanged);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
  }

  private onGunChanged(hand: Hand): void {
    const gun = this.magazines[hand].gun?.GunData;
    if (!gun || gun === this.weapon) return;
    this.m_daoSk?.dispose();
    this.m_daoSk = null;
    this.weapon = gun.GunType === GunType.Melee ? gun : null;
    if (!this.weapon) return;
    this.m_daoSk = new Figure(`Dav/${gun.SkName}`);
    this.m_daoSk.play(0, false);
    this.owner.m_daoComp.m_holder.addChild(this.m_daoSk);
  }

  private onAtkDown(pressed: boolean): void {
    gameClock.clear(this, this.swing);
    if (!pressed || !this.weapon) return;
    gameClock.loop(this.weapon.ShootInterval * 1000, this, this.swing);
    this.swing();
  }

  private swing(): void {
    const { owner, weapon } = this;
    if (!weapon || this.player.isDown || owner.m_sk.selectedPage !== 'melee') return;
    (owner.facingSide > 0 ? owner.m_t1 : owner.m_t2).play();
    // Uses a timer for each swing, so that quick presses all hit.
    gameClock.once(HIT_DELAY_MS, this, () => this.hitEnemies(weapon));
  }

  private hitEnemies({ Atk }: MaoGun): void {
    if (this.player.isDown) return;
    SoundMgr.instance.playSound('Dav/daoAtk');
    const { x, y, facingSide, m_daoComp } = this.owner;
    const [width, height] = [m_daoComp.width / 2, m_daoComp.height];
    const area = new Rectangle(facingSide > 0 ? x : x - width, y - height, width, height);
    EventBus.Send(EventNames.MVC_Dao_Atk, [area, Atk]);
  }
}
