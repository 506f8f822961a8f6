/*
 * Lets the player pick one of the offered wishes and sends the choice to the server. The caller
 * passes targets, kind and configuration through init, which must come before start, because start
 * builds one item for each target. One item is selected at a time, and its index in the targets is
 * what onSure sends. The window closes at once, and the answer is dealt with afterwards.
 */
import type { LanternInfo } from '@/cache/activity/ActivityInfos';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { LaternSelectItem } from './LaternSelectItem';

/** Selection of a wish. */
export class LaternSelectView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(Node, 'panel/scroll/view/content');

  private _targets: readonly (readonly number[])[] = [];
  private _kind = LaternEnum.ORDINARY;
  private _config: LanternInfo = {};
  private _selected: LaternSelectItem | null = null;

  override init(
    targets: readonly (readonly number[])[],
    kind: LaternEnum,
    config: LanternInfo,
  ): void {
    this._targets = targets;
    this._kind = kind;
    this._config = config;
  }

  override start(): void {
    super.start();
    for (const [index, target] of this._targets.entries()) {
      const node = instantiate(this._itemPrefab);
      // A prefab that already carries the component keeps it; otherwise it is added here.
      const item = node.getComponent(LaternSelectItem) ?? node.addComponent(LaternSelectItem);
      item.index = index;
      item.rewardAry = target;
      node.on('click', () => this._select(item), this);
      this._list.addChild(node);
      // The first wish is selected beforehand, so the choice can be confirmed without a tap on an
      // item.
      if (index === 0) {
        this._select(item);
      }
    }
  }

  private _select(item: LaternSelectItem): void {
    if (this._selected) {
      this._selected.isSelect = false;
    }
    this._selected = item;
    item.isSelect = true;
  }

  onSure(): void {
    const { _kind: select, _selected: item } = this;
    // Nothing is selected if the list of targets was empty.
    if (!item) {
      return;
    }
    ask(Protocol.C_2_S_LATERN_SELECT, { select, index: item.index }, Protocol.S_2_C_LATERN_INFO, {
      refusal: Protocol.S_2_C_ACTIVITY_DAY,
      onAnswer: ({ cd_time }) => {
        // A remaining time of 0 means that no wish is on its way, so the choice was not accepted.
        if (cd_time === 0) {
          warn('latern.refused');
        } else {
          this._tellGains(select);
        }
      },
    });
    this.disposeSelf();
  }

  /** What each wish brings, whether it comes true or not. */
  private _tellGains(kind: LaternEnum): void {
    inform('bug.other42');
    const { orbase = [], sebase = [] } = this._config;
    // A rate of 0 counts as 1: the entry [1, 0, 20000] asks for kind 1, count 20000 and rate 1.
    for (const [type, rate, count] of kind === LaternEnum.ORDINARY ? orbase : sebase) {
      const { desc } = getCostInfo(type, count, rate > 0 ? rate : 1);
      informOf(getText('passport.onekey.get') + desc);
    }
  }
}
