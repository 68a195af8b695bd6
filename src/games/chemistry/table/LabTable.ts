import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChemicalsMenu, TestTemplate } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { BottleScript } from '../items/BottleScript.ts';
import { CandleScript } from '../items/CandleScript.ts';
import { CapAlcoholLampScript } from '../items/CapAlcoholLampScript.ts';
import { CapBottleScript } from '../items/CapBottleScript.ts';
import { DropperScript } from '../items/DropperScript.ts';
import { ExplosionVesselScript } from '../items/ExplosionVesselScript.ts';
import { LabEquipmentScript } from '../items/LabEquipmentScript.ts';
import type { LabItem } from '../items/LabItem.ts';
import { MatchBoxScript } from '../items/MatchBoxScript.ts';
import { MatchScript } from '../items/MatchScript.ts';
import { MedicineSpoonScript } from '../items/MedicineSpoonScript.ts';
import { SolidBottleScript } from '../items/SolidBottleScript.ts';
import { TestTubeScript } from '../items/TestTubeScript.ts';
import { TweezersScript } from '../items/TweezersScript.ts';
import { CapKind, EquipmentKind, Lesson, State } from '../kinds.ts';
import type { Bench } from '../ui/GameChemistry.gen.ts';
import {
  AlcoholLamp,
  BottleLiquid,
  BottleSolid,
  Candle,
  CapAlcoholLamp,
  CapBottle,
  DustVessel,
  Match,
  MatchBox,
  MedicineSpoon,
  RubberDropper,
  TestTube,
  Tweezers,
} from '../ui/GameChemistry.gen.ts';
import type { UncoveredArea } from './UncoveredArea.ts';

/**
 * The wood pattern of the table top repeats after this distance. Must equal `WOOD_TILE_SIZE`, so that the table looks
 * endless when the player pans.
 */
const WOOD_PATTERN_SIZE_PX = 640;
/**
 * The periodic table on the mat fades to this opacity while items are on the table, because it would be visible through
 * the glass.
 */
const DIMMED_PERIODIC_TABLE_ALPHA = 0.3;
/** In each step, the periodic table fades by this share of the change that remains. */
const FADE_SHARE_PER_STEP = 0.1;
/** Ids of the bottles on the table in the lesson about complexes. Some of them aren't needed. */
const COMPLEXES_LESSON_CHEMICALS = [3, 9, 5, 8, 12, 2, 6, 7];
/** Positions of the bottles in that lesson. `offsetX` is the distance of the first column from the middle. */
const BOTTLE_GRID = { columnCount: 3, offsetX: -150, top: 100, columnWidth: 130, lineHeight: 220 } as const;
/** Position of the first tube or dropper in a row, and the distance between them. */
const EQUIPMENT_ROW = { startX: 100, spacingPx: 70 } as const;

/** The table of the lab. Its children are the lab items, each with a script for its behaviour. */
export class LabTable extends Script<Component> {
  /** The current guided experiment. */
  template: TestTemplate | null = null;

  constructor(
    private readonly bench: Bench,
    readonly uncoveredArea: UncoveredArea,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_MATCH, this, this.createMatch);
    EventBus.On(EventNames.MVC_CREATE_ALCOHOL_LAMP, this, this.createCapAlcoholLamp);
    EventBus.On(EventNames.MVC_CREATE_CAP_BOTTLE, this, this.onCreateCapBottle);
  }

  override update(): void {
    const { m_elements: periodicTable } = this.bench.m_mat;
    const targetAlpha = this.owner.children.length > 0 ? DIMMED_PERIODIC_TABLE_ALPHA : 1;
    periodicTable.alpha += (targetAlpha - periodicTable.alpha) * FADE_SHARE_PER_STEP;
  }

  /** Whether the contents of a tube on the table have reacted or boiled dry. */
  get hasResult(): boolean {
    return this.owner.children.some((child) => child.getScript(TestTubeScript)?.hasResult);
  }

  // ---- Items from the menu

  /** Creates a piece of equipment by its id. Returns null for an unknown id. */
  createEquipment(kind: EquipmentKind, x: number, y: number): Component | null {
    switch (kind) {
      case EquipmentKind.AlcoholLamp:
        return this.addItem(AlcoholLamp, new LabEquipmentScript(), x, y);
      case EquipmentKind.Candle:
        return this.addItem(Candle, new CandleScript(), x, y);
      case EquipmentKind.Match:
        return this.addItem(MatchBox, new MatchBoxScript(), x, y);
      case EquipmentKind.MedicineSpoon:
        return this.addItem(MedicineSpoon, new MedicineSpoonScript(), x, y);
      case EquipmentKind.RubberDropper:
        return this.addItem(RubberDropper, new DropperScript(), x, y);
      case EquipmentKind.TestTube:
        return this.addItem(TestTube, new TestTubeScript(), x, y);
      case EquipmentKind.Tweezers:
        return this.addItem(Tweezers, new TweezersScript(), x, y);
      default:
        return null;
    }
  }

  createBottle(row: ChemicalsMenu, x: number, y: number): Component {
    return row.State === State.Liquid
      ? this.addItem(BottleLiquid, new BottleScript(row), x, y)
      : this.addItem(BottleSolid, new SolidBottleScript(row), x, y);
  }

  private addItem<View extends Component>(
    type: { createInstance(): View },
    script: LabItem<View>,
    x: number,
    y: number,
  ): View {
    const view = this.owner.addChild(type.createInstance().moveTo(x, y));
    view.addScript(script);
    return view;
  }

  // ---- Items that come off other items

  /** Creates the burning match that the player takes out of its box. */
  private createMatch(x: number, y: number): void {
    SoundMgr.instance.playSound('Chemistry/match');
    this.addItem(Match, new MatchScript(this.uncoveredArea), x, y);
  }

  /** Creates the loose cap when the player takes it off an alcohol lamp. */
  private createCapAlcoholLamp(lamp: AlcoholLamp, id: number): void {
    this.addItem(CapAlcoholLamp, new CapAlcoholLampScript(lamp, id), lamp.x, lamp.y);
  }

  /** The player has taken the cap off a bottle. Bottles of liquid don't send a kind. */
  private onCreateCapBottle(
    bottle: BottleLiquid | BottleSolid,
    id: number,
    kind: number = CapKind.Stopper,
  ): void {
    SoundMgr.instance.playSound('Chemistry/cap');
    const looseCap = this.addItem(CapBottle, new CapBottleScript(bottle, id), bottle.x, bottle.y);
    const { m_gaizi: attachedCap } = bottle;
    looseCap.m_c1.selectedPage = kind === CapKind.ScrewCap ? 'screwCap' : 'stopper';
    looseCap.m_pic.tint = attachedCap.m_pic.tint;
  }

  // ---- Guided experiments

  /** Puts the items of a guided experiment on the table. */
  initTestTemplate(template: TestTemplate, width: number): void {
    this.template = template;
    if (template.ID === Lesson.DustExplosion) this.prepareDustExplosionLesson(width / 2);
    if (template.ID === Lesson.Complexes) this.prepareComplexesLesson(width / 2);
  }

  private prepareDustExplosionLesson(centerX: number): void {
    this.addItem(DustVessel, new ExplosionVesselScript(), centerX - 550, 150);
    this.createEquipment(EquipmentKind.Candle, centerX + 200, 450);
    this.createEquipment(EquipmentKind.Match, centerX + 250, 450);
  }

  /** Puts a row of tubes, a row of droppers and three columns of bottles on the table. */
  private prepareComplexesLesson(centerX: number): void {
    this.createEquipmentRow(EquipmentKind.TestTube, { count: 4, y: 250 });
    this.createEquipmentRow(EquipmentKind.RubberDropper, { count: 5, y: 650 });
    const { columnCount, offsetX, top, columnWidth, lineHeight } = BOTTLE_GRID;
    for (const [i, chemicalId] of COMPLEXES_LESSON_CHEMICALS.entries()) {
      const x = centerX + offsetX + columnWidth * (i % columnCount);
      const y = top + lineHeight * Math.floor(i / columnCount);
      const row = TableMgr.inst.sys_ChemicalsMenu.getData(chemicalId);
      if (row) this.createBottle(row, x, y);
    }
  }

  private createEquipmentRow(kind: EquipmentKind, { count, y }: { count: number; y: number }): void {
    const { startX, spacingPx } = EQUIPMENT_ROW;
    for (let i = 0; i < count; i++) this.createEquipment(kind, startX + spacingPx * i, y);
  }

  clear(): void {
    this.template = null;
    this.owner.disposeChildren();
    this.panTo(0, 0);
  }

  // ---- Panning

  /** Moves the table with everything on it. */
  pan(dx: number, dy: number): void {
    this.panTo(this.owner.x + dx, this.owner.y + dy);
  }

  private panTo(x: number, y: number): void {
    this.owner.moveTo(x, y);
    this.bench.m_mat.moveTo(x, y);
    this.bench.m_tiles.moveTo(woodOffsetAt(x), woodOffsetAt(y));
  }
}

/** The wood repeats, so its tiles move by less than one pattern. They start one pattern earlier, to leave no gap. */
const woodOffsetAt = (tablePosition: number) => (tablePosition % WOOD_PATTERN_SIZE_PX) - WOOD_PATTERN_SIZE_PX;
