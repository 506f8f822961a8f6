import { Animator, Node, ref } from '@/engine';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { type SelfInfo, ShipBase } from './ShipBase';
import { showFlag } from './showFlag';

const SELECTED = 0xff0000;
const RESTING = 0xebfafd;
const OWN = 0x8fe6a8;
/** From the name to the seal of the country. */
const SEAL = 16;

/** A ship on the sea, its sails in the colour of its country. */
export class SeaTradeShip extends ShipBase {
  protected override _flags = ref(Node, 'body');
  private _icon = ref(Animator, 'body/icon');
  private _ring = ref(Node, 'ring');
  private _seals = ref(Node, 'role_info/seals');

  private _isOwn = false;
  private _onSelect: (accId: number) => void = () => {};

  initData(
    ship: SeaShip | undefined,
    selfInfo: SelfInfo | null,
    onSelect: (accId: number) => void = () => {},
  ): void {
    if (!ship?.accId) {
      return;
    }
    this._isOwn = ship.accId === selfInfo?.accId;
    this._onSelect = onSelect;
    this._showShip(ship);
    showFlag(this._seals, ship.countryId);
    this._seals.x = this._role.node.x - this._role.node.width / 2 - SEAL;
    this.setSelect(false);
    StaticDataUtil.playPlistAsyncAni(this._icon, 'effect/ui/sea_trade/ship', undefined, {
      sample: 6,
    });
  }

  /** Ships in front are larger than those behind. */
  set size(scale: number) {
    this._flags.scale = scale;
  }

  setSelect(isSelect: boolean): void {
    const color = this._isOwn ? OWN : RESTING;
    this._role.node.color = isSelect ? SELECTED : color;
    this._ring.active = isSelect;
  }

  onTap(): void {
    this._onSelect(this.accId);
  }
}
