/*
 * Draws one row of the weapon list as a general's head and tells the rest of the program when that
 * head is selected. Data comes in through setData or straight through initItem, and a row that
 * starts out selected takes the same path as a later call of onSelect: it lights up, then emits
 * the event with itself as the argument. Listeners read the weapon back from the item, so it is
 * stored before anything else happens.
 */
import { EventCenter } from '@/cache/EventCenter';
import { SuperListItem } from '@/core/common/SuperListItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Heads of generals whom the player lacks are darker. */
const ABSENT = 0x8a7f78;

/** The weapon, whether its general is chosen, and whether it has been made. */
export type WeaponRow = readonly [
  weapon: ExclusiveWeaponData,
  isSelected: boolean,
  hasWeapon: boolean,
];

/** The head of a general in a list of exclusive weapons. */
export class GeneralWeaponHeadItem extends SuperListItem {
  private _icon = ref(Sprite, 'spIcon');
  private _quality = ref(KitSprite, 'spQuality');
  private _name = ref(Label, 'lbName');
  private _selected = ref(Node, 'spSelected');
  private _weaponMark = ref(Node, 'spWeapon');
  private _choiceMark = ref(Node, 'spChoose');

  private _itemData: ExclusiveWeaponData | null = null;

  get itemData(): ExclusiveWeaponData | null {
    return this._itemData;
  }

  get chooseNodeStatus(): boolean {
    return this._choiceMark.active;
  }

  override setData([weapon, isSelected, hasWeapon]: WeaponRow): void {
    this.initItem(weapon, isSelected, hasWeapon);
  }

  initItem(weapon: ExclusiveWeaponData, isSelected = false, hasWeapon = false): void {
    this._itemData = weapon;
    const row = StaticData.instance.general.getGeneralById(weapon.generalId);
    const quality = row?.qualityType ?? 0;
    // The weapon's own general name goes first; the table's name is only a fallback, and a general
    // missing from the table leaves an empty text and quality 0.
    this._name.text = weapon.generalName || (row?.name ?? '');
    this._name.node.color = QUALITY_INK[quality];
    this._quality.part = `ui/kit/cells/${quality}`;
    this._icon.node.color = weapon.hasGeneral ? 0xffffff : ABSENT;
    showAsyncImage(this._icon, picturePath(row?.icon));
    this._weaponMark.active = hasWeapon;
    // A false flag does not take the highlight off, so whoever uses a row again must call
    // selectStatus(false) first.
    if (isSelected) {
      this.onSelect();
    }
  }

  onSelect(): void {
    this.selectStatus(true);
    EventCenter.instance.emit(EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT, this);
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  chooseStatus(isChosen: boolean): void {
    this._choiceMark.active = isChosen;
  }
}
