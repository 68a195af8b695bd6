import type { PointData } from 'pixi.js';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { clamp, input, Rectangle, stage } from '#engine';
import { ChemicalKind, Lesson, Tab } from '../kinds.ts';
import { pictureOf } from '../pictures.ts';
import { areaOf } from '../table/areas.ts';
import { itemsOn } from '../table/FittingPlaces.ts';
import type { LabTable } from '../table/LabTable.ts';
import { BottleScript } from '../things/BottleScript.ts';
import { CandleScript } from '../things/CandleScript.ts';
import { DropperScript } from '../things/DropperScript.ts';
import { ExplosionVesselScript } from '../things/ExplosionVesselScript.ts';
import type { LabItem } from '../things/LabItem.ts';
import { MatchBoxScript } from '../things/MatchBoxScript.ts';
import { TestTubeScript } from '../things/TestTubeScript.ts';
import type { MenuComp } from '../ui/GameChemistry.gen.ts';
import type { Experiment } from './experiments.ts';
import { complexes, firstExperiment } from './experiments.ts';
import type { Hint } from './Hint.ts';
import { MenuWay } from './MenuWay.ts';
import { Practice, practice } from './practice.ts';

/** Where the first things lie, so that each has room. */
const places = {
  tube: { x: 210, y: 396 },
  dropper: { x: 340, y: 436 },
} as const;

/** Where there is room for one thing more: the first free place is taken. */
const spares = [436, 216].flatMap((y) => [470, 650, 830, 290, 110].map((x) => ({ x, y })));
const SPARE = { width: 114, height: 168 } as const;
/** Where a finger looks for the table itself: there, and then between the things. */
const gaps = [0, 30, 60, 90].flatMap((by) => spares.map(({ x, y }) => ({ x: x + by, y: y + by })));
/** Any but the mouse, which is more exact. */
const FINGER = 1;
/** Kept free around both ends of a drag, so that a finger hits no button beside them. */
const TOUCH_MARGIN_PX = 10;

const nameOf = (id: number) => TableMgr.inst.sys_ChemicalsMenu.getData(id)?.Name ?? '';

/** Knows the next step of the experiment on the table, from what lies there and how far it is. */
export class ExperimentGuide {
  private readonly menu: MenuWay;

  constructor(
    private readonly table: LabTable,
    menu: MenuComp,
  ) {
    this.menu = new MenuWay(menu);
  }

  /** What to do next, or that the lesson has succeeded. */
  get words(): string {
    const isDone = this.table.template?.ID === Lesson.Complexes && this.hasCrystals;
    return isDone ? '成功了！析出蓝色晶体' : (this.next()?.words ?? '');
  }

  next(): Hint | null {
    const nextStep = this.nextStep();
    if (!nextStep) return null;
    const hint = this.carryCloser(nextStep) ?? nextStep;
    return this.wayBack(hint) ?? this.reachable(hint);
  }

  /** If both ends of a drag don't fit on the screen together, its object is first carried part of the way. */
  private carryCloser({ at, to }: Hint): Hint | null {
    const item = this.itemWith(at);
    if (!item || !to) return null;
    const { width, height } = this.table.reach.largestFreeArea.pad(-TOUCH_MARGIN_PX);
    const { x, y } = item.grip.middleIn(stage);
    if (Math.abs(to.x - x) <= width && Math.abs(to.y - y) <= height) return null;
    // Half of the screen can be crossed from almost anywhere without pulling at the table first.
    const end = {
      x: clamp(to.x, x - width / 2, x + width / 2),
      y: clamp(to.y, y - height / 2, y + height / 2),
    };
    return { words: '离得太远，先拿近一点', at: item.grip, to: end };
  }

  /** The item on the table that an object belongs to. */
  private itemWith(object: DisplayObject): LabItem | undefined {
    return itemsOn(this.table.owner).find(({ owner }) => owner === object || owner === object.parent);
  }

  /** A table can be pushed away until what is needed lies out of sight or under the menu: it is pulled back. */
  private wayBack({ at, to }: Hint): Hint | null {
    if (!this.itemWith(at)) return null;
    const { reach } = this.table;
    const { x, y } = at.middleIn(stage);
    const needed = new Rectangle(x, y).enlarge(new Rectangle(to?.x ?? x, to?.y ?? y));
    needed.pad(TOUCH_MARGIN_PX);
    const [byX, byY] = reach.wayOut(needed);
    if (Math.hypot(byX, byY) < 1) return null;
    const from = gaps.find((gap) => !input.isTouchOn(this.table.owner, { id: FINGER, ...gap }));
    if (!from) return null;
    const end = new Rectangle(from.x + byX, from.y + byY);
    const [backX, backY] = reach.wayOut(end);
    return { words: '东西在屏幕外，把桌面拖回来', at, from, to: { x: end.x + backX, y: end.y + backY } };
  }

  /** Where a finger would take hold of something else, that is put aside first. */
  private reachable(hint: Hint): Hint {
    const { x, y } = hint.at.middleIn(stage);
    const finger = { id: FINGER, x, y };
    if (input.isTouchOn(hint.at, finger)) return hint;
    const cover = itemsOn(this.table.owner).find(({ owner }) => input.isTouchOn(owner, finger));
    if (!cover || cover.owner === hint.at.parent) return hint;
    return { words: '先把上面的东西移开', at: cover.grip, to: this.freePlace };
  }

  private nextStep(): Hint | null {
    const template = this.table.template?.ID;
    if (template === Lesson.DustExplosion) return this.dustExplosion();
    if (template === Lesson.Complexes)
      return this.hasCrystals ? this.menu.toOpened(template) : this.drip(complexes);
    if (practice.value === Practice.None && this.all(TestTubeScript).some(({ hasReacted }) => hasReacted)) {
      practice.value = Practice.Reaction;
    }
    const others = practice.value === Practice.Reaction ? this.menu.toMore() : null;
    const next = others ?? this.menu.toOpened(template);
    return next ?? (practice.value === Practice.None ? this.drip(firstExperiment) : null);
  }

  private all<Item extends LabItem>(type: new (...args: never[]) => Item): Item[] {
    return itemsOn(this.table.owner).filter((item): item is Item => item instanceof type);
  }

  /** What the lesson of complexes is about. */
  private get hasCrystals(): boolean {
    return this.all(TestTubeScript).some(({ contents }) =>
      contents.some(({ ID }) => ID === ChemicalKind.BlueCrystals),
    );
  }

  private dustExplosion(): Hint | null {
    const [vessel] = this.all(ExplosionVesselScript);
    // Flour that flies needs its time: another squeeze would only begin anew.
    if (vessel?.hasCandle)
      return vessel.isBlown ? null : { words: '捏一下气球，吹起面粉', at: vessel.owner.m_touch };
    const [candle] = this.all(CandleScript);
    const [matches] = this.all(MatchBoxScript);
    if (!vessel || !candle) return this.menu.toAgain(Lesson.DustExplosion);
    if (candle.burns) {
      const to = vessel.owner.m_lz.middleIn(stage);
      return { words: '把点燃的蜡烛放进罩子里', at: candle.owner, to, thing: pictureOf('candle') };
    }
    const to = candle.owner.m_fire.middleIn(stage);
    return matches
      ? { words: '抽一根火柴，点燃蜡烛', at: matches.owner.m_hc, to, thing: pictureOf('match') }
      : this.menu.toAgain(Lesson.DustExplosion);
  }

  /** One liquid after the other into the tube that has most already. */
  private drip(experiment: Experiment): Hint | null {
    const fullness = ({ contents, m_dripperComp }: TestTubeScript) =>
      contents.length + (m_dripperComp ? 0.5 : 0);
    const [tube] = this.all(TestTubeScript).sort((a, b) => fullness(b) - fullness(a));
    const droppers = this.all(DropperScript).sort((a, b) => a.owner.x - b.owner.x);
    if (!tube) return this.menu.toThing(Tab.Glass, '试管', places.tube);
    if (!droppers[0]) return this.menu.toThing(Tab.Glass, '胶头滴管', places.dropper);
    const isIn = (ids: readonly number[]) => tube.contents.some(({ ID }) => ids.includes(ID));
    const dose = experiment.find(({ until }) => !isIn(until));
    if (!dose) return null;
    const full = droppers.find(({ m_data }) => m_data?.ID === dose.id);
    if (full) return this.squeeze(full, tube, tube.owner.m_xz, ['试管', '滴进去']);
    const bottle = this.all(BottleScript).find(({ row }) => row.ID === dose.id);
    const name = nameOf(dose.id);
    if (!bottle) return this.menu.toThing(Tab.Liquids, name, this.freePlace);
    if (!bottle.isOpen) return { words: `点瓶塞，打开${name}`, at: bottle.owner.m_gaizi };
    const dipped = droppers.find(({ owner }) => owner === bottle.m_dripperComp);
    return this.squeeze(dipped ?? droppers[0], bottle, bottle.owner.m_gaizi, [name, '吸一点']);
  }

  /** Into a vessel by its mouth first. */
  private squeeze(
    { owner }: DropperScript,
    { m_dripperComp }: LabItem,
    mouth: DisplayObject,
    [vessel, act]: readonly [string, string],
  ): Hint {
    if (owner === m_dripperComp) return { words: `捏一下红胶头，${act}`, at: owner.m_bulb };
    return {
      words: `把滴管插进${vessel}`,
      at: owner,
      to: mouth.middleIn(stage),
      thing: pictureOf('dropper'),
    };
  }

  private get freePlace(): PointData {
    const taken = itemsOn(this.table.owner).map(({ owner }) => areaOf(owner));
    const isFree = ({ x, y }: PointData) => {
      const place = new Rectangle(x - SPARE.width / 2, y - SPARE.height / 2, SPARE.width, SPARE.height);
      return !taken.some((area) => area.intersects(place));
    };
    return spares.find(isFree) ?? spares[0]!;
  }
}
