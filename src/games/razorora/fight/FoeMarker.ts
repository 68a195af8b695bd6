import { Script, stage } from '#engine';
import type { FoeMark } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { showHead } from './showHead.ts';

/** How far from the edge of the screen the mark stands. */
const INSET = 130;

/** Shows at the edge of the screen where the enemy is, as long as he is out of sight. */
export class FoeMarker extends Script<FoeMark> {
  constructor(private readonly foe: () => AnnoyingActor | null) {
    super();
  }

  override update(): void {
    const { owner } = this;
    const foe = this.foe();
    const x = foe ? foe.owner.middleIn(stage).x : 0;
    const isLeft = x < 0;
    owner.visible = foe !== null && (isLeft || x > stage.width);
    if (!foe || !owner.visible) return;
    owner.m_side.selectedIndex = isLeft ? 1 : 0;
    showHead(owner.m_head, foe);
    owner.x = isLeft ? INSET : stage.width - INSET;
  }
}
