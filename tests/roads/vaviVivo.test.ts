import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** A phone, small so that it is drawn fast where no graphics card helps. */
const PHONE = { viewport: { width: 370, height: 180 }, hasTouch: true } as const;
const POND = 'FishingGameWnd';
const ROD = `${POND}/ganBtn`;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'VaviVivo', PHONE);
});

const isThere = async (path: string) => (await game.call('find', path)) !== null;

async function taps(...paths: readonly string[]): Promise<void> {
  for (const path of paths) await game.tap(path);
}

/** Casts, waits for the bite and pulls until something else is there, or the fish is out of the water. */
async function fishUntil(path: string): Promise<void> {
  await game.tap(ROD);
  await game.call('advance', 2100);
  do await game.tap(ROD);
  while ((await isThere(`${POND}/fishBar`)) && !(await isThere(path)));
  await game.reach(path);
}

test('a fish caught and one lost, a rod and a method bought, a combo made; a reload keeps all', async () => {
  await taps('FishLevelWnd/okBtn');
  await fishUntil('FishCatchResultWnd/okBtn');
  await taps('FishCatchResultWnd/okBtn', 'FishRecordWnd/okBtn');
  const caught = (await game.call('save')) as { fishCoin: number; maxWeight: number };
  expect(caught.fishCoin).toBe(caught.maxWeight);
  expect(caught.fishCoin).toBeGreaterThan(0);

  // With the savings of some evenings, and so weak that a fish holds out until the combo is ready.
  await game.call('load', { ...caught, fishCoin: 1000, atk: 0.4 });
  await game.tap(`${POND}/shopBtn`);
  const first = await game.reach('FishShopWnd/ShopRodItem');
  await game.page.touchscreen.tap(first.x + first.width * 1.6, first.y + first.height / 2);
  await taps('BuyRodWnd/buyBtn', 'BuyRodWnd/okBtn', 'FishShopWnd/closeBtn');
  await taps(`${POND}/methodsBtn`, 'FishMethodsWnd/studyBtn', 'FishMethodsWnd/closeBtn');

  await fishUntil(`${POND}/czBtn`);
  const strength = async () => Number.parseInt((await game.call('find', `${POND}/fishBar`))?.text ?? '', 10);
  const before = await strength();
  await taps(`${POND}/czBtn`, `${POND}/btn0`, `${POND}/btn1`, `${POND}/useBtn`);
  await game.call('advance', 1200);
  expect(await strength()).toBeLessThan(before);
  // Nobody pulls any more.
  await game.call('advance', 25_000);
  expect(await isThere(`${POND}/fishBar`)).toBe(false);

  await game.reload();
  await game.click('LoadingScreenWnd/startBtn');
  await game.click('FishLevelWnd/okBtn');
  await game.reach(ROD);
  expect(await game.call('save')).toMatchObject({ rods: [1, 2], methodsLevel: [1, 2], fishCoin: 600 });
  expect(game.errors).toEqual([]);
});
