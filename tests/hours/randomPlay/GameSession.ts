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
import { walkToExit } from '../../node/games/rivivuZivoHero.ts';
import { leaveFight } from '../players/duVu.ts';
import { leaveBattle } from '../players/zavIrov.ts';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';
import { findHero, isOnScreen } from './hero.ts';
import type { Scenario } from './scenarios.ts';
import { allStoredData, numbersIn, restoreStorage } from './storedData.ts';
import { isVideoOn, touchVideo } from './videos.ts';

/** Replaces all other games, so that buttons that open them do nothing. Those games have sessions of their own. */
const DISABLED_GAME: Launch = { path: 'nowhere', bindAll() {}, open() {}, skipsLoadingScreen: true };

/** Tests start in the morning, so that no new day begins while a game is played. */
const START_TIME = new Date(2026, 5, 3, 8).getTime();
const GAME_OPENING_MS = 4000;
/** Time after which a closed game has released everything. */
const RELEASE_TIMEOUT_MS = 20_000;
/** Time for windows to open or close. */
const WINDOW_TIMEOUT_MS = 1500;
const GO_HOME_TIMEOUT_MS = 90_000;
const CHECK_INTERVAL_MS = 500;
/** How often `goHome` presses the button that looks best, instead of any other. */
const BEST_BUTTON_CHANCE = 0.8;
/** Time after which a hero can move again, even if it was knocked down or is fishing. */
const MOVE_TIMEOUT_MS = 15_000;
const MIN_MOVE_PX = 30;
/** Time for which each direction is tried. A fishing hook that is stuck on a rock needs that long to turn around. */
const DIRECTION_DURATION_MS = 2000;

/** Fields of the save in which a negative number means "unlimited". */
const UNLIMITED_IF_NEGATIVE = /baitNum/;
/** Direction keys of both players, because they may be tied together. */
const DIRECTION_KEYS = [68, 65, 83, 87, 75, 39, 37, 38];

/** Buttons that leave a game. They don't count as a way to free a hero that is stuck. */
const LEAVE_BUTTONS = /^(pause|home|back)/i;

/** Buttons that lead to the launcher, the most direct ones first. */
const HOME_BUTTONS = [
  /^pause/i,
  /^home/i,
  /^(back|exit|out|return|fq)/i,
  /close|^(no|cancel)/i,
  /^(ok|yes)/i,
];

/** Windows that the hero can only leave on foot, with the function that walks to the exit. */
const walkToExitByWindow: Readonly<Record<string, (hero: DisplayObject) => void>> = {
  RivivuZivoBattleWnd: walkToExit,
  RivivuZivoDuoBattleWnd: walkToExit,
  ZavIrovGameWindow: leaveBattle,
  DuVuGameWnd: leaveFight,
};

/** Plays one game from the launcher, and checks conditions that must always be true, whatever the player does. */
export class GameSession {
  private readonly gameName: string;
  private readonly launchArguments: readonly number[];
  private readonly countsBefore: string;
  /** Pop-ups that were open when the latest round ended. */
  private popUpsAtRoundEnd: readonly BaseWindow[] = [];

  constructor({ game, seed, content }: Scenario, stored: ReadonlyMap<string, string> = new Map()) {
    const [name = game, ...launchArguments] = game.split(' ');
    this.gameName = name;
    this.launchArguments = launchArguments.map(Number);
    vi.useFakeTimers({ toFake: ['Date'], now: START_TIME + Date.now() - wallClock.now() });
    startGame(name, ...content);
    for (const other of launchNames()) if (other !== `launch${name}`) addLaunch(other, DISABLED_GAME);
    driver.goHome();
    WindowMgr.Instance.openWindow(LauncherWnd);
    driver.advance(RELEASE_TIMEOUT_MS);
    this.countsBefore = objectCounts();
    seedRandom(seed);
    restoreStorage(stored);
    this.openGame();
  }

  get isInLauncher(): boolean {
    return driver.windows().at(-1) === 'LauncherWnd';
  }

  openGame(): void {
    launch(this.gameName, ...this.launchArguments);
    driver.advance(GAME_OPENING_MS);
  }

  /** Checks everything that must be true after any action of a player. */
  checkInvariants(): void {
    const errors = vi.mocked(console.error).mock.calls.filter((values) => !values.includes(NOT_SERVED));
    if (errors.length) throw new Error(`The game has logged errors: ${errors.join('\n')}`);
    const invalidNumbers = [...numbersIn(allStoredData())].filter(
      ([path, number]) =>
        !(number >= 0 && number < Number.POSITIVE_INFINITY) && !UNLIMITED_IF_NEGATIVE.test(path),
    );
    if (invalidNumbers.length) throw new Error(`The save contains invalid numbers: ${invalidNumbers}`);
    this.waitUntil(
      () => !gameClock.paused || isVideoOn() || isPausingWindowVisible(),
      WINDOW_TIMEOUT_MS,
      'The game is paused without a visible reason',
    );
    this.checkPopUps();
  }

  /** Pop-ups that were open when a round ended must close together with the window that shows the result. */
  private checkPopUps(): void {
    const { stack } = WindowMgr.Instance;
    const roundEndIndex = stack.findIndex(isRoundEndWindow);
    if (roundEndIndex >= 0) {
      const gameIndex = stack.findLastIndex(
        ({ hidesWindowsBelow }, i) => hidesWindowsBelow && i < roundEndIndex,
      );
      this.popUpsAtRoundEnd = stack.slice(gameIndex + 1, roundEndIndex);
      return;
    }
    const { popUpsAtRoundEnd } = this;
    this.popUpsAtRoundEnd = [];
    const leftOver = popUpsAtRoundEnd.filter((window) => stack.includes(window));
    if (leftOver.length)
      throw new Error(`Still open after the round has ended: ${leftOver.map(({ resName }) => resName)}`);
  }

  /** Returns to the launcher through the game's own buttons, then checks that nothing of the game is left. */
  goHome(): void {
    input.releaseAll();
    for (let ms = 0; !this.isInLauncher; ms += CHECK_INTERVAL_MS) {
      if (ms > GO_HOME_TIMEOUT_MS)
        throw new Error(`The player can't return to the launcher from ${driver.windows()}`);
      this.moveTowardsHome();
      driver.advance(CHECK_INTERVAL_MS);
    }
    this.checkCleanUp();
  }

  /** Presses a button or walks towards the exit. Sometimes presses any button, as the best ones may lead in a circle. */
  private moveTowardsHome(): void {
    const buttons = buttonsInReach().filter(({ name }) => !/video/i.test(name));
    const homeButtons = HOME_BUTTONS.flatMap((pattern) => buttons.filter(({ name }) => pattern.test(name)));
    const button =
      Math.random() < BEST_BUTTON_CHANCE ? (homeButtons[0] ?? pickRandom(buttons)) : pickRandom(buttons);
    const hero = findHero();
    const walkToExit = walkToExitByWindow[driver.windows().at(-1) ?? ''];
    if (isVideoOn()) touchVideo();
    else if (hero && walkToExit) walkToExit(hero);
    else if (button) tap(button);
  }

  /** Checks that only the launcher is open, and that the game has released all objects, listeners, timers and tweens. */
  checkCleanUp(): void {
    this.checkInvariants();
    this.waitUntil(
      () => `${driver.windows()}` === 'LauncherWnd',
      WINDOW_TIMEOUT_MS,
      'Other windows are open in the launcher',
    );
    this.waitUntil(
      () => objectCounts() === this.countsBefore,
      RELEASE_TIMEOUT_MS,
      `The game has not released everything; before it, there were ${this.countsBefore}`,
    );
  }

  /** Checks that the hero is on the screen, and that keys or buttons can move it or lead to another scene. */
  checkHeroCanMove(): void {
    const hero = findHero();
    if (!hero || gameClock.paused) return;
    const { x, y } = hero;
    const isVisible = () => findHero() === hero;
    this.waitUntil(() => !isVisible() || isOnScreen(hero), MOVE_TIMEOUT_MS, 'The hero is not on the screen');

    const hasMoved = () => Math.hypot(hero.x - x, hero.y - y) >= MIN_MOVE_PX;
    // While a window or a defeat hides the hero, it still counts as stuck. In another scene, there is another hero.
    const isStuck = () => (isVisible() ? !hasMoved() : !findHero());
    let visibleMs = 0;
    for (let ms = 0; isStuck(); ms += CHECK_INTERVAL_MS) {
      if (isVisible() && !isVideoOn()) visibleMs += CHECK_INTERVAL_MS;
      if (visibleMs > MOVE_TIMEOUT_MS) throw new Error(`The hero can't move in ${driver.windows()}`);
      if (ms > 2 * MOVE_TIMEOUT_MS) return;

      if (isVideoOn()) touchVideo();
      const direction = Math.floor(ms / DIRECTION_DURATION_MS) % DIRECTION_KEYS.length;
      // Some holes can only be left with two keys at once.
      holdKeys(CHECK_INTERVAL_MS, DIRECTION_KEYS[direction]!, pickRandom(DIRECTION_KEYS)!);
      const button = pickButtonInGame();
      const needsButton = !isVisible() || ms > MOVE_TIMEOUT_MS / 2;
      if (button && needsButton && isStuck()) tap(button);
    }
  }

  /** Runs the game until the condition is true, or throws an error with the message. */
  private waitUntil(condition: () => boolean, timeoutMs: number, message: string): void {
    for (let ms = 0; !condition(); ms += CHECK_INTERVAL_MS) {
      if (ms >= timeoutMs)
        throw new Error(`${message}. Open windows: ${driver.windows()}; ${objectCounts()}`);
      driver.advance(CHECK_INTERVAL_MS);
    }
  }
}

/** Picks a random button that doesn't leave the game. Prefers close buttons half of the time. */
function pickButtonInGame(): DisplayObject | undefined {
  const buttons = buttonsInReach().filter(({ name }) => !LEAVE_BUTTONS.test(name));
  const closeButtons = buttons.filter(({ name }) => /close/i.test(name));
  return (chance(0.5) && pickRandom(closeButtons)) || pickRandom(buttons);
}

/** Counts everything that a closed game must release. */
function objectCounts(): string {
  const { objectCount, listenerCount, timerCount, tweenCount } = driver.stats();
  return JSON.stringify({ objectCount, listenerCount, timerCount, tweenCount });
}

/** Returns whether the window shows the result of a round. */
export const isRoundEndWindow = ({ endsRound }: BaseWindow) => endsRound;

const isPausingWindowVisible = () =>
  WindowMgr.Instance.stack.some(({ pausesGame, view }) => pausesGame && view.visible && view.renderable);
