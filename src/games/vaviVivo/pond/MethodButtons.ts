import type { FishMethod } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { LAST_ORDINARY_METHOD_ID, SPECIAL_METHOD_ID } from '../methods.ts';
import { methodPicture } from '../pictures.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { MethodItem } from '../ui/VaviVivo.gen.ts';
import { FightState } from './states.ts';

const HIT_INTERVAL_MS = 200;
/** What each level adds to a method's damage. */
const DAMAGE_BONUS_PER_LEVEL = 0.1;

/** How much is seen of methods that do nothing now. */
const DISABLED_ALPHA = 0.4;

enum ButtonPage {
  Ready = 0,
  CoolingDown = 1,
  NotLearnt = 2,
}

interface CoolingButton {
  readonly item: MethodItem;
  msLeft: number;
}

/** The methods at the left thumb: which are ready, and what the running one deals. */
export class MethodButtons extends Script<GameUiComp> {
  private coolingButtons: readonly CoolingButton[] = [];
  /** One a fish: until it is landed or lost, no other one works. */
  private chosenMethod: FishMethod | null = null;
  private methodMsLeft = 0;

  /** `hit` deals so many times the power of a pull. */
  constructor(private readonly hitFish: (powerFactor: number) => void) {
    super();
  }

  override awake(): void {
    const { m_methodList, m_specialList } = this.owner;
    m_methodList.setRenderer(MethodItem, (item, i) => this.renderButton(item, i + 1, `${i + 1}`));
    m_specialList.setRenderer(MethodItem, (item, i) => this.renderButton(item, i + SPECIAL_METHOD_ID, ''));
    this.redraw();
  }

  redraw(): void {
    this.coolingButtons = [];
    this.owner.m_methodList.count = LAST_ORDINARY_METHOD_ID;
    this.owner.m_specialList.count = 1;
  }

  private renderButton(item: MethodItem, id: number, title: string): void {
    const method = TableMgr.inst.sys_FishMethods.getData(id);
    const isLearnt = method !== undefined && GameData.inst.getMethodsLevel(id) > 0;
    item.text = title;
    item.icon = method ? methodPicture(method) : '';
    item.m_CD.selectedIndex = isLearnt ? ButtonPage.Ready : ButtonPage.NotLearnt;
    item.onClick = method ? () => this.pressButton(item, method) : null;
  }

  private pressButton(item: MethodItem, method: FishMethod): void {
    if (item.m_CD.selectedIndex !== ButtonPage.Ready || this.chosenMethod) return;
    item.m_CD.selectedIndex = ButtonPage.CoolingDown;
    this.coolingButtons = [...this.coolingButtons, { item, msLeft: method.CD + method.AtkTime }];
    this.chosenMethod = method;
    this.start(method);
  }

  /** A new method takes the place of the one that is still at work. */
  start(method: FishMethod): void {
    this.methodMsLeft = method.AtkTime;
    gameClock.loop(HIT_INTERVAL_MS, this, this.hitOnce, [method]);
  }

  private hitOnce({ ID, Attribute }: FishMethod): void {
    this.methodMsLeft -= HIT_INTERVAL_MS;
    if (this.methodMsLeft <= 0) gameClock.clear(this, this.hitOnce);
    this.hitFish(Attribute * (1 + GameData.inst.getMethodsLevel(ID) * DAMAGE_BONUS_PER_LEVEL));
  }

  /** The fish is in the basket, or away. */
  stop(): void {
    gameClock.clear(this, this.hitOnce);
    this.chosenMethod = null;
  }

  override update(ms: number): void {
    const { m_methodList, m_specialList, m_type } = this.owner;
    for (const list of [m_methodList, m_specialList]) list.alpha = this.chosenMethod ? DISABLED_ALPHA : 1;
    if (m_type.selectedIndex !== FightState.Fight) return;
    for (const each of this.coolingButtons) {
      each.msLeft -= ms;
      if (each.msLeft <= 0) each.item.m_CD.selectedIndex = ButtonPage.Ready;
    }
    if (this.coolingButtons.some((each) => each.msLeft <= 0))
      this.coolingButtons = this.coolingButtons.filter((each) => each.msLeft > 0);
  }
}
