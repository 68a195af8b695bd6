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
import { areaOf } from '../table/areas.ts';
import { itemsOn } from '../table/DropTargetMarkers.ts';
import type { LabTable } from '../table/LabTable.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { DripSteps } from './dripSteps.ts';
import { bloodRedSteps, blueCrystalSteps } from './dripSteps.ts';
import type { Hint } from './Hint.ts';
import { MenuHints } from './MenuHints.ts';
import { TutorialProgress, tutorialProgress } from './tutorialProgress.ts';

/** Positions on the stage for the first tube and dropper, with enough space between them. */
const FIRST_ITEM_POSITIONS = {
  tube: { x: 210, y: 396 },
  dropper: { x: 340, y: 436 },
} as const;

/** Positions on the stage for further items. The guide suggests the first one that is free. */
const FREE_POSITIONS = [436, 216].flatMap((y) => [470, 650, 830, 290, 110].map((x) => ({ x, y })));
/** An item needs this much room on the table. A position is free if no other item is inside. */
const FREE_SPOT_SIZE = { width: 114, height: 168 } as const;
/** Positions on the stage where a finger could touch the table itself, between the items. */
const TABLE_GRIP_POSITIONS = [0, 30, 60, 90].flatMap((offset) =>
  FREE_POSITIONS.map(({ x, y }) => ({ x: x + offset, y: y + offset })),
);
/** Any pointer id except the mouse's: a finger touches a larger area. */
const FINGER_ID = 1;
/** Kept free around both ends of a drag, so that the finger doesn't hit a button beside them. */
const TOUCH_MARGIN_PX = 10;

const chemicalNameOf = (id: number) => TableMgr.inst.sys_ChemicalsMenu.getData(id)?.Name ?? '';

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

  nextHint(): Hint | null {
    const nextStep = this.nextStep();
    if (!nextStep) return null;
    const hint = this.hintToDragPartOfTheWay(nextStep) ?? nextStep;
    return this.hintToDragTableBack(hint) ?? this.hintToUncoverTarget(hint);
  }

  /** If both ends of a drag don't fit on the screen together, the item is first dragged part of the way. */
  private hintToDragPartOfTheWay({ target, destination }: Hint): Hint | null {
    const item = this.itemContaining(target);
    if (!item || !destination) return null;
    const { width, height } = this.table.uncoveredArea.largestRectangle.pad(-TOUCH_MARGIN_PX);
    const start = target.middleIn(stage);
    if (Math.abs(destination.x - start.x) <= width && Math.abs(destination.y - start.y) <= height)
      return null;
    // The player can drag an item across half of the screen without panning the table first.
    const { x, y } = item.dragHandle.middleIn(stage);
    const stopPosition = {
      x: clamp(destination.x, x - width / 2, x + width / 2),
      y: clamp(destination.y, y - height / 2, y + height / 2),
    };
    return { text: '离得太远，先拿近一点', target: item.dragHandle, destination: stopPosition };
  }

  /** Returns the item on the table that an object belongs to. */
  private itemContaining(object: DisplayObject): LabItem | undefined {
    return itemsOn(this.table.owner).find(({ owner }) => owner === object || owner === object.parent);
  }

  /** If the player has panned needed items off the screen or under the menu, the table is first dragged back. */
  private hintToDragTableBack({ target, destination }: Hint): Hint | null {
    if (!this.itemContaining(target)) return null;
    const { uncoveredArea } = this.table;
    const start = target.middleIn(stage);
    const end = destination ?? start;
    if (
      uncoveredArea.hasRoomAround(start, TOUCH_MARGIN_PX) &&
      uncoveredArea.hasRoomAround(end, TOUCH_MARGIN_PX)
    )
      return null;
    const needed = new Rectangle(start.x, start.y).enlarge(new Rectangle(end.x, end.y)).pad(TOUCH_MARGIN_PX);
    const [dx, dy] = uncoveredArea.offsetToUncover(needed);
    const gripPosition = TABLE_GRIP_POSITIONS.find(
      (gap) => !input.isTouchOn(this.table.owner, { id: FINGER_ID, ...gap }),
    );
    if (!gripPosition) return null;
    const endOfPull = new Rectangle(gripPosition.x + dx, gripPosition.y + dy);
    const [visibleDx, visibleDy] = uncoveredArea.offsetToUncover(endOfPull);
    return {
      text: '东西在屏幕外，把桌面拖回来',
      target,
      start: gripPosition,
      destination: { x: endOfPull.x + visibleDx, y: endOfPull.y + visibleDy },
    };
  }

  /** If another item covers the spot to press, that item is first moved away. */
  private hintToUncoverTarget(hint: Hint): Hint {
    const { x, y } = hint.target.middleIn(stage);
    const finger = { id: FINGER_ID, x, y };
    if (input.isTouchOn(hint.target, finger)) return hint;
    const coveringItem = itemsOn(this.table.owner).find(({ owner }) => input.isTouchOn(owner, finger));
    if (!coveringItem || coveringItem.owner === hint.target.parent) return hint;
    return { text: '先把上面的东西移开', target: coveringItem.dragHandle, destination: this.freePosition };
  }

  private nextStep(): Hint | null {
    const template = this.table.template?.ID;
    if (template === Lesson.DustExplosion) return this.dustExplosionStep();
    if (template === Lesson.Complexes)
      return this.hasCrystals
        ? this.menuHints.hintToStartUnlocked(template)
        : this.drippingStep(blueCrystalSteps);
    if (
      tutorialProgress.value === TutorialProgress.NotStarted &&
      this.itemsOfType(TestTubeScript).some(({ hasReacted }) => hasReacted)
    ) {
      tutorialProgress.value = TutorialProgress.FirstReaction;
    }
    const moreExperiments =
      tutorialProgress.value === TutorialProgress.FirstReaction
        ? this.menuHints.hintToMoreExperiments()
        : null;
    const resumed = moreExperiments ?? this.menuHints.hintToStartUnlocked(template);
    return (
      resumed ??
      (tutorialProgress.value === TutorialProgress.NotStarted ? this.drippingStep(bloodRedSteps) : null)
    );
  }

  private itemsOfType<Item extends LabItem>(type: new (...args: never[]) => Item): Item[] {
    return itemsOn(this.table.owner).filter((item): item is Item => item instanceof type);
  }

  /** Whether the lesson about complexes has reached its goal. */
  private get hasCrystals(): boolean {
    return this.itemsOfType(TestTubeScript).some(({ contents }) =>
      contents.some(({ ID }) => ID === ChemicalKind.BlueCrystals),
    );
  }

  private dustExplosionStep(): Hint | null {
    const [vessel] = this.itemsOfType(ExplosionVesselScript);
    // The flour needs time to reach the flame. Another squeeze would restart that time.
    if (vessel?.hasCandle)
      return vessel.isFlourRaised ? null : { text: '捏一下气球，吹起面粉', target: vessel.owner.m_touch };
    const [candle] = this.itemsOfType(CandleScript);
    const [matches] = this.itemsOfType(MatchBoxScript);
    if (!vessel || !candle) return this.menuHints.hintToRestart(Lesson.DustExplosion);
    if (candle.isBurning) {
      const flamePosition = vessel.owner.m_lz.middleIn(stage);
      return {
        text: '把点燃的蜡烛放进罩子里',
        target: candle.owner,
        destination: flamePosition,
        pictureUrl: pictureUrl('candle'),
      };
    }
    const to = candle.owner.m_fire.middleIn(stage);
    return matches
      ? {
          text: '抽一根火柴，点燃蜡烛',
          target: matches.owner.m_hc,
          destination: to,
          pictureUrl: pictureUrl('match'),
        }
      : this.menuHints.hintToRestart(Lesson.DustExplosion);
  }

  /** Adds one liquid after the other to the tube that is already the fullest. */
  private drippingStep(experiment: DripSteps): Hint | null {
    const fullness = ({ contents, m_dripperComp }: TestTubeScript) =>
      contents.length + (m_dripperComp ? 0.5 : 0);
    const [tube] = this.itemsOfType(TestTubeScript).sort((a, b) => fullness(b) - fullness(a));
    const droppers = this.itemsOfType(DropperScript).sort((a, b) => a.owner.x - b.owner.x);
    if (!tube) return this.menuHints.hintToTake(MenuTab.Glass, '试管', FIRST_ITEM_POSITIONS.tube);
    if (!droppers[0])
      return this.menuHints.hintToTake(MenuTab.Glass, '胶头滴管', FIRST_ITEM_POSITIONS.dropper);
    const isInTube = (ids: readonly number[]) => tube.contents.some(({ ID }) => ids.includes(ID));
    const currentDose = experiment.find(({ doneWhenPresent }) => !isInTube(doneWhenPresent));
    if (!currentDose) return null;
    const filledDropper = droppers.find(({ m_data }) => m_data?.ID === currentDose.chemicalId);
    if (filledDropper) return this.dropperStep(filledDropper, tube, tube.owner.m_xz, ['试管', '滴进去']);
    const bottle = this.itemsOfType(BottleScript).find(({ row }) => row.ID === currentDose.chemicalId);
    const name = chemicalNameOf(currentDose.chemicalId);
    if (!bottle) return this.menuHints.hintToTake(MenuTab.Liquids, name, this.freePosition);
    if (!bottle.isOpen) return { text: `点瓶塞，打开${name}`, target: bottle.owner.m_gaizi };
    const dropperInBottle = droppers.find(({ owner }) => owner === bottle.m_dripperComp);
    return this.dropperStep(dropperInBottle ?? droppers[0], bottle, bottle.owner.m_gaizi, [name, '吸一点']);
  }

  /** Moves the dropper into the vessel, then squeezes it. */
  private dropperStep(
    { owner }: DropperScript,
    { m_dripperComp }: LabItem,
    mouth: DisplayObject,
    [vessel, action]: readonly [string, string],
  ): Hint {
    if (owner === m_dripperComp) return { text: `捏一下红胶头，${action}`, target: owner.m_bulb };
    return {
      text: `把滴管插进${vessel}`,
      target: owner,
      destination: mouth.middleIn(stage),
      pictureUrl: pictureUrl('dropper'),
    };
  }

  /** Position on the stage with room for another item. */
  private get freePosition(): PointData {
    const occupiedAreas = itemsOn(this.table.owner).map(({ owner }) => areaOf(owner));
    const isFree = ({ x, y }: PointData) => {
      const area = new Rectangle(
        x - FREE_SPOT_SIZE.width / 2,
        y - FREE_SPOT_SIZE.height / 2,
        FREE_SPOT_SIZE.width,
        FREE_SPOT_SIZE.height,
      );
      return !occupiedAreas.some((occupied) => occupied.intersects(area));
    };
    return FREE_POSITIONS.find(isFree) ?? FREE_POSITIONS[0]!;
  }
}
