import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import type { FightHint, GameUI } from './ui/GameDuVu.gen.ts';

/** Says over the scene what to do next, and points there for a newcomer. */
export class Guide extends Script<FightHint> {
  constructor(private readonly ui: GameUI) {
    super();
  }

  override awake(): void {
    this.ui.m_hand.addScript(new PointingHand(() => null));
  }

  override update(): void {
    this.owner.text = GameData.inst.duvuSkillPoint > 0 ? '有点数没用：去练功场' : '走进山门，上山除妖';
  }
}
