import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { FishingGameWnd } from '../../../src/games/vaviVivo/FishingGameWnd.ts';
import { RodState } from '../../../src/games/vaviVivo/pond/states.ts';
import type { ShopCategory } from '../../../src/games/vaviVivo/shopCategories.ts';
import { rods, roles } from '../../../src/games/vaviVivo/shopCategories.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const pond = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd);

/** Fishes where the game sends him, and buys whatever he can pay. */
export function actOnce({ actShare }: PlayStyle): void {
  if (driver.windows().at(-1) !== 'FishingGameWnd') {
    clickFirstAvailable('okBtn', 'closeBtn');
    return;
  }
  const state: RodState | undefined = pond()?.view.m_gameUI.m_ganBtn.m_type.selectedIndex;
  if (state === RodState.Cast) goShopping();
  const canPress = state !== RodState.Busy && state !== RodState.ReelIn;
  if (canPress && Math.random() < actShare) click('FishingGameWnd/ganBtn');
}

function goShopping(): void {
  const rod = buy(rods);
  if (rod) EventBus.Send(EventNames.MVC_Change_Rod);
  const role = buy(roles);
  if (role) EventBus.Send(EventNames.MVC_Change_Role, [role]);
}

/** The next better one, put to use at once. */
function buy(wares: Omit<ShopCategory, 'pictureOf' | 'descriptionOf'>): number | undefined {
  const next = wares.itemRows().find(({ ID, Coin }) => Coin > 0 && ID > wares.idInUse());
  if (!next || !spend(GameData.inst, 'fishCoin', next.Coin)) return undefined;
  wares.addToOwned(next.ID);
  wares.use(next.ID);
  return next.ID;
}

export const milestones = () => {
  const { nowRod, nowRole } = GameData.inst;
  const { sys_FishRod, sys_FishRole } = TableMgr.inst;
  const things = [sys_FishRod.getData(nowRod), sys_FishRole.getData(nowRole), pond()?.uiOpenData];
  return things.flatMap((thing) => thing?.Name ?? []);
};

export const play = (style: PlayStyle, minutes = 60): Diary =>
  playFor(minutes, { ...style, act: () => actOnce(style), milestones });
