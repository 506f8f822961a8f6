import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { StorageMgr } from '@/login/StorageMgr';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import type { ActivityInfo, PatFaceInfo } from './ActivityInfos';

/** The pictures that greet the player in his city, one after another, once for each time that he enters a server. */
export class PatFace extends Model {
  /** The picture that was shown or left out last; 0 before the first. */
  private _curIndex = 0;
  private _patFaceInfo?: ActivityInfo<ACTIVITY_TYPE.PATFACE>;

  constructor() {
    super('PatFace');
    this.on(EventEnum.PAT_FACE, this._initData);
  }

  override destroy(): void {
    this._unRegist();
  }

  /** Begins as soon as both the pictures and the city are there, unless the guide leads the player. */
  checkShowPatface(): void {
    if (this._patFaceInfo && this._curIndex === 0 && isInCity()) {
      this._showNextPatFace();
    }
  }

  _showNextPatFace(): void {
    this._curIndex++;
    this._showPatFaceView(this._curIndex);
  }

  private _showPatFaceView(index: number): void {
    const info = this._patFaceInfo?.[index];
    if (!info) {
      return;
    }
    if (isSwitchedOff(index) || !isMeantForChannel(info)) {
      this._showNextPatFace();
    } else {
      UIManager.instance.open(ViewModule.PATFACE_VIEW, index, info);
    }
  }

  private _initData(): void {
    this._patFaceInfo = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.PATFACE);
    this.checkShowPatface();
  }

  private _unRegist(): void {
    EventCenter.instance.off(EventEnum.PAT_FACE, this._initData, this);
  }
}

/** Storage key for the day on which the player has hidden a poster. */
export function notShowKey(index: number): string {
  const { server, loginname } = Account.get();
  return `patface${server.ident}${loginname}i${index}`;
}

/** The city's menus come after it, and have to lie below. */
function isInCity(): boolean {
  const hasOpened = (view: ViewModule) => UIManager.instance.getView(view) !== null;
  return (
    hasOpened(ViewModule.MAIN_CITY_VIEW) &&
    hasOpened(ViewModule.MENU_VIEW) &&
    !NewGuideMgr.instance.isGuideStart
  );
}

function isSwitchedOff(index: number): boolean {
  const time = StorageMgr.instance.get<number>(notShowKey(index));
  return time !== null && !DateTimeUtil.checkIsLastDay(time);
}

function isMeantForChannel({ plat = [] }: PatFaceInfo): boolean {
  const channel = SDKMgr.instance.getPlatform();
  return plat.some((code) => String(code) === channel);
}
