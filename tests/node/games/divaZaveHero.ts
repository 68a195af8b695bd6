import type { PointData } from 'pixi.js';
import { input, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component } from '#toolkit';
import type { DivaZaveFishRecord } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import { FishItem, WayArrow } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';

const FINGER = 2;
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
  const { m_game, m_gameUI } = gameView();
  const { m_hook, m_fishComp } = m_game;
  const turnTo = ({ x, y }: PointData): number => {
    const turn = Math.atan2(m_hook.x - x, y - m_hook.y) - m_hook.rotation;
    return Math.atan2(Math.sin(turn), Math.cos(turn));
  };
  const hintTurn = m_gameUI.m_hand.x < m_gameUI.width / 2 ? 1 : -1;
  const [usedLine = 0, wholeLine = 0] = m_gameUI.m_diveInfo.m_lineNum.text.split('/').map(Number.parseFloat);
  const arrow = m_game.childrenOf(WayArrow).find(({ visible }) => visible);
  const minValue = arrow || (usedLine * 2 < wholeLine && m_hook.y < HALF_DEPTH_Y) ? NEW_KIND_BONUS : 0;
  const [target] = m_fishComp
    .childrenOf(FishItem)
    .map((fish) => ({ fish, turn: turnTo(fish), distance: Math.hypot(fish.x - m_hook.x, fish.y - m_hook.y) }))
    .filter(
      ({ turn, distance }) =>
        distance < VIEW_DISTANCE_PX && distance > 2 * TURNING_RADIUS_PX * Math.abs(Math.sin(turn)),
    )
    .map((candidate) => ({ ...candidate, value: fishValueOf(candidate.fish, m_game.m_c1.selectedIndex) }))
    .filter(({ value }) => value >= minValue)
    .toSorted((one, other) => other.value - one.value || one.distance - other.distance);
  const arrowTarget = arrow && {
    x: m_hook.x + Math.cos(arrow.rotation),
    y: m_hook.y + Math.sin(arrow.rotation),
  };
  const defaultTurn = arrowTarget ? turnTo(arrowTarget) : minValue ? -m_hook.rotation : 0;
  const wantedTurn = target?.turn ?? defaultTurn;
  const turn = m_gameUI.m_hand.visible ? hintTurn : Math.random() < steeringShare ? wantedTurn : 0;
  holdKey(Math.abs(turn) < MIN_TURN ? null : turn > 0 ? 'left' : 'right');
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

/**
 * The current position of a stroke, and the board on which it started. When a new board appears, the player starts a
 * new stroke.
 */
let stroke: (PointData & { readonly board: Component }) | null = null;

/** Continues a stroke. If there is none, starts one across a random piece that is still on the fish. */
export function drawKnife(board: Component, { knifeSpeed, decisionIntervalMs }: PlayStyle): void {
  holdKey(null);
  if (stroke?.board !== board) {
    const [fish] = board.childrenOf(Component).toSorted((a, b) => b.width - a.width);
    const scales = fish?.children.slice(1).map((scale) => scale.convertPointTo(stage, { x: 0, y: 0 })) ?? [];
    // Giant fish extend beyond the board, so the knife can't reach all of their scales.
    const reachableScales = scales.filter(
      ({ x, y }) =>
        x > STROKE_START_X && x < STROKE_END_X && y > 0 && y + BLADE_ABOVE_FINGER_PX < stage.height,
    );
    const scale = reachableScales[Math.floor(Math.random() * reachableScales.length)];
    if (!scale) return;
    stroke = { x: STROKE_START_X, y: scale.y + BLADE_ABOVE_FINGER_PX, board };
    input.down(FINGER, stroke.x, stroke.y);
  }
  stroke = { ...stroke, x: stroke.x + knifeSpeed * decisionIntervalMs };
  input.move(FINGER, stroke.x, stroke.y);
  if (stroke.x < STROKE_END_X) return;
  input.up(FINGER, stroke.x, stroke.y);
  stroke = null;
}
