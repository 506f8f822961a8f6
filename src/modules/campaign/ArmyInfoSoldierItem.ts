import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { loadFor } from '@/core/manager/loadFor';
import { Label, ref, Sprite, SpriteFrame } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** Pictures of soldiers come in these sizes; the others fit as they are. */
const SCALES: Readonly<Record<number, number>> = { 96: 1.5, 192: 0.8 };

/** A kind of soldiers: what they look like, their arm, and what is told about them. */
export class ArmyInfoSoldierItem extends UIItem {
  /** The soldier's id; to be set before it starts. */
  exhibitionValue = 0;

  private _icon = ref(Sprite, 'army_photo/icon');
  private _name = ref(Label, 'army_photo/name_label');
  private _type = ref(Label, 'army_name_txt');
  private _desc = ref(Label, 'army_desc_txt');

  override start(): void {
    const row = StaticData.instance.soldier.getSoldierById(this.exhibitionValue);
    if (!row) {
      return;
    }
    this._name.text = row.name;
    this._type.text = StaticData.instance.types.getSoldierType(row.type)?.name ?? '';
    this._desc.text = row.Content?.[0]?.content ?? '';
    loadFor(
      this,
      `${VexaPath.IMAGES_UI}Soldier/${row.file.toLowerCase()}`,
      SpriteFrame,
      (frame) => this._onSoldierIcon(frame),
      ({ message }) => void console.log('_onSoldierIcon--->', message),
    );
  }

  private _onSoldierIcon(frame: SpriteFrame): void {
    const { node } = this._icon;
    this._icon.spriteFrame = frame;
    if (node.width === node.height) {
      node.scale = SCALES[node.width] ?? node.scale;
    }
  }
}
