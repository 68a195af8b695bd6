import type { UiWorldLevel, UiWorldLevelWnd, UiWorldMonster } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { parseNumbers } from './goods.ts';
import { HP_PLAYER } from './kinds.ts';

/** Waves of a level in their order. */
export const getWaveListByLevel = (level: number): UiWorldLevel[] =>
  TableMgr.inst.sys_UiWorldLevel.getArr().filter(({ Level }) => Level === level);

/** Returns each kind of monster that appears in a level. */
export function monstersOf({ ID }: UiWorldLevelWnd): UiWorldMonster[] {
  const cells = getWaveListByLevel(ID).flatMap(({ Monster }) => Monster);
  const monsterIds = new Set(cells.map((cell) => parseNumbers(cell)[0]));
  return TableMgr.inst.sys_UiWorldMonster.getArr().filter((monster) => monsterIds.has(monster.ID));
}

/** Returns the monster that appears first. It shows how hard a level is. */
export function firstMonsterOf({ ID }: UiWorldLevelWnd): UiWorldMonster | undefined {
  const [id = 0] = parseNumbers(getWaveListByLevel(ID)[0]?.Monster[0] ?? '');
  return TableMgr.inst.sys_UiWorldMonster.getData(id);
}

/** Whether monsters or the boss of a level can drop an item. */
export const canDropItem = ({ Drop, BossDrop }: UiWorldLevelWnd, id: number): boolean =>
  [...Drop, ...BossDrop].some((cell) => parseNumbers(cell)[0] === id);

/** A level is too hard if the player needs more hits than this to kill its first monster. */
const MAX_HITS_TO_KILL = 4;
/** A level is too hard if its first monster can kill the player with fewer hits than this. */
const MIN_HITS_TO_SURVIVE = 12;

/** Levels that the player should be able to win with the current equipment, from easy to hard. */
export function winnableLevels(): UiWorldLevelWnd[] {
  const { sys_UiWorldWp, sys_UiWorldLevelWnd } = TableMgr.inst;
  const { Atk: attack = 0 } = sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  const { Hp: armourHp = 0 } = sys_UiWorldWp.getData(GameData.inst.UiWordEquip) ?? {};
  const maxHp = HP_PLAYER + armourHp;
  return sys_UiWorldLevelWnd.getArr().filter((level) => {
    const monster = firstMonsterOf(level);
    if (!monster) return false;
    const diesQuickly = monster.Hp <= attack * MAX_HITS_TO_KILL;
    const isSurvivable = monster.Atk * MIN_HITS_TO_SURVIVE <= maxHp;
    return diesQuickly && isSurvivable;
  });
}
