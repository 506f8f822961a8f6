import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock } from '@/engine';

/** The sounds of a battle, and how many seconds each lasts. */
const SOUNDS = {
  blow: ['45-Blow', 0.4],
  volley: ['46-Volley', 0.6],
  hooves: ['47-Hooves', 0.9],
  drum: ['48-Skill_drum', 1],
  victory: ['49-Victory', 2],
  defeat: ['50-Defeat', 2.7],
} as const;
/** More at a time would only be noise. */
const MOST = 3;

export type BattleSound = keyof typeof SOUNDS;

/** What is heard of a battle, beside its music. */
export class BattleSounds {
  static readonly files = Object.values(SOUNDS).map(([file]) => file);

  /** The plays under way, by when they end. */
  private readonly _plays = new Map<number, Promise<number>>();
  private _isSilent = false;

  play(sound: BattleSound): void {
    for (const end of this._plays.keys()) {
      if (end <= clock.now) {
        this._plays.delete(end);
      }
    }
    const [file, seconds] = SOUNDS[sound];
    const end = clock.now + seconds * 1000;
    if (!this._isSilent && this._plays.size < MOST && !this._plays.has(end)) {
      this._plays.set(end, AudioMgr.instance.playSfx(file));
    }
  }

  /** Ends all sounds, also those that are still to be loaded, and lets no other begin. */
  silence(): void {
    this._isSilent = true;
    for (const play of this._plays.values()) {
      void play.then((id) => AudioMgr.instance.stopSfxById(id));
    }
    this._plays.clear();
  }

  /** A battle begins. */
  begin(): void {
    this.silence();
    this._isSilent = false;
  }
}
