/*
 * Draws one general as an entry to tap: frame, icon, name in the ink of his quality, and a mark if
 * he stands in the default formation. `init` fills the entry and keeps the parent. A tap then
 * hands the entry itself to the parent, which can read `general` and set `selected`; the entry
 * does not select itself.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** General to choose; the id 0 means none. */
export type GeneralChoice = Pick<GeneralData, 'id' | 'name'>;

/** Has entries of which one is selected. */
export interface GeneralChooser {
  onGeneralChoose(entry: ArenaGeneralItemView): void;
}

/** General in a selection list. */
export class ArenaGeneralItemView extends UIView {
  private _ndSelected = ref(Node, 'selected');
  private _spFrame = ref(Sprite, 'spFrame');
  private _spIcon = ref(Sprite, 'spIcon');
  private _name = ref(Label, 'name');
  private _formation = ref(Node, 'formation');

  private _parent: GeneralChooser | null = null;
  private _general: GeneralChoice = { id: 0, name: '' };

  get general(): GeneralChoice {
    return this._general;
  }

  get isSelected(): boolean {
    return this._ndSelected.active;
  }

  set selected(isSelected: boolean) {
    this._ndSelected.active = isSelected;
  }

  override init(parent: GeneralChooser, general: GeneralChoice): void {
    this._parent = parent;
    this._general = general;
    this._name.text = general.name;
    // Has to come before `_showGeneral`, which replaces cream with the ink of the quality; only
    // the choice of none keeps it.
    this._name.node.color = INK.cream;
    const fighters = Account.get().role.formation.getDefaultFormation()?.generals_pos;
    // Without a default formation the lookup gives undefined, and the mark is hidden.
    this._formation.active = Boolean(fighters?.get(general.id));
    if (general.id !== 0) {
      this._showGeneral(general.id);
    }
  }

  override onLoad(): void {
    super.onLoad();
    // The parent is read at the tap, so the listener can be set before `init` has run; until then
    // a tap does nothing.
    this.node.on('click', () => this._parent?.onGeneralChoose(this));
  }

  private _showGeneral(id: number): void {
    const { general } = StaticData.instance;
    this._name.node.color = QUALITY_INK[general.getGeneralQualityById(id)];
    showAsyncImage(this._spFrame, general.getGeneralQualitySpriteById(id));
    const icon = general.getNodeAttribute(id, 'icon');
    if (icon) {
      showAsyncImage(this._spIcon, picturePath(icon));
    }
  }
}
