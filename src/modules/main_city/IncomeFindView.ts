import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import { findTypesOnOffer } from './findTypesOnOffer';
import { IncomeFindItem } from './IncomeFindItem';

/** Gives back what the player has missed: half of it for silver, all of it for gold. */
export class IncomeFindView extends View {
  _itemPrefab = prefabRef();

  private _list = ref(Node, 'panel/list/view/content');
  private _nothing = ref(Node, 'panel/nothing');

  override start(): void {
    super.start();
    this._refresh();
    this.on(EventEnum.FIND_UI_UPDATE, this._refresh);
  }

  private _refresh(): void {
    const types = findTypesOnOffer();
    this._list.destroyChildren();
    for (const type of types) {
      addCopy(this._list, this._itemPrefab, IncomeFindItem).init(type);
    }
    this._nothing.active = types.length === 0;
  }
}
