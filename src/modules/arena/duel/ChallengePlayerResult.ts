/*
 * Plays one effect as the verdict of a duel: `load` fetches it, `play` then runs one of its
 * actions, and both hand the result itself to their callbacks.
 */
import { ActionEnum } from '@/core/enum/ActionEnum';
import { WrapMode } from '@/engine';
import { EffectItem } from './EffectItem';

const FRAMES_PER_SECOND = 60;

/** The great word over the end of a duel. */
export class ChallengePlayerResult extends EffectItem {
  override onLoad(): void {
    super.onLoad();
    this.defaultAction = ActionEnum.NONE;
  }

  load(path: string, callback: ((result: ChallengePlayerResult) => void) | null = null): void {
    this._effect.load(path, () => callback?.(this));
  }

  play(
    action: ActionEnum,
    wrapMode = WrapMode.Normal,
    ended: ((result: ChallengePlayerResult) => void) | null = null,
  ): void {
    // With NONE nothing plays and `ended` is not called either, so no further step may depend on
    // it.
    if (action !== ActionEnum.NONE) {
      this._effect.sample = FRAMES_PER_SECOND;
      this._effect.play(action, wrapMode, () => ended?.(this));
    }
  }
}
