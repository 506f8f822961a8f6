import { nameMarkup } from '@/cache/chat/ChatMarkup';
import { UIItem } from '@/core/common/UIItem';
import { ArenaChallengeResult, ArenaChallengeType } from '@/core/enum/ArenaEnum';
import { RichText, ref } from '@/engine';
import type {
  ProtocolAthleticsBattleInfo,
  ProtocolAthleticsPlayerId,
} from '@/network/protocol/ProtocolAthletics';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** Can show whom a fight was against. */
export interface FormationHost {
  onOpenArenaGeneralFormation(
    player: ProtocolAthleticsPlayerId,
    isCloseShown?: boolean,
    isFighterShown?: boolean,
  ): void;
}

const NAME_COLOR = 0x66ff00;
const { GENERAL_DRAW, GENERAL_LOSE, GENERAL_WIN } = ArenaChallengeResult;

/** Tells one of the player's fights in a line; a tap on the name shows the opponent's army. */
export class ArenaBattleRichTextView extends UIItem {
  private _text = ref(RichText, '');
  private _parent: FormationHost | null = null;
  private _battle: ProtocolAthleticsBattleInfo | null = null;

  override init(parent: FormationHost, battle: ProtocolAthleticsBattleInfo): void {
    this._parent = parent;
    this._battle = battle;
    const name = `<on click="onName">${StringUtil.rich(nameMarkup(battle.opponent.acc_name), NAME_COLOR)}</on>`;
    const isAttack = battle.is_atk === ArenaChallengeType.ATTACK;
    const fight = isAttack ? getText('5406') + name : name + getText('5407');
    this._text.text = fight + duelText(battle);
  }

  onName(): void {
    if (this._battle) {
      this._parent?.onOpenArenaGeneralFormation(this._battle.opponent, true, false);
    }
  }
}

function duelText({ general_result, extra_atk }: ProtocolAthleticsBattleInfo): string {
  switch (general_result) {
    case GENERAL_DRAW:
      return getText('5409') + getText('5412');
    case GENERAL_LOSE:
      return getText('5410') + getText('5412');
    case GENERAL_WIN:
      return getText('5408') + getText('5411', extra_atk);
    default:
      return '';
  }
}
