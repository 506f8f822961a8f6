/*
 * Shows the chest of one day in the state that the payment panel reports. A tap moves the mark to
 * this chest and passes the day on to the panel, which shows the gifts and sends the request to
 * draw them.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, type PointerInput, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { dayName } from './dayName';
import type { SuccessionPayView } from './SuccessionPayView';

/** States of a day's chest. */
export enum BOX_STATUS_ENUM {
  /**
   * The other values are indices into `BOX_ICONS`, so their order must match the pictures; -1 has
   * none, and `init` then leaves the icon alone.
   */
  NONE = -1,
  CLOSED = 0,
  OPENED = 1,
  GREY = 2,
}

/** The chest of a day: a tap shows what is in it, and opens it when it can be opened. */
export class SuccessionPayBoxItemView extends UIItem {
  /** Pictures by `BOX_STATUS_ENUM`. */
  static readonly BOX_ICONS = ['c337_1', 'c337_2', 'c337_3'] as const;

  private _title = ref(Label, 'day/title');
  private _icon = ref(Sprite, 'box/icon');
  private _selected = ref(Node, 'box/selected');
  private _arrow = ref(Node, 'arrow');

  private _view: SuccessionPayView | null = null;
  private _day = 0;

  override init(view: SuccessionPayView, day: number): void {
    // A chest that has been destroyed meanwhile must not be filled.
    if (!this.isValid) {
      return;
    }
    this._view = view;
    this._day = day;
    this._title.text = dayName(day);
    const status = this._status;
    if (status !== BOX_STATUS_ENUM.NONE) {
      const picture = SuccessionPayBoxItemView.BOX_ICONS[status];
      showAsyncImage(this._icon, `${VexaPath.UI}common/c/${picture}`);
    }
  }

  set selected(isSelected: boolean) {
    this._selected.active = isSelected;
    this._arrow.active = isSelected;
  }

  /**
   * Called without an event, it only selects the chest and shows the gifts; drawing needs a real
   * tap on a closed one.
   */
  onTap(event?: PointerInput): void {
    for (const node of this.node.parent?.children ?? []) {
      const box = node.getComponent(SuccessionPayBoxItemView);
      if (box) {
        box.selected = box === this;
      }
    }
    const canOpen = this._status === BOX_STATUS_ENUM.CLOSED;
    this._view?.onOpenBox(this._day, event !== undefined && canOpen);
  }

  /**
   * Computed on each read, so a tap sees the panel's latest state even if the picture is older.
   * Without a panel the result is `GREY`.
   */
  private get _status(): BOX_STATUS_ENUM {
    const { _view: view, _day: day } = this;
    const isDrawn = view?.getRewardStatusWithDay(day) === true;
    const isPaid = (view?.activityDay ?? 0) > day;
    if (isDrawn) {
      return BOX_STATUS_ENUM.OPENED;
    }
    return isPaid ? BOX_STATUS_ENUM.CLOSED : BOX_STATUS_ENUM.GREY;
  }
}
