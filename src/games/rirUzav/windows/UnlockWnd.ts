import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { GameData } from '#savedata/GameData';
import type { Missing } from './VideoUnlock.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type MissingForSkill = Missing &
  (
    | { readonly type: 0; readonly skill: RirUzavSkill }
    | { readonly type: 1; readonly coin: number; readonly skillId: number }
  );

/** A skill, or its next level, for a video. */
export class UnlockWnd extends VideoUnlock<MissingForSkill> {
  protected needs(data: MissingForSkill): readonly number[] {
    return data.type === 0 ? data.skill.Unlock : [];
  }

  protected give(data: MissingForSkill): readonly [string, number] {
    if (data.type === 0) {
      GameData.inst.addRirUzavSkill(data.skill.ID, data.skill.type);
      return [EventNames.MVC_UNLOCK_SKILL, data.skill.ID];
    }
    GameData.inst.rirUzavSkillLevelUp(data.skillId);
    return [EventNames.MVC_SKILL_LEVEL_UP, data.skillId];
  }
}
