import type { Sound } from '@pixi/sound';
import { Asset } from './Asset';

/** Seconds that an unplayable sound counts. */
const FAILED_DURATION = 0.5;

/** A decoded sound. Without one it is silence, which ends as a sound does. */
export class AudioClip extends Asset {
  static override readonly typeName = 'AudioClip';

  constructor(
    name: string,
    readonly sound: Sound | null = null,
  ) {
    super(name);
    this.onDestroy(() => sound?.destroy());
  }

  /** Length in seconds. */
  get duration(): number {
    return this.sound?.duration ?? FAILED_DURATION;
  }
}
