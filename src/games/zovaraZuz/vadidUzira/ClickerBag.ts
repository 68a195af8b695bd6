import { SoundMgr } from '#core/SoundMgr';
import type { Hands } from '../shared/BagPanel.ts';
import { BagPanel } from '../shared/BagPanel.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import type { ClickerStats } from './ClickerStats.ts';
import { aboutOf, mouseOf, pelletOf, pictureOf, worthOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The bag of the one who clicks: mice to choose, and pellets that make clicks worth more. */
export class ClickerBag {
  readonly panel: BagPanel;

  constructor(
    { m_banner, m_attack, m_useBtn }: VadidUziraGameWnd,
    private readonly stats: ClickerStats,
    hands: Hands,
  ) {
    this.panel = new BagPanel(
      { banner: m_banner, weapon: m_attack, pellet: m_useBtn },
      VadidUziraData.inst,
      { pictureOf, worthOf, aboutOf, powerOf: (mouse) => mouseOf(mouse)?.Attack ?? 0 },
      hands,
    );
  }

  /** The chosen mouse, if it is one. */
  get mouse() {
    const { chosen } = this.panel;
    return chosen?.type === GoodsType.Weapon ? mouseOf(chosen.id) : undefined;
  }

  /** Uses one of the chosen pellets. */
  onClickEquipment(): void {
    const { chosen } = this.panel;
    const pellet = chosen?.type === GoodsType.Pellet ? pelletOf(chosen.id) : undefined;
    if (!pellet) {
      this.panel.askForPellet();
      return;
    }
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    this.stats.addSpeed += pellet.Effect;
    VadidUziraData.inst.useProp(pellet.ID, GoodsType.Pellet);
  }
}
