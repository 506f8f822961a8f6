import { Account } from '@/cache/account/Account';
import { Listening } from '@/core/common/Listening';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_TRAIN_EFFECT } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import { AdjustNum } from '@/utils/AdjustNum';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import type { ChildProjectItem } from './ChildProjectItem';
import type { Training } from './Training';

const VIP_LEVEL = 9;

/**
 * Automatic training for a number of lessons: always with the god's help, and only in lessons of
 * the best grade. Meanwhile only the button that ends it can be tapped.
 */
export class AutoTraining extends Listening {
  private _cover = ref(Node, 'cover');
  private _oneKey = ref(Label, 'btnAutoTrain/label');
  private _left = ref(Node, 'btnAutoTrain/left');
  private _count = ref(Label, 'btnAutoTrain/left/count');

  private _training!: Training;
  private _lessons: readonly ChildProjectItem[] = [];
  private _autoTrainNum = 0;
  private _isRunning = false;
  /** Whether an answer is awaited. */
  private _isWaiting = false;

  override onLoad(): void {
    this.on(EventEnum.RELOGIN_SUCCESS, this.giveUp);
    this._show();
  }

  begin(training: Training, lessons: readonly ChildProjectItem[]): void {
    this._training = training;
    this._lessons = lessons;
  }

  onAutoTrain(): void {
    if (this._isRunning) {
      this.stopAutoTrain();
    } else if (Account.get().role.vipLevel < VIP_LEVEL) {
      warn('vip.error.text1', VIP_LEVEL);
    } else {
      const left = CommonConfig.CHILD_TRAIN_RANK1 - this._training.child.trainProgress;
      const start = (count: number) => this.isValid && this.startAutoTrain(count);
      AdjustNum.ShowNew(left, start, () => getText('wifeandson.onekeytrainCon'));
    }
  }

  startAutoTrain(count: number): void {
    if (count > 0) {
      this._autoTrainNum = count;
      this._isRunning = true;
      this._show();
      this.goOn();
    }
  }

  stopAutoTrain(): void {
    this._autoTrainNum = 0;
    this._isRunning = false;
    this.pause();
    this._show();
  }

  /** Ends the training after a lost answer. */
  giveUp(): void {
    this._isWaiting = false;
    this.stopAutoTrain();
  }

  /** Takes the next lesson once the offer is there. */
  goOn(): void {
    if (this._isRunning) {
      this.pause();
      this.scheduleOnce(this._tryAutoTrain);
    }
  }

  /** Waits until the player has seen the result, and the offer has been replaced. */
  pause(): void {
    this.unschedule(this._tryAutoTrain);
  }

  private _show(): void {
    this._cover.active = this._isRunning;
    this._left.active = this._isRunning;
    this._count.text = this._autoTrainNum;
    this._oneKey.text = getText(this._isRunning ? 'wifeandson.awaken.text44' : '3519');
  }

  private readonly _tryAutoTrain = (): void => {
    if (this._isWaiting) {
      return;
    }
    if (this._autoTrainNum <= 0) {
      this.stopAutoTrain();
      return;
    }
    const { _training: training } = this;
    const best = this._lessons.find(({ effect }) => effect === CHILD_TRAIN_EFFECT.HIGH);
    const canPay = best
      ? Account.get().role.gold >= training.trainCostTotal(true)
      : training.canRefresh;
    if (!canPay) {
      warn('error.train.error3');
      this.stopAutoTrain();
      return;
    }
    if (!training.isGod) {
      training.godReq(true);
    }
    this._isWaiting = true;
    if (best) {
      this._train(best);
    } else {
      // The offer may have come a frame earlier.
      training.refreshProjectReq(() => {
        this._onAnswer();
        this.goOn();
      });
    }
  };

  private _train(lesson: ChildProjectItem): void {
    lesson.choose();
    this._autoTrainNum--;
    this._show();
    this._training.trainProjectReq(this._lessons.indexOf(lesson), this._onAnswer);
  }

  private readonly _onAnswer = (): void => {
    this._isWaiting = false;
  };
}
