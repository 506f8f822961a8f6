/*
 * Carries the talk between the competition's model and the server. The constructor registers a
 * handler for each answer, the request methods send, and the handlers store what comes in the
 * shared `Competition` model or hand it on with an event. Requests that exist twice go to the
 * local or the cross-server competition, as `isLocal` says at the moment of sending. Players,
 * cheers and battle records can come in parts that are closed by an end message, so those handlers
 * keep state between messages and depend on the order of arrival.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ask, warnIfRefused } from '@/core/common/ask';
import {
  type BattleRecordType,
  CompetitionResult,
  CompetitionStatus,
  FightPairType,
} from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Answer, Connection, type Values, type ValuesOf } from '@/network/Connection';
import { type AnswerId, type Answers, Protocol, type RequestId } from '@/network/protocol/Protocol';
import {
  BattleRecord,
  type CheerRecord,
  type CompetitionZone,
  FightRecord,
  ItemExchangeInfo,
} from '@/network/protocol/ProtocolCompetition';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import type { Competition } from './Competition';
import { COMPETITION_REQUESTS, type CompetitionRequest } from './competitionRequests';

/** Players of the bracket stand behind the places of the winners. */
const BEFORE_PLAYERS = 31;

/** Player of any server. */
export interface CompetitionPlayer {
  /**
   * Goes together with `serverID` in the requests and in `isSelf`, because the players come from
   * several servers.
   */
  readonly accid: number;
  readonly serverID: string;
}

/** Speaks with the server for the competition. */
export class CompetitionMsg extends Model {
  /**
   * A new list gets a new array instead of emptying this one, so a reader who holds the former
   * list keeps it whole.
   */
  private _battleRecords: BattleRecord[] = [];
  /**
   * True from an end message until the next part comes. It tells the first part of a new list,
   * which must drop the old records, from a further part, which must add to them.
   */
  private _hasAllRecords = false;
  /** What has come of the list that is on its way. */
  private _cheers: readonly CheerRecord[] = [];
  /** Whether all players of a bracket have come. */
  private _isComplete = false;

  /**
   * Registers last, when the model and the empty lists are in place for the handlers.
   */
  constructor(private readonly _model: Competition) {
    super('CompetitionMsg');
    this.regist();
  }

  /**
   * One answer id serves both the local and the cross-server request, so a handler cannot tell
   * from the id which of them was sent.
   */
  regist(): void {
    this.hear(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, this.fightPlayers32Ack);
    this.hear(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END, this.fightPlayers32EndAck);
    this.hear(Protocol.S_2_C_COMPETITION_BATTLE_RECORD, this.battleRecordAck);
    this.hear(Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END, this.battleRecordEndAck);
    this.hear(Protocol.S_2_C_COMPETITION_CONFIGJSON, this.configJsonAck);
    this.hear(Protocol.S_2_C_COMPETITION_FIGHT_PAIR, this.fightPairAck);
    this.hear(Protocol.S_2_C_COMPETITION_CHEER_HISTORY, this.cheerHistoryAck);
    this.hear(Protocol.S_2_C_COMPETITION_CHEER_HISTORY_END, this.cheerHistoryEndAck);
    this.hear(Protocol.S_2_C_COMPETITION_POINTS_INFO, this.pointsAck);
    this.hear(Protocol.S_2_C_COMPETITION_FIGHT_HISTORY, this.selfFightHistoryAck);
    this.hear(Protocol.S_2_C_COMPETITION_CHEER_RES, this.cheerAck);
    this.hear(Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE, this.robAck);
    this.hear(Protocol.S_2_C_COMPETITION_SAVE_RES, this.saveAck);
    this.hear(Protocol.S_2_C_COMPETITION_SIGNUP_NUM, this.signupNumAck);
    this.hear(Protocol.S_2_C_COMPETITION_AUTOSIGNUP, this.autoSignUpAck);
    this.hear(Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO, this.autoSignUpNtf);
    this.hear(Protocol.S_2_C_COMPETITION_SIGNUP_RES, this.signupAck);
    this.hear(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, this.challenge16Ack);
    this.hear(Protocol.S_2_C_COMPETITION_CHALLENGEID, this.challenge16Nums);
    this.hear(Protocol.S_2_C_COMPETITION_CHALLENGEINFO, this.challengeInfoAck);
    this.hear(Protocol.S_2_C_COMPETITION_LIKE, this.likeHeroAck);
    this.hear(Protocol.S_2_C_COMPETITION_CHALLENGE, this.fightHeroAck);
    this.hear(Protocol.S_2_C_COMPETITION_EXCHANGEINFO, this.exchangeHistroyAck);
    this.hear(Protocol.S_2_C_COMPETITION_EXCHANGE, this.exchangeAck);
  }

  /**
   * `NoInfer` lets the request pair alone decide the message type, so wrong values are an error
   * here and do not widen the type.
   */
  private _send<Message extends object>(
    [local, cross]: CompetitionRequest<Message>,
    ...values: Values<NoInfer<Message>>
  ): void {
    Connection.get().send(this._model.isLocal ? local : cross, ...values);
  }

  /** Sends a request that changes something, and is answered. */
  private _ask<Message extends object>(
    [local, cross]: CompetitionRequest<Message>,
    values: ValuesOf<NoInfer<Message>>,
    answer: AnswerId<object>,
  ): void {
    // The answer has the same id for both requests, so one is enough.
    ask(this._model.isLocal ? local : cross, values, answer);
  }

  // State

  configReq(): void {
    // This request has no cross-server twin; the kind of competition travels as a value.
    const { isLocal } = this._model;
    Connection.get().send(Protocol.C_2_S_COMPETITION_GET_CONFIG, { isLocal });
  }

  configJsonAck({ config }: Answers['S_2_C_COMPETITION_CONFIGJSON']): void {
    // Stored before the event, which carries no data: listeners have to read the model.
    this._model.config = config;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_CONFIG_LOADED);
  }

  pointsReq(): void {
    Connection.get().send(Protocol.C_2_S_COMPETITION_POINTS_INFO);
  }

  pointsAck(points: Answers['S_2_C_COMPETITION_POINTS_INFO']): void {
    this._model.points = points;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_POINTS);
  }

  // Signing up

  signupNumReq(): void {
    this._send(COMPETITION_REQUESTS.signUpNumbers, { type1: 1 });
  }

  signupNumAck(numbers: Answers['S_2_C_COMPETITION_SIGNUP_NUM']): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SIGNUP_NUM, numbers);
  }

  signupReq(): void {
    ask(Protocol.C_2_S_COMPETITION_SIGNUP, {}, Protocol.S_2_C_COMPETITION_SIGNUP_RES);
  }

  /**
   * Only a success sets `hasSignedup`; a refusal leaves it as it was. The numbers are asked for
   * again and the event goes out in both cases, so the screen is brought up to date after a
   * refusal too.
   */
  signupAck({ res }: Answers['S_2_C_COMPETITION_SIGNUP_RES']): void {
    if (res === ServerRetEnum.SUCCESS) {
      this._model.hasSignedup = true;
      inform('competition.signup.done');
    } else {
      warn('competition.signup.refused');
    }
    this.signupNumReq();
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SIGNUP);
  }

  autoSignUpInfoReq(): void {
    Connection.get().send(Protocol.C_2_S_COMPETITION_AUTOSIGNUP_INFO);
  }

  /**
   * The request does not say which state is wanted; whether signing up is automatic afterwards is
   * known from the answer alone.
   */
  autoSignUpReq(): void {
    ask(Protocol.C_2_S_COMPETITION_AUTOSIGNUP, {}, Protocol.S_2_C_COMPETITION_AUTOSIGNUP);
  }

  /**
   * Only mirrors the state. Unlike `autoSignUpAck` it signs nobody up, so asking for the
   * information has no effect on the competition.
   */
  autoSignUpNtf({ bAutoSignedUp }: Answers['S_2_C_COMPETITION_AUTOSIGNUP_INFO']): void {
    this._model.autoSign = bAutoSignedUp !== 0;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SIGNUP);
  }

  /**
   * Switching it on also deals with the present competition. With `bAutoSignedUp` 1 and no sign-up
   * yet, a local competition is joined at once through `signupReq`, while a cross-server one only
   * brings a warning.
   */
  autoSignUpAck({ bAutoSignedUp }: Answers['S_2_C_COMPETITION_AUTOSIGNUP']): void {
    const model = this._model;
    model.autoSign = bAutoSignedUp !== 0;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SIGNUP);
    // Ends here when it was switched off, or when a second sign-up would be sent for a player who
    // is already in.
    if (!model.autoSign || model.hasSignedup) {
      return;
    }
    if (model.isLocal) {
      this.signupReq();
    } else {
      warn('dialog.competition.text175');
    }
  }

  // The bracket

  /** Whether only some of a bracket's players are known. */
  get isLoading(): boolean {
    // Also true before the first request, as the flag starts out false.
    return !this._isComplete;
  }

  /**
   * Empties the seats before sending, so the former zone is not shown while the new one is on its
   * way.
   */
  fightPlayers32Req(zone: CompetitionZone): void {
    this._forgetPlayers();
    this._send(COMPETITION_REQUESTS.players, { type1: zone });
  }

  /**
   * Flag and seats change together: a cleared flag means that the seats belong to the list that is
   * arriving.
   */
  private _forgetPlayers(): void {
    this._isComplete = false;
    this._model.init32Player();
  }

  fightPlayers32Ack({ players }: Answers['S_2_C_COMPETITION_FIGHT_PLAYERS']): void {
    // Players of a zone that is no longer wanted are dropped.
    if (this._isComplete) {
      // If zones A and B are requested in a row, A's parts fill the seats and A's end sets the
      // flag; B's first part then finds it set and clears the seats. Otherwise A's players would
      // stay wherever B has nobody.
      this._forgetPlayers();
    }
    for (const player of players) {
      // A `serialNO` of 1 leads to place 32, where the lowest row of a bracket of 32 begins in
      // heap numbering. A number without a seat is skipped, and the player is not added to the
      // simple players either.
      const seat = this._model.getPlayerInTree(player.serialNO + BEFORE_PLAYERS);
      if (seat) {
        seat.data = player;
        this._model.addSimplePlayer(player);
      }
    }
  }

  /**
   * The parts emit nothing, so listeners draw the bracket once, when it is complete.
   */
  fightPlayers32EndAck(): void {
    this._isComplete = true;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_32PLAYER_LOAD_END);
  }

  // Fights

  /** The player's own. */
  fightPairReq(): void {
    // Set with the request because the three kinds of pair share one answer, whose handler leaves
    // the kind alone. The latest request decides how the pair is understood.
    this._model.fpType = FightPairType.SELF;
    this._send(COMPETITION_REQUESTS.ownPair);
  }

  cheerPairReq(): void {
    this._model.fpType = FightPairType.CHEER;
    this._send(COMPETITION_REQUESTS.cheerPair);
  }

  /** The last one of anybody. */
  changePairReq({ accid, serverID }: CompetitionPlayer): void {
    this._model.fpType = FightPairType.OTHER;
    this._send(COMPETITION_REQUESTS.otherPair, { accid, serverID });
  }

  fightPairAck(pair: Answers['S_2_C_COMPETITION_FIGHT_PAIR']): void {
    this._model.fightPair = pair;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_FIGHT_PAIR, pair);
  }

  robReq(): void {
    this._ask(COMPETITION_REQUESTS.rob, {}, Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE);
  }

  /**
   * The message names the robber and has no result code. If he is the player himself the rob has
   * succeeded, otherwise somebody else was faster.
   */
  robAck(robber: Answers['S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE']): void {
    const isOwn = this._model.isSelf(robber.accid, robber.serverID);
    inform(`competition.rob.${isOwn ? 'done' : 'lost'}`);
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_ROB);
  }

  saveReq(): void {
    this._ask(COMPETITION_REQUESTS.save, {}, Protocol.S_2_C_COMPETITION_SAVE_RES);
  }

  /**
   * Only tells the result; the model stays as it is and no event goes out.
   */
  saveAck({ res }: Answers['S_2_C_COMPETITION_SAVE_RES']): void {
    if (res === ServerRetEnum.SUCCESS) {
      inform('competition.save.done');
    } else {
      warn('competition.save.refused');
    }
  }

  // Cheering

  cheerReq({ accid, serverID }: CompetitionPlayer): void {
    const { S_2_C_COMPETITION_CHEER_RES } = Protocol;
    this._ask(COMPETITION_REQUESTS.cheer, { accid, serverID }, S_2_C_COMPETITION_CHEER_RES);
  }

  cheerAck({ status }: Answers['S_2_C_COMPETITION_CHEER_RES']): void {
    // The model's stage is only as fresh as its last `cal`, so it is worked out before the cheer
    // is judged.
    this._model.cal();
    const isCounted = this._model.hasCheered(status);
    inform(`dialog.challenge.text${isCounted ? 14 : 15}`);
    // List, pair and points are fetched again whatever the result. `cheerPairReq` also turns
    // `fpType` to CHEER, so a pair that arrives later counts as the cheered one.
    this.cheerHistoryReq();
    this.cheerPairReq();
    this.pointsReq();
  }

  cheerHistoryReq(): void {
    // Starts the collecting anew; the model keeps showing the former list until an answer comes.
    this._cheers = [];
    this._send(COMPETITION_REQUESTS.cheers);
  }

  /** The list may come in parts. Nobody cheers for two players in one stage. */
  cheerHistoryAck({ records }: Answers['S_2_C_COMPETITION_CHEER_HISTORY']): void {
    // A new record replaces the one of the same round. With rounds 3 and 4 held, a part with 4 and
    // 5 leaves the old 3 and the new 4 and 5, so a list that comes twice gives no duplicates.
    const former = this._cheers.filter((one) => !records.some(({ round }) => round === one.round));
    this._cheers = [...former, ...records];
    this._showCheers();
  }

  /** A list without cheers may be an end alone. */
  cheerHistoryEndAck(): void {
    this._showCheers();
    // A new array, not an emptied one: the model now holds the old one.
    this._cheers = [];
  }

  private _showCheers(): void {
    // The model gets the array itself. This works because `cheerHistoryAck` builds a new one for
    // each part and changes none in place.
    this._model.cheerRecords = this._cheers;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_CHEER_HISTROY);
  }

  // Records

  get battleRecords(): readonly BattleRecord[] {
    // Grows with each part; it is complete when the battle record event comes.
    return this._battleRecords;
  }

  /**
   * Leaves `_hasAllRecords` alone: after a finished list, the first part or a lone end still
   * starts from an empty array.
   */
  battleRecordReq(type: BattleRecordType): void {
    this._battleRecords = [];
    this._send(COMPETITION_REQUESTS.battles, { type1: type });
  }

  battleRecordAck({ dataLen, pp }: Answer<Answers['S_2_C_COMPETITION_BATTLE_RECORD']>): void {
    if (this._hasAllRecords) {
      this._hasAllRecords = false;
      this._battleRecords = [];
    }
    // Records follow each other without a count, so the bytes read so far decide. With a start at
    // 10 and a `dataLen` of 120, reading goes on while `readPos` is below 130 and bytes are left.
    // Each parse must move `readPos`, or the loop would not end.
    const start = pp.readPos;
    while (pp.readAvailable > 0 && pp.readPos - start < dataLen) {
      this._battleRecords.push(Connection.get().parsePacket(BattleRecord, pp));
    }
  }

  battleRecordEndAck(): void {
    // An empty list is an end alone.
    if (this._hasAllRecords) {
      this._battleRecords = [];
    }
    this._hasAllRecords = true;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_BATTLE_RECORD);
  }

  selfFightHistoryReq(): void {
    this._send(COMPETITION_REQUESTS.ownFights);
  }

  /** Adds the early stages that the player has passed without a fight. */
  selfFightHistoryAck(history: Answers['S_2_C_COMPETITION_FIGHT_HISTORY']): void {
    // For a player who has signed up, once the first stage is over. Later stages have lower
    // numbers, so the loop counts down from `First` and stops before the stage of the last record;
    // if that lies two below `First`, two stages are added. Without any record the present status
    // takes its place. The answer's own list is extended, and listeners get it that way.
    const { hasSignedup, status } = this._model;
    const { Close, First } = CompetitionStatus;
    if (hasSignedup && status !== Close && status !== First) {
      const earliest = history.records.at(-1)?.roundNumber ?? status;
      for (let stage: number = First; stage > earliest; stage--) {
        history.records.push(passedStage(stage));
      }
    }
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY, history);
  }

  // The sixteen best

  challenge16Req(): void {
    this._send(COMPETITION_REQUESTS.heroes);
  }

  /**
   * Also comes in place of an answer to a refused like, see `lickHeroReq`; the heroes are then
   * renewed as well.
   */
  challenge16Ack({ players }: Answers['S_2_C_COMPETITION_CHALLENGEINFOS']): void {
    this._model.heros = players;
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_HERO_LOAD);
  }

  /**
   * Emits nothing, so a screen sees new counters only when it reads the model again.
   */
  challenge16Nums(counters: Answers['S_2_C_COMPETITION_CHALLENGEID']): void {
    this._model.challenge = counters;
  }

  challengeInfoReq({ accid, serverID }: CompetitionPlayer): void {
    this._send(COMPETITION_REQUESTS.hero, { accid, serverID });
  }

  /**
   * The single hero is not kept in the model; he exists only in the event.
   */
  challengeInfoAck(hero: Answers['S_2_C_COMPETITION_CHALLENGEINFO']): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_SINGLE_HERO, hero);
  }

  /** Likes him for nothing, or for gold. */
  lickHeroReq({ accid, serverID }: CompetitionPlayer, useGold: boolean): void {
    // The flag travels as 0 or 1.
    const request = { accid, serverID, useGold: Number(useGold) };
    // Goes to the cross-server competition whatever `isLocal` says. A refusal is recognised by the
    // hero list that arrives instead of the like.
    ask(
      Protocol.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT,
      request,
      Protocol.S_2_C_COMPETITION_LIKE,
      {
        refusal: Protocol.S_2_C_COMPETITION_CHALLENGEINFOS,
        onRefusal: warnIfRefused('competition.like.refused'),
      },
    );
  }

  likeHeroAck(like: Answers['S_2_C_COMPETITION_LIKE']): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_LIKE, like);
  }

  fightHeroReq({ accid, serverID }: CompetitionPlayer): void {
    const { S_2_C_COMPETITION_CHALLENGE } = Protocol;
    this._ask(COMPETITION_REQUESTS.challenge, { accid, serverID }, S_2_C_COMPETITION_CHALLENGE);
  }

  fightHeroAck(fight: Answers['S_2_C_COMPETITION_CHALLENGE']): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_FIGHT, fight);
  }

  // Exchanges

  pointExchangeHistroyReq(): void {
    Connection.get().send(Protocol.C_2_S_COMPETITION__EXCHANGEINFO);
  }

  /**
   * `ident` is the level key of a group of goods and `index` the place within it, as `findGood`
   * reads them.
   */
  pointExchangeReq(ident: number, index: number): void {
    this._exchange(Protocol.C_2_S_COMPETITION_POINTS_EXCHANGE, { ident, index });
  }

  integralExchangeHistroyReq(): void {
    Connection.get().send(Protocol.C_2_S_COMPETITION__EXCHANGEINTERGRALINFO);
  }

  integralExchangeReq(ident: number, index: number): void {
    this._exchange(Protocol.C_2_S_COMPETITION_INTERGRAL_EXCHANGE, { ident, index });
  }

  /**
   * Both shops share the answer and the refusal, which is the exchange history. The warning needs
   * a certain refusal, but the points are asked for again in either case.
   */
  private _exchange(request: RequestId<GoodName>, good: GoodName): void {
    ask(request, good, Protocol.S_2_C_COMPETITION_EXCHANGE, {
      refusal: Protocol.S_2_C_COMPETITION_EXCHANGEINFO,
      onRefusal: (isCertain) => {
        if (isCertain) {
          warn('shop.changed');
        }
        this.pointsReq();
      },
    });
  }

  exchangeHistroyAck(history: Answers['S_2_C_COMPETITION_EXCHANGEINFO']): void {
    this._model.setExchangeHistroy(history);
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_EXCHANGE_HISTROY);
  }

  /**
   * The history is updated before the event, so listeners can read the new count. The points are
   * only requested here and follow with their own event.
   */
  exchangeAck(answer: Answers['S_2_C_COMPETITION_EXCHANGE']): void {
    const { activityType, ident, index, num } = answer;
    const info = Object.assign(new ItemExchangeInfo(), { ident, index, num });
    this._model.updateHistroyItem(activityType, info);
    // `Object` turns a missing activity into an empty object. Then no good is found and the gain
    // is not told, while history and points are still brought up to date.
    const groups = Object(Account.get().role.activity.getActivityInfo(activityType));
    const good = findGood(groups, ident, index);
    if (good) {
      tellGain(good.reward);
    }
    this.pointsReq();
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_EXCHANGE_SUCCESS);
  }
}

/** Position of an item in the shop. */
type GoodName = Pick<ItemExchangeInfo, 'ident' | 'index'>;
type Reward = readonly [type: REWARD_GOODS_TYPE, id: number, count: number];
type Goods = Readonly<Record<string, readonly { readonly reward: Reward }[]>>;

/** The level keys are texts; goods are counted within theirs. */
function findGood(groups: Goods, ident: number, index: number) {
  // An unknown level falls back to an empty array, which leaves `goods` undefined. That, like an
  // index beyond the list, gives undefined, and the caller tells nothing.
  const [, goods] = Object.entries(groups).find(([level]) => Number(level) === ident) ?? [];
  return goods?.[index];
}

/**
 * A skin is also entered among the collected ones under its `ident`, so the collection is right
 * without another request. The message is shown for every type.
 */
function tellGain([type, id, count]: Reward): void {
  if (type === REWARD_GOODS_TYPE.GENERAL_SKIN) {
    const skin = StaticData.instance.generalSkin.getGeneralDataBySkin(id);
    if (skin) {
      Account.get().role.general.allCollectSkinMap.set(skin.ident, skin);
    }
  }
  const { name } = getCostInfo(type, id);
  inform('athletics.exchange.text13', name, count);
}

/**
 * Built on a `FightRecord`, so listeners can handle it like the server's own records; the PASSED
 * results tell it apart.
 */
function passedStage(roundNumber: number): FightRecord {
  const { PASSED } = CompetitionResult;
  return Object.assign(new FightRecord(), {
    roundNumber,
    accountNameLen: 0,
    accountName: '',
    serverID: '',
    firstBattleResult: PASSED,
    secondBattleResult: PASSED,
    thirdBattleResult: PASSED,
    firstBattleReportId: '-1',
    secondBattleReportId: '-1',
    thirdBattleReportId: '-1',
  });
}
