import type { PointData } from 'pixi.js';
import type { TestTemplate } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { Tab } from '../kinds.ts';
import { pictureOf } from '../pictures.ts';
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
import { Practice, practice } from './practice.ts';

/** What to press next, and where to take it. */
export interface Hint {
  readonly words: string;
  readonly at: DisplayObject;
  /** A place on the stage. */
  readonly to?: PointData;
  /** The picture of what is taken there, by its address. */
  readonly thing?: string;
}

/** Where the first things are taken, so that each has room. */
const places = {
  tube: { x: 210, y: 520 },
  dropper: { x: 340, y: 560 },
  bottles: { x: 470, y: 560 },
} as const;
const BOTTLES_APART = 180;
const OPEN_MENU = '点箭头，打开菜单';

const nameOf = (id: number) => TableMgr.inst.sys_ChemicalsMenu.getData(id)?.Name ?? '';

/** Knows the next step of the experiment on the table, from what lies there and how far it is. */
export class ExperimentGuide {
  constructor(
    private readonly table: LabTable,
    private readonly menu: MenuComp,
  ) {}

  /** What to do next, or that the lesson has succeeded. */
  get words(): string {
    const isDone = this.table.template?.ID === 2 && !this.drip(complexes);
    return isDone ? '成功了！析出蓝色晶体' : (this.next()?.words ?? '');
  }

  next(): Hint | null {
    const template = this.table.template?.ID;
    if (template === 1) return this.dustExplosion();
    if (template === 2) return this.drip(complexes) ?? this.openedExperiment();
    if (practice.value === Practice.None && this.all(TestTubeScript).some(({ hasReacted }) => hasReacted)) {
      practice.value = Practice.Reaction;
    }
    const others = practice.value === Practice.Reaction ? this.moreExperiments() : null;
    const next = others ?? this.openedExperiment();
    return next ?? (practice.value === Practice.None ? this.drip(firstExperiment) : null);
  }

  /** A video has only unlocked it: another press lays it out. */
  private openedExperiment(): Hint | null {
    const { m_inout, m_menuMode, m_mbList } = this.menu;
    if (m_inout.selectedPage === 'out' || m_menuMode.selectedPage !== 'templates') return null;
    const templates = TableMgr.inst.sys_TestTemplate.getArr();
    const isNew = ({ ID }: TestTemplate) =>
      GameData.inst.hasUnlockTemplate(ID) && ID !== this.table.template?.ID;
    const row = m_mbList.rowAt(templates.findIndex(isNew));
    return row && { words: '点一下，开始这个实验', at: row };
  }

  /** Where others are that one can follow. */
  private moreExperiments(): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_guidedTab } = this.menu;
    if (m_inout.selectedPage === 'out') return { words: OPEN_MENU, at: m_inBtn };
    if (m_menuMode.selectedPage !== 'templates') return { words: '成功！点“跟着做”看更多', at: m_guidedTab };
    practice.value = Practice.Done;
    return null;
  }

  private all<Item extends LabItem>(type: new (...args: never[]) => Item): Item[] {
    return itemsOn(this.table.owner).filter((item): item is Item => item instanceof type);
  }

  private dustExplosion(): Hint | null {
    const [vessel] = this.all(ExplosionVesselScript);
    if (!vessel) return null;
    // Flour that flies needs its time: another squeeze would only begin anew.
    if (vessel.hasCandle)
      return vessel.isBlown ? null : { words: '捏一下气球，吹起面粉', at: vessel.owner.m_touch };
    const [candle] = this.all(CandleScript);
    const [matches] = this.all(MatchBoxScript);
    if (!candle) return null;
    if (candle.burns) {
      const to = vessel.owner.m_lz.middleIn(stage);
      return { words: '把点燃的蜡烛放进罩子里', at: candle.owner, to, thing: pictureOf('candle') };
    }
    const to = candle.owner.m_fire.middleIn(stage);
    return matches
      ? { words: '抽一根火柴，点燃蜡烛', at: matches.owner.m_hc, to, thing: pictureOf('match') }
      : null;
  }

  /** One liquid after the other into the tube that has most already. */
  private drip(experiment: Experiment): Hint | null {
    const fullness = ({ contents, m_dripperComp }: TestTubeScript) =>
      contents.length + (m_dripperComp ? 0.5 : 0);
    const [tube] = this.all(TestTubeScript).sort((a, b) => fullness(b) - fullness(a));
    const droppers = this.all(DropperScript).sort((a, b) => a.owner.x - b.owner.x);
    if (!tube) return this.fromMenu(Tab.Glass, '试管', places.tube);
    if (!droppers[0]) return this.fromMenu(Tab.Glass, '胶头滴管', places.dropper);
    const isIn = (ids: readonly number[]) => tube.contents.some(({ ID }) => ids.includes(ID));
    const dose = experiment.find(({ until }) => !isIn(until));
    if (!dose) return null;
    const full = droppers.find(({ m_data }) => m_data?.ID === dose.id);
    if (full) return this.squeeze(full, tube, tube.owner.m_xz, ['试管', '滴进去']);
    const bottle = this.all(BottleScript).find(({ row }) => row.ID === dose.id);
    const name = nameOf(dose.id);
    if (!bottle) return this.fromMenu(Tab.Liquids, name, this.nextBottlePlace);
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

  private get nextBottlePlace(): PointData {
    const { x, y } = places.bottles;
    return { x: x + this.all(BottleScript).length * BOTTLES_APART, y };
  }

  private fromMenu(tab: number, name: string, to: PointData): Hint | null {
    const { m_inout, m_inBtn, m_menuMode, m_menu1, m_qcList, m_ypList } = this.menu;
    if (m_inout.selectedPage === 'out') return { words: OPEN_MENU, at: m_inBtn };
    const button =
      m_menuMode.selectedPage === 'templates' ? this.menu.m_freeTab : this.menu.getChild(`tab${tab}`);
    if (m_menuMode.selectedPage === 'templates' || m_menu1.selectedIndex !== tab)
      return button && { words: `点“${button.text}”`, at: button };
    const list = tab === Tab.Glass ? m_qcList : m_ypList;
    const row = list.rows.find((each) => each.name === name);
    if (!row) return null;
    // Whoever has scrolled it away looks for something else.
    const { x, y } = row.middleIn(list);
    return list.covers(x, y) ? { words: `把${name}拖到桌上`, at: row, to, thing: row.icon } : null;
  }
}
