import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { GodPet } from '#core/rows/zezOzovud';
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { withBoost } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import { movePetToBag, movePetToScene } from './placedPets.ts';
import type { Scene } from './ui/ZezOzovud.gen.ts';
import { Mineral, Pet } from './ui/ZezOzovud.gen.ts';
import { isInAttackRange } from './ZezOzovudMineralScript.ts';

/**
 * Possible distances between a pet's figure and the position where the player placed it. The first free one is used, so
 * that pets don't overlap. All are small enough for the figure to be next to its own ore.
 */
const PET_FIGURE_OFFSETS_PX = [66, -66, 150, -150, 108, -108, 87, -87, 129, -129] as const;
const MIN_PET_SPACING_PX = 20;

/** A pet that the player has placed in the scene. It attacks the ore there until it is called back into the bag. */
export class ZezOzovudPetScript extends Script<Pet> {
  private readonly m_sk = new Figure('ZezOzovud/chongwu');
  private m_nowAct = GodActType.Idle;
  /** Position of the pet's figure in the scene. The pet itself stays where it was placed. */
  figureX = Number.POSITIVE_INFINITY;

  constructor(
    private readonly row: GodPet,
    private readonly scene: Scene,
  ) {
    super();
  }

  override awake(): void {
    const { m_sk, row } = this;
    this.placeFigure();
    this.turnFigureToOre();
    m_sk.skin = `pet${row.ID}`;
    m_sk.play(GodActType.Idle);
    m_sk.listen('appear', this, () => console.log('宠物皮肤：', row.ID));
    gameClock.loop(row.CD * 1000, this, this.setAct, [GodActType.ATK]);
    // From now on, the pet is no longer in the bag.
    movePetToScene(row.ID);
  }

  /** The pet stays where the player has placed it, but its figure stands beside this position. */
  private placeFigure(): void {
    const { owner } = this;
    this.figureX = this.findFreeFigureX();
    const xInOwner = owner.width / 2 + this.figureX - owner.x;
    owner.addChild(this.m_sk).moveTo(xInOwner, owner.height);
  }

  /** If there is no room beside the figures of other pets, the first position is used. */
  private findFreeFigureX(): number {
    const { owner, scene } = this;
    const pets = scene.childrenOf(Pet).flatMap((pet) => pet.getScript(ZezOzovudPetScript) ?? []);
    const isFree = (x: number) => pets.every(({ figureX }) => Math.abs(x - figureX) >= MIN_PET_SPACING_PX);
    const positions = PET_FIGURE_OFFSETS_PX.map((offset) => owner.x + offset);
    return positions.find(isFree) ?? positions[0]!;
  }

  /** Only the figure turns. The attack always starts where the pet was placed. */
  private turnFigureToOre(): void {
    const { owner, row, scene } = this;
    const ores = scene.childrenOf(Mineral);
    const attackedOre = ores.find((ore) => isInAttackRange(ore, owner.x, owner.scaleX, row.AtkDis));
    if (attackedOre && attackedOre.x < this.figureX) this.m_sk.scaleX = -1;
  }

  recall(): void {
    movePetToBag(this.row.ID);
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
    const damage = withBoost('attack', row.Atk);
    EventBus.Send(EventNames.MVC_Player_ATKEnd, [owner.x, owner.scaleX, row.AtkDis, damage]);
    this.setAct(GodActType.Idle);
  }
}
