/*
 * Requests the player's matches on start and again at each status event, and rebuilds the list
 * when the answer arrives as an event of its own. The last answer is kept in _records, so refresh
 * can redraw without asking. While the rows are built, their verdicts are added up to decide
 * whether the player is out.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIView } from '@/core/common/UIView';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref, ScrollView } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { FightRecord } from '@/network/protocol/ProtocolCompetition';
import { refill } from './refill';
import { SelfBattleRecordItem } from './SelfBattleRecordItem';

/** Number of lost matches allowed in the first stage; later there are none. */
const LOSSES_ALLOWED = 1;

/** The player's own matches. */
export class SelfBattleRecordView extends UIView {
  _recordPfb = prefabRef();

  private _outTips = ref(Node, 'board/out');
  private _nobody = ref(Node, 'board/empty');
  private _scroll = ref(ScrollView, 'board/scroll');

  private _records: readonly FightRecord[] = [];

  override onLoad(): void {
    super.onLoad();
    // Hidden until the records show that the player is out.
    this._outTips.active = false;
    this.on(EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY, this._onRecord);
    this.on(EventEnum.COMPETITION_ON_STATUS, this._ask);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  private _ask(): void {
    Competition.instance.msg.selfFightHistoryReq();
  }

  private _onRecord({ records }: Answers['S_2_C_COMPETITION_FIGHT_HISTORY']): void {
    this._records = records;
    this.refresh();
  }

  refresh(): void {
    let isOut = false;
    let losses = 0;
    // The callback changes isOut and losses as it builds rows, so both may be read only after
    // refill has gone through the records.
    refill(this._scroll, this._records, (record) => {
      const node = instantiate(this._recordPfb);
      const item = node.getComponent(SelfBattleRecordItem);
      item?.init(record);
      if (item && !item.isWin) {
        const isFirst = record.roundNumber >= CompetitionStatus.First;
        losses += Number(isFirst);
        // Two losses in the first stage give 1 > 1, false, then 2 > 1, true: out with the second.
        // One loss in a later stage is enough.
        isOut ||= !isFirst || losses > LOSSES_ALLOWED;
      }
      return node;
    });
    this._outTips.active = isOut;
    this._nobody.active = this._records.length === 0;
  }

  onClose(): void {
    this.disposeSelf();
  }
}
