import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { input, runStep, stage } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import type { Component } from '#toolkit';
import figures from '../../../src/games/zovaraZuz/content/figures.ts';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
import type {
  EatingPlayer,
  map1,
  player,
  ShopItem,
  VadidUziraGameWnd,
  ZovaraZuzGame,
} from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { enemy, WayArrow } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { VadidUziraGameWnd as ClickerWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import { EatingShopWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingShopWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzGame as EaterWnd } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';

export const eater = { name: 'ZovaraZuz', type: EaterWnd, store: ZovaraZuzData.inst };
export const clicker = { name: 'VadidUzira', type: ClickerWnd, store: VadidUziraData.inst };

const FINGER = 1;
/** Time between two decisions of a simulated player. */
export const DECISION_INTERVAL_MS = 100;
const [ATTACK_KEY, JUMP_KEY] = [74, 75];
const ATTACK_RANGE_PX = 200;

/** How a simulated player behaves. */
export interface PlayStyle {
  /** Delay before the player presses what the hand shows. */
  readonly reactionMs: number;
  /** How long the player holds a button that repeats its action. They only tap other buttons. */
  readonly holdMs: number;
  /** Share of possible attacks that the player makes. */
  readonly actShare: number;
  /** If a beast is closer than this, the player runs away from it. */
  readonly fleeDistancePx?: number;
}

export const steady: PlayStyle = { reactionMs: 300, holdMs: 2000, actShare: 1 };

/** Starts a game with a simulated player. */
export function startGameAs({ name, type }: typeof eater | typeof clicker, style: PlayStyle): HintFollower {
  startGame(name, content, figures);
  return new HintFollower(WindowMgr.Instance.getOpenWindow<EaterWnd | ClickerWnd>(type)!.view, style);
}

export const steer = (angle: number, isHeld = true) =>
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, isHeld ? 1 : 0, isHeld]);

/** Plays either game by following the hand and the arrow. */
class HintFollower {
  private idleMs = 0;
  private msUntilRelease = 0;
  private touch = { id: FINGER, x: 0, y: 0 };

  constructor(
    readonly view: ZovaraZuzGame | VadidUziraGameWnd,
    private readonly style: PlayStyle,
  ) {}

  /** Makes one decision. */
  act(): void {
    for (const key of [ATTACK_KEY, JUMP_KEY]) input.keyUp(key);
    this.moveOrFight();
    this.pressOrRelease();
  }

  /** Holds a button for its time, then waits for the reaction time before pressing the next one. */
  private pressOrRelease(): void {
    this.msUntilRelease -= DECISION_INTERVAL_MS;
    this.idleMs += DECISION_INTERVAL_MS;
    if (this.msUntilRelease > 0) return;
    if (input.isPointerDown(FINGER)) {
      input.up(FINGER, this.touch.x, this.touch.y);
      this.idleMs = 0;
    } else if (this.idleMs >= this.style.reactionMs && !buySword()) this.pressHint();
  }

  /** Fights a beast, or walks where the arrow points. */
  private moveOrFight(): void {
    const { map, player, beasts } = sceneOf(this.view);
    const [beast] = beasts;
    const [arrow] = map.childrenOf(WayArrow);
    const canJump = map === this.view.m_Scene;
    if (beast) this.fight(beast, player);
    else if (arrow?.visible) {
      steer(arrow.rotation);
      if (canJump) input.keyDown(JUMP_KEY);
    } else steer(0, false);
  }

  /** Turns towards the beast and attacks, or runs away if it is too close. */
  private fight(beast: enemy, player: EatingPlayer | player): void {
    const { fleeDistancePx = 0, actShare } = this.style;
    const [playerMiddle, beastMiddle] = [middleOf(player), middleOf(beast)];
    const distance = Math.hypot(beastMiddle.x - playerMiddle.x, beastMiddle.y - playerMiddle.y);
    if (distance < fleeDistancePx) {
      steer(Math.atan2(playerMiddle.y - beastMiddle.y, playerMiddle.x - beastMiddle.x));
      return;
    }
    steer(beastMiddle.x > playerMiddle.x ? 0 : Math.PI);
    runStep();
    steer(0, false);
    if (distance < ATTACK_RANGE_PX && Math.random() < actShare) input.keyDown(ATTACK_KEY);
  }

  private pressHint(): void {
    const { m_hand } = this.view;
    this.touch = { id: FINGER, ...m_hand.convertPointTo(stage, { x: m_hand.width / 2, y: m_hand.height }) };
    if (!m_hand.visible || this.touch.x < 0 || this.touch.x > stage.width) return;
    input.down(FINGER, this.touch.x, this.touch.y);
    this.msUntilRelease = this.isGrowthButton ? this.style.holdMs : DECISION_INTERVAL_MS;
  }

  /** Whether the touched button repeats while it is held. */
  private get isGrowthButton(): boolean {
    const { view, touch } = this;
    return (
      'm_clickHp' in view &&
      [view.m_clickAttack, view.m_clickHp].some((button) => input.isTouchOn(button, touch))
    );
  }
}

interface SceneParts {
  readonly map: Component;
  readonly player: EatingPlayer | player;
  readonly beasts: readonly enemy[];
}

export function sceneOf(view: ZovaraZuzGame | VadidUziraGameWnd): SceneParts {
  const { m_Scene } = view;
  if ('m_player' in m_Scene)
    return { map: m_Scene, player: m_Scene.m_player, beasts: m_Scene.m_enemyScene.childrenOf(enemy) };
  const map = m_Scene.children[0] as map1;
  return { map, player: map.m_player, beasts: map.m_Box.childrenOf(enemy) };
}

/** If the shop is open, buys the best sword that the player can afford. */
function buySword(): boolean {
  const shop = WindowMgr.Instance.getOpenWindow(EatingShopWnd);
  if (!shop) return false;
  const { m_listweapon: swordList } = shop.view;
  const swords = TableMgr.inst.weaponEating.getArr();
  const bestIndex = swords.findLastIndex(({ coinCount: price }) => price <= ZovaraZuzData.inst.coin);
  swordList.scrollTo(bestIndex);
  const { m_btn: buyButton } = swordList.rowAt(bestIndex) as ShopItem;
  tapAt(buyButton.middleIn(stage));
  shop.close();
  return true;
}
