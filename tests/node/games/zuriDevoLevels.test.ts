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
const LONGEST_WALK = 60 * 7;
/** In the first level's last gap. */
const OVER_THE_EDGE = 3082;

/** What moves each friend: keys, or buttons of the screen. */
const controls = {
  red: { left: [65, 'left1'], right: [68, 'right1'], jump: [87, 'jump1'] },
  blue: { left: [37, 'left2'], right: [39, 'right2'], jump: [38, 'jump2'] },
} as const;
const buttons: readonly string[] = Object.values(controls).flatMap((keys) =>
  Object.values(keys).map(([, button]) => button),
);
type Control = (typeof controls)['red' | 'blue']['left' | 'right' | 'jump'];
type Way = 'left' | 'right';

let level: number;
let byTouch: boolean;

beforeEach(() => {
  level = 1;
  byTouch = false;
  ZuriDevoData.inst.currentLevel = 1;
  startGame('ZuriDevo', content, figures);
});

function hold([key, button]: Control): void {
  // Each button has a finger of its own.
  if (byTouch) press(`ZuriDevoGameWnd/${button}`, 1 + buttons.indexOf(button));
  else input.keyDown(key);
}

function letGo([key, button]: Control): void {
  if (byTouch) liftFinger(1 + buttons.indexOf(button));
  else input.keyUp(key);
}

class Friend {
  constructor(
    private readonly name: keyof typeof controls,
    private readonly part: string,
  ) {}

  /** Goes to a place of the level; at the others on the way it jumps. */
  go(to: number, ...jumps: readonly number[]): void {
    const way = to > this.at() ? 'right' : 'left';
    this.hold(way);
    for (const place of jumps) {
      this.pass(place, way);
      this.jump();
    }
    this.pass(to, way);
    this.letGo(way);
    runFor(LANDING_MS);
  }

  hold(way: Way): void {
    hold(controls[this.name][way]);
  }

  letGo(way: Way): void {
    letGo(controls[this.name][way]);
  }

  jump(): void {
    hold(controls[this.name].jump);
    letGo(controls[this.name].jump);
  }

  pass(place: number, way: Way): void {
    const isThere = () => (way === 'right' ? this.at() >= place : this.at() <= place);
    for (let step = 0; step < LONGEST_WALK && !isThere(); step++) runStep();
    if (!isThere()) throw new Error(`${this.name} never came to ${place}, but is at ${this.at()}`);
  }

  /** Through the door, which it must be near, jumping on the way. */
  enter(...jumps: readonly number[]): void {
    this.hold('right');
    for (const place of jumps) {
      this.pass(place, 'right');
      this.jump();
    }
    runFor(800);
    this.letGo('right');
  }

  /** Off the edge, across on the rope, and up at the other side. */
  swing(edge: number): void {
    this.hold('right');
    this.pass(edge + 310, 'right');
    for (let i = 0; i < 16; i++) {
      this.jump();
      runFor(50);
    }
    runFor(100);
    this.letGo('right');
    runFor(400);
  }

  private at(): number {
    const { m_levelRoot } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
    return m_levelRoot.childrenOf(Component)[0]!.getChild(this.part)!.x;
  }
}

const red = new Friend('red', 'Player1');
const blue = new Friend('blue', 'Player2');

/** Over the sea, up the cliff on the friend's head, and pull. */
function winLevel1(): void {
  blue.go(400);
  red.go(340);
  blue.go(500);
  red.go(440);
  blue.go(730, 525);
  red.go(690, 525);
  blue.go(860);
  red.go(800);
  blue.go(1110, 890);
  red.go(1050, 890);
  blue.go(1170);
  red.go(1110);
  blue.go(1400, 1180);
  red.go(1350, 1170);
  blue.go(1640);
  red.go(1600);
  blue.go(1890);
  red.go(1840);
  blue.go(1915);
  red.go(1900, 1842);
  red.jump();
  runFor(130);
  red.go(2040);
  red.hold('right');
  runFor(1000);
  blue.hold('right');
  blue.jump();
  runFor(500);
  blue.letGo('right');
  red.letGo('right');
  runFor(500);
  blue.go(2150);
  red.go(2330);
  blue.go(2250);
  red.go(2540, 2340, 2430);
  blue.go(2500, 2340, 2430);
  for (const [edge, next] of [
    [2575, 2750],
    [2810, 2990],
    [3050, 3230],
  ] as const) {
    red.go(next + 10, edge);
    blue.go(next - 20, edge);
  }
  red.go(3500);
  blue.go(3450);
  red.enter(3505);
  blue.enter(3505);
}

/** Down on the rope for the key, up again, and over the pillars. */
function winLevel2(): void {
  blue.go(390, 210);
  red.go(340, 190);
  blue.go(590, 530);
  red.go(530);
  blue.go(830, 610);
  red.go(590, 530);
  red.go(780, 610);
  blue.go(870);
  blue.go(1120, 885);
  red.go(1050, 885);
  blue.go(1345, 1160);
  red.go(1300, 1160);
  blue.go(1590);
  red.go(1540);
  blue.go(1690);
  red.go(1630);
  blue.go(1765, 1692);
  blue.hold('right');
  runFor(500);
  blue.letGo('right');
  red.hold('left');
  runFor(830);
  blue.jump();
  runFor(500);
  red.letGo('left');
  runFor(350);
  blue.go(1690);
  red.go(1640);
  blue.go(1720);
  red.go(1680);
  blue.go(1975, 1730);
  red.go(1930, 1730);
  blue.go(2020);
  red.go(1980);
  blue.go(2200, 2030);
  red.go(2150, 2025);
  blue.go(2470, 2255);
  red.go(2420, 2255);
  blue.go(2510);
  for (let pillar = 2660; pillar < 4100; pillar += 170) {
    blue.go(pillar + 30, pillar - 120);
    red.go(pillar - 20, pillar - 160);
  }
  blue.go(4280, 4070);
  red.go(4230, 4070);
  blue.go(4400);
  red.go(4340);
  blue.enter(4405, 4470);
  red.enter(4405, 4470);
}

/** From the nest that one sits in, the other flies over the abyss. */
function winLevel3(): void {
  blue.go(360);
  red.go(300);
  blue.go(600, 385);
  red.go(376);
  red.swing(420);
  blue.go(820, 630);
  red.go(1100, 920);
  blue.go(1060, 930);
  red.go(1360);
  blue.go(1310);
  red.go(1530, 1385);
  blue.go(1460, 1380);
  blue.go(1530, 1462);
  blue.jump();
  runFor(130);
  blue.go(1700);
  blue.hold('right');
  runFor(830);
  red.hold('right');
  red.jump();
  runFor(500);
  red.letGo('right');
  blue.letGo('right');
  runFor(500);
  blue.go(2050, 1850);
  red.go(2000, 1850);
  blue.go(2170);
  red.go(2110);
  blue.go(2400, 2185);
  red.swing(2220);
  blue.go(2620, 2430);
  red.go(2900, 2800);
  blue.go(2850, 2800);
  red.go(3150, 3000);
  blue.go(3100, 3000);
  for (const [edge, next] of [
    [3195, 3370],
    [3405, 3570],
    [3605, 3760],
  ] as const) {
    red.go(next + 20, edge);
    blue.go(next - 20, edge);
  }
  for (let pillar = 3940; pillar < 4700; pillar += 170) {
    red.go(pillar + 30, pillar - 120);
    blue.go(pillar - 20, pillar - 160);
  }
  red.go(4850, 4670);
  blue.go(4820, 4670);
  red.go(5100);
  blue.go(5060);
  red.go(5360, 5145);
  blue.swing(5180);
  red.go(5580, 5390);
  blue.enter(5670, 5735, 5800);
  red.enter(5670, 5735, 5800);
}

test('three levels are won, with keys and with fingers', () => {
  for (const win of [winLevel1, winLevel2, winLevel3]) {
    byTouch = level === 2;
    runUntilPressable('ZuriDevoGameWnd/pauseBtn');
    runFor(300);
    win();
    click(`ZuriDevoResultWnd/${level === 3 ? 'exitBtn' : 'nextBtn'}`);
    level++;
  }
  runFor(500);
  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});

test('who has led both over the edge comes back at the flag, at rest, and goes on', () => {
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE_POINT, [3000]);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  runFor(1000);
  red.go(OVER_THE_EDGE);
  blue.go(OVER_THE_EDGE);
  runUntilPressable('ZuriDevoResultWnd/reviveBtn');
  makeNextVideoLast(2000);
  click('ZuriDevoResultWnd/reviveBtn');
  expect(driver.windows()).toContain('ZuriDevoResultWnd');
  runFor(3000);
  blue.go(2970);
  expect(driver.windows()).not.toContain('ZuriDevoResultWnd');
  click('ZuriDevoGameWnd/pauseBtn');
  click('ZuriDevoPauseWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});
