/*
 * Shows one stone of a chest and turns a tap on it into a choice. The tap marks this entry,
 * unmarks the others under the same parent, and hands the index from init() to the screen that was
 * given there.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, type PointerInput, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The screen in which such entries stand. */
interface StoneBox {
  /**
   * Receives the index that the tapped entry was given in init().
   */
  chooseReward(index: number): void;
}

/** Stone to choose from a chest. */
export class StoneBoxItemView extends UIView {
  private _name = ref(Label, 'name');
  private _icon = ref(Sprite, 'border/icon');
  private _selected = ref(Node, 'border/selected');

  private _parentView: StoneBox | null = null;
  private _index = 0;

  override init(reward: { icon: string; name: string }, parentView: StoneBox, index: number): void {
    this._parentView = parentView;
    this._index = index;
    showAsyncImage(this._icon, picturePath(reward.icon));
    this._name.text = reward.name;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTap, this);
  }

  setSelected(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  isShowItemName(isShown: boolean): void {
    this._name.node.active = isShown;
  }

  private _onTap(event: PointerInput): void {
    event.stopPropagationImmediate();
    // Entries know of each other only through their parent, so all must be children of one node
    // for a single mark to remain.
    for (const item of this.node.parent?.getComponentsInChildren(StoneBoxItemView) ?? []) {
      item.setSelected(item === this);
    }
    this._parentView?.chooseReward(this._index);
  }
}
