import { beforeEach, expect, test } from 'vitest';
import { driver, input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zadurivUduduzuv/content/figures.ts';
import content from '../../../src/games/zadurivUduduzuv/content/ZadurivUduduzuv.ts';
import '../../../src/games/zadurivUduduzuv/launch.ts';
import { SupermanGameWnd } from '../../../src/games/zadurivUduduzuv/SupermanGameWnd.ts';

/** So often the hero looks where to fly. */
const LOOK_MS = 150;
const LONGEST_CHASE_MS = 120_000;
const FINGER = 1;
const HEIGHTS = Array.from({ length: 31 }, (_, i) => i * 20);

beforeEach(() => startGame('Superman', content, ...figures));

/** Drags the hero as near to the enemy's height as a hit is worth: below nothing he flies into all that comes. */
function chase(hit: number): void {
  const {
    m_superhuman1: hero,
    m_superhuman2: enemy,
    m_explosivesScene,
  } = WindowMgr.Instance.getOpenWindow(SupermanGameWnd)!.view.m_Scene;
  for (let ms = 0; ms < LONGEST_CHASE_MS && !driver.windows().includes('SupermanResultWnd'); ms += LOOK_MS) {
    const coming = m_explosivesScene.children.filter(({ x }) => x < hero.x + 700 && x > hero.x - 100);
    const cost = (at: number) =>
      Math.abs(at - enemy.y) * 0.6 +
      Math.abs(at - hero.y) * 0.3 +
      hit * coming.filter((thing) => at < thing.y + 130 && at + hero.height > thing.y - 18).length;
    const best = HEIGHTS.reduce((a, b) => (cost(b) < cost(a) ? b : a), hero.y);
    input.down(FINGER, 640, hero.y);
    input.move(FINGER, 640, best);
    runFor(LOOK_MS);
    input.up(FINGER, 640, best);
  }
}

test('lost by flying into everything, tried again and won, and home', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  chase(-1000);
  expect(driver.find('SupermanResultWnd/reviveBtn')).not.toBeNull();
  click('SupermanResultWnd/retryBtn');
  runFor(300);
  chase(1000);
  expect(driver.find('SupermanResultWnd/reviveBtn')).toBeNull();
  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});
