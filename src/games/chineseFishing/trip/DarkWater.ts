import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { Script, Tween } from '#engine';
import { ToolType } from '../tools.ts';
import type { Mask } from '../ui/GameChineseFishing.gen.ts';

const DARK_WATER_SINK_DURATION_MS = 700;

/** Hides the deep part of the lake. Tools that give light move it down until the end of the trip. */
export class DarkWater extends Script<Mask> {
  /** Position at the start of the trip. */
  private m_maskInit_Y = 0;
  private targetY = 0;

  override awake(): void {
    this.m_maskInit_Y = this.owner.y;
    this.targetY = this.owner.y;
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
  }

  override destroy(): void {
    Tween.stop(this.owner);
    this.owner.y = this.m_maskInit_Y;
  }

  /** The player has got tools from a gourd. Some give light, which moves the dark water down. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    const { owner } = this;
    for (const { Type, Value } of tools) if (Type === ToolType.Light) this.targetY += Value * owner.height;
    Tween.to(owner, { y: this.targetY }, DARK_WATER_SINK_DURATION_MS, {
      ease: 'quadOut',
      stopsOtherTweens: true,
    });
  }
}
