import { Account } from '@/cache/account/Account';
import type { EventPayloads } from '@/cache/EventPayloads';
import { VexaPath } from '@/config/VexaPath';
import { EventEnum } from '@/core/enum/EventEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Animator, Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { playAsyncAni } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { MathUtil } from '@/utils/MathUtil';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { StableStall } from './StableStall';

/** Straw that flies up at the hooves in front, or at those behind. */
const STRAWS = [
  { effect: 'QT164', x: -191, y: -42 },
  { effect: 'QT166', x: -56, y: -20 },
];
/** Seconds between two rushes of a batch. */
const RUSH_INTERVAL = 1;

/** Rushes bring a horse experience at once, for gold: one at a tap, or a batch one after the other. */
export abstract class StableRushes extends StableStall {
  private _rushAni = ref(Animator, 'stall/rushAni');
  private _oneKeyLabel = ref(Label, 'bottomBar/oneKeyInteractBtn/label');

  /** Rushes of the batch that are still to be sent. */
  private _batchRushTime = 0;

  override onLoad(): void {
    super.onLoad();
    this.hideWhenPlayed(this._rushAni);
    this.on(EventEnum.STABLE_SPEEDUP, this._stableSpeedup);
    this.on(EventEnum.STABLE_ONE_KEY_INTERACTABLE, this._startBatch);
    // A lost link has taken the answer for which the batch waits.
    this.on(EventEnum.RELOGIN_SUCCESS, this._endBatch);
  }

  protected abstract _showOneKeyPanel(): void;

  protected _rush(blood: number): void {
    const { lashRushNum } = this._stableCache;
    if (lashRushNum <= 0) {
      warn('horse.onekey.none');
    } else if (Account.get().role.gold < this._stableCache.getCurPaymentVal()) {
      warn('seatrade.nogold');
    } else {
      this._speedUp(blood);
    }
  }

  private _speedUp(blood: number): void {
    this._want(Protocol.C_2_S_HORSE_TRAIN_RUSH, { blood }, Protocol.S_2_C_HORSE_TRAIN_RUSH);
  }

  /** Starts a series of rushes, or ends a running one. */
  protected _onOneKey(): void {
    if (this._batchRushTime > 0) {
      this._endBatch();
    } else {
      this._showOneKeyPanel();
    }
  }

  private _startBatch(count: number): void {
    this._batchRushTime = count;
    this._checkOneKeyRush();
  }

  protected _endBatch(): void {
    this._batchRushTime = 0;
    this._showBatch();
  }

  private readonly _checkOneKeyRush = (): void => {
    const horse = this._horseData;
    if (this._batchRushTime > 0 && horse && !this._isBatchOver()) {
      this._batchRushTime--;
      this._speedUp(horse.blood);
      this._showBatch();
    } else {
      this._endBatch();
    }
  };

  /** Tells the player why his batch ends early, unless he has stopped the training himself. */
  private _isBatchOver(): boolean {
    const isResting = !this._horseData?.isTrain;
    const isOutOfRushes = this._stableCache.lashRushNum <= 0;
    const isOutOfGold = Account.get().role.gold < this._stableCache.getCurPaymentVal();
    const isFull = this._horseData?.isMaxStar ?? true;
    if (isOutOfGold) {
      warn('seatrade.nogold');
    }
    if (isFull) {
      inform('horse.info.text52');
    }
    return isResting || isOutOfRushes || isOutOfGold || isFull;
  }

  /** Whatever the server has done by now, it is asked for and not done again. */
  protected override _onRefused(isCertain: boolean): void {
    super._onRefused(isCertain);
    this._endBatch();
    this._ask();
  }

  private _showBatch(): void {
    const isRunning = this._batchRushTime > 0;
    this._oneKeyLabel.text = getText(isRunning ? 'horse.info.text49' : 'horse.onekey.text00');
  }

  private _stableSpeedup(rush: EventPayloads[EventEnum.STABLE_SPEEDUP]): void {
    const { blood, expAdd, rate } = rush;
    this._expAddVal = expAdd;
    if (blood !== this._horseData?.blood) {
      return;
    }
    if (expAdd > 0) {
      informOf(
        rate > 1
          ? markedText('horse.info.text97', expAdd, rate)
          : markedText('horse.info.text44', expAdd),
      );
      this._showRush();
    }
    this._horseData = this._stableCache.getHorseByBloodId(blood) ?? this._horseData;
    this._updateData();
    this.scheduleOnce(this._checkOneKeyRush, RUSH_INTERVAL);
  }

  private _showRush(): void {
    const { node } = this._rushAni;
    this._living.toss();
    void AudioMgr.instance.playSfx('33-Attack1');
    if (!node.active) {
      const { effect, x, y } = STRAWS[MathUtil.randomRangeInt(0, 1)];
      node.setPosition(x, y);
      playAsyncAni(this._rushAni, VexaPath.HORSE_UI + effect);
    }
  }
}
