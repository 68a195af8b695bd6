import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { GodPet } from '#core/rows/zezOzovud';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { boosted } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import type { Pet } from './ui/ZezOzovud.gen.ts';

/** Stays where it was set down and strikes there by itself. */
export class ZezOzovudPetScript extends Script<Pet> {
  private readonly m_sk = new Figure('ZezOzovud/chongwu');
  private m_nowAct = GodActType.Idle;

  constructor(private readonly m_patData: GodPet) {
    super();
  }

  override awake(): void {
    const { owner, m_sk, m_patData } = this;
    owner.addChild(m_sk).moveTo(owner.width / 2, owner.height);
    m_sk.skin = `pet${m_patData.ID}`;
    m_sk.play(GodActType.Idle);
    m_sk.listen('appear', this, () => console.log('宠物皮肤：', m_patData.ID));
    gameClock.loop(m_patData.CD * 1000, this, this.setAct, [GodActType.ATK]);
  }

  private setAct(action: GodActType): void {
    if (action === this.m_nowAct) return;
    this.m_nowAct = action;
    if (action === GodActType.ATK) this.m_sk.play(action, false, () => this.onAtkEnd());
    else this.m_sk.play(action);
  }

  private onAtkEnd(): void {
    const { owner, m_patData } = this;
    const damage = boosted('attack', m_patData.Atk);
    EventBus.Send(EventNames.MVC_Player_ATKEnd, [owner.x, owner.scaleX, m_patData.AtkDis, damage]);
    this.setAct(GodActType.Idle);
  }
}
