import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleSpeedEnum } from '@/core/enum/BattleEnum';
import { storage } from '@/engine';

const STORED_SPEED = 'battle_speed';

const RATES = {
  [BattleSpeedEnum.SPEED_NORMAL]: {
    SPEED: BattleSpeedEnum.SPEED_NORMAL,
    SOLDIER_SPEED: BattleSpeedEnum.SOLDIER_SPEED_NORMAL,
    BLOOD_SPEED: BattleSpeedEnum.BLOOD_NORMAL,
    SKILL_SHOT_SPEED: BattleSpeedEnum.SHOT_SPEED_NORMAL,
    DELAY_SPEED: BattleSpeedEnum.BLOOD_NORMAL,
  },
  [BattleSpeedEnum.SPEED_FAST]: {
    SPEED: BattleSpeedEnum.SPEED_FAST,
    SOLDIER_SPEED: BattleSpeedEnum.SOLDIER_SPEED_FAST,
    BLOOD_SPEED: BattleSpeedEnum.BLOOD_FAST,
    SKILL_SHOT_SPEED: BattleSpeedEnum.SHOT_SPEED_FAST,
    DELAY_SPEED: BattleSpeedEnum.BLOOD_FAST,
  },
};

/**
 * Settings for the display of battles. A change applies to everything that starts later; running
 * parts keep their values.
 */
class Playback {
  /** Pace of effects. */
  SPEED = BattleSpeedEnum.SPEED_NORMAL;
  /** Pace of soldiers. */
  SOLDIER_SPEED = BattleSpeedEnum.SOLDIER_SPEED_NORMAL;
  /** Factor on the time for which a damage number floats. */
  BLOOD_SPEED = BattleSpeedEnum.BLOOD_NORMAL;
  /** Speed of a skill's shot in pixels a second. */
  SKILL_SHOT_SPEED = BattleSpeedEnum.SHOT_SPEED_NORMAL;
  /** Factor on the pauses between steps. */
  DELAY_SPEED = BattleSpeedEnum.BLOOD_NORMAL;
  /** Whether effects are shown. */
  IS_EFFECT = true;
  /** Frames per second of effects that are played once. */
  readonly SAMPLE = 18;
  /** Frames per second of lasting effects and of those that cover the field. */
  readonly BUFF_SAMPLE = 12;

  get isFast(): boolean {
    return this.SPEED !== BattleSpeedEnum.SPEED_NORMAL;
  }

  /** Takes the speed that the player chose last, also before the page was loaded anew. */
  restoreSpeed(): void {
    const stored = Number(storage.getItem(STORED_SPEED));
    if (stored > 0) {
      this._choose(stored === BattleSpeedEnum.SPEED_NORMAL);
    }
  }

  switchSpeed(): void {
    this._choose(this.isFast);
  }

  private _choose(isNormal: boolean): void {
    const speed = isNormal ? BattleSpeedEnum.SPEED_NORMAL : BattleSpeedEnum.SPEED_FAST;
    storage.setItem(STORED_SPEED, String(speed));
    CommonConfig.BATTLE_SPEED = speed;
    Object.assign(this, RATES[speed]);
  }
}

export const playback = new Playback();
