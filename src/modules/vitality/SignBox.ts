import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { pop } from '@/core/common/pop';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, WrapMode } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { prizesOfDay } from '@/rules/vitality';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { describeReward, toastRewards } from './livenessRewards';

/** The daily check-in: the lots on the table, and the box that shows its prizes. */
export class SignBox extends UIItem {
  private _needCheckin = ref(Node, 'needCheckin');
  private _signBoxBG1 = ref(Node, 'signBoxBG1');
  private _signBoxBG2 = ref(Node, 'signBoxBG2');
  private _signBox = ref(Node, 'signBox');
  private _checkinDays = ref(Label, 'signBox/checkinDays');
  private _curPrize = ref(CommonRewardItem, 'signBox/curPrize');
  private _nextPrize = ref(CommonRewardItem, 'signBox/nextPrize');
  private _prizeBtn = ref(Node, 'signBox/prize_btn');

  private _info: Answers['S_2_C_VITALITY_INFO'] | null = null;
  /** The one-key claim has checked in; the next record tells what has come of it. */
  private _isAsked = false;

  override onLoad(): void {
    super.onLoad();
    this._signBox.active = false;
    const effect = new SingleEffectNode();
    this._needCheckin.addChild(effect);
    effect.load(`${VexaPath.EFFECT_UI}QT_003_1`, true, WrapMode.Loop, false);
  }

  show(info: Answers['S_2_C_VITALITY_INFO']): void {
    this._info = info;
    this._isAsked = false;
    this._showMarker(info.needCheckin === 1);
    this._setReward();
  }

  /** Checks in when that is due, and opens the box. */
  _signClickCb(): void {
    const info = this._info;
    if (!info) {
      return;
    }
    if (info.needCheckin === 1 && !this._isAsked) {
      this.onPrize();
      info.needCheckin = 0;
      info.checkinDays++;
      info.checkinRewardTaken = info.checkinDays;
      Account.get().role.vitailtyInfo = info;
      EventCenter.instance.emit(EventEnum.MENU_GET_TIPS);
      ask(Protocol.C_2_S_VITALITY_CHECKIN, {}, []);
      this._showMarker(false);
      toastRewards(prizesOf(info.checkinDays));
      this._setReward();
      pop(this._curPrize.node);
    }
    this._signBox.active = true;
  }

  /** Checks in without a word, for the one-key claim. */
  checkIn(): void {
    if (this._info?.needCheckin === 1 && !this._isAsked) {
      this.onPrize();
      this._isAsked = true;
      this._showMarker(false);
      ask(Protocol.C_2_S_VITALITY_CHECKIN, {}, []);
    }
  }

  /** Fetches a prize that has been left in the box, where the next check-in would bury it. */
  onPrize(): void {
    const info = this._info;
    if (info && info.checkinRewardTaken < info.checkinDays) {
      const { checkinDays: days } = info;
      info.checkinRewardTaken = days;
      toastRewards(prizesOf(days));
      this._setReward();
      ask(Protocol.C_2_S_VITALITY_TAKE_CHECKIN_REWARD, { days }, []);
    }
  }

  onClose(): void {
    this._signBox.active = false;
  }

  private _showMarker(isDue: boolean): void {
    this._needCheckin.active = isDue;
    this._signBoxBG1.active = isDue;
    this._signBoxBG2.active = !isDue;
  }

  /** The prize of the last check-in, or of the one that is due, and that of the next. */
  private _setReward(): void {
    const { checkinDays = 0, checkinRewardTaken = 0, needCheckin = 0 } = this._info ?? {};
    const isLeft = checkinRewardTaken < checkinDays;
    const day = Math.max(1, needCheckin === 1 && !isLeft ? checkinDays + 1 : checkinDays);
    this._checkinDays.text = getText('dailyactive.text10', checkinDays);
    this._prizeBtn.active = isLeft;
    showPrize(this._curPrize, day);
    showPrize(this._nextPrize, day + 1);
  }
}

const prizesOf = (day: number): string =>
  prizesOfDay(StaticData.instance.livenessJson.getItemByKey('CheckinList')[0].Checkin, day);

/** Shows the day's prize; of several the last one, which is the rarest. */
function showPrize(cell: CommonRewardItem, day: number): void {
  const info = describeReward(prizesOf(day).split(',').at(-1) ?? '');
  if (info) {
    cell.loadData(info);
  }
}
