import { driver, input, interfaceClock, runStep, STEP_MS } from '#engine';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { buttonsInReach, chance, pickRandom, tap } from './buttons.ts';
import { pressLikelyButton } from './followHints.ts';
import { findHero } from './hero.ts';
import { KEYS, pressAnything, randomBelow } from './pressAnything.ts';
import { isPopUpInFront, SteadyPlayer } from './SteadyPlayer.ts';

const [LONGEST_MOOD_MS, LONGEST_RUSH_MS, LONGEST_CLIMB_MS] = [60_000, 10_000, 20_000];
/** Of one player or both; and somebody who only stands there. */
const WAYS = [[68], [65], [39], [37], [68, 39], [65, 37], [87, 38], [83, 40], []];
const JUMPS = [75, 87, 38, 32];
/** Two fingers drum as fast as that. */
const [SHORTEST_BEAT_MS, LONGEST_BEAT_MS] = [34, 600];
/** How often somebody presses pause at each beat and look. Whoever does it all the time also does it as a round ends. */
const NERVES = [0, 0.05, 0.5];

/** Presses whatever can be pressed. In other moods he runs and jumps about, or plays well enough to meet a game's dangers. */
export class RandomPlayer {
  private readonly steady: SteadyPlayer;
  private readonly moods = [pressAnything, () => this.rush(), climb, () => this.playOn()];
  private mood = pressAnything;
  private nerves = 0;
  private moodEnds = 0;

  constructor(game: string) {
    this.steady = new SteadyPlayer(game);
  }

  act(): string {
    if (interfaceClock.now >= this.moodEnds) {
      this.moodEnds = interfaceClock.now + randomBelow(LONGEST_MOOD_MS);
      this.mood = pickRandom(this.moods)!;
      this.nerves = pickRandom(NERVES)!;
      setHeldKeys();
      input.releaseAll();
    }
    return this.mood();
  }

  /** Holds a direction, and presses one or two other keys again and again. */
  private rush(): string {
    if (isPopUpInFront()) return goOn();
    const [ways, keys] = [pickRandom(WAYS)!, [pickRandom(JUMPS)!, pickRandom(KEYS)!]];
    const beatMs = SHORTEST_BEAT_MS + randomBelow(LONGEST_BEAT_MS) * Math.random();
    const told = `${driver.windows().at(-1)}: ${ways} held, ${keys} every ${Math.round(beatMs)} ms`;
    setHeldKeys(...ways);
    for (let ms = randomBelow(LONGEST_RUSH_MS); ms > 0; ms -= beatMs) {
      holdKeys(beatMs / 2, ...keys);
      driver.advance(beatMs / 2);
      if (this.pauses()) return `${told}, paused`;
    }
    return told;
  }

  private playOn(): string {
    this.steady.act(isPopUpInFront() && chance(0.5));
    return `${driver.windows().at(-1)} played${this.pauses() ? ', paused' : ''}`;
  }

  /** The game goes on for a moment, until the pause has come up. */
  private pauses(): boolean {
    const button = chance(this.nerves) && buttonsInReach().find(({ name }) => /^pause/i.test(name));
    if (button) tap(button);
    return Boolean(button);
  }
}

/** Runs one way, and jumps again wherever he no longer rises: at the top of a jump, too. */
function climb(): string {
  const hero = findHero();
  if (!hero) return goOn();
  const ways = pickRandom(WAYS)!;
  setHeldKeys(...ways);
  for (let ms = randomBelow(LONGEST_CLIMB_MS); ms > 0 && findHero() === hero; ms -= STEP_MS) {
    const { y } = hero;
    runStep();
    for (const key of JUMPS) input.keyUp(key);
    if (hero.y >= y) for (const key of JUMPS) input.keyDown(key);
  }
  return `${driver.windows().at(-1)}: ${ways} held, climbing`;
}

function goOn(): string {
  pressLikelyButton();
  driver.advance(SHORTEST_BEAT_MS);
  return `${driver.windows().at(-1)} answered`;
}
