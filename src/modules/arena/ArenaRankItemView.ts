/*
 * Fills one row of the ladder from a player's record: medal or number, portrait, name, country,
 * level and power, with a mark on the player's own row. `init` keeps the stage and the record, and
 * `onLook` later passes the player's id to the stage, which opens his formation.
 */
import { ArenaCountry } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ProtocolAthleticsPlayerInfo } from '@/network/protocol/ProtocolAthletics';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import type { ArenaStage } from './ArenaStage';

const MEDALS = 3;

/** Row of the ranking; a tap shows the player's army. */
export class ArenaRankItemView extends UIItem {
  private _own = ref(Node, 'own');
  private _medal = ref(Sprite, 'medal');
  private _rank = ref(Label, 'rank');
  private _head = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _country = ref(Label, 'country/label');
  private _level = ref(Label, 'level');
  private _power = ref(Label, 'power');

  private _parent: ArenaStage | null = null;
  private _player: ProtocolAthleticsPlayerInfo | null = null;

  override init(parent: ArenaStage, player: ProtocolAthleticsPlayerInfo, isOwn: boolean): void {
    this._parent = parent;
    this._player = player;
    const { rank, img_type, img_id, id, country, level, power } = player;
    // Medal and number exclude each other: rank 2 loads the picture ending in `medal/2` and hides
    // the number, rank 4 shows the number alone.
    const hasMedal = rank <= MEDALS;
    this._own.active = isOwn;
    this._medal.node.active = hasMedal;
    this._rank.node.active = !hasMedal;
    this._rank.text = rank;
    if (hasMedal) {
      showAsyncImage(this._medal, `ui/scenes/rank/medal/${rank}`);
    }
    const portrait = Formula.generalIcon(img_type, img_id);
    if (portrait) {
      showAsyncImage(this._head, portrait);
    }
    this._name.text = id.acc_name;
    // A country without an entry in the table gets the text for no country instead of failing.
    this._country.text = getText(ArenaCountry.COUNTRY[country]?.lang ?? 'athletics.country.none');
    this._level.text = levelText(level);
    this._power.text = power;
  }

  /**
   * Does nothing until `init` has stored a player.
   */
  onLook(): void {
    if (this._player) {
      this._parent?.onOpenArenaGeneralFormation(this._player.id);
    }
  }
}
