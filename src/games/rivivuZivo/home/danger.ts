import type { Belongings } from '../Belongings.ts';
import { BASE_ATTACK, ENEMIES, ENEMY_ATTACK_CD, HP_PER_ROLE_LEVEL, PLAYER_ATTACK_CD } from '../constants.ts';
import type { Foe } from '../run/foes.ts';
import { bossOf, guardsOf } from '../run/foes.ts';
import type { RunData } from '../run/RunData.ts';
import { weaponToHold } from '../weapons.ts';

type Danger = 'easy' | 'fair' | 'deadly';

/** How often each foe strikes first. */
const SURPRISE = 0.1;
/** Up to so many lives that a run costs somebody clumsy, it is still easy, or fair. */
const LIVES = { easy: 0.7, fair: 1.8 } as const;

/** How the foes of a map compare with the best weapon in a hand and the shortest life among the players. */
export function dangerOf(run: RunData, players: readonly Belongings[]): Danger {
  const attack = Math.max(BASE_ATTACK, ...players.map((player) => weaponToHold(player)?.Atk ?? 0));
  const life = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));
  // The first blow hits from farther away than he can strike.
  const harmOf = ({ hp, atk }: Foe) =>
    atk * (SURPRISE + ((Math.ceil(hp / attack) - 1) * PLAYER_ATTACK_CD) / ENEMY_ATTACK_CD);
  const [guards, boss] = [guardsOf(run), bossOf(run)];
  // Nobody learns from a single blow.
  if (Math.max(guards.atk, boss?.atk ?? 0) >= life) return 'deadly';
  const lives = (ENEMIES * harmOf(guards) + (boss ? harmOf(boss) : 0)) / life;
  if (lives <= LIVES.easy) return 'easy';
  return lives <= LIVES.fair ? 'fair' : 'deadly';
}
