import type { Fish } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { showDamage } from '#shell/effects/damageNumber';
import type { FishingGameWnd as View } from '../ui/VaviVivo.gen.ts';
import { Angler } from './Angler.ts';
import { Combo } from './Combo.ts';
import { MethodButtons } from './MethodButtons.ts';
import { randomItem } from './Shoal.ts';
import { FightState, RodState } from './states.ts';
import { TugOfWar } from './TugOfWar.ts';

/** Time from casting the line until a fish bites. */
const BITE_DELAY_MS = 2000;

/** A hit pulls the fish nearer only if the damage is more than this share of the weight. */
const MIN_DAMAGE_PER_WEIGHT = 1 / 250;

/** Power that the player gains per jin (500 g) of a catch. */
const POWER_GAIN_PER_JIN = 1 / 2000;

export interface Catch {
  readonly fish: Fish;
  /** Coins for the fish. The number is also its weight in jin (500 g). */
  readonly coins: number;
  /** Whether this is the heaviest catch so far. */
  readonly isRecord: boolean;
}

/** Controls fishing, from casting the line to the catch. */
export class Fishing extends Script<View> {
  readonly angler: Angler;
  readonly methodButtons: MethodButtons;
  readonly combo: Combo;
  /** Damage of one pull. */
  power = 0;
  /** The fish on the hook. */
  private hookedFish: Fish | null = null;
  /** Weight of the fish in jin (500 g). It has as many hit points, and brings as many coins. */
  private weight = 0;
  lastCatch: Catch | null = null;
  private readonly tugOfWar: TugOfWar;

  constructor(
    view: View,
    private readonly fishRows: readonly Fish[],
    private readonly onCatch: () => void,
  ) {
    super();
    const { m_player, m_gameUI } = view;
    this.angler = m_player.addScript(new Angler());
    this.methodButtons = m_gameUI.addScript(
      new MethodButtons((powerFactor) => this.hit(this.power * powerFactor)),
    );
    this.tugOfWar = new TugOfWar(view);
    this.combo = m_gameUI.addScript(new Combo((method) => this.methodButtons.start(method)));
  }

  get rodState(): RodState {
    return this.owner.m_gameUI.m_ganBtn.m_type.selectedIndex;
  }
  private set rodState(state: RodState) {
    const { m_ganBtn, m_c1 } = this.owner.m_gameUI;
    m_ganBtn.m_type.selectedIndex = state;
    m_c1.selectedIndex = state === RodState.Hook ? 1 : 0;
  }

  get fightState(): FightState {
    return this.owner.m_gameUI.m_type.selectedIndex;
  }
  private set fightState(state: FightState) {
    this.owner.m_gameUI.m_type.selectedIndex = state;
  }

  // ---- The rod button

  pressRodButton(): void {
    const { rodState } = this;
    if (rodState === RodState.Cast) this.cast();
    else if (rodState === RodState.ReelIn) this.reelIn();
    else if (rodState === RodState.Hook) this.hook();
    else if (rodState === RodState.Pull) this.pull();
  }

  private cast(): void {
    SoundMgr.instance.playSound('VaviVivo/cast');
    this.rodState = RodState.Busy;
    this.owner.m_gameUI.m_nlBar.value = 0;
    this.angler.cast(() => {
      this.rodState = RodState.ReelIn;
    });
    gameClock.once(BITE_DELAY_MS, this, this.bite);
  }

  private reelIn(): void {
    gameClock.clear(this, this.bite);
    this.rodState = RodState.Busy;
    this.angler.reelIn(() => {
      this.rodState = RodState.Cast;
    });
  }

  private bite(): void {
    const { m_gameUI } = this.owner;
    const fish = randomItem(this.fishRows);
    this.hookedFish = fish;
    this.weight = Utils.MakeRandomInt(fish.MaxWeight, fish.MinWeight);
    this.rodState = RodState.Hook;
    this.angler.showHookedFish(fish);
    m_gameUI.m_fishBar.max = this.weight;
    m_gameUI.m_fishBar.value = this.weight;
    m_gameUI.m_weight.text = `${this.weight}斤`;
    m_gameUI.m_fishName.text = fish.Name;
    m_gameUI.m_sgl.play();
    SoundMgr.instance.playSound('VaviVivo/bite');
  }

  /** Starts the fight. The press that hooks the fish is also the first pull. */
  private hook(): void {
    this.methodButtons.redraw();
    this.rodState = RodState.Pull;
    this.fightState = FightState.Fight;
    this.tugOfWar.reset();
    this.pull();
  }

  private pull(): void {
    this.hit(this.power);
    if (this.fightState !== FightState.Fight) return;
    const { m_nlBar } = this.owner.m_gameUI;
    m_nlBar.value++;
    if (m_nlBar.value < m_nlBar.max) return;
    m_nlBar.value = 0;
    this.fightState = FightState.Full;
  }

  // ---- The fight

  private hit(damage: number): void {
    const { m_fishBar } = this.owner.m_gameUI;
    if (m_fishBar.value <= 0) return;
    const { angler, owner } = this;
    angler.pull();
    SoundMgr.instance.playSound('VaviVivo/pull');
    showDamage(owner.m_player, angler.float, Math.max(1, Math.round(damage)), 'dealt');
    m_fishBar.value -= damage;
    if (m_fishBar.value <= 0) this.landFish();
    else if (!this.isTooHeavy(damage)) this.tugOfWar.pull();
  }

  private isTooHeavy(damage: number): boolean {
    return this.weight * MIN_DAMAGE_PER_WEIGHT >= damage;
  }

  override update(): void {
    if (this.rodState === RodState.Pull && this.fightState !== FightState.Combo) this.moveFish();
    this.tugOfWar.showProgress(this.rodState === RodState.Pull);
  }

  private moveFish(): void {
    this.tugOfWar.moveFish();
    if (this.tugOfWar.hasFishEscaped) this.loseFish();
  }

  private loseFish(): void {
    this.endFight();
    Tips.showTips(this.isTooHeavy(this.power) ? '这条鱼太重了，先练练力量吧！' : '鱼跑掉了，拉快一点！');
    SoundMgr.instance.playSound('VaviVivo/lost');
    this.angler.splash();
    this.angler.reelIn(() => {
      this.rodState = RodState.Cast;
    });
  }

  private endFight(): void {
    this.combo.stopCountdown();
    this.methodButtons.stop();
    this.rodState = RodState.Busy;
    this.fightState = FightState.None;
  }

  // ---- The catch

  /** Saves the catch at once. The player keeps it even if the page is closed before the animation ends. */
  private landFish(): void {
    const { hookedFish, weight } = this;
    if (!hookedFish) return;
    this.endFight();
    const { inst } = GameData;
    this.lastCatch = { fish: hookedFish, coins: weight, isRecord: weight > inst.maxWeight };
    inst.ATK += weight * POWER_GAIN_PER_JIN;
    inst.fishCoin += weight;
    inst.maxWeight = Math.max(inst.maxWeight, weight);
    SoundMgr.instance.playSound('VaviVivo/catch');
    this.angler.flyToAngler(hookedFish, () => {
      this.rodState = RodState.Cast;
      this.onCatch();
    });
    this.angler.reelIn();
  }
}
