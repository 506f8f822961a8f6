import type { AudioClip } from './assets/AudioClip';
import { clock } from './clock';

interface PlayOptions {
  /** 0 to 1. */
  volume?: number;
  loop?: boolean;
  onEnd?: () => void;
}

/** One sound that is being played. */
interface Play {
  volume: number;
  paused: boolean;
  stop(): void;
}

/** Lasts as long as a sound without being heard. */
class SilentPlay implements Play {
  volume = 0;
  paused = false;

  constructor(
    private _left: number,
    private readonly _onEnd: () => void,
  ) {}

  stop(): void {
    this._left = Infinity;
  }

  pass(seconds: number): void {
    if (!this.paused) {
      this._left -= seconds;
      if (this._left <= 0) {
        this._onEnd();
      }
    }
  }
}

/**
 * Plays sounds. Each play has a number of its own, by which it is changed and stopped. Browsers let nothing be
 * heard before the first tap: until then loops wait, and short sounds pass in silence.
 */
class Audio {
  private readonly _plays = new Map<number, Play>();
  private _lastId = 0;

  constructor() {
    clock.everyFrame((seconds) => this._passSilence(seconds));
  }

  play(clip: AudioClip, { volume = 1, loop = false, onEnd }: PlayOptions = {}): number {
    const id = ++this._lastId;
    const end = () => {
      this._plays.delete(id);
      onEnd?.();
    };
    this._plays.set(id, this._start(clip, volume, loop, end));
    return id;
  }

  stop(id: number): void {
    const play = this._plays.get(id);
    this._plays.delete(id);
    play?.stop();
  }

  stopAll(): void {
    for (const id of [...this._plays.keys()]) {
      this.stop(id);
    }
  }

  pause(id: number): void {
    this._setPaused(this._plays.get(id), true);
  }

  resume(id: number): void {
    this._setPaused(this._plays.get(id), false);
  }

  pauseAll(): void {
    for (const play of this._plays.values()) {
      this._setPaused(play, true);
    }
  }

  resumeAll(): void {
    for (const play of this._plays.values()) {
      this._setPaused(play, false);
    }
  }

  setVolume(id: number, volume: number): void {
    const play = this._plays.get(id);
    if (play) {
      play.volume = volume;
    }
  }

  /** Whether it has neither ended nor been stopped; a paused one counts as playing. */
  isPlaying(id: number): boolean {
    return this._plays.has(id);
  }

  private _start(
    { sound, duration }: AudioClip,
    volume: number,
    loop: boolean,
    end: () => void,
  ): Play {
    const canBeHeard = sound?.context.audioContext.state === 'running';
    if (sound && (loop || canBeHeard)) {
      const play = sound.play({ volume, loop, complete: end });
      if (!(play instanceof Promise)) {
        return play;
      }
    }
    return new SilentPlay(loop ? Infinity : duration, end);
  }

  private _setPaused(play: Play | undefined, paused: boolean): void {
    if (play) {
      play.paused = paused;
    }
  }

  private _passSilence(seconds: number): void {
    for (const play of this._plays.values()) {
      if (play instanceof SilentPlay) {
        play.pass(seconds);
      }
    }
  }
}

export const audio = new Audio();
