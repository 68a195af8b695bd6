/*
 * Lists the fishing methods on two tabs, describes the selected one and sells its next level. The
 * current tab decides which method ID a row stands for, and the last described method is the one
 * that the study button acts on. Clicking a row leads to showInfo, which stores the ID and fills
 * the details; a purchase runs showInfo again and redraws the rows.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { BaseWindow } from '#shell/window/BaseWindow';
import { LAST_ORDINARY_METHOD_ID, SPECIAL_METHOD_ID } from '../methods.ts';
import { methodPictureUrl } from '../pictures.ts';
import { showComboSymbols } from '../showComboSymbols.ts';
import { MethodNumber, FishMethodsWnd as View } from '../ui/VaviVivo.gen.ts';
import { payCoins } from './payCoins.ts';
import { showCost } from './showCost.ts';

const LEARNT_COLOR = 0xffffff;
const NOT_LEARNT_COLOR = 0xffd23c;

/** The player learns and upgrades fishing methods here. */
export class FishMethodsWnd extends BaseWindow<View> {
  private tab: 'ordinary' | 'special' = 'ordinary';
  /**
   * Kept apart from the list's selection, because changing the tab clears that selection while the
   * description and the study button still belong to this method. It is 0 until a method has been
   * described.
   */
  private selectedMethodId = 0;

  constructor() {
    super(View, { isFullWindow: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_specialBtn, m_xyBtn: ordinaryButton, m_studyBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(ordinaryButton, () => this.showTab('ordinary'));
    this.addButton(m_specialBtn, () => this.showTab('special'));
    this.addButton(m_studyBtn, () => this.studySelectedMethod());
    m_list.setRenderer(MethodNumber, (item, i) => this.renderListItem(item, i));
    m_list.onClickRow = (_row, i) => this.showInfo(this.methodIdAt(i));
  }

  protected override onShow(): void {
    super.onShow();
    // This event is also sent when a video has given coins, for example in the window that
    // payCoins opens if the player has too few.
    EventBus.On(EventNames.MVC_GET_ROD, this, this.showCoinsAndPrice);
    // The tab is reset first, because methodIdAt depends on it: row 0 must mean method 1 here,
    // even if the special tab was open last time.
    this.showTab('ordinary');
    this.view.m_list.selectedIndex = 0;
    this.showInfo(this.methodIdAt(0));
  }

  private renderListItem(item: MethodNumber, i: number): void {
    const methodId = this.methodIdAt(i);
    item.text = `${i + 1}`;
    item.icon = methodPictureUrl({ ID: methodId });
    item.m_known.selectedPage = GameData.inst.getMethodsLevel(methodId) > 0 ? 'yes' : 'no';
  }

  private methodIdAt(i: number): number {
    // Ordinary IDs start at 1 and have no gaps, so row 4 is method 5. On the special tab, the row
    // index doesn't matter.
    return this.tab === 'special' ? SPECIAL_METHOD_ID : i + 1;
  }

  private showCoinsAndPrice(): void {
    const method = TableMgr.inst.sys_FishMethods.getData(this.selectedMethodId);
    this.view.m_coinLabel.text = String(GameData.inst.fishCoin);
    if (method) showCost(this.view, method.Coin);
  }

  /** Shows another list. The description of the last selected method stays. */
  private showTab(tab: 'ordinary' | 'special'): void {
    const { m_specialBtn, m_xyBtn: ordinaryButton, m_list } = this.view;
    const isSpecial = tab === 'special';
    // Must be set before the count below, because drawing the rows reads the tab through
    // methodIdAt.
    this.tab = tab;
    ordinaryButton.selected = !isSpecial;
    m_specialBtn.selected = isSpecial;
    // There is only one special method.
    m_list.count = isSpecial ? 1 : LAST_ORDINARY_METHOD_ID;
    // Clears the highlight, since the method still described may not be in this list.
    m_list.selectedIndex = -1;
  }

  /** Describes a method. The player can now learn or upgrade it. */
  private showInfo(methodId: number): void {
    const method = TableMgr.inst.sys_FishMethods.getData(methodId);
    // An unknown ID leaves the previous description and the previous selection in place together.
    if (!method) return;
    this.selectedMethodId = methodId;
    const { m_name, m_name1: description, m_level, m_zl: comboSymbols, m_studyBtn } = this.view;
    // Level 0 means that the method hasn't been learnt. It changes the level text, its colour and
    // the label of the study button.
    const level = GameData.inst.getMethodsLevel(methodId);
    const isLearnt = level > 0;
    m_name.text = method.Name;
    description.text = method.Desc;
    m_level.text = isLearnt ? `等级 ${level}` : '未学习';
    m_level.color = isLearnt ? LEARNT_COLOR : NOT_LEARNT_COLOR;
    m_studyBtn.text = isLearnt ? '升级' : '学习';
    showComboSymbols(comboSymbols, method.order);
    this.showCoinsAndPrice();
  }

  /** The player pays to learn the method or to raise its level. */
  private studySelectedMethod(): void {
    const method = TableMgr.inst.sys_FishMethods.getData(this.selectedMethodId);
    // The row is checked before payCoins, because that call takes the coins at once. If the player
    // can't pay, the level stays as it is.
    if (!method || !payCoins(method.Coin)) return;
    GameData.inst.upMethodsLevel(method.ID);
    SoundMgr.instance.playSound('VaviVivo/buy');
    // Shows the new level and the remaining coins, and turns the button from learning to upgrading
    // after the first purchase.
    this.showInfo(method.ID);
    // Setting the number of rows draws the list again, also if the number is the same.
    this.view.m_list.count = this.view.m_list.count;
    EventBus.Send(EventNames.MVC_Study_Method);
  }
}
