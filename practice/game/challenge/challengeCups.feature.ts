/*
 * Connects a player with the two cups, which are shared by all players of a server. For each cup
 * he asks for, the player gets a visit that is registered as the cup's witness, so requests go
 * down into the cup and its events come back through the callbacks. Each request that names a cup
 * first lets it catch up with the clock, so the answer shows its present state. Events are sent to
 * the client just for the cup being watched, while mails, automatic bets and the reset for a new
 * cup do not depend on watching.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  ChallengeBattleEnterEnum,
  ChallengeChipEnum,
  ChallengeDareRetEnum,
  ChallengeJoinEnum,
  ChallengeResultEnum,
  ChallengeTypeEnum,
  KingState,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { BET_PRICE, BET_PRIZES, CUP_PRIZES, type CupPrize } from '@/rules/challenge';
import type { RewardRow } from '@/static_data/RewardRow';
import { feature, type Service } from '../feature';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';
import { Cup, type CupFight, SEATS } from './Cup';
import { battleInCup, duelInCup, type Holder } from './cupFights';
import { clocksOf, recordOf, tellFights, tellName, tellSeats } from './cupNews';
import { DARE_REST } from './cupPhases';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;
const { WIN, LOSE, CD_TIME_COOLING } = ChallengeResultEnum;

/**
 * A new cup is played forward until it reaches its start stage. Where seats are won, simulated
 * lords fight for them; otherwise they take the seats of guards.
 */
const CUPS = {
  [CHALLENGE_CUP]: {
    name: '争霸赛',
    contest: duelInCup,
    openLevel: CommonConfig.CHALLENGE_OPEN_LEVEL,
    start: Stage.TOP_64,
    areSeatsWon: true,
  },
  [CHALLENGE_NATION]: {
    name: '国王战',
    contest: battleInCup,
    openLevel: CommonConfig.KING_CHALLENGE_OPEN_LEVEL,
    start: Stage.TOP_8,
    areSeatsWon: false,
  },
} as const;

/** Names of the grades, by the stage reached. */
const GRADES: Readonly<Partial<Record<Stage, string>>> = {
  [Stage.TOP_1]: '夺得冠军',
  [Stage.TOP_2]: '获得亚军',
  [Stage.TOP_4]: '晋级四强',
  [Stage.TOP_8]: '晋级八强',
  [Stage.TOP_16]: '晋级十六强',
  [Stage.TOP_32]: '晋级三十二强',
  [Stage.TOP_64]: '跻身六十四强',
};

/** Cups by server, created at the first request. */
const cups = new WeakMap<readonly Player[], Map<ChallengeTypeEnum, Cup>>();

function cupOf(type: ChallengeTypeEnum, { lords, battlefield }: Service): Cup {
  // The list of lords serves as the key by identity, so the service has to return the same array
  // each time for players to meet in one cup.
  const known = cups.get(lords()) ?? new Map<ChallengeTypeEnum, Cup>();
  cups.set(lords(), known);
  const { contest, start, areSeatsWon } = CUPS[type];
  // The constructor already simulates fights, so it must run only when no cup of this type is
  // known.
  const cup = known.get(type) ?? new Cup(lords(), contest, battlefield, start, areSeatsWon);
  known.set(type, cup);
  return cup;
}

const goodsOf = ({ money, gold, geste }: CupPrize): RewardRow[] => [
  { costType: Kind.COIN, value: money },
  { costType: Kind.GOLD, value: gold },
  { costType: Kind.MILITARY, value: geste },
];

/** A player's part in a cup. */
class Visit {
  readonly cup: Cup;
  /** Seat that the player has bet on; -1 for none. */
  private _pick = -1;
  private _isAuto = false;
  /** Whether the player looks at this one of the two cups, which sends him its events. */
  isWatched = false;
  /**
   * Stages whose prize for the bet has been paid in the present cup.
   */
  private readonly _claimed = new Set<Stage>();
  /**
   * Zero lies in the past, so the first challenge needs no wait.
   */
  private _restEnd = 0;
  /** Best grade that the client knows. */
  private _toldGrade = Stage.NONE;

  constructor(
    private readonly _type: ChallengeTypeEnum,
    private readonly _player: Player,
    private readonly _service: Service,
  ) {
    this.cup = cupOf(_type, _service);
    // From here on events arrive even if the player looks elsewhere; his mails and his automatic
    // bet rely on that.
    this.cup.witnesses.add(this);
  }

  enter(): void {
    const { _type: cup_type, cup } = this;
    const { send } = this._service;
    // The record sent next contains this grade; onPhase compares with it to decide whether a
    // shorter message is enough.
    this._toldGrade = cup.bestOf(this._player);
    send(Protocol.S_2_C_ENTER_CHALLENGE_CUP, recordOf(cup, cup_type, this._player, this._pick));
    send(Protocol.S_2_C_CHIP_IN_STAT, { cup_type, ret: this._betState });
    this._tellAuto();
    this._tellCount();
  }

  private _tellCount(): void {
    const challenge_count = this.cup.seats.filter(({ isNpc }) => !isNpc).length;
    this._service.send(Protocol.S_2_C_CHALLENGE_COUNT, { cup_type: this._type, challenge_count });
  }

  private get _betState(): ChallengeChipEnum {
    // Seat 0 is a valid bet, so only a negative number means none.
    return this._pick < 0 ? ChallengeChipEnum.NO : ChallengeChipEnum.YES;
  }

  private _tellAuto(): void {
    this._service.send(Protocol.S_2_C_AUTO_CHIP_MONEY_STATE, {
      state: Number(this._isAuto),
      challenger_id: this._pick,
    });
  }

  tellSeats(): void {
    tellSeats(this.cup, this._type, this._player, this._service.send);
  }

  tellFights(): void {
    const { ENTER } = ChallengeBattleEnterEnum;
    tellFights(this.cup.fights, this._type, ENTER, this._service.send);
  }

  // Seats

  private get _mayCome(): boolean {
    // One seat for each player: whoever holds one cannot come again until he has lost it.
    const isFree = this.cup.seatOf(this._player) < 0;
    return (this.cup.phase.isOpen ?? false) && isFree && this._player.level >= this._openLevel;
  }

  private get _openLevel(): number {
    return CUPS[this._type].openLevel;
  }

  private get _asHolder(): Holder {
    // The mark isPlayed tells a real player from the lords whom the cup simulates.
    return { player: this._player, isNpc: false, isPlayed: true };
  }

  join(): void {
    // Someone who already has a seat gets it confirmed instead of a second one. The result is -1,
    // and so a refusal, if he has none and may not come, or if no guard is left to make room.
    const seat = this._mayCome ? this.cup.join(this._asHolder) : this.cup.seatOf(this._player);
    const ret = seat < 0 ? ChallengeJoinEnum.REFUSED : ChallengeJoinEnum.JOIN_OK;
    this._service.send(Protocol.S_2_C_JOIN_CHALLENGE_CUP, { cup_type: this._type, ret, pos: seat });
  }

  dare(seat: number): void {
    // Each of these refusals gets the same answer, whose remaining time is above zero only during
    // a rest. Valid seats are 0 to 63.
    if (!this._mayCome || seat < 0 || seat >= SEATS || secondsUntil(this._restEnd) > 0) {
      this._answerDare(CD_TIME_COOLING, '');
      return;
    }
    // The rest begins whether the challenge is won or lost, and has to be set before the answer,
    // which reports its remaining time.
    this._restEnd = endOf(DARE_REST);
    // On a victory the cup tells its witnesses about the seat before this returns, so that news
    // reaches the client ahead of the answer.
    const { isWon, reportId } = this.cup.dare(this._asHolder, seat);
    this._answerDare(isWon ? WIN : LOSE, reportId);
    if (isWon) this.tellSeats();
  }

  private _answerDare(ret: ChallengeResultEnum, general_report_id: string): void {
    this._service.send(Protocol.S_2_C_DARE_CHALLENGER, {
      cup_type: this._type,
      challenge_type: 0,
      ret,
      general_report_id,
      cd_time: secondsUntil(this._restEnd),
    });
  }

  /** Sends a change of a seat's holder. */
  onSeat(pos: number, former: Holder): void {
    if (this.isWatched) {
      this._tellSeat(pos);
      this._tellCount();
    }
    if (former.player === this._player) {
      // The mail is posted even if the player is not watching, so that he learns of the loss
      // later.
      this._write('擂台失守', '您在争霸赛的席位已被他人夺去。报名未止，尽可再战！');
      if (this.isWatched) this.tellSeats();
    }
  }

  private _tellSeat(pos: number): void {
    const isOwn = this.cup.seatOf(this._player) === pos;
    tellName(this.cup, this._type, pos, this._service.send);
    this._service.send(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, {
      cup_type: this._type,
      pos,
      ret: isOwn ? ChallengeDareRetEnum.OK : ChallengeDareRetEnum.OF_OTHERS,
      cd_time: 0,
    });
  }

  // Time and fights

  onPhase(): void {
    const { stage } = this.cup.phase;
    // An open phase at this stage belongs to a new cup, so the old bet and the prizes drawn for it
    // no longer count. This comes before the check for watching, because otherwise an unwatched
    // visit would keep its old bet and could not place another.
    if (stage === Stage.TOP_64 && this.cup.phase.isOpen) {
      this._pick = -1;
      this._claimed.clear();
    }
    if (!this.isWatched) return;
    // Stages in which only the clocks change.
    const isPlain = [Stage.TOP_32, Stage.TOP_16, Stage.TOP_4, Stage.TOP_2].includes(stage);
    // The clocks alone are enough only while the player's grade is what the client was last told;
    // a new grade needs the whole record.
    if (isPlain && this.cup.bestOf(this._player) === this._toldGrade) {
      const clocks = clocksOf(this.cup);
      this._service.send(Protocol.S_2_C_CHALLENGE_CUP_RESULT, { cup_type: this._type, ...clocks });
    } else {
      this.enter();
    }
  }

  /** Sends the fights, the player's own last, since the client shows that one at once. */
  onFights(fights: readonly CupFight[]): void {
    const isOwn = ({ winner, loser }: CupFight) =>
      [winner, loser].some(({ player, isNpc }) => !isNpc && player === this._player);
    // False sorts before true and the order is otherwise kept. It works on a copy, since the same
    // array goes to the other witnesses.
    const list = fights.toSorted((one, other) => Number(isOwn(one)) - Number(isOwn(other)));
    const { ENTER_BROADCAST } = ChallengeBattleEnterEnum;
    if (this.isWatched) tellFights(list, this._type, ENTER_BROADCAST, this._service.send);
    const own = fights.find(isOwn);
    // Prizes are paid on leaving the cup: a defeat in the round of the last eight brings the prize
    // for that stage, while a victory there brings nothing yet. Only the winner of the final is
    // rewarded without a defeat.
    if (own?.loser.player === this._player) this._reward(own.level);
    else if (own?.level === Stage.TOP_2) this._reward(Stage.TOP_1);
  }

  private _reward(grade: Stage): void {
    const prize = CUP_PRIZES[grade];
    const content = `您在本届${CUPS[this._type].name}中${GRADES[grade]}，奖励随信送达。`;
    // A grade without a prize still gets its mail, with an empty list of goods.
    this._write(`${CUPS[this._type].name}奖励`, content, prize && goodsOf(prize));
  }

  private _write(title: string, content: string, goods: RewardRow[] = []): void {
    this._player.mailbox.post({ type: MAIL_TYPE.MAIL_TYPE_SYS, title, content, goods });
  }

  // Bets

  bet(seat: number): void {
    // One bet for each cup, on a lord who is still in it. The seat must be known to be in the cup
    // before its holder is read, since a number outside the seats has no holder.
    const isPossible =
      this.cup.secondsToBet > 0 &&
      this._pick < 0 &&
      this.cup.isIn(seat) &&
      !this.cup.seats[seat].isNpc;
    this._answerBet(isPossible && this._placeBet(seat));
  }

  private _placeBet(seat: number): boolean {
    // Payment comes first, so without enough coins neither the player's choice nor the cup's count
    // changes.
    if (!this._service.pay({ costType: Kind.COIN, value: BET_PRICE })) return false;
    this._pick = seat;
    this.cup.bet(seat);
    return true;
  }

  private _answerBet(isPlaced: boolean): void {
    const ret = isPlaced ? WIN : LOSE;
    this._service.send(Protocol.S_2_C_CHIP_MONEY, { cup_type: this._type, ret });
    // A refusal does not change an earlier bet.
    this._service.send(Protocol.S_2_C_CHIP_IN_STAT, { cup_type: this._type, ret: this._betState });
  }

  switchAuto(): void {
    this._isAuto = !this._isAuto;
    this._tellAuto();
  }

  onBet(seat: number): void {
    if (!this.isWatched) return;
    const { player } = this.cup.seats[seat];
    this._service.send(Protocol.S_2_C_CHIP_IN_COUNT, {
      cup_type: this._type,
      cc_type: Stage.TOP_8,
      challenge_name: player.name,
      chip_count: this.cup.bets.get(seat) ?? 0,
    });
  }

  /** Bets on the favourite for players who have chosen that and have not bet. */
  onBetsClosed(): void {
    // Without any bets the favourite is -1 and nothing is placed. Each automatic bet strengthens
    // the present favourite, so visits that are told later bet on the same seat. The bet is placed
    // directly, because bet() would refuse it now that the time is over.
    const { favourite } = this.cup;
    if (this._isAuto && this._pick < 0 && favourite >= 0 && this._placeBet(favourite)) {
      this._answerBet(true);
      this._tellAuto();
    }
    // Only the whole record contains the end of betting.
    if (this.isWatched) this.enter();
  }

  /** Pays the player's bet of this stage, once. */
  drawReward(): void {
    const { stage } = this.cup.phase;
    const prize = BET_PRIZES[stage];
    // The bet pays only at stages that have a prize, and only while the chosen seat is still in
    // the cup; once its holder is beaten, later stages bring nothing.
    const isDue =
      prize !== undefined &&
      this._pick >= 0 &&
      this.cup.isIn(this._pick) &&
      !this._claimed.has(stage);
    if (isDue) {
      this._claimed.add(stage);
      this._service.gain(...goodsOf(prize));
    }
    // A refusal reports zeros; a paid prize is spread last and overwrites them.
    this._service.send(Protocol.S_2_C_GET_CHALLENGECUP_REWARD, {
      cup_type: this._type,
      ret: isDue ? WIN : LOSE,
      reward_type: 0,
      ch_type: stage,
      money: 0,
      gold: 0,
      geste: 0,
      prestige: 0,
      credit: 0,
      ...(isDue ? prize : {}),
    });
  }
}

/** Cups of the server and of the nations: fights for seats, and bets. */
export default feature((player, service) => {
  const { on, send, atLogin } = service;
  const visits = new Map<ChallengeTypeEnum, Visit>();

  /** Cup in its present state, for a request of the player. */
  const visit = (type: ChallengeTypeEnum): Visit | undefined => {
    // The type comes from the client; for an unknown one the handlers do nothing further.
    if (!(type in CUPS)) return undefined;
    const one = visits.get(type) ?? new Visit(type, player, service);
    visits.set(type, one);
    // Phases that ended since the last call are played before the request is handled, so that a
    // bet or a challenge is judged by the present phase.
    one.cup.live();
    return one;
  };

  atLogin(() => send(Protocol.S_2_C_KING_CUP_STATE, { state: KingState.SHOW }));
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Cups that the player has not asked for are left alone here.
    for (const { cup } of visits.values()) cup.live();
  });

  on(Protocol.C_2_S_ENTER_CHALLENGE_CUP, ({ cup_type }) => {
    const entered = visit(cup_type);
    // The watch moves after the cup has caught up, so events from catching up follow the old
    // choice; the full record sent next makes up for them. An unknown type ends all watching.
    for (const one of visits.values()) one.isWatched = one === entered;
    entered?.enter();
  });
  on(Protocol.C_2_S_LOAD_CUP_BATTLE, ({ cup_type }) => visit(cup_type)?.tellFights());
  on(Protocol.C_2_S_REQUEST_TOP64, ({ cup_type }) => visit(cup_type)?.tellSeats());
  on(Protocol.C_2_S_JOIN_CHALLENGE_CUP, ({ cup_type }) => {
    // Seats are given away only in this cup; in the other they have to be won by a challenge.
    if (cup_type === CHALLENGE_NATION) visit(cup_type)?.join();
  });
  on(Protocol.C_2_S_DARE_CHALLENGER, ({ cup_type, pos }) => {
    if (cup_type === CHALLENGE_CUP) visit(cup_type)?.dare(pos);
  });
  on(Protocol.C_2_S_CHIP_MONEY, ({ cup_type, pos }) => visit(cup_type)?.bet(pos));
  // These two requests do not name their cup.
  const watched = () => [...visits.values()].find(({ isWatched }) => isWatched);
  // Without a watched cup, these two requests have no effect.
  on(Protocol.C_2_S_AUTO_CHIP_MONEY, () => watched()?.switchAuto());
  on(Protocol.C_2_S_GET_CHALLENGECUP_REWARD, () => watched()?.drawReward());
});
