import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject, EaseName, Point } from '#engine';
import { Tween } from '#engine';
import type { Component } from '#toolkit';
import type { EquipmentKind } from '../kinds.ts';
import { positionIn } from '../table/areas.ts';
import { TestTube } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Duration of each automatic movement of a tool. */
export const TOOL_MOVE_MS = 200;

/** One automatic movement of a tool. The position is fixed, because the vessel may be thrown away at any time. */
export interface ToolMove {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  readonly ease?: EaseName;
  readonly onArrive?: () => void;
}

/**
 * A tool that carries a chemical from a bottle to a tube. It moves in by itself when it is released above one of them.
 */
export abstract class LabTool<View extends Component = Component> extends LabItem<View> {
  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_CHEMICALS_PUT_BOTTLE, this, this.onChemicalsPutBottle);
  }

  protected override onRelease(): void {
    EventBus.Send(EventNames.MVC_EQUIPMENT_MOVE_END, [this.kind, this.owner, this.m_data]);
  }

  /** Moves the tool into a tube. `mouth` is the position of the tube's opening. */
  protected abstract moveIntoTube(mouth: Point, tube: TestTube): void;

  /** The player has released a tool above a test tube. If it is this tool, it moves into the tube. */
  private onChemicalsPutBottle(_kind: EquipmentKind, vessel: DisplayObject, tool: DisplayObject): void {
    const { parent: table } = this.owner;
    if (tool !== this.owner || !(vessel instanceof TestTube) || !table) return;
    this.hideTrashButton();
    const { m_xz: mouth } = vessel;
    this.moveIntoTube(positionIn(table, mouth), vessel);
  }

  protected afterLastMove(): void {}

  /** Runs the movements one after the other. The player can't touch the tool meanwhile. */
  protected playMoves([move, ...laterMoves]: readonly ToolMove[]): void {
    this.owner.touchable = move === undefined;
    if (move) this.playMove(move, () => this.playMoves(laterMoves));
    else this.afterLastMove();
  }

  private playMove({ x, y, angle, ease = 'sineInOut', onArrive }: ToolMove, playNext: () => void): void {
    const done = () => {
      onArrive?.();
      playNext();
    };
    Tween.to(this.owner, { x, y, angle }, TOOL_MOVE_MS, { ease, stopsOtherTweens: true, done });
  }
}
