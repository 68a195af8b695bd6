import { SoundMgr } from '#core/SoundMgr';
import type { HeldGoods } from '../shared/BagPanel.ts';
import { BagPanel } from '../shared/BagPanel.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import type { ClickerStats } from './ClickerStats.ts';
import { descriptionOf, mouseRowOf, pelletRowOf, pictureOf, qualityOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The bag in VadidUzira. It contains computer mice as weapons, and pellets that increase the gain per click. */
export class ClickerBag {
  readonly panel: BagPanel;

  constructor(
    { m_banner, m_attack, m_useBtn }: VadidUziraGameWnd,
    private readonly stats: ClickerStats,
    heldGoods: HeldGoods,
  ) {
    this.panel = new BagPanel(
      { banner: m_banner, weaponButton: m_attack, pelletButton: m_useBtn },
      VadidUziraData.inst,
      { pictureOf, qualityOf, descriptionOf, weaponPowerOf: (mouseId) => mouseRowOf(mouseId)?.Attack ?? 0 },
      heldGoods,
    );
  }

  /** The computer mouse that the player has chosen as a weapon, or undefined if something else is chosen. */
  get chosenMouse() {
    const { chosenEntry } = this.panel;
    return chosenEntry?.type === GoodsType.Weapon ? mouseRowOf(chosenEntry.id) : undefined;
  }

  /** The player has pressed the button for using the selected item. Uses one pellet, if pellets are selected. */
  onClickEquipment(): void {
    const { chosenEntry } = this.panel;
    const pellet = chosenEntry?.type === GoodsType.Pellet ? pelletRowOf(chosenEntry.id) : undefined;
    if (!pellet) {
      this.panel.promptForPellet();
      return;
    }
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    this.stats.addSpeed += pellet.Effect;
    VadidUziraData.inst.useProp(pellet.ID, GoodsType.Pellet);
  }
}
