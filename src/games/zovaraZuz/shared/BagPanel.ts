import { EventBus } from '#core/EventBus';
import type { List } from '#toolkit';
import { Button } from '#toolkit';
import type { BagEntry } from './GrowthStore.ts';
import { sameGoods } from './GrowthStore.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

export interface Bag {
  readonly equipment: readonly BagEntry[];
}

/** Draws everything in a bag as rows of a list, and keeps them as the bag is. */
export function showBag(list: List, bag: Bag, pictureOf: (entry: BagEntry) => string): void {
  list.setRenderer(Button, (row, index) => {
    const entry = bag.equipment[index]!;
    row.icon = pictureOf(entry);
    row.text = `${entry.count}`;
  });
  list.count = bag.equipment.length;
}

/** Who holds what is chosen. */
export interface Hands {
  /** A weapon by its number; 0 for none. */
  hold(weapon: number): void;
  /** A picture of what is about to be used up; an empty text for nothing. */
  lift(picture: string): void;
}

/** The bag beside the scene: one thing in it can be chosen, to swing it or to use it up. */
export class BagPanel {
  /** The chosen entry's place in the bag, or -1. */
  currentEquipmentIndex = -1;
  currentEquipmentData: BagEntry | null = null;

  constructor(
    private readonly list: List,
    private readonly bag: Bag,
    pictureOf: (entry: BagEntry) => string,
    private readonly onChoose: (entry: BagEntry) => void,
    private readonly onDrop: () => void,
  ) {
    showBag(list, bag, pictureOf);
    list.onClickRow = (_row, index) => this.onClickItem(index);
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, list, () => this.onUpdateGoods());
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
    this.onChoose(entry);
  }

  /** Follows the bag. The choice lasts as long as the same goods stand in its place. */
  onUpdateGoods(): void {
    this.list.count = this.bag.equipment.length;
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
    this.onDrop();
  }
}
