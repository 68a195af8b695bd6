import { EventNames } from '#core/EventNames';
import { stageAreaOf } from '../table/areas.ts';
import type { BottleLiquid, BottleSolid, CapBottle } from '../ui/GameChemistry.gen.ts';
import { LooseCap } from './LooseCap.ts';

/** Position of a lifted cap, relative to its bottle. */
export const LIFTED_CAP_OFFSET = [22, -60] as const;

/** The cap is tilted while it is dragged, and upright when it is above its bottle. */
export class CapBottleScript extends LooseCap<CapBottle> {
  constructor(
    private readonly bottle: BottleLiquid | BottleSolid,
    id: number,
  ) {
    super(bottle, id, EventNames.MVC_CAP_BOTTLE_MOVE_END, {
      liftedOffset: LIFTED_CAP_OFFSET,
      tableOffset: [80, 4],
    });
  }

  protected override carryBy(dx: number, dy: number): void {
    super.carryBy(dx, dy);
    this.checkGai();
  }

  /** Turns the cap upright above its bottle, and tilts it everywhere else. */
  private checkGai(): void {
    const { m_pic, m_rotate0: tilting, m_rotate1: straightening } = this.owner;
    if (tilting.playing || straightening.playing) return;
    const isTilted = m_pic.angle !== 0;
    const isOverBottle = stageAreaOf(this.owner).intersects(stageAreaOf(this.bottle.m_gaizi));
    if (isOverBottle && isTilted) straightening.play();
    if (!isOverBottle && !isTilted) tilting.play();
  }
}
