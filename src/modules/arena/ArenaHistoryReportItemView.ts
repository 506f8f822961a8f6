/*
 * Fills one cell of the fight history from one battle record: the duel's result and gain, the
 * battle's result, the change of rank, and both fighters. `init` picks the record by its index and
 * passes it to one method for each part, while the two replay methods use the stored record later.
 * The helper `write` sets a label's text and colour together.
 */
import { Account } from '@/cache/account/Account';
import { FighterItem } from '@/core/common/Fighter';
import { TableViewCell } from '@/core/common/TableViewCell';
import { ArenaChallengeResult } from '@/core/enum/ArenaEnum';
import { Label, ref, Sprite } from '@/engine';
import type { ProtocolAthleticsBattleInfo } from '@/network/protocol/ProtocolAthletics';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { strangersHead } from '@/utils/strangersHead';
import { RISE_PICTURE } from './pictures';
import { timeSince } from './relativeTime';
import { replayBattle, replayDuel } from './replay';

const WON = 0x00ff6c;
const LOST = 0xff667c;
const NEUTRAL = 0xffffe6;
const { GENERAL_WIN, GENERAL_LOSE, GENERAL_DRAW } = ArenaChallengeResult;

/** The text and the colour of a duel's result, and those of what it has brought. */
const DUELS: Readonly<Record<number, readonly [string, number, string, number]>> = {
  [GENERAL_WIN]: ['20012', WON, '20015', WON],
  [GENERAL_LOSE]: ['20013', LOST, '20008', NEUTRAL],
  [GENERAL_DRAW]: ['20014', NEUTRAL, '20008', NEUTRAL],
};

/** Fight of the player: duel, battle, and change of rank. */
export class ArenaHistoryReportItemView extends TableViewCell {
  private _lblResult1 = ref(Label, 'lblResult1');
  private _lblBuff = ref(Label, 'lblBuff');
  private _lblResult2 = ref(Label, 'lblResult2');
  private _lblRank = ref(Label, 'lblRank');
  private _lblName = ref(Label, 'lblName');
  private _lblPower = ref(Label, 'lblPower');
  private _lblTimeAnchor = ref(Label, 'lblTimeAnchor');
  private _spWinOrLost = ref(Sprite, 'spWinOrLost');
  private _spArrow = ref(Sprite, 'spArrow');
  private _self = ref(FighterItem, 'self');
  private _foe = ref(FighterItem, 'foe');

  private _battle: ProtocolAthleticsBattleInfo | null = null;

  /**
   * Receives the whole list and picks its own row, so the index has to lie within the list. Each
   * call rewrites the labels, the verdict and both faces, and turns the arrow on or off, so
   * nothing of an earlier record stays visible.
   */
  override init(index: number, battles: readonly ProtocolAthleticsBattleInfo[]): void {
    const battle = battles[index];
    this._battle = battle;
    this._showDuel(battle);
    this._showBattle(battle);
    this._showRank(battle);
    this._lblName.text = battle.opponent.acc_name;
    this._lblPower.text = battle.power;
    this._lblTimeAnchor.text = timeSince(battle.time);
    this._showFaces(battle);
  }

  onDuel(): void {
    if (this._battle) {
      // A duel's replay takes two ids, that of the duel and that of the battle it belongs to;
      // `onBattle` needs only the second.
      replayDuel(this._battle.general_report_id, this, this._battle.player_report_id);
    }
  }

  onBattle(): void {
    if (this._battle) {
      replayBattle(this._battle.player_report_id);
    }
  }

  private _showFaces({ player_result, country_id, opponent }: ProtocolAthleticsBattleInfo): void {
    const { master, countryId } = Account.get().role;
    // Any result other than 0 counts as won, here as in `_showBattle`; the two have to agree, or
    // the faces would contradict the verdict.
    const isWon = player_result !== 0;
    const own = Formula.generalIcon(master.imgType, master.imgId) ?? '';
    // Exactly one of the two calls gets true as its last argument, namely that of the side which
    // lost.
    this._self.show(own, countryId, !isWon);
    this._foe.show(strangersHead(opponent.acc_name, country_id), country_id, isWon);
  }

  private _showDuel({ general_result, extra_atk }: ProtocolAthleticsBattleInfo): void {
    // A result without an entry is shown as a draw. For GENERAL_LOSE the row gives text 20013 in
    // LOST and, for the gain, text 20008 in NEUTRAL.
    const [result, colour, gain, gainColour] = DUELS[general_result] ?? DUELS[GENERAL_DRAW];
    write(this._lblResult1, getText(result), colour);
    write(this._lblBuff, getText(gain, extra_atk), gainColour);
  }

  private _showBattle({ player_result }: ProtocolAthleticsBattleInfo): void {
    const isWon = player_result !== 0;
    write(this._lblResult2, getText(isWon ? '20012' : '20013'), isWon ? WON : LOST);
    showAsyncImage(this._spWinOrLost, `ui/scenes/reports/verdict/${isWon ? 'won' : 'lost'}`);
  }

  private _showRank({ rank_flow }: ProtocolAthleticsBattleInfo): void {
    // Only a gain counts as a change: a flow of 5 shows the arrow and text 20006 with 5, while 0
    // or a negative flow hides the arrow and shows text 20016.
    const hasRisen = rank_flow > 0;
    this._spArrow.node.active = hasRisen;
    if (hasRisen) {
      showAsyncImage(this._spArrow, RISE_PICTURE);
      write(this._lblRank, getText('20006', rank_flow), WON);
    } else {
      write(this._lblRank, getText('20016'), NEUTRAL);
    }
  }
}

/**
 * Setting both at once keeps a label from showing new text in the colour of the previous record.
 */
function write(label: Label, text: string, colour: number): void {
  label.text = text;
  label.node.color = colour;
}
