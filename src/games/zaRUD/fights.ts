import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import type { Box } from '#engine';
import { middleOf } from '#shell/map/boxes';

const BLOW_S = 0.52;
const PX_PER_S = 300;
/** Whoever comes by a hair's breadth is not sent there. */
const MOST_OF_LIFE = 0.9;

export interface Fighter {
  readonly level: ZaRUDRole;
  readonly attack: number;
  /** When he is well. */
  readonly life: number;
}

const blowsFor = ({ Hp }: ZaRUDMonster, attack: number): number => Math.ceil(Hp / attack);

/** What a fight takes: each blow is answered, the last one too. */
export const costOf = (monster: ZaRUDMonster, attack: number): number =>
  blowsFor(monster, attack) * monster.Atk;

export const isBearable = (monster: ZaRUDMonster, { attack, life }: Fighter): boolean =>
  costOf(monster, attack) < life * MOST_OF_LIFE;

/** What somebody gains there in a second, with the way: experience, and gold when he has no more to learn. */
export function gainOf(monster: ZaRUDMonster, place: Box, { level, attack }: Fighter, from: Box): number {
  const [a, b] = [middleOf(place), middleOf(from)];
  const seconds = Math.hypot(a.x - b.x, a.y - b.y) / PX_PER_S + blowsFor(monster, attack) * BLOW_S;
  return (level.UpExp ? monster.Exp : monster.Coin) / seconds;
}
