/*
 * Shows the present choice and unfolds a list of rows to change it. initData merely stores its
 * arguments, and onLoad builds the rows from them once, so later data would not reach the screen.
 * A tapped row calls back into _onTap, which lets the owner accept or refuse the choice.
 */
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Choice, ConfidantOneKeyItem } from './ConfidantOneKeyItem';

/** Callback for a tapped choice, which returns whether it is accepted. */
type OnChoice = (index: number, choice: Choice) => boolean;

/** Drop-down field with the present choice. */
export class ConfidantListBtn extends UIItem {
  _itemPrefab = prefabRef();

  private _btn = ref(Node, 'btn');
  private _lbName = ref(Label, 'lbName');
  private _scrollview = ref(Node, 'scrollview');
  private _content = ref(Node, 'scrollview/list/view/content');

  private _name = '';
  private _choices: readonly Choice[] = [];
  private _onChoice: OnChoice | null = null;

  /** Sets the choices, which must happen before the node is shown. */
  initData(current: Choice, choices: readonly Choice[], onChoice: OnChoice | null = null): void {
    this._name = current.name;
    this._choices = choices;
    this._onChoice = onChoice;
  }

  override onLoad(): void {
    super.onLoad();
    this._lbName.text = this._name;
    this._content.destroyChildren();
    for (const [index, choice] of this._choices.entries()) {
      const node = instantiate(this._itemPrefab);
      // The row reads its name in its own onLoad, so it gets its data before it joins the list.
      node.getComponent(ConfidantOneKeyItem)?.initData(choice, index, this._onTap);
      this._content.addChild(node);
    }
    this._scrollview.active = false;
    this._btn.on('click', () => {
      this._scrollview.active = !this._scrollview.active;
    });
  }

  private readonly _onTap = (index: number, choice: Choice): void => {
    // If the callback is absent or returns false, the label keeps the former name; the list folds
    // up either way.
    if (this._onChoice?.(index, choice)) {
      this._lbName.text = choice.name;
    }
    this._scrollview.active = false;
  };
}
