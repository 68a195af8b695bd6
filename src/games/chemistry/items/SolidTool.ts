import { EventBus } from '#core/EventBus';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject, EaseName } from '#engine';
import { Tween } from '#engine';
import type { Component, Controller } from '#toolkit';
import { colourOf } from '../colours.ts';
import { LabTool, TOOL_MOVE_MS } from './LabTool.ts';

/** The differences between the spoon and the tweezers. */
export interface SolidToolOptions {
  /** The event that an open bottle sends to fill the tool. */
  readonly fillEvent: string;
  /** Angle on the table and in a bottle, in degrees. */
  readonly restAngle: number;
  readonly dippedAngle: number;
  readonly approachEase: EaseName;
}

/** Positions of the tool, relative to the bottle: above its neck, and the y at which the tool is in the contents. */
const [OVER_BOTTLE_X, OVER_BOTTLE_Y, DIPPED_Y] = [56, -56, 100];

interface SolidToolView extends Component {
  /** Whether the tool is `empty` or `full`. */
  readonly m_c1: Controller;
}

/** A tool that takes powder or a lump out of a bottle. */
export abstract class SolidTool<View extends SolidToolView = SolidToolView> extends LabTool<View> {
  constructor(protected readonly options: SolidToolOptions) {
    super();
  }

  override awake(): void {
    super.awake();
    this.owner.angle = this.options.restAngle;
    EventBus.On(this.options.fillEvent, this, this.onPutBottle);
  }

  /** Picture of the chemical on the tool, hidden while the tool is empty. */
  protected abstract get chemicalPicture(): DisplayObject;

  /** The player has released a tool above an open bottle. If it is this tool, it takes some of the contents out. */
  private onPutBottle(bottle: DisplayObject, tool: DisplayObject, chemical: Chemical): void {
    if (tool !== this.owner) return;
    const { restAngle, dippedAngle, approachEase } = this.options;
    const overNeck = { x: bottle.x + OVER_BOTTLE_X, y: bottle.y + OVER_BOTTLE_Y, angle: dippedAngle };
    this.m_data = chemical;
    // The glass covers the part of the tool that is in the bottle.
    bottle.zIndex = 1;
    const resetDrawingOrder = () => {
      bottle.zIndex = 0;
    };
    // The tool moves over the neck, down into the contents, up again, and turns back.
    this.playMoves([
      { ...overNeck, ease: approachEase },
      { ...overNeck, y: bottle.y + DIPPED_Y, ease: 'cubicOut', onArrive: () => this.showChemical(chemical) },
      overNeck,
      { ...overNeck, angle: restAngle, onArrive: resetDrawingOrder },
    ]);
  }

  /** At a bottle near the upper edge, the tool would end up outside the screen. */
  protected override afterLastMove(): void {
    const { owner } = this;
    const hiddenHeight = -owner.boundsInParent().y - (owner.parent?.y ?? 0);
    if (hiddenHeight > 0) Tween.to(owner, { y: owner.y + hiddenHeight }, TOOL_MOVE_MS);
  }

  private showChemical(chemical: Chemical): void {
    this.chemicalPicture.tint = colourOf(chemical.Colour);
    this.owner.m_c1.selectedPage = 'full';
  }

  protected removeChemical(): void {
    this.m_data = null;
    this.owner.m_c1.selectedPage = 'empty';
  }
}
