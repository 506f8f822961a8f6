/*
 * Fills one row of the ranking from a player's record. Each call sets all the parts anew, so
 * nothing of an earlier player remains. Ranks and country ids count from 1 and the tables from 0,
 * hence the subtractions; a number outside a table falls back to a plain colour, an empty picture
 * or an empty name.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { EightTroopsRankPlayer } from '@/network/protocol/ProtocolEightTroops';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Text colours of the first three ranks; all others share one. */
const COLOURS = [0xff9900, 0xb900ff, 0xff0000] as const;
const PLAIN = 0xeae7d0;
const COUNTRIES = ['tower.country.su', 'tower.country.wu', 'tower.country.wei'] as const;

/** A place in the ranking. */
export class EightTroopsRankItem extends UIItem {
  /** The flags of the countries, by their ids from 1. */
  _counrtyFrames: readonly string[] = [];
  /** The medals of the first three. */
  _rankFrames: readonly string[] = [];
  _rankLabel = ref(Label, 'rank');
  _rankSprite = ref(Sprite, 'medal');
  _playerName = ref(Label, 'player_name');
  _serverName = ref(Label, 'server_name');
  _level = ref(Label, 'level');
  _counrtyName = ref(Label, 'country_name');
  _country = ref(Sprite, 'country');
  _bg = ref(Node, 'bg');

  refresh({ rank, name, serverName, char_lvl, country_id }: EightTroopsRankPlayer): void {
    // With three medals, rank 3 reads index 2 and rank 4 finds undefined, so from there on the
    // number stands in place of the medal.
    const medal = this._rankFrames[rank - 1];
    // Odd ranks have the backdrop and even ones do not, so the rows alternate.
    this._bg.active = rank % 2 === 1;
    this._rankSprite.node.active = medal !== undefined;
    this._rankLabel.node.active = medal === undefined;
    this._rankLabel.text = rank;
    showAsyncImage(this._rankSprite, medal ?? '');
    this._playerName.text = name;
    this._serverName.text = serverName;
    this._level.text = char_lvl + getText('eq.lvl');
    for (const { node } of [this._playerName, this._serverName, this._level]) {
      node.color = COLOURS[rank - 1] ?? PLAIN;
    }
    showAsyncImage(this._country, this._counrtyFrames[country_id - 1] ?? '');
    const country = COUNTRIES[country_id - 1];
    this._counrtyName.text = country ? getText(country) : '';
  }
}
