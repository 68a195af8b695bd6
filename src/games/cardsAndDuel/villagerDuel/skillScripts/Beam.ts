/*
 * Points the beam along the attack angle, then tests its rotated outline on each step until the
 * base class has counted one hit.
 */
import { Utils } from '#core/Utils';
import { stage } from '#engine';
import { vSkill10 } from '../../ui/Game.gen.ts';
import { VillagerSkillScript } from './VillagerSkillScript.ts';

/** A beam that hits the opponent if it covers the centre of the body. */
export class Beam extends VillagerSkillScript {
  override awake(): void {
    super.awake();
    this.owner.rotation = this.direction;
  }

  protected override isTouchingTarget(): boolean {
    const { owner, target } = this;
    // Without this view's corner markers there is no outline, so nothing is hit.
    if (!(owner instanceof vSkill10)) return false;
    const cornerMarkers = [owner.m_p0, owner.m_p1, owner.m_p2, owner.m_p3];
    // Marker positions are local to the rotated beam; their order must follow its outline.
    const cornersOnStage = cornerMarkers.map(({ position }) => owner.convertPointTo(stage, position));
    return Utils.PointInPoly(target.GlobalPoint(), cornersOnStage);
  }
}
