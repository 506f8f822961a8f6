/*
 * Shows the hosts of one corps and decides who sits on the free seat. `show` sets the corps and
 * plays the greeting for a new one; events about the player lead straight to `_seat`, which works
 * out the seating again from the cached role. The guest node's own `active` flag serves as the
 * memory of the previous seating.
 */
import { Account } from '@/cache/account/Account';
import type { CropInfo } from '@/cache/crops/CropInfo';
import { CDManager } from '@/cache/role/CDManager';
import { countryOf } from '@/config/CountryConfig';
import { onPage } from '@/core/common/onPage';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ease, Node, Picture, ref, stopTweens, tween } from '@/engine';

const { NONE, APPLY, CROPS } = CropsStateEnum;
/** Height of the hosts' feet behind the table. */
const FOOT = onPage(0, 698).y;

/** Painted feast of a corps. An applicant's figure takes the free seat. */
export class CropFeast extends UIItem {
  private _gap = ref(Node, 'gap');
  private _guest = ref(Node, 'guest');
  private _applied = ref(Node, 'applied');
  private _hosts = ref(Picture, 'hosts');

  private _info: CropInfo | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROPS_STATE_UPDATE, this._seat);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._seat);
    this.on(EventEnum.CROP_HAS_LEGION_STAT_CHANGED, this._seat);
    this.on(EventEnum.CD_TIME_UPDATE, this._seat);
  }

  /** Shows the hosts of a corps, or nobody without one. */
  show(info: CropInfo | null): void {
    // After null, whichever corps follows counts as new.
    const isNew = info !== null && info.crops_id !== this._info?.crops_id;
    this._info = info;
    this._hosts.path = info ? `ui/scenes/corps_list/hosts/${countryOf(info.country_id).name}` : '';
    if (isNew) {
      this._greet();
    }
    this._seat();
  }

  /** Plays the greeting: the hosts raise their cups. */
  private _greet(): void {
    const { node } = this._hosts;
    // An interrupted greeting would leave the hosts raised, so the old movement is stopped and
    // their height reset.
    stopTweens(node);
    node.y = FOOT;
    tween(node)
      .to(0.15, { y: FOOT + 8 }, ease.sineOut)
      .to(0.25, { y: FOOT }, ease.sineIn)
      .start();
  }

  private _seat(): void {
    const { crops } = Account.get().role;
    const { _info: info, _guest: guest } = this;
    const isResting = CDManager.instance.getCDTime(CDTimeEnum.JOIN_CORPS) > 0;
    // An `appliedId` of 0 matches whichever corps is shown, while 7 matches corps 7 alone.
    const isWaiting = crops.cropsState === APPLY && [0, info?.crops_id].includes(crops.appliedId);
    const isMember = crops.cropsState === CROPS && info?.crops_id === crops.cropsId;
    // Read before `active` is overwritten below. Having no corps counts as seated, so that a
    // hidden guest does not pop up.
    const wasThere = guest.active || !info;
    this._gap.active = info !== null && crops.cropsState === NONE && !isResting;
    guest.active = info !== null && (isWaiting || isMember);
    this._applied.active = guest.active && isWaiting;
    // Members take their seat without the effect.
    if (isWaiting && !wasThere) {
      pop(guest);
    }
  }
}
