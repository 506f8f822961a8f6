/*
 * Lists the generals on offer and leads to the generals' window, where the player acts on them.
 * `init` needs the day record for the time and the text, while the list comes from the activity's
 * info. The event for rebuilt generals redraws the list alone.
 */
import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, prefabRef } from '@/engine';
import { getText } from '@/utils/getText';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { DecomposeItem } from './com/DecomposeItem';

/** Generals who can begin anew at a discount. Their own window is where they do. */
export class DecomposeActivityView extends CommonActivityPartBase {
  _itemPrefab = prefabRef();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_REBUILD_GENERAL, this._showGenerals);
  }

  override init(): void {
    const day = this._askDay();
    if (day) {
      const text = getText('decompose.activity.content');
      this._showTimeAndContent(day.startTime, day.endTime, text);
      this._showColumns(
        [getText('decompose.activity.general'), -190],
        [getText('decompose.activity.price'), -10],
        [getText('decompose.activity.return'), 120],
      );
      this._showGenerals();
    }
  }

  private _goToGenerals(): void {
    if (this._isOn()) {
      // The activity window goes first, then the generals' window opens, so the two do not lie on
      // each other.
      this.view.disposeSelf();
      UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
    }
  }

  private _showGenerals(): void {
    const type = ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT;
    const offers = Account.get().role.activity.getActivityInfo(type)?.generallist ?? [];
    // A general can stand in several offers but gets one row: offers with the keys 12 and 12, 30
    // give the ids 12 and 30.
    const ids = new Set(offers.flatMap((offer) => Object.keys(offer).map(Number)));
    const fill = (node: Node, id: number) =>
      node.getComponent(DecomposeItem)?.show(id, () => this._goToGenerals());
    this._reflashList(this._itemPrefab, fill, [...ids]);
  }
}
