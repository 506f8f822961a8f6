import type { ChildData } from '@/cache/child/ChildData';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** One of the player's children in the list at home. */
export class ChildListItem extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _quality = ref(KitSprite, 'quality');
  private _name = ref(Label, 'name');
  private _selIcon = ref(Node, 'selIcon');
  private _redPoint = ref(Node, 'red_point');

  private _data: ChildData | null = null;
  private _onTap: (child: ChildData) => void = () => {};

  get childData(): ChildData | null {
    return this._data;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', () => {
      if (this._data) {
        this._onTap(this._data);
        this._showNews();
      }
    });
  }

  initData(child: ChildData, onTap: (child: ChildData) => void): void {
    this._data = child;
    this._onTap = onTap;
    this._quality.part = `ui/kit/cells/${child.quality}`;
    showAsyncImage(this._icon, child.headFile);
    this.changeName();
    this._showNews();
  }

  doSel(isSelected: boolean): void {
    this._selIcon.active = isSelected;
  }

  changeName(): void {
    if (this._data) {
      const { name, quality } = this._data;
      this._name.text = name;
      this._name.node.color = StaticData.instance.types.getQualityColor(quality);
    }
  }

  /** Nobody has greeted a newborn yet. */
  private _showNews(): void {
    this._redPoint.active = this._data?.section === CHILD_SECTION.ZERO;
  }
}
