/*
 * Fills one table row with a single fight, the attacker on the left and the defender on the right,
 * and with the time that has passed since. The table passes its whole list and the index of the
 * row to init, which copies the texts out and keeps the id of the report. That id is what onBattle
 * later hands to the replay.
 */
import { FighterItem } from '@/core/common/Fighter';
import { TableViewCell } from '@/core/common/TableViewCell';
import { Label, ref } from '@/engine';
import type { Protocol_AthleticsBattleResult } from '@/network/protocol/ProtocolAthletics';
import { levelText } from '@/utils/levelText';
import { rankText } from '@/utils/rankText';
import { strangersHead } from '@/utils/strangersHead';
import { timeSince } from './relativeTime';
import { replayBattle } from './replay';

/** A fight for one of the first places: who has challenged whom. */
export class ArenaTopBattleReportItemView extends TableViewCell {
  private _lblNameLeft = ref(Label, 'lblNameLeft');
  private _lblServerLeft = ref(Label, 'lblServerLeft');
  private _lblRankLeft = ref(Label, 'lblRankLeft');
  private _lblPowerLeft = ref(Label, 'lblPowerLeft');
  private _lblLevelLeft = ref(Label, 'lblLevelLeft');
  private _left = ref(FighterItem, 'left');
  private _lblNameRight = ref(Label, 'lblNameRight');
  private _lblServerRight = ref(Label, 'lblServerRight');
  private _lblRankRight = ref(Label, 'lblRankRight');
  private _lblPowerRight = ref(Label, 'lblPowerRight');
  private _lblLevelRight = ref(Label, 'lblLevelRight');
  private _right = ref(FighterItem, 'right');
  private _lblTimeAnchor = ref(Label, 'lblTimeAnchor');

  /**
   * Replaced by each init, so that onBattle replays the fight whose names the row shows.
   */
  private _reportId = '';

  override init(index: number, battles: readonly Protocol_AthleticsBattleResult[]): void {
    // The index has to lie within the list; otherwise there is no fight here and the next line
    // throws.
    const battle = battles[index];
    this._reportId = battle.player_report_id;
    this._lblNameLeft.text = battle.atk_name;
    this._lblServerLeft.text = `[${battle.atk_server_name}]`;
    this._lblRankLeft.text = rankText(battle.atk_rank);
    this._lblPowerLeft.text = battle.atk_power;
    this._lblLevelLeft.text = levelText(battle.atk_level);
    show(this._left, battle.atk_name, battle.atk_country_id);
    this._lblNameRight.text = battle.def_name;
    this._lblServerRight.text = `[${battle.def_server_name}]`;
    this._lblRankRight.text = rankText(battle.def_rank);
    this._lblPowerRight.text = battle.def_power;
    this._lblLevelRight.text = levelText(battle.def_level);
    show(this._right, battle.def_name, battle.def_country_id);
    // Worked out once, when the row is filled; the text does not move on by itself.
    this._lblTimeAnchor.text = timeSince(battle.start_time);
  }

  onBattle(): void {
    replayBattle(this._reportId);
  }
}

/**
 * Serves both sides. The head follows from the name and the country alone.
 */
function show(fighter: FighterItem, name: string, country: number): void {
  fighter.show(strangersHead(name, country), country);
}
