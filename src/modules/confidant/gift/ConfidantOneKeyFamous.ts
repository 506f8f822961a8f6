/*
 * Works out how many gifts of the chosen kind make sense and hands that limit to the base class,
 * together with the action for confirming and the text for a count. Choosing another kind in the
 * drop-down list runs the same path through _take. The limit is a snapshot, so _give checks the
 * count again against the shared map before it sends the request.
 */
import { Account } from '@/cache/account/Account';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, Label, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import type { FamousData } from '@/static_data/FamousData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { ConfidantListBtn } from './ConfidantListBtn';

/** Largest number, which has four digits. */
const MOST = 9999;

/** Dialog that sends many gifts of one kind. */
export class ConfidantOneKeyFamous extends AdjustNumBase {
  override _editNum = ref(EditBox, 'bg/editbox');
  override _tip = ref(Label, 'bg/tip');

  private _icon = ref(Sprite, 'bg/gift/icon');
  private _listBtn = ref(ConfidantListBtn, 'bg/listBtn');

  private _gift: FamousData | null = null;
  /** Owned gifts, shared with the window below, which keeps them up to date. */
  private _owned: ReadonlyMap<number, FamousData> = new Map();
  private _record: ConfidantData | null = null;

  override init(
    gift: FamousData,
    owned: ReadonlyMap<number, FamousData>,
    record: ConfidantData,
  ): void {
    // The map and the record must be stored before _take, which computes the limit from both.
    this._owned = owned;
    this._record = record;
    const gifts = [...owned.values()];
    // The list hands back a position, which fits because its rows are built from this same array.
    this._listBtn.initData(gift, gifts, (index) => this._take(gifts[index]));
    this._take(gift);
  }

  private _take(gift: FamousData): boolean {
    this._gift = gift;
    showAsyncImage(this._icon, gift.icon);
    // The smallest of three limits wins: 8 owned gifts, of which 27 would be useful, give 8.
    const most = Math.min(MOST, this._countOf(gift), this._wantedOf(gift));
    this._setUp(most, this._give, (count) =>
      markedText('wifeandson.addlovenumber', gift.effectVal * count),
    );
    this.min = 1;
    this.onMin();
    return true;
  }

  private _countOf({ ident }: FamousData): number {
    return this._owned.get(ident)?.count ?? 0;
  }

  /** Number of gifts that lead to the highest level; more would be wasted. */
  private _wantedOf({ effectVal }: FamousData): number {
    const { womanLevelJson: levels } = StaticData.instance;
    const { dearLv = 0, dearExp = 0, iconType = 0 } = this._record ?? {};
    // Experience she already has lowers the need, and a negative value counts as 0. With 30
    // gained, levels of 100 and 200 to go and 10 per gift, (300 - 30) / 10 gives 27.
    let wanted = -Math.max(0, dearExp);
    for (let level = dearLv + 1; level <= levels.getWomanMaxLv(); level++) {
      wanted += levels.getExpLimit(level, iconType);
    }
    return Math.ceil(wanted / effectVal);
  }

  private readonly _give = (count: number): void => {
    const { _gift: gift, _record: record } = this;
    // The order decides which hint appears when several reasons apply: her level first, then
    // whether she can still gain, then the stock.
    if (!gift || !record || record.dearLv < CommonConfig.CONFIDANT_BASE_LV) {
      warn('confidant.hint.text19');
    } else if (this._wantedOf(gift) < 1) {
      warn('confidant.hint.text12');
    } else if (count < 1 || count > this._countOf(gift)) {
      warn('confidant.gift.gone');
    } else {
      Account.get().role.confidant.sendConfidantTalk(record.id, gift.ident, count);
      UIManager.instance.hide(ViewModule.CONFIDANT_FAMOUS_PANEL);
    }
  };
}
