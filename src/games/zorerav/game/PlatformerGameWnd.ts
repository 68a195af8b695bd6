import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Body, PhysicsWorld } from '#physics';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { trackHeldButton, trackSingleButton } from '#shell/controls/trackHeldButton';
import { PointingHand } from '#shell/effects/PointingHand';
import { UIHelper } from '#shell/UIHelper';
import type { BaseWindow, ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import type { WindowClass } from '#shell/window/WindowMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component } from '#toolkit';
import type { PlatformerConfig } from '../PlatformerConfig.ts';
import { ControlHint } from './ControlHint.ts';
import { LevelCamera } from './LevelCamera.ts';
import { LevelProgressBar } from './LevelProgressBar.ts';
import { levelMarkerOf } from './markers.ts';
import type { GameView } from './views.ts';
import type { CheckpointOfferWindow, GoToCheckpointWindow, ResultWindow } from './windows.ts';
import { ZoreravHunterScript } from './ZoreravHunterScript.ts';
import { ZoreravMoverScript } from './ZoreravMoverScript.ts';
import type { ZoreravPlayerScript } from './ZoreravPlayerScript.ts';

const LEVEL_COUNT = 2;
/** In m/s². Characters fall ten times as fast, because of their `gravityScale`. */
const GRAVITY = { x: 0, y: 10 } as const;
/** Stops players who slide along the ground after being knocked back. */
const GROUND_FRICTION = 2;

/** Classes of the pop-up windows. */
interface PopUpClasses {
  readonly pause: WindowClass<BaseWindow>;
  readonly result: WindowClass<ResultWindow>;
  readonly offerCheckpoint: WindowClass<CheckpointOfferWindow>;
  readonly goToCheckpoint: WindowClass<GoToCheckpointWindow>;
}

/**
 * The main window of both platformers. It creates the level, turns buttons into events, and opens the other windows.
 */
export abstract class PlatformerGameWnd extends GameScreen<GameView, { readonly level: number }> {
  m_level = 0;
  m_map: Component | null = null;
  /** Whether the player has bought a checkpoint in this level. */
  m_hasSavePoint = false;
  /** Set when the player wins or loses. Later results are ignored. */
  private isLevelOver = false;
  private progressBar!: LevelProgressBar;
  private player: ZoreravPlayerScript | null = null;
  private controlHint: ControlHint | null = null;

  constructor(
    view: ViewClass<GameView>,
    protected readonly config: PlatformerConfig,
    private readonly windows: PopUpClasses,
  ) {
    super(view, { closeDispose: true });
  }

  protected abstract initPlayer(child: Component): ZoreravPlayerScript;
  /** Text after a victory. If it is undefined, the result window shows its usual text. */
  protected get winMessage(): string | undefined {
    return undefined;
  }

  /** Called for each person to rescue. */
  protected initPerson(_child: DisplayObject): void {}

  protected override onConstruct(): void {
    const { m_pauseBtn, m_saveBtn, m_way, m_hand } = this.view.m_gameUI;
    this.trackArrowButtons();
    this.trackJumpButton();
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(this.windows.pause));
    this.addButton(m_saveBtn, () => this.openCheckpointWindow());
    this.progressBar = m_way.addScript(new LevelProgressBar());
    m_hand.addScript(new PointingHand(() => this.findButtonToPointAt()));
  }

  /** When a player gets stuck, a hand points at the button to press. */
  private findButtonToPointAt(): DisplayObject | null {
    const { m_rightBtn, m_jumpBtn } = this.view.m_gameUI;
    switch (this.controlHint?.buttonToPress) {
      case 'run':
        return m_rightBtn;
      case 'jump':
        return m_jumpBtn;
      default:
        return null;
    }
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic(this.config.sounds.music);
    EventBus.On(EventNames.MVC_Show_Result, this, this.onShowResult);
    EventBus.On(EventNames.MVC_REGAME, this, this.onReGame);
    EventBus.On(EventNames.MVC_Save_Window, this, this.onSaveWindow);
    EventBus.On(EventNames.MVC_Save_Success, this, this.onSaveSuccess);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.m_level = this.uiOpenData?.level ?? 0;
    this.initGame();
  }

  protected override onHide(): void {
    super.onHide();
    this.m_map?.dispose();
    this.m_map = null;
  }

  // ---- Buttons

  /** A finger can slide from one arrow to the other. Then the new direction replaces the old one. */
  private trackArrowButtons(): void {
    const { m_leftBtn, m_rightBtn } = this.view.m_gameUI;
    const buttonsWithKeys = [
      [m_leftBtn, 'A'],
      [m_rightBtn, 'D'],
    ] as const;
    trackHeldButton(buttonsWithKeys, (heldButton, previousButton) => {
      if (heldButton) this.onArrow(heldButton, true);
      else this.onArrow(previousButton, false);
    });
  }

  private onArrow(button: DisplayObject | null, pressed: boolean): void {
    if (button === this.view.m_gameUI.m_leftBtn) this.onLeftDown(pressed);
    else this.onRightDown(pressed);
  }

  /** The button ends the jump when it is released. The key doesn't, so it has a handler of its own. */
  private trackJumpButton(): void {
    const { m_jumpBtn } = this.view.m_gameUI;
    trackSingleButton(m_jumpBtn, {
      onNewPress: () => this.onJumpDown(true),
      onRelease: () => this.onJumpDown(false),
    });
    m_jumpBtn.addScript(new ButtonKey('空格', () => this.player?.onJumpKey()));
  }

  /** Called when the jump button is pressed or released. */
  onJumpDown(pressed: boolean): void {
    EventBus.Send(this.config.jumpEvent, [pressed]);
  }

  /** Called in every step while the left arrow is held, and once when it is released. */
  onLeftDown(pressed: boolean): void {
    EventBus.Send(EventNames.MVC_LEFT, [pressed]);
  }

  /** Called in every step while the right arrow is held, and once when it is released. */
  onRightDown(pressed: boolean): void {
    EventBus.Send(EventNames.MVC_RIGHT, [pressed]);
  }

  // ---- The level

  /** Starts the level `m_level`. */
  initGame(): void {
    this.isLevelOver = false;
    this.setHasCheckpoint(false);
    this.createMap();
    this.showLevelTitle();
    this.updateCounter();
  }

  private createMap(): void {
    const map = UIHelper.getComp(this.config.packageName, `Map${this.m_level}`);
    if (!map) throw new Error(`${this.config.packageName} has no level ${this.m_level}`);
    this.m_map = map;
    this.view.m_map.addChild(map);
    map.addScript(new PhysicsWorld(GRAVITY));
    this.view.m_backdrop.m_hour.selectedIndex = this.m_level;
    // The scripts add children, so this loops over a copy.
    for (const child of [...map.children]) this.addScriptFor(child);
  }

  private showLevelTitle(): void {
    const { m_start: levelTitle } = this.view.m_gameUI;
    levelTitle.m_title.text = `第${this.m_level + 1}关`;
    levelTitle.m_start.play();
  }

  /** Updates the text in the upper corner: the number of the level or, in ZoreravMeat, of rescued people. */
  protected updateCounter(): void {
    this.view.m_gameUI.m_bar.m_tf.text = `第${this.m_level + 1}关`;
  }

  /**
   * Gives an object of the level the behaviour that its name asks for: "man" is a walker, "ren" a person to rescue, and
   * "boss" a hunter. Scenery has no behaviour.
   */
  private addScriptFor(child: DisplayObject): void {
    const marker = levelMarkerOf(child.name);
    if (marker === 'player' && child instanceof Component) this.followPlayer(this.initPlayer(child));
    else if (marker === 'man') child.addScript(new ZoreravMoverScript(this.config));
    else if (marker === 'ren') this.initPerson(child);
    else if (marker === 'boss') child.addScript(new ZoreravHunterScript(this.config));
    // All others don't move, but the player can touch them.
    else if (marker) child.addScript(new Body({ friction: GROUND_FRICTION }));
  }

  /** Makes the camera, the progress bar and the hints follow the player. */
  private followPlayer(player: ZoreravPlayerScript): void {
    const { m_map, view } = this;
    if (!m_map) return;
    this.player = player;
    m_map.addScript(new LevelCamera(player, view.m_backdrop));
    this.progressBar.showLevel(m_map, player.owner);
    this.controlHint = player.owner.addScript(new ControlHint());
  }

  private setHasCheckpoint(hasCheckpoint: boolean): void {
    this.m_hasSavePoint = hasCheckpoint;
    this.view.m_gameUI.m_saveBtn.m_c1.selectedPage = hasCheckpoint ? 'has' : 'none';
  }

  // ---- Results and checkpoints

  private openCheckpointWindow(): void {
    const levelHasCheckpoints =
      this.m_map?.children.some(({ name }) => levelMarkerOf(name) === 'save') ?? false;
    WindowMgr.Instance.openWindow(this.windows.goToCheckpoint, {
      has: this.m_hasSavePoint,
      levelHasCheckpoints,
    });
  }

  /** The player has won or lost. Only the first result of a level counts. */
  onShowResult(win: boolean): void {
    if (this.isLevelOver) return;
    this.isLevelOver = true;
    const isLastLevel = this.m_level === LEVEL_COUNT - 1;
    WindowMgr.Instance.openWindow(this.windows.result, { win, isLastLevel, winMessage: this.winMessage });
  }

  /** Starts the next level after a victory, or the same level again after a defeat. */
  onReGame(win: boolean): void {
    if (win) this.m_level = (this.m_level + 1) % LEVEL_COUNT;
    this.m_map?.dispose();
    this.initGame();
  }

  /** The player has touched a checkpoint that they have not bought yet. Offers it to them. */
  onSaveWindow(): void {
    if (!this.isLevelOver) WindowMgr.Instance.openWindow(this.windows.offerCheckpoint);
  }

  /** The player has bought a checkpoint. */
  onSaveSuccess(): void {
    this.setHasCheckpoint(true);
  }
}
