/*
 * Runs an endless round of guests at the stern: one is welcomed, moves in, is fed or cleaned,
 * pays, moves out, and a random choice brings the next. `guest` and the two flags decide which
 * calls have an effect, and the callbacks of the scene's transitions carry the round from step to
 * step. A throw is recorded with `keepMeal` before its animation and settled with `swallow`,
 * either when the meat lands or in `destroy`, so a session that ends in mid-throw still pays.
 */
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
import { dueCoins } from '../dueCoins.ts';
import { CleanFishWnd } from '../knife/CleanFishWnd.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { HungerBar } from '../ui/GameDivaZave.gen.ts';
import { begunMeal, keepMeal, swallow } from './begunMeals.ts';

/** Meat from these amounts on looks big, middling and small. */
const MEAT_SIZES = [800, 400, 0];
/**
 * Has to stay shorter than the `m_feeding` transition, whose end closes the mouth; a later bite
 * would leave it open.
 */
const BITE_AFTER_MS = 500;
/** The picture of a coin: that of the treasure. */
const COIN = '13005';

/** Whose turn it was last. */
export interface Turns {
  /**
   * Index of the latest animal. The object comes from the caller and is changed here, so the
   * rotation goes on if the same object is passed again.
   */
  animal: number;
  monster: number;
}

type Guest = { readonly kind: 'animal' | 'monster'; readonly view: Component };

/** One after the other, hungry animals and monsters full of barnacles come to the stern and leave coins. */
export class Visitors extends Script<GameScene> {
  private guest: Guest | null = null;
  /**
   * True from the end of the move-in until the move-out starts. Feeding and cleaning are refused
   * outside that span.
   */
  private isReady = false;
  private isFeeding = false;

  constructor(
    private readonly mapId: number,
    private readonly turns: Turns,
    private readonly purse: DisplayObject,
  ) {
    super();
  }

  /** Whoever has begun a meal here is still there. */
  override awake(): void {
    const meal = begunMeal(this.mapId);
    if (meal) this.showHunger(meal.animal, meal.hunger);
    else this.showNextHunger();
  }

  /** Meat in the air is still eaten and paid; then nobody may come or eat any more. */
  override destroy(): void {
    // Settled first and booked directly, because the coin animation is stopped below.
    const coins = swallow(this.mapId);
    if (coins > 0) GameData.inst.addCoinDivaZave(this.mapId, coins);
    const { m_moveIn, m_moveOut, m_feeding, m_getCash, m_hungerComp, m_meat, m_cash } = this.owner;
    for (const transition of [m_moveIn, m_moveOut, m_feeding, m_getCash]) transition.stop();
    for (const thrown of [m_meat, m_cash]) thrown.alpha = 0;
    m_hungerComp.disposeChildren();
  }

  /**
   * Stays that of the leaving guest until the next one is welcomed, as `moveOut` doesn't reset
   * `guest`.
   */
  get kind(): Guest['kind'] {
    return this.guest?.kind ?? 'animal';
  }

  // ---- Coming and going

  private showNextHunger(): void {
    // Wraps around: with 5 animals, index 4 is followed by 0.
    const animal = (this.turns.animal + 1) % DivaZaveAnimals.length;
    this.showHunger(animal, DivaZaveAnimals[animal]!.Hunger);
  }

  /**
   * For a resumed meal, `hunger` can differ from the animal's full `Hunger`, which still sets the
   * bar's maximum.
   */
  private showHunger(animal: number, hunger: number): void {
    this.turns.animal = animal;
    const { Name, Hunger } = DivaZaveAnimals[animal]!;
    const view = this.welcome('animal', `Animal${animal}`);
    const bar = view.childAt(2, HungerBar);
    bar.m_name.text = Name;
    bar.max = Hunger;
    bar.value = hunger;
  }

  private showClearFish(): void {
    const { turns } = this;
    turns.monster = (turns.monster + 1) % DivaZaveSeaMonsters.length;
    const { Name, Comp } = DivaZaveSeaMonsters[turns.monster]!;
    this.welcome('monster', Comp).childAt(1, TextField).text = Name;
  }

  private welcome(kind: Guest['kind'], component: string): Component {
    const view = UIHelper.getComp('GameDivaZave', component)!;
    this.guest = { kind, view };
    this.owner.m_hungerComp.addChild(view);
    this.owner.m_moveIn.play({
      done: () => {
        this.isReady = true;
        this.throwAgain();
      },
    });
    SoundMgr.instance.playSound('DivaZave/arrive');
    return view;
  }

  private moveOut(): void {
    // Reset before the animation, so that a guest on its way out can't be fed or cleaned.
    this.isReady = false;
    this.owner.m_moveOut.play({
      done: () => {
        this.guest?.view.dispose();
        if (Math.random() > 0.5) this.showNextHunger();
        else this.showClearFish();
      },
    });
  }

  // ---- Feeding

  /** Throws the oldest piece of meat to the animal that waits, when it has eaten the last one. */
  feed(isPress: boolean): void {
    if (this.isFeeding) return;
    if (GameData.inst.getFishMeatNum(this.mapId) === 0) {
      if (isPress) Tips.showTips('没有鱼肉了，先去切鱼吧！');
      return;
    }
    if (!this.isReady || this.guest?.kind !== 'animal') return;
    const { view } = this.guest;
    const thrown = GameData.inst.getFirstFishMeat(this.mapId) ?? 0;
    keepMeal(this.mapId, { animal: this.turns.animal, hunger: view.childAt(2, HungerBar).value, thrown });
    this.feeding(view, thrown);
  }

  /** The piece that was in the air when the page went. */
  private throwAgain(): void {
    const thrown = begunMeal(this.mapId)?.thrown ?? 0;
    if (thrown > 0 && this.guest) this.feeding(this.guest.view, thrown);
  }

  private feeding(animal: Component, amount: number): void {
    const { m_meat, m_feeding } = this.owner;
    // Takes the first limit that the amount reaches, so the limits must descend: 500 misses 800
    // but reaches 400, which gives page 1. The final 0 catches every smaller amount.
    m_meat.m_lv.selectedIndex = MEAT_SIZES.findIndex((least) => amount >= least);
    SoundMgr.instance.playSound('DivaZave/eat');
    this.isFeeding = true;
    const mouth = animal.controllerAt(0);
    gameClock.once(BITE_AFTER_MS, animal, () => {
      mouth.selectedIndex = 1;
    });
    m_feeding.play({
      done: () => {
        mouth.selectedIndex = 0;
        this.isFeeding = false;
        this.eat(animal.childAt(2, HungerBar));
      },
    });
  }

  private eat(bar: HungerBar): void {
    const coins = swallow(this.mapId);
    // Read after `swallow`, so that the bar shows the hunger left by this bite. No coins means
    // that the animal stays for more.
    bar.value = begunMeal(this.mapId)?.hunger ?? 0;
    if (coins === 0) return;
    this.getCoin(coins);
    this.moveOut();
  }

  // ---- Cleaning

  clean(): void {
    const { isReady, kind, mapId, turns } = this;
    if (isReady && kind === 'monster') {
      WindowMgr.Instance.openWindow(CleanFishWnd, { clearIndex: turns.monster, mapId });
    }
  }

  /** A clean monster pays and leaves; one that nobody has scraped just leaves. */
  onClearFishEnd(coins: number): void {
    dueCoins[this.mapId]!.clear();
    if (coins > 0) {
      if (this.guest) this.guest.view.controllerAt(0).selectedPage = 'clean';
      this.getCoin(coins);
    }
    this.moveOut();
  }

  private getCoin(coins: number): void {
    // The coins count at once; the animations that follow are only for show, so stopping them
    // loses no money.
    GameData.inst.addCoinDivaZave(this.mapId, coins);
    this.owner.m_getCash.play({ done: () => this.fillPurse() });
  }

  private fillPurse(): void {
    const coin = UIHelper.getItemURL('GameDivaZave', COIN);
    flyReward(this.purse.parent!, coin, this.owner.m_cash, this.purse);
    SoundMgr.instance.playSound('DivaZave/coin');
  }
}
