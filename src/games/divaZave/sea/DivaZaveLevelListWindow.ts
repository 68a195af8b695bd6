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

enum Boost {
  Rod,
  Hook,
  Ball,
}

/** Levels that a rod or a hook gets more, as far as there are any. */
const LEVELS_MORE = 2;
/** Room for each offer, so that few stand in the middle. */
const ITEM_PX = 264;

interface OpenData {
  readonly mapId: number;
  /** Starts the dive, with whatever was taken. */
  readonly handler: Handler;
}

/** Better tackle for the coming dive, each for a video. When it closes, the dive begins. */
export class DivaZaveLevelListWindow extends PopUp<ToosVideoWnd, OpenData> {
  /** What was taken, by its kind: rod levels, hook levels, the ball. */
  private taken: [rod: number, hook: number, ball: number] = [0, 0, 0];
  private offers: Boost[] = [];

  constructor() {
    super(ToosVideoWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_btnClose);
    this.view.m_btnClose.addScript(new ButtonKey('J'));
    this.view.m_list.setRenderer(VideoToolItem, (item, i) => this.renderBoostItem(item, this.offers[i]!));
  }

  protected override onShow(): void {
    super.onShow();
    this.taken = [0, 0, 0];
    const canRise = { [Boost.Rod]: this.rise(Boost.Rod) > 0, [Boost.Hook]: this.rise(Boost.Hook) > 0 };
    this.offers = [Boost.Rod, Boost.Hook, Boost.Ball].filter((kind) => kind === Boost.Ball || canRise[kind]);
    this.view.m_list.width = this.offers.length * ITEM_PX;
    this.view.m_list.count = this.offers.length;
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.Send(EventNames.MVC_FISH_VIDEO_PROPERTY, this.taken);
    this.uiOpenData?.handler.run();
  }

  /** The level that a tool has now. */
  private levelOf(kind: Boost.Rod | Boost.Hook): number {
    const map = this.uiOpenData!.mapId;
    return kind === Boost.Rod ? rodLevel(map) : hookLevel(map);
  }

  private tableOf(kind: Boost.Rod | Boost.Hook) {
    return kind === Boost.Rod ? DivaZaveRodLevels : DivaZaveHookLevels;
  }

  /** How many levels it gets more. */
  private rise(kind: Boost): number {
    if (kind === Boost.Ball) return 1;
    return Math.min(LEVELS_MORE, this.tableOf(kind).length - 1 - this.levelOf(kind));
  }

  private renderBoostItem(item: VideoToolItem, kind: Boost): void {
    item.m_c1.selectedIndex = kind;
    item.m_levelTF.visible = kind !== Boost.Ball;
    if (kind !== Boost.Ball) {
      const level = this.levelOf(kind) + this.rise(kind);
      item.m_levelTF.text = `等级：${level + 1}`;
      item.icon = UIHelper.getItemURL(this.packageName, this.tableOf(kind)[level]!.res);
    }
    item.m_videoBtn.enabled = true;
    item.m_videoBtn.text = '获取';
    this.addVideoButton(item.m_videoBtn, () => this.take(item, kind));
  }

  private take(item: VideoToolItem, kind: Boost): void {
    this.taken[kind] = this.rise(kind);
    item.m_videoBtn.text = '已获取';
    item.m_videoBtn.enabled = false;
    if (this.offers.every((offer) => this.taken[offer] > 0)) this.close();
  }
}
