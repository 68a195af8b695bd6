import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { TestTemplate } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject, PointerEvent } from '#engine';
import { gameClock, Tween } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChemistryFailWindow } from './ChemistryFailWindow.ts';
import { ChemistryPauseWindow } from './ChemistryPauseWindow.ts';
import { ClearTableWindow } from './ClearTableWindow.ts';
import { ExperimentGuide } from './guide/ExperimentGuide.ts';
import { GuidingHand } from './guide/GuidingHand.ts';
import { StepText } from './guide/StepText.ts';
import { finishedLessons } from './guide/tutorialProgress.ts';
import { LabMenu } from './menu/LabMenu.ts';
import { DropTargetMarkers, itemsOn } from './table/DropTargetMarkers.ts';
import { hand } from './table/hand.ts';
import { LabTable } from './table/LabTable.ts';
import { UncoveredArea } from './table/UncoveredArea.ts';
import { ChemistryWnd } from './ui/GameChemistry.gen.ts';

/** Delay after an explosion, so that the player can watch it. */
const FAIL_WINDOW_DELAY_MS = 2000;

/**
 * The laboratory. Lab items are children of its table; the window sends them the pointer events as events of the bus.
 */
export class ChemistryGameWnd extends GameScreen<ChemistryWnd> {
  private table!: LabTable;
  private menu!: LabMenu;
  /** The pressed lab item. While there is one, dragging does not pan the table. */
  private m_touchEquipment: DisplayObject | null = null;

  constructor() {
    super(ChemistryWnd, { closeDispose: true, isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_pauseBtn, m_czBtn: clearButton, m_tsBtn: unusedButton } = this.view.m_gameUI;
    this.addTableAndMenu();
    this.addGuide();
    unusedButton.visible = false;
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(ChemistryPauseWindow));
    this.addButton(clearButton, () => this.clearWithConfirmation());
  }

  private addTableAndMenu(): void {
    const { m_game, m_gameUI, m_bench, m_dragLayer } = this.view;
    const uncoveredArea = new UncoveredArea(m_gameUI);
    this.table = m_game.addScript(new LabTable(m_bench, uncoveredArea));
    m_game.addScript(new DropTargetMarkers(m_dragLayer));
    const startExperiment = (template: TestTemplate) => this.startExperiment(template);
    this.menu = m_gameUI.m_menu.addScript(new LabMenu(this.table, m_dragLayer, startExperiment));
  }

  /** Adds the hand and the text that show the next step. They stay away after an explosion. */
  private addGuide(): void {
    const { m_gameUI, m_hand, m_load: draggedPicture } = this.view;
    const guide = new ExperimentGuide(this.table, m_gameUI.m_menu);
    m_hand.addScript(new GuidingHand(() => (this.isTableIntact ? guide.nextHint() : null), draggedPicture));
    m_gameUI.m_hint.addScript(new StepText(() => (this.isTableIntact ? guide.text : '')));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Chemistry/bgm');
    this.view.listen('pointerDown', this, this.onGameMouseDown);
    this.view.listen('pointerMove', this, this.onGameMouseMove);
    this.view.listen('pointerUp', this, this.onGameMouseUp);
    EventBus.On(EventNames.MVC_EQUIPMENT_TOUCH, this, this.onEquipmentTouch);
    EventBus.On(EventNames.MVC_EXPLODE, this, this.onExplode);
    EventBus.On(EventNames.MVC_RESTART, this, this.clearLab);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
  }

  override onStageResize(): void {
    const { leftEdge: oldMenuEdge } = this.menu;
    super.onStageResize();
    this.table.uncoveredArea.slideOutFromMenu(itemsOn(this.table.owner), oldMenuEdge);
  }

  protected override onHide(): void {
    super.onHide();
    hand.lift();
    this.clearLab();
  }

  // ---- Pointer

  private onGameMouseDown(event: PointerEvent): void {
    if (!hand.canBeControlledBy(event)) return;
    hand.press(event);
    EventBus.Send(EventNames.MVC_SCREEN_CLICK_DOWN);
  }

  /** The player has moved the finger or mouse. A pressed item follows by itself. Without one, this pans the table. */
  private onGameMouseMove(event: PointerEvent): void {
    if (!hand.isPressedBy(event)) return;
    const [dx, dy] = [event.x - hand.x, event.y - hand.y];
    hand.move(event);
    EventBus.Send(EventNames.MVC_SCREEN_CLICK_MOVE);
    // A drag that starts in the menu scrolls the menu's list.
    const isOnTable = event.target === this.view && event.x < this.menu.leftEdge;
    if (isOnTable && !this.m_touchEquipment) this.table.pan(dx, dy);
  }

  /** The player has released the finger or mouse. An item that was dropped under the menu or a button slides out. */
  private onGameMouseUp(event: PointerEvent): void {
    if (!hand.isPressedBy(event)) return;
    const carriedItems = hand.isDragging ? itemsOn(this.table.owner).filter((item) => item.isCarried) : [];
    hand.lift();
    this.m_touchEquipment = null;
    EventBus.Send(EventNames.MVC_SCREEN_CLICK_UP);
    // Some items were thrown away, or already move to their place by themselves.
    const idleItems = carriedItems.filter(({ owner }) => !owner.disposed && !Tween.isMoving(owner));
    for (const item of idleItems) this.table.uncoveredArea.slideInside(item);
  }

  private onEquipmentTouch(item: DisplayObject): void {
    this.m_touchEquipment = item;
  }

  // ---- Experiments

  private startExperiment(template: TestTemplate): void {
    this.clearLab();
    this.table.initTestTemplate(template, this.view.width);
  }

  /** Asks for confirmation if the player would lose a finished reaction. */
  private clearWithConfirmation(): void {
    if (this.isTableIntact && this.table.hasResult) WindowMgr.Instance.openWindow(ClearTableWindow);
    else this.clearLab();
  }

  private clearLab(): void {
    this.recordFinishedLesson();
    gameClock.clear(this, this.openFailWindow);
    this.view.m_bz.selectedPage = 'whole';
    this.table.clear();
  }

  /** The guide stops suggesting a lesson after its first reaction or explosion. */
  private recordFinishedLesson(): void {
    const { template, hasResult } = this.table;
    const isFinished = hasResult || !this.isTableIntact;
    if (template && isFinished) finishedLessons.value = [...new Set([...finishedLessons.value, template.ID])];
  }

  /** Whether nothing has exploded since the table was last cleared. */
  private get isTableIntact(): boolean {
    return this.view.m_bz.selectedPage === 'whole';
  }

  private onExplode(vessel?: DisplayObject): void {
    SoundMgr.instance.playSound('Chemistry/explosion');
    this.view.m_bz.selectedPage = 'exploded';
    this.view.m_quake.play();
    this.showExplosion(vessel);
    gameClock.once(FAIL_WINDOW_DELAY_MS, this, this.openFailWindow);
  }

  private showExplosion(vessel?: DisplayObject): void {
    const { m_explosion } = this.view;
    m_explosion.icon = UIHelper.getItemURL('GameChemistry', 'explosion');
    if (vessel) m_explosion.position.copyFrom(vessel.middleIn(this.view));
    m_explosion.visible = true;
    m_explosion.playClip({
      from: 0,
      to: 6,
      times: 1,
      done: () => {
        m_explosion.visible = false;
      },
    });
  }

  private openFailWindow(): void {
    WindowMgr.Instance.openWindow(ChemistryFailWindow);
  }
}
