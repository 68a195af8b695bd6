import { vi } from 'vitest';
import type { DisplayObject } from '#engine';
import { driver, gameClock, input, seedRandom, wallClock } from '#engine';
import type { Launch } from '#shell/launch/launch';
import { addLaunch, launch, launchNames } from '#shell/launch/launch';
import { LauncherWnd } from '#shell/launcher/LauncherWnd';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { holdKeys } from '#tests/harness/keys';
import { NOT_SERVED } from '#tests/harness/servePackages';
import { startGame } from '#tests/harness/startGame';
import '../../../src/games.ts';
import { leaveSchool } from '../../node/games/rivivuZivoHero.ts';
import { leaveFight } from '../players/duVu.ts';
import { leaveBattle } from '../players/zavIrov.ts';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';
import { findHero, isOnScreen } from './hero.ts';
import type { Scenario } from './scenarios.ts';
import { allStoredData, numbersIn, restoreStorage } from './storedData.ts';
import { isVideoOn, touchVideo } from './videos.ts';

/** Where all buttons lead that open other games: those have players of their own. */
const NOWHERE: Launch = { path: 'nowhere', bindAll() {}, open() {}, skipsLoadingScreen: true };

/** A morning on which no day begins while somebody plays. */
const MORNING = new Date(2026, 5, 3, 8).getTime();
const OPENING_MS = 4000;
/** After so long nothing is left of a game that was closed. */
const RELEASED_MS = 20_000;
/** Windows come and go by then. */
const SETTLED_MS = 1500;
const HOMEWARD_MS = 90_000;
const PAUSE_MS = 500;
/** So often he takes it. */
const FIRST_WAY = 0.8;
/** Whoever was thrown down or holds a rod is free again by then. */
const MOVES_WITHIN_MS = 15_000;
const STEP_PX = 30;
/** A hook that hangs at a rock turns all around by then. */
const ONE_WAY_MS = 2000;

/** Below nothing there is no end of it. */
const ENDLESS = /baitNum/;
/** Of both players, who may be tied together. Out of a hole one gets by two at once. */
const WAYS = [68, 65, 83, 87, 75, 39, 37, 38];

/** Whoever gives up is not free. */
const LEAVES = /^(pause|home|back)/i;

/** What leads home, the shortest way first. */
const WAYS_HOME = [/^pause/i, /^home/i, /^(back|exit|out|return|fq)/i, /close|^(no|cancel)/i, /^(ok|yes)/i];

/** Where no button leads home one has to walk there. */
const walksHome: Readonly<Record<string, (hero: DisplayObject) => void>> = {
  RivivuZivoBattleWnd: leaveSchool,
  RivivuZivoDuoBattleWnd: leaveSchool,
  ZavIrovGameWindow: leaveBattle,
  DuVuGameWnd: leaveFight,
};

/** One game over the launcher, and what must hold there whatever somebody does. */
export class GameSession {
  private readonly game: string;
  /** What it is launched with. */
  private readonly modes: readonly number[];
  private readonly before: string;
  /** What stood over the round that has just ended. */
  private overRound: readonly BaseWindow[] = [];

  constructor({ game, seed, content }: Scenario, stored: ReadonlyMap<string, string> = new Map()) {
    const [name = game, ...modes] = game.split(' ');
    this.game = name;
    this.modes = modes.map(Number);
    vi.useFakeTimers({ toFake: ['Date'], now: MORNING + Date.now() - wallClock.now() });
    startGame(name, ...content);
    for (const other of launchNames()) if (other !== `launch${name}`) addLaunch(other, NOWHERE);
    driver.goHome();
    WindowMgr.Instance.openWindow(LauncherWnd);
    driver.advance(RELEASED_MS);
    this.before = counts();
    seedRandom(seed);
    restoreStorage(stored);
    this.openGame();
  }

  get isInLauncher(): boolean {
    return driver.windows().at(-1) === 'LauncherWnd';
  }

  openGame(): void {
    launch(this.game, ...this.modes);
    driver.advance(OPENING_MS);
  }

  /** What must hold after whatever somebody has done. */
  checkInvariants(): void {
    const errors = vi.mocked(console.error).mock.calls.filter((said) => !said.includes(NOT_SERVED));
    if (errors.length) throw new Error(`Errors were told: ${errors.join('\n')}`);
    const broken = [...numbersIn(allStoredData())].filter(
      ([path, number]) => !(number >= 0 && number < Number.POSITIVE_INFINITY) && !ENDLESS.test(path),
    );
    if (broken.length) throw new Error(`The save has ${broken}`);
    this.comesTrue(() => !gameClock.paused || isVideoOn() || holdsInSight(), SETTLED_MS, 'The clock runs');
    this.checkPopUps();
  }

  /** What was open as a round ended is gone with the window that told so. */
  private checkPopUps(): void {
    const { stack } = WindowMgr.Instance;
    const ending = stack.findIndex(isRoundEndWindow);
    if (ending >= 0) {
      const game = stack.findLastIndex(({ hidesWindowsBelow }, i) => hidesWindowsBelow && i < ending);
      this.overRound = stack.slice(game + 1, ending);
      return;
    }
    const { overRound } = this;
    this.overRound = [];
    const left = overRound.filter((window) => stack.includes(window));
    if (left.length)
      throw new Error(`${left.map(({ resName }) => resName)} is left over from the last round`);
  }

  /** Nobody is left in a video that never ends, and at home nothing of the game. */
  goHome(): void {
    input.releaseAll();
    for (let ms = 0; !this.isInLauncher; ms += PAUSE_MS) {
      if (ms > HOMEWARD_MS) throw new Error(`There is no way home from ${driver.windows()}`);
      this.step();
      driver.advance(PAUSE_MS);
    }
    this.checkHome();
  }

  /** At times he tries another button: the same ones might lead in a circle. */
  private step(): void {
    const buttons = buttonsInReach().filter(({ name }) => !/video/i.test(name));
    const ways = WAYS_HOME.flatMap((way) => buttons.filter(({ name }) => way.test(name)));
    const button = Math.random() < FIRST_WAY ? (ways[0] ?? pickRandom(buttons)) : pickRandom(buttons);
    const hero = findHero();
    const walk = walksHome[driver.windows().at(-1) ?? ''];
    if (isVideoOn()) touchVideo();
    else if (hero && walk) walk(hero);
    else if (button) tap(button);
  }

  checkHome(): void {
    this.checkInvariants();
    this.comesTrue(
      () => `${driver.windows()}` === 'LauncherWnd',
      SETTLED_MS,
      'Nothing lies over the launcher',
    );
    this.comesTrue(
      () => counts() === this.before,
      RELEASED_MS,
      `At home there are as many as before, ${this.before}`,
    );
  }

  /** Whoever stands in a scene is seen there, and gets away by some keys, or by a button that he finds. */
  checkHeroCanMove(): void {
    const hero = findHero();
    if (!hero || gameClock.paused) return;
    const isThere = () => findHero() === hero;
    const { x, y } = hero;
    this.comesTrue(() => !isThere() || isOnScreen(hero), MOVES_WITHIN_MS, 'The hero is on his map');
    // A window that opens meanwhile sets nobody free.
    const isStuck = () => (isThere() ? Math.hypot(hero.x - x, hero.y - y) < STEP_PX : !findHero());
    // Whoever has fallen is not there until he lives again, nor is he during a video.
    let thereMs = 0;
    for (let ms = 0; isStuck(); ms += PAUSE_MS) {
      if (isThere() && !isVideoOn()) thereMs += PAUSE_MS;
      if (thereMs > MOVES_WITHIN_MS) throw new Error(`The hero can't move in ${driver.windows()}`);
      if (ms > 2 * MOVES_WITHIN_MS) return;
      // He may have walked into one.
      if (isVideoOn()) touchVideo();
      holdKeys(PAUSE_MS, WAYS[Math.floor(ms / ONE_WAY_MS) % WAYS.length]!, pickRandom(WAYS)!);
      const others = buttonsInReach().filter(({ name }) => !LEAVES.test(name));
      const closers = others.filter(({ name }) => /close/i.test(name));
      const button = (chance(0.5) && pickRandom(closers)) || pickRandom(others);
      if (button && isStuck() && (ms > MOVES_WITHIN_MS / 2 || !isThere())) tap(button);
    }
  }

  private comesTrue(holds: () => boolean, withinMs: number, what: string): void {
    for (let ms = 0; !holds(); ms += PAUSE_MS) {
      if (ms >= withinMs) throw new Error(`${what}: not so. Open are ${driver.windows()}; ${counts()}`);
      driver.advance(PAUSE_MS);
    }
  }
}

function counts(): string {
  const { objects, listeners, timers, tweens } = driver.stats();
  return JSON.stringify({ objects, listeners, timers, tweens });
}

/** Whether it tells how a round has ended. */
export const isRoundEndWindow = ({ endsRound }: BaseWindow) => endsRound;

const holdsInSight = () =>
  WindowMgr.Instance.stack.some(({ pausesGame, view }) => pausesGame && view.visible && view.renderable);
