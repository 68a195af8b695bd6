import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { onPress } from '#shell/controls/onPress';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { pictureOf, wornOfType } from './goods.ts';
import type { SchoolGameMode } from './kinds.ts';
import { SchoolGoodsType, TASK_GOODS_ID } from './kinds.ts';
import { SchoolGuide } from './SchoolGuide.ts';
import { SchoolScene } from './scene/SchoolScene.ts';
import { GameWnd } from './ui/GameSchool.gen.ts';
import { SchoolGoodsBoxWindow } from './windows/SchoolGoodsBoxWindow.ts';
import { SchoolModeWindow } from './windows/SchoolModeWindow.ts';
import { SchoolPauseWindow } from './windows/SchoolPauseWindow.ts';
import { SchoolReLifeWindow } from './windows/SchoolReLifeWindow.ts';
import { SchoolRoomListWindow } from './windows/SchoolRoomListWindow.ts';
import { SchoolTaskResultWindow } from './windows/SchoolTaskResultWindow.ts';
import { ShopWnd } from './windows/ShopWnd.ts';

/** A school at night: look for what is wrong in its rooms, or for what lies there among monsters. */
export class SchoolGameWnd extends GameScreen<GameWnd> {
  private scene: SchoolScene | null = null;

  constructor() {
    super(GameWnd);
  }

  protected override onConstruct(): void {
    const { m_gameUI } = this.view;
    const { m_joystick, m_pauseBtn, m_handBtn, m_bagBtn, m_shopBtn, m_taskBtn, m_backBtn, m_gunBtn } =
      m_gameUI;
    m_joystick.addScript(new SteeringJoystick());
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(SchoolPauseWindow));
    this.addButton(m_handBtn, () => this.useHand());
    this.addButton(m_bagBtn, () => this.openBag());
    this.addButton(m_shopBtn, () => WindowMgr.Instance.openWindow(ShopWnd));
    this.addButton(m_taskBtn, () => this.openRoomList(false));
    this.addButton(m_backBtn, () => this.openRoomList(true));
    onPress(
      m_gunBtn,
      'J',
      () => this.onGunDown(true),
      () => this.onGunDown(false),
    );
    m_handBtn.addScript(new ButtonKey('E'));
    m_gameUI.m_goal.addScript(new SchoolGuide(m_gameUI, () => this.scene));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('School/bgm');
    EventBus.On(EventNames.MVC_GAME_MODE, this, this.onGameMode);
    EventBus.On(EventNames.MVC_SUBMIT_TASK, this, this.onSubmitTask);
    EventBus.On(EventNames.MVC_RESULT_CLOSE, this, this.onResultClose);
    EventBus.On(EventNames.MVC_SHOOT, this, this.onShoot);
    EventBus.On(EventNames.MVC_PICK_GOODS, this, this.onPickGoods);
    EventBus.On(EventNames.MVC_EQUIP, this, this.showGun);
    EventBus.On(EventNames.MVC_MONSTER_ATK, this, (attack: number) => this.scene?.onMonsterAtk(attack));
    EventBus.On(EventNames.MVC_PLAYER_DEAD, this, this.onPlayerDead);
    EventBus.On(EventNames.MVC_RE_LIFE, this, (revived: boolean) => !revived && this.onResultClose());
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.scene = new SchoolScene(this.view);
    this.showGun(GameData.inst.SchoolGun);
  }

  protected override update(): void {
    this.scene?.update();
  }

  protected override onHide(): void {
    super.onHide();
    this.onGunDown(false);
    this.scene?.dispose();
    this.scene = null;
  }

  // ---- A run

  private onGameMode(mode: SchoolGameMode): void {
    this.scene?.begin(mode);
    if (this.scene?.m_gameData?.asksForGoods) this.openRoomList(false);
  }

  /** Each run is paid once. */
  private onSubmitTask(): void {
    const data = this.scene?.m_gameData;
    if (!data || data.isHandedIn) return;
    data.isHandedIn = true;
    WindowMgr.Instance.openWindow(SchoolTaskResultWindow, { data });
  }

  private onResultClose(): void {
    this.scene?.goHome();
  }

  private onPlayerDead(): void {
    if (!this.scene?.m_gameData?.isHandedIn) WindowMgr.Instance.openWindow(SchoolReLifeWindow);
  }

  private onPickGoods({ id }: Stack): void {
    const run = this.scene?.m_gameData;
    if (id === TASK_GOODS_ID && run) run.m_getTaskGoodsNum++;
  }

  // ---- Buttons

  private useHand(): void {
    const { scene } = this;
    if (!scene) return;
    const { reach, m_goodsDataNow: goods } = scene;
    if (reach === 'enter') scene.enterRoom();
    else if (reach === 'leave') scene.leaveRoom();
    else if (reach === 'start') WindowMgr.Instance.openWindow(SchoolModeWindow);
    else if (reach === 'search')
      WindowMgr.Instance.openWindow(SchoolGoodsBoxWindow, { type: 1, goods, inHome: false });
    else return;
    SoundMgr.instance.playSound(reach === 'search' ? 'School/find' : 'School/door');
  }

  private openBag(): void {
    WindowMgr.Instance.openWindow(SchoolGoodsBoxWindow, { type: 0, inHome: !this.scene?.m_gameData });
  }

  /** The task belongs to a run. */
  private openRoomList(over: boolean): void {
    const { m_gameData: data, m_inMapName: room = null } = this.scene ?? {};
    if (data) WindowMgr.Instance.openWindow(SchoolRoomListWindow, { data, room, over });
  }

  // ---- The gun

  /** A dress leaves the button as it is. */
  private showGun(id: number): void {
    const row = TableMgr.inst.sys_ShoolGoods.getData(id);
    const { m_gunBtn } = this.view.m_gameUI;
    if (row && row.Type !== SchoolGoodsType.Goods_Gun) return;
    m_gunBtn.visible = row !== undefined;
    m_gunBtn.icon = row ? pictureOf(row) : '';
  }

  /** A press fires at once, and then at the pace of the gun until it is let go. */
  private onGunDown(pressed: boolean): void {
    gameClock.clear(this, this.shootLoop);
    const gun = wornOfType(SchoolGoodsType.Goods_Gun);
    if (!pressed || !gun) return;
    this.shootLoop();
    gameClock.loop((gun.CD ?? 1) * 1000, this, this.shootLoop);
  }

  private shootLoop(): void {
    if (this.scene)
      EventBus.Send(EventNames.MVC_SHOOT, [GameData.inst.SchoolGun, this.scene.m_playerComp.scaleX]);
  }

  private onShoot(gun: number, facing: number): void {
    this.scene?.shoot(TableMgr.inst.sys_ShoolGoods.getData(gun)?.Atk ?? 0, facing);
  }
}
