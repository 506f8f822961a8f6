import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock } from '@/engine';

/** When each sound began last, and for how many milliseconds that counts as now. */
const begun = new Map<string, number>();
const NOW = 100;

/** Plays a short sound. Several of a kind at the same moment are heard as one. */
export function playAsOne(sound: string): void {
  if (clock.now - (begun.get(sound) ?? -NOW) >= NOW) {
    begun.set(sound, clock.now);
    void AudioMgr.instance.playSfx(sound);
  }
}

/** Plays a sound for a deed that nothing has been heard of within the last seconds. */
export function playIfQuiet(sound: string, seconds: number): void {
  if (AudioMgr.instance.isQuietFor(seconds)) {
    void AudioMgr.instance.playSfx(sound);
  }
}
