/*
 * Fills three lists with pictures of the activity's rewards, once, when the view loads. Great,
 * extra and common rewards are each flattened into one run of triples and passed to _show, which
 * adds a copy of the item prefab per picture. Without activity info the lists get nothing.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { EightMatrixRewardItem } from './EightMatrixRewardItem';

type Triples = readonly (readonly number[])[];

/** Shows what can be won on the board of the eight trigrams. */
export class EightMatrixRewardUI extends UIView {
  _itemPfb = prefabRef();

  private _great = ref(Node, 'panel/scrollview/view/content/layout1/items');
  private _extra = ref(Node, 'panel/scrollview/view/content/layout2/items');
  private _common = ref(Node, 'panel/scrollview/view/content/layout3/items');

  override onLoad(): void {
    super.onLoad();
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.EIGHT_MATRIX);
    const { common = [], extraRewards = [], greatRewards = [] } = info ?? {};
    this._show(this._great, greatRewards.flat());
    this._show(this._extra, extraRewards.flat());
    this._show(
      this._common,
      common.flatMap(({ rewards }) => rewards),
    );
  }

  /** Shows successive rewards of the same item as one. */
  private _show(list: Node, rewards: Triples): void {
    // Remembers the last id per kind, not every id seen: ids 1, 1, 2 of a kind give two pictures,
    // but 1, 2, 1 give three.
    const last = new Map<number, number>();
    for (const [kind, ident] of rewards) {
      if (last.get(kind) === ident) {
        continue;
      }
      last.set(kind, ident);
      addCopy(list, this._itemPfb, EightMatrixRewardItem).show(getCostInfo(kind, ident));
    }
  }
}
