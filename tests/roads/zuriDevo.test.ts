/*
 * Plays a game for two friends through three levels, and once through a fall and a revival. Each
 * level is a script of places, counted in stage units from the level's beginning. `Friend` turns a
 * place into held keys or fingers and winds the game on until the place is reached, while
 * `Fingers` keeps track of the touches. All of them share `game`, `level` and `byTouch`, which
 * must fit the level being played before a friend moves.
 */
import type { CDPSession } from 'playwright-core';
import { beforeEach, expect, inject, test } from 'vitest';
import type { Driver } from '#engine';
import { GamePage } from '#tests/harness/GamePage';

/** In the page only. */
declare const driver: Driver;

/** A small page is drawn fast where no graphics card helps. */
const PAGE = { width: 320, height: 180 } as const;
/** Stage units for each pixel of it. */
const UNITS = 720 / PAGE.height;
const STEP_MS = 1000 / 60;
/**
 * Passes after each `go`, once the key is up, so that the next move does not start in the middle
 * of a landing.
 */
const LANDING_MS = 420;

/** What moves each friend: keys, or buttons of the screen. */
const controls = {
  red: { left: ['a', 'left1'], right: ['d', 'right1'], jump: ['w', 'jump1'] },
  blue: { left: ['ArrowLeft', 'left2'], right: ['ArrowRight', 'right2'], jump: ['ArrowUp', 'jump2'] },
} as const;
type Way = 'left' | 'right';
/**
 * In the order left1, right1, jump1, left2, right2, jump2. The index serves as the number of the
 * finger, so left2 is always finger 3.
 */
const buttons: readonly string[] = Object.values(controls).flatMap((keys) =>
  Object.values(keys).map(([, button]) => button),
);

let game: GamePage;
/**
 * Names the object that places are measured from, such as `level2`. The page does not set it: a
 * test has to change it along with the game.
 */
let level: number;
/**
 * Change it only while nothing is held, since `letGo` uses it to choose between key and finger
 * just as `hold` did.
 */
let byTouch: boolean;
let fingers: Fingers;

beforeEach(async () => {
  level = 1;
  byTouch = false;
  game = await GamePage.open(`${inject('site')}?driver`, { viewport: PAGE, hasTouch: true });
  fingers = new Fingers(await game.page.context().newCDPSession(game.page));
  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
});

class Friend {
  constructor(
    private readonly name: keyof typeof controls,
    private readonly part: string,
  ) {}

  /** Goes to a place of the level; at the others on the way it jumps. */
  async go(to: number, ...jumps: readonly number[]): Promise<void> {
    // The way is chosen once, so the jumps must be listed in the order in which they are met. From
    // 500, `go(730, 525)` walks right, jumps at 525 and lets go at 730. A place already behind
    // causes a jump at once.
    const way = to > (await this.at()) ? 'right' : 'left';
    await this.hold(way);
    for (const place of jumps) {
      await this.pass(place, way);
      await this.jump();
    }
    await this.pass(to, way);
    await this.letGo(way);
    await game.call('advance', LANDING_MS);
  }

  /**
   * Returns with the key still down and no time wound on, so both friends can be held at the same
   * moment. Each call needs its `letGo`.
   */
  async hold(way: Way): Promise<void> {
    const [key, button] = controls[this.name][way];
    await (byTouch ? fingers.press(button) : game.page.keyboard.down(key));
  }

  async letGo(way: Way): Promise<void> {
    const [key, button] = controls[this.name][way];
    await (byTouch ? fingers.lift(button) : game.page.keyboard.up(key));
  }

  async jump(): Promise<void> {
    const [key, button] = controls[this.name].jump;
    if (!byTouch) return game.page.keyboard.press(key);
    await fingers.press(button);
    await fingers.lift(button);
  }

  /** Winds the game on until the friend has come to a place: in few pieces, as each of them is drawn. */
  async pass(place: number, way: Way): Promise<void> {
    // The function runs in the page and sees nothing of this module, so all it needs is handed
    // over as arguments. The whole walk takes one call instead of one for each piece.
    const came = await game.page.evaluate(
      ([level, part, place, sign, units, step]) => {
        for (let ms = 0; ms < 7000; ) {
          // Both positions are taken at the same moment and subtracted, so the place stays right
          // when the level scrolls under the friend.
          const at = ((driver.find(part)?.x ?? 0) - (driver.find(level)?.x ?? 0)) * units;
          // The sign makes this positive while the place lies ahead, whichever way the friend
          // walks.
          const left = (place - at) * sign;
          if (left <= 0) return true;
          // Half of the way at a walk of 0.4 pixels a millisecond.
          const piece = Math.max(step, Math.floor(left / 0.8 / step) * step);
          // With 100 units left, half the way takes 125 ms, cut down to 7 whole steps, about 117
          // ms. The pieces shrink towards the place, but never below one step, so the loop cannot
          // stand still.
          driver.advance(piece);
          ms += piece;
        }
        return false;
      },
      [`level${level}`, this.part, place, way === 'right' ? 1 : -1, UNITS, STEP_MS] as const,
    );
    // After 7 seconds of game time without arrival the script is out of step with the level, and
    // the position tells where.
    if (!came) throw new Error(`${this.name} never came to ${place}, but is at ${await this.at()}`);
  }

  /** Through the door, which it must be near, jumping on the way. */
  async enter(...jumps: readonly number[]): Promise<void> {
    await this.hold('right');
    for (const place of jumps) {
      await this.pass(place, 'right');
      await this.jump();
    }
    // A fixed time instead of a place: from here on nothing depends on where the friend is.
    await wait(800);
    await this.letGo('right');
  }

  /** Off the edge, across on the rope, and up at the other side. */
  async swing(edge: number): Promise<void> {
    await this.hold('right');
    await this.pass(edge + 360, 'right');
    // Eight jumps, 50 ms apart, spread over 400 ms, so the script need not know the exact moment
    // to leave the rope.
    for (let i = 0; i < 8; i++) {
      await this.jump();
      await wait(50);
    }
    await wait(700);
    await this.letGo('right');
    await wait(200);
  }

  /** Pulls at it until its figure has come and it walks. */
  async wake(): Promise<void> {
    // The friend must be there already: a missing one gives NaN, and no later position is greater
    // than that.
    const start = await this.at();
    await this.hold('right');
    await expect
      .poll(() => game.call('advance', 20).then(() => this.at()), { timeout: 20_000 })
      .toBeGreaterThan(start);
    await this.letGo('right');
  }

  /**
   * In stage units from the level's beginning, or NaN if the friend is not found.
   */
  private async at(): Promise<number> {
    const [friend, start] = [await game.call('find', this.part), await game.call('find', `level${level}`)];
    return ((friend?.x ?? Number.NaN) - (start?.x ?? 0)) * UNITS;
  }
}

/** As many as are needed, each on a button of the screen. */
class Fingers {
  /**
   * The fingers now on the screen, by button.
   */
  private readonly down = new Map<string, { readonly x: number; readonly y: number; readonly id: number }>();

  constructor(private readonly browser: CDPSession) {}

  async press(button: string): Promise<void> {
    const found = await game.call('find', `ZuriDevoGameWnd/${button}`);
    if (!found) throw new Error(`there is no ${button}`);
    const { x, y, width, height } = found;
    const id = buttons.indexOf(button);
    this.down.set(button, { x: x + width / 2, y: y + height / 2, id });
    // A new touch lists the fingers that are already down as well, so that one friend can be held
    // while the other jumps.
    await this.browser.send('Input.dispatchTouchEvent', {
      type: 'touchStart',
      touchPoints: [...this.down.values()],
    });
  }

  async lift(button: string): Promise<void> {
    const finger = this.down.get(button);
    if (!finger) return;
    // Forgotten first, or the next `press` would list this finger as still down.
    this.down.delete(button);
    // The end of a touch names the finger that leaves.
    await this.browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [finger] });
  }
}

const red = new Friend('red', 'Player1');
const blue = new Friend('blue', 'Player2');
const wait = (ms: number) => game.call('advance', ms);

/** Over the sea, up the cliff on the friend's head, and pull. */
async function winLevel1(): Promise<void> {
  // The friends take turns, and the one ahead moves first to make room: blue stops at 500, red 60
  // behind it at 440.
  await blue.go(500);
  await red.go(440);
  await blue.go(730, 525);
  await red.go(690, 525);
  await blue.go(860);
  await red.go(800);
  await blue.go(1110, 890);
  await red.go(1050, 890);
  await blue.go(1400, 1170);
  await red.go(1350, 1170);
  await blue.go(1660);
  await red.go(1620);
  await blue.go(1915);
  await red.go(1840);
  await red.go(1900, 1842);
  await red.jump();
  await wait(130);
  await red.go(2040);
  // Red keeps walking while blue follows with a jump, so both are held at once. These moves go by
  // time, not by place.
  await red.hold('right');
  await wait(1000);
  await blue.hold('right');
  await blue.jump();
  await wait(500);
  await blue.letGo('right');
  await red.letGo('right');
  await wait(500);
  await blue.go(2150);
  await red.go(2330);
  await blue.go(2250);
  await red.go(2540, 2340, 2430);
  await blue.go(2500, 2340, 2430);
  for (const [edge, next] of [
    [2575, 2750],
    [2810, 2990],
    [3050, 3230],
  ] as const) {
    // Red crosses first here. At the first gap it jumps at 2575 and stops at 2760, then blue jumps
    // there too and stops at 2730.
    await red.go(next + 10, edge);
    await blue.go(next - 20, edge);
  }
  await red.go(3500);
  await blue.go(3450);
  await red.enter(3505);
  await blue.enter(3505);
}

/** Down on the rope for the key, up again, and over the pillars. */
async function winLevel2(): Promise<void> {
  await blue.go(400, 210);
  await red.go(340, 190);
  await blue.go(590, 530);
  await red.go(530);
  await blue.go(830, 610);
  await red.go(590, 530);
  await red.go(780, 610);
  await blue.go(870);
  await blue.go(1120, 885);
  await red.go(1050, 885);
  await blue.go(1300, 1160);
  await red.go(1300, 1160);
  await blue.go(1600);
  await red.go(1560);
  await blue.go(1690);
  await red.go(1630);
  await blue.go(1765, 1692);
  await blue.hold('right');
  await wait(500);
  await blue.letGo('right');
  // Red walks left for 830 ms before blue jumps and for 500 ms after it, so the pull lasts through
  // the jump.
  await red.hold('left');
  await wait(830);
  await blue.jump();
  await wait(500);
  await red.letGo('left');
  await wait(350);
  await blue.go(1690);
  await red.go(1640);
  await blue.go(2020, 1730);
  await red.go(1980, 1730);
  await blue.go(2200, 2030);
  await red.go(2150, 2025);
  await blue.go(2470, 2255);
  await red.go(2420, 2255);
  await blue.go(2510);
  // Nine pillars, from 2660 to 4020. At the first, blue jumps at 2540 and stops at 2690; red jumps
  // at 2500 and stops at 2640.
  for (let pillar = 2660; pillar < 4100; pillar += 170) {
    await blue.go(pillar + 30, pillar - 120);
    await red.go(pillar - 20, pillar - 160);
  }
  await blue.go(4300, 4070);
  await red.go(4250, 4070);
  await blue.go(4400);
  await red.go(4340);
  await blue.enter(4405, 4470);
  await red.enter(4405, 4470);
}

/** From the nest that one sits in, the other flies over the abyss. */
async function winLevel3(): Promise<void> {
  await blue.go(370);
  await red.go(300);
  await blue.go(600, 385);
  await red.go(376);
  await red.swing(420);
  await blue.go(820, 630);
  await red.go(1100, 920);
  await blue.go(1060, 930);
  await red.go(1380);
  await blue.go(1330);
  await red.go(1530, 1385);
  await blue.go(1460, 1380);
  await blue.go(1530, 1462);
  await blue.jump();
  await wait(130);
  await blue.go(1700);
  // Blue has a start of 830 ms before red jumps after it, and both keep walking for another 500
  // ms.
  await blue.hold('right');
  await wait(830);
  await red.hold('right');
  await red.jump();
  await wait(500);
  await red.letGo('right');
  await blue.letGo('right');
  await wait(500);
  await blue.go(2050, 1850);
  await red.go(2000, 1850);
  await blue.go(2170);
  await red.go(2110);
  await blue.go(2400, 2185);
  await red.swing(2220);
  await blue.go(2620, 2430);
  await red.go(2900, 2800);
  await blue.go(2850, 2800);
  await red.go(3170, 3000);
  await blue.go(3120, 3000);
  for (const [edge, next] of [
    [3195, 3370],
    [3405, 3570],
    [3605, 3760],
  ] as const) {
    await red.go(next + 20, edge);
    await blue.go(next - 20, edge);
  }
  // Five pillars, from 3940 to 4620, this time with red ahead.
  for (let pillar = 3940; pillar < 4700; pillar += 170) {
    await red.go(pillar + 30, pillar - 120);
    await blue.go(pillar - 20, pillar - 160);
  }
  await red.go(4850, 4670);
  await blue.go(4820, 4670);
  await red.go(5140);
  await blue.go(5090);
  await red.go(5360, 5145);
  await blue.swing(5180);
  await red.go(5580, 5390);
  await blue.enter(5670, 5735, 5800);
  await red.enter(5670, 5735, 5800);
}

/**
 * `level` must be set before this, because waking already measures positions. Both friends have to
 * walk before the script of places can begin.
 */
async function play(win: () => Promise<void>): Promise<void> {
  await game.reach('ZuriDevoGameWnd/pauseBtn');
  await wait(300);
  await red.wake();
  await blue.wake();
  await win();
}

test('three levels, won with keys and with fingers; a reload keeps the level', async () => {
  await game.click('LauncherWnd/zuriDevo');
  await play(winLevel1);
  await game.reach('ZuriDevoResultWnd/nextBtn');

  expect(game.errors).toEqual([]);
  await game.reload();
  // Set between the reload and the first move, when no key is held. The game should now open the
  // second level by itself, from what it has kept.
  level = 2;
  byTouch = true;
  await game.click('LoadingScreenWnd/startBtn');
  await game.click('LauncherWnd/zuriDevo');
  await play(winLevel2);
  await game.click('ZuriDevoResultWnd/nextBtn');

  level = 3;
  byTouch = false;
  await play(winLevel3);
  await game.click('ZuriDevoResultWnd/exitBtn');
  await game.reach('LauncherWnd/zuriDevo');
  expect(game.errors).toEqual([]);
});

test('who has fallen comes back at the level’s beginning, at rest, and goes on', async () => {
  await game.click('LauncherWnd/zuriDevo');
  await game.reach('ZuriDevoGameWnd/pauseBtn');
  await red.wake();
  await blue.wake();
  await blue.go(500);
  await red.go(440);
  // One pushes the other over the edge, and cannot stop.
  await red.hold('right');
  await game.reach('ZuriDevoResultWnd/reviveBtn');
  // Let go before the revival, so that no held key moves red when it comes back.
  await red.letGo('right');
  await game.click('ZuriDevoResultWnd/reviveBtn');
  await wait(1000);
  // Places near the beginning, reached in the same level, show that both friends obey again.
  await blue.go(200);
  await red.go(150);
  expect(await game.call('windows')).not.toContain('ZuriDevoResultWnd');
  await game.click('ZuriDevoGameWnd/pauseBtn');
  await game.click('ZuriDevoPauseWnd/homeBtn');
  await game.reach('LauncherWnd/zuriDevo');
  expect(game.errors).toEqual([]);
});
