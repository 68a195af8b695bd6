import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Handler } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { DivaZaveHookLevels } from '../data/DivaZaveHookLevels.ts';
import { DivaZaveRodLevels } from '../data/DivaZaveRodLevels.ts';
import { hookLevel, rodLevel } from '../toolLevels.ts';
import { ToosVideoWnd, VideoToolItem } from '../ui/GameDivaZave.gen.ts';

/** What a video can improve for one dive. */
enum Boost {
  Rod,
  Hook,
  Ball,
}

/** Extra levels of a rod or hook for one dive. Near the last level there are fewer. */
const MAX_BONUS_LEVELS = 2;
/** Width of one offer. The list is exactly as wide as its offers, so that they are centred. */
const BOOST_OFFER_WIDTH_PX = 264;

interface OpenData {
  readonly mapId: number;
  /** Starts the dive. */
  readonly handler: Handler;
}

/** Offers better tackle for the next dive, each for a video. The dive starts when the window closes. */
export class DivaZaveLevelListWindow extends PopUp<ToosVideoWnd, OpenData> {
  /** What the player has got from videos for the next dive. The lightning ball has no levels, so it counts as 1. */
  private takenExtraLevels: [rod: number, hook: number, ball: number] = [0, 0, 0];
  private offeredBoosts: Boost[] = [];

  constructor() {
    super(ToosVideoWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_btnClose);
    this.view.m_btnClose.addScript(new ButtonKey('J'));
    this.view.m_list.setRenderer(VideoToolItem, (item, i) =>
      this.renderBoostItem(item, this.offeredBoosts[i]!),
    );
  }

  /** A rod or hook at its last level can't get extra levels, so no boost is offered for it. */
  protected override onShow(): void {
    super.onShow();
    this.takenExtraLevels = [0, 0, 0];
    const allBoosts = [Boost.Rod, Boost.Hook, Boost.Ball];
    this.offeredBoosts = allBoosts.filter((boost) => this.extraLevelsFromVideo(boost) > 0);
    this.view.m_list.width = this.offeredBoosts.length * BOOST_OFFER_WIDTH_PX;
    this.view.m_list.count = this.offeredBoosts.length;
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.Send(EventNames.MVC_FISH_VIDEO_PROPERTY, this.takenExtraLevels);
    this.uiOpenData?.handler.run();
  }

  /** Current level of the player's rod or hook. */
  private currentLevelOf(tool: Boost.Rod | Boost.Hook): number {
    const { mapId } = this.uiOpenData!;
    return tool === Boost.Rod ? rodLevel(mapId) : hookLevel(mapId);
  }

  private levelTableOf(tool: Boost.Rod | Boost.Hook) {
    return tool === Boost.Rod ? DivaZaveRodLevels : DivaZaveHookLevels;
  }

  /** Returns the extra levels from a video, or 1 for the lightning ball. */
  private extraLevelsFromVideo(boost: Boost): number {
    if (boost === Boost.Ball) return 1;
    const lastLevel = this.levelTableOf(boost).length - 1;
    return Math.min(MAX_BONUS_LEVELS, lastLevel - this.currentLevelOf(boost));
  }

  /** Shows the level that the player would have after the video. The lightning ball has no levels. */
  private renderBoostItem(item: VideoToolItem, boost: Boost): void {
    item.m_c1.selectedIndex = boost;
    const hasLevels = boost !== Boost.Ball;
    item.m_levelTF.visible = hasLevels;
    if (hasLevels) this.showBoostedLevel(item, boost);
    item.m_videoBtn.enabled = true;
    item.m_videoBtn.text = '获取';
    this.addVideoButton(item.m_videoBtn, () => this.takeBoost(item, boost));
  }

  private showBoostedLevel(item: VideoToolItem, tool: Boost.Rod | Boost.Hook): void {
    const level = this.currentLevelOf(tool) + this.extraLevelsFromVideo(tool);
    item.m_levelTF.text = `等级：${level + 1}`;
    item.icon = UIHelper.getItemURL(this.packageName, this.levelTableOf(tool)[level]!.res);
  }

  /** The window closes when the player has taken all boosts. */
  private takeBoost(item: VideoToolItem, boost: Boost): void {
    this.takenExtraLevels[boost] = this.extraLevelsFromVideo(boost);
    item.m_videoBtn.text = '已获取';
    item.m_videoBtn.enabled = false;
    const hasTakenAll = this.offeredBoosts.every((offered) => this.takenExtraLevels[offered] > 0);
    if (hasTakenAll) this.close();
  }
}
