import { beforeEach, expect, inject, test } from 'vitest';
import type { Driver } from '#engine';
import { GamePage } from '#tests/harness/GamePage';

/** In the page only. */
declare const libs: { readonly '#engine': typeof import('#engine') };
declare const driver: Driver;

/** A small page is drawn fast where no graphics card helps. */
const PAGE = { width: 320, height: 180 } as const;
/** So often the hero looks where to fly. */
const LOOK_MS = 150;
const LONGEST_CHASE_MS = 120_000;
/** Wherever the mouse presses, the hero follows it. */
const HANDLE_X = 160;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), '', { viewport: PAGE });
});

/**
 * Drags the hero, by the mouse, as near as possible to the enemy's height: to where nothing comes that way, or into
 * all that comes.
 */
async function chase(how: 'well' | 'badly'): Promise<void> {
  const { mouse } = game.page;
  // At his own height, so that it never has to leave the page.
  let { y } = await game.reach('SupermanGameWnd/superhuman1');
  await mouse.move(HANDLE_X, y);
  await mouse.down();
  for (let ms = 0; ms < LONGEST_CHASE_MS; ms += LOOK_MS) {
    const way = await game.page.evaluate(flyOn, [LOOK_MS, how === 'well' ? 1000 : -1000] as const);
    if (way === null) break;
    y += way;
    await mouse.move(HANDLE_X, y);
  }
  await mouse.up();
}

/** In the page: how many of its pixels the hero has to go up or down next, if a hit costs so much; null at the end. */
function flyOn([ms, hit]: readonly [ms: number, hit: number]): number | null {
  driver.advance(ms);
  if (driver.windows().includes('SupermanResultWnd')) return null;
  const { stage } = libs['#engine'];
  type Thing = (typeof stage)['children'][number];
  const find = (from: Thing, name: string): Thing[] =>
    from.children.flatMap((child) => [...(child.name === name ? [child] : []), ...find(child, name)]);
  const [hero, enemy] = [find(stage, 'superhuman1')[0], find(stage, 'superhuman2')[0]];
  if (!hero || !enemy) return 0;
  const coming = find(stage, 'explosives').filter(
    ({ x, children }) => children[0]?.renderable && x < hero.x + 700 && x > hero.x - 100,
  );
  const cost = (y: number) =>
    Math.abs(y - enemy.y) * 0.6 +
    Math.abs(y - hero.y) * 0.3 +
    hit * coming.filter((thing) => y < thing.y + 130 && y + hero.height > thing.y - 18).length;
  const places = Array.from({ length: 31 }, (_, i) => i * 20);
  const best = places.reduce((a, b) => (cost(b) < cost(a) ? b : a), hero.y);
  return (best - hero.y) / 4;
}

test('lost by flying into everything, tried again and won, and home', async () => {
  await game.click('LauncherWnd/Superman');
  await game.reach('SupermanGameWnd/pauseBtn');
  await game.click('SupermanGameWnd/pauseBtn');
  await game.click('SupermanPauseWnd/continue');

  await game.call('seed', 3);
  await chase('badly');
  await game.reach('SupermanResultWnd/reviveBtn');
  await game.click('SupermanResultWnd/retryBtn');
  await game.call('advance', 300);
  await chase('well');
  expect(await game.call('find', 'SupermanResultWnd/reviveBtn')).toBeNull();
  await game.click('SupermanResultWnd/homeBtn');
  await game.reach('LauncherWnd/Superman');
  expect(game.errors).toEqual([]);
});
