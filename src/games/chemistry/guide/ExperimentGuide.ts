import type { PointData } from 'pixi.js';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { clamp, input, Rectangle, stage } from '#engine';
import { BottleScript } from '../items/BottleScript.ts';
import { CandleScript } from '../items/CandleScript.ts';
import { DropperScript } from '../items/DropperScript.ts';
import { ExplosionVesselScript } from '../items/ExplosionVesselScript.ts';
import type { LabItem } from '../items/LabItem.ts';
import { MatchBoxScript } from '../items/MatchBoxScript.ts';
import { TestTubeScript } from '../items/TestTubeScript.ts';
import { ChemicalKind, Lesson, MenuTab } from '../kinds.ts';
import { pictureUrl } from '../pictures.ts';
import { stageAreaOf } from '../table/areas.ts';
import { itemsOn } from '../table/DropTargetMarkers.ts';
import type { LabTable } from '../table/LabTable.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { DripSteps } from './dripSteps.ts';
import { blueCrystals, firstExperiment } from './dripSteps.ts';
import type { Hint } from './Hint.ts';
import { MenuHints } from './MenuHints.ts';
import { TutorialProgress, tutorialProgress } from './tutorialProgress.ts';

/** Positions on the stage for the first tube and dropper, with enough space between them. */
const FIRST_ITEM_POSITIONS = {
  tube: { x: 210, y: 396 },
  dropper: { x: 340, y: 436 },
} as const;

/** Positions on the stage for further items. The guide suggests the first one that is free. */
const SUGGESTED_ITEM_POSITIONS = [436, 216].flatMap((y) => [470, 650, 830, 290, 110].map((x) => ({ x, y })));
/** An item needs this much room on the table. A position is free if no other item is inside. */
const ITEM_SPOT_SIZE = { width: 114, height: 168 } as const;
/** Positions on the stage where a finger could touch the table itself, between the items. */
const TABLE_DRAG_STARTS = [0, 30, 60, 90].flatMap((offset) =>
  SUGGESTED_ITEM_POSITIONS.map(({ x, y }) => ({ x: x + offset, y: y + offset })),
);
/** Any pointer id except the mouse's: a finger touches a larger area. */
const FINGER_ID = 1;
/** Kept free around both ends of a drag, so that the finger doesn't hit a button beside them. */
const TOUCH_MARGIN_PX = 10;

/** Suggests the next step, based on the items on the table and the progress of the experiment. */
export class ExperimentGuide {
  private readonly menuHints: MenuHints;

  constructor(
    private readonly table: LabTable,
    menu: MenuComp,
  ) {
    this.menuHints = new MenuHints(menu);
  }

  /** The text for the next step, or the message that the lesson has succeeded. */
  get text(): string {
    const isDone = this.table.template?.ID === Lesson.Complexes && this.hasCrystals;
    return isDone ? '成功了！析出蓝色晶体' : (this.nextHint()?.text ?? '');
  }

  /** Returns the next step, or what has to happen before it: the item or the table may first have to be moved. */
  nextHint(): Hint | null {
    const nextStep = this.nextStep();
    if (!nextStep) return null;
    const hint = this.hintToDragPartOfTheWay(nextStep) ?? nextStep;
    return this.hintToDragTableBack(hint) ?? this.hintToUncoverTarget(hint);
  }

  /** If both ends of a drag don't fit on the screen together, the item is first dragged part of the way. */
  private hintToDragPartOfTheWay({ target, destination }: Hint): Hint | null {
    const item = this.itemContaining(target);
    if (!item || !destination || this.fitOnScreen(target.middleIn(stage), destination)) return null;
    // The target can be a match in its box. Then the whole box comes closer.
    const { dragHandle } = item;
    const stopPosition = this.positionOnTheWay(dragHandle.middleIn(stage), destination);
    return { text: '离得太远，先拿近一点', target: dragHandle, destination: stopPosition };
  }

  /** The largest area in which the player can drag an item without panning the table. */
  private get dragArea(): Rectangle {
    return this.table.uncoveredArea.largestRectangle.pad(-TOUCH_MARGIN_PX);
  }

  private fitOnScreen(start: PointData, end: PointData): boolean {
    const { width, height } = this.dragArea;
    return Math.abs(end.x - start.x) <= width && Math.abs(end.y - start.y) <= height;
  }

  /** The player can drag an item across half of the screen without panning the table first. */
  private positionOnTheWay({ x, y }: PointData, destination: PointData): PointData {
    const { width, height } = this.dragArea;
    return {
      x: clamp(destination.x, x - width / 2, x + width / 2),
      y: clamp(destination.y, y - height / 2, y + height / 2),
    };
  }

  private itemContaining(object: DisplayObject): LabItem | undefined {
    return itemsOn(this.table.owner).find(({ owner }) => owner === object || owner === object.parent);
  }

  /** If the player has panned needed items off the screen or under the menu, the table is first dragged back. */
  private hintToDragTableBack({ target, destination }: Hint): Hint | null {
    if (!this.itemContaining(target)) return null;
    const itemStart = target.middleIn(stage);
    const itemEnd = destination ?? itemStart;
    if (this.canTouch(itemStart) && this.canTouch(itemEnd)) return null;
    const tableDragStart = this.findTableDragStart();
    if (!tableDragStart) return null;
    const tableDragEnd = this.findTableDragEnd(tableDragStart, touchAreaAround(itemStart, itemEnd));
    return { text: '东西在屏幕外，把桌面拖回来', target, start: tableDragStart, destination: tableDragEnd };
  }

  /** Whether a position is on the screen, and not under the menu or the buttons. */
  private canTouch(position: PointData): boolean {
    return this.table.uncoveredArea.hasRoomAround(position, TOUCH_MARGIN_PX);
  }

  /** Returns a position on the stage where a finger would touch no item, so that it drags the table. */
  private findTableDragStart(): PointData | undefined {
    return TABLE_DRAG_STARTS.find(
      (position) => !input.isTouchOn(this.table.owner, { id: FINGER_ID, ...position }),
    );
  }

  /** Returns where the finger has to drag the table to uncover an area, or how far it can go in that direction. */
  private findTableDragEnd(dragStart: PointData, areaToUncover: Rectangle): PointData {
    const { uncoveredArea } = this.table;
    const [dx, dy] = uncoveredArea.offsetToUncover(areaToUncover);
    const dragEnd = new Rectangle(dragStart.x + dx, dragStart.y + dy);
    const [insideDx, insideDy] = uncoveredArea.offsetToUncover(dragEnd);
    return { x: dragEnd.x + insideDx, y: dragEnd.y + insideDy };
  }

  /** If another item covers the spot to press, that item is first moved away. */
  private hintToUncoverTarget(hint: Hint): Hint {
    const { x, y } = hint.target.middleIn(stage);
    const imaginedTouch = { id: FINGER_ID, x, y };
    if (input.isTouchOn(hint.target, imaginedTouch)) return hint;
    const touchedItem = itemsOn(this.table.owner).find(({ owner }) => input.isTouchOn(owner, imaginedTouch));
    const isTargetCovered = touchedItem && touchedItem !== this.itemContaining(hint.target);
    if (!isTargetCovered) return hint;
    return { text: '先把上面的东西移开', target: touchedItem.dragHandle, destination: this.freeItemSpot };
  }

  /** Two lessons have steps of their own. Otherwise, the guide follows the tutorial and saves the player's progress. */
  private nextStep(): Hint | null {
    const lesson = this.table.template?.ID;
    switch (lesson) {
      case Lesson.DustExplosion:
        return this.dustExplosionStep();
      case Lesson.Complexes:
        return this.hasCrystals
          ? this.menuHints.hintToStartNextLesson(lesson)
          : this.drippingStep(blueCrystals);
      default:
        this.recordTutorialProgress();
        return this.tutorialStep(lesson);
    }
  }

  /** The guide looks at the lab several times per second, so it also notices when the player has made progress. */
  private recordTutorialProgress(): void {
    if (this.table.hasResult && tutorialProgress.value === TutorialProgress.NotStarted)
      tutorialProgress.value = TutorialProgress.FirstReaction;
    if (this.menuHints.showsLessons && tutorialProgress.value === TutorialProgress.FirstReaction)
      tutorialProgress.value = TutorialProgress.Done;
  }

  /** First a simple experiment, then the lessons. While the list of lessons is open, no hint leads away from it. */
  private tutorialStep(currentLesson: number | undefined): Hint | null {
    if (this.menuHints.showsLessons) return this.menuHints.hintToStartNextLesson(currentLesson);
    switch (tutorialProgress.value) {
      case TutorialProgress.NotStarted:
        return this.drippingStep(firstExperiment);
      case TutorialProgress.FirstReaction:
        return this.menuHints.hintToShowLessons('成功！点“跟着做”看更多');
      default:
        return null;
    }
  }

  private itemsOfType<Item extends LabItem>(type: new (...args: never[]) => Item): Item[] {
    return itemsOn(this.table.owner).filter((item): item is Item => item instanceof type);
  }

  /** Whether the lesson about complexes has reached its goal. */
  private get hasCrystals(): boolean {
    return this.itemsOfType(TestTubeScript).some((tube) => tube.hasAnyOf(ChemicalKind.BlueCrystals));
  }

  /** The player lights the candle, puts it into the vessel and blows up flour. Checks the last step first. */
  private dustExplosionStep(): Hint | null {
    const [vessel] = this.itemsOfType(ExplosionVesselScript);
    const [candle] = this.itemsOfType(CandleScript);
    const [matchBox] = this.itemsOfType(MatchBoxScript);
    if (vessel?.hasCandle) return hintToRaiseFlour(vessel);
    if (vessel && candle?.isBurning)
      return hintToDrag('把点燃的蜡烛放进罩子里', candle.owner, vessel.candleSpot, 'candle');
    if (vessel && candle && matchBox)
      return hintToDrag('抽一根火柴，点燃蜡烛', matchBox.protrudingMatch, candle.owner.m_fire, 'match');
    return this.menuHints.hintToRestartLesson(Lesson.DustExplosion);
  }

  /** Leads the player to drip one liquid after the other into the fullest tube. */
  private drippingStep(experiment: DripSteps): Hint | null {
    const tube = this.fullestTube;
    if (!tube) return this.menuHints.hintToTake(MenuTab.Glass, '试管', FIRST_ITEM_POSITIONS.tube);
    const { droppers } = this;
    if (droppers.length === 0)
      return this.menuHints.hintToTake(MenuTab.Glass, '胶头滴管', FIRST_ITEM_POSITIONS.dropper);
    const nextStep = experiment.find(({ doneWhenPresent }) => !tube.hasAnyOf(...doneWhenPresent));
    return nextStep ? this.hintToDrip(nextStep.chemicalId, tube, droppers) : null;
  }

  /** Every drag changes the order of the items, so the droppers are sorted by their position. */
  private get droppers(): readonly DropperScript[] {
    return this.itemsOfType(DropperScript).sort((a, b) => a.owner.x - b.owner.x);
  }

  /** Leads to a dropper with this chemical. If there is none, one of the droppers is filled first. */
  private hintToDrip(id: number, tube: TestTubeScript, droppers: readonly DropperScript[]): Hint | null {
    const filledDropper = droppers.find(({ m_data }) => m_data?.ID === id);
    return filledDropper
      ? dropperStep(filledDropper, { vessel: tube, name: '试管', squeezeText: '滴进去' })
      : this.hintToFillDropper(id, droppers);
  }

  /** If two tubes have the same number of chemicals, the one with a dropper in it counts as fuller. */
  private get fullestTube(): TestTubeScript | undefined {
    const fullness = ({ contents, m_dripperComp }: TestTubeScript) =>
      contents.length + (m_dripperComp ? 0.5 : 0);
    return this.itemsOfType(TestTubeScript).sort((a, b) => fullness(b) - fullness(a))[0];
  }

  /** Leads to a bottle of the chemical, then to its stopper, then to a dropper. `droppers` must not be empty. */
  private hintToFillDropper(chemicalId: number, droppers: readonly DropperScript[]): Hint | null {
    const name = TableMgr.inst.sys_ChemicalsMenu.getData(chemicalId)?.Name ?? '';
    const bottle = this.itemsOfType(BottleScript).find(({ row }) => row.ID === chemicalId);
    if (!bottle) return this.menuHints.hintToTake(MenuTab.Liquids, name, this.freeItemSpot);
    if (!bottle.isOpen) return { text: `点瓶塞，打开${name}`, target: bottle.attachedCap };
    const dropperInBottle = droppers.find(({ owner }) => owner === bottle.m_dripperComp);
    const dropper = dropperInBottle ?? droppers[0]!;
    return dropperStep(dropper, { vessel: bottle, name, squeezeText: '吸一点' });
  }

  /** Position on the stage with room for another item. If there is none, items may overlap at the first position. */
  private get freeItemSpot(): PointData {
    const occupiedAreas = itemsOn(this.table.owner).map(({ owner }) => stageAreaOf(owner));
    const isFree = ({ x, y }: PointData) => {
      const { width, height } = ITEM_SPOT_SIZE;
      const spot = new Rectangle(x - width / 2, y - height / 2, width, height);
      return !occupiedAreas.some((occupiedArea) => occupiedArea.intersects(spot));
    };
    return SUGGESTED_ITEM_POSITIONS.find(isFree) ?? SUGGESTED_ITEM_POSITIONS[0]!;
  }
}

interface DropperTarget {
  readonly vessel: BottleScript | TestTubeScript;
  readonly name: string;
  /** What a squeeze of the dropper does in this vessel. */
  readonly squeezeText: string;
}

/** Moves the dropper into the vessel, then squeezes it. */
function dropperStep({ owner }: DropperScript, { vessel, name, squeezeText }: DropperTarget): Hint {
  if (owner === vessel.m_dripperComp) return { text: `捏一下红胶头，${squeezeText}`, target: owner.m_bulb };
  return hintToDrag(`把滴管插进${name}`, owner, vessel.mouth, 'dropper');
}

/** Returns null after a squeeze: the flour needs time to reach the flame, and another one would restart that time. */
const hintToRaiseFlour = ({ isFlourRaised, owner }: ExplosionVesselScript): Hint | null =>
  isFlourRaised ? null : { text: '捏一下气球，吹起面粉', target: owner.m_touch };

/** Returns the area that must be uncovered so that the player can touch both positions. */
const touchAreaAround = (a: PointData, b: PointData): Rectangle =>
  new Rectangle(a.x, a.y).enlarge(new Rectangle(b.x, b.y)).pad(TOUCH_MARGIN_PX);

const hintToDrag = (text: string, item: DisplayObject, goal: DisplayObject, picture: string): Hint => ({
  text,
  target: item,
  destination: goal.middleIn(stage),
  pictureUrl: pictureUrl(picture),
});
