/*
 * Shows one fight for a top place: how long ago it was, both names, and the place fought for.
 * `init` stores the host and the battle, and the listeners from `onLoad` read them when a tap
 * comes. A tap on a name builds that player's id from the battle record and has the host open his
 * formation; the report button replays the duel.
 */
import { UIView } from '@/core/common/UIView';
import { Label, type PointerInput, ref } from '@/engine';
import type {
  Protocol_AthleticsBattleResult,
  ProtocolAthleticsPlayerId,
} from '@/network/protocol/ProtocolAthletics';
import { getText } from '@/utils/getText';
import type { FormationHost } from './ArenaBattleRichTextView';
import { secondsSince } from './relativeTime';
import { replayDuel } from './replay';

/** Function that describes how long ago something was. */
interface Clock {
  /**
   * Takes the seconds that have passed, not a moment; `init` works them out from the battle's
   * start.
   */
  relativeTime(seconds: number): string;
}

/** Text ids of the fought-for place, by rank; 0 is the third, too. */
const TOP_LANG: Readonly<Record<number, string>> = {
  0: 'athletics.topthree.text4',
  1: 'athletics.topthree.text2',
  2: 'athletics.topthree.text3',
  3: 'athletics.topthree.text4',
};

/** A fight for one of the first three places. */
export class ArenaTopBattleItemView extends UIView {
  private _time = ref(Label, 'time');
  private _first = ref(Label, 'first_player');
  private _last = ref(Label, 'last_player');
  private _result = ref(Label, 'result');

  private _parent: FormationHost | null = null;
  private _battle: Protocol_AthleticsBattleResult | null = null;

  override onLoad(): void {
    super.onLoad();
    // Passes the function that picks the side, not an id, as no battle is known yet when the
    // listeners are set.
    this._first.node.on('touch-end', (event) => this._showArmy(event, attackerOf));
    this._last.node.on('touch-end', (event) => this._showArmy(event, defenderOf));
    this.node.find('report')?.on('click', this._onReport, this);
  }

  override init(parent: FormationHost, battle: Protocol_AthleticsBattleResult, clock: Clock): void {
    this._parent = parent;
    this._battle = battle;
    this._time.text = clock.relativeTime(secondsSince(battle.start_time));
    this._first.text = battle.atk_name;
    this._last.text = battle.def_name;
    this._result.text = getText(TOP_LANG[battle.rank_index] ?? '');
  }

  private _showArmy(
    event: PointerInput,
    choose: (battle: Protocol_AthleticsBattleResult) => ProtocolAthleticsPlayerId,
  ): void {
    // Keeps the touch from going on to the nodes above the name, even when there is no battle to
    // show.
    event.stopPropagation();
    if (this._battle) {
      this._parent?.onOpenArenaGeneralFormation(choose(this._battle), true, false);
    }
  }

  private _onReport(): void {
    if (this._battle) {
      replayDuel(this._battle.general_report_id, this, this._battle.player_report_id);
    }
  }
}

/**
 * The battle holds both players as flat fields with a prefix, while the host expects one id
 * object. `server_id` is filled from `atk_server_name`. Being a constant below the class, it can
 * be used there only because the listener runs later.
 */
const attackerOf = (battle: Protocol_AthleticsBattleResult): ProtocolAthleticsPlayerId => ({
  acc_id: battle.atk_acc_id,
  server_id_len: battle.atk_server_name_len,
  server_id: battle.atk_server_name,
  acc_name_len: battle.atk_name_len,
  acc_name: battle.atk_name,
});

/**
 * Same mapping for the other side; a field added to one has to be added to both.
 */
const defenderOf = (battle: Protocol_AthleticsBattleResult): ProtocolAthleticsPlayerId => ({
  acc_id: battle.def_acc_id,
  server_id_len: battle.def_server_name_len,
  server_id: battle.def_server_name,
  acc_name_len: battle.def_name_len,
  acc_name: battle.def_name,
});
