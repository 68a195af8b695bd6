import { SoundMgr } from '#core/SoundMgr';
import type { Hands } from '../shared/BagPanel.ts';
import { BagPanel, showUse } from '../shared/BagPanel.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import type { ClickerStats } from './ClickerStats.ts';
import { mouseOf, pelletOf, pictureOf, rowOf, worthOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** The bag of the one who clicks: mice to choose, and pellets that make clicks worth more. */
export class ClickerBag {
  readonly panel: BagPanel;

  constructor(
    private readonly view: VadidUziraGameWnd,
    private readonly stats: ClickerStats,
    private readonly hands: Hands,
  ) {
    this.panel = new BagPanel(
      view.m_banner.m_list,
      VadidUziraData.inst,
      { pictureOf, worthOf, powerOf: (mouse) => mouseOf(mouse)?.Attack ?? 0 },
      (entry) => this.onChoose(entry),
      () => this.emptyHands(),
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

  private emptyHands(): void {
    showUse(undefined, this.view.m_attack, this.view.m_useBtn);
    this.hands.lift('');
  }

  private onChoose(entry: BagEntry): void {
    const { m_attack, m_useBtn, m_banner } = this.view;
    const picture = pictureOf(entry);
    const row = rowOf(entry);
    const isMouse = entry.type === GoodsType.Weapon;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    (isMouse ? m_attack : m_useBtn).icon = picture;
    showUse(entry, m_attack, m_useBtn);
    this.hands.hold(isMouse ? entry.id : 0);
    this.hands.lift(isMouse ? '' : picture);
    m_banner.m_title.text = `${row?.Name}\n${row?.Info}`;
    m_banner.m_text.play();
  }
}
