import { driver, input, interfaceClock, runStep, STEP_MS } from '#engine';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';
import { pressLikelyButton } from './followHints.ts';
import { findHero } from './hero.ts';
import { GAME_KEYS, pressAnything, randomBelow } from './pressAnything.ts';
import { isPopUpInFront, SteadyPlayer } from './SteadyPlayer.ts';

const [MAX_BEHAVIOUR_MS, MAX_KEY_MASHING_MS, MAX_JUMPING_MS] = [60_000, 10_000, 20_000];
/** Keys that are held together: directions of one or both players, or none, to stand still. */
const DIRECTION_KEY_SETS = [[68], [65], [39], [37], [68, 39], [65, 37], [87, 38], [83, 40], []];
const JUMP_KEYS = [75, 87, 38, 32];
/** The time between two key presses is at least 34 ms, as if two fingers drummed on a key, plus up to 600 ms. */
const [MIN_PRESS_INTERVAL_MS, MAX_EXTRA_INTERVAL_MS] = [34, 600];
/** Chances to press pause after each action. With the highest, a pause often coincides with the end of a round. */
const PAUSE_CHANCES = [0, 0.05, 0.5];

/**
 * Plays at random to find errors. From time to time, it switches between pressing anything, mashing keys, jumping around and
 * playing sensibly, which leads it to the more dangerous parts of a game.
 */
export class RandomPlayer {
  private readonly steadyPlayer: SteadyPlayer;
  private readonly behaviours = [pressAnything, () => this.mashKeys(), jumpAround, () => this.playSensibly()];
  private behaviour = pressAnything;
  private behaviourEndMs = 0;
  private pauseChance = 0;

  constructor(game: string) {
    this.steadyPlayer = new SteadyPlayer(game);
  }

  /** Does something and returns a description of it. */
  act(): string {
    if (interfaceClock.now >= this.behaviourEndMs) {
      this.behaviourEndMs = interfaceClock.now + randomBelow(MAX_BEHAVIOUR_MS);
      this.behaviour = pickRandom(this.behaviours)!;
      this.pauseChance = pickRandom(PAUSE_CHANCES)!;
      setHeldKeys();
      input.releaseAll();
    }
    return this.behaviour();
  }

  /** Holds a direction, and presses two other keys again and again. */
  private mashKeys(): string {
    if (isPopUpInFront()) return leavePopUp();
    const heldKeys = pickRandom(DIRECTION_KEY_SETS)!;
    const mashedKeys = [pickRandom(JUMP_KEYS)!, pickRandom(GAME_KEYS)!];
    const intervalMs = MIN_PRESS_INTERVAL_MS + randomBelow(MAX_EXTRA_INTERVAL_MS) * Math.random();
    const description = `${driver.windows().at(-1)}: ${heldKeys} held, ${mashedKeys} every ${Math.round(intervalMs)} ms`;
    setHeldKeys(...heldKeys);
    for (let ms = randomBelow(MAX_KEY_MASHING_MS); ms > 0; ms -= intervalMs) {
      holdKeys(intervalMs / 2, ...mashedKeys);
      driver.advance(intervalMs / 2);
      if (this.pauseSometimes()) return `${description}, paused`;
    }
    return description;
  }

  private playSensibly(): string {
    this.steadyPlayer.act(isPopUpInFront() && chance(0.5));
    return `${driver.windows().at(-1)} played${this.pauseSometimes() ? ', paused' : ''}`;
  }

  /** Presses the pause button with the current `pauseChance`. Returns whether it has done so. */
  private pauseSometimes(): boolean {
    const button = chance(this.pauseChance) && buttonsInReach().find(({ name }) => /^pause/i.test(name));
    if (button) tap(button);
    return Boolean(button);
  }
}

/** Runs in one direction and jumps again as soon as the hero stops rising, to use double jumps, too. */
function jumpAround(): string {
  const hero = findHero();
  if (!hero) return leavePopUp();
  const heldKeys = pickRandom(DIRECTION_KEY_SETS)!;
  setHeldKeys(...heldKeys);
  for (let ms = randomBelow(MAX_JUMPING_MS); ms > 0 && findHero() === hero; ms -= STEP_MS) {
    const { y } = hero;
    runStep();
    for (const key of JUMP_KEYS) input.keyUp(key);
    if (hero.y >= y) for (const key of JUMP_KEYS) input.keyDown(key);
  }
  return `${driver.windows().at(-1)}: ${heldKeys} held, jumping`;
}

function leavePopUp(): string {
  pressLikelyButton();
  driver.advance(MIN_PRESS_INTERVAL_MS);
  return `${driver.windows().at(-1)} answered`;
}
