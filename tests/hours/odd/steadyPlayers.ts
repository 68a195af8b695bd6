/*
 * Collects, under the name of each game, a factory for its steady player. `Steady` calls the
 * factory once when it is created and the function it returns at each look; a name without an
 * entry gets `doAsTold`. The two stages let a player with a memory live as long as its `Steady`,
 * while the others simply call a `look` that is shared with the pacing tests. Two running games
 * have no such module and use `run` from here.
 */
import { driver, input, runStep } from '#engine';
import { shouldJump } from '#tests/harness/steadyRunner';
import { doAsTold as hunt } from '../../node/games/douLuoHero.ts';
import { Hero } from '../../node/games/duVuHero.ts';
import { steady as raider } from '../../node/games/maoHero.ts';
import { steady as runner } from '../../node/games/rivivuZivoHero.ts';
import { chase, steady as flyer } from '../../node/games/zadurivHero.ts';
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
import * as zuriDevo from '../players/zuriDevo.ts';
import { doAsTold } from './doAsTold.ts';
import { heroInFront } from './hero.ts';

/**
 * Shared by several games; those that need more copy it and add their own fields.
 */
const habits = { looksEveryMs: 200, zeal: 1 } as const;
const [D, SPACE] = [68, 32] as const;

/** So many steps he runs before he looks for another window. */
const STRIDE = 60;

/** Runs to the right, and jumps in time over all that he sees. */
function run(): void {
  // Without a hero, he follows the hints once, and the loop below ends before its first step.
  const hero = heroInFront();
  if (!hero) doAsTold();
  else input.keyDown(D);
  // A step can take the hero out of the scene. The parent is therefore checked before every step,
  // and the run stops early when it is gone. D stays down afterwards, so he keeps running between
  // two looks.
  for (let step = 0; step < STRIDE && hero?.parent; step++) {
    if (shouldJump(hero, hero.parent.children)) {
      // A short tap: the key goes down and up again before the next step runs.
      input.keyDown(SPACE);
      input.keyUp(SPACE);
    }
    runStep();
  }
}

/** Who makes one of them, with what he does at each look. Elsewhere he does what hand, arrow and hint line say. */
export const steadyPlayers: Readonly<Record<string, () => () => void>> = {
  Annoying: () => () => razorora.look(habits),
  CardBattle: () => () => cardBattle.look(cardBattle.steady),
  ChineseFishing: () => () => chineseFishing.look(chineseFishing.steady),
  DarevoriReziv: () => () => darevoriReziv.look(habits),
  DivaZave: () => () => divaZave.look(divaZave.steady),
  // `hunt` already is the function for one look and keeps nothing here, so the factory just hands
  // it out.
  DouLuo: () => hunt,
  DuVu: () => {
    // Created in the factory, not at each look, so the same hero object serves the whole game.
    const hero = new Hero(duVu.players.steady);
    return () => duVu.look(hero);
  },
  HjmWorld: () => {
    const settler = new hjmWorld.Settler(habits);
    return () => settler.act();
  },
  'HjmWorld 0': () => {
    // The numbers tell the two players apart; both belong to the same game.
    const both = [new hjmWorld.Companion(0), new hjmWorld.Companion(1)];
    return () => {
      // The pair acts only while the game itself is in front. In any other window a single
      // `doAsTold` answers for both.
      if (driver.windows().at(-1) === 'GameDbWnd') for (const one of both) one.act();
      else doAsTold();
    };
  },
  Mao: () => () => mao.look(raider),
  // `digger` builds the function for each look itself, so there is no second arrow here.
  Mining: () => mining.digger(habits),
  RirUzav: () => rirUzav.look,
  RivivuZivo: () => () => rivivuZivo.look(runner),
  School: () => () => school.look({ ...habits, night: 'shoots' }),
  Superman: () => () => chase(flyer),
  VaviVivo: () => () => vaviVivo.look(habits),
  // This player needs a hero in front. In menus and other windows, the hints lead him on.
  VillagerDuel: () => () => (heroInFront() ? villagerDuel.look(villagerDuel.steady) : doAsTold()),
  ZavIrov: () => () => zavIrov.look({ ...habits, fights: true, leavesBelow: 0.35 }),
  Zorerav: () => run,
  ZoreravMeat: () => run,
  ZuriDevo: () => {
    const friends = new zuriDevo.Player(zuriDevo.steady);
    return () => friends.look();
  },
};
