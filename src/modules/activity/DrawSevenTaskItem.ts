import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import type { Protocol_S2C_DrawSevenTaskNumInfo } from '@/network/protocol/ProtocolOnlineReward';
import type { SevenDayMilestoneRow } from '@/static_data/SevenRegisterJson';
import { OfferState } from '@/theme/OfferState';
import { getText } from '@/utils/getText';

type BoxRecord = Pick<Protocol_S2C_DrawSevenTaskNumInfo, 'drawTaskNum'>;

/** A chest that opens once enough tasks of the first week are finished. */
export class DrawSevenTaskItem extends UIItem {
  /** Pictures of a chest that can be opened, and of one that has been. */
  _reachable = '';
  _drawn = '';

  private _offer = ref(OfferState, '.');
  private _icon = ref(Picture, 'goods/icon');
  private _info = ref(Label, 'info');

  private _xmlData: SevenDayMilestoneRow | null = null;

  get xmlData(): SevenDayMilestoneRow | null {
    return this._xmlData;
  }

  initData(
    _ident: number,
    taskNum: number,
    { drawTaskNum }: BoxRecord,
    row: SevenDayMilestoneRow,
    done: number,
  ): void {
    this._xmlData = row;
    this._info.text = getText('draw.seven.reward.text10', taskNum);
    if (drawTaskNum.includes(taskNum)) {
      this.setBoxStatus();
    } else if (done >= taskNum) {
      this._offer.state = 'ready';
      this._icon.path = this._reachable;
    }
  }

  /** The player has what was in it. */
  setBoxStatus(): void {
    this._offer.state = 'got';
    this._icon.path = this._drawn;
  }
}
