/*
 * Puts experience on the battle layer and hands it over when the player's bounds cover it. The
 * label of a drop is also its store: the amount is written there as text and read back as a number
 * on pickup.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { clamp, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { MARGIN } from '../constants.ts';
import { LEFT_BEHIND } from '../layers.ts';
import { Exp } from '../ui/GameZavIrov.gen.ts';
import type { Field } from './Field.ts';

const SLIDE_MS = 400;

/** The experience that lies about, until the player walks over it. */
export class Drops {
  private readonly m_expComp: Exp[] = [];

  constructor(private readonly field: Field) {}

  /** Where somebody fell; at an edge it slides to where the player can go. */
  add(exp: number, x: number, y: number): void {
    const { layer, player } = this.field;
    const drop = Exp.createInstance();
    drop.text = `${exp}`;
    drop.zIndex = LEFT_BEHIND;
    layer.addChild(drop.moveTo(x, y));
    this.m_expComp.push(drop);
    // The upper limit is half a player's height above the margin, because the body reaches up from
    // the player's position.
    const inReach = {
      x: clamp(x, MARGIN.side, layer.width - MARGIN.side),
      y: clamp(y, MARGIN.top - player.height / 2, layer.height),
    };
    if (inReach.x !== x || inReach.y !== y) Tween.to(drop, inReach, SLIDE_MS);
  }

  checkPickExp(): void {
    const { x, y, width, height } = this.field.player.boundsInParent();
    // Goes through a copy, since picking up removes drops from the list.
    for (const drop of [...this.m_expComp]) {
      if (!Utils.pointInRect(drop.x, drop.y, x, y, width, height)) continue;
      remove(this.m_expComp, drop);
      // Must come before the event, whose listener in the player script reads the new total.
      GameData.inst.xPlayerExp += Number(drop.text);
      drop.dispose();
      SoundMgr.instance.playSound('ZavIrov/exp');
      EventBus.Send(EventNames.MVC_ADD_EXP);
    }
  }
}
