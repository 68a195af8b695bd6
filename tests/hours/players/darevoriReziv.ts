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
import { equip, getWpListByType } from '../../../src/games/darevoriReziv/goods.ts';
import { COIN_VIDEO, UwBuilding, UwGoodsType } from '../../../src/games/darevoriReziv/kinds.ts';
import { firstMonsterOf } from '../../../src/games/darevoriReziv/levels.ts';
import { canAfford, nextUpgrade } from '../../../src/games/darevoriReziv/nextStep.ts';
import type { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import { LevelWnd } from '../../../src/games/darevoriReziv/windows/LevelWnd.ts';
import { UwShopWnd } from '../../../src/games/darevoriReziv/windows/UwShopWnd.ts';
import {
  ATTACK_KEY,
  currentBattle,
  gameView,
  LEFT_KEY,
  player,
  RIGHT_KEY,
  ROLL_KEY,
} from '../../node/games/darevoriRezivHero.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

interface DarevoriRezivStyle extends PlayStyle {
  /** Gets coins for a video, buys only guns, enters the hardest possible level, and keeps away from monsters. */
  readonly usesOnlyGuns?: boolean;
  /** Follows the guide in the fort, but only holds the attack button in battle. */
  readonly standsStill?: boolean;
}

const { inst: tables } = TableMgr;
const wonLevels = new Set<string>();

const milestones = () => {
  const owned = tables.sys_UiWorldWp.getArr().filter(({ ID }) => GameData.inst.bagHasNum(ID) > 0);
  return [...wonLevels, ...owned.map(({ Name }) => Name)];
};

const keyTowards = (x: number) => (x < player().x ? LEFT_KEY : RIGHT_KEY);

// ---- In battle

/** If a monster is closer than this, a player with a gun moves away from it. */
const MONSTER_DISTANCE_TO_KEEP_PX = 150;
/** The player attacks monsters within these distances. */
const [SWORD_RANGE_PX, GUN_RANGE_PX] = [250, 900];
/** If a player with a gun has less space than this to move away, they roll past the monsters instead. */
const CORNER_WIDTH_PX = 250;
const BOSS_ATTACK_RANGE_PX = 90;

function fight(battle: Battle, usesOnlyGuns = false): void {
  setHeldKeys(...(usesOnlyGuns ? keysOfGunner(battle) : keysOfSwordsman(battle)));
  tapWhereHandPoints();
}

const distanceTo = ({ x }: { readonly x: number }) => Math.abs(x - player().x);

const findNearestMonster = ({ m_monsters }: Battle) =>
  m_monsters.map(({ owner }) => owner).sort((a, b) => distanceTo(a) - distanceTo(b))[0];

function keysOfSwordsman(battle: Battle): readonly number[] {
  return keysToDodgeBoss(battle) ?? keysToAttack(battle, SWORD_RANGE_PX);
}

/** A player with a gun moves away from monsters that are too close. In a corner, they roll past them instead. */
function keysOfGunner(battle: Battle): readonly number[] {
  const keysToDodge = keysToDodgeBoss(battle);
  if (keysToDodge) return keysToDodge;
  const monster = findNearestMonster(battle);
  const isTooClose = monster !== undefined && distanceTo(monster) < MONSTER_DISTANCE_TO_KEEP_PX;
  if (!isTooClose) return keysToAttack(battle, GUN_RANGE_PX);
  const { x: playerX } = player();
  const spaceToFlee = monster.x < playerX ? battle.owner.width - playerX : playerX;
  if (spaceToFlee < CORNER_WIDTH_PX) return [keyTowards(monster.x), ROLL_KEY];
  return [keyTowards(monster.x) === LEFT_KEY ? RIGHT_KEY : LEFT_KEY];
}

/** Rolls towards the middle of the map if the boss is about to hit the player. Otherwise returns null. */
function keysToDodgeBoss({ boss, owner }: Battle): readonly number[] | null {
  const isInDanger = boss?.isAboutToHit && distanceTo(boss.owner) < BOSS_ATTACK_RANGE_PX;
  return isInDanger ? [keyTowards(owner.width / 2), ROLL_KEY] : null;
}

/** Attacks the nearest monster in range. If there is none, picks up drops. */
function keysToAttack(battle: Battle, rangePx: number): readonly number[] {
  const monster = findNearestMonster(battle);
  if (monster && distanceTo(monster) < rangePx) return [keyTowards(monster.x), ATTACK_KEY];
  const [drop] = battle.drops.dropLabels;
  return drop ? [keyTowards(drop.x)] : [];
}

// ---- In the fort

const findBetterGun = () => {
  const { Atk: currentAttack = 0 } = tables.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  return getWpListByType(UwGoodsType.YC).findLast((gun) => Number(gun.Atk) > currentAttack && canAfford(gun));
};

const middleOf = (name: string): number => {
  const { x, width } = driver.find(name) ?? { x: 0, width: 0 };
  return x + width / 2;
};

/** Walks to the building that is needed next, and enters it. */
function walkToBuilding(usesOnlyGuns = false): void {
  const nextAction = usesOnlyGuns ? findBetterGun() && 'buy' : nextUpgrade()?.action;
  const targetBuilding = nextAction === 'buy' ? UwBuilding.Shop : UwBuilding.Level;
  const { m_handBtn } = gameView().m_gameUI;
  if (nextAction === 'wear') tapWhereHandPoints();
  else if (m_handBtn.visible && m_handBtn.data === targetBuilding)
    click('DarevoriRezivGameWnd/gameUI/handBtn');
  else setHeldKeys(middleOf(targetBuilding) < middleOf('Player') ? LEFT_KEY : RIGHT_KEY);
}

/** If the shop is open, buys and equips the best gun. */
function buyGun(): void {
  const gun = findBetterGun();
  const shop = WindowMgr.Instance.getOpenWindow(UwShopWnd);
  if (!gun || !shop) return;
  click('UwShopWnd/ycBtn');
  shop.view.m_list.scrollTo(getWpListByType(UwGoodsType.YC).indexOf(gun));
  click(`UwShopWnd/list/${gun.Name}/dhBtn`);
  equip(gun);
}

/** If the list of levels is open, enters the hardest level whose first monster dies after four hits or fewer. */
function enterHardestLevel(): void {
  const levelWindow = WindowMgr.Instance.getOpenWindow(LevelWnd);
  if (!levelWindow) return;
  const { Atk: attack = 0 } = tables.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  const levels = tables.sys_UiWorldLevelWnd.getArr();
  const levelIndex = levels.findLastIndex((level) => firstMonsterOf(level)!.Hp <= attack * 4);
  const { m_list } = levelWindow.view;
  m_list.scrollTo(levelIndex);
  click(`LevelWnd/list/${m_list.rowAt(levelIndex)?.name}`);
}

/** Presses what the guide points at, or closes the window. */
function leaveWindow(window: string, usesOnlyGuns = false): void {
  const level = currentBattle()?.m_levelData;
  if (window === 'UwRewardWnd' && level) wonLevels.add(level.Name);
  if (usesOnlyGuns) {
    buyGun();
    enterHardestLevel();
  }
  if (usesOnlyGuns || !tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'outBtn');
}

// ---- Decisions

export function play({ decisionIntervalMs, actShare, usesOnlyGuns, standsStill }: DarevoriRezivStyle): Diary {
  startGame('DarevoriReziv', content, ...figures);
  wonLevels.clear();
  if (usesOnlyGuns) GameData.inst.UIWordCoin += COIN_VIDEO;
  return playFor(60, {
    decisionIntervalMs,
    act: () => actOnce({ actShare, usesOnlyGuns, standsStill }),
    milestones,
  });
}

/** Makes one decision: checks the screen and presses keys or buttons. */
export function actOnce({
  actShare,
  usesOnlyGuns,
  standsStill,
}: Omit<DarevoriRezivStyle, 'decisionIntervalMs'>): void {
  const ongoingBattle = currentBattle();
  const window = driver.windows().at(-1) ?? '';
  const isIdle = Math.random() > actShare;
  if (window !== 'DarevoriRezivGameWnd' || !ongoingBattle || isIdle) setHeldKeys();
  if (isIdle) return;
  if (window !== 'DarevoriRezivGameWnd') leaveWindow(window, usesOnlyGuns);
  else if (ongoingBattle && standsStill) setHeldKeys(ATTACK_KEY);
  else if (ongoingBattle) fight(ongoingBattle, usesOnlyGuns);
  else walkToBuilding(usesOnlyGuns);
}
