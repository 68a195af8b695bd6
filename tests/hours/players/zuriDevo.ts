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

/** Who plays both friends. */
interface PlayStyle {
  /** So long he presses an arrow, and so long he then looks. */
  readonly holdsMs: number;
  readonly looksMs: number;
  /** How often he jumps although nothing is in the way. */
  readonly hops: number;
}

export const steady: PlayStyle = { holdsMs: 250, looksMs: 100, hops: 0 };
export const clumsy: PlayStyle = { holdsMs: 100, looksMs: 200, hops: 0 };
export const sly: PlayStyle = { holdsMs: 400, looksMs: 0, hops: 1 };

const MOST_MINUTES = 15;
const ALL_WON = 'all';
const JUMP_MS = 100;
const RISE_MS = 50;
const LAND_MS = 200;
/** Who comes less far has something in his way. */
const BLOCKED_BELOW_PX = 10;

const red = { part: 'Player1', left: 65, right: 68, jump: 87 } as const;
const blue = { part: 'Player2', left: 37, right: 39, jump: 38 } as const;
type Friend = typeof red | typeof blue;

function placeOf({ part }: Friend): number {
  const { m_levelRoot } = WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
  return m_levelRoot.childrenOf(Component)[0]!.getChild(part)!.x;
}

/** Plays all levels, each again until it is won. */
export class Player {
  private readonly diary = new Diary();

  constructor(private readonly style: PlayStyle) {}

  play(): Diary {
    while (this.diary.minutes < MOST_MINUTES && this.ending !== ALL_WON) this.actOnce();
    process.stdout.write(`${this.diary}\n\n`);
    return this.diary;
  }

  actOnce(): void {
    if (this.ending) click('ZuriDevoResultWnd/nextBtn');
    else this.goOn();
  }

  private get ending(): string {
    const view = WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.view;
    if (view?.m_goesOn.selectedPage === 'fromFirst') return ALL_WON;
    return view?.m_result.selectedPage ?? '';
  }

  private goOn(): void {
    const { style } = this;
    const [behind, front] = placeOf(red) < placeOf(blue) ? [red, blue] : [blue, red];
    if (Math.random() < 0.15) this.pullUp(front, behind);
    const friend = Math.random() < 0.6 ? behind : front;
    const before = placeOf(friend);
    this.press(friend.right, style.holdsMs);
    const isBlocked = placeOf(friend) - before < BLOCKED_BELOW_PX;
    if (isBlocked || Math.random() < style.hops) this.hop(friend);
    // The rope may be taut: then the other one has to come back.
    if (isBlocked && Math.random() < 0.2) this.hop(front, 'left');
    this.wait(style.looksMs);
  }

  /** As the picture at the cliff shows it: the one in front walks on while the other jumps. */
  private pullUp(front: Friend, behind: Friend): void {
    input.keyDown(front.right);
    for (let i = 0; i < 4; i++) this.hop(behind);
    input.keyUp(front.right);
  }

  private hop({ jump, ...arrows }: Friend, way: 'left' | 'right' = 'right'): void {
    this.press(jump, JUMP_MS);
    this.wait(RISE_MS);
    this.press(arrows[way], this.style.holdsMs);
    this.wait(LAND_MS);
  }

  private press(key: number, ms: number): void {
    input.keyDown(key);
    this.wait(ms);
    input.keyUp(key);
  }

  private wait(ms: number): void {
    this.diary.runAndRecord(ms, [`level ${ZuriDevoData.inst.currentLevel}`, this.ending].filter(Boolean));
  }
}

/** The minutes that somebody takes for all levels. */
export function minutesOf(style: PlayStyle): number {
  ZuriDevoData.inst.clearGameData();
  startGame('ZuriDevo', content, figures);
  return new Player(style).play().minutesTo(ALL_WON);
}
