import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Node, ref } from '@/engine';
import { openWorkshop } from './openWorkshop';

export interface EquipAttrRow {
  val: string;
  val_color: number;
  /** The name of the value, where it goes with the item. */
  name?: string;
  /** The item can still be refined there: a tap leads to it. */
  is_refine?: boolean;
  equip_data?: EquipmentData;
}

const SIZE = [194, 26] as const;
const PADDING = 10;
/** Headings have a line of their own, and leave room for the item's picture at their left. */
const HEADING_SIZE = [396, 34] as const;
const PICTURE_WIDTH = 84;

/** Value of an item with its name; without a name it is a heading. */
export class GeneralAttrItem2 extends UIItem {
  private _ground = ref(Node, 'spBg');
  private _titleLb = ref(Label, 'lbTitle');
  private _nameLb = ref(Label, 'layout/lbName');
  private _attrLb = ref(Label, 'layout/lbVal');

  private _refined: EquipmentData | null = null;

  initItem(title: string, isHeading = false): void {
    const { node } = this;
    const [width, height] = isHeading ? HEADING_SIZE : SIZE;
    node.setSize(width, height);
    this._ground.active = !isHeading;
    this._titleLb.text = title;
    const { node: value } = this._attrLb;
    value.setAnchor(isHeading ? 0 : 1, 0.5);
    value.x = isHeading ? PICTURE_WIDTH - width / 2 : width / 2 - PADDING;
  }

  updateAttr({ val, val_color, name = '', is_refine, equip_data }: EquipAttrRow): void {
    this._attrLb.text = val;
    this._attrLb.node.color = val_color;
    this._nameLb.text = name;
    this._refined = is_refine && equip_data ? equip_data : null;
  }

  clearAttr(): void {
    this.updateAttr({ val: '', val_color: ColorConfig.WHITE });
  }

  onTap(): void {
    const { MODULE_EQUIP_REFINE } = MOUDLE_TYPE;
    if (this._refined) {
      openWorkshop(MODULE_EQUIP_REFINE, this._refined);
    }
  }
}
