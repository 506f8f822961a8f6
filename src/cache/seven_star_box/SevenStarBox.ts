import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { type StarActivity, StarBox } from './StarBox';

/** State of the two activities of the seven stars, a box and a dial. */
export class SevenStarBox extends Model {
  /** Lines about the player's prizes, the latest first. */
  readonly rewardHintsList: string[] = [];

  private readonly _boxes = new Map<StarActivity, StarBox>();
  /** Activity that the server has told about last on this link, and the one that the player draws from. */
  private _told: StarActivity | null = null;
  private _present: StarActivity = ACTIVITY_TYPE.SEVENSTAR_BOX;

  constructor() {
    super('SevenStarBox');
    this.hear(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, this._onLoad);
    this.hear(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, this._onDraw);
    this.on(EventEnum.RELOGIN_SUCCESS, () => {
      this._told = null;
    });
  }

  of(type: StarActivity): StarBox {
    const box = this._boxes.get(type) ?? new StarBox(type, this.rewardHintsList);
    this._boxes.set(type, box);
    return box;
  }

  /**
   * Makes an activity the target of draws and choices: they name none, and the server takes the one
   * that it was asked about last.
   */
  turnTo(activityType: StarActivity): void {
    this._present = activityType;
    if (activityType !== this._told) {
      Connection.get().send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
    }
  }

  private _onLoad(state: Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD']): void {
    this._told = state.activityType;
    const box = this.of(state.activityType);
    box.keyNum = state.times;
    box.openIndex = state.openIndex;
    EventCenter.instance.emit(EventEnum.ACTIVITY_ROTARY_INFO_LOAD, state);
    this._checkPoint(state.activityType);
  }

  private _onDraw(prize: Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD']): void {
    const activityType = this._present;
    this.of(activityType).useKey();
    EventCenter.instance.emit(EventEnum.ACTIVITY_ROTARY_REWARD, { ...prize, activityType });
    this._checkPoint(activityType);
  }

  private _checkPoint(type: StarActivity): void {
    Account.get().role.activity.emitCheckPoint(type);
  }
}
