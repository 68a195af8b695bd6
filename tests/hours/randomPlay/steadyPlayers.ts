/*
 * Maps a game's launch name to a factory for its sensible player. `SteadyPlayer` looks up the
 * name, calls the factory once, and then calls the returned function for each decision; a name
 * without an entry falls back to `followHints`. Whatever a factory creates before returning
 * therefore lasts from decision to decision, while the code in the returned function runs anew
 * each time. An `OutOfReachError` thrown by a decision makes `SteadyPlayer` press a likely button
 * instead.
 */
import { driver, input, runStep } from '#engine';
import { shouldJump } from '#tests/harness/shouldJump';
import { followHints as hunt } from '../../node/games/douLuoHero.ts';
import { Hero } from '../../node/games/duVuHero.ts';
import { steadyPlayer as raider } from '../../node/games/maoHero.ts';
import { steady as runner } from '../../node/games/rivivuZivoHero.ts';
import { steadyPlayer as flyer, playChase } from '../../node/games/zadurivHero.ts';
import * as zuriDevo from '../../node/games/zuriDevoHero.ts';
import * as cardBattle from '../players/cardBattle.ts';
import * as chineseFishing from '../players/chineseFishing.ts';
import * as darevoriReziv from '../players/darevoriReziv.ts';
import * as divaZave from '../players/divaZave.ts';
import * as duVu from '../players/duVu.ts';
import * as hjmWorld from '../players/hjmWorld.ts';
import * as mao from '../players/mao.ts';
import * as mining from '../players/mining.ts';
import * as razorora from '../players/razorora.ts';
import * as rirUzav from '../players/rirUzav.ts';
import * as rivivuZivo from '../players/rivivuZivo.ts';
import * as school from '../players/school.ts';
import * as vaviVivo from '../players/vaviVivo.ts';
import * as villagerDuel from '../players/villagerDuel.ts';
import * as zavIrov from '../players/zavIrov.ts';
import { followHints } from './followHints.ts';
import { findHero } from './hero.ts';

const style = { decisionIntervalMs: 200, actShare: 1 } as const;
const [D, SPACE] = [68, 32] as const;

/** Number of steps to run before checking whether another window has opened. */
const STEPS_PER_DECISION = 60;

/** Runs to the right and jumps over obstacles. */
function runAndJump(): void {
  const hero = findHero();
  if (!hero) followHints();
  else input.keyDown(D);
  // Without a hero, `hero?.parent` is undefined, so no step runs after `followHints`. It is
  // checked again before each step because a step may remove the hero from its parent, and
  // `shouldJump` needs the parent's children.
  for (let step = 0; step < STEPS_PER_DECISION && hero?.parent; step++) {
    if (shouldJump(hero, hero.parent.children)) {
      // Both key events come before `runStep`, so each jump is a new press and the key isn't held
      // during the step.
      input.keyDown(SPACE);
      input.keyUp(SPACE);
    }
    runStep();
  }
}

/**
 * Creates a player who plays one game sensibly. Returns a function that makes one decision. Games that are not listed can be
 * played with `followHints`.
 */
export const steadyPlayers: Readonly<Record<string, () => () => void>> = {
  Annoying: () => () => razorora.actOnce(style),
  CardBattle: () => () => cardBattle.actOnce(cardBattle.steady),
  ChineseFishing: () => () => chineseFishing.actOnce(chineseFishing.steady),
  DarevoriReziv: () => () => darevoriReziv.actOnce(style),
  DivaZave: () => () => divaZave.actOnce(divaZave.steady),
  DouLuo: () => hunt,
  // The hero is created outside the returned function, so that all decisions share it.
  DuVu: () => {
    const hero = new Hero(duVu.players.steady);
    return () => duVu.actOnce(hero);
  },
  HjmWorld: () => {
    const player = new hjmWorld.SoloPlayer(style);
    return () => player.act();
  },
  'HjmWorld 0': () => {
    const players = [new hjmWorld.DuoPlayer(0), new hjmWorld.DuoPlayer(1)];
    return () => {
      // Checked at each decision, so the pair hands over to the hints whenever another window is
      // in front.
      if (driver.windows().at(-1) === 'GameDbWnd') for (const player of players) player.act();
      else followHints();
    };
  },
  Mao: () => () => mao.actOnce(raider),
  Mining: () => mining.createDigger(style),
  RirUzav: () => rirUzav.actOnce,
  RivivuZivo: () => () => rivivuZivo.actOnce(runner),
  School: () => () => school.actOnce({ ...style, strategy: 'shoots' }),
  Superman: () => () => playChase(flyer),
  VaviVivo: () => () => vaviVivo.actOnce(style),
  VillagerDuel: () => () => (findHero() ? villagerDuel.actOnce(villagerDuel.steady) : followHints()),
  ZavIrov: () => () => zavIrov.actOnce({ ...style, isFighting: true, goesHomeBelowHpShare: 0.35 }),
  Zorerav: () => runAndJump,
  ZoreravMeat: () => runAndJump,
  ZuriDevo: () => {
    const player = new zuriDevo.Hero(zuriDevo.steady);
    return () => player.actOnce();
  },
};
