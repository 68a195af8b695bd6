import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import type { OreData } from '../places.ts';
import { showStack } from '../showTool.ts';
import { OreResultWnd, ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import type { Account } from './account.ts';
import { book, doubled, note, settleUp } from './account.ts';

/** Counts what somebody has dug out, and takes him home with it. */
export class HjmwOreResultWindow extends PopUp<OreResultWnd, OreData> {
  private account: Account = { kept: [], coins: 0 };

  constructor() {
    super(OreResultWnd);
  }

  protected override onConstruct(): void {
    const { m_list, m_videoBtn, m_okBtn, m_result } = this.view;
    m_list.setRenderer(ToolBtn, (row, i) => showStack(row, this.account.kept[i]));
    this.show(settleUp(GameData.inst.HjmMiningBag, this.uiOpenData!.mapId));
    // Nobody watches a video for twice nothing.
    if (GameData.inst.HjmMiningBag.length === 0) m_result.selectedPage = 'doubled';
    this.addVideoButton(m_videoBtn, () => {
      m_result.selectedPage = 'doubled';
      this.show(doubled(this.account));
    });
    this.addButton(m_okBtn, () => this.collect());
  }

  private show(account: Account): void {
    this.account = account;
    note(account);
    this.view.m_list.count = account.kept.length;
    this.view.m_coinTF.text = `${account.coins}`;
  }

  private collect(): void {
    book();
    this.dismiss(EventNames.MVC_HjmwORE_END_MINING);
  }
}
