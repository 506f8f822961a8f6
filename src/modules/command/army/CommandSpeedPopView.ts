/*
 * Lets the player choose how many speed cards to spend on one force, shows the time that would
 * then be left, and sends the request. `init` takes the force and offers as many cards as are both
 * needed and owned; the buttons change that count through `_choose`, which also restarts the
 * countdown. No cards are taken off here: `_sureClickEvent` asks the server, and the view closes
 * when the answer for either kind of waiting comes or the force has nothing left to wait for.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { UIView } from '@/core/common/UIView';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CARD_COST_TIME, MATERIAL_SPEED_IDENT } from '@/rules/eliteForces';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { refusedByForces } from './forceWishes';

/** Makes a force hurry that is in training or settles in: each card saves eight hours. */
export class CommandSpeedPopView extends UIView {
  private _lb = ref(Label, 'container/lbSp/lb');
  private _countLb = ref(Label, 'container/countLb');
  private _timeLb = ref(Label, 'container/timeLb');

  private _itemData: CommandSoldierData | null = null;
  private _count = 0;
  private readonly _countDown = new CountDown(
    this,
    (left) => this._showTime(left),
    () => this._showTime(0),
  );

  get itemData(): CommandSoldierData | null {
    return this._itemData;
  }

  override init(force: CommandSoldierData): void {
    this._itemData = force;
    this._showOwned();
    this._choose(Math.min(this._needed, this._owned));
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, this.disposeSelf);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD, this.disposeSelf);
    this.on(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, this._closeWhenDone);
    this.on(EventEnum.MATERIAL_UPDATE, this._showOwned);
  }

  // Number of cards

  private get _owned(): number {
    return Account.get().role.material.getMaterialCountByMaterialId(MATERIAL_SPEED_IDENT);
  }

  private _showOwned(): void {
    this._countLb.text = `${getText('dialog.attStone.text2')} ${withCommas(this._owned)}`;
  }

  /** Number of cards for the whole remaining time. */
  private get _needed(): number {
    // `upgradeCD` is the end of the waiting in server seconds, so this is what remains. Twenty
    // hours are 72000 seconds, and at 28800 to a card that makes 2.5, rounded up to 3 cards. An
    // end in the past gives 0.
    const left = Math.trunc((this._itemData?.upgradeCD ?? 0) - KeepAlive.instance.serverUTCTime);
    return Math.max(0, Math.ceil(left / CARD_COST_TIME));
  }

  private _choose(count: number): void {
    this._count = count;
    this._lb.text = count;
    const end = this._itemData?.upgradeCD ?? 0;
    // The countdown runs towards the end as it would be after spending. When the cards save more
    // than the time left, that moment has already passed, `run` returns false, and the zero must
    // be written here.
    if (!this._countDown.run(end - count * CARD_COST_TIME)) {
      this._showTime(0);
    }
  }

  private _showTime(left: number): void {
    this._timeLb.text = `${getText('train.timeleft')} ${DateTimeUtil.downTime(left)}`;
  }

  _addClickEvent(): void {
    // `_needed` is read anew, so the count can also shrink here when the time has run on since the
    // last tap.
    this._choose(Math.min(this._needed, this._count + 1, this._owned));
  }

  _delClickEvent(): void {
    if (this._count > 0) {
      this._choose(this._count - 1);
    }
  }

  _maxClickEvent(): void {
    // Not limited by the cards owned, unlike the first offer and the plus button;
    // `_sureClickEvent` refuses the count if there are too few.
    this._choose(this._needed);
  }

  // Spending them

  _sureClickEvent(): void {
    const { _itemData: force, _count: num } = this;
    if (!force || num <= 0) {
      warn('etched.zhuzao.text8');
    } else if (num > this._owned) {
      warn('etched.zhuzao.text11');
    } else if (force.trainStatus === TRAIN_STATUS_TYPE.UNLOCK) {
      // A force that settles in has a request and an answer of its own; any other state is hurried
      // as training below.
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD,
        { soldier_id: force.id, num },
        Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD,
        refusedByForces,
      );
    } else {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
        { soldier_id: force.id, num },
        Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
        refusedByForces,
      );
    }
  }

  /** Meanwhile the time may have passed by itself. */
  private _closeWhenDone(): void {
    if (this._itemData?.upgradeCD === 0) {
      this.disposeSelf();
    }
  }
}
