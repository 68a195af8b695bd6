import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { UIHelper } from '#shell/UIHelper';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { ToolsWnd as View } from '../ui/GameDivaZave.gen.ts';
import { tools } from './tools.ts';

/** Upgrades for the knife, rod and hook of one sea, for coins or a video. */
export class ToolsWnd extends PopUp<View, { readonly mapId: number }> {
  private m_mapId = 0;

  constructor() {
    // The window is kept, so that it opens with the tool that was selected last.
    super(View, { closeDispose: false });
  }

  protected override onConstruct(): void {
    const { view } = this;
    view.m_c1.onChange(this, this.updateWin);
    this.setCloseButton(view.m_btnClose);
    this.addButton(view.m_upBtn, () => this.buyUpgrade());
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.updateWin();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private buyUpgrade(): void {
    if (isDoublePress(this.tool)) return;
    if (this.view.m_video.selectedPage === 'video') {
      watchVideo(this, () => this.upgrade());
      return;
    }
    GameData.inst.addCoinDivaZave(this.m_mapId, -this.tool.levels[this.level]!.NextCoin);
    this.upgrade();
  }

  private get tool() {
    return tools[this.view.m_c1.selectedIndex]!;
  }

  private get level(): number {
    return this.tool.currentLevelOf(this.m_mapId);
  }

  private upgrade(): void {
    this.tool.levelUp(this.m_mapId);
    SoundMgr.instance.playSound('DivaZave/upgrade');
    this.updateWin();
  }

  /** Shows the selected tool, its level and the price of the next level. */
  private updateWin(): void {
    const { view, tool, level } = this;
    const current = tool.levels[level]!;
    const next = tool.levels[level + 1];
    const coins = GameData.inst.getCoinDivaZave(this.m_mapId);
    view.m_purse.text = String(coins);
    view.m_icon.icon = UIHelper.getItemURL(this.packageName, current.picture);
    view.m_infoTF.text = `${tool.caption}${current.effect}`;
    view.m_full.selectedPage = next ? 'no' : 'yes';
    view.m_upBtn.enabled = next !== undefined;
    view.m_levelTF.text = next ? `Lv:${level + 1}` : '满级';
    if (!next) return;
    view.m_nextTF.text = String(next.effect);
    view.m_video.selectedPage = coins >= current.NextCoin ? 'coins' : 'video';
    view.m_coinTF.text = String(current.NextCoin);
  }
}
