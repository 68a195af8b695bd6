import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { clamp, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { ToolType } from '../tools.ts';
import type { Game, Ship } from '../ui/GameChineseFishing.gen.ts';

/** Speed of the boat in pixels per millisecond. */
const ShipSpeed = 0.2;
/** How fast the boat tilts when it starts or stops, in degrees per step. */
const ShipRotate = 0.8;
/** How far the boat can sail beyond the right edge of the fish area. */
const MAX_SAIL_OVERSHOOT_PX = 60;

export enum SailDirection {
  Stop = 0,
  Left = 1,
  Right = 2,
}

const TILT_DEGREES: Readonly<Record<SailDirection, number>> = {
  [SailDirection.Stop]: 0,
  [SailDirection.Left]: 20,
  [SailDirection.Right]: -20,
};

/** Moves the boat over the lake and scrolls the scene along. */
export class Boat extends Script<Ship> {
  private m_direction = SailDirection.Stop;
  /** Multiplier for the speed of the boat. */
  private m_shipSpeedPro = 1;
  /** Foam at the bow and stern. */
  private readonly m_waterSk = new Figure('ChineseFish/shuihua');

  constructor(private readonly m_game: Game) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_BTN_MOUSE, this, this.onButtonMouse);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.owner.m_splashHolder.addChild(this.m_waterSk);
    this.stop();
  }

  /** Resets the boat before each trip, because tools last for one trip only. */
  init(): void {
    this.m_shipSpeedPro = 1;
    this.stop();
  }

  stop(): void {
    this.onButtonMouse(SailDirection.Stop);
  }

  /** The player has pressed or released an arrow button. */
  private onButtonMouse(direction: SailDirection = SailDirection.Stop): void {
    this.m_direction = direction;
    this.m_waterSk.visible = direction !== SailDirection.Stop;
    this.m_waterSk.scaleX = direction === SailDirection.Left ? -1 : 1;
  }

  override update(ms: number): void {
    this.sail(ShipSpeed * ms * this.m_shipSpeedPro);
    this.tilt();
    scrollMapTo(this.m_game, this.owner.m_line);
  }

  private sail(distance: number): void {
    const { owner, m_direction } = this;
    const { x: minX, width: lakeWidth } = this.m_game.m_fishView;
    const maxX = minX + lakeWidth + MAX_SAIL_OVERSHOOT_PX;
    if (m_direction === SailDirection.Left && owner.x > minX) owner.x -= distance;
    if (m_direction === SailDirection.Right && owner.x < maxX) owner.x += distance;
  }

  private tilt(): void {
    const { m_ship: boat } = this.owner;
    const missingTilt = TILT_DEGREES[this.m_direction] - boat.angle;
    boat.angle += clamp(missingTilt, -ShipRotate, ShipRotate);
  }

  /** The player has got tools from a gourd. Some make the boat faster. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value } of tools)
      if (Type === ToolType.FastBoat) this.m_shipSpeedPro = Math.max(Value, this.m_shipSpeedPro);
  }
}
