import { Account } from '@/cache/account/Account';
import type { CropInfo } from '@/cache/crops/CropInfo';
import { CDManager } from '@/cache/role/CDManager';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { Node, Picture, ref } from '@/engine';
import { countryOf } from './countries';

const { NONE, APPLY, CROPS } = CropsStateEnum;

/** A corps at its table, with a free place for the player, where he sits down once he has applied. */
export class CropFeast extends UIItem {
  private _gap = ref(Node, 'gap');
  private _guest = ref(Node, 'guest');
  private _applied = ref(Node, 'guest/applied');
  private _hosts = ref(Picture, 'hosts');

  private _info: CropInfo | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROPS_STATE_UPDATE, this._seat);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._seat);
    this.on(EventEnum.CROP_HAS_LEGION_STAT_CHANGED, this._seat);
    this.on(EventEnum.CD_TIME_UPDATE, this._seat);
  }

  /** Without a corps nobody sits there. */
  show(info: CropInfo | null): void {
    this._info = info;
    this._hosts.path = info ? `ui/scenes/corps_list/hosts/${countryOf(info.country_id).name}` : '';
    this._seat();
  }

  private _seat(): void {
    const { cropsState, cropsId } = Account.get().role.crops;
    const { _info: info, _guest: guest } = this;
    const isResting = CDManager.instance.getCDTime(CDTimeEnum.JOIN_CORPS) > 0;
    const isWaiting = cropsState === APPLY;
    const wasThere = guest.active || !info;
    this._gap.active = info !== null && cropsState === NONE && !isResting;
    this._applied.active = isWaiting;
    guest.active =
      info !== null && (isWaiting || (cropsState === CROPS && info.crops_id === cropsId));
    if (isWaiting && guest.active && !wasThere) {
      pop(guest);
    }
  }
}
