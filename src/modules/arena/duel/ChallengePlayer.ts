import { ActionEnum } from '@/core/enum/ActionEnum';
import { ease, Label, type Point, ref, stopTweens, tween, WrapMode, withCommas } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import type { ChallengePlayBattle } from './ChallengePlayBattle';
import { DuelFigure } from './DuelFigure';
import { EffectItem } from './EffectItem';
import { figureOf } from './figureOf';

const BLOWS = 'effect/battle/challenge/challenge';
const RUN_TIME = 0.6;
const RUN_TAG = 999;

/** Duelist: his body, the trail of his weapon, and his lost health. */
export class ChallengePlayer extends EffectItem {
  /** Whether he has stopped fighting. */
  stopped = false;

  private _figure = ref(DuelFigure, 'ground/figure');
  private _general = ref(StandingGeneral, 'ground/figure');
  private _blood = ref(Label, 'blood');

  get isOffense(): boolean {
    return this.node.name === 'left';
  }

  /** Frames per second. */
  set sample(frames: number) {
    this._effect.sample = frames;
  }

  override onLoad(): void {
    super.onLoad();
    this.defaultAction = ActionEnum.IDLE;
    this._blood.node.active = false;
  }

  override onDestroy(): void {
    this._effect.destroy();
  }

  override init({ br }: ChallengePlayBattle): void {
    const generalId = (this.isOffense ? br?.offense : br?.defence)?.generalId ?? 0;
    // Unseen he still takes part: the duel waits for the ends of his moves.
    this.node.opacity = generalId === 0 ? 0 : 255;
    this._general.show(figureOf(generalId));
  }

  /** Calls back as well when there are no pictures of blows: the duel goes on without them. */
  load(callback: (player: ChallengePlayer) => void): void {
    this._effect.load(BLOWS, () => {
      this.play(ActionEnum.IDLE, WrapMode.Loop);
      callback(this);
    });
  }

  /** @param callback only for the one who attacks: a duel begins once */
  run({ x, y }: Point, callback: () => void): void {
    tween(this.node)
      .to(RUN_TIME, { x, y })
      .call(() => {
        this.play(ActionEnum.IDLE, WrapMode.Loop);
        if (!this.stopped && this.isOffense) {
          callback();
        }
      })
      .tag(RUN_TAG)
      .start();
  }

  stopRun(): void {
    stopTweens(this.node, RUN_TAG);
  }

  /** Plays an action, which ends at once if it has no pictures. */
  play(action: ActionEnum, wrapMode = WrapMode.Normal, ended: (() => void) | null = null): void {
    if (action === ActionEnum.NONE) {
      ended?.();
      return;
    }
    this._figure.act(action);
    this._effect.play(action, wrapMode, ended);
  }

  /** Shows how much blood a blow has cost him. */
  hurt(amount: number): void {
    const { node } = this._blood;
    this._blood.text = `-${withCommas(amount)}`;
    stopTweens(node);
    Object.assign(node, { x: 0, y: 0, opacity: 255, active: true });
    tween(node)
      .to(0.3, { x: -50, y: 5 }, ease.sineOutIn)
      .to(0.5, { x: -50, y: 80, opacity: 0 }, ease.sineOutIn)
      .call(() => Object.assign(node, { x: 0, y: 0, active: false }))
      .start();
  }

  /** Lets him fall at the end of an action. */
  die(action: ActionEnum): void {
    this.defaultAction = action === ActionEnum.DIE2 ? ActionEnum.DIE2_IDLE : ActionEnum.DIE1_IDLE;
  }
}
