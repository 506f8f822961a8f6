import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIItem } from '@/core/common/UIItem';
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** Leads to the gifts of one kind, and tells when the first of them ends. Without gifts it hides. */
export class PushGiftBtn extends UIItem {
  private _timeLb = ref(Label, 'time');
  private _type = PUSH_GIFT_TYPE.LEVEL;
  /** When the gift that is counted down ends, by the server's clock. */
  private _curTime = 0;

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onClickBtn, this);
    // Heard while hidden too, since new gifts show the button again.
    this.on(EventEnum.PUSH_GIFT_INFO, this._loadData);
  }

  override onEnable(): void {
    this._loadData();
  }

  initData(type: PUSH_GIFT_TYPE): void {
    this._type = type;
  }

  /** Looks which gifts are left. */
  _loadData(): void {
    const gifts = Account.get().role.activity.curPushGiftMap.get(this._type) ?? [];
    const ends = gifts.map(({ time }) => time).filter((time) => this._secondsTo(time) > 0);
    this._curTime = Math.min(...ends);
    this.unschedule(this._timeCount);
    this.node.active = ends.length > 0;
    if (ends.length > 0) {
      this._showTime();
      this.schedule(this._timeCount, 1);
    }
  }

  private readonly _timeCount = (): void => {
    if (this._secondsTo(this._curTime) > 0) {
      this._showTime();
    } else {
      this._loadData();
    }
  };

  private _secondsTo(time: number): number {
    return time - KeepAlive.instance.serverUTCTime;
  }

  private _showTime(): void {
    const left = this._secondsTo(this._curTime);
    this._timeLb.text = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE);
  }

  private _onClickBtn(): void {
    UIManager.instance.open(
      this._type === PUSH_GIFT_TYPE.LEVEL
        ? ViewModule.PUSH_GIFT_VIEW
        : ViewModule.SUPREMACY_PUSH_GIFT_VIEW,
    );
  }
}
