import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { Script } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { walk } from '#shell/map/walk';
import { zIndexAt } from '#shell/map/zIndexAt';
import type { Npc } from '../../ui/GameRivivuZivo.gen.ts';
import { Heading } from './Heading.ts';
import { personPicture } from './personPicture.ts';

/** A harmless bystander who wanders around the school. */
export class RivivuZivoNpc extends Script<Npc> {
  private readonly heading = new Heading();

  constructor(private readonly m_wallRect: readonly Rectangle[]) {
    super();
  }

  override awake(): void {
    const { m_tx, m_wpType, m_hairdo, m_yc, m_skin, m_hair, m_extra } = this.owner;
    m_tx.selectedIndex = Utils.MakeRandomInt(m_tx.pages.length);
    // Page 0 shows empty hands, so it is never chosen.
    m_wpType.selectedIndex = Utils.MakeRandomInt(m_wpType.pages.length, 1);
    m_hairdo.selectedIndex = Utils.MakeRandomInt(m_hairdo.pages.length);
    m_yc.selectedIndex = Utils.MakeRandomInt(m_yc.pages.length);
    this.owner.addScript(new WalkAnimation([m_skin, m_hair, m_extra], personPicture));
  }

  override update(ms: number): void {
    if (this.heading.canTurnAfter(ms)) {
      this.heading.wander();
      this.owner.scaleX = Math.sign(this.heading.step.x) || 1;
    }
    const { x, y } = this.heading.step;
    walk(this.owner, x, y, this.m_wallRect, pointBoxAt(this.owner));
    this.owner.zIndex = zIndexAt(this.owner.drawnY);
  }
}
