/*
 * Fills one row of the match log from a single log record and keeps that record, so that a later
 * press on replay can open its report. Data goes one way, from init into the labels. The replay
 * handler reads nothing but the stored log and address, so init must have run before it.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { Label, Node, RichText, ref } from '@/engine';
import { timeSince } from '@/modules/arena/relativeTime';
import type { ProtocolTournamentLogs } from '@/network/protocol/ProtocolTournament';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';

/** Match of the player, whose report can be opened. */
export class TournamentBattleItemView extends UIView {
  private _won = ref(Node, 'state1');
  private _lost = ref(Node, 'state2');
  private _num = ref(Label, 'num');
  private _time = ref(Label, 'time');
  private _opponent = ref(RichText, 'row_2');

  private _log!: ProtocolTournamentLogs;
  private _address = '';

  override init(log: ProtocolTournamentLogs, report_address: string): void {
    this._log = log;
    this._address = report_address;
    const { server_name, name, level, integral, credit, battle_ret, timestamp } = log;
    this._won.active = battle_ret === BattleResultEnum.WIN;
    this._lost.active = battle_ret === BattleResultEnum.FAIL;
    this._num.text = getText('tournament.log.gain', signed(integral), signed(credit));
    // The integral alone decides the colour, whatever the sign of the credit. Zero counts as a
    // gain: a change of 0 reads +0 in the gain colour, while -5 reads -5 in the loss colour.
    this._num.node.color = integral < 0 ? INK.loss : INK.gain;
    this._time.text = `${server_name} ${timeSince(timestamp)}`;
    this._opponent.text = getText('tournament.log.opponent', name, level);
  }

  onReplay(): void {
    Account.get().role.battle.showBattle(this._log.report_id, this._address);
  }
}

const signed = (change: number): string => (change < 0 ? String(change) : `+${change}`);
