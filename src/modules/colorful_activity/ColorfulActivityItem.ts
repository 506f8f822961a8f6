/*
 * Shows one event of the window's list and reports a tap on it to the window. The window fills the
 * row first, then marks the chosen one and has the hint checked, so the row keeps only its event
 * and the callback. Hint events reach it by event type, and it answers those for its own.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { panelOf } from './colorfulPanels';

const CHOSEN = 0xffffcc;
const RESTING = 0xae7875;
const FAINT = 170;

/** An event in the list of the colourful window. */
export class ColorfulActivityItem extends UIView {
  override isStopEvent = false;

  private _selSpr = ref(Node, 'selSpr');
  private _resting = ref(Node, 'resting');
  private _redPoint = ref(Node, 'redPoint');
  private _nameLb = ref(Label, 'nameLb');
  private _sign = ref(Picture, 'sign');

  /**
   * Stays -1 until `initData` has run; `onSelect` ignores taps until then.
   */
  private _ident: ACTIVITY_TYPE | -1 = -1;
  private _selFunc: (type: ACTIVITY_TYPE) => void = () => {};

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_POINT_CHECK, this._checkPoint);
  }

  initData(type: ACTIVITY_TYPE, select: (type: ACTIVITY_TYPE) => void): void {
    this._ident = type;
    this._selFunc = select;
    // An empty text also falls through to the bare number, so a row is readable without a
    // translation.
    this._nameLb.text = getText(`colorful.activity.${type}`) || `id :${type}`;
    this._sign.path = `ui/sign/${panelOf(type)?.sign ?? '活动'}`;
    // Rows added after the chosen one were not there when it was marked, so each starts at rest.
    this.showSel(false);
    this.showRedPoint(false);
  }

  get ident(): ACTIVITY_TYPE | -1 {
    return this._ident;
  }

  showSel(isSelected: boolean): void {
    this._selSpr.active = isSelected;
    this._resting.active = !isSelected;
    this._nameLb.node.color = isSelected ? CHOSEN : RESTING;
    this._sign.node.opacity = isSelected ? 255 : FAINT;
  }

  showRedPoint(isShown: boolean): void {
    this._redPoint.active = isShown;
  }

  onSelect(): void {
    if (this._ident !== -1) {
      this._selFunc(this._ident);
    }
  }

  private _checkPoint(type: ACTIVITY_TYPE): void {
    // The event carries a single type and is heard by each loaded row.
    if (type === this._ident) {
      this.showRedPoint(Account.get().role.activity.checkShowActivityHint(type));
    }
  }
}
