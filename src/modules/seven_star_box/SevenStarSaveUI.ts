/*
 * Fills a list with the prizes recorded for the account, one rich text row for each line. On load
 * initUI reads the record, shows either the sky or the notice for an empty list, and hands the
 * lines to fillInTurns with _addLine as the maker of a row.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, RichText, ref } from '@/engine';

/** Number of visible lines. */
const IN_VIEW = 12;

/** Record of the prizes that the player has won. */
export class SevenStarSaveUI extends UIView {
  _item = prefabRef();

  private _content = ref(Node, 'panel/list/view/content');
  private _sky = ref(Node, 'panel/sky');
  private _empty = ref(Node, 'panel/empty');

  override onLoad(): void {
    super.onLoad();
    this.initUI();
  }

  initUI(): void {
    const lines = Account.get().role.activity.sevenStarBox.rewardHintsList;
    this._sky.active = lines.length > 0;
    this._empty.active = lines.length === 0;
    // The rows come from a copy, so a later change to the account's list does not disturb the
    // filling.
    fillInTurns(this, [...lines], IN_VIEW, (line) => this._addLine(line));
  }

  private _addLine(line: string): void {
    const node = instantiate(this._item);
    this._content.addChild(node);
    const text = node.find('lb')?.getComponent(RichText);
    if (text) {
      text.text = line;
    }
  }
}
