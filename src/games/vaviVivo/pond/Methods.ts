import type { FishMethod } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { LAST_ORDINARY_ID, SPECIAL_ID } from '../methods.ts';
import { methodPicture } from '../pictures.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { MethodItem } from '../ui/VaviVivo.gen.ts';
import { FightState } from './states.ts';

const HIT_MS = 200;
/** What each level adds to a method's damage. */
const PER_LEVEL = 0.1;

/** How much is seen of methods that do nothing now. */
const RESTING = 0.4;

enum Readiness {
  Ready = 0,
  Cooling = 1,
  Unknown = 2,
}

interface Cooling {
  readonly item: MethodItem;
  ms: number;
}

/** The methods at the left thumb: which are ready, and what the running one deals. */
export class Methods extends Script<GameUiComp> {
  private cooling: readonly Cooling[] = [];
  /** One a fish: until it is landed or lost, no other one works. */
  private inUse: FishMethod | null = null;
  private msLeft = 0;

  /** `hit` deals so many times the power of a pull. */
  constructor(private readonly hit: (times: number) => void) {
    super();
  }

  override awake(): void {
    const { m_methodList, m_specialList } = this.owner;
    m_methodList.setRenderer(MethodItem, (item, i) => this.render(item, i + 1, `${i + 1}`));
    m_specialList.setRenderer(MethodItem, (item, i) => this.render(item, i + SPECIAL_ID, ''));
    this.redraw();
  }

  redraw(): void {
    this.cooling = [];
    this.owner.m_methodList.count = LAST_ORDINARY_ID;
    this.owner.m_specialList.count = 1;
  }

  private render(item: MethodItem, id: number, title: string): void {
    const method = TableMgr.inst.sys_FishMethods.getData(id);
    const isKnown = method !== undefined && GameData.inst.getMethodsLevel(id) > 0;
    item.text = title;
    item.icon = method ? methodPicture(method) : '';
    item.m_CD.selectedIndex = isKnown ? Readiness.Ready : Readiness.Unknown;
    item.onClick = method ? () => this.use(item, method) : null;
  }

  private use(item: MethodItem, method: FishMethod): void {
    if (item.m_CD.selectedIndex !== Readiness.Ready || this.inUse) return;
    item.m_CD.selectedIndex = Readiness.Cooling;
    this.cooling = [...this.cooling, { item, ms: method.CD + method.AtkTime }];
    this.inUse = method;
    this.start(method);
  }

  /** A new method takes the place of the one that is still at work. */
  start(method: FishMethod): void {
    this.msLeft = method.AtkTime;
    gameClock.loop(HIT_MS, this, this.strike, [method]);
  }

  private strike({ ID, Attribute }: FishMethod): void {
    this.msLeft -= HIT_MS;
    if (this.msLeft <= 0) gameClock.clear(this, this.strike);
    this.hit(Attribute * (1 + GameData.inst.getMethodsLevel(ID) * PER_LEVEL));
  }

  /** The fish is in the basket, or away. */
  stop(): void {
    gameClock.clear(this, this.strike);
    this.inUse = null;
  }

  override update(ms: number): void {
    const { m_methodList, m_specialList, m_type } = this.owner;
    for (const list of [m_methodList, m_specialList]) list.alpha = this.inUse ? RESTING : 1;
    if (m_type.selectedIndex !== FightState.Fight) return;
    for (const each of this.cooling) {
      each.ms -= ms;
      if (each.ms <= 0) each.item.m_CD.selectedIndex = Readiness.Ready;
    }
    if (this.cooling.some((each) => each.ms <= 0)) this.cooling = this.cooling.filter((each) => each.ms > 0);
  }
}
