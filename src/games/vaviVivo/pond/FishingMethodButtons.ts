import type { FishMethod } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { LAST_ORDINARY_METHOD_ID, SPECIAL_METHOD_ID } from '../methods.ts';
import { methodPictureUrl } from '../pictures.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { MethodItem } from '../ui/VaviVivo.gen.ts';
import { FightState } from './states.ts';

const METHOD_HIT_INTERVAL_MS = 200;
const DAMAGE_BONUS_PER_METHOD_LEVEL = 0.1;

/** Opacity of the buttons while no method can be used. */
const DISABLED_BUTTON_ALPHA = 0.4;

enum MethodButtonPage {
  Ready = 0,
  CoolingDown = 1,
  NotLearnt = 2,
}

interface CoolingMethodButton {
  readonly item: MethodItem;
  msLeft: number;
}

/** The buttons for fishing methods. Also deals the damage of the running method. */
export class FishingMethodButtons extends Script<GameUiComp> {
  private coolingButtons: readonly CoolingMethodButton[] = [];
  /** The method that the player has chosen for this fish. The other buttons are disabled until the fight ends. */
  private chosenMethod: FishMethod | null = null;
  private methodMsLeft = 0;

  /** `hitFish` damages the fish. The factor multiplies the damage of a pull. */
  constructor(private readonly hitFish: (powerFactor: number) => void) {
    super();
  }

  override awake(): void {
    const { m_methodList, m_specialList } = this.owner;
    m_methodList.setRenderer(MethodItem, (item, i) => this.renderButton(item, i + 1, `${i + 1}`));
    m_specialList.setRenderer(MethodItem, (item, i) => this.renderButton(item, i + SPECIAL_METHOD_ID, ''));
    this.redrawButtons();
  }

  redrawButtons(): void {
    this.coolingButtons = [];
    this.owner.m_methodList.count = LAST_ORDINARY_METHOD_ID;
    this.owner.m_specialList.count = 1;
  }

  /** Methods that the player hasn't learnt are visible, but can't be used. */
  private renderButton(item: MethodItem, methodId: number, title: string): void {
    const method = TableMgr.inst.sys_FishMethods.getData(methodId);
    const isLearnt = method !== undefined && GameData.inst.getMethodsLevel(methodId) > 0;
    item.text = title;
    item.icon = method ? methodPictureUrl(method) : '';
    item.m_CD.selectedIndex = isLearnt ? MethodButtonPage.Ready : MethodButtonPage.NotLearnt;
    item.onClick = method ? () => this.useMethodIfReady(item, method) : null;
  }

  /** The method can be used again after the attack and a cooldown. */
  private useMethodIfReady(item: MethodItem, method: FishMethod): void {
    const { m_CD: buttonPage } = item;
    const isReady = buttonPage.selectedIndex === MethodButtonPage.Ready;
    if (!isReady || this.chosenMethod) return;
    buttonPage.selectedIndex = MethodButtonPage.CoolingDown;
    this.coolingButtons = [...this.coolingButtons, { item, msLeft: method.AtkTime + method.CD }];
    this.chosenMethod = method;
    this.startFishingMethod(method);
  }

  /** Starts a method. It replaces one that is still running. */
  startFishingMethod(method: FishMethod): void {
    this.methodMsLeft = method.AtkTime;
    gameClock.loop(METHOD_HIT_INTERVAL_MS, this, this.dealMethodDamage, [method]);
  }

  private dealMethodDamage({ ID, Attribute }: FishMethod): void {
    this.methodMsLeft -= METHOD_HIT_INTERVAL_MS;
    if (this.methodMsLeft <= 0) gameClock.clear(this, this.dealMethodDamage);
    const levelBonus = GameData.inst.getMethodsLevel(ID) * DAMAGE_BONUS_PER_METHOD_LEVEL;
    this.hitFish(Attribute * (1 + levelBonus));
  }

  /** Call this when the fish is caught or lost. */
  stopFishingMethod(): void {
    gameClock.clear(this, this.dealMethodDamage);
    this.chosenMethod = null;
  }

  override update(ms: number): void {
    const { m_methodList, m_specialList, m_type: fightState } = this.owner;
    const alpha = this.chosenMethod ? DISABLED_BUTTON_ALPHA : 1;
    m_methodList.alpha = alpha;
    m_specialList.alpha = alpha;
    if (fightState.selectedIndex === FightState.Fight) this.updateCooldowns(ms);
  }

  private updateCooldowns(ms: number): void {
    for (const button of this.coolingButtons) {
      button.msLeft -= ms;
      if (button.msLeft <= 0) button.item.m_CD.selectedIndex = MethodButtonPage.Ready;
    }
    this.coolingButtons = this.coolingButtons.filter(({ msLeft }) => msLeft > 0);
  }
}
