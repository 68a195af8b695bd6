import { TableMgr } from '#core/TableMgr';
import type { Belongings } from '../Belongings.ts';
import { BASE_ATTACK, ENEMIES, ENEMY_ATTACK_CD, HP_PER_ROLE_LEVEL, PLAYER_ATTACK_CD } from '../constants.ts';
import type { RunData } from '../run/RunData.ts';
import { carriedWeapons } from '../weapons.ts';

type Danger = 'easy' | 'fair' | 'deadly';

/** How often each guard strikes before anybody strikes back. */
const SURPRISE = 0.3;
/** Up to so many lives that a run costs, it is still easy, or fair. */
const LIVES = { easy: 0.9, fair: 2 } as const;

/** How the guards of a map compare with the best weapon and the shortest life among the players. */
export function dangerOf({ mapId, difficulty }: RunData, players: readonly Belongings[]): Danger {
  const guard = TableMgr.inst.sys_RivivuZivoGameLevel.getData(mapId);
  if (!guard) return 'easy';
  const attack = Math.max(BASE_ATTACK, ...players.flatMap(carriedWeapons).map(({ Atk }) => Atk));
  const life = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));
  const blows = Math.ceil((guard.SmallHp * difficulty ** 2) / attack);
  const wounds = ENEMIES * (SURPRISE + (blows * PLAYER_ATTACK_CD) / ENEMY_ATTACK_CD);
  const lives = (wounds * guard.SmallAtk * difficulty) / life;
  if (lives <= LIVES.easy) return 'easy';
  return lives <= LIVES.fair ? 'fair' : 'deadly';
}
