import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { playClip } from '#shell/effects/playClip';
import type { Component } from '#toolkit';
import type { keyNum } from './ui/zuriDevo.gen.ts';
import { door, key, player, revive } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

/** Surface of the water in every level. */
const WATER_SURFACE_Y = 668;
/** The message about the locked door is not repeated within this time. */
const LOCKED_DOOR_TIP_INTERVAL_MS = 3000;

/** Plays the sounds and animations of a level. */
export class LevelEffects extends Script<Component> {
  private readonly playersInWater = new Set<DisplayObject>();
  private msUntilNextLockedDoorTip = 0;

  constructor(private readonly keyCounter: keyNum) {
    super();
  }

  override awake(): void {
    EventBus.On(ZuriDevoEvents.MVC_GET_KEY, this, this.onGetKey);
    EventBus.On(ZuriDevoEvents.MVC_LOCKED, this, this.onLocked);
    EventBus.On(ZuriDevoEvents.MVC_PASS, this, this.onPass);
    EventBus.On(ZuriDevoEvents.MVC_REVIVE_POINT, this, this.onRevivePoint);
  }

  override update(ms: number): void {
    this.msUntilNextLockedDoorTip -= ms;
    for (const playerPart of this.owner.childrenOf(player)) this.splashInWater(playerPart);
  }

  /** The water splashes once when a player falls in. */
  private splashInWater(playerPart: player): void {
    const { x, y, width, height } = playerPart;
    const isInWater = y + height > WATER_SURFACE_Y;
    const wasInWater = this.playersInWater.has(playerPart);
    if (isInWater && !wasInWater) this.splash(x + width / 2);
    if (isInWater) this.playersInWater.add(playerPart);
    else this.playersInWater.delete(playerPart);
  }

  private onGetKey(): void {
    SoundMgr.instance.playSound('zuriDevo/key');
    for (const keyPart of this.owner.childrenOf(key)) keyPart.m_taken.play();
    for (const doorPart of this.owner.childrenOf(door)) doorPart.m_c1.selectedPage = 'open';
    this.keyCounter.m_pop.play();
  }

  /** Tells the players to look for the key on the left, where it is in every level. */
  private onLocked(): void {
    if (this.msUntilNextLockedDoorTip > 0) return;
    this.msUntilNextLockedDoorTip = LOCKED_DOOR_TIP_INTERVAL_MS;
    Tips.showTips('门锁着！钥匙在左边，回去找找');
    this.keyCounter.m_pop.play();
  }

  /** Lights a lamp above the door for each player who has gone through. */
  private onPass(): void {
    SoundMgr.instance.playSound('zuriDevo/door');
    for (const { m_c2: lamps } of this.owner.childrenOf(door)) lamps.selectedIndex++;
  }

  /**
   * Raises the flag of the touched revive point, and lowers all others. The event names the point only by the x of its
   * middle.
   */
  private onRevivePoint(touchedX: number): void {
    for (const { x, width, m_flag } of this.owner.childrenOf(revive)) {
      const isTouched = x + width / 2 === touchedX;
      const isRaisedNow = isTouched && m_flag.selectedPage === 'down';
      if (isRaisedNow) SoundMgr.instance.playSound('zuriDevo/revive');
      m_flag.selectedPage = isTouched ? 'up' : 'down';
    }
  }

  private splash(x: number): void {
    SoundMgr.instance.playSound('zuriDevo/splash');
    playClip(this.owner, 'zuriDevo', 'splash', x, WATER_SURFACE_Y);
  }
}
