import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { driver, input, runFor, runStep } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import '../../../src/games/zuriDevo/launch.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoEvents } from '../../../src/games/zuriDevo/ZuriDevoEvents.ts';
import { ZuriDevoGameWnd } from '../../../src/games/zuriDevo/ZuriDevoGameWnd.ts';

const LANDING_MS = 420;
const MAX_WALK_STEPS = 60 * 7;

/** The key and the button for each movement of a player. */
const controls = {
  red: { left: [65, 'left1'], right: [68, 'right1'], jump: [87, 'jump1'] },
  blue: { left: [37, 'left2'], right: [39, 'right2'], jump: [38, 'jump2'] },
} as const;
const buttons: readonly string[] = Object.values(controls).flatMap((keys) =>
  Object.values(keys).map(([, button]) => button),
);
type Control = (typeof controls)['red' | 'blue']['left' | 'right' | 'jump'];
type Direction = 'left' | 'right';

let usesTouch: boolean;

beforeEach(() => {
  usesTouch = false;
  ZuriDevoData.inst.currentLevel = 1;
  startGame('ZuriDevo', content, figures);
});

function holdControl([key, button]: Control): void {
  // Each button is held by its own finger.
  if (usesTouch) press(`ZuriDevoGameWnd/${button}`, 1 + buttons.indexOf(button));
  else input.keyDown(key);
}

function releaseControl([key, button]: Control): void {
  if (usesTouch) liftFinger(1 + buttons.indexOf(button));
  else input.keyUp(key);
}

class PlayerDriver {
  constructor(
    private readonly name: keyof typeof controls,
    private readonly componentName: string,
  ) {}

  /** Walks to a position and jumps at the given positions on the way. */
  walkTo(targetX: number, ...jumpXs: readonly number[]): void {
    const direction = targetX > this.currentX() ? 'right' : 'left';
    this.hold(direction);
    for (const x of jumpXs) {
      this.waitUntilAt(x, direction);
      this.jump();
    }
    this.waitUntilAt(targetX, direction);
    this.release(direction);
    runFor(LANDING_MS);
  }

  hold(direction: Direction): void {
    holdControl(controls[this.name][direction]);
  }

  release(direction: Direction): void {
    releaseControl(controls[this.name][direction]);
  }

  jump(): void {
    holdControl(controls[this.name].jump);
    releaseControl(controls[this.name].jump);
  }

  waitUntilAt(targetX: number, direction: Direction): void {
    const isThere = () => (direction === 'right' ? this.currentX() >= targetX : this.currentX() <= targetX);
    for (let step = 0; step < MAX_WALK_STEPS && !isThere(); step++) runStep();
    if (!isThere()) throw new Error(`${this.name} never came to ${targetX}, but is at ${this.currentX()}`);
  }

  /** Walks through the door and jumps at the given positions on the way. The player must be close to the door. */
  enter(...jumpXs: readonly number[]): void {
    this.hold('right');
    for (const x of jumpXs) {
      this.waitUntilAt(x, 'right');
      this.jump();
    }
    runFor(800);
    this.release('right');
  }

  /** Runs off the edge, swings across on the rope, and climbs up on the other side. */
  swing(edgeX: number): void {
    this.hold('right');
    this.waitUntilAt(edgeX + 310, 'right');
    for (let i = 0; i < 16; i++) {
      this.jump();
      runFor(50);
    }
    runFor(100);
    this.release('right');
    runFor(400);
  }

  private currentX(): number {
    const { m_levelRoot } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
    return m_levelRoot.childrenOf(Component)[0]!.getChild(this.componentName)!.x;
  }
}

const red = new PlayerDriver('red', 'Player1');
const blue = new PlayerDriver('blue', 'Player2');

/** The players cross the gaps. At the cliff, one jumps from the other's head and pulls the other up. */
function winLevel1(): void {
  blue.walkTo(400);
  red.walkTo(340);
  blue.walkTo(500);
  red.walkTo(440);
  blue.walkTo(730, 525);
  red.walkTo(690, 525);
  blue.walkTo(860);
  red.walkTo(800);
  blue.walkTo(1110, 890);
  red.walkTo(1050, 890);
  blue.walkTo(1170);
  red.walkTo(1110);
  blue.walkTo(1400, 1180);
  red.walkTo(1350, 1170);
  blue.walkTo(1640);
  red.walkTo(1600);
  blue.walkTo(1890);
  red.walkTo(1840);
  blue.walkTo(1915);
  red.walkTo(1900, 1842);
  red.jump();
  runFor(130);
  red.walkTo(2040);
  red.hold('right');
  runFor(1000);
  blue.hold('right');
  blue.jump();
  runFor(500);
  blue.release('right');
  red.release('right');
  runFor(500);
  blue.walkTo(2150);
  red.walkTo(2330);
  blue.walkTo(2250);
  red.walkTo(2540, 2340, 2430);
  blue.walkTo(2500, 2340, 2430);
  for (const [edge, next] of [
    [2575, 2750],
    [2810, 2990],
    [3050, 3230],
  ] as const) {
    red.walkTo(next + 10, edge);
    blue.walkTo(next - 20, edge);
  }
  red.walkTo(3500);
  blue.walkTo(3450);
  red.enter(3505);
  blue.enter(3505);
}

/** One player fetches the key on the rope, then both cross the pillars. */
function winLevel2(): void {
  blue.walkTo(390, 210);
  red.walkTo(340, 190);
  blue.walkTo(590, 530);
  red.walkTo(530);
  blue.walkTo(830, 610);
  red.walkTo(590, 530);
  red.walkTo(780, 610);
  blue.walkTo(870);
  blue.walkTo(1120, 885);
  red.walkTo(1050, 885);
  blue.walkTo(1345, 1160);
  red.walkTo(1300, 1160);
  blue.walkTo(1590);
  red.walkTo(1540);
  blue.walkTo(1690);
  red.walkTo(1630);
  blue.walkTo(1765, 1692);
  blue.hold('right');
  runFor(500);
  blue.release('right');
  red.hold('left');
  runFor(830);
  blue.jump();
  runFor(500);
  red.release('left');
  runFor(350);
  blue.walkTo(1690);
  red.walkTo(1640);
  blue.walkTo(1720);
  red.walkTo(1680);
  blue.walkTo(1975, 1730);
  red.walkTo(1930, 1730);
  blue.walkTo(2020);
  red.walkTo(1980);
  blue.walkTo(2200, 2030);
  red.walkTo(2150, 2025);
  blue.walkTo(2470, 2255);
  red.walkTo(2420, 2255);
  blue.walkTo(2510);
  for (let pillar = 2660; pillar < 4100; pillar += 170) {
    blue.walkTo(pillar + 30, pillar - 120);
    red.walkTo(pillar - 20, pillar - 160);
  }
  blue.walkTo(4280, 4070);
  red.walkTo(4230, 4070);
  blue.walkTo(4400);
  red.walkTo(4340);
  blue.enter(4405, 4470);
  red.enter(4405, 4470);
}

/** One player sits in a nest, while the other one swings across the gap. */
function winLevel3(): void {
  blue.walkTo(360);
  red.walkTo(300);
  blue.walkTo(600, 385);
  red.walkTo(376);
  red.swing(420);
  blue.walkTo(820, 630);
  red.walkTo(1100, 920);
  blue.walkTo(1060, 930);
  red.walkTo(1360);
  blue.walkTo(1310);
  red.walkTo(1530, 1385);
  blue.walkTo(1460, 1380);
  blue.walkTo(1530, 1462);
  blue.jump();
  runFor(130);
  blue.walkTo(1700);
  blue.hold('right');
  runFor(830);
  red.hold('right');
  red.jump();
  runFor(500);
  red.release('right');
  blue.release('right');
  runFor(500);
  blue.walkTo(2050, 1850);
  red.walkTo(2000, 1850);
  blue.walkTo(2170);
  red.walkTo(2110);
  blue.walkTo(2400, 2185);
  red.swing(2220);
  blue.walkTo(2620, 2430);
  red.walkTo(2900, 2800);
  blue.walkTo(2850, 2800);
  red.walkTo(3150, 3000);
  blue.walkTo(3100, 3000);
  for (const [edge, next] of [
    [3195, 3370],
    [3405, 3570],
    [3605, 3760],
  ] as const) {
    red.walkTo(next + 20, edge);
    blue.walkTo(next - 20, edge);
  }
  for (let pillar = 3940; pillar < 4700; pillar += 170) {
    red.walkTo(pillar + 30, pillar - 120);
    blue.walkTo(pillar - 20, pillar - 160);
  }
  red.walkTo(4850, 4670);
  blue.walkTo(4820, 4670);
  red.walkTo(5100);
  blue.walkTo(5060);
  red.walkTo(5360, 5145);
  blue.swing(5180);
  red.walkTo(5580, 5390);
  blue.enter(5670, 5735, 5800);
  red.enter(5670, 5735, 5800);
}

/** The levels take a few seconds, but more than a minute on a very busy machine. */
const LEVELS_TIMEOUT_MS = 300_000;

function playLevel(win: () => void, { byTouch }: { byTouch: boolean }): void {
  usesTouch = byTouch;
  runUntilPressable('ZuriDevoGameWnd/pauseBtn');
  runFor(300);
  win();
}

test('the players can win all levels, by keyboard and by touch', { timeout: LEVELS_TIMEOUT_MS }, () => {
  playLevel(winLevel1, { byTouch: false });
  click('ZuriDevoResultWnd/nextBtn');

  playLevel(winLevel2, { byTouch: true });
  click('ZuriDevoResultWnd/nextBtn');

  playLevel(winLevel3, { byTouch: false });
  click('ZuriDevoResultWnd/exitBtn');

  runFor(500);
  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});

/** Both players land at a revive point of the first level, and then walk into the gap beside it. */
function loseBesideRevivePoint(revivePointX: number): void {
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE_POINT, [revivePointX]);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  runFor(1000);
  const gapX = revivePointX + 82;
  red.walkTo(gapX);
  blue.walkTo(gapX);
  runUntilPressable('ZuriDevoResultWnd/reviveBtn');
}

test('the players can continue at the revive point after watching a video', () => {
  const revivePointX = 3000;
  const videoMs = 2000;
  loseBesideRevivePoint(revivePointX);

  makeNextVideoLast(videoMs);
  click('ZuriDevoResultWnd/reviveBtn');
  expect(driver.windows()).toContain('ZuriDevoResultWnd');

  runFor(videoMs + 1000);
  expect(driver.windows()).not.toContain('ZuriDevoResultWnd');
  const canWalkAtRevivePoint = () => blue.walkTo(revivePointX - 30);
  expect(canWalkAtRevivePoint).not.toThrow();
});

test('the player can leave the game from the pause window', () => {
  click('ZuriDevoGameWnd/pauseBtn');
  click('ZuriDevoPauseWnd/homeBtn');
  runFor(500);

  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});
