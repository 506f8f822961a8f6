/*
 * Shows one reward of a chest as a cell and passes taps on to the chest that made it. The chest
 * calls init with itself and the position of the reward, which it reads back through idx when the
 * choice is sent. The mark of selection is moved by the cells themselves, while the chest keeps
 * which cell was chosen.
 */
import { groundOf } from '@/core/common/prizeQuality';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A chest of tokens, as its cells know it. */
export interface TokenBox {
  onItemClick(cell: TokenBoxItemView): void;
}

/** Content of a token chest to choose from. */
export class TokenBoxItemView extends UIView {
  private _quality = ref(KitSprite, 'img/quality');
  private _icon = ref(Sprite, 'img/icon');
  private _selected = ref(Node, 'img/selected');
  private _name = ref(Label, 'name');

  private _idx = -1;
  private _parent: TokenBox | null = null;

  get idx(): number {
    return this._idx;
  }

  set selected(value: boolean) {
    this._selected.active = value;
  }

  override init(parent: TokenBox, item: CostInfoData, idx: number): void {
    this._parent = parent;
    this._idx = idx;
    this._quality.part = groundOf(item);
    showAsyncImage(this._icon, item.icon);
    this._name.text = item.num > 1 ? item.desc : item.name;
  }

  override start(): void {
    super.start();
    this.node.on('touch-end', this._onTap, this);
  }

  private _onTap(): void {
    // The search begins at the parent node, so the cells beside this one lose their mark.
    for (const cell of this.node.parent?.getComponentsInChildren(TokenBoxItemView) ?? []) {
      cell.selected = cell === this;
    }
    this._parent?.onItemClick(this);
  }
}
