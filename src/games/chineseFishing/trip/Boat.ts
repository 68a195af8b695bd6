import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { clamp, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { ToolType } from '../tools.ts';
import type { Game, Ship } from '../ui/GameChineseFishing.gen.ts';

/** Pixels a millisecond. */
const ShipSpeed = 0.2;
/** Degrees a step, and at most. */
const ShipRotate = 0.8;
const MOST_TILT = 20;
/** So far beyond the last fish it goes, px. */
const BEYOND = 60;

export enum Sailing {
  Stop = 0,
  Left = 1,
  Right = 2,
}

/** Sails over the lake, and the screen follows it. */
export class Boat extends Script<Ship> {
  private m_direction = Sailing.Stop;
  private m_shipSpeedPro = 1;
  private readonly m_waterSk = new Figure('ChineseFish/shuihua');

  constructor(private readonly m_game: Game) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_BTN_MOUSE, this, this.onButtonMouse);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.owner.m_splashHolder.addChild(this.m_waterSk);
    this.rest();
  }

  /** Before each trip: tools are for one trip only. */
  init(): void {
    this.m_shipSpeedPro = 1;
    this.rest();
  }

  rest(): void {
    this.onButtonMouse(Sailing.Stop);
  }

  private onButtonMouse(direction: Sailing = Sailing.Stop): void {
    this.m_direction = direction;
    this.m_waterSk.visible = direction !== Sailing.Stop;
    this.m_waterSk.scaleX = direction === Sailing.Left ? -1 : 1;
  }

  override update(ms: number): void {
    const { owner, m_game, m_direction } = this;
    const { x, width } = m_game.m_fishView;
    const way = ShipSpeed * ms * this.m_shipSpeedPro;
    if (m_direction === Sailing.Left && owner.x > x) owner.x -= way;
    if (m_direction === Sailing.Right && owner.x < x + width + BEYOND) owner.x += way;
    const tilt = [0, MOST_TILT, -MOST_TILT][m_direction]!;
    const { angle } = owner.m_ship;
    owner.m_ship.angle += clamp(tilt - angle, -ShipRotate, ShipRotate);
    scrollMapTo(m_game, owner.m_line);
  }

  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value } of tools)
      if (Type === ToolType.FastBoat) this.m_shipSpeedPro = Math.max(Value, this.m_shipSpeedPro);
  }
}
