import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import type { Controller, List, TextField, Transition } from '#toolkit';
import { Button } from '#toolkit';
import type { BagEntry } from './GrowthStore.ts';
import { areSameGoods, GoodsType } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

export interface Bag {
  readonly equipment: readonly BagEntry[];
}

/** How the goods of a game look in a bag. */
export interface GoodsAppearance {
  pictureOf(entry: BagEntry): string;
  /** The page of the colour behind it: the higher, the rarer. */
  qualityOf(entry: BagEntry): number;
}

/** Draws everything in a bag as rows of a list, and keeps them as the bag is. */
export function showBag(list: List, bag: Bag, { pictureOf, qualityOf }: GoodsAppearance): void {
  list.setRenderer(Button, (row, index) => {
    const entry = bag.equipment[index]!;
    row.icon = pictureOf(entry);
    row.text = `${entry.count}`;
    const qualityPages = row.getController('worth');
    if (qualityPages) qualityPages.selectedIndex = qualityOf(entry);
  });
  list.count = bag.equipment.length;
}

interface UseButton {
  icon: string;
  readonly m_use: Controller;
}

/** The bag on the screen, and the two buttons that use what is chosen in it. */
interface BagPanelParts {
  readonly banner: { readonly m_list: List; readonly m_title: TextField; readonly m_text: Transition };
  readonly weaponButton: UseButton;
  readonly pelletButton: UseButton;
}

/** Who holds what is chosen. */
export interface HeldGoods {
  /** A weapon by its number; 0 for none. */
  showWeapon(weaponId: number): void;
  /** A picture of what is about to be used up; an empty text for nothing. */
  showPellet(pictureUrl: string): void;
}

/** What the goods of a game are. */
interface GoodsInfo extends GoodsAppearance {
  /** Its name, and beneath it what it does. */
  descriptionOf(entry: BagEntry): string;
  /** What a weapon adds to a blow. */
  weaponPowerOf(weaponId: number): number;
}

/** The bag beside the scene: one thing in it can be chosen, to swing it or to use it up. */
export class BagPanel {
  /** The chosen entry's place in the bag, or -1. */
  currentEquipmentIndex = -1;
  currentEquipmentData: BagEntry | null = null;
  /** Of the strongest weapon in the bag. */
  bestWeaponPower: number;
  /** The strongest weapon is new, or another one was put into the player's hand. */
  private shouldSuggestStrongest = false;
  /** The place of what was last brought into view. */
  private scrolledToIndex = -1;

  constructor(
    private readonly parts: BagPanelParts,
    private readonly bag: Bag,
    private readonly goodsInfo: GoodsInfo,
    private readonly heldGoods: HeldGoods,
    private readonly onChoose?: () => void,
  ) {
    const { list } = this;
    showBag(list, bag, goodsInfo);
    this.bestWeaponPower = this.weaponPowerAt(this.strongestWeaponIndex);
    list.onClickRow = (_row, index) => this.onClickItem(index);
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, list, () => this.onUpdateGoods());
  }

  private get list(): List {
    return this.parts.banner.m_list;
  }

  /** The chosen entry as the bag has it now. */
  get chosenEntry(): BagEntry | undefined {
    return this.bag.equipment[this.currentEquipmentIndex];
  }

  onClickItem(index: number): void {
    const entry = this.bag.equipment[index];
    if (!entry) return;
    this.currentEquipmentIndex = index;
    this.currentEquipmentData = entry;
    this.list.selectedIndex = index;
    this.scrolledToIndex = -1;
    if (entry.type === GoodsType.Weapon) this.shouldSuggestStrongest = false;
    const { banner, weaponButton, pelletButton } = this.parts;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    (entry.type === GoodsType.Weapon ? weaponButton : pelletButton).icon = this.goodsInfo.pictureOf(entry);
    banner.m_title.text = this.goodsInfo.descriptionOf(entry);
    banner.m_text.play();
    this.updateHeldGoods();
    this.onChoose?.();
  }

  /** Of the two buttons that use what is chosen, only one can. The other keeps the picture of what it used last. */
  private updateHeldGoods(): void {
    const { chosenEntry, heldGoods, parts } = this;
    const weapon = chosenEntry?.type === GoodsType.Weapon ? chosenEntry : undefined;
    const pellet = chosenEntry?.type === GoodsType.Pellet ? chosenEntry : undefined;
    parts.weaponButton.m_use.selectedIndex = weapon ? 0 : 1;
    parts.pelletButton.m_use.selectedIndex = pellet ? 0 : 1;
    heldGoods.showWeapon(weapon?.id ?? 0);
    heldGoods.showPellet(pellet ? this.goodsInfo.pictureOf(pellet) : '');
  }

  /** What a player begins with, who may own better things. */
  chooseFirstEntry(): void {
    this.onClickItem(0);
    this.shouldSuggestStrongest = this.weaponPowerAt(this.strongestWeaponIndex) > this.weaponPowerAt(0);
  }

  /**
   * The strongest weapon, brought into view, while it should be taken in hand: instead of anything else if the player is
   * to fight, otherwise instead of nothing, and always while he has not yet made his choice.
   */
  scrollToSuggestedWeapon(needsWeapon: boolean): DisplayObject | null {
    const hasMadeChoice = needsWeapon
      ? this.chosenEntry?.type === GoodsType.Weapon
      : this.currentEquipmentIndex >= 0;
    return hasMadeChoice && !this.shouldSuggestStrongest
      ? null
      : this.scrollToEntry(this.strongestWeaponIndex);
  }

  /** The first goods of a type, or those of one kind, brought into view. */
  scrollToGoods(type: GoodsType, id?: number): DisplayObject | null {
    const isWanted = (entry: BagEntry) => entry.type === type && (id === undefined || entry.id === id);
    return this.scrollToEntry(this.bag.equipment.findIndex(isWanted));
  }

  /** For who swings without a weapon. */
  scrollToStrongestWeapon(): void {
    this.scrolledToIndex = -1;
    this.scrollToEntry(this.strongestWeaponIndex);
  }

  /** For who eats with nothing in hand to eat. */
  promptForPellet(): void {
    const ownsPellet = this.bag.equipment.some(({ type }) => type === GoodsType.Pellet);
    Tips.showTips(ownsPellet ? '先点背包里的丹药' : '还没有丹药，打倒怪兽就有');
  }

  /** Whoever scrolls on afterwards is left alone. */
  private scrollToEntry(index: number): DisplayObject | null {
    if (index >= 0 && index !== this.scrolledToIndex) this.list.scrollTo(index, true);
    this.scrolledToIndex = index;
    return this.list.rowAt(index);
  }

  /** The place of the strongest weapon, or -1. */
  private get strongestWeaponIndex(): number {
    return this.bag.equipment.reduce(
      (bestIndex, _, index) =>
        this.weaponPowerAt(index) > this.weaponPowerAt(bestIndex) ? index : bestIndex,
      -1,
    );
  }

  private weaponPowerAt(index: number): number {
    const entry = this.bag.equipment[index];
    return entry?.type === GoodsType.Weapon ? this.goodsInfo.weaponPowerOf(entry.id) : -1;
  }

  /** Follows the bag. The choice lasts as long as the same goods stand in its place. */
  onUpdateGoods(): void {
    this.list.count = this.bag.equipment.length;
    const newBestPower = this.weaponPowerAt(this.strongestWeaponIndex);
    if (newBestPower !== this.bestWeaponPower)
      this.shouldSuggestStrongest = newBestPower > this.bestWeaponPower;
    this.bestWeaponPower = newBestPower;
    if (this.currentEquipmentIndex >= 0 && !areSameGoods(this.chosenEntry, this.currentEquipmentData))
      this.clearChoice();
  }

  /** Looks the chosen goods up again after others have left the bag. */
  restoreChoice(): void {
    const index = this.bag.equipment.findIndex((entry) => areSameGoods(entry, this.currentEquipmentData));
    if (this.currentEquipmentIndex >= 0 && index >= 0) this.currentEquipmentIndex = index;
    this.onUpdateGoods();
    this.list.selectedIndex = this.currentEquipmentIndex;
  }

  clearChoice(): void {
    this.currentEquipmentIndex = -1;
    this.list.selectedIndex = -1;
    this.updateHeldGoods();
  }
}
