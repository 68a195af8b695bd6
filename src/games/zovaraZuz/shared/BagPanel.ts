import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import type { Controller, List, TextField, Transition } from '#toolkit';
import { Button } from '#toolkit';
import type { BagEntry } from './GrowthStore.ts';
import { GoodsType, sameGoods } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

export interface Bag {
  readonly equipment: readonly BagEntry[];
}

/** How the goods of a game look in a bag. */
export interface Look {
  pictureOf(entry: BagEntry): string;
  /** The page of the colour behind it: the higher, the rarer. */
  worthOf(entry: BagEntry): number;
}

/** Draws everything in a bag as rows of a list, and keeps them as the bag is. */
export function showBag(list: List, bag: Bag, { pictureOf, worthOf }: Look): void {
  list.setRenderer(Button, (row, index) => {
    const entry = bag.equipment[index]!;
    row.icon = pictureOf(entry);
    row.text = `${entry.count}`;
    const worth = row.getController('worth');
    if (worth) worth.selectedIndex = worthOf(entry);
  });
  list.count = bag.equipment.length;
}

interface UsingButton {
  icon: string;
  readonly m_use: Controller;
}

/** The bag on the screen, and the two buttons that use what is chosen in it. */
interface View {
  readonly banner: { readonly m_list: List; readonly m_title: TextField; readonly m_text: Transition };
  readonly weapon: UsingButton;
  readonly pellet: UsingButton;
}

/** Who holds what is chosen. */
export interface Hands {
  /** A weapon by its number; 0 for none. */
  hold(weapon: number): void;
  /** A picture of what is about to be used up; an empty text for nothing. */
  lift(picture: string): void;
}

/** What the goods of a game are. */
interface Knowledge extends Look {
  /** Its name, and beneath it what it does. */
  aboutOf(entry: BagEntry): string;
  /** What a weapon adds to a blow. */
  powerOf(weapon: number): number;
}

/** The bag beside the scene: one thing in it can be chosen, to swing it or to use it up. */
export class BagPanel {
  /** The chosen entry's place in the bag, or -1. */
  currentEquipmentIndex = -1;
  currentEquipmentData: BagEntry | null = null;
  /** Of the strongest weapon in the bag. */
  bestPower: number;
  /** The strongest weapon is new, or another one was put into the player's hand. */
  private hasBetter = false;
  /** The place of what was last brought into view. */
  private shownIndex = -1;

  constructor(
    private readonly view: View,
    private readonly bag: Bag,
    private readonly goods: Knowledge,
    private readonly hands: Hands,
    private readonly onChoose?: () => void,
  ) {
    const { list } = this;
    showBag(list, bag, goods);
    this.bestPower = this.powerAt(this.strongest);
    list.onClickRow = (_row, index) => this.onClickItem(index);
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, list, () => this.onUpdateGoods());
  }

  private get list(): List {
    return this.view.banner.m_list;
  }

  /** The chosen entry as the bag has it now. */
  get chosen(): BagEntry | undefined {
    return this.bag.equipment[this.currentEquipmentIndex];
  }

  onClickItem(index: number): void {
    const entry = this.bag.equipment[index];
    if (!entry) return;
    this.currentEquipmentIndex = index;
    this.currentEquipmentData = entry;
    this.list.selectedIndex = index;
    this.shownIndex = -1;
    if (entry.type === GoodsType.Weapon) this.hasBetter = false;
    const { banner, weapon, pellet } = this.view;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    (entry.type === GoodsType.Weapon ? weapon : pellet).icon = this.goods.pictureOf(entry);
    banner.m_title.text = this.goods.aboutOf(entry);
    banner.m_text.play();
    this.fillHands();
    this.onChoose?.();
  }

  /** Of the two buttons that use what is chosen, only one can. The other keeps the picture of what it used last. */
  private fillHands(): void {
    const { chosen, hands, view } = this;
    const weapon = chosen?.type === GoodsType.Weapon ? chosen : undefined;
    const pellet = chosen?.type === GoodsType.Pellet ? chosen : undefined;
    view.weapon.m_use.selectedIndex = weapon ? 0 : 1;
    view.pellet.m_use.selectedIndex = pellet ? 0 : 1;
    hands.hold(weapon?.id ?? 0);
    hands.lift(pellet ? this.goods.pictureOf(pellet) : '');
  }

  /** What a player begins with, who may own better things. */
  chooseFirst(): void {
    this.onClickItem(0);
    this.hasBetter = this.powerAt(this.strongest) > this.powerAt(0);
  }

  /**
   * The strongest weapon, brought into view, while it should be taken in hand: instead of anything else if the player is
   * to fight, otherwise instead of nothing, and always while he has not yet made his choice.
   */
  weaponToTake(isToFight: boolean): DisplayObject | null {
    const isArmed = isToFight ? this.chosen?.type === GoodsType.Weapon : this.currentEquipmentIndex >= 0;
    return isArmed && !this.hasBetter ? null : this.lead(this.strongest);
  }

  /** The first goods of a type, or those of one kind, brought into view. */
  find(type: GoodsType, id?: number): DisplayObject | null {
    const isIt = (entry: BagEntry) => entry.type === type && (id === undefined || entry.id === id);
    return this.lead(this.bag.equipment.findIndex(isIt));
  }

  /** For who swings without a weapon. */
  showStrongest(): void {
    this.shownIndex = -1;
    this.lead(this.strongest);
  }

  /** For who eats with nothing in hand to eat. */
  askForPellet(): void {
    const hasOne = this.bag.equipment.some(({ type }) => type === GoodsType.Pellet);
    Tips.showTips(hasOne ? '先点背包里的丹药' : '还没有丹药，打倒怪兽就有');
  }

  /** Whoever scrolls on afterwards is left alone. */
  private lead(index: number): DisplayObject | null {
    if (index >= 0 && index !== this.shownIndex) this.list.scrollTo(index, true);
    this.shownIndex = index;
    return this.list.rowAt(index);
  }

  /** The place of the strongest weapon, or -1. */
  private get strongest(): number {
    return this.bag.equipment.reduce((best, _, i) => (this.powerAt(i) > this.powerAt(best) ? i : best), -1);
  }

  private powerAt(index: number): number {
    const entry = this.bag.equipment[index];
    return entry?.type === GoodsType.Weapon ? this.goods.powerOf(entry.id) : -1;
  }

  /** Follows the bag. The choice lasts as long as the same goods stand in its place. */
  onUpdateGoods(): void {
    this.list.count = this.bag.equipment.length;
    const power = this.powerAt(this.strongest);
    if (power !== this.bestPower) this.hasBetter = power > this.bestPower;
    this.bestPower = power;
    if (this.currentEquipmentIndex >= 0 && !sameGoods(this.chosen, this.currentEquipmentData)) this.drop();
  }

  /** Looks the chosen goods up again after others have left the bag. */
  findAgain(): void {
    const index = this.bag.equipment.findIndex((entry) => sameGoods(entry, this.currentEquipmentData));
    if (this.currentEquipmentIndex >= 0 && index >= 0) this.currentEquipmentIndex = index;
    this.onUpdateGoods();
    this.list.selectedIndex = this.currentEquipmentIndex;
  }

  drop(): void {
    this.currentEquipmentIndex = -1;
    this.list.selectedIndex = -1;
    this.fillHands();
  }
}
