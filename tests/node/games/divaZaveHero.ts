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
/** Positions on deck for diving, cutting, and feeding or cleaning, px of the scene. */
const POSTS = { dive: 1320, cut: 1430, guest: 1630 } as const;
/** Close enough to stop for a player who decides only five times a second. */
const NEAR_PX = 20;
/** Smaller turns only make the hook wobble. */
const STRAIGHT = 0.1;
/** Radius of the smallest circle that the hook can sink in, px. */
const TURNING_PX = 95;
/** Start and end of a stroke, and the distance of the blade above the finger, px. */
const [FROM_X, TO_X, BLADE_PX] = [150, 1130, 110];

export interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** Share of decisions in which the player steers the hook. */
  readonly steers: number;
  /** Px per ms. */
  readonly knifeSpeed: number;
  /** Throws all fish away, because treasures are paid at once. */
  readonly wantsTreasures?: boolean;
}

function hold(wanted: keyof typeof KEYS | null): void {
  for (const [name, code] of Object.entries(KEYS)) if (name !== wanted) input.keyUp(code);
  if (wanted) input.keyDown(KEYS[wanted]);
}

const screen = () => WindowMgr.Instance.getOpenWindow(DivaZaveGameWnd)!.view;

/** All kinds by their pictures, because players also tell them apart by these. */
const kinds = new Map<string, DivaZaveFishRecord>();

function kindOf({ m_img }: FishItem): DivaZaveFishRecord {
  if (!kinds.size)
    for (const kind of DivaZaveFishList) kinds.set(UIHelper.getItemURL('GameDivaZave', kind.Img), kind);
  return kinds.get(m_img.icon)!;
}

/** Distance from the hook at which the player notices fish, px. */
const SIGHT = 620;
/** Half of the sea's depth, px of the scene. */
const HALF_DEPTH = 4800;
/** Added to the value of kinds that are not in the collection yet. */
const NEW = 10;

/**
 * Steers to the most valuable fish that the hook can reach, or follows the hint. In the upper half of the sea, or
 * with an arrow to follow, only new kinds count: common fish would fill the storage before better ones are in reach.
 */
export function steerHook({ steers }: PlayStyle): void {
  const { m_game, m_gameUI } = screen();
  const { m_hook, m_fishComp } = m_game;
  const turnTo = ({ x, y }: PointData): number => {
    const turn = Math.atan2(m_hook.x - x, y - m_hook.y) - m_hook.rotation;
    return Math.atan2(Math.sin(turn), Math.cos(turn));
  };
  const wayOut = m_gameUI.m_hand.x < m_gameUI.width / 2 ? 1 : -1;
  const [out = 0, whole = 0] = m_gameUI.m_diveInfo.m_lineNum.text.split('/').map(Number.parseFloat);
  const arrow = m_game.childrenOf(WayArrow).find(({ visible }) => visible);
  const least = arrow || (out * 2 < whole && m_hook.y < HALF_DEPTH) ? NEW : 0;
  const [fish] = m_fishComp
    .childrenOf(FishItem)
    .map((each) => ({ each, turn: turnTo(each), far: Math.hypot(each.x - m_hook.x, each.y - m_hook.y) }))
    .filter(({ turn, far }) => far < SIGHT && far > 2 * TURNING_PX * Math.abs(Math.sin(turn)))
    .map((seen) => ({ ...seen, worth: worthOf(seen.each, m_game.m_c1.selectedIndex) }))
    .filter(({ worth }) => worth >= least)
    .toSorted((one, other) => other.worth - one.worth || one.far - other.far);
  const leads = arrow && {
    x: m_hook.x + Math.cos(arrow.rotation),
    y: m_hook.y + Math.sin(arrow.rotation),
  };
  const ahead = leads ? turnTo(leads) : least ? -m_hook.rotation : 0;
  const wish = fish?.turn ?? ahead;
  const turn = m_gameUI.m_hand.visible ? wayOut : Math.random() < steers ? wish : 0;
  hold(Math.abs(turn) < STRAIGHT ? null : turn > 0 ? 'left' : 'right');
}

function worthOf(fish: FishItem, map: number): number {
  const { Level, xx } = kindOf(fish);
  return GameData.inst.hasFishCollection(map, Level) ? xx : NEW + xx;
}

/** Walks to a position on deck and presses the action key there. */
export function workAt(post: keyof typeof POSTS): void {
  const { m_game, m_gameUI } = screen();
  // Feeding continues while the key is held; other actions need a new press.
  if (m_gameUI.m_post.selectedPage !== 'feed') input.keyUp(KEYS.act);
  const way = POSTS[post] - m_game.m_player.x;
  hold(Math.abs(way) < NEAR_PX ? 'act' : way < 0 ? 'left' : 'right');
}

/**
 * Current position of a stroke, and its board. After a restart the board is a new one, and the old stroke is dropped.
 */
let knife: (PointData & { readonly board: Component }) | null = null;

/** Continues a stroke, or starts one across a random piece that is still on the fish. */
export function drawKnife(board: Component, { knifeSpeed, decisionIntervalMs }: PlayStyle): void {
  hold(null);
  if (knife?.board !== board) {
    const [fish] = board.childrenOf(Component).toSorted((a, b) => b.width - a.width);
    const scales = fish?.children.slice(1).map((scale) => scale.convertPointTo(stage, { x: 0, y: 0 })) ?? [];
    // Giant fish extend beyond the board.
    const near = scales.filter(({ x, y }) => x > FROM_X && x < TO_X && y > 0 && y + BLADE_PX < stage.height);
    const scale = near[Math.floor(Math.random() * near.length)];
    if (!scale) return;
    knife = { x: FROM_X, y: scale.y + BLADE_PX, board };
    input.down(FINGER, knife.x, knife.y);
  }
  knife = { ...knife, x: knife.x + knifeSpeed * decisionIntervalMs };
  input.move(FINGER, knife.x, knife.y);
  if (knife.x < TO_X) return;
  input.up(FINGER, knife.x, knife.y);
  knife = null;
}
