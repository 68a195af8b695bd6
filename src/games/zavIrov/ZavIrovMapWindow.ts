/*
 * Runs the map on which the player walks to a door and enters the battle behind it. A door's
 * position in `doors` is its battle number everywhere: for the recommendation, for the test of
 * where the player stands and for the `level` given to the battle window. Nothing stores the
 * reached door; it is worked out anew from the player's position whenever it is needed.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { PointingHand } from '#shell/effects/PointingHand';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZavIrovGameWindow } from './battle/ZavIrovGameWindow.ts';
import { recommendedBattleNumber } from './constants.ts';
import { DestinationArrow } from './DestinationArrow.ts';
import { isStandingIn } from './isStandingIn.ts';
import type { PlayerXX } from './ui/GameZavIrov.gen.ts';
import { MapXXWnd } from './ui/GameZavIrov.gen.ts';
import { addPlayerTo } from './ZavIrovPlayerScript.ts';

/** A map with three doors, each of which leads to a battle. */
export class ZavIrovMapWindow extends GameScreen<MapXXWnd> {
  private player!: PlayerXX;
  /**
   * Read once per window, so the arrow's goal stays the same while this map is open.
   */
  private readonly recommendedBattle = recommendedBattleNumber(GameData.inst.xPlayerLevel);

  constructor() {
    super(MapXXWnd, { closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_map, m_gameUI } = this.view;
    const { m_ctrl: joystick, m_homeBtn, m_handBtn: enterBtn } = m_gameUI;
    joystick.addScript(new SteeringJoystick());
    this.addButton(m_homeBtn, () => this.goHome());
    this.addButton(enterBtn, () => this.enterDoor());
    enterBtn.addScript(new ButtonKey('E'));
    enterBtn.text = '进入';
    // The player must exist before the next call, which puts the arrow on the player's map.
    this.player = addPlayerTo(m_map, m_gameUI);
    this.showRecommendedBattle();
  }

  protected override update(): void {
    const { m_map, m_gameUI } = this.view;
    scrollMapTo(m_map, this.player, MAP_MARGINS);
    // Battle 0 is a valid door, so the test is for -1 and not for a falsy number.
    const isAtDoor = this.reachedBattleNumber >= 0;
    m_gameUI.m_handBtn.visible = isAtDoor;
    m_gameUI.m_hint.text = this.isAtRecommendedDoor ? '就是这里，点“进入”' : '跟着箭头，去适合你的地方';
  }

  /** Points an arrow at the hardest battle that suits the player's level, because it has the best rewards. */
  private showRecommendedBattle(): void {
    const { m_pointer: hand, m_handBtn: enterBtn } = this.view.m_gameUI;
    const recommendedDoor = this.doors[this.recommendedBattle];
    // A number without a door gives `undefined`, and then no arrow is added. No home area is
    // passed, so the arrow keeps its normal look.
    if (recommendedDoor) DestinationArrow.addTo(this.player, () => recommendedDoor);
    // The hand gets a target only at the recommended door. At the other doors the button is
    // visible, but the hand isn't directed to it.
    hand.addScript(new PointingHand(() => (this.isAtRecommendedDoor ? enterBtn : null)));
  }

  private get isAtRecommendedDoor(): boolean {
    return this.reachedBattleNumber === this.recommendedBattle;
  }

  /** The doors to the battles, in the order of their numbers. */
  private get doors(): readonly DisplayObject[] {
    const { m_door0, m_door1, m_door2 } = this.view.m_map;
    return [m_door0, m_door1, m_door2];
  }

  /** The number of the battle behind the door at the player's position, or -1. */
  private get reachedBattleNumber(): number {
    // If the player stands in two doors at once, the lower number wins.
    return this.doors.findIndex((door) => isStandingIn(this.player, door));
  }

  private goHome(): void {
    EventBus.Send(EventNames.MVC_GO_HOME);
    this.close();
  }

  private enterDoor(): void {
    // Read before `close()`, because the getter needs the doors of the view, and this window is
    // set to be disposed when it closes.
    const battleNumber = this.reachedBattleNumber;
    // Away from the doors nothing happens, and the map stays open.
    if (battleNumber < 0) return;
    this.close();
    WindowMgr.Instance.openWindow(ZavIrovGameWindow, { level: battleNumber });
  }
}
