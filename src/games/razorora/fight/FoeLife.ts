import { Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { FoeBar } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';

/** Shows at the upper edge how much life the enemy has left, and none when there is nobody any more. */
export class FoeLife extends Script<FoeBar> {
  constructor(private readonly foe: () => AnnoyingActor | null) {
    super();
  }

  override update(): void {
    const { owner } = this;
    const foe = this.foe();
    if (foe) {
      owner.max = foe.m_hpBar.max;
      owner.m_head.icon = UIHelper.getItemURL('GameAnnoying', foe.m_roleData.Head);
      owner.m_head.tint = foe.owner.m_figure.m_body.tint;
    }
    owner.value = foe?.m_hpBar.value ?? 0;
  }
}
