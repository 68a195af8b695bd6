import { Utils } from '#core/Utils';
import { stage } from '#engine';
import { vSkill10 } from '../../ui/Game.gen.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

/** A beam that hits the opponent if it covers the centre of the body. */
export class Beam extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    this.owner.rotation = this.angle;
  }

  protected override isTouchingTarget(): boolean {
    const { owner, target } = this;
    if (!(owner instanceof vSkill10)) return false;
    const corners = [owner.m_p0, owner.m_p1, owner.m_p2, owner.m_p3];
    return Utils.PointInPoly(
      target.GlobalPoint(),
      corners.map((corner) => owner.convertPointTo(stage, corner.position)),
    );
  }
}
