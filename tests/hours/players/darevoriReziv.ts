import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import content from '../../../src/games/darevoriReziv/content/darevoriReziv.ts';
import figures from '../../../src/games/darevoriReziv/content/figures.ts';
import { getWpListByType, wear } from '../../../src/games/darevoriReziv/goods.ts';
import { COIN_VIDEO, UwBuilding, UwGoodsType } from '../../../src/games/darevoriReziv/kinds.ts';
import { firstMonsterOf } from '../../../src/games/darevoriReziv/levels.ts';
import { canGet, nextStep } from '../../../src/games/darevoriReziv/nextStep.ts';
import type { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import { LevelWnd } from '../../../src/games/darevoriReziv/windows/LevelWnd.ts';
import { UwShopWnd } from '../../../src/games/darevoriReziv/windows/UwShopWnd.ts';
import { A, battle, D, J, L, player, view } from '../../node/games/darevoriRezivHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

interface Player extends PlayStyle {
  /** Watches a video, buys nothing but what shoots, dares the hardest level with it, and lets nobody come near. */
  readonly isSly?: boolean;
  /** Does as he is told at home, but in a fight he stands where he came in and holds the attack. */
  readonly stands?: boolean;
}

const { inst: tables } = TableMgr;
const won = new Set<string>();

const milestones = () => {
  const owned = tables.sys_UiWorldWp.getArr().filter(({ ID }) => GameData.inst.bagHasNum(ID) > 0);
  return [...won, ...owned.map(({ Name }) => Name)];
};

const towards = (x: number) => (x < player().x ? A : D);

// ---- In a fight

/** Nobody strikes from farther away. */
const NEAR_PX = 150;
/** From here on it is worth to strike or to shoot. */
const [SWORD_PX, GUN_PX] = [250, 900];
const CORNER_PX = 250;
/** A boss's heavy blow reaches so far. */
const BLOW_PX = 90;

function fight({ m_monsters, drops, owner, boss }: Battle, isSly = false): void {
  const wayTo = ({ x }: { readonly x: number }) => Math.abs(x - player().x);
  const [next] = m_monsters.map((monster) => monster.owner).sort((a, b) => wayTo(a) - wayTo(b));
  const [drop] = drops.lying;
  const isAimedAt = boss?.strikesSoon && wayTo(boss.owner) < BLOW_PX;
  // To where there is room.
  if (isAimedAt) setHeldKeys(towards(owner.width / 2), L);
  else if (next && isSly && wayTo(next) < NEAR_PX) {
    const room = next.x < player().x ? owner.width - player().x : player().x;
    // Out of a corner he rolls past everybody.
    if (room < CORNER_PX) setHeldKeys(towards(next.x), L);
    else setHeldKeys(towards(next.x) === A ? D : A);
  } else if (next && wayTo(next) < (isSly ? GUN_PX : SWORD_PX)) setHeldKeys(towards(next.x), J);
  else if (drop) setHeldKeys(towards(drop.x));
  else setHeldKeys();
  tapWhereHandPoints();
}

// ---- At home

const nextGun = () => {
  const { Atk: now = 0 } = tables.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  return getWpListByType(UwGoodsType.YC).findLast((gun) => Number(gun.Atk) > now && canGet(gun));
};

const middleOf = (name: string): number => {
  const { x, width } = driver.find(name) ?? { x: 0, width: 0 };
  return x + width / 2;
};

/** Walks to the building that he is told to go to, and in. */
function goOut(isSly = false): void {
  const act = isSly ? nextGun() && 'buy' : nextStep()?.act;
  const goal = act === 'buy' ? UwBuilding.Shop : UwBuilding.Level;
  const { m_handBtn } = view().m_gameUI;
  if (act === 'wear') tapWhereHandPoints();
  else if (m_handBtn.visible && m_handBtn.data === goal) click('DarevoriRezivGameWnd/gameUI/handBtn');
  else setHeldKeys(middleOf(goal) < middleOf('Player') ? A : D);
}

/** The best gun, and the hardest level whose first monster falls after four shots. */
function goOwnWay(): void {
  const gun = nextGun();
  const shop = WindowMgr.Instance.getOpenWindow(UwShopWnd);
  if (gun && shop) {
    click('UwShopWnd/ycBtn');
    shop.view.m_list.scrollTo(getWpListByType(UwGoodsType.YC).indexOf(gun));
    click(`UwShopWnd/list/${gun.Name}/dhBtn`);
    wear(gun);
  }
  const { Atk = 0 } = tables.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  const place = tables.sys_UiWorldLevelWnd
    .getArr()
    .findLastIndex((level) => firstMonsterOf(level)!.Hp <= Atk * 4);
  const gate = WindowMgr.Instance.getOpenWindow(LevelWnd);
  gate?.view.m_list.scrollTo(place);
  if (gate) click(`LevelWnd/list/${gate.view.m_list.rowAt(place)?.name}`);
}

/** Follows the hand out of a window, or leaves it. */
function leaveWindow(window: string, isSly = false): void {
  const level = battle()?.m_levelData;
  if (window === 'UwRewardWnd' && level) won.add(level.Name);
  if (isSly) goOwnWay();
  if (isSly || !tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'outBtn');
}

// ---- Who plays

export function play({ decisionIntervalMs, actShare, isSly, stands }: Player): Diary {
  startGame('DarevoriReziv', content, ...figures);
  won.clear();
  if (isSly) GameData.inst.UIWordCoin += COIN_VIDEO;
  return playFor(60, { decisionIntervalMs, act: () => actOnce({ actShare, isSly, stands }), milestones });
}

/** Looks once at the screen, and does what has to be done there. */
export function actOnce({ actShare, isSly, stands }: Omit<Player, 'decisionIntervalMs'>): void {
  const now = battle();
  const window = driver.windows().at(-1) ?? '';
  const isIdle = Math.random() > actShare;
  if (window !== 'DarevoriRezivGameWnd' || !now || isIdle) setHeldKeys();
  if (isIdle) return;
  if (window !== 'DarevoriRezivGameWnd') leaveWindow(window, isSly);
  else if (now && stands) setHeldKeys(J);
  else if (now) fight(now, isSly);
  else goOut(isSly);
}
