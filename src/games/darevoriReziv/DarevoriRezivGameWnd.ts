/*
 * Connects the controls and windows of the game to a scene that holds the fort or a level. The
 * controls are set up in onConstruct, but each onShow creates a new scene and onHide disposes of
 * it, so callbacks look up the current scene when they run. Fight buttons send events instead of
 * calling the scene. A building event decides what the hand button opens, and a later event starts
 * the chosen level, whose callbacks open the result windows.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevelWnd, UiWorldWp } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { onPress } from '#shell/controls/onPress';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { flyReward } from '#shell/effects/flyReward';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { setUpBagList } from './bagList.ts';
import { GoalGuide } from './GoalGuide.ts';
import { COINS_ID, equip, goodsPictureUrl, pictureUrl } from './goods.ts';
import { HealButton } from './HealButton.ts';
import { UwBuilding, UwButtonKind } from './kinds.ts';
import { Scene } from './scene/Scene.ts';
import { StartWnd } from './ui/GameDarevoriReziv.gen.ts';
import { BagWnd } from './windows/BagWnd.ts';
import { LevelWnd } from './windows/LevelWnd.ts';
import { UwPauseWnd } from './windows/UwPauseWnd.ts';
import { UwReviveWnd } from './windows/UwReviveWnd.ts';
import { UwRewardWnd } from './windows/UwRewardWnd.ts';
import { UwShopWnd } from './windows/UwShopWnd.ts';

const sendButtonPress = (kind: UwButtonKind) => EventBus.Send(EventNames.MVC_UIWORD_EVENT, [kind]);

/**
 * The attack button's icon is not touched here; setBag refreshes it when a bag or equipment event
 * arrives.
 */
function useItem(row: UiWorldWp): void {
  console.log('使用：', row);
  equip(row);
}

/** The main window: the fort with its shop and gate, and the levels, where monsters attack in waves. */
export class DarevoriRezivGameWnd extends GameScreen<StartWnd> {
  /**
   * Set in onShow and null again after onHide, so code that can run outside a visit has to allow
   * for null.
   */
  private scene: Scene | null = null;
  /**
   * Assigned in setUpFightControls, so nothing may use it before onConstruct has run.
   */
  private healButton!: HealButton;

  constructor() {
    super(StartWnd);
  }

  protected override onConstruct(): void {
    const { m_gameUI } = this.view;
    setUpPlatformButtons(this.view);
    this.setUpFightControls();
    this.setUpOtherButtons();
    setUpBagList(m_gameUI.m_bagList, useItem);
    // The guide gets a function instead of the scene, because no scene exists yet and every onShow
    // creates another one.
    m_gameUI.m_goal.addScript(new GoalGuide(m_gameUI, () => this.scene));
    PlatMgr.AdSdk.showLoopBanner();
  }

  private setUpFightControls(): void {
    const { m_ctrl, m_atkBtn, m_jumpBtn, m_rollBtn, m_hpBtn } = this.view.m_gameUI;
    m_ctrl.addScript(new TouchJoystick(SIDEWAYS_KEYS));
    attackWhileHeld(m_atkBtn, 'J', () => sendButtonPress(UwButtonKind.BtnAtk));
    onPress(m_jumpBtn, 'K', () => sendButtonPress(UwButtonKind.BtnJump));
    onPress(m_rollBtn, 'L', () => sendButtonPress(UwButtonKind.BtnRoll));
    // Kept in a field, because changes of place and hiding the window have to end its cooldown
    // from outside.
    this.healButton = m_hpBtn.addScript(new HealButton(() => sendButtonPress(UwButtonKind.BtnHp)));
  }

  private setUpOtherButtons(): void {
    const { m_handBtn, m_bagBtn, m_pauseBtn } = this.view.m_gameUI;
    this.addButton(m_handBtn, () => this.enterBuilding());
    this.addButton(m_bagBtn, () => WindowMgr.Instance.openWindow(BagWnd));
    this.addButton(m_pauseBtn, () => this.pause());
    m_handBtn.addScript(new ButtonKey('E'));
    m_bagBtn.addScript(new ButtonKey('B'));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_UIWORD_BUILDING_EVENT, this, this.onBuildingEvent);
    EventBus.On(EventNames.MVC_UIWORD_ENTER_LEVEL, this, this.enterLevel);
    EventBus.On(EventNames.MVC_UIWORD_BAG_CHANGE, this, this.setBag);
    EventBus.On(EventNames.MVC_UIWORD_WEAR_EQUIP, this, this.setBag);
    EventBus.On(EventNames.MVC_UIWORD_PAUSE_BACK, this, this.onPauseBack);
    this.scene = new Scene(this.view);
    // The listeners above react only to later changes, so the list and the weapon icon are filled
    // once here.
    this.setBag();
  }

  protected override update(): void {
    this.scene?.update();
  }

  protected override onHide(): void {
    super.onHide();
    this.healButton.endCooldown();
    this.scene?.dispose();
    // Without this, update and the guide would go on using a disposed scene.
    this.scene = null;
  }

  // ---- Buildings and levels

  private onBuildingEvent(name: UwBuilding | null): void {
    // The name is stored in the button's data, where enterBuilding reads it. Null hides the button
    // and leaves the page of m_building as it was.
    const { m_handBtn, m_building } = this.view.m_gameUI;
    m_handBtn.visible = name !== null;
    m_handBtn.data = name;
    if (name) m_building.selectedPage = name;
  }

  private enterBuilding(): void {
    // With null stored, neither case matches and a press opens nothing.
    const { data } = this.view.m_gameUI.m_handBtn;
    if (data === UwBuilding.Shop) WindowMgr.Instance.openWindow(UwShopWnd);
    else if (data === UwBuilding.Level) WindowMgr.Instance.openWindow(LevelWnd);
  }

  /** Replaces the fort by a level. Its result windows lead back to the fort. */
  private enterLevel(level: UiWorldLevelWnd): void {
    // A cooldown that began in the fort must not carry over into the level.
    this.healButton.endCooldown();
    this.scene?.enterLevel(level, {
      onPickUp: (id, drop) => this.showPickUp(id, drop),
      // The result windows don't know the level, so its ID is handed to the window that openWindow
      // returns.
      onWin: (rewards) => WindowMgr.Instance.openWindow(UwRewardWnd, rewards).showLevelPicture(level.ID),
      onLose: (byBoss) => WindowMgr.Instance.openWindow(UwReviveWnd).showLevelPicture(level.ID, byBoss),
    });
  }

  private showPickUp(goodsId: number, drop: DisplayObject): void {
    const { m_coin, m_bagBtn } = this.view.m_gameUI;
    // Coins fly to the coin display, all other goods to the bag button.
    flyReward(this.view, goodsPictureUrl(goodsId), drop, goodsId === COINS_ID ? m_coin : m_bagBtn);
  }

  /** Opens the pause window, unless a result window is about to open. */
  private pause(): void {
    // In the fort there is no battle: isOver is then undefined, so the window still opens, but
    // without the level texts.
    const battle = this.scene?.battle;
    if (battle?.isOver) return;
    const window = WindowMgr.Instance.openWindow(UwPauseWnd);
    if (battle) window.showLevelTexts();
  }

  /** Leaves a level for the fort, or the fort for the launcher. */
  private onPauseBack(): void {
    // Whether a battle exists tells a level from the fort. In a level, the window stays open and
    // the same scene returns to the fort; otherwise the window itself closes.
    if (this.scene?.battle) {
      this.healButton.endCooldown();
      this.scene.goHome();
    } else {
      EventBus.Send(EventNames.MVC_GO_HOME);
      this.close();
    }
  }

  // ---- The bag

  private setBag(): void {
    const { m_bagList, m_atkBtn } = this.view.m_gameUI;
    const weapon = TableMgr.inst.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon);
    m_bagList.count = GameData.inst.getUIWordBag().length;
    // If the table has no row for the saved weapon, the button shows the picture 'wp1'.
    m_atkBtn.icon = pictureUrl(weapon?.Res ?? 'wp1');
  }
}
