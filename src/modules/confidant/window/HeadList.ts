/*
 * Shows one head for each record and adds the heads of a new list one by one. refresh compares the
 * ids it has with the ids it gets: if they agree in order, heads are updated in place, otherwise
 * the list is built anew. The chosen id and the attribute switch are stored, so that heads added
 * later follow them as well.
 */
import { Listening } from '@/core/common/Listening';
import type { CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { ConfidantHeadItem } from './ConfidantHeadItem';

/** Seconds between two heads that are added. */
const EACH_LATER = 0.06;

/** List of heads of known ladies. */
export class HeadList extends Listening {
  _headPrefab = prefabRef();

  private _scroll = ref(Node, 'scrollview');
  private _content = ref(Node, 'scrollview/view/content');
  private _nobody = ref(Node, 'nobody');

  /**
   * Heads added so far, in the order of the records. Followed by _missing they make up the list
   * last built.
   */
  private _heads: ConfidantHeadItem[] = [];
  /** Records whose heads are still to be added. */
  private _missing: ConfidantData[] = [];
  private _type = 0;
  private _chosen = 0;
  private _isAttrShown = true;

  /** Updates the heads, and returns whether a level or a head has changed. */
  refresh(records: readonly ConfidantData[], type: CONFIDANT_SHOW_TYPE): boolean {
    this._type = type;
    this._nobody.active = records.length === 0;
    // Waiting records count as shown, so the same list arriving during the build does not start it
    // again.
    const shown = [...this._heads.map(({ ident }) => ident), ...this._missing.map(({ id }) => id)];
    if (shown.join() !== records.map(({ id }) => id).join()) {
      this._rebuild(records);
      return true;
    }
    // Equal ids in equal order let heads and records be paired by index. A replaced record updates
    // its head too, but just a new level counts for the result.
    const risen = this._heads.filter((head, index) => {
      const record = records[index];
      const isOther = head.shownLevel !== record.dearLv;
      if (isOther || head.dataInfo !== record) {
        head.updateData(record);
      }
      return isOther;
    });
    return risen.length > 0;
  }

  private _rebuild(records: readonly ConfidantData[]): void {
    // Without this, a pending call for the old list would add heads alongside the new chain.
    this.unschedule(this._addHead);
    this._content.destroyChildren();
    this._heads = [];
    this._missing = [...records];
    // The first head appears at once, the tenth after 9 * 0.06 = 0.54 seconds.
    this._addHead();
  }

  private readonly _addHead = (): void => {
    const record = this._missing.shift();
    if (record) {
      const head = addCopy(this._content, this._headPrefab, ConfidantHeadItem);
      head.initData(record, this._type, this._isAttrShown);
      head.showSel(record.id === this._chosen);
      this._heads.push(head);
    }
    if (this._missing.length > 0) {
      this.scheduleOnce(this._addHead, EACH_LATER);
    }
  };

  choose(id: number): void {
    this._chosen = id;
    for (const head of this._heads) {
      head.showSel(head.ident === id);
    }
  }

  showAttr(isShown: boolean): void {
    this._isAttrShown = isShown;
    for (const head of this._heads) {
      head.showAttr(isShown);
    }
  }

  set height(height: number) {
    const { _scroll: node } = this;
    // The upper edge stays in place: with y 0 and height 400 it lies at 200, and a new height of
    // 340 moves y to 30.
    const top = node.y + node.height / 2;
    node.height = height;
    node.y = top - height / 2;
  }
}
