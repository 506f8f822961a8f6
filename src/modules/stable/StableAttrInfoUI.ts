/*
 * Writes the totals of the stable into three panels and a row of counts, all in onLoad. The
 * attribute totals go into slots that the first panel already holds, while the other two panels
 * get one copied item for each entry of their map.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { addCopy, Node, prefabRef, ref, withCommas } from '@/engine';
import { effectAmount, effectName } from './horseEffects';
import { StableAttrInfoItem } from './StableAttrInfoItem';

/** Bonus of all horses of the player for each of his generals. */
export class StableAttrInfoUI extends UIView {
  _itemPfb = prefabRef();

  private _btnClose = ref(Node);
  private _panel1 = ref(Node);
  private _noneLb = ref(Node);
  private _panel2 = ref(Node);
  private _panel3 = ref(Node);
  private _counts = ref(Node);

  override onLoad(): void {
    super.onLoad();
    this._btnClose.on('click', this.disposeSelf, this);
    const { stable } = Account.get().role;
    const attributes = stable.getTotalEqAttrs();
    // Slots are named from 1, so index 0 fills item1. Null totals fill no slot, and the label for
    // none is shown instead.
    for (const [index, value] of (attributes ?? []).entries()) {
      writeText(this._panel1, `item${index + 1}/val`, `+${withCommas(value)}`);
    }
    this._noneLb.active = attributes === null;
    this._list(this._panel2, stable.getTotalHorseLvMap());
    this._list(this._panel3, stable.getTotalRateAttrs());

    const horses = stable.getShowList();
    // Counts the horses that still show their lock although the check for unlocking already
    // passes.
    const isFree = horses.filter((horse) => horse.isShowLock() && horse.checkCanUnlock()).length;
    writeText(this._counts, 'labelOwnNum/val', `${stable.horseDataMap.size}/${horses.length}`);
    writeText(this._counts, 'labelUnlockNum/val', isFree);
    writeText(this._counts, 'labelTrainPosNum/val', `${stable.curTrainNum}/${stable.horsePosNum}`);
  }

  private _list(panel: Node, values: ReadonlyMap<number, number>): void {
    // An empty map adds no items and leaves the layout as it is.
    for (const [type, value] of values) {
      addCopy(panel.find('layout'), this._itemPfb, StableAttrInfoItem).initData(
        effectName(type),
        effectAmount(type, value),
      );
    }
  }
}
