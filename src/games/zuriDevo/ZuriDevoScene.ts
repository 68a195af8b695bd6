import { EventBus } from '#core/EventBus';
import type { DisplayObject } from '#engine';
import { Body, PhysicsWorld, Rope } from '#physics';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { LevelCamera } from './LevelCamera.ts';
import { LevelEffects } from './LevelEffects.ts';
import { RopeLine } from './RopeLine.ts';
import type { GameWnd } from './ui/zuriDevo.gen.ts';
import { level1, line, player } from './ui/zuriDevo.gen.ts';
import { ZuriDevoData } from './ZuriDevoData.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';
import { ZuriDevoPlayer } from './ZuriDevoPlayer.ts';
import { LevelOutcome, ZuriDevoResultWnd } from './ZuriDevoResultWnd.ts';

/** Maximum distance between the two players. */
const ROPE_LENGTH_PX = 300;
/** In metres per second squared. For the players, it is ten times as strong. */
const GRAVITY = { x: 0, y: 10 } as const;
/** A player below this height is lost. The level ends when both are. */
const PLAYER_LOST_BELOW_Y = 1000;
/** Parts of a level that players can stand on or touch have one of these words in their names. */
const SOLID_PART_NAMES = /wall|key|door|revive/;
/** Players revive here if they have not touched a revive point. */
const DEFAULT_REVIVE_X = 100;
/** After a revive, the players fall from the sky, one above the other. */
const REVIVE_Y_BY_PLAYER = [150, 0] as const;

/** Controls the levels. A level is won when a player has taken the key and both have gone through the door. */
export class ZuriDevoScene {
  levelComp!: Component;
  player1!: ZuriDevoPlayer;
  player2!: ZuriDevoPlayer;
  revivePointX = DEFAULT_REVIVE_X;
  private _isGetKey = false;

  constructor(private readonly view: GameWnd) {
    EventBus.On(ZuriDevoEvents.MVC_GET_KEY, this, this.onGetKey);
    EventBus.On(ZuriDevoEvents.MVC_PASS, this, this.onPass);
    EventBus.On(ZuriDevoEvents.MVC_REVIVE_POINT, this, this.onRevivePoint);
    EventBus.On(ZuriDevoEvents.MVC_REVIVE, this, this.onRevive);
    EventBus.On(ZuriDevoEvents.MVC_NEXT_LEVEL, this, this.onNextLevel);
    this.loadLevel();
  }

  dispose(): void {
    EventBus.offAllCaller(this);
  }

  /** Whether a player has taken the key of this level. */
  get isGetKey(): boolean {
    return this._isGetKey;
  }
  set isGetKey(isTaken: boolean) {
    this._isGetKey = isTaken;
    const { m_keyNum } = this.view;
    m_keyNum.m_keyText.text = isTaken ? '1/1' : '0/1';
    m_keyNum.m_goal.selectedPage = isTaken ? 'door' : 'key';
  }

  update(): void {
    const { player1, player2 } = this;
    player1.updateMove();
    player2.updateMove();
    const areBothLost = player1.sprite.y > PLAYER_LOST_BELOW_Y && player2.sprite.y > PLAYER_LOST_BELOW_Y;
    // Opening the window again would bring it in front of messages.
    if (areBothLost && !WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)) this.endLevel(LevelOutcome.Lost);
  }

  // ---- The level

  /** Creates the current level. Each one takes place at another hour of the day. */
  private loadLevel(): void {
    this.isGetKey = false;
    this.revivePointX = DEFAULT_REVIVE_X;
    const { currentLevel } = ZuriDevoData.inst;
    this.view.m_level.text = `第${currentLevel}关`;
    this.view.m_backdrop.m_hour.selectedIndex = currentLevel - 1;
    this.levelComp = this.view.m_levelRoot.addChild(createLevel(currentLevel));
    this.addScriptsTo(this.levelComp);
  }

  private addScriptsTo(level: Component): void {
    level.addScript(new PhysicsWorld(GRAVITY));
    for (const child of level.children) this.addPlayerOrBodyTo(child);
    this.connectPlayersWithRope();
    level.addScript(new LevelCamera(this.view, this.player1.sprite, this.player2.sprite));
    level.addScript(new LevelEffects(this.view.m_keyNum));
  }

  /** Each level has two players, named `Player1` and `Player2`. */
  private addPlayerOrBodyTo(child: DisplayObject): void {
    const isPlayer = child instanceof player;
    if (isPlayer && child.name === 'Player1') this.player1 = child.addScript(new ZuriDevoPlayer(1));
    else if (isPlayer) this.player2 = child.addScript(new ZuriDevoPlayer(2));
    else if (SOLID_PART_NAMES.test(child.name)) child.addScript(new Body());
  }

  private connectPlayersWithRope(): void {
    const { player1, player2 } = this;
    player1.sprite.addScript(new Rope(player1.body, player2.body, ROPE_LENGTH_PX));
    const ropePart = this.levelComp.children.find((child) => child instanceof line);
    ropePart?.addScript(new RopeLine(player1, player2, ROPE_LENGTH_PX));
  }

  // ---- Events

  private onGetKey(): void {
    this.isGetKey = true;
    this.player1.isGetKey = true;
    this.player2.isGetKey = true;
  }

  private onPass(): void {
    if (this.player1.isPass && this.player2.isPass) this.endLevel(LevelOutcome.Won);
  }

  private endLevel(result: LevelOutcome): void {
    const hasRevivePoint = this.revivePointX !== DEFAULT_REVIVE_X;
    WindowMgr.Instance.openWindow(ZuriDevoResultWnd, { result, hasRevivePoint });
  }

  private onRevivePoint(x: number): void {
    this.revivePointX = x;
  }

  private onRevive(): void {
    for (const [i, { sprite, body }] of [this.player1, this.player2].entries()) {
      sprite.moveTo(this.revivePointX, REVIVE_Y_BY_PLAYER[i]!);
      body.velocity.x = 0;
      body.velocity.y = 0;
    }
  }

  private onNextLevel(): void {
    this.levelComp.dispose();
    this.loadLevel();
  }
}

/** Creates a level. If there is no level with this number, creates the first one. */
function createLevel(number: number): Component {
  return UIHelper.getComp('zuriDevo', `level${number}`) ?? level1.createInstance();
}
