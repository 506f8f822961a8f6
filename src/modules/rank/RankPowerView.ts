import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { RankPowerList } from './RankPowerList';

/** List of the ways to more fight power, the most neglected first. */
export class RankPowerView extends UIView {
  private _list = ref(SuperScrollView, 'board/list');

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_RANK_POWER_PROGRESS, this._onProgress);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  /** The player comes back from one of the ways. */
  override onRestart(): void {
    this._ask();
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_RANK_POWER_PROGRESS);
  }

  private _onProgress(totals: Answers['S_2_C_RANK_POWER_PROGRESS']): void {
    void this._list.setData(RankPowerList.instance().getMinObjectList(totals));
  }
}
