import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Fish, FishMap } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { playPondMusic } from './music.ts';
import { rolePicture } from './pictures.ts';
import { Fishing } from './pond/Fishing.ts';
import { nextStep } from './pond/nextStep.ts';
import { Shoal } from './pond/Shoal.ts';
import { FightState } from './pond/states.ts';
import { pullingPower } from './power.ts';
import { FishingGameWnd as View } from './ui/VaviVivo.gen.ts';
import { ChangeRodWnd, ChangeRoleWnd } from './windows/ChangeWnd.ts';
import { FishCatchResultWnd } from './windows/FishCatchResultWnd.ts';
import { FishMethodsWnd } from './windows/FishMethodsWnd.ts';
import { FishNewMapWnd } from './windows/FishNewMapWnd.ts';
import { FishPauseWnd } from './windows/FishPauseWnd.ts';
import { FishRecordWnd } from './windows/FishRecordWnd.ts';
import { FishShopWnd } from './windows/FishShopWnd.ts';

/** Fish with a higher id are never seen in the water, only at the hook. */
const HIGHEST_IN_POND = 100;
const POWER_LETTERS = 5;

/** An evening at one pond. */
export class FishingGameWnd extends GameScreen<View, FishMap> {
  private fishing!: Fishing;
  /** Where the player goes on to when this window has closed. */
  private nextMap = 0;

  constructor() {
    super(View, { closeDispose: true, isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI } = this.view;
    const { m_ganBtn, m_czBtn, m_pauseBtn, m_shopBtn, m_changeBtn, m_roleBtn, m_methodsBtn } = m_gameUI;
    const windows = WindowMgr.Instance;
    this.addButton(m_ganBtn, () => this.fishing.press());
    this.addButton(m_czBtn, () => this.fishing.combo.open());
    this.addButton(m_pauseBtn, () => windows.openWindow(FishPauseWnd));
    this.addButton(m_shopBtn, () => windows.openWindow(FishShopWnd));
    this.addButton(m_changeBtn, () => windows.openWindow(ChangeRodWnd));
    this.addButton(m_roleBtn, () => windows.openWindow(ChangeRoleWnd));
    this.addButton(m_methodsBtn, () => windows.openWindow(FishMethodsWnd));
    m_ganBtn.addScript(new ButtonKey('J'));
    m_czBtn.addScript(new ButtonKey('K'));
  }

  protected override onShow(): void {
    super.onShow();
    playPondMusic();
    EventBus.On(EventNames.MVC_Study_Method, this, this.onStudyMethod);
    EventBus.On(EventNames.MVC_Change_Rod, this, this.setRod);
    EventBus.On(EventNames.MVC_GET_ROD, this, this.setInfo);
    EventBus.On(EventNames.MVC_GET_ROLE, this, this.setInfo);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_Change_Role, this, this.changeRole);
    EventBus.On(EventNames.MVC_Change_Map, this, this.onChangeMap);
    EventBus.On(EventNames.MVC_Close_Result, this, this.onCloseResult);
    if (this.uiOpenData) this.initGame(this.uiOpenData);
  }

  private initGame({ MapId, Fish }: FishMap): void {
    const { view } = this;
    const kinds = fishOf(Fish);
    view.m_bg.m_mapIndex.selectedIndex = MapId;
    this.fishing = view.addScript(new Fishing(view, kinds, () => this.showResult()));
    const seen = kinds.filter(({ ID }) => ID <= HIGHEST_IN_POND);
    view.m_pond.addScript(new Shoal(seen, () => this.fishing.fightState === FightState.Combo));
    view.m_gameUI.m_hand.addScript(new PointingHand(() => this.nextForNewcomer()));
    this.changeRole(GameData.inst.nowRole);
    this.setRod();
  }

  /** Whoever reads a pop-up is not to press what lies beneath it. */
  private nextForNewcomer(): DisplayObject | null {
    const isInFront = WindowMgr.Instance.openList.at(-1) === this;
    return isInFront ? nextStep(this.fishing, this.view.m_gameUI) : null;
  }

  protected override onHide(): void {
    super.onHide();
    if (this.nextMap > 0) EventBus.Send(EventNames.MVC_Open_Map, [this.nextMap]);
    this.nextMap = 0;
  }

  override onReturn(): void {
    playPondMusic();
  }

  // ---- What the player has

  private setInfo(): void {
    const { m_power, m_coin, m_record } = this.view.m_gameUI.m_info;
    const power = pullingPower();
    this.fishing.power = power;
    m_power.text = String(power).slice(0, POWER_LETTERS).replace(/\.$/, '');
    m_coin.text = String(GameData.inst.fishCoin);
    m_record.text = `${GameData.inst.maxWeight}斤`;
  }

  private setRod(): void {
    this.fishing.angler.setRod(GameData.inst.nowRod);
    this.setInfo();
  }

  private changeRole(id: number): void {
    const role = TableMgr.inst.sys_FishRole.getData(id);
    if (role) {
      this.fishing.angler.changeRole(role);
      this.view.m_gameUI.m_tug.m_who.icon = rolePicture(role);
    }
    this.setInfo();
  }

  private onStudyMethod(): void {
    this.fishing.methods.redraw();
    this.setInfo();
  }

  // ---- After a catch

  private showResult(): void {
    const { caught } = this.fishing;
    if (caught) WindowMgr.Instance.openWindow(FishCatchResultWnd, caught);
  }

  private onCloseResult(): void {
    const { caught } = this.fishing;
    if (caught?.isRecord) WindowMgr.Instance.openWindow(FishRecordWnd, caught.fish);
    else this.checkNewMap();
    this.setInfo();
  }

  /** Tells of a map when the player's power has just come to it, but not of the one where he is. */
  private checkNewMap(): void {
    const power = Math.floor(this.fishing.power);
    const maps = TableMgr.inst.sys_FishMap.getArr();
    const reached = maps.find(({ ID, Power }) => Power === power && GameData.inst.pushMap(ID));
    if (reached && reached.ID !== this.uiOpenData?.ID) WindowMgr.Instance.openWindow(FishNewMapWnd, reached);
  }

  private onChangeMap(id: number): void {
    this.nextMap = id;
    this.close();
  }
}

/** "1,2,3" */
function fishOf(ids: string): Fish[] {
  return ids.split(',').flatMap((id) => TableMgr.inst.sys_Fish.getData(id) ?? []);
}
