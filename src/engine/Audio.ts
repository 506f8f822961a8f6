import type { AudioClip } from './assets/AudioClip';
import { clock } from './clock';
import { FadingPlay } from './FadingPlay';
import { visibility } from './visibility';

interface PlayOptions {
  /** 0 to 1. */
  volume?: number;
  loop?: boolean;
  onEnd?: () => void;
}

/** Playing sound. */
export interface Play {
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
 * heard before the first tap: until then loops wait, and short sounds pass in silence. So they do while the player
 * looks at another page.
 */
class Audio {
  private readonly _plays = new Map<number, Play>();
  /** Looping sounds, including stopped ones that still fade. */
  private readonly _loops = new Set<FadingPlay>();
  private _lastId = 0;
  private _context: AudioContext | null = null;

  constructor() {
    clock.everyFrame((seconds) => {
      this._passSilence(seconds);
      this._fade(seconds);
    });
    visibility.on('hidden', () => void this._context?.suspend());
    visibility.on('shown', () => void this._context?.resume());
  }

  play(clip: AudioClip, { volume = 1, loop = false, onEnd }: PlayOptions = {}): number {
    const id = ++this._lastId;
    const end = () => {
      this._plays.delete(id);
      onEnd?.();
    };
    const play = this._start(clip, loop ? 0 : volume, loop, end);
    this._plays.set(id, loop ? this._letRise(play, volume) : play);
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
    this._context ??= sound?.context.audioContext ?? null;
    if (sound && (loop || this._context?.state === 'running')) {
      const play = sound.play({ volume, loop, complete: end });
      if (!(play instanceof Promise)) {
        return play;
      }
    }
    return new SilentPlay(loop ? Infinity : duration, end);
  }

  private _letRise(play: Play, volume: number): Play {
    const loop = new FadingPlay(play, volume);
    this._loops.add(loop);
    return loop;
  }

  private _fade(seconds: number): void {
    for (const loop of this._loops) {
      if (!loop.pass(seconds)) {
        this._loops.delete(loop);
      }
    }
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
