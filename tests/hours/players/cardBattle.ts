import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import type { Component } from '#toolkit';
import { CardBattleWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardBattleWnd.ts';
import { CardShopWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardShopWnd.ts';
import { CARD_COUNT, CARD_TIERS } from '../../../src/games/cardsAndDuel/cardBattle/cards.ts';
import { EnemyScript } from '../../../src/games/cardsAndDuel/cardBattle/EnemyScript.ts';
import figures from '../../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../../src/games/cardsAndDuel/content/game.ts';
import { CardHero, EnemyD, MapEntrance } from '../../../src/games/cardsAndDuel/ui/Game.gen.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

/** The level at which the player goes to each map. */
const MIN_LEVELS = [1, 4, 8, 13, 20];
const ATTACK_RANGE_PX = 150;
const DANGER_DISTANCE_PX = 300;
const ATTACK_DURATION_S = 0.75;

interface FighterStyle extends PlayStyle {
  /** Also fights enemies that are this many levels above the hero. */
  readonly extraLevels: number;
  /**
   * Below this share of full health, the player leaves the map by an exit. The hero has full health again on the next
   * map.
   */
  readonly fleeHpShare: number;
  /** Number of videos that the player watches for cards at the start. */
  readonly videoCount?: number;
}
export const steady: FighterStyle = {
  decisionIntervalMs: 200,
  actShare: 1,
  extraLevels: 0,
  fleeHpShare: 0.2,
};
export const clumsy: FighterStyle = {
  decisionIntervalMs: 600,
  actShare: 0.5,
  extraLevels: 0,
  fleeHpShare: 0.2,
};
/** Fights enemies that are up to four levels above the hero, and starts with a card from a video. */
export const daring: FighterStyle = { ...steady, extraLevels: 4, videoCount: 1 };

const gameData = () => GameData.inst;
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Returns how much health the hero will lose in a fight with this enemy. Enemies attack once per second. */
function hpNeededFor({ Level, owner }: EnemyScript): number {
  const row = TableMgr.inst.sys_fogEnemy.getArr().find(({ lv }) => lv === Level);
  return Math.ceil(owner.m_hpBar.value / gameData().handCardId) * ATTACK_DURATION_S * (row?.Atk ?? 0);
}

/**
 * Moves the hero for one decision: goes to the map with enemies of the right level, and attacks those that the hero can
 * defeat.
 */
function fight({ actShare, extraLevels, fleeHpShare }: FighterStyle): void {
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.children[0] as Component;
  const [hero] = map.childrenOf(CardHero);
  if (!hero) return;
  const level = gameData().cardRoleLevel + extraLevels;
  const mapId = MIN_LEVELS.findLastIndex((from) => from <= level);
  const distanceTo = ({ x, y }: { x: number; y: number }) => Math.hypot(x - hero.x, y - hero.y);
  const walkTo = ({ x, y }: { x: number; y: number }) => steer(Math.atan2(y - hero.y, x - hero.x));
  const { m_hpBar } = view.m_gameUI;
  if (mapId !== gameData().mapId || m_hpBar.filledShare < fleeHpShare) {
    const exits = map.childrenOf(MapEntrance);
    walkTo(exits.find(({ m_ID }) => m_ID.selectedIndex === mapId) ?? exits[0]!);
    return;
  }
  const enemies = map.childrenOf(EnemyD).flatMap((enemy) => enemy.getScript(EnemyScript) ?? []);
  const beatable = enemies
    .filter((enemy) => !enemy.isDead && enemy.Level <= level && hpNeededFor(enemy) < m_hpBar.value)
    .sort((a, b) => distanceTo(a.owner) - distanceTo(b.owner));
  const [nearest] = beatable;
  // If an enemy is close, the player attacks it. Otherwise, the player chooses the strongest enemy that the hero can
  // defeat.
  const isSafe = nearest && distanceTo(nearest.owner) > DANGER_DISTANCE_PX;
  const target = isSafe ? beatable.sort((a, b) => b.Level - a.Level)[0] : nearest;
  if (!target) steer(RELEASED);
  else if (distanceTo(target.owner) > ATTACK_RANGE_PX) walkTo(target.owner);
  else {
    steer(RELEASED);
    if (Math.random() < actShare) EventBus.Send(EventNames.MVC_ATK_DOWN);
  }
}

/** Watches a video to get a card. The shop offers the video if the player has too few coins. */
function getCardForVideo(): void {
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardVideoOfferWnd/buyBtn');
  equipNewCard();
  click('CardShopWnd/closeBtn');
}

/**
 * Buys a common card first, then rare ones. When the player has the best card, they also buy the common cards that are
 * still missing.
 */
function visitShop(): void {
  const { cards, handCardId } = gameData();
  const hasMissingCommonCards =
    cards.filter(({ id }) => id <= CARD_TIERS[0]!.maxCardId).length < CARD_TIERS[0]!.maxCardId;
  const tier = cards.length === 1 || (handCardId === CARD_COUNT && hasMissingCommonCards) ? 0 : 1;
  if (gameData().cardCoin < CARD_TIERS[tier]!.price) return;
  click('CardBattleWnd/shopBtn');
  WindowMgr.Instance.getOpenWindow(CardShopWnd)!.view.m_cardType.selectedIndex = tier;
  click('CardShopWnd/buyBtn');
  equipNewCard();
  click('CardShopWnd/closeBtn');
}

function equipNewCard(): void {
  click('CardGetWnd');
  gameData().handCardId = gameData().cards.at(-1)!.id;
  EventBus.Send(EventNames.MVC_EQ_CARD);
}

/** Makes one decision. */
export function actOnce(style: FighterStyle): void {
  if (driver.windows().at(-1) === 'GameResultWnd') click('GameResultWnd/reGameBtn');
  visitShop();
  fight(style);
}

/** Plays a new game. The diary contains the minute of each level, card and defeated kind of enemy. */
export function play(minutes: number, style: FighterStyle): Diary {
  startGame('CardBattle', content, ...figures);
  gameData().mapId = 0;
  EventBus.Send(EventNames.MVC_REGAME);
  const defeatedEnemies = new Set<string>();
  EventBus.On(EventNames.MVC_Del_Enemy, defeatedEnemies, ({ Level }: EnemyScript) =>
    defeatedEnemies.add(`beats level ${Level}`),
  );
  let deathCount = 0;
  for (let i = 0; i < (style.videoCount ?? 0); i++) getCardForVideo();
  const act = () => {
    if (driver.windows().at(-1) === 'GameResultWnd') deathCount++;
    actOnce(style);
  };
  const milestones = () => [
    `level ${gameData().cardRoleLevel}`,
    `${gameData().cards.length} cards`,
    `card ${gameData().handCardId}`,
    ...defeatedEnemies,
    `${deathCount} falls`,
  ];
  const diary = playFor(minutes, { ...style, act, milestones });
  EventBus.offAllCaller(defeatedEnemies);
  process.stdout.write(`${deathCount} falls\n`);
  return diary;
}
