import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Stack } from '#savedata/stacks';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { COINS, gain } from '../goods.ts';
import { DropLabel } from '../ui/GameDarevoriReziv.gen.ts';
import type { UwPlayerScript } from './UwPlayerScript.ts';

/** So much room a drop and its number take. */
const DROP_PX = 64;

/** What beaten monsters have left on the ground of a map, until the player comes for it. */
export class Drops extends Script<Component> {
  lying: DropLabel[] = [];

  constructor(
    private readonly player: UwPlayerScript,
    private readonly ground: number,
    private readonly onTake: (id: number, drop: DisplayObject) => void,
  ) {
    super();
  }

  /** One in a step. */
  override update(): void {
    const here = this.player.hitRect;
    const drop = this.lying.find((drop) => overlap(drop.boundsInParent(), here));
    if (drop) this.take(drop);
  }

  /** On what lies around there of the same, or else beside what lies there. */
  dropReward(x: number, { id, num }: Stack): void {
    const pile = this.lyingAt(x, DROP_PX * 2).find(({ m_c1 }) => m_c1.selectedPage === `${id}`);
    if (pile) {
      pile.text = `${Number(pile.text) + num}`;
      pile.m_t0.play();
      return;
    }
    const drop = this.owner.addChild(DropLabel.createInstance().moveTo(this.freePlace(x), this.ground));
    drop.m_c1.selectedPage = `${id}`;
    drop.text = `${num}`;
    this.lying.push(drop);
  }

  private lyingAt(x: number, within: number): DropLabel[] {
    return this.lying.filter((drop) => Math.abs(drop.x - x) < within);
  }

  /** The first one from there on where nothing lies. */
  private freePlace(x: number): number {
    const [taken] = this.lyingAt(x, DROP_PX);
    return taken ? this.freePlace(taken.x + DROP_PX) : x;
  }

  takeAll(): void {
    for (const drop of this.lying) this.take(drop);
  }

  private take(drop: DropLabel): void {
    const reward = { id: Number(drop.m_c1.selectedPage), num: Number(drop.text) };
    gain(reward);
    this.onTake(reward.id, drop);
    SoundMgr.instance.playSound(reward.id === COINS ? 'DarevoriReziv/coin' : 'DarevoriReziv/pickup');
    this.lying = this.lying.filter((other) => other !== drop);
    drop.dispose();
    EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
  }
}
