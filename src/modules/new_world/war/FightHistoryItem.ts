import { Account } from '@/cache/account/Account';
import { TableViewCell } from '@/core/common/TableViewCell';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Node, Picture, RichText, ref } from '@/engine';
import type { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import { NewWorldUtils } from '@/utils/NewWorldUtils';
import { strangersHead } from '@/utils/strangersHead';

/** Height above which a text has two lines, and the position of the next line in either case. */
const ONE_LINE = 45;
const BELOW = { one: -38, two: -68 };
/** Distance of a line's start from the middle. */
const START = 300;

/** Fight of the player in the war; a tap opens its report. */
export class FightHistoryItem extends TableViewCell {
  private _richText = ref(RichText, '');
  private _line = ref(Node, 'line');
  private _head = ref(Picture, 'head/icon');
  private _result = ref(Picture, 'result');
  private _replay = ref(Node, 'replay');

  private _history: NationalWarBattleHistory | null = null;
  private _text = '';
  private _isStart = false;

  override init(index: number, histories: readonly NationalWarBattleHistory[]): void {
    this._history = histories[index];
    this._text = NewWorldUtils.getFightHistoryStr(this._history);
    this._refresh();
  }

  override start(): void {
    super.start();
    this.node.on('touch-end', this.onReplay, this);
    this._isStart = true;
    this._refresh();
  }

  private _refresh(): void {
    if (!this._isStart || !this._history) {
      return;
    }
    const { name, is_win } = this._history;
    this._richText.text = this._text;
    // The table centres the row by its anchor, so this aligns the starts of all lines.
    this.node.setAnchor(START / this.node.width, 1);
    this._line.y = this.node.height > ONE_LINE ? BELOW.two : BELOW.one;
    this._result.path = `ui/scenes/country_war/${is_win ? 'won' : 'lost'}`;
    this._replay.active = this._hasReport;
    this._head.path = strangersHead(name, COUNTRY_TYPE.NEUTRAL);
  }

  private get _hasReport(): boolean {
    return this._history !== null && NewWorldUtils.hasReport(this._history.report_id);
  }

  onReplay(): void {
    if (this._history && this._hasReport) {
      const { report_id, report_add_ress } = this._history;
      Account.get().role.battle.showBattle(report_id, report_add_ress);
    }
  }
}
