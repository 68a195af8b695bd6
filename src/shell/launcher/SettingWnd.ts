import { SoundMgr } from '#core/SoundMgr';
import { soundPlayer } from '#engine';
import { GameData } from '#savedata/GameData';
import type { checkBtn } from '../ui/Setting.gen.ts';
import { settingComp } from '../ui/Setting.gen.ts';
import { PopUp } from '../window/PopUp.ts';
import { shellTracks } from './music.ts';

/** Pages of a switch. */
const [OFF_PAGE, ON_PAGE] = [0, 1];

/** Turns music and sound effects on or off. Changes take effect and are saved at once. */
export class SettingWnd extends PopUp<settingComp> {
  constructor() {
    super(settingComp, { clickModelClose: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_music, m_soundBtn, m_closeArea } = this.view;
    this.addButton(m_music, () => this.switchMusic(toggle(m_music)));
    this.addButton(m_soundBtn, () => this.switchSound(toggle(m_soundBtn)));
    m_closeArea.listen('pointerDown', this, this.close);
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_music.m_switch.selectedIndex = GameData.inst.music ? ON_PAGE : OFF_PAGE;
    this.view.m_soundBtn.m_switch.selectedIndex = GameData.inst.sound ? ON_PAGE : OFF_PAGE;
  }

  private switchMusic(isOn: boolean): void {
    GameData.inst.music = isOn;
    if (isOn) SoundMgr.instance.playMusic(shellTracks.launcher);
    else SoundMgr.instance.stopMusic();
  }

  private switchSound(isOn: boolean): void {
    GameData.inst.sound = isOn;
    if (!isOn) {
      SoundMgr.instance.stopAllSound();
      return;
    }
    // Undoes everything that could still silence the sounds.
    soundPlayer.effectVolume = 1;
    SoundMgr.instance.unmuteAll();
  }
}

/** Toggles a switch and returns whether it is on now. */
function toggle({ m_switch }: checkBtn): boolean {
  m_switch.selectedIndex = m_switch.selectedIndex === ON_PAGE ? OFF_PAGE : ON_PAGE;
  return m_switch.selectedIndex === ON_PAGE;
}
