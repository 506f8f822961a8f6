/*
 * Draws one row of the ship list in its plain or selected look. ShipBase fills in the ship's data,
 * and this class adds the background, the list index and the colours.
 */
import { Label, Node, ref } from '@/engine';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { KitSprite } from '@/theme';
import { type SelfInfo, ShipBase } from './ShipBase';

/** The colours of names and captions, and of values. */
const SELECTED = [0xebfafd, 0xfeffaa] as const;
const RESTING = [0x78a3a1, 0xacb7b5] as const;

/** A ship in the list of those under way; the player's own is green. */
export class ShipItem extends ShipBase {
  protected override _role = ref(Label, 'role');
  protected override _lvl = ref(Label, 'lvl');
  private _ground = ref(KitSprite, '');
  private _timeTag = ref(Node, 'time_tag');
  private _select = ref(Node, 'select');

  private _selectIndex = 0;
  private _isSelect = false;

  get selectIndex(): number {
    return this._selectIndex;
  }

  get isSelect(): boolean {
    return this._isSelect;
  }

  initData(ship: SeaShip | undefined, selfInfo: SelfInfo | null, index: number): void {
    // Without a ship or an account number the row keeps what it showed before.
    if (!ship?.accId) {
      return;
    }
    this._selectIndex = index;
    // While selfInfo is null the comparison is with undefined, so no row counts as the player's
    // own.
    this._ground.part = ship.accId === selfInfo?.accId ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._showShip(ship);
    // Filling a row clears its selection, so a caller that wants it selected has to call setSelect
    // afterwards.
    this.setSelect(false);
  }

  setSelect(isSelect: boolean): void {
    this._isSelect = isSelect;
    this._select.active = isSelect;
    const [name, value] = isSelect ? SELECTED : RESTING;
    this._role.node.color = name;
    this._timeTag.color = name;
    this._lvl.node.color = value;
    this._time.node.color = value;
  }
}
