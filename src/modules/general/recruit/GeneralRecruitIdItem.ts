/*
 * Draws one recruit in a list cell: `init` fills the cell from an entry, `clearData` empties it,
 * and `selectNode` keeps the mask in step with the selection. Data and selection are set apart
 * from each other, so whoever refills a cell with `init` has to call `selectNode` too.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { picturePath } from '@/static_data/picturePath';
import type { RecruitGeneralData } from '@/static_data/RecruitGeneralData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** The head of somebody who can be recruited, with his price. */
export class GeneralRecruitIdItem extends UIItem {
  /** Table row and level of the general. */
  general_data: GeneralRow | null = null;
  general_lvl = 0;

  private _name = ref(Label, 'lb');
  private _mask = ref(Node, 'btn/mask');
  private _quality = ref(KitSprite, 'btn/quality');
  private _icon = ref(Sprite, 'btn/icon');
  private _price = ref(Label, 'price');

  private _isSelected = false;

  override onLoad(): void {
    super.onLoad();
    this.node.find('btn')?.on('click', this._onTap, this);
  }

  override init(entry: RecruitGeneralData): void {
    const row = entry.general_json;
    // Stored before the check, so that a refilled cell does not keep the former general when the
    // new entry has no table row.
    this.general_data = row;
    this.general_lvl = entry.lvl;
    if (!row) {
      return;
    }
    this._name.text = entry.name;
    this._name.node.color = QUALITY_INK[row.qualityType];
    this._quality.part = `ui/kit/cells/${row.qualityType}`;
    this._price.text = inShort(row.cost, 1);
    showAsyncImage(this._icon, picturePath(row.icon));
  }

  selectNode(isSelected: boolean): void {
    this._isSelected = isSelected;
    this._mask.active = isSelected;
  }

  clearData(): void {
    this._name.text = '';
    this._price.text = '';
    this.general_data = null;
    this.general_lvl = 0;
    this.selectNode(false);
  }

  private _onTap(): void {
    // A tap can select but not deselect. The mark is taken away from outside, when another cell is
    // chosen or the list is drawn anew.
    if (!this._isSelected) {
      this.selectNode(true);
    }
  }
}
