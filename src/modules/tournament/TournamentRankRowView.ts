/*
 * Fills one row of the ranking from a player's record. The switches for the own-row mark and the
 * medal are set both ways on each call, so a row can take another player without showing marks of
 * the former one.
 */
import { isPlayer } from '@/cache/account/isPlayer';
import { ArenaCountry } from '@/config/CountryConfig';
import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ProtocolTournamentLoadRankPlayer } from '@/network/protocol/ProtocolTournament';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';

const MEDALS = 3;

/** Row of the tournament's ranking. */
export class TournamentRankRowView extends SuperListItem {
  private _own = ref(Node, 'own');
  private _medal = ref(Sprite, 'medal');
  private _rank = ref(Label, 'rank');
  private _country = ref(Label, 'country/label');
  private _name = ref(Label, 'name');
  private _server = ref(Label, 'server');
  private _level = ref(Label, 'level');
  private _integral = ref(Label, 'integral');
  private _power = ref(Label, 'power');

  override setData(player: ProtocolTournamentLoadRankPlayer): void {
    const { rank, id, server_id, country_id, name, server_name, level, integral } = player;
    // Ranks 1 to 3 show a medal picture and leave the number empty; from rank 4 on the medal is
    // hidden and the number is written.
    const hasMedal = rank <= MEDALS;
    this._own.active = isPlayer(id, server_id);
    this._medal.node.active = hasMedal;
    if (hasMedal) {
      showAsyncImage(this._medal, `ui/scenes/rank/medal/${rank}`);
    }
    this._rank.text = hasMedal ? '' : rank;
    // A country missing from the table falls back to the key for no country, so getText still
    // receives a key.
    this._country.text = getText(
      ArenaCountry.COUNTRY[country_id]?.lang ?? 'athletics.country.none',
    );
    this._name.text = name;
    this._server.text = server_name;
    this._level.text = levelText(level);
    this._integral.text = integral;
    this._power.text = player.force_value;
  }
}
