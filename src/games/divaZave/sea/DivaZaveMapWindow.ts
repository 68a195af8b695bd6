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
  private get cards(): readonly MapBtn[] {
    const { m_startBtn0, m_startBtn1, m_startBtn2, m_startBtn3, m_startBtn4 } = this.view.m_word;
    return [m_startBtn0, m_startBtn1, m_startBtn2, m_startBtn3, m_startBtn4];
  }

  protected override onConstruct(): void {
    const { m_word, m_collectBtn, m_backBtn, m_startBtn } = this.view;
    for (const [map, card] of this.cards.entries()) {
      card.m_c1.selectedIndex = map;
      // The selected card can be pressed again, because its video may have failed.
      this.addButton(card, () => this.offerUnlock(map));
    }
    m_word.m_c1.onChange(this, this.refreshMaps);
    this.addButton(m_collectBtn, () =>
      WindowMgr.Instance.openWindow(CollectionWnd, { mapId: this.selectedMap }),
    );
    this.setCloseButton(m_backBtn);
    this.addButton(m_startBtn, () => this.dismiss(EventNames.MVC_KILLLFISH_CHANGE_MAP, [this.selectedMap]));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DivaZave/openWnd');
    this.refreshMaps();
  }

  private get selectedMap(): number {
    return this.view.m_word.m_c1.selectedIndex;
  }

  private refreshMaps(): void {
    for (const [map, card] of this.cards.entries()) {
      const isLocked = !GameData.inst.hasUnlockMap(map);
      card.m_c2.selectedIndex = isLocked ? 1 : 0;
      card.m_video.selectedIndex = isLocked ? 1 : 0;
      const { caught, total } = collectionProgressOf(map);
      card.m_kinds.text = isLocked ? '' : `${caught}/${total}`;
      card.m_complete.selectedPage = isCollectionComplete(map) ? 'yes' : 'no';
    }
    const canSail = GameData.inst.hasUnlockMap(this.selectedMap);
    this.view.m_startBtn.enabled = canSail;
    this.view.m_startBtn.text = canSail ? '出航' : '点图解锁';
  }

  private offerUnlock(map: number): void {
    if (!GameData.inst.hasUnlockMap(map)) watchVideo(this, () => this.unlock(map));
  }

  private unlock(map: number): void {
    GameData.inst.unLockMap(map);
    SoundMgr.instance.playSound('DivaZave/unlock');
    this.refreshMaps();
  }
}
