/*
 * Shows two rows of summed rewards and leads on to the offer of the higher rank. start takes the
 * rewards by level from the edict's state, lets sumUp merge them, fills a row with each result and
 * finally fits the scrolled content to the rows.
 */
import { Account } from '@/cache/account/Account';
import type { SingleReward } from '@/cache/EmperorEditct';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Layout, Node, prefabRef, ref } from '@/engine';
import { EdictReward } from './EdictReward';

/** Sum of all rewards, for everybody and for the higher rank. */
export class EmperorEdictPreviewView extends UIView {
  _rewardItem = prefabRef();

  private _content = ref(Node, 'spr_bg/svg_reward_list/view/content');
  private _lists = [1, 2].map((row) =>
    ref(Layout, `spr_bg/svg_reward_list/view/content/reward_list0${row}`),
  );

  override start(): void {
    super.start();
    const { maxLv, oRewards, sRewards } = Account.get().role.emperorEdict;
    for (const [row, rewards] of [oRewards, sRewards].entries()) {
      for (const reward of sumUp(rewards, maxLv)) {
        addCopy(this._lists[row].node, this._rewardItem, EdictReward).show(reward);
      }
      // Has to come before the widths are read below, so that they include the new cells.
      this._lists[row].settle();
    }
    // The wider row decides, so that the longer one can be scrolled to its end.
    this._content.width = Math.max(...this._lists.map(({ node }) => node.width));
  }

  onAdvance(): void {
    const { senior } = Account.get().role.emperorEdict.passportInfo;
    this.disposeSelf();
    // The offer uses this value to decide whether its buy button is shown.
    UIManager.instance.open(ViewModule.EMPEROR_EDICT_ADVANCE_VIEW, senior);
  }
}

/** Adds up equal goods of several levels; those of the last levels, the best ones, come first. */
function sumUp(
  rewards: ReadonlyMap<number, readonly SingleReward[]>,
  maxLv: number,
): SingleReward[] {
  // A Map keeps a key where it was first set, even when its value is replaced. If level 3 gives 5
  // of A, level 2 gives 1 of B and level 1 gives 2 of A, the result is 7 of A, then 1 of B.
  const sums = new Map<string, SingleReward>();
  for (let level = maxLv; level > 0; level--) {
    // toReversed makes a copy, so the list in the shared state keeps its order.
    for (const reward of (rewards.get(level) ?? []).toReversed()) {
      // The space keeps pairs apart: 1 and 23 would otherwise give the same key as 12 and 3.
      const thing = `${reward.costType} ${reward.tag}`;
      const num = reward.num + (sums.get(thing)?.num ?? 0);
      sums.set(thing, { ...reward, num });
    }
  }
  return [...sums.values()];
}
