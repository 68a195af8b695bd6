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
  private isSpecialTab = false;
  private selectedId = 0;

  constructor() {
    super(View, { isFullWindow: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_specialBtn, m_xyBtn, m_studyBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_xyBtn, () => this.showTab(false));
    this.addButton(m_specialBtn, () => this.showTab(true));
    this.addButton(m_studyBtn, () => this.studySelectedMethod());
    m_list.setRenderer(MethodNumber, (item, i) => {
      const id = this.methodIdAt(i);
      item.text = `${i + 1}`;
      item.icon = methodPictureUrl({ ID: id });
      item.m_known.selectedIndex = GameData.inst.getMethodsLevel(id) > 0 ? 1 : 0;
    });
    m_list.onClickRow = (_row, i) => this.showInfo(this.methodIdAt(i));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GET_ROD, this, this.showCoinsAndPrice);
    this.showTab(false);
    this.view.m_list.selectedIndex = 0;
    this.showInfo(1);
  }

  private methodIdAt(i: number): number {
    return this.isSpecialTab ? SPECIAL_METHOD_ID : i + 1;
  }

  private showCoinsAndPrice(): void {
    const method = TableMgr.inst.sys_FishMethods.getData(this.selectedId);
    this.view.m_coinLabel.text = String(GameData.inst.fishCoin);
    if (method) showCost(this.view, method.Coin);
  }

  /** Shows another list. The description of the last selected method stays. */
  private showTab(isSpecial: boolean): void {
    this.isSpecialTab = isSpecial;
    this.view.m_xyBtn.selected = !isSpecial;
    this.view.m_specialBtn.selected = isSpecial;
    this.view.m_list.count = isSpecial ? 1 : LAST_ORDINARY_METHOD_ID;
    this.view.m_list.selectedIndex = -1;
  }

  private showInfo(id: number): void {
    const method = TableMgr.inst.sys_FishMethods.getData(id);
    if (!method) return;
    this.selectedId = id;
    const { m_name, m_name1, m_level, m_zl, m_studyBtn } = this.view;
    const level = GameData.inst.getMethodsLevel(id);
    m_name.text = method.Name;
    m_name1.text = method.Desc;
    m_level.text = level > 0 ? `等级 ${level}` : '未学习';
    m_level.color = level > 0 ? LEARNT_COLOR : NOT_LEARNT_COLOR;
    m_studyBtn.text = level > 0 ? '升级' : '学习';
    showComboSymbols(m_zl, method.order);
    this.showCoinsAndPrice();
  }

  private studySelectedMethod(): void {
    const method = TableMgr.inst.sys_FishMethods.getData(this.selectedId);
    if (!method || !payCoins(method.Coin)) return;
    GameData.inst.upMethodsLevel(method.ID);
    SoundMgr.instance.playSound('VaviVivo/buy');
    this.showInfo(method.ID);
    this.view.m_list.count = this.view.m_list.count;
    EventBus.Send(EventNames.MVC_Study_Method);
  }
}
