import type { PointData } from 'pixi.js';
import { vi } from 'vitest';
import { input, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component } from '#toolkit';
import type { DivaZaveFishRecord } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import { FishItem, WayArrow } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';

const FINGER = 2;
const VIDEO_FAILED = 1;
const KEYS = { left: 65, right: 68, act: 74 } as const;
/** X positions on deck, in px: where the player dives, cuts fish, and feeds or cleans a visitor. */
const DECK_POSITIONS = { dive: 1320, cut: 1430, visitor: 1630 } as const;
/**
 * The player stops within this distance of a position. The distance suits a player who decides only five times per
 * second.
 */
const STOP_DISTANCE_PX = 20;
/** The player ignores turns by a smaller angle (radians), because the hook would only wobble. */
const MIN_TURN = 0.1;
/** Radius of the tightest turn that the hook can make while it sinks, px. */
const TURNING_RADIUS_PX = 95;
/** X positions where a stroke with the knife starts and ends, and the distance of the blade above the finger, px. */
const [STROKE_START_X, STROKE_END_X, BLADE_ABOVE_FINGER_PX] = [150, 1130, 110];

/** Makes the next rewarded video fail. Later ones work again. */
export const failNextVideo = () =>
  vi
    .spyOn(PlatMgr.AdSdk, 'showRewardVideo')
    .mockImplementationOnce((_caller, onEnd) => onEnd?.({ code: VIDEO_FAILED }));

export interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** Share of decisions in which the player steers the hook. */
  readonly steeringShare: number;
  /** Px per ms. */
  readonly knifeSpeed: number;
  /** Whether the player throws all fish away and only keeps treasures, which are paid at once. */
  readonly wantsTreasures?: boolean;
}

function holdKey(wanted: keyof typeof KEYS | null): void {
  for (const [name, code] of Object.entries(KEYS)) if (name !== wanted) input.keyUp(code);
  if (wanted) input.keyDown(KEYS[wanted]);
}

const gameView = () => WindowMgr.Instance.getOpenWindow(DivaZaveGameWnd)!.view;

/**
 * All kinds of fish. The keys are the names of their pictures, because players also tell the kinds apart by the
 * pictures.
 */
const kindsByPicture = new Map<string, DivaZaveFishRecord>();

function kindOf({ m_img }: FishItem): DivaZaveFishRecord {
  if (!kindsByPicture.size)
    for (const kind of DivaZaveFishList)
      kindsByPicture.set(UIHelper.getItemURL('GameDivaZave', kind.Img), kind);
  return kindsByPicture.get(m_img.icon)!;
}

/** Distance from the hook at which the player notices fish, px. */
const VIEW_DISTANCE_PX = 620;
/** Half of the sea's depth, px of the scene. */
const HALF_DEPTH_Y = 4800;
/** Added to the value of kinds that are not in the collection yet. */
const NEW_KIND_BONUS = 10;

/**
 * Steers to the most valuable fish that the hook can reach, or follows the hint. In the upper half of a dive, the
 * player catches only new kinds. Common fish would fill the storage before better ones are in reach. The same applies
 * while an arrow shows the way.
 */
export function steerHook({ steeringShare }: PlayStyle): void {
  const { m_hand: hand, width } = gameView().m_gameUI;
  let turn = 0;
  if (hand.visible) turn = hand.x < width / 2 ? 1 : -1;
  else if (Math.random() < steeringShare) turn = chooseTurn();

  if (Math.abs(turn) < MIN_TURN) holdKey(null);
  else holdKey(turn > 0 ? 'left' : 'right');
}

/** Returns the angle (radians) by which the player wants to turn the hook. It is positive to the left. */
function chooseTurn(): number {
  const { m_game: scene } = gameView();
  const { m_hook: hook } = scene;
  const arrow = scene.childrenOf(WayArrow).find(({ visible }) => visible);
  const wantsOnlyNewKinds = arrow !== undefined || isInUpperHalfOfDive();
  const fish = findBestFishInReach(wantsOnlyNewKinds ? NEW_KIND_BONUS : 0);
  if (fish) return turnTo(fish);
  if (arrow) return turnTo({ x: hook.x + Math.cos(arrow.rotation), y: hook.y + Math.sin(arrow.rotation) });
  const turnStraightDown = -hook.rotation;
  return wantsOnlyNewKinds ? turnStraightDown : 0;
}

/** Returns the angle by which the hook has to turn to point at a position, between -π and π. */
function turnTo({ x, y }: PointData): number {
  const { m_hook: hook } = gameView().m_game;
  const turn = Math.atan2(hook.x - x, y - hook.y) - hook.rotation;
  return Math.atan2(Math.sin(turn), Math.cos(turn));
}

function isInUpperHalfOfDive(): boolean {
  const { m_game, m_gameUI } = gameView();
  const [usedLine = 0, wholeLine = 0] = m_gameUI.m_diveInfo.m_lineNum.text.split('/').map(Number.parseFloat);
  return usedLine * 2 < wholeLine && m_game.m_hook.y < HALF_DEPTH_Y;
}

/** Returns the most valuable fish. Of several, returns the nearest one. */
function findBestFishInReach(minValue: number): FishItem | undefined {
  const { m_hook: hook, m_fishComp, m_c1: sea } = gameView().m_game;
  const distanceTo = (fish: FishItem) => Math.hypot(fish.x - hook.x, fish.y - hook.y);
  const canReach = (fish: FishItem) => {
    const minDistance = 2 * TURNING_RADIUS_PX * Math.abs(Math.sin(turnTo(fish)));
    return distanceTo(fish) < VIEW_DISTANCE_PX && distanceTo(fish) > minDistance;
  };
  const [best] = m_fishComp
    .childrenOf(FishItem)
    .filter(canReach)
    .map((fish) => ({ fish, value: fishValueOf(fish, sea.selectedIndex), distance: distanceTo(fish) }))
    .filter(({ value }) => value >= minValue)
    .toSorted((one, other) => other.value - one.value || one.distance - other.distance);
  return best?.fish;
}

function fishValueOf(fish: FishItem, map: number): number {
  const { Level, xx } = kindOf(fish);
  return GameData.inst.hasFishCollection(map, Level) ? xx : NEW_KIND_BONUS + xx;
}

/** Walks to a position on deck and presses the action key there. */
export function workAt(position: keyof typeof DECK_POSITIONS): void {
  const { m_game, m_gameUI } = gameView();
  // Feeding continues while the key is held; other actions need a new press.
  if (m_gameUI.m_post.selectedPage !== 'feed') input.keyUp(KEYS.act);
  const dx = DECK_POSITIONS[position] - m_game.m_player.x;
  holdKey(Math.abs(dx) < STOP_DISTANCE_PX ? 'act' : dx < 0 ? 'left' : 'right');
}

interface Stroke extends PointData {
  /** When a new board appears, the player starts a new stroke. */
  readonly board: Component;
}

let currentStroke: Stroke | null = null;

/** Continues a stroke. If there is none, starts one across a random piece that is still on the fish. */
export function drawKnife(board: Component, { knifeSpeed, decisionIntervalMs }: PlayStyle): void {
  holdKey(null);
  const stroke = currentStroke?.board === board ? currentStroke : startStroke(board);
  if (!stroke) return;
  const x = stroke.x + knifeSpeed * decisionIntervalMs;
  input.move(FINGER, x, stroke.y);
  const hasCrossedBoard = x >= STROKE_END_X;
  if (hasCrossedBoard) input.up(FINGER, x, stroke.y);
  currentStroke = hasCrossedBoard ? null : { ...stroke, x };
}

/** Returns null if the knife can't reach any piece. */
function startStroke(board: Component): Stroke | null {
  const [fish] = board.childrenOf(Component).toSorted((a, b) => b.width - a.width);
  const scales = fish?.children.slice(1).map((scale) => scale.convertPointTo(stage, { x: 0, y: 0 })) ?? [];
  // Giant fish extend beyond the board.
  const reachableScales = scales.filter(
    ({ x, y }) => x > STROKE_START_X && x < STROKE_END_X && y > 0 && y + BLADE_ABOVE_FINGER_PX < stage.height,
  );
  const scale = reachableScales[Math.floor(Math.random() * reachableScales.length)];
  if (!scale) return null;
  const start = { x: STROKE_START_X, y: scale.y + BLADE_ABOVE_FINGER_PX };
  input.down(FINGER, start.x, start.y);
  return { ...start, board };
}
