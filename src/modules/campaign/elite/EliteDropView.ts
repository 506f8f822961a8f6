/*
 * Lists the rewards of one card below its name, with one copied row for each. init just keeps the
 * id and start builds the rows from it, so init has to run first.
 */
import { View } from '@/core/common/View';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { EliteDropItem } from './EliteDropItem';

/** Possible rewards of a card, or of an attack on an elite chapter. */
export class EliteDropView extends View {
  _dropItemPrefab = prefabRef();

  private _title = ref(Label, 'bg/title');
  private _layout = ref(Node, 'bg/layout');

  private _id = 0;

  override init(id: number): void {
    this._id = id;
  }

  override start(): void {
    super.start();
    const card = StaticData.instance.eliteCard.getItemById(this._id);
    this._title.text = card?.name ?? '';
    // An id that the table does not know leaves an empty title and no rows.
    for (const reward of card?.Reward ?? []) {
      addCopy(this._layout, this._dropItemPrefab, EliteDropItem).reward = reward;
    }
  }
}
