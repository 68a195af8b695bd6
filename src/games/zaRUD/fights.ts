import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import type { Box } from '#engine';
import { middleOf } from '#shell/map/boxes';

const SECONDS_PER_HIT = 0.52;
const WALK_SPEED_PX_PER_S = 300;
/** Whoever comes by a hair's breadth is not sent there. */
const MAX_HP_LOSS_SHARE = 0.9;

export interface Fighter {
  readonly level: ZaRUDRole;
  readonly attack: number;
  /** When he is well. */
  readonly maxHp: number;
}

const hitsToKill = ({ Hp }: ZaRUDMonster, attack: number): number => Math.ceil(Hp / attack);

/** What a fight takes: each blow is answered, the last one too. */
export const damageTakenFrom = (monster: ZaRUDMonster, attack: number): number =>
  hitsToKill(monster, attack) * monster.Atk;

export const isBeatable = (monster: ZaRUDMonster, { attack, maxHp }: Fighter): boolean =>
  damageTakenFrom(monster, attack) < maxHp * MAX_HP_LOSS_SHARE;

/** What somebody gains there in a second, with the way: experience, and gold when he has no more to learn. */
export function rewardPerSecondOf(
  monster: ZaRUDMonster,
  monsterArea: Box,
  { level, attack }: Fighter,
  playerArea: Box,
): number {
  const [a, b] = [middleOf(monsterArea), middleOf(playerArea)];
  const seconds =
    Math.hypot(a.x - b.x, a.y - b.y) / WALK_SPEED_PX_PER_S + hitsToKill(monster, attack) * SECONDS_PER_HIT;
  return (level.UpExp ? monster.Exp : monster.Coin) / seconds;
}
