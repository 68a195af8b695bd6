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

/** The surface of the water below every level. */
const WATER_Y = 668;
/** Whoever touches the locked door again within this time still reads where the key is. */
const LOCKED_TIP_INTERVAL_MS = 3000;

/** Lets a level answer to what happens in it: to the eye and to the ear. */
export class LevelEffects extends Script<Component> {
  private readonly playersInWater = new Set<DisplayObject>();
  private msUntilNextTip = 0;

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
    this.msUntilNextTip -= ms;
    for (const friend of this.owner.childrenOf(player)) {
      const isInWater = friend.y + friend.height > WATER_Y;
      if (isInWater && !this.playersInWater.has(friend)) this.splash(friend.x + friend.width / 2);
      if (isInWater) this.playersInWater.add(friend);
      else this.playersInWater.delete(friend);
    }
  }

  private onGetKey(): void {
    SoundMgr.instance.playSound('zuriDevo/key');
    for (const each of this.owner.childrenOf(key)) each.m_taken.play();
    for (const each of this.owner.childrenOf(door)) each.m_c1.selectedPage = 'open';
    this.keyCounter.m_pop.play();
  }

  /** Every level has its key on the way to the door. */
  private onLocked(): void {
    if (this.msUntilNextTip > 0) return;
    this.msUntilNextTip = LOCKED_TIP_INTERVAL_MS;
    Tips.showTips('门锁着！钥匙在左边，回去找找');
    this.keyCounter.m_pop.play();
  }

  /** A lamp over the door for each who is through. */
  private onPass(): void {
    SoundMgr.instance.playSound('zuriDevo/door');
    for (const each of this.owner.childrenOf(door)) each.m_c2.selectedIndex++;
  }

  /** Only the latest point has its flag up. */
  private onRevivePoint(x: number): void {
    for (const each of this.owner.childrenOf(revive)) {
      const isLatest = each.x + each.width / 2 === x;
      if (isLatest && each.m_flag.selectedPage === 'down') SoundMgr.instance.playSound('zuriDevo/revive');
      each.m_flag.selectedPage = isLatest ? 'up' : 'down';
    }
  }

  private splash(x: number): void {
    SoundMgr.instance.playSound('zuriDevo/splash');
    playClip(this.owner, 'zuriDevo', 'splash', x, WATER_Y);
  }
}
