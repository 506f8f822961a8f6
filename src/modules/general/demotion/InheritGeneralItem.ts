import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';

/** Somebody who can be chosen for an inheritance. */
export class InheritGeneralItem extends UIItem {
  private _generalName = ref(Label, 'generalName');
  private _selected = ref(Node, 'selected');

  private _id = 0;

  get generalId(): number {
    return this._id;
  }

  set isSelected(value: boolean) {
    this._selected.active = value;
  }

  override init(id: number): void {
    this._id = id;
  }

  override onLoad(): void {
    super.onLoad();
    const row = StaticData.instance.general.getItemById(this._id);
    if (row) {
      this._generalName.text = row.name;
      this._generalName.node.color = QUALITY_INK[row.qualityType];
    }
  }
}
