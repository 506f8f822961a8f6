/*
 * Keeps the state of two cups side by side and shows the outside one of them, the current one.
 * Handlers registered in the constructor find their cup by the type in the message and write to
 * it, while the getters read through the cup chosen with currentChallengeType. Names and fights
 * come as lists in three steps: a begin message empties the list, data messages fill it, and an
 * end message announces it. Countdowns live in CDManager, so whether it is time to sign up, bet or
 * fight is worked out anew at each reading. Screens learn of changes through EventCenter.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CDManager } from '@/cache/role/CDManager';
import {
  ChallengeBattleEnterEnum,
  ChallengeChipEnum,
  ChallengeDareRetEnum,
  ChallengeJoinEnum,
  ChallengeResultEnum,
  ChallengeRoleEnum,
  ChallengeSignUpEnum,
  ChallengeRemainTimeEnum as Clock,
  ChallengeTypeEnum as Cup,
  type KingState,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answer, Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { parseRecord } from '@/network/protocol/ProtocolBase';
import {
  ChallengeBattleItem,
  ChallengeNameItem,
  type ProtocolChipChallengeInfo,
} from '@/network/protocol/ProtocolChallengeCup';
import { ChallengeCup, type CupPlayer, type CupRecord } from './ChallengeCup';

/** Stands for a fight without a report. */
export const EMPTY_REPORT = '0000000000000';

/** The level whose bets come first in a player's counts. */
const FIRST_BETS = Stage.TOP_16;
/**
 * Levels from FIRST_BETS on for which counts are kept. The list of zeros that a new player gets in
 * _onChipCountNetworkCallback has to be just as long.
 */
const BET_LEVELS = 3;
/** Bytes of a name in the length of its list. */
const NAME_BYTES = 40;
/**
 * Taken off data_len for each fight read. Too large a value would end the loop before the last
 * fights, too small a one would let it read on behind the list.
 */
const FIGHT_BYTES = 90;

/** The countdowns of each cup, and where their seconds come from. */
const CLOCKS = {
  [Cup.CHALLENGE_CUP]: [
    [Clock.CHALLENGE_REMAIN_APPLY_TIME, 'remain_apply_time'],
    [Clock.CHALLENGE_REMAIN_TIME, 'remain_time'],
    [Clock.CHALLENGE_REMAIN_CUP_TIME, 'remain_cup_time'],
    [Clock.CHALLENGE_REMAIN_CHIP_IN_TIME, 'remain_chip_in_time'],
  ],
  [Cup.CHALLENGE_NATION]: [
    [Clock.NATION_REMAIN_APPLY_TIME, 'remain_apply_time'],
    [Clock.NATION_REMAIN_TIME, 'remain_time'],
    [Clock.NATION_REMAIN_CUP_TIME, 'remain_cup_time'],
  ],
} as const;

/** The two challenge cups. Most of what it tells is about the one whose window is open. */
export class Challenge extends Model {
  /** Whether the nation cup is offered. */
  kingState?: KingState;
  /** The seat that the player has dared last. */
  darePos = -1;

  /**
   * Both cups exist from the start, so news of the one that is not on view is recorded too. A
   * lookup fails only for an unknown type, which the handlers pass over.
   */
  private readonly _cups = new Map([
    [Cup.CHALLENGE_CUP, new ChallengeCup()],
    [Cup.CHALLENGE_NATION, new ChallengeCup()],
  ]);
  /**
   * Null until a cup is chosen for the first time; the setter takes no null, so afterwards there
   * is always a current cup.
   */
  private _currentChallengeType: Cup | null = null;
  /** The fights of the list that came last. */
  private _currentCupBattles: ChallengeBattleItem[] = [];
  /**
   * Comes with the begin message of a list of fights and is needed only at its end, by
   * _fightToPlay.
   */
  private _bEnter?: ChallengeBattleEnterEnum;

  constructor() {
    super('Challenge');
    this.hear(Protocol.S_2_C_CHALLENGE_CUP_RESULT, this._onLoadChallengeCupNetworkCallback);
    this.hear(Protocol.S_2_C_ENTER_CHALLENGE_CUP, this._onLoadChallengeCupNetworkCallback);
    this.hear(Protocol.S_2_C_CHALLENGE_NAME_END, this._onLoadChallengeNameEndNetworkNCallback);
    this.hear(Protocol.S_2_C_CHALLENGE_NAME, this._onLoadChallengeNameNetworkNCallback);
    this.hear(Protocol.S_2_C_CHALLENGE_NAME_BEGIN, this._onLoadChallengeNameBeginNetworkNCallback);
    this.hear(Protocol.S_2_C_REQUEST_TOP64, this._onChallengeCupRequestTop64NetworkCallback);
    this.hear(Protocol.S_2_C_CUP_BATTLE_INFO_BEGIN, this._onLoadCupBattleLoadBeginNetworkCallback);
    this.hear(Protocol.S_2_C_CUP_BATTLE_INFO_END, this._onLoadCupBattleLoadEndNetworkCallback);
    this.hear(Protocol.S_2_C_CUP_BATTLE_INFO, this._onLoadCupBattleLoadNetworkCallback);
    this.hear(Protocol.S_2_C_CHIP_IN_STAT, this._onChipStatNetworkCallback);
    this.hear(Protocol.S_2_C_CHIP_IN_COUNT, this._onChipCountNetworkCallback);
    this.hear(Protocol.S_2_C_DARE_CHALLENGER, this._onDareChallengePlayerNetworkCallback);
    this.hear(Protocol.S_2_C_JOIN_CHALLENGE_CUP, this._onJoinChallengeNationNetworkCallback);
    this.hear(Protocol.S_2_C_KING_CUP_STATE, this._onKingChallengeStateNetworkCallback);
    this.hear(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, this._onChallengeCdTimeNetworkCallback);
  }

  // The current cup

  get currentChallengeType(): Cup | null {
    return this._currentChallengeType;
  }
  set currentChallengeType(cup: Cup) {
    this._currentChallengeType = cup;
  }

  /**
   * Undefined before a cup is chosen. The getters built on it then fall back to empty lists, -1 or
   * false instead of failing.
   */
  private get _cup(): ChallengeCup | undefined {
    return this._currentChallengeType === null
      ? undefined
      : this._cups.get(this._currentChallengeType);
  }

  /**
   * The live record of the current cup. Without a cup it is a new empty object each time, so
   * anything written to that is lost.
   */
  get challengeData(): Partial<CupRecord> {
    return this._cup?.record ?? {};
  }

  /** The stage that the cup has reached. */
  get challengeCCType(): Stage {
    return this._cup?.stage ?? Stage.NONE;
  }

  /** The player's own seat; -1 for none. */
  get challengePos(): number {
    return this._cup?.pos ?? -1;
  }

  get isJoinChallenge(): boolean {
    // Seats count from 0, so 0 is a real seat and must not be tested for truth.
    return this.challengePos >= 0;
  }

  get top64Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_64);
  }
  get top32Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_32);
  }
  get top16Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_16);
  }
  get top8Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_8);
  }
  get top4Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_4);
  }
  get top2Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_2);
  }
  get top1Players(): CupPlayer[] {
    return this._playersOf(Stage.TOP_1);
  }

  /** Players who have reached a level, by their seats. */
  private _playersOf(level: Stage): CupPlayer[] {
    return this._cup?.playersOf(level) ?? [];
  }

  /** The fights that can be watched, level by level. */
  get battle(): ChallengeBattleItem[] {
    return this._cup?.watchable ?? [];
  }

  // Sign-up and bets

  set signUp(state: ChallengeSignUpEnum) {
    // Without a current cup the state is dropped silently; it is not kept for a cup chosen later.
    if (this._cup) {
      this._cup.signUp = state;
    }
  }
  get isSignUp(): boolean {
    return this._cup?.signUp === ChallengeSignUpEnum.SIGN_UP;
  }

  set chip(state: ChallengeChipEnum) {
    if (this._cup) {
      this._cup.chip = state;
    }
  }
  /** Whether the player has bet. */
  get isChip(): boolean {
    return this._cup?.chip === ChallengeChipEnum.YES;
  }

  /** Number of bets on each player. */
  get chipPlayers(): readonly ProtocolChipChallengeInfo[] {
    return this.challengeData.chip_challenge_info ?? [];
  }

  // Time

  /** Seconds left to sign up. */
  get applyTime(): number {
    // Each cup has clocks of its own, as both may run at once. While no cup is chosen, the clock
    // of the challenge cup is read.
    return CDManager.instance.getCDTime(
      this._currentChallengeType === Cup.CHALLENGE_NATION
        ? Clock.NATION_REMAIN_APPLY_TIME
        : Clock.CHALLENGE_REMAIN_APPLY_TIME,
    );
  }

  get isChallengeApplyTime(): boolean {
    // The stage TOP_64 covers both the sign-up and the wait for the first fights; the sign-up
    // clock parts them. With 30 seconds on it this is true, and at 0 isTop32Playing can take over.
    return this.challengeCCType === Stage.TOP_64 && this.applyTime > 0;
  }

  /** Whether the seats are fixed and the first fights are due. */
  get isTop32Playing(): boolean {
    const clock =
      this._currentChallengeType === Cup.CHALLENGE_NATION
        ? Clock.NATION_REMAIN_CUP_TIME
        : Clock.CHALLENGE_REMAIN_CUP_TIME;
    return (
      this.challengeCCType === Stage.TOP_64 &&
      this.applyTime <= 0 &&
      CDManager.instance.getCDTime(clock) > 0
    );
  }

  /** Whether seats are fought for in the bracket. */
  get isChallengePlaying(): boolean {
    // The comparison relies on the numbers of the stages growing as the cup goes on.
    return this.isTop32Playing || this.challengeCCType > Stage.TOP_64;
  }

  get isChallengeChipInTime(): boolean {
    // Bets belong to the challenge cup alone: CLOCKS has no betting clock for the nation cup.
    return (
      this._currentChallengeType === Cup.CHALLENGE_CUP &&
      this.challengeCCType === Stage.TOP_16 &&
      CDManager.instance.getCDTime(Clock.CHALLENGE_REMAIN_CHIP_IN_TIME) > 0
    );
  }

  // The cup's record

  private _onLoadChallengeCupNetworkCallback(
    news: Answers['S_2_C_ENTER_CHALLENGE_CUP'] | Answers['S_2_C_CHALLENGE_CUP_RESULT'],
  ): void {
    const cup = this._cups.get(news.cup_type);
    if (cup) {
      // The seconds in the message replace whatever was left on the clocks, so the old countdown
      // is removed before the new one is set.
      for (const [clock, field] of CLOCKS[news.cup_type as Cup]) {
        CDManager.instance.removeCD(clock);
        CDManager.instance.setCD(clock, news[field]);
      }
      // The betting clock has just been set, and isChallengeChipInTime depends on it.
      if (news.cup_type === Cup.CHALLENGE_CUP) {
        EventCenter.instance.emit(EventEnum.ON_CHALLENGE_CHIP_UPDATE);
      }
      // News of the first stage means that the cup starts over, so the data of the former one goes
      // before the news is merged in.
      if (news.cc_type === Stage.TOP_64) {
        cup.clear();
      }
      // Only the answer to entering says it itself.
      const is_can_chip_in = Number(news.remain_chip_in_time > 0);
      // Later entries win: the derived flag replaces the old one, and a flag in the news replaces
      // both. With 40 seconds left to bet it is 1, with 0 seconds it is 0. Fields that the news
      // lacks keep their former values.
      cup.record = { ...cup.record, is_can_chip_in, ...news };
    }
    // News of the other cup is only recorded. The events below carry data of the current cup and
    // would announce the wrong one.
    if (news.cup_type !== this._currentChallengeType) {
      return;
    }
    this._requestTop64();
    EventCenter.instance.emit(EventEnum.CHALLENGE_UPDATE_TIME, this.challengeData);
    this._announcePlayers();
  }

  private _requestTop64(): void {
    if (this._currentChallengeType !== null) {
      Connection.get().send(Protocol.C_2_S_REQUEST_TOP64, { cup_type: this._currentChallengeType });
    }
  }

  /** Tells who takes part in the present stage. */
  private _announcePlayers(): void {
    const bus = EventCenter.instance;
    // Without a stage in the record no news of this cup has been merged yet, and the default
    // branch below would announce the final rounds.
    if (this.challengeData.cc_type === undefined) {
      return;
    }
    switch (this.challengeCCType) {
      case Stage.TOP_64:
        bus.emit(EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS, this.top64Players);
        break;
      case Stage.TOP_32:
        bus.emit(EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS, this.top32Players);
        break;
      case Stage.TOP_16:
        bus.emit(EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS, this.top16Players);
        break;
      // From the last eight on, the four lists go out together, so a screen opened late in the cup
      // gets the whole end of the bracket.
      default:
        bus.emit(EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS, this.top8Players);
        bus.emit(EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS, this.top4Players);
        bus.emit(EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS, this.top2Players);
        bus.emit(EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS, this.top1Players);
    }
  }

  private _announceSeats(): void {
    EventCenter.instance.emit(EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS, this.top64Players);
  }

  private _onKingChallengeStateNetworkCallback({ state }: Answers['S_2_C_KING_CUP_STATE']): void {
    this.kingState = state;
    EventCenter.instance.emit(EventEnum.ON_KING_CHALLENGE_STATE);
  }

  // Seats

  private _onChallengeCupRequestTop64NetworkCallback({
    cup_type,
    pos,
    challenge_info,
  }: Answers['S_2_C_REQUEST_TOP64']): void {
    const cup = this._cups.get(cup_type);
    if (!cup) {
      return;
    }
    // Some servers go on naming the seat of a player who is out.
    cup.pos = cup.hasLost(Account.get().role.accName) ? -1 : pos;
    // The seat in the message decides here, not cup.pos: a player who is out has just been given
    // -1 but still counts as signed up.
    if (pos >= 0) {
      cup.signUp = ChallengeSignUpEnum.SIGN_UP;
    } else if (cup === this._cup && this.isChallengeApplyTime) {
      // A missing seat proves that the player has not signed up only while the sign-up runs.
      // isChallengeApplyTime speaks of the current cup, hence the comparison of the cups before
      // it.
      cup.signUp = ChallengeSignUpEnum.UN_SIGN_UP;
    }
    // In later stages only the player's own seat and sign-up are taken from the answer; the seats
    // of the first level stay as they are.
    if (cup.stage !== Stage.TOP_64) {
      return;
    }
    const seats = cup.level(Stage.TOP_64);
    seats.clear();
    // The place in the list is the number of the seat. The entries are used only to tell NPCs from
    // players; names come from the separate list of names, and a seat unknown there stays
    // nameless.
    for (const [seat, { is_npc }] of challenge_info.entries()) {
      seats.set(seat, {
        pos: seat,
        name: cup.names.get(seat)?.name ?? '',
        win: false,
        country_id: 0,
        is_npc: is_npc === ChallengeRoleEnum.NPC,
      });
    }
    this._announceSeats();
  }

  private _onLoadChallengeNameBeginNetworkNCallback({
    cup_type,
  }: Answers['S_2_C_CHALLENGE_NAME_BEGIN']): void {
    // The names may come in several messages, so they are cleared here once and not with each
    // part. Otherwise seats missing from the new list would keep their old names.
    this._cups.get(cup_type)?.names.clear();
  }

  private _onLoadChallengeNameNetworkNCallback({
    cup_type,
    data_len,
    pp,
  }: Answer<Answers['S_2_C_CHALLENGE_NAME']>): void {
    const cup = this._cups.get(cup_type);
    // A data_len of 120 gives three names. The check of readAvailable ends the loop when fewer
    // bytes have come than the length promises, and for an unknown cup nothing is read.
    for (let left = data_len; cup && left > 0 && pp.readAvailable > 0; left -= NAME_BYTES) {
      const { pos, is_npc, name } = parseRecord(ChallengeNameItem, pp);
      // The player's own seat is recognised by his account name.
      if (name === Account.get().role.accName) {
        cup.pos = pos;
      }
      const isNpc = is_npc === ChallengeRoleEnum.NPC;
      cup.names.set(pos, { pos, name, win: false, country_id: 0, is_npc: isNpc });
    }
  }

  /** Handles the complete list of names, which ends the sign-up for the server's cup. */
  private _onLoadChallengeNameEndNetworkNCallback({
    cup_type,
  }: Answers['S_2_C_CHALLENGE_NAME_END']): void {
    // The nation cup has a sign-up clock of its own, which this list leaves running.
    if (cup_type !== Cup.CHALLENGE_NATION) {
      CDManager.instance.removeCD(Clock.CHALLENGE_REMAIN_APPLY_TIME);
    }
    this._announceSeats();
  }

  private _onJoinChallengeNationNetworkCallback({
    cup_type,
    ret,
    pos,
  }: Answers['S_2_C_JOIN_CHALLENGE_CUP']): void {
    const cup = this._cups.get(cup_type);
    // A refusal may name a seat that nobody has given the player.
    if (cup && (ret === ChallengeJoinEnum.JOIN_OK || pos < 0)) {
      // A refusal that names seat 5 changes nothing, while one with -1 takes the seat away.
      cup.pos = pos;
    }
    if (cup && ret === ChallengeJoinEnum.JOIN_OK) {
      cup.signUp = ChallengeSignUpEnum.SIGN_UP;
      this._requestTop64();
    }
  }

  private _onDareChallengePlayerNetworkCallback(answer: Answers['S_2_C_DARE_CHALLENGER']): void {
    const cup = this._cups.get(answer.cup_type);
    if (cup && answer.ret === ChallengeResultEnum.WIN) {
      cup.signUp = ChallengeSignUpEnum.SIGN_UP;
    } else if (cup && answer.ret === ChallengeResultEnum.LOSE) {
      cup.signUp = ChallengeSignUpEnum.UN_SIGN_UP;
    }
    // After a victory darePos stays set. The news that the seat has changed hands follows
    // separately, and _onChallengeCdTimeNetworkCallback then makes it the player's own seat.
    if (answer.ret !== ChallengeResultEnum.WIN) {
      // Whoever takes that seat now is somebody else.
      this.darePos = -1;
    }
    EventCenter.instance.emit(EventEnum.ON_CHALLENGE_DARE_CALLBACK, answer);
  }

  /** A player has taken a seat. */
  private _onChallengeCdTimeNetworkCallback({
    cup_type,
    pos,
    ret,
  }: Answers['S_2_C_UPDATE_CHALLENGER_CDTIME']): void {
    const cup = this._cups.get(cup_type);
    const named = cup?.names.get(pos);
    if (named) {
      named.is_npc = false;
    }
    // If the player dared seat 12 and the news is about seat 12, it is his now. This has to be
    // asked first, as the next branch takes news about his own seat for a loss. Resetting darePos
    // keeps later news of that seat from being credited to him again.
    if (cup && pos === this.darePos && ret === ChallengeDareRetEnum.OK) {
      cup.pos = pos;
      this.darePos = -1;
    } else if (cup && cup === this._cup && pos === cup.pos) {
      // Somebody else has won it.
      this._requestTop64();
    }
    // The seat in the bracket is a separate entry from the one in the list of names, so both have
    // to be changed.
    const holder = cup?.level(Stage.TOP_64).get(pos);
    if (holder) {
      holder.is_npc = false;
      holder.name = named?.name ?? '';
      this._announceSeats();
    }
  }

  // Fights

  private _onLoadCupBattleLoadBeginNetworkCallback({
    b_enter,
  }: Answers['S_2_C_CUP_BATTLE_INFO_BEGIN']): void {
    this._bEnter = b_enter;
    // Empties only the list of this delivery; the fights already handed to the cup remain there.
    this._currentCupBattles = [];
  }

  private _onLoadCupBattleLoadNetworkCallback({
    cup_type,
    data_len,
    pp,
  }: Answer<Answers['S_2_C_CUP_BATTLE_INFO']>): void {
    const cup = this._cups.get(cup_type);
    for (let left = data_len; cup && left > 0 && pp.readAvailable > 0; left -= FIGHT_BYTES) {
      const fight = parseRecord(ChallengeBattleItem, pp);
      cup.addFight(fight);
      // The cup keeps the fight for its bracket, this list only for choosing the one to play at
      // the end. The list is shared by both cups, so one delivery must end before the next begins.
      this._currentCupBattles.push(fight);
      if (fight.loser_name === Account.get().role.accName) {
        // Whoever has lost a fight has no seat any more, but he did take part, so he stays signed
        // up.
        cup.pos = -1;
        cup.signUp = ChallengeSignUpEnum.SIGN_UP;
      }
    }
  }

  private _onLoadCupBattleLoadEndNetworkCallback({
    cup_type,
  }: Answers['S_2_C_CUP_BATTLE_INFO_END']): void {
    // The player may look at the other cup by now.
    if (cup_type !== this._currentChallengeType) {
      return;
    }
    EventCenter.instance.emit(EventEnum.ON_CHALLENGE_BATTLE_LOAD_SUCCESS);
    this._announcePlayers();
    const fight = this._fightToPlay;
    if (fight) {
      EventCenter.instance.emit(EventEnum.ON_CHALLENGE_BATTLE_PLAYING, fight);
    }
  }

  /** The fight to watch: on entering the player's own one of this stage, later the last one. */
  private get _fightToPlay(): ChallengeBattleItem | undefined {
    // A delivery may hold fights of other stages too. The stage is that of the current cup, which
    // is why the end handler first turns away lists of the other one.
    const fights = this._currentCupBattles.filter(({ c_type }) => c_type === this.challengeCCType);
    if (this._bEnter === ChallengeBattleEnterEnum.ENTER_BROADCAST) {
      const last = fights.at(-1);
      // When the last fight has no report, nothing is played; an earlier fight is not taken
      // instead.
      return last?.general_report_id === EMPTY_REPORT ? undefined : last;
    }
    const { accName } = Account.get().role;
    // The player may stand on either side. The first match counts, and without one nothing is
    // played.
    return fights.find(
      ({ win_name, loser_name }) => win_name === accName || loser_name === accName,
    );
  }

  // Bets

  private _onChipStatNetworkCallback({ cup_type, ret }: Answers['S_2_C_CHIP_IN_STAT']): void {
    const cup = this._cups.get(cup_type);
    if (cup) {
      cup.chip = ret;
    }
  }

  private _onChipCountNetworkCallback({
    cup_type,
    cc_type,
    challenge_name,
    challenge_name_len,
    chip_count,
  }: Answers['S_2_C_CHIP_IN_COUNT']): void {
    const cup = this._cups.get(cup_type);
    // Turns the stage into an index: TOP_16 gives 0 and the next two numbers 1 and 2. Anything
    // outside that range is ignored, or it would write beside the three counts.
    const level = cc_type - FIRST_BETS;
    if (!cup || level < 0 || level >= BET_LEVELS) {
      return;
    }
    const bets = cup.record.chip_challenge_info ?? [];
    const known = bets.filter((bet) => bet.challenge_name === challenge_name);
    for (const bet of known) {
      // The message brings the total, not an increase: 7 after 5 leaves 7.
      bet.chip_count[level] = chip_count;
    }
    if (known.length === 0) {
      // A player without bets so far starts with zeros for the other levels; a first count of 7 at
      // index 1 gives 0, 7, 0.
      const counts = [0, 0, 0];
      counts[level] = chip_count;
      bets.push({ challenge_name, challenge_name_len, chip_count: counts });
    }
    // Needed when the record had no list yet, as bets is then a new one that nothing else refers
    // to.
    cup.record.chip_challenge_info = bets;
    EventCenter.instance.emit(EventEnum.ON_CHALLENGE_CHIP_UPDATE);
  }
}
