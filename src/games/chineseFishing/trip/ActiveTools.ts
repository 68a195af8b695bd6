import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { ToolSign } from '../ui/GameChineseFishing.gen.ts';

/** Shows the tools that the player has on this trip. */
export class ActiveTools extends Script<List> {
  readonly tools: ChineseProp[] = [];

  override awake(): void {
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.owner.setRenderer(ToolSign, (toolSign, i) => {
      toolSign.icon = UIHelper.getItemURL('GameChineseFishing', this.tools[i]!.Icon);
    });
  }

  override destroy(): void {
    this.owner.count = 0;
  }

  /** The player has got tools from a gourd. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    this.tools.push(...tools);
    this.owner.count = this.tools.length;
  }
}
