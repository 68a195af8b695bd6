import { SoundMgr } from '#core/SoundMgr';

/** The waves at the boat, without end. */
const WAVES_SOUND = 'DivaZave/seaWave';

/** On deck one hears the waves, below only music. */
export function playSeaMusic(isDiving: boolean): void {
  SoundMgr.instance.ensureMusic(isDiving ? 'DivaZave/diveBgm' : 'DivaZave/bgm');
  stopWavesSound();
  if (!isDiving) SoundMgr.instance.playSound(WAVES_SOUND, 0);
}

/** Before another game begins. */
export function stopWavesSound(): void {
  SoundMgr.instance.stopSound(WAVES_SOUND);
}
