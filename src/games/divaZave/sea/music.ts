import { SoundMgr } from '#core/SoundMgr';
import { soundPlayer } from '#engine';

/** The waves at the boat, without end. */
const WAVES = 'DivaZave/seaWave';

/** On deck one hears the waves, below only music. What plays already goes on. */
export function playSeaMusic(isDiving: boolean): void {
  const track = isDiving ? 'DivaZave/diveBgm' : 'DivaZave/bgm';
  if (!soundPlayer.music?.includes(track)) SoundMgr.instance.playMusic(track);
  silenceWaves();
  if (!isDiving) SoundMgr.instance.playSound(WAVES, 0);
}

/** Before another game begins. */
export function silenceWaves(): void {
  SoundMgr.instance.stopSound(WAVES);
}
