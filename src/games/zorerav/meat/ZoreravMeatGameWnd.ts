/*
 * Adds the counting of people to the shared platformer window. A person is registered in
 * initPerson, leaves the shared list as soon as an arm starts towards them, and counts as rescued
 * when MVC_Get_Ren reports that the arm has reached them.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { PlatformerGameWnd } from '../game/PlatformerGameWnd.ts';
import type { ZoreravPlayerScript } from '../game/ZoreravPlayerScript.ts';
import { GameWnd } from '../ui/GameZoreravMeat.gen.ts';
import { MeatChaserScript } from './MeatChaserScript.ts';
import { MeatPlayerScript } from './MeatPlayerScript.ts';
import { meatConfig } from './meatConfig.ts';
import { MeatPauseWnd, MeatResultWnd, MeatSaveWnd, ZoreravToSaveWnd } from './windows.ts';

export class ZoreravMeatGameWnd extends PlatformerGameWnd {
  /** People who are not rescued yet. The player's script removes them from this list. */
  m_rens: DisplayObject[] = [];
  /**
   * Counted separately, because m_rens shrinks with each arm that is sent out.
   */
  private personCount = 0;
  private rescuedCount = 0;

  constructor() {
    super(GameWnd, meatConfig, {
      pause: MeatPauseWnd,
      result: MeatResultWnd,
      offerCheckpoint: MeatSaveWnd,
      goToCheckpoint: ZoreravToSaveWnd,
    });
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Get_Ren, this, this.onGetRen);
  }

  override initGame(): void {
    // Reset before the base method runs, because a later reset would wipe out people registered
    // during it.
    this.m_rens = [];
    this.personCount = 0;
    this.rescuedCount = 0;
    super.initGame();
  }

  private onGetRen(): void {
    this.rescuedCount++;
    this.updateCounter();
  }

  protected override updateCounter(): void {
    this.view.m_gameUI.m_bar.m_tf.text = `${this.rescuedCount}/${this.personCount}`;
  }

  protected override get winMessage(): string | undefined {
    // With 9 of 12 people rescued, 3 are missing and the text names both numbers. With nobody
    // missing, ResultWindow leaves its usual text.
    const missingCount = this.personCount - this.rescuedCount;
    if (missingCount <= 0) return undefined;
    return `救出${this.rescuedCount}人，还有${missingCount}人在等你！`;
  }

  protected initPlayer(child: Component): ZoreravPlayerScript {
    const player = child.addScript(new MeatPlayerScript());
    // Passes the array itself, not a copy, so the script also sees people who are pushed later.
    player.init(child, this.m_rens);
    return player;
  }

  protected override initPerson(child: DisplayObject): void {
    child.addScript(new MeatChaserScript());
    this.m_rens.push(child);
    this.personCount++;
  }
}
