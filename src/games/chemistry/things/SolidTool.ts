import { EventBus } from '#core/EventBus';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject, EaseName } from '#engine';
import { Tween } from '#engine';
import type { Component, Controller } from '#toolkit';
import { colourOf } from '../colours.ts';
import { LabTool, MOVE_MS } from './LabTool.ts';

/** How a spoon and tweezers differ. */
export interface SolidToolSource {
  /** Tells that an open bottle has what it takes. */
  readonly event: string;
  /** Degrees: as it lies on the table, and as it goes into a bottle. */
  readonly lies: number;
  readonly dips: number;
  readonly toBottle: EaseName;
}

/** Over the neck of a bottle, and down in what is in it. */
const [NECK_X, NECK_Y, DEPTH_Y] = [56, -56, 100];

interface SolidToolView extends Component {
  readonly m_c1: Controller;
}

/** Takes a powder or a lump out of a bottle. */
export abstract class SolidTool<View extends SolidToolView = SolidToolView> extends LabTool<View> {
  constructor(protected readonly source: SolidToolSource) {
    super();
  }

  override awake(): void {
    super.awake();
    this.owner.angle = this.source.lies;
    EventBus.On(this.source.event, this, this.onPutBottle);
  }

  /** The part that is seen while it holds something. */
  protected abstract get load(): DisplayObject;

  private onPutBottle(bottle: DisplayObject, tool: DisplayObject, chemical: Chemical): void {
    if (tool !== this.owner) return;
    const { lies, dips, toBottle } = this.source;
    const neck = { x: bottle.x + NECK_X, y: bottle.y + NECK_Y, angle: dips };
    this.m_data = chemical;
    bottle.zIndex = 1;
    this.goThrough([
      { ...neck, ease: toBottle },
      { ...neck, y: bottle.y + DEPTH_Y, ease: 'cubicOut', arrived: () => this.showLoad(chemical) },
      neck,
      {
        ...neck,
        angle: lies,
        arrived: () => {
          bottle.zIndex = 0;
        },
      },
    ]);
  }

  /** Over a bottle at the upper edge it would end where nobody can take hold of it. */
  protected override comeToRest(): void {
    const { owner } = this;
    const above = -owner.boundsInParent().y - (owner.parent?.y ?? 0);
    if (above > 0) Tween.to(owner, { y: owner.y + above }, MOVE_MS);
  }

  private showLoad(chemical: Chemical): void {
    this.load.tint = colourOf(chemical.Colour);
    this.owner.m_c1.selectedIndex = 1;
  }

  protected empty(): void {
    this.m_data = null;
    this.owner.m_c1.selectedIndex = 0;
  }
}
