import { EventBus } from '#core/EventBus';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject, EaseName } from '#engine';
import { Tween } from '#engine';
import type { Component, Controller } from '#toolkit';
import { colourOf } from '../colours.ts';
import { LabTool, TOOL_MOVE_MS } from './LabTool.ts';

/** How a spoon and tweezers differ. */
export interface SolidToolOptions {
  /** Tells that an open bottle has what it takes. */
  readonly fillEvent: string;
  /** Degrees: as it lies on the table, and as it goes into a bottle. */
  readonly restAngle: number;
  readonly dippedAngle: number;
  readonly approachEase: EaseName;
}

/** Over the neck of a bottle, and down in what is in it. */
const [OVER_NECK_X, OVER_NECK_Y, DIPPED_Y] = [56, -56, 100];

interface SolidToolView extends Component {
  readonly m_c1: Controller;
}

/** Takes a powder or a lump out of a bottle. */
export abstract class SolidTool<View extends SolidToolView = SolidToolView> extends LabTool<View> {
  constructor(protected readonly options: SolidToolOptions) {
    super();
  }

  override awake(): void {
    super.awake();
    this.owner.angle = this.options.restAngle;
    EventBus.On(this.options.fillEvent, this, this.onPutBottle);
  }

  /** The part that is seen while it holds something. */
  protected abstract get loadPicture(): DisplayObject;

  private onPutBottle(bottle: DisplayObject, tool: DisplayObject, chemical: Chemical): void {
    if (tool !== this.owner) return;
    const { restAngle: lies, dippedAngle: dips, approachEase: toBottle } = this.options;
    const overNeck = { x: bottle.x + OVER_NECK_X, y: bottle.y + OVER_NECK_Y, angle: dips };
    this.m_data = chemical;
    bottle.zIndex = 1;
    this.playMoves([
      { ...overNeck, ease: toBottle },
      { ...overNeck, y: bottle.y + DIPPED_Y, ease: 'cubicOut', onArrive: () => this.showLoad(chemical) },
      overNeck,
      {
        ...overNeck,
        angle: lies,
        onArrive: () => {
          bottle.zIndex = 0;
        },
      },
    ]);
  }

  /** Over a bottle at the upper edge it would end where nobody can take hold of it. */
  protected override onMovesEnd(): void {
    const { owner } = this;
    const hiddenHeight = -owner.boundsInParent().y - (owner.parent?.y ?? 0);
    if (hiddenHeight > 0) Tween.to(owner, { y: owner.y + hiddenHeight }, TOOL_MOVE_MS);
  }

  private showLoad(chemical: Chemical): void {
    this.loadPicture.tint = colourOf(chemical.Colour);
    this.owner.m_c1.selectedIndex = 1;
  }

  protected removeLoad(): void {
    this.m_data = null;
    this.owner.m_c1.selectedIndex = 0;
  }
}
