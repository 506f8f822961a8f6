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
/** Largest number of sounds at a time, and milliseconds after which a sound can be repeated. */
const MOST = 3;
const APART = 250;

export type BattleSound = keyof typeof SOUNDS;

interface Play {
  sound: BattleSound;
  begun: number;
  end: number;
  id: Promise<number>;
}

/** Sounds of a battle without its music. */
export class BattleSounds {
  static readonly files = Object.values(SOUNDS).map(([file]) => file);

  private _plays: Play[] = [];
  private _isSilent = false;

  play(sound: BattleSound): void {
    const { now } = clock;
    this._plays = this._plays.filter(({ end }) => end > now);
    const isFresh = this._plays.some((play) => play.sound === sound && now - play.begun < APART);
    if (this._isSilent || isFresh || this._plays.length === MOST) {
      return;
    }
    const [file, seconds] = SOUNDS[sound];
    const id = AudioMgr.instance.playSfx(file);
    this._plays.push({ sound, begun: now, end: now + seconds * 1000, id });
  }

  /** Ends all sounds, also those that are still to be loaded, and lets no other begin. */
  silence(): void {
    this._isSilent = true;
    for (const { id } of this._plays) {
      void id.then((play) => AudioMgr.instance.stopSfxById(play));
    }
    this._plays = [];
  }

  /** A battle begins. */
  begin(): void {
    this.silence();
    this._isSilent = false;
  }
}
