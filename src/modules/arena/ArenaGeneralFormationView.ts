import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  ProtocolAthleticsPlayerId,
  ProtocolFormationGeneralLoc,
} from '@/network/protocol/ProtocolAthletics';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { rankText } from '@/utils/rankText';
import { ArenaPlaceView } from './ArenaPlaceView';
import type { ArenaStage } from './ArenaStage';
import { ARENA_REQUESTS } from './arenaRequests';

/** Army of a player in the arena. */
export class ArenaGeneralFormationView extends UIView {
  /** The nine places, the front rank first. */
  _places = refs(ArenaPlaceView);

  private _close = ref(Node, 'board/close');
  private _name = ref(Label, 'board/name');
  private _facts = ref(Node, 'board/facts');
  private _rank = ref(Label, 'board/facts/rank');
  private _level = ref(Label, 'board/facts/level');
  private _power = ref(Label, 'board/facts/power');
  private _crops = ref(Label, 'board/facts/crops');
  private _fighter = ref(ArenaPlaceView, 'board/fighter');

  private _playerId = 0;
  private _isFighterShown = true;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ATHLETICS_LOAD_RANK_PLAYER_INFO, this._onPlayer);
  }

  override init(
    parent: ArenaStage,
    player: ProtocolAthleticsPlayerId,
    isCloseShown: boolean,
    isFighterShown: boolean,
  ): void {
    this._playerId = player.acc_id;
    this._isFighterShown = isFighterShown;
    this._close.active = isCloseShown;
    this._name.text = player.acc_name;
    // Hidden until the answer, which does not come for a player who has left the arena.
    this._facts.active = false;
    this._fighter.node.active = false;
    this._showGenerals([]);
    this.watch(parent.requestOf(ARENA_REQUESTS.player), player);
  }

  close(): void {
    this.node.active = false;
  }

  private _onPlayer(player: Answers['S_2_C_ATHLETICS_LOAD_RANK_PLAYER_INFO']): void {
    if (player.player_id.acc_id !== this._playerId) {
      return;
    }
    this._facts.active = true;
    this._rank.text = rankText(player.rank);
    this._level.text = levelText(player.level);
    this._power.text = player.power;
    this._crops.text = player.crop_name || getText('world.nocityfeature');
    this._showGenerals(player.generals.slice(0, player.general_nums));
    this._fighter.node.active = this._isFighterShown;
    this._fighter.show(player.fight_general_id);
  }

  private _showGenerals(generals: readonly ProtocolFormationGeneralLoc[]): void {
    for (const [index, place] of this._places.entries()) {
      const here = generals.find((general) => general.index === index + 1);
      place.show(here?.general_id ?? 0, here?.skin_id);
    }
  }
}
