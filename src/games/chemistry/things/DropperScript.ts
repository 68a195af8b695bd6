/*
 * Moves liquid by squeezes of the bulb. A bottle in which the dropper stands announces its
 * chemical, and the next squeeze loads it; a squeeze anywhere else sends the load out in an event,
 * which TestTubeScript can add to its mixture, and empties the dropper. Each release forgets the
 * bottle, so a new announcement is needed before another draw.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject, Point, PointerEvent } from '#engine';
import { Tween } from '#engine';
import { colourOf } from '../colours.ts';
import { EquipmentKind } from '../kinds.ts';
import { hand } from '../table/hand.ts';
import type { RubberDropper, TestTube } from '../ui/GameChemistry.gen.ts';
import { Flake } from '../ui/GameChemistry.gen.ts';
import { LabTool } from './LabTool.ts';

/** Where its tip stands in a bottle. */
const [IN_BOTTLE_X, IN_BOTTLE_Y] = [57, 85];
const FALL = { px: 130, ms: 380 } as const;

/** Its bulb draws liquid out of a bottle, and lets it go everywhere else. */
export class DropperScript extends LabTool<RubberDropper> {
  override readonly kind = EquipmentKind.RubberDropper;
  /** What is in the bottle in which it stands. */
  private m_bottleData: Chemical | null = null;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_TESTTUBE_PUT_BOTTLE, this, this.onTestTubePutBottle);
    this.owner.m_bulb.listen('pointerDown', this, this.squeeze);
  }

  private squeeze(event: PointerEvent): void {
    if (!hand.takes(event)) return;
    const { m_press, m_colour } = this.owner;
    m_press.selectedIndex = 1;
    const drawn = this.m_bottleData;
    if (!drawn) {
      // Goes out before m_data is overwritten, and also with null from an empty dropper, which
      // TestTubeScript ignores.
      EventBus.Send(EventNames.MVC_RUBBER_DROPPER_OUT, [this.owner, this.m_data]);
      if (this.m_data) this.drip(this.m_data);
    }
    if (drawn || this.m_data) SoundMgr.instance.playSound('Chemistry/pour');
    // In a bottle this replaces the old load without a drop falling; elsewhere drawn is null, so
    // the dropper is empty after one squeeze and m_colour goes to page 0.
    this.m_data = drawn;
    m_colour.selectedIndex = drawn?.Colour ?? 0;
  }

  private drip({ Colour }: Chemical): void {
    const { x, y, parent } = this.owner;
    const drop = Flake.createInstance().moveTo(x, y);
    drop.tint = colourOf(Colour);
    parent?.addChild(drop);
    Tween.to(drop, { y: y + FALL.px, alpha: 0 }, FALL.ms, { ease: 'quadIn', done: () => drop.dispose() });
  }

  /** A bottle beneath it tells anew what is in it. */
  protected override release(): void {
    this.owner.m_press.selectedIndex = 0;
    // Cleared before super.release(), so that an answer which comes during that call is kept.
    this.m_bottleData = null;
    super.release();
  }

  private onTestTubePutBottle(bottle: DisplayObject, dropper: DisplayObject, chemical: Chemical): void {
    // The event reaches every dropper that listens, so each must pick out its own.
    if (dropper !== this.owner) return;
    this.m_bottleData = chemical;
    const [x, y] = [bottle.x + IN_BOTTLE_X, bottle.y + IN_BOTTLE_Y];
    this.goThrough([{ x, y, angle: 0, ease: 'linear' }]);
  }

  protected pour({ x, y }: Point, tube: TestTube): void {
    const { angle } = tube;
    this.goThrough([
      { x, y, angle },
      { x: tube.x, y: tube.y, angle, ease: 'cubicOut' },
    ]);
  }
}
