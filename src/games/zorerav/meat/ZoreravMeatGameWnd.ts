import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { PlatformerGameWnd } from '../game/PlatformerGameWnd.ts';
import type { ZoreravPlayerScript } from '../game/ZoreravPlayerScript.ts';
import { GameWnd } from '../ui/GameZoreravMeat.gen.ts';
import { MeatChaserScript } from './MeatChaserScript.ts';
import { MeatPlayerScript } from './MeatPlayerScript.ts';
import { meat } from './meat.ts';
import { MeatPauseWnd, MeatResultWnd, MeatSaveWnd, ZoreravToSaveWnd } from './windows.ts';

export class ZoreravMeatGameWnd extends PlatformerGameWnd {
  /** Who waits for an arm. The player takes them out of this very list. */
  m_rens: DisplayObject[] = [];
  private people = 0;
  private fetched = 0;

  constructor() {
    super(GameWnd, meat, {
      pause: MeatPauseWnd,
      result: MeatResultWnd,
      save: MeatSaveWnd,
      go: ZoreravToSaveWnd,
    });
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Get_Ren, this, this.onGetRen);
  }

  override initGame(): void {
    this.m_rens = [];
    this.people = 0;
    this.fetched = 0;
    super.initGame();
  }

  private onGetRen(): void {
    this.fetched++;
    this.showBar();
  }

  protected override showBar(): void {
    this.view.m_gameUI.m_bar.m_tf.text = `${this.fetched}/${this.people}`;
  }

  protected override get feat(): string | undefined {
    const left = this.people - this.fetched;
    return left > 0 ? `救出${this.fetched}人，还有${left}人在等你！` : undefined;
  }

  protected initPlayer(child: Component): ZoreravPlayerScript {
    const player = child.addScript(new MeatPlayerScript());
    player.init(child, this.m_rens);
    return player;
  }

  protected override initRen(child: DisplayObject): void {
    child.addScript(new MeatChaserScript());
    this.m_rens.push(child);
    this.people++;
  }
}
