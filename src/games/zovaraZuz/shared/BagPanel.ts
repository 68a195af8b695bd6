import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import type { Controller, List, TextField, Transition } from '#toolkit';
import { Button } from '#toolkit';
import type { BasePlayerScript } from './BasePlayerScript.ts';
import type { BagEntry } from './GrowthStore.ts';
import { areSameGoods, GoodsType, NO_WEAPON_ID } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

export interface Bag {
  readonly equipment: readonly BagEntry[];
}

/** Stands for no entry of the bag, in place of an index. */
const NO_ENTRY = -1;

/** Defines how the bag shows the goods of a game. */
export interface GoodsAppearance {
  pictureUrlOf(entry: BagEntry): string;
  /** Page of the controller that selects the background colour. Higher pages are for better goods. */
  qualityPageOf(entry: BagEntry): number;
}

/** Shows all goods of a bag as rows of a list. To update the list, set its `count` again. */
export function showBag(list: List, bag: Bag, { pictureUrlOf, qualityPageOf }: GoodsAppearance): void {
  list.setRenderer(Button, (row, index) => {
    const entry = bag.equipment[index]!;
    row.icon = pictureUrlOf(entry);
    row.text = `${entry.count}`;
    const qualityPages = row.getController('worth');
    if (qualityPages) qualityPages.selectedIndex = qualityPageOf(entry);
  });
  list.count = bag.equipment.length;
}

interface UseGoodsButton {
  icon: string;
  readonly m_use: Controller;
}

/** The bag on the screen, and the two buttons that use the chosen goods. */
interface BagPanelParts {
  readonly banner: { readonly m_list: List; readonly m_title: TextField; readonly m_text: Transition };
  readonly weaponButton: UseGoodsButton;
  readonly pelletButton: UseGoodsButton;
}

/** Everything that the bag needs to know about the goods of a game. */
interface GoodsInfo extends GoodsAppearance {
  /** Returns the name, and the effect on a second line. */
  descriptionOf(entry: BagEntry): string;
  /** Only used to compare weapons: a higher number is better. */
  weaponPowerOf(weaponId: number): number;
}

/** Controls the bag next to the scene. The player can choose one entry, to fight with it or to eat it. */
export class BagPanel {
  /** Index of the chosen entry in the bag, or `NO_ENTRY`. */
  currentEquipmentIndex = NO_ENTRY;
  currentEquipmentData: BagEntry | null = null;
  /** Power of the strongest weapon in the bag. */
  bestWeaponPower: number;
  /**
   * Whether the guide should suggest the strongest weapon although another one is chosen. Ends when a weapon is
   * chosen.
   */
  private shouldSuggestStrongest = false;
  /** Index of the entry to which the list has scrolled last. */
  private scrolledToIndex = NO_ENTRY;

  constructor(
    private readonly parts: BagPanelParts,
    private readonly bag: Bag,
    private readonly goodsInfo: GoodsInfo,
    /** Returns the player, who holds the chosen goods. Each map has its own player. */
    private readonly getPlayer: () => BasePlayerScript,
    private readonly onEntryChosen?: () => void,
  ) {
    const { entryList } = this;
    showBag(entryList, bag, goodsInfo);
    this.bestWeaponPower = this.weaponPowerAt(this.strongestWeaponIndex);
    entryList.onClickRow = (_row, index) => this.onClickItem(index);
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, entryList, () => this.onUpdateGoods());
  }

  private get entryList(): List {
    return this.parts.banner.m_list;
  }

  private get hasChosenEntry(): boolean {
    return this.currentEquipmentIndex >= 0;
  }

  /** The chosen entry with its current count. */
  get chosenEntry(): BagEntry | undefined {
    return this.bag.equipment[this.currentEquipmentIndex];
  }

  /** The chosen entry, if it is of this type. */
  chosenEntryOfType(type: GoodsType): BagEntry | undefined {
    const { chosenEntry } = this;
    return chosenEntry?.type === type ? chosenEntry : undefined;
  }

  /** Chooses an entry of the bag and puts it into the player's hand. */
  onClickItem(index: number): void {
    const entry = this.bag.equipment[index];
    if (!entry) return;
    this.chooseEntry(index, entry);
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    this.showEntryDetails(entry);
    this.updateGoodsInHand();
    this.onEntryChosen?.();
  }

  private chooseEntry(index: number, entry: BagEntry): void {
    this.currentEquipmentIndex = index;
    this.currentEquipmentData = entry;
    this.entryList.selectedIndex = index;
    this.scrolledToIndex = NO_ENTRY;
    if (entry.type === GoodsType.Weapon) this.shouldSuggestStrongest = false;
  }

  /** Shows the picture of an entry on the button that uses it, and its description above the bag. */
  private showEntryDetails(entry: BagEntry): void {
    const { banner, weaponButton, pelletButton } = this.parts;
    const useButton = entry.type === GoodsType.Weapon ? weaponButton : pelletButton;
    useButton.icon = this.goodsInfo.pictureUrlOf(entry);
    const { m_title: description, m_text: textAnimation } = banner;
    description.text = this.goodsInfo.descriptionOf(entry);
    textAnimation.play();
  }

  /**
   * Shows the chosen weapon in the player's hand, or the chosen pellet above the player's head. Enables only the button
   * that uses it.
   */
  private updateGoodsInHand(): void {
    const { parts } = this;
    const weapon = this.chosenEntryOfType(GoodsType.Weapon);
    const pellet = this.chosenEntryOfType(GoodsType.Pellet);
    parts.weaponButton.m_use.selectedPage = weapon ? 'ready' : 'away';
    parts.pelletButton.m_use.selectedPage = pellet ? 'ready' : 'away';
    const player = this.getPlayer();
    player.changeSkin(weapon?.id ?? NO_WEAPON_ID);
    player.showPellet(pellet ? this.goodsInfo.pictureUrlOf(pellet) : '');
  }

  /** Chooses the first entry at the start of a game. The guide may then suggest a better weapon. */
  chooseFirstEntry(): void {
    this.onClickItem(0);
    this.shouldSuggestStrongest = this.weaponPowerAt(this.strongestWeaponIndex) > this.weaponPowerAt(0);
  }

  /** If the player needs another weapon to fight, scrolls to the strongest one and returns its row. */
  suggestWeaponForFight(): DisplayObject | null {
    const isWeaponChosen = this.chosenEntryOfType(GoodsType.Weapon) !== undefined;
    return isWeaponChosen ? this.suggestBetterWeapon() : this.scrollToEntry(this.strongestWeaponIndex);
  }

  /** Whether the player should choose another weapon: they have got a better one, or have chosen nothing. */
  get isBetterWeaponSuggested(): boolean {
    return this.shouldSuggestStrongest || !this.hasChosenEntry;
  }

  /** If the player should choose a better weapon, scrolls to the strongest one and returns its row. */
  suggestBetterWeapon(): DisplayObject | null {
    return this.isBetterWeaponSuggested ? this.scrollToEntry(this.strongestWeaponIndex) : null;
  }

  /** Scrolls to the first entry of a type, or of one kind if `id` is given, and returns its row. */
  scrollToGoods(type: GoodsType, id?: number): DisplayObject | null {
    const isWanted = (entry: BagEntry) => entry.type === type && (id === undefined || entry.id === id);
    return this.scrollToEntry(this.bag.equipment.findIndex(isWanted));
  }

  /** Call this when the player tries to attack without a weapon. */
  scrollToStrongestWeapon(): void {
    this.scrolledToIndex = NO_ENTRY;
    this.scrollToEntry(this.strongestWeaponIndex);
  }

  /** Explains how to get or choose a pellet. Call this when the player tries to eat without one. */
  promptForPellet(): void {
    const ownsPellet = this.bag.equipment.some(({ type }) => type === GoodsType.Pellet);
    Tips.showTips(ownsPellet ? '先点背包里的丹药' : '还没有丹药，打倒怪兽就有');
  }

  /** Scrolls only once to the same entry, so that the player can scroll away. Returns the row of the entry. */
  private scrollToEntry(index: number): DisplayObject | null {
    if (index >= 0 && index !== this.scrolledToIndex) this.entryList.scrollTo(index, true);
    this.scrolledToIndex = index;
    return this.entryList.rowAt(index);
  }

  /** Index of the strongest weapon in the bag, or `NO_ENTRY`. */
  private get strongestWeaponIndex(): number {
    return this.bag.equipment.reduce(
      (bestIndex, _, index) =>
        this.weaponPowerAt(index) > this.weaponPowerAt(bestIndex) ? index : bestIndex,
      NO_ENTRY,
    );
  }

  /** Returns the power of the weapon at an index of the bag. Anything else is weaker than every weapon. */
  private weaponPowerAt(index: number): number {
    const entry = this.bag.equipment[index];
    return entry?.type === GoodsType.Weapon ? this.goodsInfo.weaponPowerOf(entry.id) : -1;
  }

  /** Shows the changed bag. Ends the choice if its index now belongs to other goods. */
  onUpdateGoods(): void {
    this.entryList.count = this.bag.equipment.length;
    this.updateBestWeapon();
    const isChoiceValid = areSameGoods(this.chosenEntry, this.currentEquipmentData);
    if (this.hasChosenEntry && !isChoiceValid) this.clearChosenEntry();
  }

  /** The guide suggests the strongest weapon as soon as the player gets a better one. */
  private updateBestWeapon(): void {
    const newBestPower = this.weaponPowerAt(this.strongestWeaponIndex);
    if (newBestPower === this.bestWeaponPower) return;
    this.shouldSuggestStrongest = newBestPower > this.bestWeaponPower;
    this.bestWeaponPower = newBestPower;
  }

  /** Finds the chosen goods again after other entries were removed from the bag. */
  restoreChosenEntry(): void {
    const newIndex = this.bag.equipment.findIndex((entry) => areSameGoods(entry, this.currentEquipmentData));
    const isStillInBag = newIndex >= 0;
    if (this.hasChosenEntry && isStillInBag) this.currentEquipmentIndex = newIndex;
    this.onUpdateGoods();
    this.entryList.selectedIndex = this.currentEquipmentIndex;
  }

  clearChosenEntry(): void {
    this.currentEquipmentIndex = NO_ENTRY;
    this.entryList.selectedIndex = NO_ENTRY;
    this.updateGoodsInHand();
  }
}
