import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { GodPet } from '#core/rows/zezOzovud';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { boosted } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import { putPetOut, takePetBack } from './petsOutside.ts';
import type { Pet } from './ui/ZezOzovud.gen.ts';

/** It steps so far out from behind whoever sets it down. */
const AHEAD = 55;

/** Stays where it was set down and strikes there by itself, until it is called back into the bag. */
export class ZezOzovudPetScript extends Script<Pet> {
  private readonly m_sk = new Figure('ZezOzovud/chongwu');
  private m_nowAct = GodActType.Idle;

  constructor(private readonly row: GodPet) {
    super();
  }

  override awake(): void {
    const { owner, m_sk, row } = this;
    owner.addChild(m_sk).moveTo(owner.width / 2 + AHEAD, owner.height);
    m_sk.skin = `pet${row.ID}`;
    m_sk.play(GodActType.Idle);
    m_sk.listen('appear', this, () => console.log('宠物皮肤：', row.ID));
    gameClock.loop(row.CD * 1000, this, this.setAct, [GodActType.ATK]);
    putPetOut(row.ID);
  }

  recall(): void {
    takePetBack(this.row.ID);
    this.owner.dispose();
  }

  private setAct(action: GodActType): void {
    if (action === this.m_nowAct) return;
    this.m_nowAct = action;
    if (action === GodActType.ATK) this.m_sk.play(action, false, () => this.onAtkEnd());
    else this.m_sk.play(action);
  }

  private onAtkEnd(): void {
    const { owner, row } = this;
    const damage = boosted('attack', row.Atk);
    EventBus.Send(EventNames.MVC_Player_ATKEnd, [owner.x, owner.scaleX, row.AtkDis, damage]);
    this.setAct(GodActType.Idle);
  }
}
