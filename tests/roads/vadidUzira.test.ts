/*
 * Plays one whole round in a browser page, by mouse and by keys, and checks the labels it leaves
 * behind. `GamePage` does the work: clicks go to named things, `find` reads where they are and
 * what they say, and `advance` moves the game's time on.
 */
import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

const GAME = 'VadidUziraGameWnd';
const SWING_MS = 350;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'));
});

const textOf = async (path: string) => (await game.call('find', path))?.text;
const xOf = async (path: string) => (await game.call('find', path))?.x;

/**
 * The key stays down while the game's time advances, so the walk lasts `ms` of game time however
 * slow the machine is.
 */
async function hold(key: string, ms: number): Promise<void> {
  await game.page.keyboard.down(key);
  await game.call('advance', ms);
  await game.page.keyboard.up(key);
}

test('mouse and keys: clicks, an enemy called and killed, its pellet fetched and used', async () => {
  await game.click('LauncherWnd/UpVadidUzira');
  for (let click = 0; click < 55; click++) await game.click(`${GAME}/clickAttack`);
  expect(await textOf(`${GAME}/player/attack`)).toBe('伤害12');

  await game.click(`${GAME}/addEnemy1`);
  for (let swing = 0; swing < 40 && !(await game.call('find', `${GAME}/soulPellet`)); swing++) {
    await game.click(`${GAME}/attack`);
    await game.call('advance', SWING_MS);
  }
  // Where it fell nobody knows: along the floor, or so high that it takes a jump.
  for (let step = 0; step < 40; step++) {
    const pellet = await xOf(`${GAME}/enemyScene/soulPellet`);
    // No pellet to be found counts as fetched, which ends the chase before its 40 steps are over.
    if (pellet === undefined) break;
    await hold(pellet > (await xOf(`${GAME}/player`))! ? 'd' : 'a', 100);
    if (step % 4 === 3) await game.click(`${GAME}/jumpBtn`);
  }
  const bag = await game.reach(`${GAME}/banner/list`);
  await game.page.mouse.click(bag.x + 130, bag.y + 40);
  await game.click(`${GAME}/useBtn`);
  expect(await textOf(`${GAME}/textLabel`)).toBe('1.05');

  await game.click(`${GAME}/pauseBtn`);
  await game.click('VadidUziraPauseWnd/close');
  await game.reach('LauncherWnd/gamesBtn');
  expect(game.errors).toEqual([]);
});
