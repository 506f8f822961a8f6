import { UIView } from '@/core/common/UIView';
import { Align, Label, Node, ref, Sprite } from '@/engine';
import { showPicture } from '../role_attr/showPicture';

/** Choice in a chest. */
export interface ChestEntry {
  index: number;
  icon: string;
  /** Whether `value` is an id; undefined for goods, of which it is the amount. */
  is_head: boolean;
  value: number;
}

/** The box in which the entries of a chest stand. */
export interface ChestBox {
  /** Gets nothing when the player has tapped what he owns already. */
  chooseAvatar(item?: ChestBoxItemView): void;
}

/** Content of a chest to choose from. Its subclasses differ in the places of their pictures. */
export abstract class ChestBoxItemView extends UIView {
  private _selected = ref(Node, 'selected');
  private _icon = ref(Sprite, 'icon');
  private _own = ref(Node, 'own');

  private _box: ChestBox | null = null;
  private _entry: ChestEntry | null = null;
  private _isOwned = false;

  protected abstract pathOf(icon: string): string;

  override init(box: ChestBox, entry: ChestEntry, isOwned: boolean): void {
    this._box = box;
    this._entry = entry;
    this._isOwned = isOwned;
    this._own.active = isOwned;
    showPicture(this, this._icon, this.pathOf(entry.icon));
    if (!entry.is_head) {
      this._addTotal(entry.value);
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTap, this);
  }

  get index(): number {
    return this._entry?.index ?? 0;
  }

  set selected(value: boolean) {
    this._selected.active = value && !this._isOwned;
  }

  private _onTap(): void {
    for (const item of this.node.parent?.getComponentsInChildren(ChestBoxItemView) ?? []) {
      item.selected = item === this;
    }
    this._box?.chooseAvatar(this._isOwned ? undefined : this);
  }

  /** Writes the amount into the lower right corner. */
  private _addTotal(amount: number): void {
    const node = new Node('total');
    node.setAnchor(1, 0);
    const label = node.addComponent(Label);
    label.fontSize = 16;
    label.lineHeight = 20;
    label.text = amount;
    const align = node.addComponent(Align);
    align.right = 15;
    align.bottom = 10;
    this.node.addChild(node);
  }
}
