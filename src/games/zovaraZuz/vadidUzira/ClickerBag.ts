import { SoundMgr } from '#core/SoundMgr';
import { BagPanel } from '../shared/BagPanel.ts';
import type { BasePlayerScript } from '../shared/BasePlayerScript.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import type { ClickerStats } from './ClickerStats.ts';
import { descriptionOf, mouseWeaponRowOf, pelletRowOf, pictureUrlOf, qualityPageOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The bag in VadidUzira. It contains computer mice as weapons, and pellets that increase the gain per click. */
export class ClickerBag {
  readonly bagPanel: BagPanel;

  constructor(
    { m_banner, m_attack, m_useBtn }: VadidUziraGameWnd,
    private readonly playerStats: ClickerStats,
    getPlayer: () => BasePlayerScript,
  ) {
    this.bagPanel = new BagPanel(
      { banner: m_banner, weaponButton: m_attack, pelletButton: m_useBtn },
      VadidUziraData.inst,
      {
        pictureUrlOf,
        qualityPageOf,
        descriptionOf,
        weaponPowerOf: (mouseId) => mouseWeaponRowOf(mouseId)?.Attack ?? 0,
      },
      getPlayer,
    );
  }

  /** The computer mouse that the player has chosen as a weapon, or undefined if something else is chosen. */
  get chosenMouseWeapon() {
    const chosenWeapon = this.bagPanel.chosenEntryOfType(GoodsType.Weapon);
    return chosenWeapon && mouseWeaponRowOf(chosenWeapon.id);
  }

  /** Uses one of the chosen pellets, which increases the gain per click. */
  onClickEquipment(): void {
    const chosenPellet = this.bagPanel.chosenEntryOfType(GoodsType.Pellet);
    const pelletRow = chosenPellet && pelletRowOf(chosenPellet.id);
    if (!pelletRow) {
      this.bagPanel.promptForPellet();
      return;
    }
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    this.playerStats.addSpeed += pelletRow.Effect;
    VadidUziraData.inst.useProp(pelletRow.ID, GoodsType.Pellet);
  }
}
