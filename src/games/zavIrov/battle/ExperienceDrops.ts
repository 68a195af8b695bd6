import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { clamp, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { MAP_EDGE_MARGIN_PX } from '../constants.ts';
import { Exp } from '../ui/GameZavIrov.gen.ts';
import { GROUND_EFFECT_Z_INDEX } from '../zIndexes.ts';
import type { Battlefield } from './Battlefield.ts';

const SLIDE_INTO_REACH_DURATION_MS = 400;

/** The experience that dead enemies leave on the ground. The player collects it by walking over it. */
export class ExperienceDrops {
  private readonly m_expComp: Exp[] = [];

  constructor(private readonly battlefield: Battlefield) {}

  /** Adds experience at the position of a dead enemy. If the player can't get there, it slides into reach. */
  dropExp(exp: number, x: number, y: number): void {
    const drop = Exp.createInstance();
    drop.text = `${exp}`;
    drop.zIndex = GROUND_EFFECT_Z_INDEX;
    this.battlefield.layer.addChild(drop.moveTo(x, y));
    this.m_expComp.push(drop);
    this.slideIntoReach(drop);
  }

  private slideIntoReach(drop: Exp): void {
    const { layer, player } = this.battlefield;
    const x = clamp(drop.x, MAP_EDGE_MARGIN_PX.side, layer.width - MAP_EDGE_MARGIN_PX.side);
    const y = clamp(drop.y, MAP_EDGE_MARGIN_PX.top - player.height / 2, layer.height);
    const isInReach = x === drop.x && y === drop.y;
    if (!isInReach) Tween.to(drop, { x, y }, SLIDE_INTO_REACH_DURATION_MS);
  }

  /** Collects the experience that the player touches. Call this in every step. */
  checkPickExp(): void {
    const { x, y, width, height } = this.battlefield.player.boundsInParent();
    for (const drop of [...this.m_expComp]) {
      const isTouched = Utils.pointInRect(drop.x, drop.y, x, y, width, height);
      if (isTouched) this.collectDrop(drop);
    }
  }

  private collectDrop(drop: Exp): void {
    remove(this.m_expComp, drop);
    GameData.inst.xPlayerExp += Number(drop.text);
    drop.dispose();
    SoundMgr.instance.playSound('ZavIrov/exp');
    EventBus.Send(EventNames.MVC_ADD_EXP);
  }
}
