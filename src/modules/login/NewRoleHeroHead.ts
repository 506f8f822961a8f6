import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The head of a general whom a new player may take along. */
export class NewRoleHeroHead extends UIItem {
  private _bg = ref(Sprite, 'bg');
  private _icon = ref(Sprite, 'head_icon');
  private _name = ref(Label, 'name_txt');
  private _selected = ref(Node, 'selected');

  /** Set before the head is shown. */
  generalInfo!: { name: string; icon: string };
  /** The picture of the frame around it. */
  frame = '';

  set isSelected(isSelected: boolean) {
    this._selected.active = isSelected;
  }

  override start(): void {
    this._name.text = this.generalInfo.name;
    showAsyncImage(this._icon, this.generalInfo.icon);
    showAsyncImage(this._bg, this.frame);
  }
}
