import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import type { Box } from '#engine';
import { middleOf } from '#shell/map/boxes';

const SECONDS_PER_HIT = 0.52;
const WALK_SPEED_PX_PER_S = 300;
/** The guide doesn't suggest fights that cost more than this share of full health. */
const MAX_RECOMMENDED_HP_LOSS_SHARE = 0.9;

export interface PlayerStrength {
  readonly level: ZaRUDRole;
  readonly attack: number;
  /** Full health. */
  readonly maxHp: number;
}

const hitsToKill = ({ Hp }: ZaRUDMonster, attack: number): number => Math.ceil(Hp / attack);

/** The monster hits back after every attack, including the last one. */
export const damageTakenInFight = (monster: ZaRUDMonster, attack: number): number =>
  hitsToKill(monster, attack) * monster.Atk;

export const isBeatable = (monster: ZaRUDMonster, { attack, maxHp }: PlayerStrength): boolean =>
  damageTakenInFight(monster, attack) < maxHp * MAX_RECOMMENDED_HP_LOSS_SHARE;

/** Returns the experience per second, or coins at the last level. The time includes the walk to the monster. */
export function rewardPerSecondOf(
  monster: ZaRUDMonster,
  monsterArea: Box,
  { level, attack }: PlayerStrength,
  playerArea: Box,
): number {
  const monsterMiddle = middleOf(monsterArea);
  const playerMiddle = middleOf(playerArea);
  const distancePx = Math.hypot(monsterMiddle.x - playerMiddle.x, monsterMiddle.y - playerMiddle.y);
  const walkSeconds = distancePx / WALK_SPEED_PX_PER_S;
  const fightSeconds = hitsToKill(monster, attack) * SECONDS_PER_HIT;
  const isLastLevel = !level.UpExp;
  return (isLastLevel ? monster.Coin : monster.Exp) / (walkSeconds + fightSeconds);
}
