/*
 * Offers the other prizes of one place and hands the picked one back to the opener. Each item
 * reports a tap through _changeIndex, which stores the option and marks that item alone; onSure
 * then passes slot and option to the callback and closes the dialog.
 */
import { UIView } from '@/core/common/UIView';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { warn } from '@/utils/warn';
import { SevenStarRewardPanelItem } from './SevenStarRewardPanelItem';

type OnChosen = (slot: number, option: number) => void;

/** Dialog that chooses another prize for one of the ten places. */
export class SevenStarChangeUI extends UIView {
  _rewardItemPfb = prefabRef();

  private _layout = ref(Node, 'panel/layout');

  private _mainIndex = -1;
  private _rewardList: readonly CostInfoData[] = [];
  /** Index of the picked prize; -1 for none. */
  private _subIdex = -1;
  private _selFunc!: OnChosen;

  get mainIndex(): number {
    return this._mainIndex;
  }

  get rewardList(): readonly CostInfoData[] {
    return this._rewardList;
  }

  /** Shows all prizes except the present one. */
  override init(
    options: readonly CostInfoData[],
    slot: number,
    chosen: readonly number[],
    onChosen: OnChosen,
  ): void {
    this._mainIndex = slot;
    this._rewardList = options;
    this._selFunc = onChosen;
    this._layout.destroyChildren();
    for (const [option, prize] of options.entries()) {
      // The missing choice defaults to 0, as on the page itself. Items keep their index in the
      // full list: with three options and 1 chosen, the items carry 0 and 2, so the callback needs
      // no conversion.
      if (option !== (chosen[slot] ?? 0)) {
        addCopy(this._layout, this._rewardItemPfb, SevenStarRewardPanelItem).initData(
          prize,
          option,
          this._changeIndex,
        );
      }
    }
  }

  onSure(): void {
    // Without a pick the dialog stays open and the callback is not called.
    if (this._subIdex < 0) {
      warn('sevenstar.box.help.tip.11');
      return;
    }
    this._selFunc(this._mainIndex, this._subIdex);
    this.disposeSelf();
  }

  private readonly _changeIndex = (option: number): void => {
    this._subIdex = option;
    for (const item of this._layout.getComponentsInChildren(SevenStarRewardPanelItem)) {
      item._isSelect(item.subIdex === option);
    }
  };
}
