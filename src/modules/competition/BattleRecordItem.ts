/*
 * Fills one row of the fight list from a record, the winner on one side and the loser on the
 * other. `init` decides from `pass` whether there was a fight at all, and this switches the texts,
 * the arrow and the report button together. `write` and `showHead` treat each side alike and take
 * an empty name to mean that nobody is there.
 */
import { isPlayer } from '@/cache/account/isPlayer';
import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { ArenaCountry } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import type { BattleRecord } from '@/network/protocol/ProtocolCompetition';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { CompetitionUtil } from './CompetitionUtil';
import { faceOf } from './figures';

const OWN = 0xffe9a8;
const OTHER = 0xf7e9c6;

/** Fight of the competition with its result. */
export class BattleRecordItem extends UIItem {
  private _status = ref(Label, 'line_1/status');
  private _round = ref(Label, 'line_1/round');
  /**
   * The order server, country, player matters here and for the loser, because `write` takes the
   * labels by position.
   */
  private _winner = ['server', 'country', 'win_player'].map((name) => ref(Label, `line_2/${name}`));
  private _loser = ['lose_server', 'lose_country', 'lose_player'].map((name) =>
    ref(Label, `line_2/${name}`),
  );
  private _winnerHead = ref(Sprite, 'line_2/win_head/icon');
  private _loserHead = ref(Sprite, 'line_2/lose_head/icon');
  private _arrow = ref(Node, 'line_2/arrok');
  private _tips = ref(Label, 'line_2/tips');
  private _passed = ref(Node, 'tips2');
  private _report = ref(Button, 'report');

  private _reportId = '';

  override init(record: BattleRecord): void {
    // Any `pass` other than 0 means that a fighter went on without a fight. The row then shows no
    // set number, arrow or report button, and its text key ends in `pass` instead of `won`.
    const isAlone = record.pass !== 0;
    this._reportId = record.reportId;
    this._status.text = getText(CompetitionUtil.roundNames().get(record.roundNumber) ?? '');
    this._round.text = isAlone ? '' : getText('competition.battle.set', record.setNumber);
    write(this._winner, record.winnerServerId, record.winCountryId, record.winnerName);
    write(this._loser, record.loserServerId, record.loserCountryId, record.loserName);
    showHead(this._winnerHead, record.winnerName, record.winnerServerId, record.winCountryId);
    showHead(this._loserHead, record.loserName, record.loserServerId, record.loserCountryId);
    this._tips.text = getText(`competition.battle.${isAlone ? 'pass' : 'won'}`);
    this._arrow.active = !isAlone;
    this._passed.active = isAlone;
    this._report.node.active = !isAlone;
  }

  onReport(): void {
    Competition.instance.showBattle(this._reportId);
  }
}

/** Shows a fighter; one without an opponent has an empty other side. */
function showHead(head: Sprite, name: string, server: string, countryId: number): void {
  // The parent is hidden rather than the picture, so that the frame goes with it. It is switched
  // on again when the row is filled with a named fighter.
  const frame = head.node.parent;
  if (frame) {
    frame.active = name !== '';
  }
  // Without a name there is no face to look up, and the old picture stays in the hidden frame.
  if (name) {
    showAsyncImage(head, faceOf(name, server, countryId));
  }
}

function write(
  [server, country, player]: readonly Label[],
  serverId: string,
  countryId: number,
  name: string,
): void {
  // An absent fighter clears all three labels, so nothing remains of a record shown earlier in
  // this row.
  const isThere = name !== '';
  server.text = isThere ? PeerList.get().nameOf(serverId) : '';
  country.text = isThere ? getText(ArenaCountry.COUNTRY[countryId]?.lang ?? '') : '';
  player.text = name;
  // The player is recognised by name and server together, and his own name gets its own colour on
  // whichever side he stands.
  player.node.color = isPlayer(name, serverId) ? OWN : OTHER;
}
