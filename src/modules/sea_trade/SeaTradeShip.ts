import { countryOf } from '@/config/CountryConfig';
import { Animator, Label, Node, Picture, ref } from '@/engine';
import type { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { INK } from '@/theme';
import { playPlistAsyncAni } from '@/utils/asyncPictures';
import { CountryFlag } from './CountryFlag';
import { type SelfInfo, ShipBase } from './ShipBase';

const SELECTED = INK.loss;
const RESTING = 0xebfafd;
const OWN = 0x8fe6a8;
/** The hull in the waves. */
const WAKE = 'effect/ui/sea_trade/ship';
/** The width of the country's seal, from it to the name and on to the level, and what is left free at both ends. */
const [SEAL, GAP, END] = [24, 7, 9];

/** A ship on the sea, its sails in the colour of its country. */
export class SeaTradeShip extends ShipBase {
  protected override _role = ref(Label, 'board/role');
  protected override _lvl = ref(Label, 'board/lvl');
  protected override _flag = ref(CountryFlag, 'board/flag');
  protected override _time = ref(Label, 'guard/time');
  private _plate = ref(Node, 'board/plate');
  private _guard = ref(Node, 'guard');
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
    this._lineUp();
    this._sails.path = `ui/scenes/sea_trade/sailing/${countryOf(ship.countryId, 'wu').name}`;
    this.setSelect(false);
  }

  protected override _showTime(): void {
    super._showTime();
    this._guard.active = this._isProtected;
  }

  private _lineUp(): void {
    const { node: name } = this._role;
    const { node: level } = this._lvl;
    const width = SEAL + GAP + name.width + GAP + level.width;
    this._plate.width = width + 2 * END;
    this._flag.node.x = (SEAL - width) / 2;
    name.x = SEAL + GAP - width / 2;
    level.x = width / 2 - level.width;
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
