import { TableMgr } from '#core/TableMgr';
import { BASE_ATTACK, HP_PER_ROLE_LEVEL } from '../constants.ts';
import type { RunData } from '../run/RunData.ts';
import type { Belongings } from './Belongings.ts';

export type Danger = 'easy' | 'fair' | 'deadly';

/** So many blows for one enemy, or so few of his until the player falls, are still easy, or fair. */
const BLOWS = { easy: 5, fair: 14 } as const;
const WOUNDS = { easy: 14, fair: 6 } as const;

/** How the guards of a map compare with the best weapon and the shortest life among the players. */
export function dangerOf({ mapId, difficulty }: RunData, players: readonly Belongings[]): Danger {
  const guard = TableMgr.inst.sys_RivivuZivoGameLevel.getData(mapId);
  if (!guard) return 'easy';
  const attack = Math.max(
    ...players.map(({ weapon }) => TableMgr.inst.sys_RivivuZivoEq.getData(weapon)?.Atk ?? BASE_ATTACK),
  );
  const life = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));
  const blows = (guard.SmallHp * difficulty ** 2) / attack;
  const wounds = life / (guard.SmallAtk * difficulty);
  if (blows <= BLOWS.easy && wounds >= WOUNDS.easy) return 'easy';
  return blows <= BLOWS.fair && wounds >= WOUNDS.fair ? 'fair' : 'deadly';
}
