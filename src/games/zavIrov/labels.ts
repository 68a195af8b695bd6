import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { interfaceClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { WindowMgr } from '#shell/window/WindowMgr';
import { currentLevel } from './attributes.ts';
import { VideoCoinWnd } from './shop/VideoCoinWnd.ts';
import { CoinLabelXX, ExpBarXX } from './ui/GameZavIrov.gen.ts';

/** Shows the player's coins. A tap opens a window where the player can watch a video to get more. */
export const ZavIrovCoinLabel = valueLabel(
  CoinLabelXX,
  EventNames.MVC_CASH_CHANGE,
  () => GameData.inst.xCoin,
  () => WindowMgr.Instance.openWindow(VideoCoinWnd),
);

/** Shows the name of the player's level and the progress to the next one. */
export class ZavIrovExpBar extends ExpBarXX {
  protected override onConstruct(): void {
    super.onConstruct();
    EventBus.On(EventNames.MVC_ZAVIROV_EXP_CHANGE, this, this.onExpChange);
    // The last experience from a battle may have raised the level, so update the bar when the player comes home.
    EventBus.On(EventNames.MVC_GO_HOME, this, this.onExpChange);
    interfaceClock.frameOnce(1, this, this.onExpChange);
  }

  /** The last level needs no experience, so its bar is always full. */
  override get filledShare(): number {
    return this.max > 0 ? super.filledShare : 1;
  }

  private onExpChange(): void {
    const level = currentLevel();
    for (const field of [this.m_nameTF, this.m_shadeTF]) field.text = level?.Name ?? '';
    this.max = level?.Exp ?? 0;
    this.value = GameData.inst.xPlayerExp;
  }
}
