import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { TextField } from '#toolkit';
import { DivaZaveAnimals } from '../data/DivaZaveAnimals.ts';
import { DivaZaveSeaMonsters } from '../data/DivaZaveSeaMonsters.ts';
import { CleanFishWnd } from '../knife/CleanFishWnd.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { HungerBar } from '../ui/GameDivaZave.gen.ts';
import { unpaidCoins } from '../unpaidCoins.ts';
import { eatThrownMeat, saveMeal, unfinishedMealOf } from './unfinishedMeals.ts';

/** Smallest amounts of meat that look large, medium and small. */
const MIN_MEAT_BY_SIZE = [800, 400, 0];
/** Time until a fed animal bites. */
const BITE_DELAY_MS = 500;
/** The treasure picture that shows a coin. */
const COIN_PICTURE = '13005';

/** The animal and the monster that came to the boat last in a sea, as indexes in their tables. */
export interface LastVisitors {
  animalIndex: number;
  monsterIndex: number;
}

type Visitor = { readonly kind: 'animal' | 'monster'; readonly view: Component };

/**
 * Brings hungry animals and monsters with barnacles to the stern, one at a time. They pay
 * coins for being fed or cleaned.
 */
export class BoatVisitors extends Script<GameScene> {
  private currentVisitor: Visitor | null = null;
  private hasVisitorArrived = false;
  private isFeeding = false;

  constructor(
    private readonly mapId: number,
    private readonly lastVisitors: LastVisitors,
    private readonly coinCounter: DisplayObject,
  ) {
    super();
  }

  /** Brings back the animal that has not finished its meal, or else a new one. */
  override awake(): void {
    const unfinishedMeal = unfinishedMealOf(this.mapId);
    if (unfinishedMeal) this.showHunger(unfinishedMeal.animalIndex, unfinishedMeal.hunger);
    else this.showNextAnimal();
  }

  /** Pays for meat that is still in the air, then stops all animations. */
  override destroy(): void {
    const coins = eatThrownMeat(this.mapId);
    if (coins > 0) GameData.inst.addCoinDivaZave(this.mapId, coins);
    const { m_moveIn, m_moveOut, m_feeding, m_getCash, m_hungerComp, m_meat, m_cash } = this.owner;
    for (const transition of [m_moveIn, m_moveOut, m_feeding, m_getCash]) transition.stop();
    for (const flyingObject of [m_meat, m_cash]) flyingObject.alpha = 0;
    m_hungerComp.disposeChildren();
  }

  get visitorKind(): Visitor['kind'] {
    return this.currentVisitor?.kind ?? 'animal';
  }

  // ---- Arriving and leaving

  private showNextAnimal(): void {
    const animalIndex = (this.lastVisitors.animalIndex + 1) % DivaZaveAnimals.length;
    this.showHunger(animalIndex, DivaZaveAnimals[animalIndex]!.Hunger);
  }

  /** Brings an animal and shows how much meat it wants. */
  private showHunger(animalIndex: number, hunger: number): void {
    this.lastVisitors.animalIndex = animalIndex;
    const { Name, Hunger: fullHunger } = DivaZaveAnimals[animalIndex]!;
    const animalView = this.showVisitor('animal', `Animal${animalIndex}`);
    const hungerBar = hungerBarOf(animalView);
    hungerBar.m_name.text = Name;
    hungerBar.max = fullHunger;
    hungerBar.value = hunger;
  }

  /** Brings the next monster to the boat, so that the player can clear it of barnacles. */
  private showClearFish(): void {
    const { lastVisitors } = this;
    lastVisitors.monsterIndex = (lastVisitors.monsterIndex + 1) % DivaZaveSeaMonsters.length;
    const { Name, Comp } = DivaZaveSeaMonsters[lastVisitors.monsterIndex]!;
    this.showVisitor('monster', Comp).childAt(1, TextField).text = Name;
  }

  /** Lets an animal or a monster swim to the boat. */
  private showVisitor(kind: Visitor['kind'], componentName: string): Component {
    const view = UIHelper.getComp('GameDivaZave', componentName)!;
    this.currentVisitor = { kind, view };
    this.owner.m_hungerComp.addChild(view);
    this.owner.m_moveIn.play({ done: () => this.onArrival() });
    SoundMgr.instance.playSound('DivaZave/arrive');
    return view;
  }

  /** If the page was closed during a meal, the meal continues now. */
  private onArrival(): void {
    this.hasVisitorArrived = true;
    this.throwSavedMeat();
  }

  /** Lets the visitor leave, then brings an animal or a monster. */
  private moveOut(): void {
    this.hasVisitorArrived = false;
    this.owner.m_moveOut.play({
      done: () => {
        this.currentVisitor?.view.dispose();
        if (Math.random() > 0.5) this.showNextAnimal();
        else this.showClearFish();
      },
    });
  }

  // ---- Feeding

  /** Throws the oldest piece of meat to the waiting animal, if it isn't eating. */
  feedAnimal(isFirstPress: boolean): void {
    if (this.isFeeding) return;
    const hasMeat = GameData.inst.getFishMeatNum(this.mapId) > 0;
    if (!hasMeat && isFirstPress) Tips.showTips('没有鱼肉了，先去切鱼吧！');
    const { currentVisitor: visitor } = this;
    const isAnimalWaiting = this.hasVisitorArrived && visitor?.kind === 'animal';
    if (hasMeat && isAnimalWaiting) this.throwMeatTo(visitor.view);
  }

  /** Moves the meat from the stored meat to the saved meal, which keeps it until the animal has eaten it. */
  private throwMeatTo(animalView: Component): void {
    const thrownMeat = GameData.inst.getFirstFishMeat(this.mapId) ?? 0;
    const hunger = hungerBarOf(animalView).value;
    saveMeal(this.mapId, { animalIndex: this.lastVisitors.animalIndex, hunger, thrownMeat });
    this.feeding(animalView, thrownMeat);
  }

  /** Throws the meat that was in the air when the page was closed. */
  private throwSavedMeat(): void {
    const meat = unfinishedMealOf(this.mapId)?.thrownMeat ?? 0;
    if (meat > 0 && this.currentVisitor) this.feeding(this.currentVisitor.view, meat);
  }

  /** Lets the meat fly into the animal's mouth. */
  private feeding(animalView: Component, meat: number): void {
    const { m_meat, m_feeding: meatFlight } = this.owner;
    m_meat.m_lv.selectedIndex = MIN_MEAT_BY_SIZE.findIndex((minMeat) => meat >= minMeat);
    SoundMgr.instance.playSound('DivaZave/eat');
    this.isFeeding = true;
    gameClock.once(BITE_DELAY_MS, animalView, () => {
      stateOf(animalView).selectedPage = 'eats';
    });
    meatFlight.play({ done: () => this.finishBite(animalView) });
  }

  private finishBite(animalView: Component): void {
    stateOf(animalView).selectedPage = 'waits';
    this.isFeeding = false;
    // Animals only pay when they are full. Then their meal is finished.
    const coins = eatThrownMeat(this.mapId);
    hungerBarOf(animalView).value = unfinishedMealOf(this.mapId)?.hunger ?? 0;
    if (coins === 0) return;
    this.getCoin(coins);
    this.moveOut();
  }

  // ---- Cleaning

  openCleaningBoard(): void {
    const { mapId, lastVisitors } = this;
    const isMonsterWaiting = this.hasVisitorArrived && this.visitorKind === 'monster';
    if (isMonsterWaiting)
      WindowMgr.Instance.openWindow(CleanFishWnd, { clearIndex: lastVisitors.monsterIndex, mapId });
  }

  /** The player has closed the result of cleaning a monster: pays the coins, if any, and lets the monster leave. */
  onClearFishEnd(coins: number): void {
    unpaidCoins[this.mapId]!.clear();
    if (coins > 0) {
      if (this.currentVisitor) stateOf(this.currentVisitor.view).selectedPage = 'clean';
      this.getCoin(coins);
    }
    this.moveOut();
  }

  /** Adds the coins and shows how they fly to the counter. */
  private getCoin(coins: number): void {
    GameData.inst.addCoinDivaZave(this.mapId, coins);
    this.owner.m_getCash.play({ done: () => this.showCoinsFlying() });
  }

  private showCoinsFlying(): void {
    const coinPicture = UIHelper.getItemURL('GameDivaZave', COIN_PICTURE);
    flyReward(this.coinCounter.parent!, coinPicture, this.owner.m_cash, this.coinCounter);
    SoundMgr.instance.playSound('DivaZave/coin');
  }
}

/** Controls whether an animal waits or eats, and whether a monster is clean. */
const stateOf = (visitorView: Component) => visitorView.controllerAt(0);
const hungerBarOf = (animalView: Component): HungerBar => animalView.childAt(2, HungerBar);
