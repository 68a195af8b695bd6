import { Script } from '#engine';
import type { FoeBar } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { showHead } from './showHead.ts';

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
      showHead(owner.m_head, foe);
    }
    owner.value = foe?.m_hpBar.value ?? 0;
  }
}
