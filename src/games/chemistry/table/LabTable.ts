import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChemicalsMenu, TestTemplate } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { EquipmentKind, State } from '../kinds.ts';
import { BottleScript } from '../things/BottleScript.ts';
import { CandleScript } from '../things/CandleScript.ts';
import { CapAlcoholLampScript } from '../things/CapAlcoholLampScript.ts';
import { CapBottleScript } from '../things/CapBottleScript.ts';
import { DropperScript } from '../things/DropperScript.ts';
import { ExplosionVesselScript } from '../things/ExplosionVesselScript.ts';
import { LabEquipmentScript } from '../things/LabEquipmentScript.ts';
import type { LabItem } from '../things/LabItem.ts';
import { MatchBoxScript } from '../things/MatchBoxScript.ts';
import { MatchScript } from '../things/MatchScript.ts';
import { MedicineSpoonScript } from '../things/MedicineSpoonScript.ts';
import { SolidBottleScript } from '../things/SolidBottleScript.ts';
import { TestTubeScript } from '../things/TestTubeScript.ts';
import { TweezersScript } from '../things/TweezersScript.ts';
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
import type { Reach } from './Reach.ts';

/** The pattern of the table top repeats after so much. */
const TILE_PX = 640;
/** What is printed on the mat would be read through glass: as soon as something lies there it is as faint as that. */
const FAINT = 0.3;
const FADES = 0.1;

/** The table of the lab: all that is on it is its child, with a script that knows what the thing does. */
export class LabTable extends Script<Component> {
  /** What was laid out last, while it is there. */
  template: TestTemplate | null = null;

  constructor(
    private readonly bench: Bench,
    readonly reach: Reach,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_MATCH, this, this.createMatch);
    EventBus.On(EventNames.MVC_CREATE_ALCOHOL_LAMP, this, this.createCapAlcoholLamp);
    EventBus.On(EventNames.MVC_CREATE_CAP_BOTTLE, this, this.onCreateCapBottle);
  }

  override update(): void {
    const { m_elements } = this.bench.m_mat;
    m_elements.alpha += ((this.owner.children.length ? FAINT : 1) - m_elements.alpha) * FADES;
  }

  get hasReacted(): boolean {
    return this.owner.children.some((child) => child.getScript(TestTubeScript)?.hasReacted);
  }

  // ---- What comes from the menu

  /** A thing of the menu by its id; an unknown one is nothing. */
  createEquipment(kind: EquipmentKind, x: number, y: number): Component | null {
    switch (kind) {
      case EquipmentKind.AlcoholLamp:
        return this.put(AlcoholLamp, new LabEquipmentScript(), x, y);
      case EquipmentKind.Candle:
        return this.put(Candle, new CandleScript(), x, y);
      case EquipmentKind.Match:
        return this.put(MatchBox, new MatchBoxScript(), x, y);
      case EquipmentKind.MedicineSpoon:
        return this.put(MedicineSpoon, new MedicineSpoonScript(), x, y);
      case EquipmentKind.RubberDropper:
        return this.put(RubberDropper, new DropperScript(), x, y);
      case EquipmentKind.TestTube:
        return this.put(TestTube, new TestTubeScript(), x, y);
      case EquipmentKind.Tweezers:
        return this.put(Tweezers, new TweezersScript(), x, y);
      default:
        return null;
    }
  }

  createBottle(row: ChemicalsMenu, x: number, y: number): Component {
    return row.State === State.Liquid
      ? this.put(BottleLiquid, new BottleScript(row), x, y)
      : this.put(BottleSolid, new SolidBottleScript(row), x, y);
  }

  private put<View extends Component>(
    type: { createInstance(): View },
    script: LabItem<View>,
    x: number,
    y: number,
  ): View {
    const view = this.owner.addChild(type.createInstance().moveTo(x, y));
    view.addScript(script);
    return view;
  }

  // ---- What comes off other things, into the hand

  private createMatch(x: number, y: number): void {
    SoundMgr.instance.playSound('Chemistry/match');
    this.put(Match, new MatchScript(this.reach), x, y);
  }

  private createCapAlcoholLamp(lamp: AlcoholLamp, id: number): void {
    this.put(CapAlcoholLamp, new CapAlcoholLampScript(lamp, id), lamp.x, lamp.y);
  }

  /** Bottles of liquid name no kind: theirs is a stopper. */
  private onCreateCapBottle(bottle: BottleLiquid | BottleSolid, id: number, kind = 1): void {
    SoundMgr.instance.playSound('Chemistry/cap');
    const cap = this.put(CapBottle, new CapBottleScript(bottle, id), bottle.x, bottle.y);
    cap.m_c1.selectedIndex = kind - 1;
    cap.m_pic.tint = bottle.m_gaizi.m_pic.tint;
  }

  // ---- Experiments that are laid out

  initTestTemplate(template: TestTemplate, width: number): void {
    const { ID } = template;
    this.template = template;
    const middle = width / 2;
    if (ID === 1) {
      this.put(DustVessel, new ExplosionVesselScript(), middle - 550, 150);
      this.createEquipment(EquipmentKind.Candle, middle + 200, 450);
      this.createEquipment(EquipmentKind.Match, middle + 250, 450);
    }
    if (ID === 2) {
      for (let i = 0; i < 4; i++) this.createEquipment(EquipmentKind.TestTube, 100 + 70 * i, 250);
      for (let i = 0; i < 5; i++) this.createEquipment(EquipmentKind.RubberDropper, 100 + 70 * i, 650);
      for (const [i, id] of [3, 9, 5, 8, 12, 2, 6, 7].entries()) {
        const row = TableMgr.inst.sys_ChemicalsMenu.getData(id);
        if (row) this.createBottle(row, middle - 150 + 130 * (i % 3), 100 + 220 * Math.floor(i / 3));
      }
    }
  }

  clear(): void {
    this.template = null;
    this.owner.disposeChildren();
    this.panTo(0, 0);
  }

  // ---- The table itself

  pan(byX: number, byY: number): void {
    this.panTo(this.owner.x + byX, this.owner.y + byY);
  }

  private panTo(x: number, y: number): void {
    this.owner.moveTo(x, y);
    this.bench.m_mat.moveTo(x, y);
    this.bench.m_tiles.moveTo((x % TILE_PX) - TILE_PX, (y % TILE_PX) - TILE_PX);
  }
}
