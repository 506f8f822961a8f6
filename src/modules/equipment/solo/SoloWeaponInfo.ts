/*
 * Fills the detail panel for one weapon. A call to show() keeps the item, hides the node for null,
 * and otherwise sets the picture, the text rows, the sell button and the lock mark. The kept item
 * is read again when one of two equipment events arrives, so the mark can change without another
 * show().
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, RichText, ref, refs, Sprite, withCommas } from '@/engine';
import { BindMark } from '@/modules/general/equipment/BindMark';
import { isLockable } from '@/rules/items';
import { largePicture } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const ORANGE = 0xd2660a;

/** Details of the selected duel weapon. */
export class SoloWeaponInfo extends UIItem {
  _rows = refs(RichText);

  private _icon = ref(Sprite, 'spIcon');
  private _btnLock = ref(BindMark, 'btnLock');
  private _btnSell = ref(Node, 'btnSell');

  private _item: EquipmentData | null = null;

  get item(): EquipmentData | null {
    return this._item;
  }

  override start(): void {
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._updateLockStatus);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._updateLockStatus);
  }

  /** Shows a weapon; only unworn ones can be sold. */
  show(item: EquipmentData | null, canSell: boolean): void {
    this._item = item;
    this.node.active = item !== null;
    if (!item) {
      return;
    }
    this._btnSell.active = canSell;
    showAsyncImage(this._icon, largePicture(item.icon));
    const colors = ColorConfig.GENERAL_RICH_TEXT_COLOR;
    // Qualities count from 1, and those beyond the table take its last colour: with 5 colours,
    // quality 7 gives min(7, 5) - 1 = 4.
    const color = colors[Math.min(item.qualityType, colors.length) - 1];
    const texts = [
      `${color}${item.name}</c>`,
      String(item.jsonLevel),
      StringUtil.rich(`${item.effectName}+${withCommas(item.effectJsonVal)}`, ORANGE),
      nameOfNext(item) || getText('solo.top'),
    ];
    // Texts are matched to rows by place alone, so both must keep the same order.
    this._rows.forEach((row, place) => {
      row.text = texts[place];
    });
    this._updateLockStatus();
  }

  private _updateLockStatus(): void {
    // An event may come while nothing is shown, so null is passed on then too, as for a weapon
    // that cannot be locked.
    this._btnLock.show(this._item && isLockable(this._item) ? this._item : null);
  }
}

/** Name of the weapon that two of these make; empty for the best of its kind. */
export function nameOfNext({ id }: EquipmentData): string {
  const { itemComposite, equipment } = StaticData.instance;
  // An id that makes nothing is looked up as 0; when no item is found the name is empty, and
  // show() writes the 'solo.top' text instead.
  return equipment.getItemById(itemComposite.itemtMap.get(id) ?? 0)?.name ?? '';
}
