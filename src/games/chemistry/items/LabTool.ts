import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject, EaseName, Point } from '#engine';
import { Tween } from '#engine';
import type { Component } from '#toolkit';
import { EquipmentKind } from '../kinds.ts';
import { pivotIn } from '../table/areas.ts';
import { TestTube } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Every move that a tool makes by itself takes as long. */
export const TOOL_MOVE_MS = 200;

/** Where a tool goes, how, and what happens when it is there. */
export interface ToolMove {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  readonly ease?: EaseName;
  readonly onArrive?: () => void;
}

/** Carries a chemical from a bottle to a tube. Let go over either of them, it does the rest by itself. */
export abstract class LabTool<View extends Component = Component> extends LabItem<View> {
  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_CHEMICALS_PUT_BOTTLE, this, this.onChemicalsPutBottle);
  }

  protected override onRelease(): void {
    EventBus.Send(EventNames.MVC_EQUIPMENT_MOVE_END, [this.kind, this.owner, this.m_data]);
  }

  /** Goes from the mouth of a tube, where tools line up, into it. */
  protected abstract moveIntoTube(mouth: Point, tube: TestTube): void;

  private onChemicalsPutBottle(vessel: EquipmentKind, tube: DisplayObject, tool: DisplayObject): void {
    const { parent } = this.owner;
    if (tool !== this.owner || vessel !== EquipmentKind.TestTube || !(tube instanceof TestTube) || !parent)
      return;
    this.hideTrash();
    this.moveIntoTube(pivotIn(parent, tube.m_xz), tube);
  }

  protected onMovesEnd(): void {}

  /** Nobody takes it out of its own hands meanwhile. What else is there may go at any moment: places are numbers. */
  protected playMoves([move, ...rest]: readonly ToolMove[]): void {
    const { owner } = this;
    owner.touchable = move === undefined;
    if (!move) {
      this.onMovesEnd();
      return;
    }
    const { x, y, angle, ease, onArrive: arrived } = move;
    const done = () => {
      arrived?.();
      this.playMoves(rest);
    };
    Tween.to(owner, { x, y, angle }, TOOL_MOVE_MS, { ease: ease ?? 'sineInOut', replace: true, done });
  }
}
