/*
 * Connects the controls, windows and events of the school game to one SchoolScene. The controls
 * are wired in onConstruct, while each showing creates a new scene and hiding disposes of it, so
 * the handlers allow for a scene that is null. A scene without a run means that the player is at
 * home. Buttons mostly open other windows, and choices such as the game mode or handing in the
 * task arrive as events.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Stack } from '#savedata/stacks';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { blockTouchedSpot } from '#shell/window/blockTouchedSpot';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GunButton } from './GunButton.ts';
import type { SchoolGameMode } from './kinds.ts';
import { SchoolGuide } from './SchoolGuide.ts';
import type { DiaryPageCount, SchoolRun } from './scene/SchoolRun.ts';
import { SchoolScene } from './scene/SchoolScene.ts';
import type { GameUI } from './ui/GameSchool.gen.ts';
import { GameWnd } from './ui/GameSchool.gen.ts';
import { BagSidePanel, SchoolGoodsBoxWindow } from './windows/SchoolGoodsBoxWindow.ts';
import { SchoolModeWindow } from './windows/SchoolModeWindow.ts';
import { SchoolPauseWindow } from './windows/SchoolPauseWindow.ts';
import { SchoolReLifeWindow } from './windows/SchoolReLifeWindow.ts';
import { SchoolRoomListWindow } from './windows/SchoolRoomListWindow.ts';
import { SchoolTaskResultWindow } from './windows/SchoolTaskResultWindow.ts';
import { ShopWnd } from './windows/ShopWnd.ts';

/** The player explores a school at night: they mark its anomalies, or search for diary pages among monsters. */
export class SchoolGameWnd extends GameScreen<GameWnd> {
  private scene: SchoolScene | null = null;
  private gunButton!: GunButton;
  private guide!: SchoolGuide;

  constructor() {
    super(GameWnd);
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui } = this.view;
    // A function rather than a value, because the gun asks for the direction at each shot and the
    // scene changes with every showing. Without a scene the direction is 1.
    const getPlayerFacing = () => this.scene?.player.scaleX ?? 1;
    ui.m_joystick.addScript(new SteeringJoystick(SIDEWAYS_KEYS));
    this.setUpButtons(ui);
    this.gunButton = ui.m_gunBtn.addScript(new GunButton(getPlayerFacing));
    this.guide = ui.m_goal.addScript(new SchoolGuide(ui, () => this.scene));
  }

  private setUpButtons(ui: GameUI): void {
    this.addButton(ui.m_pauseBtn, () => this.pause());
    this.addButton(ui.m_handBtn, () => this.useHand());
    this.addButton(ui.m_bagBtn, () => this.openBag());
    this.addButton(ui.m_shopBtn, () => WindowMgr.Instance.openWindow(ShopWnd));
    // This button and the next one open the same list, but only the back button allows handing in.
    this.addButton(ui.m_taskBtn, () => this.openRoomList({ canHandIn: false }));
    this.addButton(ui.m_backBtn, () => this.openRoomList({ canHandIn: true }));
    ui.m_handBtn.addScript(new ButtonKey('E'));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('School/bgm');
    EventBus.On(EventNames.MVC_GAME_MODE, this, this.onGameMode);
    EventBus.On(EventNames.MVC_SUBMIT_TASK, this, this.onSubmitTask);
    EventBus.On(EventNames.MVC_PLAYER_DEAD, this, this.onPlayerDead);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.scene = new SchoolScene(this.view);
  }

  protected override update(): void {
    this.scene?.update();
  }

  protected override onHide(): void {
    super.onHide();
    // The loop that a held gun button starts on the game clock runs until it is cleared, so it
    // must be stopped in case the window is hidden in mid-press.
    this.gunButton.stopShooting();
    this.scene?.dispose();
    // From here on, update and the handlers find no scene and do nothing with the disposed one.
    this.scene = null;
  }

  // ---- Events of a run

  private onGameMode(mode: SchoolGameMode): void {
    // The run has to start first, because the check for a diary task below reads it from the
    // scene.
    this.scene?.startRun(mode);
    this.guide.refresh();
    if (this.scene?.run?.hasDiaryTask) this.openRoomList({ canHandIn: false });
  }

  /** Opens the result window, which pays the reward. Each run is paid only once. */
  private onSubmitTask(): void {
    const run = this.scene?.run;
    if (!run || run.isHandedIn) return;
    // Set before the window opens, so a repeated event stops at the check above. It also keeps
    // onPlayerDead from offering a revival after the task is handed in.
    run.isHandedIn = true;
    const result = { data: run, model: run.mode, ...diaryPageCountOf(run) };
    WindowMgr.Instance.openWindow(SchoolTaskResultWindow, result);
  }

  private onPlayerDead(): void {
    if (!this.scene?.run?.isHandedIn) WindowMgr.Instance.openWindow(SchoolReLifeWindow);
  }

  // ---- Buttons

  private pause(): void {
    const window = WindowMgr.Instance.openWindow(SchoolPauseWindow);
    // Only a run has progress to lose, so at home the window opens without the warning.
    if (this.scene?.run) window.warnAboutLostProgress();
  }

  /** Searches the container or uses the door in front of the player. */
  private useHand(): void {
    const { scene } = this;
    // A container goes before a door: if both are in reach, the hand searches the container.
    if (scene?.reachableGoods) this.openContainer(scene.reachableGoods);
    else if (scene) this.useDoor(scene);
  }

  /** The sound comes last, because a new map stops all sounds. */
  private useDoor(scene: SchoolScene): void {
    switch (scene.handAction) {
      case 'enter':
        scene.enterRoom();
        break;
      case 'leave':
        scene.leaveRoom();
        break;
      case 'start':
        WindowMgr.Instance.openWindow(SchoolModeWindow);
        break;
      default:
        // No door was used, so this leaves before the sound and the block on touches.
        return;
    }
    SoundMgr.instance.playSound('School/door');
    // The same button leads back, so a double tap would use the door twice.
    blockTouchedSpot();
  }

  private openContainer(goods: Stack[]): void {
    const container = { type: BagSidePanel.Container, goods, inHome: false };
    // The run records the same array that the window is given. At home there is no run, and
    // nothing is recorded.
    this.scene?.run?.openedContainers.add(goods);
    WindowMgr.Instance.openWindow(SchoolGoodsBoxWindow, container);
    SoundMgr.instance.playSound('School/find');
  }

  private openBag(): void {
    const inHome = !this.scene?.run;
    WindowMgr.Instance.openWindow(SchoolGoodsBoxWindow, { type: BagSidePanel.Equipment, inHome });
  }

  /** Does nothing at home, because there is no task. */
  private openRoomList({ canHandIn }: { readonly canHandIn: boolean }): void {
    // The empty object lets one check cover both a missing scene and a scene without a run.
    const { run, room } = this.scene ?? {};
    if (!run) return;
    const task = { data: run, mode: run.mode, ...diaryPageCountOf(run) };
    WindowMgr.Instance.openWindow(SchoolRoomListWindow, { ...task, over: canHandIn, room });
  }
}

/**
 * Renames the run's counters to the names that the windows take. The numbers are read when a
 * window is opened, so these two values don't follow later finds.
 */
const diaryPageCountOf = ({ m_getTaskGoodsNum, m_taskGoodsMaxNum }: SchoolRun): DiaryPageCount => ({
  goodsNum: m_getTaskGoodsNum,
  maxNum: m_taskGoodsMaxNum,
});
