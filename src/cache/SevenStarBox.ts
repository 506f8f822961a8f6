import { EventEnum } from '@/core/enum/EventEnum';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

type State = Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD'];

/** The box and the wheel of the seven stars, which take turns: the player's keys, and the chests that he can open. */
export class SevenStarBox extends Model {
  private readonly _states = new Map<ACTIVITY_TYPE, State>();

  constructor() {
    super('SevenStarBox');
    this.hear(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, this._onLoad);
  }

  get keyNum(): number {
    return Math.max(0, ...[...this._states.values()].map(({ times }) => times));
  }

  /** Bit n is set while chest n can be opened. */
  get openIndex(): number {
    return [...this._states.values()].reduce((bits, { openIndex }) => bits | openIndex, 0);
  }

  private _onLoad(state: State): void {
    this._states.set(state.activityType, state);
    EventCenter.instance.emit(EventEnum.ACTIVITY_ROTARY_INFO_LOAD, state);
  }
}
