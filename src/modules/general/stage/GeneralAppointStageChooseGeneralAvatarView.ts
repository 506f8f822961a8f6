/*
 * Draws one general as a row of the choice and reports taps on it. The view that builds the rows
 * calls init with the data and itself; a tap then moves the highlight and hands the general to
 * setCurrentGeneral. The choice itself is held by that view, while the highlight is spread over
 * the rows.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, type PointerInput, ref, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import type { GeneralAppointStageChooseGeneralView } from './GeneralAppointStageChooseGeneralView';
import { showPerson } from './showPerson';

/** General to choose for the appointment stage. */
export class GeneralAppointStageChooseGeneralAvatarView extends UIView {
  private _picture = ref(Sprite, 'avatar');
  private _quality = ref(Sprite, 'quality');
  private _name = ref(Label, 'name');
  private _highlight = ref(Node, 'active');

  private _general: GeneralRow | null = null;
  private _parent: GeneralAppointStageChooseGeneralView | null = null;

  set active(value: boolean) {
    this._highlight.active = value;
  }

  override init(general: GeneralRow, parent: GeneralAppointStageChooseGeneralView): void {
    this._general = general;
    this._parent = parent;
    showPerson(general, { picture: this._picture, name: this._name, quality: this._quality });
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTap, this);
  }

  private _onTap(event: PointerInput): void {
    event.stopPropagation();
    const { parent } = this.node;
    // Each row under the same parent is set, so the highlight leaves the former choice without
    // anyone remembering which it was.
    for (const other of parent?.getComponentsInChildren(
      GeneralAppointStageChooseGeneralAvatarView,
    ) ?? []) {
      other.active = other === this;
    }
    if (this._general) {
      this._parent?.setCurrentGeneral(this._general);
    }
  }
}
