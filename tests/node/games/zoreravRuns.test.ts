/*
 * Plays whole levels of both platformers and checks that they can be won. The shared suite runs
 * once per game with its own window classes, texts and object counts. `runToEnd` does the running:
 * it advances the game step by step, calls the given jump function at obstacles and counts
 * knockbacks, while the test merely holds the run key or button. The last test breaks this perfect
 * run on purpose by hiding some fires from the jump logic.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { driver, gameClock, input, runFor, STEP_MS } from '#engine';
import { liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import '../../../src/games/zorerav/launch.ts';
import { levelMarkerOf } from '../../../src/games/zorerav/game/markers.ts';
import { ZoreravMeatGameWnd } from '../../../src/games/zorerav/meat/ZoreravMeatGameWnd.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';
import {
  bothLevels,
  closeResult,
  D,
  game,
  hero,
  levelObject,
  player,
  runToEnd,
  SPACE,
  startLevel,
  startPlatformer,
  tap,
  topWindow,
} from './zoreravHero.ts';

/** There are only two levels. */
const [FIRST_LEVEL, SECOND_LEVEL] = [0, 1];
const JUMP_BUTTON_TAP_MS = 100;
/**
 * The run button is held during the whole run, so the jump button needs a finger of its own.
 */
const OTHER_FINGER = 2;
const pressJumpKey = () => tap(SPACE);

/** The text above the level: its number, or how many people the player has rescued. */
const progressText = () => game.view.m_gameUI.m_bar.m_tf.text;

/**
 * The index is the level. The second game spreads the same rows, adds its people as `ren` and has
 * one fire less in the first level.
 */
const objectCounts = [
  { block: 87, fire: 50, man: 3, boss: 3, redP: 6, end: 1, save: 3 },
  { block: 50, fire: 29, man: 7, boss: 1, end: 1 },
];

describe.each([
  {
    gameWindow: ZoreravGameWnd,
    resultWindow: 'ZoreravResultWnd',
    levels: [
      { startText: '第1关', endText: /^第1关$/, objects: objectCounts[0] },
      { startText: '第2关', endText: /^第2关$/, objects: objectCounts[1] },
    ],
  },
  {
    gameWindow: ZoreravMeatGameWnd,
    resultWindow: 'MeatResultWnd',
    levels: [
      { startText: '0/59', endText: /^5\d\/59$/, objects: { ...objectCounts[0], fire: 49, ren: 59 } },
      { startText: '0/19', endText: /^1\d\/19$/, objects: { ...objectCounts[1], ren: 19 } },
    ],
  },
])('$gameWindow.name', ({ gameWindow, resultWindow, levels }) => {
  beforeEach(() => startPlatformer(gameWindow));

  /** Counts the objects of each kind, such as `{ fire: 50, end: 1 }`. */
  const countObjects = () => {
    // Objects without a marker, such as decoration, are left out of the counts.
    const counts: Record<string, number> = {};
    for (const { name } of game.m_map!.children) {
      const kind = levelMarkerOf(name);
      if (kind) counts[kind] = (counts[kind] ?? 0) + 1;
    }
    return counts;
  };

  test('no object is missing from a level', () => {
    for (const [level, { objects }] of levels.entries()) {
      startLevel(level);

      // `toEqual` also fails on a kind that is not listed, so a surplus object is noticed as well
      // as a lost one.
      expect(countObjects()).toEqual({ ...objects, player: 1 });
    }
  });

  /** Runs to the goal and jumps over every obstacle. Checks that the player was never knocked back. */
  function runToGoal(jump: () => void): void {
    const knockBackCount = runToEnd(jump);
    input.releaseAll();
    expect(knockBackCount).toBe(0);
    expect(topWindow()).toBe(resultWindow);
  }

  function pressJumpButton(): void {
    // `runToEnd` may ask for a jump in many successive steps. Pressing only when a jump is
    // possible keeps the finger from being put down again in mid-air.
    if (!player.canJump) return;
    press(`${gameWindow.name}/jumpBtn`, OTHER_FINGER);
    // Lifts the finger on the game's clock, so the hero keeps running in the meantime instead of
    // waiting for the tap to end.
    gameClock.once(JUMP_BUTTON_TAP_MS, player, liftFinger, [OTHER_FINGER]);
  }

  const waitForControls = () => runUntilPressable(`${gameWindow.name}/rightBtn`);

  test('the player can win the first level with the keys and then starts the second one', () => {
    const { startText, endText } = levels[FIRST_LEVEL]!;
    waitForControls();
    expect(progressText()).toBe(startText);

    input.keyDown(D);
    runToGoal(pressJumpKey);
    // For the game with people to rescue, the pattern accepts 50 to 59 of 59, so the run may leave
    // up to nine behind.
    expect(progressText()).toMatch(endText);
    expect(driver.find(`${resultWindow}/title`)?.text).toBe('闯关成功！');

    closeResult();
    expect(game.m_level).toBe(SECOND_LEVEL);
  });

  test('the player can win the second and last level with the buttons and then returns to the first', () => {
    const { startText, endText } = levels[SECOND_LEVEL]!;
    // The player has just won the first level.
    game.onShowResult(true);
    closeResult();
    waitForControls();
    expect(progressText()).toBe(startText);

    press(`${gameWindow.name}/rightBtn`);
    runToGoal(pressJumpButton);
    expect(progressText()).toMatch(endText);
    expect(driver.find(`${resultWindow}/title`)?.text).toBe('全部通关！');

    closeResult();
    expect(game.m_level).toBe(FIRST_LEVEL);
    expect(progressText()).toBe(levels[FIRST_LEVEL]!.startText);
  });

  /** Runs towards the first fire and jumps after this time. Returns whether the player gets over it. */
  function passesFirstFire(level: number, msBeforeJump: number): boolean {
    startLevel(level);
    const fire = levelObject('fire1');
    hero.x = fire.x - 300;
    input.keyDown(D);
    runFor(msBeforeJump);
    game.onJumpDown(true);
    runFor(80);
    game.onJumpDown(false);
    runFor(700);
    input.releaseAll();
    // Both conditions count: a hero who is past the fire but was knocked back has failed.
    return hero.x > fire.x && !player.knockBack.isActive;
  }

  test.each(bothLevels)(
    'the player has more than 150 ms to time the jump over the first fire of %s',
    (_, { level }) => {
      const jumpTimesMs = Array.from({ length: 30 }, (_, step) => step * STEP_MS);

      const successfulTimesMs = jumpTimesMs.filter((ms) => passesFirstFire(level, ms));

      // Each success stands for one step of the clock. With steps of 16 ms, for example, ten
      // successes would make 160 ms.
      expect(successfulTimesMs.length * STEP_MS).toBeGreaterThan(150);
    },
  );
});

test.each(bothLevels)('a player who runs into some fires can still win %s', (_, { level, nextLevel }) => {
  const SECTION_WIDTH_PX = 2000;
  startPlatformer(ZoreravGameWnd);
  startLevel(level);
  // Sections are 2000 px wide: x = 1500 is in section 0 and unseen, x = 2500 in section 1 and
  // seen, x = 4100 in section 2 and unseen.
  const firesInEverySecondSection = game.m_map!.children.filter(
    ({ name, x }) => levelMarkerOf(name) === 'fire' && Math.floor(x / SECTION_WIDTH_PX) % 2 === 0,
  );

  input.keyDown(D);
  // After a knockback, `runToEnd` also sees the hidden fires up to 300 px ahead of the hero, so
  // the next attempt can clear them.
  const knockBackCount = runToEnd(pressJumpKey, { unseenObjects: firesInEverySecondSection });
  input.releaseAll();

  // Makes sure that the hidden fires really hit the player, since a run without knockbacks would
  // prove nothing.
  expect(knockBackCount).toBeGreaterThan(3);
  closeResult();
  expect(game.m_level).toBe(nextLevel);
});
