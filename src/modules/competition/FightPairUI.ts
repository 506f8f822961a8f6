/*
 * Shows one match of the competition: two player panels with flags, the set score, the bonus of an
 * attack, a stage label and a running countdown. init derives from both players whether the match
 * is decided and which stage it belongs to, then hands these values to the drawing of each side.
 * Afterwards a timer rewrites the countdown from the Competition singleton. When an attack is
 * taken over, the view sends a request for the pair, and closing is announced as an event rather
 * than done here.
 */
import { Competition } from '@/cache/competition/Competition';
import { EventCenter } from '@/cache/EventCenter';
import { ArenaCountry } from '@/config/CountryConfig';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { CompetitionStatus, FightPairType } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Label, Node, prefabRef, RichText, ref, Sprite } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { PlayerDetail } from '@/network/protocol/ProtocolCompetition';
import { attackBonus } from '@/rules/competition';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { DisplayNodeType } from './DisplayNodeType';
import { FightPairItem } from './FightPairItem';

type Pair = Answers['S_2_C_COMPETITION_FIGHT_PAIR'];

/** Two players and their match. */
export class FightPairUI extends UIView {
  _itemPfb = prefabRef();

  private _places = [ref(Node, 'left'), ref(Node, 'right')];
  private _flags = [ref(Sprite, 'left_flag'), ref(Sprite, 'right_flag')];
  private _cooldown = ref(Label, 'mid_bg/cooldown');
  private _status = ref(Label, 'mid_bg/status_bg/label');
  private _rob = ref(RichText, 'mid_bg/status_bg/rob');
  private _score = ref(Node, 'mid_bg/status_bg/score');
  private _close = ref(Node, 'mid_bg/close');

  /** Whether there is something below it to go back to. */
  set canClose(canClose: boolean) {
    this._close.active = canClose;
  }

  override init({ firstPlayer, secondPlayer }: Pair): void {
    const { status } = Competition.instance;
    const players = [firstPlayer, secondPlayer];
    const isAlone = players.some(({ nameLen }) => nameLen <= 0);
    // Players with equal rounds are still in the match; unequal rounds mean that one has moved on,
    // and an empty side counts as decided at once.
    const isOver = isAlone || firstPlayer.round !== secondPlayer.round;
    // Matches belong to the stage of the loser; a player without an opponent passes in the present
    // one.
    const stage = isAlone ? status : Math.max(firstPlayer.round, secondPlayer.round);
    // Stage numbers fall towards the final, which is why the larger round is taken. The clamp
    // keeps the result between Final and First, whatever the round or status holds.
    const deadStage = Math.min(Math.max(stage, CompetitionStatus.Final), CompetitionStatus.First);
    for (const [side, player] of players.entries()) {
      this._showPlayer(side, player, isAlone, isOver, deadStage);
    }
    this._showScore(firstPlayer);
    const bonus = attackBonus(Math.max(firstPlayer.attackLevel, secondPlayer.attackLevel));
    this._rob.text = isOver || bonus === 0 ? '' : getText('competition.pair.bonus', bonus);
    // Text numbers run against stage numbers: a stage of 3 picks text24. A decided match names its
    // own stage, an open one the present status.
    this._status.text = getText(`dialog.competition.text${27 - (isOver ? deadStage : status)}`);
    this.on(EventEnum.COMPETITION_ON_ROB, this._onRob);
    this._tick();
    this.schedule(() => this._tick(), 0.5);
  }

  private _showPlayer(
    side: number,
    player: PlayerDetail,
    isAlone: boolean,
    isOver: boolean,
    deadStage: CompetitionStatus,
  ): void {
    const item = addCopy(this._places[side], this._itemPfb, FightPairItem);
    item.rightItem = side === 1;
    // Only a player who faces an empty side wins without a fight; if both sides are empty, neither
    // does.
    item.autoWin = isAlone && player.nameLen > 0;
    item.refresh(player, isOver, deadStage);
    const flag = this._flags[side];
    flag.node.active = player.nameLen > 0;
    showAsyncImage(flag, ArenaCountry.getCountryFlag(player.country));
  }

  private _showScore({ setCount, roundStatus }: PlayerDetail): void {
    // Each set bit is a won set: a roundStatus of 5 is 101 in binary, so two wins, and with a
    // setCount of 3 one loss remains.
    const wins = roundStatus.toString(2).replaceAll('0', '').length;
    for (const [name, value] of Object.entries({ win: wins, lose: setCount - wins })) {
      writeText(this._score, name, value);
    }
  }

  private _tick(): void {
    const { roundCountDown, countDown } = Competition.instance;
    // The round's countdown goes first; at zero the general countdown takes its place.
    this._cooldown.text = DateTimeUtil.downTime(roundCountDown || countDown, undefined, false);
  }

  /** Updates the sides after somebody has taken over the attack; the player's own match may be the one that all cheer for. */
  private _onRob(): void {
    const { fpType, msg } = Competition.instance;
    if (fpType === FightPairType.SELF) {
      msg.fightPairReq();
    } else if (fpType === FightPairType.CHEER) {
      msg.cheerPairReq();
    }
  }

  onClose(): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_REMOVE_DISPLAY, DisplayNodeType.FIGHT_PAIR);
  }
}
