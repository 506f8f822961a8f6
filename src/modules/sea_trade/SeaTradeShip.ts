import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Animator, Node, Picture, ref } from '@/engine';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { INK } from '@/theme';
import { playPlistAsyncAni } from '@/utils/asyncPictures';
import { type SelfInfo, ShipBase } from './ShipBase';

const SELECTED = INK.loss;
const RESTING = 0xebfafd;
const OWN = 0x8fe6a8;
/** The pictures of the countries' sails. */
const SAILS: Partial<Record<number, string>> = {
  [COUNTRY_TYPE.SHU]: 'shu',
  [COUNTRY_TYPE.WU]: 'wu',
  [COUNTRY_TYPE.WEI]: 'wei',
};
/** The hull in the waves. */
const WAKE = 'effect/ui/sea_trade/ship';
/** From the left end of the level to the middle of the country's seal. */
const SEAL = 19;

/** A ship on the sea, its sails in the colour of its country. */
export class SeaTradeShip extends ShipBase {
  private _body = ref(Node, 'body');
  private _sails = ref(Picture, 'body/sails');
  private _icon = ref(Animator, 'body/icon');
  private _ring = ref(Node, 'ring');

  private _isOwn = false;
  private _onSelect: (accId: number) => void = () => {};

  override onLoad(): void {
    super.onLoad();
    playPlistAsyncAni(this._icon, WAKE, undefined, { sample: 6 });
  }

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
    this._flag.node.x = this._lvl.node.x - this._lvl.node.width - SEAL;
    this._sails.path = `ui/scenes/sea_trade/sailing/${SAILS[ship.countryId] ?? 'wu'}`;
    this.setSelect(false);
  }

  /** Ships in front are larger than those behind. */
  set size(scale: number) {
    this._body.scale = scale;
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
