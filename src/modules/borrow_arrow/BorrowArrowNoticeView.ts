/*
 * Shows two tabs in one window, the rules and the rewards by rank, of which exactly one is visible
 * after each switch. The merit and the reward rows are filled in once at the start, from the
 * shared model and the activity's data, while the tabs only switch nodes on and off.
 */
import { Account } from '@/cache/account/Account';
import type { BoatInfo } from '@/cache/activity/ActivityInfos';
import { BorrowArrow } from '@/cache/BorrowArrow';
import { UIView } from '@/core/common/UIView';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, RichText, ref, refs, type Toggle, withCommas } from '@/engine';
import { getActivityCostData } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/**
 * Taken from the activity's own type, so that it follows changes there.
 */
type Row = NonNullable<BoatInfo['rank']>[number];

const NEED = 0x02693f;

/** Rules of the voyages, and the rewards for ranks. */
export class BorrowArrowNoticeView extends UIView {
  _rewards = refs(RichText);

  private _noticeBg = ref(Node, 'panel/notice');
  private _scrollView = ref(Node, 'panel/rewards');
  private _merit = ref(Label, 'panel/merit');

  override start(): void {
    super.start();
    this.showNotice();
    this.refresh();
  }

  refresh(): void {
    this._merit.text = getText('borrow.arrow.command.text2', BorrowArrow.instance.intergate);
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.CHEATING_BOAT);
    const rows = info?.rank ?? [];
    // Rows without a label are left out, and labels without a row are not touched.
    for (const [index, row] of rows.slice(0, this._rewards.length).entries()) {
      const label = this._rewards[index];
      // For the first row the index is -1, which gives undefined and so no row before.
      label.text = describeRow(row, rows[index - 1]);
      label.node.active = true;
    }
  }

  /** The tabs are named by their numbers. */
  onTab({ node }: Toggle): void {
    // Only this name leads to the rules; each other tab shows the rewards.
    if (node.name === 'btn_0') {
      this.showNotice();
    } else {
      this.hideNotice();
    }
  }

  showNotice(): void {
    this._noticeBg.active = true;
    this._scrollView.active = false;
  }

  hideNotice(): void {
    this._noticeBg.active = false;
    this._scrollView.active = true;
  }

  onClose(): void {
    this.disposeSelf();
  }
}

/** The ranks from behind those of the row before, what they get, and the merit that it takes. */
function describeRow({ rank, limitPoints, reward }: Row, before?: Row): string {
  // Each row stores just its last rank: rows with 1, 3 and 10 read "1", "2-3" and "4-10".
  const span = before ? `${before.rank + 1}-${rank}` : String(rank);
  const goods = reward.map((one) => {
    const { name, num } = getActivityCostData(one);
    return `${name}*${withCommas(num)}`;
  });
  // Rows without a positive merit limit get no note about it.
  const need =
    limitPoints > 0 ? `(${StringUtil.rich(getText('borrow.arrow.need', limitPoints), NEED)})` : '';
  return getText('borrow.arrow.command.text3', span) + goods.join('，') + need;
}
