import { soundPlayer, storage } from '#engine';
import { uiSettings } from '#toolkit';

/** What the player has switched on. */
export interface SoundSettings {
  readonly music: boolean;
  readonly sound: boolean;
}

const MUTE_KEY = 'sound.mute';
const SHAKE_KEY = 'sound.shake';

/**
 * Music and effects by their names under the sound folder, as far as the player's two switches let them.
 * The music is remembered and can be resumed.
 */
export class SoundMgr {
  static basePath = 'subpack2/sound/';
  static type = 'ogg';
  private static settings: SoundSettings = { music: true, sound: true };

  static readonly instance = new SoundMgr();

  /** Goes by these switches from now on. The save data gives itself whenever a save begins. */
  static useSettings(switches: SoundSettings): void {
    SoundMgr.settings = switches;
    SoundMgr.instance.updateClickSounds();
  }

  /** The hooks for vibration: no device answers them yet. */
  static vibrateShort(): void {}
  static vibrateLong(): void {}

  private _currentBg = '';
  private isMuted = false;
  private _shakeStatus = false;

  init(soundUrl: string, type: string, clickSound = ''): void {
    console.log('sound init soundUrl', soundUrl);
    console.log('sound init type', type);
    SoundMgr.basePath = soundUrl;
    SoundMgr.type = type;
    if (clickSound) uiSettings.clickSound = urlOf(clickSound);
    this.unmuteAll();
  }

  /** Plays from the beginning; 0 loops without end. Without a name the latest music again. */
  playMusic(name = '', loops = 0): void {
    if (!SoundMgr.settings.music) return;
    soundPlayer.stopMusic();
    if (name) this._currentBg = name;
    if (this._currentBg) soundPlayer.playMusic(urlOf(this._currentBg), loops);
  }

  /** Whether it is the music on now, also while it is muted. */
  isPlaying(name: string): boolean {
    return soundPlayer.music === urlOf(name);
  }

  /** As `playMusic`, but what plays already goes on. */
  ensureMusic(name: string): void {
    if (!this.isPlaying(name)) this.playMusic(name);
  }

  resumeMusic(): void {
    this.playMusic();
  }

  stopMusic(): void {
    soundPlayer.stopMusic();
  }

  /** 0 loops play until the effect is stopped. */
  playSound(name: string, loops = 1): void {
    if (SoundMgr.settings.sound) soundPlayer.playSound(urlOf(name), loops);
  }

  /** Without a name everything falls silent until `unmuteAll`. */
  stopSound(name = ''): void {
    if (name) soundPlayer.stopSound(urlOf(name));
    else soundPlayer.muted = true;
  }

  stopAllSound(): void {
    soundPlayer.stopAllSounds();
    this.updateClickSounds();
  }

  unmuteAll(): void {
    soundPlayer.muted = false;
    this.updateClickSounds();
  }

  /** Whether everything is muted, the music too. */
  get muteStatus(): boolean {
    return this.isMuted;
  }
  set muteStatus(muted: boolean) {
    this.isMuted = muted;
    soundPlayer.muted = muted;
    storage.write(MUTE_KEY, muted ? '1' : '0');
    if (muted) soundPlayer.stopAllSounds();
  }

  /** Whether the device may vibrate. */
  get shakeStatus(): boolean {
    return this._shakeStatus;
  }
  set shakeStatus(shakes: boolean) {
    this._shakeStatus = shakes;
    storage.write(SHAKE_KEY, shakes ? '1' : '0');
  }

  /** Buttons click while the effects are on; the music has a switch of its own. */
  private updateClickSounds(): void {
    uiSettings.playsClickSounds = SoundMgr.settings.sound;
  }
}

function urlOf(name: string): string {
  return `${SoundMgr.basePath}${name}.${SoundMgr.type}`;
}
