/*
 * Fills one cell of the sign-in calendar from a gift and the server's answer about the month. The
 * view calls initData on a fresh cell, and later uses setSignState and showBorder to change just
 * the mark or the frame. The exported bit test serves both cell and view, so they agree on which
 * days are signed.
 */
import type { SignGift } from '@/cache/activity/ActivityInfos';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getCostInfo, getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { KitSprite } from '@/theme/KitSprite';
import { OfferState } from '@/theme/OfferState';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** The VIP levels that have a badge. */
enum VIP_LVL {
  MIN_LV = 0,
  MAX_LV = 10,
}

/** A day of the month with its gift. */
export class MonthSignInItem extends UIItem {
  /** Texts of the badge by VIP level. */
  _sfVip: readonly string[] = [];

  private _offer = ref(OfferState, '.');
  private _quality = ref(KitSprite, 'goods/quality');
  private _icon = ref(Sprite, 'goods/icon');
  private _spVip = ref(Node, 'goods/icon/sp_vip');
  private _vip = ref(Label, 'goods/icon/sp_vip/label');
  private _num = ref(Label, 'goods/num');
  private _day = ref(Label, 'day');
  private _border = ref(Node, 'border');
  private _spGeted = ref(Node, 'sp_geted');

  initData(
    [kind, value, vip]: SignGift,
    index: number,
    { day, sign_info }: Answers['S_2_C_LOAD_ACTIVITY_SIGN_INFO'],
  ): void {
    const [, , count] = getRewardIconPathAndNameAndCount(kind, value);
    const info = getCostInfo(kind, value);
    showAsyncImage(this._icon, info.icon);
    StaticDataUtil.registTipsByCostInfo(info, this.node);
    this._quality.part = groundOf(info);
    // A falsy count is passed on as it is and never reaches Number.
    this._num.text = count && inShort(Number(count), 0);
    this._day.text = index + 1;
    // The lower bound is exclusive: level 0 shows no badge, levels 1 to 10 do.
    this._spVip.active = vip > VIP_LVL.MIN_LV && vip <= VIP_LVL.MAX_LV;
    this._vip.text = this._sfVip[vip] ?? '';
    this._border.active = false;
    // The index counts from 0 and day from 1: on day 3 the cell with index 2 is ready.
    this._offer.state = index + 1 === day ? 'ready' : 'waiting';
    // Has to follow the line above, because setSignState replaces 'ready' with 'got' when today is
    // already signed.
    if (isSigned(sign_info, index)) {
      this.setSignState();
    }
  }

  showBorder(isOn: boolean): void {
    this._border.active = isOn;
  }

  setSignState(): void {
    this._spGeted.active = true;
    this._offer.state = 'got';
  }
}

/** Days count from 0. */
export const isSigned = (signInfo: number, index: number): boolean =>
  ((signInfo >>> index) & 1) === 1;
