import type { UiWorldLevel, UiWorldLevelWnd, UiWorldMonster } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { numbersOf } from './goods.ts';
import { HP_PLAYER } from './kinds.ts';

/** The waves of a level, in the order in which they come. */
export const getWaveListByLevel = (level: number): UiWorldLevel[] =>
  TableMgr.inst.sys_UiWorldLevel.getArr().filter(({ Level }) => Level === level);

/** Who comes in a level, each kind once. */
export function monstersOf({ ID }: UiWorldLevelWnd): UiWorldMonster[] {
  const ids = new Set(
    getWaveListByLevel(ID).flatMap(({ Monster }) => Monster.map((cell) => numbersOf(cell)[0])),
  );
  return TableMgr.inst.sys_UiWorldMonster.getArr().filter((monster) => ids.has(monster.ID));
}

/** It tells how hard a level is. */
export function firstMonsterOf({ ID }: UiWorldLevelWnd): UiWorldMonster | undefined {
  const [id = 0] = numbersOf(getWaveListByLevel(ID)[0]?.Monster[0] ?? '');
  return TableMgr.inst.sys_UiWorldMonster.getData(id);
}

/** Whether somebody leaves such goods there. */
export const dropsGoods = ({ Drop, BossDrop }: UiWorldLevelWnd, id: number): boolean =>
  [...Drop, ...BossDrop].some((cell) => numbersOf(cell)[0] === id);

/** A monster should not outlast so many blows, and the player should outlast so many of its own. */
const MAX_HITS_TO_KILL = 4;
const MIN_HITS_TO_SURVIVE = 12;

/** The levels for whose first monsters the player is a match, the hardest last. */
export function winnableLevels(): UiWorldLevelWnd[] {
  const { inst } = TableMgr;
  const { Atk = 0 } = inst.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  const { Hp = 0 } = inst.sys_UiWorldWp.getData(GameData.inst.UiWordEquip) ?? {};
  return inst.sys_UiWorldLevelWnd.getArr().filter((level) => {
    const monster = firstMonsterOf(level);
    return (
      monster && monster.Hp <= Atk * MAX_HITS_TO_KILL && monster.Atk * MIN_HITS_TO_SURVIVE <= HP_PLAYER + Hp
    );
  });
}
