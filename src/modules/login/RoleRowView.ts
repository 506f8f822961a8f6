/*
 * Draws what all role rows share and keeps one of them marked. A row gets its role and its chooser
 * through init, subclasses fill the card with _show and _showValue, and a touch moves the mark
 * before the role goes to the chooser.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { type Layout, Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

const COUNTRY_PICTURES: Partial<Record<number, string>> = {
  [COUNTRY_TYPE.SHU]: 'ui_country3',
  [COUNTRY_TYPE.WEI]: 'ui_country1',
  [COUNTRY_TYPE.WU]: 'ui_country2',
};
const OTHER_COUNTRY = 'ui_country1';

/** The screen around the rows. */
export interface RoleChooser<Role> {
  set currentRole(role: Role);
}

/** Role to choose from. */
export abstract class RoleRowView<Role> extends UIView {
  private _country = ref(Sprite, 'country');
  private _isDefault = ref(Node, 'is_default');
  private _figure = ref(Node, 'ui_figure1');
  private _defaultFigure = ref(Node, 'ui_figure2');
  private _selected = ref(Node, 'selected');

  private _role!: Role;
  private _parent!: RoleChooser<Role>;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTouch, this);
  }

  override init(role: Role, parent: RoleChooser<Role>): void {
    this._role = role;
    this._parent = parent;
  }

  set selected(isSelected: boolean) {
    this._selected.active = isSelected;
  }

  protected _show(name: string, countryId: number, isDefault: boolean): void {
    writeText(this.node, 'role_name', name);
    // An id that is not in the table still gets a picture, so the path is never left incomplete.
    const picture = COUNTRY_PICTURES[countryId] ?? OTHER_COUNTRY;
    showAsyncImage(this._country, VexaPath.COUNTRY + picture);
    this._isDefault.active = isDefault;
    this._figure.active = !isDefault;
    this._defaultFigure.active = isDefault;
    // This sets the mark alone. The chooser hears of a role only through a touch, so the default
    // role does not reach currentRole from here.
    this.selected = isDefault;
  }

  /** Writes a value, and before it what it is. */
  protected _showValue(name: string, caption: string, value: number): void {
    writeText(this.node, name, getText(caption));
    writeText(this.node, `${name}2`, inShort(value));
  }

  private _onTouch(): void {
    for (const row of this.node.parent?.children ?? []) {
      // Children of the list that are not rows have no such component and are passed over.
      const other = row.getComponent(RoleRowView);
      if (other) {
        other.selected = other === this;
      }
    }
    this._parent.currentRole = this._role;
  }
}

/** Puts a few rows in the middle of their list, where many would fill it. */
export function centreRows(list: Layout): void {
  // Takes back the shift of an earlier call, so that repeated calls do not add up. The layout must
  // be updated before its width is read.
  list.paddingLeft = list.paddingRight;
  list.updateLayout();
  // A list of 600 in a parent of 1000 moves by 200. A list wider than its parent gives a negative
  // room and stays where it is.
  const room = (list.node.parent?.width ?? 0) - list.node.width;
  list.paddingLeft += Math.max(0, room / 2);
  list.updateLayout();
}
