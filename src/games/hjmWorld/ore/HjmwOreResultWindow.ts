import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import type { MineScreenData } from '../screens.ts';
import { showItemStack } from '../showItem.ts';
import { OreResultWnd, ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import type { MiningReward } from './miningReward.ts';
import { calculateReward, collectSavedReward, doubleReward, saveReward } from './miningReward.ts';

/** Shows what the player brings home from a mine. A video doubles it. */
export class HjmwOreResultWindow extends PopUp<OreResultWnd, MineScreenData> {
  private reward: MiningReward = { keptOres: [], coins: 0 };

  constructor() {
    super(OreResultWnd);
  }

  protected override onConstruct(): void {
    const { m_list, m_videoBtn, m_okBtn, m_result } = this.view;
    const { HjmMiningBag: minedOres } = GameData.inst;
    m_list.setRenderer(ToolBtn, (row, i) => showItemStack(row, this.reward.keptOres[i]));
    this.setReward(calculateReward(minedOres, this.uiOpenData!.mapId));
    // The page `doubled` has no video button. Without ore, there is nothing to double.
    if (minedOres.length === 0) m_result.selectedPage = 'doubled';
    this.addVideoButton(m_videoBtn, () => {
      m_result.selectedPage = 'doubled';
      this.setReward(doubleReward(this.reward));
    });
    this.addButton(m_okBtn, () => this.collectReward());
  }

  /** Shows the reward. Also saves it, in case the page is closed before the player collects it. */
  private setReward(reward: MiningReward): void {
    this.reward = reward;
    saveReward(reward);
    this.view.m_list.count = reward.keptOres.length;
    this.view.m_coinTF.text = `${reward.coins}`;
  }

  private collectReward(): void {
    collectSavedReward();
    this.dismiss(EventNames.MVC_HjmwORE_END_MINING);
  }
}
