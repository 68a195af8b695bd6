import type { Fish } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { showDamage } from '#shell/effects/damageNumber';
import type { ProgressBar } from '#toolkit';
import type { FishingGameWnd as View } from '../ui/VaviVivo.gen.ts';
import { Angler } from './Angler.ts';
import { ComboPanel } from './ComboPanel.ts';
import { FishingMethodButtons } from './FishingMethodButtons.ts';
import { randomItem } from './PondFish.ts';
import { FightState, RodAction } from './states.ts';
import { TugOfWar } from './TugOfWar.ts';

/** Time from casting the line until a fish bites. */
const BITE_DELAY_MS = 2000;

/** A hit pulls the fish nearer only if the damage is more than this share of the weight. */
const MIN_PULL_DAMAGE_PER_JIN = 1 / 250;

/** Power that the player gains per jin (500 g) of a catch. */
const POWER_GAIN_PER_JIN = 1 / 2000;

export interface FishCatch {
  readonly fish: Fish;
  /** In jin (500 g). */
  readonly weight: number;
  readonly coins: number;
  /** Whether this is the heaviest catch so far. */
  readonly isRecord: boolean;
}

/** Controls fishing, from casting the line to the catch. */
export class Fishing extends Script<View> {
  readonly angler: Angler;
  readonly methodButtons: FishingMethodButtons;
  readonly comboPanel: ComboPanel;
  /** Damage of one pull. */
  damagePerPull = 0;
  /** The fish on the hook. */
  private hookedFish: Fish | null = null;
  /** Weight of the fish in jin (500 g). It has as many hit points, and brings as many coins. */
  private fishWeight = 0;
  lastCatch: FishCatch | null = null;
  private readonly tugOfWar: TugOfWar;

  constructor(
    view: View,
    private readonly fishRows: readonly Fish[],
    private readonly onFishCaught: () => void,
  ) {
    super();
    const { m_player, m_gameUI } = view;
    this.angler = m_player.addScript(new Angler());
    this.methodButtons = m_gameUI.addScript(
      new FishingMethodButtons((powerFactor) => this.hit(this.damagePerPull * powerFactor)),
    );
    this.tugOfWar = new TugOfWar(view);
    this.comboPanel = m_gameUI.addScript(
      new ComboPanel((method) => this.methodButtons.startFishingMethod(method)),
    );
  }

  get nextRodAction(): RodAction {
    return this.owner.m_gameUI.m_ganBtn.m_type.selectedIndex;
  }
  private set nextRodAction(action: RodAction) {
    const { m_ganBtn: rodButton, m_c1: biteMark } = this.owner.m_gameUI;
    rodButton.m_type.selectedIndex = action;
    biteMark.selectedPage = action === RodAction.Hook ? 'bite' : 'still';
  }

  get fightState(): FightState {
    return this.owner.m_gameUI.m_type.selectedIndex;
  }
  private set fightState(state: FightState) {
    this.owner.m_gameUI.m_type.selectedIndex = state;
  }

  // ---- The rod button

  pressRodButton(): void {
    const { nextRodAction } = this;
    if (nextRodAction === RodAction.Cast) this.castLine();
    else if (nextRodAction === RodAction.ReelIn) this.reelInLine();
    else if (nextRodAction === RodAction.Hook) this.hook();
    else if (nextRodAction === RodAction.Pull) this.pullRod();
  }

  /** A fish bites after a while, unless the player reels in the line before: `reelInLine` cancels the bite. */
  private castLine(): void {
    SoundMgr.instance.playSound('VaviVivo/cast');
    this.nextRodAction = RodAction.None;
    this.energyBar.value = 0;
    this.angler.castLine(() => {
      this.nextRodAction = RodAction.ReelIn;
    });
    gameClock.once(BITE_DELAY_MS, this, this.letFishBite);
  }

  private reelInLine(): void {
    gameClock.clear(this, this.letFishBite);
    this.nextRodAction = RodAction.None;
    this.angler.reelInLine(() => {
      this.nextRodAction = RodAction.Cast;
    });
  }

  /** A random fish of this pond bites, and the player can hook it. */
  private letFishBite(): void {
    const fish = randomItem(this.fishRows);
    const weight = Utils.MakeRandomInt(fish.MaxWeight, fish.MinWeight);
    this.hookedFish = fish;
    this.fishWeight = weight;
    this.nextRodAction = RodAction.Hook;
    this.angler.showHookedFish(fish);
    this.showFishWithFullHp(fish.Name, weight);
    SoundMgr.instance.playSound('VaviVivo/bite');
  }

  /** A fish has as many hit points as it weighs. They are stored in its health bar. */
  private showFishWithFullHp(name: string, weight: number): void {
    const { m_fishBar: hpBar, m_weight, m_fishName, m_sgl: biteAnimation } = this.owner.m_gameUI;
    hpBar.max = weight;
    hpBar.value = weight;
    m_weight.text = `${weight}斤`;
    m_fishName.text = name;
    biteAnimation.play();
  }

  /** Starts the fight. The press that hooks the fish is also the first pull. */
  private hook(): void {
    this.methodButtons.redrawButtons();
    this.nextRodAction = RodAction.Pull;
    this.fightState = FightState.Fight;
    this.tugOfWar.reset();
    this.pullRod();
  }

  private pullRod(): void {
    this.hit(this.damagePerPull);
    if (this.fightState === FightState.Fight) this.gainEnergy();
  }

  private gainEnergy(): void {
    const { energyBar } = this;
    energyBar.value++;
    if (energyBar.value < energyBar.max) return;
    energyBar.value = 0;
    this.fightState = FightState.Full;
  }

  private get energyBar(): ProgressBar {
    return this.owner.m_gameUI.m_nlBar;
  }

  // ---- The fight

  /** Pulls and damages the fish. A fish that is too heavy for this damage comes no nearer. */
  private hit(damage: number): void {
    const { m_player, m_gameUI } = this.owner;
    const { m_fishBar: hpBar } = m_gameUI;
    if (hpBar.value <= 0) return;
    this.angler.pullRod();
    SoundMgr.instance.playSound('VaviVivo/pull');
    showDamage(m_player, this.angler.float, Math.max(1, Math.round(damage)), 'dealt');
    hpBar.value -= damage;
    if (hpBar.value <= 0) this.landFish();
    else if (!this.isTooHeavyFor(damage)) this.tugOfWar.pullFish();
  }

  private isTooHeavyFor(damage: number): boolean {
    return this.fishWeight * MIN_PULL_DAMAGE_PER_JIN >= damage;
  }

  override update(): void {
    if (this.nextRodAction === RodAction.Pull && this.fightState !== FightState.Combo) this.moveFish();
    this.tugOfWar.showProgress(this.nextRodAction === RodAction.Pull);
  }

  private moveFish(): void {
    this.tugOfWar.moveFish();
    if (this.tugOfWar.hasFishEscaped) this.loseFish();
  }

  /** The fish escapes. A message tells the player whether to become stronger or to pull faster. */
  private loseFish(): void {
    this.endFight();
    const isTooHeavy = this.isTooHeavyFor(this.damagePerPull);
    Tips.showTips(isTooHeavy ? '这条鱼太重了，先练练力量吧！' : '鱼跑掉了，拉快一点！');
    SoundMgr.instance.playSound('VaviVivo/lost');
    this.angler.splashAtFloat();
    this.angler.reelInLine(() => {
      this.nextRodAction = RodAction.Cast;
    });
  }

  private endFight(): void {
    this.comboPanel.stopCountdown();
    this.methodButtons.stopFishingMethod();
    this.nextRodAction = RodAction.None;
    this.fightState = FightState.None;
  }

  // ---- The catch

  private landFish(): void {
    const { hookedFish } = this;
    if (!hookedFish) return;
    this.endFight();
    // The player keeps the catch even if the page is closed before the animation ends.
    this.saveCatch(hookedFish);
    SoundMgr.instance.playSound('VaviVivo/catch');
    this.angler.flyFishToAngler(hookedFish, () => {
      this.nextRodAction = RodAction.Cast;
      this.onFishCaught();
    });
    // The fish flies on its own, so the line comes back empty.
    this.angler.reelInLine();
  }

  /** A fish brings as many coins as it weighs, and makes the player a little stronger. */
  private saveCatch(fish: Fish): void {
    const { fishWeight: weight } = this;
    const savedData = GameData.inst;
    this.lastCatch = { fish, weight, coins: weight, isRecord: weight > savedData.maxWeight };
    savedData.ATK += weight * POWER_GAIN_PER_JIN;
    savedData.fishCoin += weight;
    savedData.maxWeight = Math.max(savedData.maxWeight, weight);
  }
}
