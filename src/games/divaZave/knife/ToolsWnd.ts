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

  /** The player pays what the button shows: coins, or a video if the coins were not enough when it was drawn. */
  private buyUpgrade(): void {
    const { selectedTool, selectedToolLevel } = this;
    if (isDoublePress(selectedTool)) return;
    const showsVideo = this.view.m_video.selectedPage === 'video';
    if (showsVideo) {
      watchVideo(this, () => this.upgradeSelectedTool());
      return;
    }
    const price = selectedTool.levels[selectedToolLevel]!.NextCoin;
    GameData.inst.addCoinDivaZave(this.m_mapId, -price);
    this.upgradeSelectedTool();
  }

  private get selectedTool() {
    return tools[this.view.m_c1.selectedIndex]!;
  }

  private get selectedToolLevel(): number {
    return this.selectedTool.currentLevelOf(this.m_mapId);
  }

  private upgradeSelectedTool(): void {
    this.selectedTool.levelUp(this.m_mapId);
    SoundMgr.instance.playSound('DivaZave/upgrade');
    this.updateWin();
  }

  /** Shows the selected tool, its level and the price of the next level. */
  private updateWin(): void {
    const { view, selectedTool: tool, selectedToolLevel: level } = this;
    const currentLevel = tool.levels[level]!;
    const nextLevel = tool.levels[level + 1];
    const coins = GameData.inst.getCoinDivaZave(this.m_mapId);
    view.m_purse.text = String(coins);
    view.m_icon.icon = UIHelper.getItemURL(this.packageName, currentLevel.picture);
    view.m_infoTF.text = `${tool.caption}${currentLevel.effect}`;
    view.m_full.selectedPage = nextLevel ? 'no' : 'yes';
    view.m_upBtn.enabled = nextLevel !== undefined;
    view.m_levelTF.text = nextLevel ? `Lv:${level + 1}` : '满级';
    if (!nextLevel) return;

    const price = currentLevel.NextCoin;
    view.m_nextTF.text = String(nextLevel.effect);
    view.m_video.selectedPage = coins >= price ? 'coins' : 'video';
    view.m_coinTF.text = String(price);
  }
}
