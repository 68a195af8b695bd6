import { SoundMgr } from '#core/SoundMgr';

/** The endless sound of waves. */
const WAVES_SOUND = 'DivaZave/seaWave';

/** On deck there is music with waves, under water only music. */
export function playSeaMusic({ isDiving }: { readonly isDiving: boolean }): void {
  SoundMgr.instance.ensureMusic(isDiving ? 'DivaZave/diveBgm' : 'DivaZave/bgm');
  stopWavesSound();
  if (!isDiving) SoundMgr.instance.playSound(WAVES_SOUND, 0);
}

/** Call this before another game starts. */
export function stopWavesSound(): void {
  SoundMgr.instance.stopSound(WAVES_SOUND);
}
