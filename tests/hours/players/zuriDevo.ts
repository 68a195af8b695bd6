import { input } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoGameWnd } from '../../../src/games/zuriDevo/ZuriDevoGameWnd.ts';
import { ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';
import { Diary } from '../Diary.ts';

/** How a simulated player controls both characters. */
interface PlayStyle {
  /** How long the simulated player presses an arrow. */
  readonly holdMs: number;
  /** How long the simulated player waits after each press. */
  readonly reactionMs: number;
  /** Share of decisions in which the player jumps although nothing is in the way. */
  readonly needlessJumpShare: number;
}

export const steady: PlayStyle = { holdMs: 250, reactionMs: 100, needlessJumpShare: 0 };
export const clumsy: PlayStyle = { holdMs: 100, reactionMs: 200, needlessJumpShare: 0 };
export const hasty: PlayStyle = { holdMs: 400, reactionMs: 0, needlessJumpShare: 1 };

const MAX_MINUTES = 15;
const ALL_LEVELS_WON = 'all';
const JUMP_PRESS_MS = 100;
const RISE_DELAY_MS = 50;
const LANDING_DELAY_MS = 200;
/** If a character moves less than this after a key press, something is in the way. */
const MIN_PROGRESS_PX = 10;

const red = { componentName: 'Player1', left: 65, right: 68, jump: 87 } as const;
const blue = { componentName: 'Player2', left: 37, right: 39, jump: 38 } as const;
type Controls = typeof red | typeof blue;

function xOf({ componentName }: Controls): number {
  const { m_levelRoot } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
  return m_levelRoot.childrenOf(Component)[0]!.getChild(componentName)!.x;
}

/** Plays all levels. Repeats a level until it is won. */
export class Player {
  private readonly diary = new Diary();

  constructor(private readonly style: PlayStyle) {}

  play(): Diary {
    while (this.diary.minutes < MAX_MINUTES && this.roundResult !== ALL_LEVELS_WON) this.actOnce();
    process.stdout.write(`${this.diary}\n\n`);
    return this.diary;
  }

  actOnce(): void {
    if (this.roundResult) click('ZuriDevoResultWnd/nextBtn');
    else this.makeNextMove();
  }

  private get roundResult(): string {
    const view = WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.view;
    if (view?.m_goesOn.selectedPage === 'fromFirst') return ALL_LEVELS_WON;
    return view?.m_result.selectedPage ?? '';
  }

  private makeNextMove(): void {
    const { style } = this;
    const [behind, front] = xOf(red) < xOf(blue) ? [red, blue] : [blue, red];
    if (Math.random() < 0.15) this.pullUp(front, behind);
    const player = Math.random() < 0.6 ? behind : front;
    const xBefore = xOf(player);
    this.press(player.right, style.holdMs);
    const isBlocked = xOf(player) - xBefore < MIN_PROGRESS_PX;
    if (isBlocked || Math.random() < style.needlessJumpShare) this.jumpAndMove(player);
    // If the rope is taut, the character in front has to come back.
    if (isBlocked && Math.random() < 0.2) this.jumpAndMove(front, 'left');
    this.wait(style.reactionMs);
  }

  /** Follows the hint at the cliff: the character in front keeps walking, while the other one jumps. */
  private pullUp(front: Controls, behind: Controls): void {
    input.keyDown(front.right);
    for (let i = 0; i < 4; i++) this.jumpAndMove(behind);
    input.keyUp(front.right);
  }

  private jumpAndMove({ jump, ...arrows }: Controls, direction: 'left' | 'right' = 'right'): void {
    this.press(jump, JUMP_PRESS_MS);
    this.wait(RISE_DELAY_MS);
    this.press(arrows[direction], this.style.holdMs);
    this.wait(LANDING_DELAY_MS);
  }

  private press(key: number, ms: number): void {
    input.keyDown(key);
    this.wait(ms);
    input.keyUp(key);
  }

  private wait(ms: number): void {
    this.diary.runAndRecord(
      ms,
      [`level ${ZuriDevoData.inst.currentLevel}`, this.roundResult].filter(Boolean),
    );
  }
}

/** Returns how many minutes the simulated player needs to win all levels. */
export function minutesToWinAll(style: PlayStyle): number {
  ZuriDevoData.inst.clearGameData();
  startGame('ZuriDevo', content, figures);
  return new Player(style).play().minutesTo(ALL_LEVELS_WON);
}
