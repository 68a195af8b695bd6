import { SoundMgr } from '#core/SoundMgr';

/** The waves at the boat, without end. */
const WAVES = 'DivaZave/seaWave';

/** On deck one hears the waves, below only music. */
export function playSeaMusic(isDiving: boolean): void {
  SoundMgr.instance.ensureMusic(isDiving ? 'DivaZave/diveBgm' : 'DivaZave/bgm');
  silenceWaves();
  if (!isDiving) SoundMgr.instance.playSound(WAVES, 0);
}

/** Before another game begins. */
export function silenceWaves(): void {
  SoundMgr.instance.stopSound(WAVES);
}
