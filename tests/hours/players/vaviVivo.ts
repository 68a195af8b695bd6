/*
 * Simulates a fishing player who makes one decision per call. Each decision first dismisses
 * whatever window covers the pond, then shops if the rod is ready to cast, and finally may press
 * the one button that drives the fishing. Purchases go straight to the save and the shop
 * categories, without a shop window, so events announce the new rod or angler.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { FishingGameWnd } from '../../../src/games/vaviVivo/FishingGameWnd.ts';
import { RodAction } from '../../../src/games/vaviVivo/pond/states.ts';
import type { ShopCategory } from '../../../src/games/vaviVivo/shopCategories.ts';
import { rods, roles } from '../../../src/games/vaviVivo/shopCategories.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const pondWindow = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd);

/** Fishes at the suggested ponds and buys every rod and angler that the player can pay for. */
export function actOnce({ actShare }: PlayStyle): void {
  if (driver.windows().at(-1) !== 'FishingGameWnd') {
    clickFirstAvailable('okBtn', 'closeBtn');
    return;
  }
  const nextAction: RodAction | undefined = pondWindow()?.view.m_gameUI.m_ganBtn.m_type.selectedIndex;
  if (nextAction === RodAction.Cast) goShopping();
  // Shopping doesn't depend on `actShare`, but the press does: with 0.25, about one in four
  // decisions presses the button.
  const canPress = nextAction !== RodAction.None && nextAction !== RodAction.ReelIn;
  if (canPress && Math.random() < actShare) click('FishingGameWnd/ganBtn');
}

function goShopping(): void {
  // The rod comes first, so the angler has to be paid from the coins that are left.
  const rod = buyNext(rods);
  if (rod) EventBus.Send(EventNames.MVC_Change_Rod);
  const role = buyNext(roles);
  if (role) EventBus.Send(EventNames.MVC_Change_Role, [role]);
}

/** Buys the next better item and uses it at once. Returns its id. */
function buyNext(category: Omit<ShopCategory, 'pictureUrlOf' | 'descriptionOf'>): number | undefined {
  // Takes the first match in table order and skips rows without a price. With item 2 selected and
  // item 3 priced 0, item 4 is next. If that one is too expensive, nothing else is tried.
  const nextItem = category.itemRows().find(({ ID, Coin }) => Coin > 0 && ID > category.selectedId());
  if (!nextItem || !spend(GameData.inst, 'fishCoin', nextItem.Coin)) return undefined;
  category.addToOwned(nextItem.ID);
  category.selectItem(nextItem.ID);
  return nextItem.ID;
}

export const milestones = () => {
  const { nowRod, nowRole } = GameData.inst;
  const { sys_FishRod, sys_FishRole } = TableMgr.inst;
  const currentItems = [sys_FishRod.getData(nowRod), sys_FishRole.getData(nowRole), pondWindow()?.uiOpenData];
  // A missing row or name becomes an empty array, which `flatMap` drops, so no gap appears in the
  // list.
  return currentItems.flatMap((thing) => thing?.Name ?? []);
};

export const play = (style: PlayStyle, minutes = 60): Diary =>
  playFor(minutes, { ...style, act: () => actOnce(style), milestones });
