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
import { rolePictureUrl } from './pictures.ts';
import { Fishing } from './pond/Fishing.ts';
import { nextButtonToPress } from './pond/nextStep.ts';
import { PondFish } from './pond/PondFish.ts';
import { FightState } from './pond/states.ts';
import { pullPower } from './pullPower.ts';
import { FishingGameWnd as View } from './ui/VaviVivo.gen.ts';
import { ChangeRodWnd, ChangeRoleWnd } from './windows/ChangeWnd.ts';
import { FishCatchResultWnd } from './windows/FishCatchResultWnd.ts';
import { FishMethodsWnd } from './windows/FishMethodsWnd.ts';
import { FishNewMapWnd } from './windows/FishNewMapWnd.ts';
import { FishPauseWnd } from './windows/FishPauseWnd.ts';
import { FishRecordWnd } from './windows/FishRecordWnd.ts';
import { FishShopWnd } from './windows/FishShopWnd.ts';

/** Fish with a higher id don't swim in the pond. Players see them only on the hook. */
const MAX_POND_FISH_ID = 100;
const MAX_POWER_TEXT_LENGTH = 5;

/** Fishing at one pond. */
export class FishingGameWnd extends GameScreen<View, FishMap> {
  private fishing!: Fishing;
  /** Map to open after this window has closed, or 0. */
  private nextMapId = 0;

  constructor() {
    super(View, { closeDispose: true, isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui } = this.view;
    const { m_ganBtn: rodButton, m_czBtn: comboButton } = ui;
    const windows = WindowMgr.Instance;
    this.addButton(rodButton, () => this.fishing.pressRodButton());
    this.addButton(comboButton, () => this.fishing.comboPanel.open());
    this.addButton(ui.m_pauseBtn, () => windows.openWindow(FishPauseWnd));
    this.addButton(ui.m_shopBtn, () => windows.openWindow(FishShopWnd));
    this.addButton(ui.m_changeBtn, () => windows.openWindow(ChangeRodWnd));
    this.addButton(ui.m_roleBtn, () => windows.openWindow(ChangeRoleWnd));
    this.addButton(ui.m_methodsBtn, () => windows.openWindow(FishMethodsWnd));
    rodButton.addScript(new ButtonKey('J'));
    comboButton.addScript(new ButtonKey('K'));
  }

  protected override onShow(): void {
    super.onShow();
    playPondMusic();
    this.listenToEvents();
    if (this.uiOpenData) this.initGame(this.uiOpenData);
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_Study_Method, this, this.onStudyMethod);
    EventBus.On(EventNames.MVC_Change_Rod, this, this.setRod);
    EventBus.On(EventNames.MVC_Change_Role, this, this.changeRole);
    EventBus.On(EventNames.MVC_GET_ROD, this, this.setInfo);
    EventBus.On(EventNames.MVC_GET_ROLE, this, this.setInfo);
    EventBus.On(EventNames.MVC_Close_Result, this, this.onCloseResult);
    EventBus.On(EventNames.MVC_Change_Map, this, this.onChangeMap);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
  }

  /** Prepares the pond of this map with its fish, and the angler with the selected rod. */
  private initGame({ MapId, Fish: fishIds }: FishMap): void {
    const { view } = this;
    view.m_bg.m_mapIndex.selectedIndex = MapId;
    const fishRows = findFishRows(fishIds);
    this.fishing = view.addScript(new Fishing(view, fishRows, () => this.showResult()));
    this.addPondFish(fishRows);
    view.m_gameUI.m_hand.addScript(new PointingHand(() => this.buttonForPointingHand()));
    this.changeRole(GameData.inst.nowRole);
    this.setRod();
  }

  private addPondFish(fishRows: readonly Fish[]): void {
    const pondFishRows = fishRows.filter(({ ID }) => ID <= MAX_POND_FISH_ID);
    const isPaused = () => this.fishing.fightState === FightState.Combo;
    this.view.m_pond.addScript(new PondFish(pondFishRows, isPaused));
  }

  /** Returns the button for the pointing hand, or null while another window is in front. */
  private buttonForPointingHand(): DisplayObject | null {
    const isInFront = WindowMgr.Instance.openList.at(-1) === this;
    return isInFront ? nextButtonToPress(this.fishing, this.view.m_gameUI) : null;
  }

  protected override onHide(): void {
    super.onHide();
    if (this.nextMapId > 0) EventBus.Send(EventNames.MVC_Open_Map, [this.nextMapId]);
    this.nextMapId = 0;
  }

  override onReturn(): void {
    playPondMusic();
  }

  // ---- The player's equipment

  /** Shows the player's power, coins and record. The next pulls use the new power, too. */
  private setInfo(): void {
    const { m_power, m_coin, m_record } = this.view.m_gameUI.m_info;
    const power = pullPower();
    this.fishing.damagePerPull = power;
    m_power.text = formatFirstDigits(power);
    m_coin.text = String(GameData.inst.fishCoin);
    m_record.text = `${GameData.inst.maxWeight}斤`;
  }

  private setRod(): void {
    this.fishing.angler.setRod(GameData.inst.nowRod);
    this.setInfo();
  }

  /** Shows another angler. */
  private changeRole(roleId: number): void {
    const role = TableMgr.inst.sys_FishRole.getData(roleId);
    if (role) {
      this.fishing.angler.changeRole(role);
      this.view.m_gameUI.m_tug.m_who.icon = rolePictureUrl(role);
    }
    // Each angler adds to the player's power, which is part of the info.
    this.setInfo();
  }

  private onStudyMethod(): void {
    this.fishing.methodButtons.redrawButtons();
    this.setInfo();
  }

  // ---- After a catch

  private showResult(): void {
    const { lastCatch } = this.fishing;
    if (lastCatch) WindowMgr.Instance.openWindow(FishCatchResultWnd, lastCatch);
  }

  private onCloseResult(): void {
    const { lastCatch } = this.fishing;
    if (lastCatch?.isRecord) WindowMgr.Instance.openWindow(FishRecordWnd, lastCatch.fish);
    else this.checkNewMap();
    this.setInfo();
  }

  /** Announces a map when the player has just reached its recommended power, unless the player is already there. */
  private checkNewMap(): void {
    const power = Math.floor(this.fishing.damagePerPull);
    const mapsForPower = TableMgr.inst.sys_FishMap.getArr().filter(({ Power }) => Power === power);
    // Each map is announced only once. `pushMap` remembers this.
    const newMap = mapsForPower.find(({ ID }) => GameData.inst.pushMap(ID));
    if (newMap && newMap.ID !== this.uiOpenData?.ID) WindowMgr.Instance.openWindow(FishNewMapWnd, newMap);
  }

  private onChangeMap(mapId: number): void {
    this.nextMapId = mapId;
    this.close();
  }
}

/** `fishIds` is a list such as "1,2,3". */
function findFishRows(fishIds: string): Fish[] {
  return fishIds.split(',').flatMap((id) => TableMgr.inst.sys_Fish.getData(id) ?? []);
}

/** Keeps the first characters of a number, without a point at the end. */
function formatFirstDigits(value: number): string {
  return String(value).slice(0, MAX_POWER_TEXT_LENGTH).replace(/\.$/, '');
}
