import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { GameData } from '#savedata/GameData';
import type { Change } from './VideoUnlock.ts';
import { VideoUnlock } from './VideoUnlock.ts';

type NewSkill = { readonly skill: RirUzavSkill };
type OwnedSkill = { readonly skillId: number };

/** A skill, or its next level, for a video. */
export class UnlockWnd extends VideoUnlock<NewSkill, OwnedSkill> {
  protected needs({ skill }: NewSkill): readonly number[] {
    return skill.Unlock;
  }

  protected unlock({ skill }: NewSkill): Change {
    GameData.inst.addRirUzavSkill(skill.ID, skill.type);
    return [EventNames.MVC_UNLOCK_SKILL, skill.ID];
  }

  protected raise({ skillId }: OwnedSkill): Change {
    GameData.inst.rirUzavSkillLevelUp(skillId);
    return [EventNames.MVC_SKILL_LEVEL_UP, skillId];
  }
}
