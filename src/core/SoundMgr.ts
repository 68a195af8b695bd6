import { soundPlayer, storage } from '#engine';
import { uiSettings } from '#toolkit';

/** Whether the player has music and sound effects turned on. */
export interface SoundSettings {
  readonly music: boolean;
  readonly sound: boolean;
}

const MUTE_KEY = 'sound.mute';
const SHAKE_KEY = 'sound.shake';

/**
 * Plays music and sound effects by their file names in the sound folder, unless the player has turned them off. The
 * latest music is remembered, so it can be resumed.
 */
export class SoundMgr {
  static basePath = 'subpack2/sound/';
  /** File extension of all sounds. */
  static type = 'ogg';
  private static settings: SoundSettings = { music: true, sound: true };

  static readonly instance = new SoundMgr();

  /** Sets the object with the player's settings. Later changes in this object also take effect. */
  static useSettings(settings: SoundSettings): void {
    SoundMgr.settings = settings;
    SoundMgr.instance.updateClickSounds();
  }

  /** Vibration is not implemented yet. */
  static vibrateShort(): void {}
  static vibrateLong(): void {}

  private _currentBg = '';
  private isMuted = false;
  private _shakeStatus = false;

  /** Sets the folder and the file extension (`type`) of all sounds, and the name of the click sound for buttons. */
  init(basePath: string, type: string, clickSound = ''): void {
    // The console shows where the sounds are loaded from.
    console.log('sound init soundUrl', basePath);
    console.log('sound init type', type);
    SoundMgr.basePath = basePath;
    SoundMgr.type = type;
    if (clickSound) uiSettings.clickSound = urlOf(clickSound);
    // An earlier `stopSound()` may have muted everything.
    this.unmuteAll();
  }

  /** Plays music from its beginning; 0 loops repeat forever. Without a name, plays the latest music again. */
  playMusic(name = '', loops = 0): void {
    if (!SoundMgr.settings.music) return;
    soundPlayer.stopMusic();
    if (name) this._currentBg = name;
    if (this._currentBg) soundPlayer.playMusic(urlOf(this._currentBg), loops);
  }

  /** Whether this is the current music, even if it is muted. */
  isPlaying(name: string): boolean {
    return soundPlayer.music === urlOf(name);
  }

  /** Plays music like `playMusic`, but doesn't restart it if it is already playing. */
  ensureMusic(name: string): void {
    if (!this.isPlaying(name)) this.playMusic(name);
  }

  resumeMusic(): void {
    this.playMusic();
  }

  stopMusic(): void {
    soundPlayer.stopMusic();
  }

  /** Plays a sound effect; 0 loops repeat it until it is stopped. */
  playSound(name: string, loops = 1): void {
    if (SoundMgr.settings.sound) soundPlayer.playSound(urlOf(name), loops);
  }

  /** Stops a sound effect. Without a name, mutes everything until `unmuteAll`. */
  stopSound(name = ''): void {
    if (name) soundPlayer.stopSound(urlOf(name));
    else soundPlayer.muted = true;
  }

  stopAllSound(): void {
    soundPlayer.stopAllEffects();
    this.updateClickSounds();
  }

  unmuteAll(): void {
    soundPlayer.muted = false;
    this.updateClickSounds();
  }

  /** Whether everything is muted, including the music. */
  get muteStatus(): boolean {
    return this.isMuted;
  }
  set muteStatus(muted: boolean) {
    this.isMuted = muted;
    soundPlayer.muted = muted;
    storage.write(MUTE_KEY, muted ? '1' : '0');
    if (muted) soundPlayer.stopAllEffects();
  }

  /** Whether vibration is turned on. */
  get shakeStatus(): boolean {
    return this._shakeStatus;
  }
  set shakeStatus(shakes: boolean) {
    this._shakeStatus = shakes;
    storage.write(SHAKE_KEY, shakes ? '1' : '0');
  }

  /** Buttons make click sounds only if sound effects are turned on. */
  private updateClickSounds(): void {
    uiSettings.playsClickSounds = SoundMgr.settings.sound;
  }
}

function urlOf(name: string): string {
  return `${SoundMgr.basePath}${name}.${SoundMgr.type}`;
}
