import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { GodPet } from '#core/rows/zezOzovud';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { boosted } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import { putPetOut, takePetBack } from './petsOutside.ts';
import type { Scene } from './ui/ZezOzovud.gen.ts';
import { Mineral, Pet } from './ui/ZezOzovud.gen.ts';
import { reaches } from './ZezOzovudMineralScript.ts';

/**
 * So far beside whoever sets it down a figure is seen, at the first of these places where no other stands. All are nearer
 * to its ore than to the next one.
 */
const PLACES = [66, -66, 150, -150, 108, -108, 87, -87, 129, -129] as const;
const ROOM = 20;

/** Stays where it was set down and strikes there by itself, until it is called back into the bag. */
export class ZezOzovudPetScript extends Script<Pet> {
  private readonly m_sk = new Figure('ZezOzovud/chongwu');
  private m_nowAct = GodActType.Idle;
  /** Where its figure is seen in the scene. */
  standsAt = Number.POSITIVE_INFINITY;

  constructor(
    private readonly row: GodPet,
    private readonly scene: Scene,
  ) {
    super();
  }

  override awake(): void {
    const { owner, m_sk, row } = this;
    this.standsAt = this.freePlace();
    owner.addChild(m_sk).moveTo(owner.width / 2 + this.standsAt - owner.x, owner.height);
    // It strikes from where it was set down, but looks at its ore.
    const ore = this.scene.childrenOf(Mineral).find((ore) => reaches(ore, owner.x, owner.scaleX, row.AtkDis));
    if (ore && ore.x < this.standsAt) m_sk.scaleX = -1;
    m_sk.skin = `pet${row.ID}`;
    m_sk.play(GodActType.Idle);
    m_sk.listen('appear', this, () => console.log('宠物皮肤：', row.ID));
    gameClock.loop(row.CD * 1000, this, this.setAct, [GodActType.ATK]);
    putPetOut(row.ID);
  }

  private freePlace(): number {
    const { owner, scene } = this;
    const taken = scene.childrenOf(Pet).flatMap((pet) => pet.getScript(ZezOzovudPetScript)?.standsAt ?? []);
    const places = PLACES.map((aside) => owner.x + aside);
    return places.find((x) => taken.every((other) => Math.abs(x - other) >= ROOM)) ?? places[0]!;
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
