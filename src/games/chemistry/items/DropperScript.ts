import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject, Point, PointerEvent } from '#engine';
import { Tween } from '#engine';
import { colourOf, EMPTY_PAGE } from '../colours.ts';
import { EquipmentKind } from '../kinds.ts';
import { hand } from '../table/hand.ts';
import type { RubberDropper, TestTube } from '../ui/GameChemistry.gen.ts';
import { Flake } from '../ui/GameChemistry.gen.ts';
import { LabTool } from './LabTool.ts';

/** Position of the dropper's tip in a bottle, relative to the bottle. */
const [DIPPED_DROPPER_OFFSET_X, DIPPED_DROPPER_OFFSET_Y] = [57, 85];
const FALLING_DROP = { distancePx: 130, durationMs: 380 } as const;

/** A press on the bulb fills the dropper if it is in a bottle, and empties it anywhere else. */
export class DropperScript extends LabTool<RubberDropper> {
  override readonly kind = EquipmentKind.RubberDropper;
  /** Contents of the bottle that the dropper is in. */
  private m_bottleData: Chemical | null = null;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_TESTTUBE_PUT_BOTTLE, this, this.onTestTubePutBottle);
    this.owner.m_bulb.listen('pointerDown', this, this.squeeze);
  }

  /** The player has pressed the bulb: the dropper draws liquid from its bottle, or lets its contents out. */
  private squeeze(event: PointerEvent): void {
    if (!hand.canBeControlledBy(event)) return;
    this.owner.m_press.selectedPage = 'squeezed';
    if (this.m_bottleData) this.drawIn(this.m_bottleData);
    else this.letContentsOut();
  }

  private drawIn(liquid: Chemical): void {
    SoundMgr.instance.playSound('Chemistry/pour');
    this.setContents(liquid);
  }

  private setContents(chemical: Chemical | null): void {
    this.m_data = chemical;
    this.owner.m_colour.selectedIndex = chemical?.Colour ?? EMPTY_PAGE;
  }

  /** The tube that the dropper is in receives the contents. */
  private letContentsOut(): void {
    EventBus.Send(EventNames.MVC_RUBBER_DROPPER_OUT, [this.owner, this.m_data]);
    if (this.m_data) {
      this.showFallingDrop(this.m_data);
      SoundMgr.instance.playSound('Chemistry/pour');
    }
    this.setContents(null);
  }

  private showFallingDrop({ Colour }: Chemical): void {
    const { x, y, parent } = this.owner;
    const drop = Flake.createInstance().moveTo(x, y);
    drop.tint = colourOf(Colour);
    parent?.addChild(drop);
    Tween.to(drop, { y: y + FALLING_DROP.distancePx, alpha: 0 }, FALLING_DROP.durationMs, {
      ease: 'quadIn',
      done: () => drop.dispose(),
    });
  }

  /** A bottle at the new position sends its contents again. */
  protected override onRelease(): void {
    this.owner.m_press.selectedPage = 'released';
    this.m_bottleData = null;
    super.onRelease();
  }

  /** The player has released a dropper above an open bottle. If it is this dropper, it dips into the bottle. */
  private onTestTubePutBottle(bottle: DisplayObject, dropper: DisplayObject, chemical: Chemical): void {
    if (dropper !== this.owner) return;
    this.m_bottleData = chemical;
    const [x, y] = [bottle.x + DIPPED_DROPPER_OFFSET_X, bottle.y + DIPPED_DROPPER_OFFSET_Y];
    this.playMoves([{ x, y, angle: 0, ease: 'linear' }]);
  }

  protected moveIntoTube({ x, y }: Point, tube: TestTube): void {
    const { angle } = tube;
    this.playMoves([
      { x, y, angle },
      { x: tube.x, y: tube.y, angle, ease: 'cubicOut' },
    ]);
  }
}
