import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CollectionWnd } from '../knife/CollectionWnd.ts';
import { collectionProgressOf, isCollectionComplete } from '../knife/collection.ts';
import type { MapBtn } from '../ui/GameDivaZave.gen.ts';
import { WordWnd } from '../ui/GameDivaZave.gen.ts';

/** The map of the five seas. Each one except the first is unlocked with a video. */
export class DivaZaveMapWindow extends PopUp<WordWnd> {
  constructor() {
    // The window is kept, so that it opens with the sea that was selected last.
    super(WordWnd, { isFullWindow: true, closeDispose: false });
  }

  /** The cards of the seas, by map id. */
  private get seaCards(): readonly MapBtn[] {
    const { m_startBtn0, m_startBtn1, m_startBtn2, m_startBtn3, m_startBtn4 } = this.view.m_word;
    return [m_startBtn0, m_startBtn1, m_startBtn2, m_startBtn3, m_startBtn4];
  }

  protected override onConstruct(): void {
    const { m_word, m_collectBtn, m_backBtn, m_startBtn } = this.view;
    const { m_c1: selectedSea } = m_word;
    selectedSea.onChange(this, this.refreshMaps);
    for (const [mapId, card] of this.seaCards.entries()) {
      card.m_c1.selectedIndex = mapId;
      // Pressing a card also selects its sea. After a failed video, the player can press the card again.
      this.addButton(card, () => this.offerVideoIfLocked(mapId));
    }
    this.addButton(m_collectBtn, () =>
      WindowMgr.Instance.openWindow(CollectionWnd, { mapId: this.selectedMapId }),
    );
    this.setCloseButton(m_backBtn);
    this.addButton(m_startBtn, () => this.dismiss(EventNames.MVC_KILLLFISH_CHANGE_MAP, [this.selectedMapId]));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DivaZave/openWnd');
    this.refreshMaps();
  }

  private get selectedMapId(): number {
    return this.view.m_word.m_c1.selectedIndex;
  }

  private refreshMaps(): void {
    for (const [mapId, card] of this.seaCards.entries()) showSeaOnCard(card, mapId);
    const canSail = GameData.inst.hasUnlockMap(this.selectedMapId);
    this.view.m_startBtn.enabled = canSail;
    this.view.m_startBtn.text = canSail ? '出航' : '点图解锁';
  }

  private offerVideoIfLocked(mapId: number): void {
    if (!GameData.inst.hasUnlockMap(mapId)) watchVideo(this, () => this.unlockSea(mapId));
  }

  private unlockSea(mapId: number): void {
    GameData.inst.unLockMap(mapId);
    SoundMgr.instance.playSound('DivaZave/unlock');
    this.refreshMaps();
  }
}

/** Shows how many kinds the player has caught in a sea, or that a video unlocks it. */
function showSeaOnCard(card: MapBtn, mapId: number): void {
  const isUnlocked = GameData.inst.hasUnlockMap(mapId);
  const { caught, total } = collectionProgressOf(mapId);
  card.m_c2.selectedPage = isUnlocked ? 'open' : 'locked';
  card.m_video.selectedPage = isUnlocked ? 'no' : 'yes';
  card.m_kinds.text = isUnlocked ? `${caught}/${total}` : '';
  card.m_complete.selectedPage = isCollectionComplete(mapId) ? 'yes' : 'no';
}
