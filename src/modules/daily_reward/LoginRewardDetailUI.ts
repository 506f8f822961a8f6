/*
 * Lists the rewards of a login at a chosen multiple in a scrolling panel. The opener passes the
 * rewards and the rate through init, which stores them until start builds the rows.
 */
import { UIView } from '@/core/common/UIView';
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Layout, Node, prefabRef, ref } from '@/engine';
import type { RewardData } from '@/static_data/RewardData';
import { RewardDialogItem } from './RewardDialogItem';

/** Rewards of today's login at a multiple. */
export class LoginRewardDetailUI extends UIView {
  _itemPfb = prefabRef();

  private _scrollItems = ref(Node, 'panel/scrollItems/view/content');
  private _btnClose = ref(Node, 'panel/btnClose');

  /**
   * Held only for reading, since the list belongs to the caller.
   */
  private _rewardList: readonly RewardData[] = [];
  private _rate = 0;

  override init(rewards: readonly RewardData[], rate: number): void {
    this._rewardList = rewards;
    this._rate = rate;
  }

  override start(): void {
    super.start();
    this._btnClose.on('touch-end', this._onClickBtnClose, this);
    this._showItems(this._rewardList);
  }

  private _onClickBtnClose(): void {
    UIManager.instance.hide(ViewModule.LOGIN_REWARD_DETAIL_VIEW);
  }

  private _showItems(rewards: readonly RewardData[]): void {
    // The content is emptied first, so the list shows just the rewards given.
    this._scrollItems.destroyChildren();
    for (const reward of rewards) {
      addCopy(this._scrollItems, this._itemPfb, RewardDialogItem).initItem(
        reward,
        REWARD_DIALOG_TYPE.LOGIN,
        this._rate,
      );
    }
    // The layout is updated once after the last row has been added, not for each row.
    this._scrollItems.getComponent(Layout)?.updateLayout();
  }
}
