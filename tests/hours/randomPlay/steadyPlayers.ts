import { driver, input, runStep } from '#engine';
import { shouldJump } from '#tests/harness/shouldJump';
import { followHints as hunt } from '../../node/games/douLuoHero.ts';
import { Hero } from '../../node/games/duVuHero.ts';
import { steadyPlayer as raider } from '../../node/games/maoHero.ts';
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
import { followHints } from './followHints.ts';
import { findHero } from './hero.ts';

const style = { decisionIntervalMs: 200, actShare: 1 } as const;
const [D, SPACE] = [68, 32] as const;

/** So many steps he runs before he looks for another window. */
const STRIDE = 60;

/** Runs to the right, and jumps in time over all that he sees. */
function run(): void {
  const hero = findHero();
  if (!hero) followHints();
  else input.keyDown(D);
  for (let step = 0; step < STRIDE && hero?.parent; step++) {
    if (shouldJump(hero, hero.parent.children)) {
      input.keyDown(SPACE);
      input.keyUp(SPACE);
    }
    runStep();
  }
}

/** Who makes one of them, with what he does at each look. Elsewhere he does what hand, arrow and hint line say. */
export const steadyPlayers: Readonly<Record<string, () => () => void>> = {
  Annoying: () => () => razorora.actOnce(style),
  CardBattle: () => () => cardBattle.actOnce(cardBattle.steady),
  ChineseFishing: () => () => chineseFishing.actOnce(chineseFishing.steady),
  DarevoriReziv: () => () => darevoriReziv.actOnce(style),
  DivaZave: () => () => divaZave.actOnce(divaZave.steady),
  DouLuo: () => hunt,
  DuVu: () => {
    const hero = new Hero(duVu.players.steady);
    return () => duVu.actOnce(hero);
  },
  HjmWorld: () => {
    const settler = new hjmWorld.Settler(style);
    return () => settler.act();
  },
  'HjmWorld 0': () => {
    const both = [new hjmWorld.Companion(0), new hjmWorld.Companion(1)];
    return () => {
      if (driver.windows().at(-1) === 'GameDbWnd') for (const one of both) one.act();
      else followHints();
    };
  },
  Mao: () => () => mao.actOnce(raider),
  Mining: () => mining.digger(style),
  RirUzav: () => rirUzav.actOnce,
  RivivuZivo: () => () => rivivuZivo.actOnce(runner),
  School: () => () => school.actOnce({ ...style, night: 'shoots' }),
  Superman: () => () => chase(flyer),
  VaviVivo: () => () => vaviVivo.actOnce(style),
  VillagerDuel: () => () => (findHero() ? villagerDuel.actOnce(villagerDuel.steady) : followHints()),
  ZavIrov: () => () => zavIrov.actOnce({ ...style, fights: true, leavesBelow: 0.35 }),
  Zorerav: () => run,
  ZoreravMeat: () => run,
  ZuriDevo: () => {
    const friends = new zuriDevo.Player(zuriDevo.steady);
    return () => friends.actOnce();
  },
};
