/*
 * Plays one round of the diving game on a small touch screen: dive, cut a fish, and feed a guest.
 * A prepared save puts the fish into the hold, so the later steps don't depend on what the dive
 * brings. The saved data is compared after cutting and after feeding.
 */
import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';
import { Hands } from '#tests/harness/Hands';

/** A phone, small so that it is drawn fast where no graphics card helps. */
const PHONE = { viewport: { width: 370, height: 180 }, hasTouch: true } as const;
const DECK = 'DivaZaveGameWnd';
const LONGEST_DIVE_MS = 60_000;

let game: GamePage;
let hands: Hands;

beforeEach(async () => {
  // No game is named here, because the save must be changed before the game is launched.
  game = await GamePage.enter(inject('site'), '', PHONE);
  hands = new Hands(game, true);
});

const isOpen = async (name: string) => (await game.call('windows')).includes(name);
const isThere = async (path: string) => (await game.call('find', path)) !== null;

/** Walks along the deck until a thing can be done there. */
async function walkTo(way: 'leftBtn' | 'rightBtn', button: string): Promise<void> {
  // Gives up silently after 12 steps; the tap that follows then fails on the missing button.
  for (let i = 0; i < 12 && !(await isThere(`${DECK}/${button}`)); i++)
    await hands.take(`${DECK}/${way}:250`);
}

test('a fisherman dives, cuts what waits in his hold, and feeds the guest', async () => {
  const save = (await game.call('save')) as object;
  // The other saved values are kept; only the hold and the knife are replaced.
  await game.call('load', { ...save, fishList: [[57]], knifeLevel: [2] });
  await game.call('launch', 'launchDivaZave');
  await game.reach(`${DECK}/leftBtn`);

  await walkTo('leftBtn', 'dyBtn');
  await hands.take(`${DECK}/dyBtn`);
  await hands.take('DivaZaveLevelListWindow/btnClose');
  expect(await isThere(`${DECK}/diveInfo`)).toBe(true);
  // Each round holds a button for 500 ms and waits another 500, hence the step of 1000. Four
  // rounds to the left are followed by four to the right.
  for (let ms = 0; ms < LONGEST_DIVE_MS && !(await isThere(`${DECK}/dyBtn`)); ms += 1000) {
    // From side to side, so that no rock holds the hook.
    await hands.take(`${DECK}/${ms % 8000 < 4000 ? 'leftBtn' : 'rightBtn1'}:500`);
    await game.call('advance', 500);
  }
  if (await isOpen('DivaZaveCatchListWindow')) await hands.take('DivaZaveCatchListWindow/okBtn');

  await walkTo('rightBtn', 'ccBtn');
  await hands.take(`${DECK}/ccBtn`);
  await game.call('advance', 1200);
  const { page } = game;
  // Sweeps row by row, from y = 80 to 146 at most, and stops as soon as the result opens.
  for (let y = 80; y < 150 && !(await isOpen('DivaZaveCutResultWindow')); y += 6) {
    for (let x = 40; x < 330; x += 30) await page.mouse.move(x, y);
    await page.mouse.move(20, y);
    await game.call('advance', 100);
  }
  await hands.take('DivaZaveCutResultWindow/exitBtn');
  expect(await game.call('save')).toMatchObject({ fishMeat: [[60]] });

  await walkTo('rightBtn', 'feedBtn');
  await hands.take(`${DECK}/feedBtn`);
  // An empty array matches only an empty one here, so the meat must be used up.
  expect(await game.call('save')).toMatchObject({ fishMeat: [[]] });
  expect(game.errors).toEqual([]);
});
