import type { DLguai, DLweapon } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Prop } from './goods.ts';
import { bestWeapon, GoodsType, weaponStrengthOf } from './goods.ts';

/** Each region gets a new monster after this time, which limits how fast the player can earn. */
export const MONSTER_SPAWN_INTERVAL_S = 5;
/** Time to pick up the loot and walk to the next monster. */
const LOOT_AND_WALK_TIME_S = 2;
/** Monsters that kill the player with fewer hits are not recommended. */
const MIN_HITS_TO_SURVIVE = 12;

/** The cheapest weapon that is better than all weapons in the bag. */
export function cheapestBetterWeapon(): DLweapon | undefined {
  const ownStrength = weaponStrengthOf(bestWeapon());
  const isBetter = (row: DLweapon) => weaponStrengthOf({ type: GoodsType.Weapon, data: row }) > ownStrength;
  const [cheapestWeapon] = weaponsSoldForCoins()
    .filter(isBetter)
    .sort((a, b) => a.Price - b.Price);
  return cheapestWeapon;
}

/** The best weapon that the player can pay for, if it is better than all weapons in the bag. */
export function bestAffordableWeapon(): DLweapon | undefined {
  const nextWeapon = cheapestBetterWeapon();
  if (!nextWeapon || nextWeapon.Price > GameData.inst.DlCoin) return undefined;
  return weaponsSoldForCoins()
    .filter(({ Price }) => Price <= GameData.inst.DlCoin)
    .reduce((best, row) => (row.Result > best.Result ? row : best), nextWeapon);
}

const weaponsSoldForCoins = (): DLweapon[] =>
  TableMgr.inst.sys_DLweapon.getArr().filter(({ Type, Video }) => Type === GoodsType.Weapon && !Video);

/**
 * The monster whose souls make the player stronger the fastest. Skips monsters that are too dangerous, except the
 * weakest one, which comes first in the table.
 */
export function bestMonsterFor(weapon: Prop | null): DLguai | undefined {
  const [weakest, ...others] = TableMgr.inst.sys_DLguai.getArr();
  if (!weakest) return undefined;
  const { Hp: playerHp } = GameData.inst.DlRoleSX;
  const safeMonsters = others.filter(({ Atk }) => Atk * MIN_HITS_TO_SURVIVE <= playerHp);
  const gainFrom = (monster: DLguai) => attackGainPerSecond(monster, weapon);
  return safeMonsters.reduce(
    (best, monster) => (gainFrom(monster) > gainFrom(best) ? monster : best),
    weakest,
  );
}

/** How fast the player's attack grows if they hunt only this monster and use its souls. */
function attackGainPerSecond({ ID, Hp: monsterHp }: DLguai, weapon: Prop | null): number {
  const gainPerSoul = TableMgr.inst.sys_DLhun.getData(ID)?.Atk ?? 0;
  const damagePerSecond = Math.max(GameData.inst.DlRoleSX.ATK * weaponStrengthOf(weapon), 1);
  const secondsPerHunt = LOOT_AND_WALK_TIME_S + monsterHp / damagePerSecond;
  return gainPerSoul / Math.max(MONSTER_SPAWN_INTERVAL_S, secondsPerHunt);
}
