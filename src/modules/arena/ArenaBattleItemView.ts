import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ArenaChallengeType } from '@/core/enum/ArenaEnum';
import { ChatShowType } from '@/core/enum/ChatEnum';
import { Label, ref, Sprite } from '@/engine';
import type { ProtocolAthleticsBattleInfo } from '@/network/protocol/ProtocolAthletics';
import { showAsyncImage } from '@/utils/asyncPictures';
import { NewWorldUtils } from '@/utils/NewWorldUtils';
import { ArenaBattleRichTextView, type FormationHost } from './ArenaBattleRichTextView';
import type { ArenaBattleView } from './ArenaBattleView';
import { LOST_PICTURE, WON_PICTURE } from './pictures';
import { timeSince } from './relativeTime';
import { replayBattle, replayDuel } from './replay';

/** Fight of the player in the list beside the stage. */
export class ArenaBattleItemView extends UIView {
  /** The reports of whatever it opens lie with those of the arena. */
  readonly isOfArena = true;

  private _line = ref(ArenaBattleRichTextView, 'line');
  private _time = ref(Label, 'time');
  private _result = ref(Sprite, 'result');

  private _battle: ProtocolAthleticsBattleInfo | null = null;
  private _list: ArenaBattleView | null = null;

  override init(
    parent: FormationHost,
    battle: ProtocolAthleticsBattleInfo,
    list: ArenaBattleView,
  ): void {
    this._battle = battle;
    this._list = list;
    this._line.init(parent, battle);
    this._time.text = timeSince(battle.time);
    const picture = battle.player_result ? WON_PICTURE : LOST_PICTURE;
    showAsyncImage(this._result, picture);
  }

  onDuel(): void {
    if (this._battle) {
      replayDuel(this._battle.general_report_id, this, this._battle.player_report_id);
    }
  }

  onBattle(): void {
    if (this._battle) {
      replayBattle(this._battle.player_report_id);
    }
  }

  onShare(): void {
    if (!this._battle) {
      return;
    }
    const { is_atk, opponent, general_report_id, player_report_id } = this._battle;
    const { accName } = Account.get().role;
    const [offense, defence] =
      is_atk === ArenaChallengeType.ATTACK
        ? [accName, opponent.acc_name]
        : [opponent.acc_name, accName];
    // Not every fight begins with a duel.
    const report = NewWorldUtils.hasReport(general_report_id)
      ? { reportId: general_report_id }
      : { reportId: player_report_id, kind: ChatShowType.PERSONAL_REPORT as const };
    this._list?.askChannel({ ...report, offense, defence, isOfArena: true });
  }
}
