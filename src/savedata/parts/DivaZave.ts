import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { addOnce } from '#core/lists';
import { fixedSlots } from '../fillInDefaults.ts';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { createPartClass } from '../SavePart.ts';

/** One list for each map. A list is missing or null until it is first used. */
type ListsByMap = (number[] | null)[];

class DivaZaveFields {
  /** Level of the knife on each map. */
  knifeLevel: Levels = [];
  /** Level of the rod on each map. */
  rodLevel: Levels = [];
  /** Level of the hook on each map. */
  hookLevel: Levels = [];
  /** Ids of the fish in the cabin, oldest first. */
  fishList: ListsByMap = [];
  /** Values in coins of the pieces of meat that are not sold yet, oldest first. */
  fishMeat: ListsByMap = [];
  /** Coins on each map. */
  coinDivaZave: Levels = [];
  /** Ids of the species that were caught at least once. */
  fishCollection: ListsByMap = [];
  /** Indices of the collection boxes that the player has opened. */
  openBox: ListsByMap = [];
  /** Bait that is left on each map. Negative numbers mean unlimited bait. */
  baitNum = fixedSlots(10, 10, 10, 10, 10);
  /** For each map: number of times that the player has bought bait today. */
  buyBaitNum = fixedSlots(0, 0, 0, 0, 0);
  /** Number of fish that fit into the cabin on each map. */
  fishMaxNum = fixedSlots(10, 10, 10, 10, 10);
  /** Time of the last bait refill, in milliseconds since 1970. */
  recoverBaitTime = 0;
  /** Indices of the maps that the player may enter. */
  unLockMaps = [0];
}

function listOf(lists: ListsByMap, map: number): number[] {
  lists[map] ??= [];
  return lists[map];
}

/** Sea fishing. All values are stored per map, 0 to 4. */
export class DivaZave extends createPartClass(DivaZaveFields, {
  /** Time of the last bait refill, in milliseconds since 1970. */
  RecoverBaitTime: { field: 'recoverBaitTime' },
}) {
  /** Whether the player may enter a map. */
  hasUnlockMap(map: number): boolean {
    return this.gameData.unLockMaps.includes(map);
  }

  /** Lets the player enter a map. */
  unLockMap(map: number): void {
    if (addOnce(this.gameData.unLockMaps, map)) this.saveData();
  }

  /** Returns the coins on a map. */
  getCoinDivaZave(map: number): number {
    return this.gameData.coinDivaZave[map] ?? 0;
  }

  /** Adds coins on a map. Pass a negative amount to pay with coins. */
  addCoinDivaZave(map: number, amount: number): void {
    this.gameData.coinDivaZave[map] = this.getCoinDivaZave(map) + amount;
    this.sendAndSave(EventNames.MVC_CASH_CHANGE, [map]);
  }

  // ---- Bait

  /** Returns the bait that is left on a map. Negative numbers mean unlimited bait. */
  getBaitNum(map: number): number {
    return this.gameData.baitNum[map]!;
  }

  /** Sets the bait that is left on a map. Negative numbers mean unlimited bait. */
  setBaitNum(map: number, num: number): void {
    this.gameData.baitNum[map] = num;
    this.saveAndSend(EventNames.MVC_BAIT_NUM_CHANGE, [map]);
  }

  /** Returns how many times the player has bought bait on a map today. */
  getBuyBaitNum(map: number): number {
    return this.gameData.buyBaitNum[map]!;
  }

  /** Sets how many times the player has bought bait on a map today. */
  setBuyBaitNum(map: number, num: number): void {
    this.gameData.buyBaitNum[map] = num;
    this.saveData();
  }

  // ---- Cabin

  /** Returns the number of fish that fit into the cabin. */
  getFishMaxNum(map: number): number {
    return this.gameData.fishMaxNum[map]!;
  }

  /** Sets the number of fish that fit into the cabin. */
  setFishMaxNum(map: number, num: number): void {
    this.gameData.fishMaxNum[map] = num;
    this.saveAndSend(EventNames.MVC_FISH_NUM_CHANGE, [map]);
  }

  /** Returns the number of fish in the cabin. */
  getFishListNum(map: number): number {
    return listOf(this.gameData.fishList, map).length;
  }

  /** Puts a fish into the cabin. */
  addFishList(map: number, fish: number): void {
    listOf(this.gameData.fishList, map).push(fish);
    this.saveAndSend(EventNames.MVC_FISH_NUM_CHANGE, [map]);
  }

  /** Returns the id of the oldest fish in the cabin without removing it. */
  getFirstFish(map: number): number | undefined {
    EventBus.Send(EventNames.MVC_FISH_NUM_CHANGE, [map]);
    return this.gameData.fishList[map]?.[0];
  }

  /** Removes the oldest fish from the cabin. */
  delFirstFish(map: number): void {
    this.gameData.fishList[map]?.shift();
    this.saveAndSend(EventNames.MVC_FISH_NUM_CHANGE, [map]);
  }

  // ---- Meat

  /** Whether the player has ever cut a fish, on any map. */
  hasCutFish(): boolean {
    return this.gameData.fishMeat.some((list) => list !== null);
  }

  /** Returns the number of pieces of meat that are not sold yet. */
  getFishMeatNum(map: number): number {
    return this.gameData.fishMeat[map]?.length ?? 0;
  }

  /** Adds a piece of meat with this value. */
  addFishMeatList(map: number, value: number): void {
    listOf(this.gameData.fishMeat, map).push(value);
    this.saveAndSend(EventNames.MVC_FISH_MEAT_CHANGE, [map]);
  }

  /** Removes the oldest piece of meat, in spite of the name, and returns its value. */
  getFirstFishMeat(map: number): number | undefined {
    const value = this.gameData.fishMeat[map]?.shift();
    this.saveAndSend(EventNames.MVC_FISH_MEAT_CHANGE, [map]);
    return value;
  }

  // ---- Collection

  /** Whether the species was caught at least once. */
  hasFishCollection(map: number, fish: number): boolean {
    return listOf(this.gameData.fishCollection, map).includes(fish);
  }

  /** Returns the number of species that were caught at least once. */
  fishCollectionNum(map: number): number {
    return listOf(this.gameData.fishCollection, map).length;
  }

  /** Records that a species was caught. */
  addFishCollection(map: number, fish: number): void {
    if (addOnce(listOf(this.gameData.fishCollection, map), fish)) this.saveData();
  }

  /** Whether the player has opened this box of the collection. */
  hasOpenBox(map: number, box: number): boolean {
    return listOf(this.gameData.openBox, map).includes(box);
  }

  /** Records that the player has opened a box of the collection. */
  addOpenBox(map: number, box: number): void {
    if (addOnce(listOf(this.gameData.openBox, map), box)) this.saveData();
  }

  // ---- Tools

  /** Returns the level of the knife on a map. */
  getKnifeLevel(map: number): number {
    return levelOf(this.gameData.knifeLevel, map);
  }

  /** Raises the level of the knife on a map by one. */
  setKnifeLevel(map: number): void {
    incrementLevel(this.gameData.knifeLevel, map);
    this.saveData();
  }

  /** Returns the level of the rod on a map. */
  getRodLevel(map: number): number {
    return levelOf(this.gameData.rodLevel, map);
  }

  /** Raises the level of the rod on a map by one. */
  setRodLevel(map: number): void {
    incrementLevel(this.gameData.rodLevel, map);
    this.saveData();
  }

  /** Returns the level of the hook on a map. */
  getHookLevel(map: number): number {
    return levelOf(this.gameData.hookLevel, map);
  }

  /** Raises the level of the hook on a map by one. */
  setHookLevel(map: number): void {
    incrementLevel(this.gameData.hookLevel, map);
    this.saveData();
  }
}
