import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import type { FoeKind } from './DuVuEnemyScript.ts';
import { DuVuEnemyScript } from './DuVuEnemyScript.ts';

const BOSS: FoeKind = {
  looks: [['DuVu/youhun', 'plain']],
  hp: 2500,
  atk: 65,
  cooldown: 2500,
  worth: 100,
  flinches: false,
};

/** The strongest foe of a map: with it the run ends. */
export class DuVuBossScript extends DuVuEnemyScript {
  constructor(walls: readonly Box[], player: DuVuPlayer) {
    super(walls, player, false, BOSS);
  }

  /** Held by a spell it loses the blow that was due, and waits for the next one. */
  protected override strike(): void {
    this.untilStrikeMs = this.kind.cooldown;
    if (this.isHeld) return;
    super.strike();
    SoundMgr.instance.playSound('DuVu/boss');
  }

  protected override die(): void {
    super.die();
    EventBus.Send(EventNames.MVC_SHOW_RESULT);
  }
}
