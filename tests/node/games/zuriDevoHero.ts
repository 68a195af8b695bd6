import { driver, input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { clickFirstAvailable, liftFinger, press } from '#tests/harness/fingers';
import { Component } from '#toolkit';
import { ZuriDevoGameWnd } from '../../../src/games/zuriDevo/ZuriDevoGameWnd.ts';

/** How a simulated player controls both characters. */
export interface PlayStyle {
  /** How long the simulated player presses an arrow. */
  readonly holdMs: number;
  /** Share of decisions in which the player jumps although nothing is in the way. */
  readonly needlessJumpShare: number;
  readonly usesTouch?: boolean;
}

export const steady: PlayStyle = { holdMs: 250, needlessJumpShare: 0 };

const JUMP_PRESS_MS = 100;
const RISE_DELAY_MS = 50;
const LANDING_DELAY_MS = 200;
/** If a character moves less than this after a key press, something is in the way. */
const MIN_PROGRESS_PX = 10;
/** If both characters are this far to the right of the key, they have missed it. */
const MISSED_KEY_DISTANCE_PX = 100;

/** The key and the button for each movement of a character. */
const red = { name: 'Player1', left: [65, 'left1'], right: [68, 'right1'], jump: [87, 'jump1'] } as const;
export const blue = {
  name: 'Player2',
  left: [37, 'left2'],
  right: [39, 'right2'],
  jump: [38, 'jump2'],
} as const;
type Character = typeof red | typeof blue;
type Direction = 'left' | 'right';
type Control = Character[Direction | 'jump'];

const opposite = { left: 'right', right: 'left' } as const;

const game = () => WindowMgr.Instance.getOpenWindow(ZuriDevoGameWnd)!.view;
export const xOf = ({ name }: { readonly name: string }) =>
  game().m_levelRoot.childrenOf(Component)[0]!.getChild(name)!.x;

/** Returns the direction to the door, or back to the key if the characters have missed it. */
function directionToGoal(): Direction {
  const isKeyMissing = game().m_keyNum.m_goal.selectedPage === 'key';
  const hasMissedKey = Math.min(xOf(red), xOf(blue)) > xOf({ name: 'key' }) + MISSED_KEY_DISTANCE_PX;
  return isKeyMissing && hasMissedKey ? 'left' : 'right';
}

/** A simulated player who leads both characters through the levels. */
export class Hero {
  constructor(private readonly style: PlayStyle) {}

  /** Makes one move, or starts the next level. After a defeat, starts the same level again. */
  actOnce(): void {
    if (!clickFirstAvailable('nextBtn')) this.move(directionToGoal());
  }

  private move(direction: Direction): void {
    const { holdMs, needlessJumpShare } = this.style;
    const isRedInFront = direction === 'right' ? xOf(red) >= xOf(blue) : xOf(red) <= xOf(blue);
    const [behind, front] = isRedInFront ? [blue, red] : [red, blue];
    if (Math.random() < 0.15) this.pullUp(front, behind, direction);
    const character = Math.random() < 0.6 ? behind : front;
    const xBefore = xOf(character);
    this.hold(character[direction], holdMs);
    const isBlocked = Math.abs(xOf(character) - xBefore) < MIN_PROGRESS_PX;
    if (isBlocked || Math.random() < needlessJumpShare) this.jumpAndMove(character, direction);
    // If the rope is taut, the character in front has to come back.
    if (isBlocked && Math.random() < 0.2) this.jumpAndMove(front, opposite[direction]);
  }

  /** Follows the hint at the cliff: the character in front keeps walking, while the other one jumps. */
  private pullUp(front: Character, behind: Character, direction: Direction): void {
    this.press(front[direction]);
    for (let i = 0; i < 4; i++) this.jumpAndMove(behind, direction);
    this.release(front[direction]);
  }

  private jumpAndMove(character: Character, direction: Direction): void {
    this.hold(character.jump, JUMP_PRESS_MS);
    runFor(RISE_DELAY_MS);
    this.hold(character[direction], this.style.holdMs);
    runFor(LANDING_DELAY_MS);
  }

  private hold(control: Control, ms: number): void {
    this.press(control);
    runFor(ms);
    this.release(control);
  }

  private press([key, button]: Control): void {
    const path = `ZuriDevoGameWnd/${button}`;
    if (!this.style.usesTouch) input.keyDown(key);
    // When a level ends, the result covers the buttons. Each button is held by its own finger.
    else if (driver.find(path)?.canBePressed) press(path, key);
  }

  private release([key]: Control): void {
    if (this.style.usesTouch) liftFinger(key);
    else input.keyUp(key);
  }
}
