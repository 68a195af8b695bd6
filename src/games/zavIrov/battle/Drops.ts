import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { remove } from '#savedata/lists';
import { Exp } from '../ui/GameZavIrov.gen.ts';
import type { Field } from './Field.ts';

/** Over the enemies. */
const LAYER = 1;

/** The experience that lies about, until the player walks over it. */
export class Drops {
  private readonly m_expComp: Exp[] = [];

  constructor(private readonly field: Field) {}

  add(exp: number, x: number, y: number): void {
    const drop = Exp.createInstance();
    drop.text = `${exp}`;
    drop.zIndex = LAYER;
    this.field.layer.addChild(drop.moveTo(x, y));
    this.m_expComp.push(drop);
  }

  checkPickExp(): void {
    const { x, y, width, height } = this.field.player.boundsInParent();
    for (const drop of [...this.m_expComp]) {
      if (!Utils.pointInRect(drop.x, drop.y, x, y, width, height)) continue;
      remove(this.m_expComp, drop);
      GameData.inst.xPlayerExp += Number(drop.text);
      drop.dispose();
      SoundMgr.instance.playSound('ZavIrov/exp');
      EventBus.Send(EventNames.MVC_ADD_EXP);
    }
  }
}
