import { MultiMovieUnit } from '@/core/common/MultiMovieUnit';
import { UIItem } from '@/core/common/UIItem';
import { ease, ref, refs, stopTweens, tween, WrapMode } from '@/engine';
import { anyOf } from '@/utils/anyOf';

const SOURCE_FOLDER = 'anim/module/world_boss/';

/** States of the fight before the demon; each leads to the next one, and the last to the first. */
enum MovieStat {
  MOVIE_STAY = 0,
  MOVIE_RUN = 1,
  MOVIE_SOLDIER_ATK = 2,
  MOVIE_BOSS_ATK = 3,
}
const { MOVIE_STAY, MOVIE_RUN, MOVIE_SOLDIER_ATK, MOVIE_BOSS_ATK } = MovieStat;

/** Seconds: the longest pause, a charge, and the blows of the soldiers. */
const STAY_MAX_TIME = 3;
const RUN_TIME = 0.8;
const ATK_TIME = 1.2;
/** Distance of a charge. */
const MOVE_OFFSET_X = 90;
/** Flight of a unit that is hit: distance, height and seconds. */
const THROW = { back: 60, height: 46, seconds: 0.45 };
const BOSS_CLIPS = ['atk1', 'atk2'] as const;

const SAMPLE = 12;
/** Distance from the middle of a soldier's picture to his feet. */
const FEET = 49;
const { Loop, Normal } = WrapMode;
/** Pictures that are painted facing left, so they are mirrored. */
const CHARGING = { scaleX: -1, y: FEET, sample: SAMPLE };
const STANDING = { y: FEET, sample: 4 };

/** Soldiers charge the demon again and again, and he strikes back. */
export class BossMovie extends UIItem {
  /** Is told each blow of the demon. */
  onBossAttack: ((clip: string) => void) | null = null;

  _chargers = refs(MultiMovieUnit);
  _standers = refs(MultiMovieUnit);

  private _boss = ref(MultiMovieUnit, 'boss/container');

  private readonly _states: Readonly<Record<MovieStat, () => void>> = {
    [MOVIE_STAY]: () => this._playStayStat(),
    [MOVIE_RUN]: () => this._playRunStat(),
    [MOVIE_SOLDIER_ATK]: () => this._playSoldierAtkStat(),
    [MOVIE_BOSS_ATK]: () => this._playBossAtkStat(),
  };
  private _movieStat = MOVIE_STAY;
  private _movieToLoad = 0;
  private _randomSoldierList: MultiMovieUnit[] = [];

  /** Once all clips are there, the first state begins. */
  initMovies(): void {
    // Moving parts are drawn separately from the others.
    this.node.view.enableRenderGroup();
    const { _boss: boss } = this;
    this._movieToLoad = 1 + this._chargers.length;
    const rest = () => this._movieFinshed(boss, 'stand');
    boss.addLoad('atk1', `${SOURCE_FOLDER}boss_atk1`, Normal, rest, { x: -214, sample: SAMPLE });
    boss.addLoad('atk2', `${SOURCE_FOLDER}boss_atk2`, Normal, rest, {
      x: 6,
      y: 39,
      sample: SAMPLE,
    });
    boss.addLoad('stand', `${SOURCE_FOLDER}boss_stand`, Loop, null, { y: -180, sample: 8 });
    boss.startLoad(() => this._onMovieLoaded());
    for (const soldier of this._chargers) {
      const fall = () => this._movieFinshed(soldier, '');
      soldier.addLoad('atk', `${SOURCE_FOLDER}soldier_atk`, Loop, null, CHARGING);
      soldier.addLoad('hit', `${SOURCE_FOLDER}soldier_hit`, Normal, fall, CHARGING);
      soldier.addLoad('run', `${SOURCE_FOLDER}soldier_run`, Loop, null, {
        ...CHARGING,
        speed: 0.7,
      });
      soldier.addLoad('stand', `${SOURCE_FOLDER}soldier_stand`, Loop, null, {
        ...CHARGING,
        sample: STANDING.sample,
      });
      soldier.startLoad(() => this._onMovieLoaded());
    }
    for (const soldier of this._standers) {
      soldier.addLoad('stand', `${SOURCE_FOLDER}soldier_stand`, Loop, null, STANDING);
      soldier.startLoad(() => soldier.play('stand'));
    }
  }

  private _onMovieLoaded(): void {
    this._movieToLoad--;
    if (this._movieToLoad === 0) {
      this._playMovie(this._boss, 'stand');
      this._playMovieStat(MOVIE_STAY);
    }
  }

  // The states

  private _playMovieStat(stat: MovieStat): void {
    if (!this.isValid) {
      return;
    }
    this._movieStat = stat;
    console.log('world boss movie', this._movieStat);
    this._states[stat]();
  }

  private _playAfter(seconds: number, stat: MovieStat): void {
    this.scheduleOnce(() => this._playMovieStat(stat), seconds);
  }

  /** Returns all units to their places. */
  private _playStayStat(): void {
    for (const soldier of this._chargers) {
      const { node } = soldier;
      stopTweens(node);
      node.setPosition(0, 0);
      node.opacity = 255;
      this._playMovie(soldier, 'stand');
    }
    this._playAfter(Math.random() * STAY_MAX_TIME, MOVIE_RUN);
  }

  /** Draws those who charge: one, two or all three. */
  private _resetRandomSoldiers(): void {
    const count = Math.ceil(Math.random() * this._chargers.length);
    this._randomSoldierList = [...this._chargers];
    while (this._randomSoldierList.length > count) {
      const place = Math.floor(Math.random() * this._randomSoldierList.length);
      this._randomSoldierList.splice(place, 1);
    }
  }

  private _playRunStat(): void {
    this._resetRandomSoldiers();
    for (const soldier of this._randomSoldierList) {
      this._playMovie(soldier, 'run');
      tween(soldier.node).to(RUN_TIME, { x: MOVE_OFFSET_X }).start();
    }
    this._playAfter(RUN_TIME, MOVIE_SOLDIER_ATK);
  }

  private _playSoldierAtkStat(): void {
    for (const soldier of this._randomSoldierList) {
      this._playMovie(soldier, 'atk');
    }
    this._playAfter(ATK_TIME, MOVIE_BOSS_ATK);
  }

  private _playBossAtkStat(): void {
    const clip = anyOf(BOSS_CLIPS);
    const seconds = this._getDuration(clip);
    this._playMovie(this._boss, clip);
    this.onBossAttack?.(clip);
    this.scheduleOnce(() => this._playSoldierMovie('hit'), seconds / 2);
    this._playAfter(seconds + 1, MOVIE_STAY);
  }

  // The clips

  private _playMovie(unit: MultiMovieUnit, key: string): void {
    unit.play(key);
  }

  private _getDuration(clip: string): number {
    return this._boss.getUnit(clip)?.duration ?? 0;
  }

  /** Ends a unit's animation; without a key it is hidden until the next one. */
  private _movieFinshed(unit: MultiMovieUnit, key: string): void {
    if (key) {
      this._playMovie(unit, key);
    }
  }

  /** Throws the charging soldiers back. */
  private _playSoldierMovie(key: string): void {
    for (const soldier of this._randomSoldierList) {
      const { node } = soldier;
      this._playMovie(soldier, key);
      const { back, height, seconds } = THROW;
      tween(node)
        .parallel(
          tween(node).by(seconds, { x: -back }),
          tween(node)
            .by(seconds / 2, { y: height }, ease.sineOut)
            .by(seconds / 2, { y: -height }, ease.sineIn),
        )
        .to(0.2, { opacity: 0 })
        .start();
    }
  }
}
