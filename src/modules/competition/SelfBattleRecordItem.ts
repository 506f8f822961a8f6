/*
 * Fills one row of the player's match list from a single record: stage, opponent, cheers, verdict,
 * and a button for each fight that carries the id of its report. The verdict is worked out in init
 * and kept in isWin, which the list reads right afterwards, so init has to come first. A record
 * without an account name stands for a stage passed with no opponent; the row then shows a fixed
 * text and leaves the cheers blank.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CompetitionResult } from '@/core/enum/CompetitionEnum';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import type { FightRecord } from '@/network/protocol/ProtocolCompetition';
import { getText } from '@/utils/getText';
import { CompetitionUtil, nameWithServer } from './CompetitionUtil';
import { fightsOf, isLost } from './matchResult';
import { RoundNameItem } from './RoundNameItem';

const { GREEN, RED } = ColorConfig;

/** A match of the player: against whom, and how each fight ended. */
export class SelfBattleRecordItem extends UIItem {
  _fightPfb = prefabRef();

  private _stage = ref(Label, 'stage');
  private _opponent = ref(Label, 'opponent');
  private _fights = ref(Node, 'fights');
  private _cheers = ref(Label, 'cheers');
  private _result = ref(Label, 'result');

  /** Result of the stage; true while it runs, or after advancing without a fight. */
  isWin = true;

  override init(record: FightRecord): void {
    const { accountName, serverID, roundNumber, cheerNum } = record;
    const isAlone = accountName === '';
    this.isWin = !isLost(record, Competition.instance.isLocal !== 0);
    this._stage.text = getText(CompetitionUtil.roundNames().get(roundNumber) ?? '');
    this._opponent.text = isAlone
      ? getText('competition.own.passed')
      : nameWithServer(serverID, accountName);
    // A negative cheerNum such as -1 is shown as 0.
    this._cheers.text = isAlone ? '' : getText('competition.own.cheers', Math.max(0, cheerNum));
    this._result.text = getText(`competition.own.${this.isWin ? 'in' : 'out'}`);
    this._result.node.color = this.isWin ? GREEN : RED;
    // The copies are added without clearing the node first, so init is meant to run once per row.
    for (const { result, reportId } of fightsOf(record)) {
      // Whatever is not WON gets the text and colour of a loss.
      const isWon = result === CompetitionResult.WON;
      addCopy(this._fights, this._fightPfb, RoundNameItem).refresh({
        text: getText(`dialog.competition.text${isWon ? 64 : 66}`),
        color: isWon ? GREEN : RED,
        isBtn: true,
        report: reportId,
      });
    }
  }
}
