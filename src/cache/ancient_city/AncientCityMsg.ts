/*
 * Links the model of the ancient city with the server. Requests go out mostly through `ask`, which
 * names the messages that settle them, while the handlers that `regist` sets up write each answer
 * into the model. They store first and emit their event afterwards, so that listeners read the new
 * state. A floor message opens the way, finds pile up in `found`, and either a closing reward or
 * the message that the player is outside leads to `_end`, which empties the model for the next
 * exploration.
 */
import { Account } from '@/cache/account/Account';
import type { AncientCity } from '@/cache/ancient_city/AncientCity';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ask } from '@/core/common/ask';
import {
  AncientBattleType,
  AncientRewardType,
  AncientShopType,
  FirstPass,
} from '@/core/enum/AncientCityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import type { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { type Answer, Connection } from '@/network/Connection';
import { type AnswerId, type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { PRICE_OF_REPAIR } from '@/rules/ancientCity';
import { warn } from '@/utils/warn';
import { goldGoods } from './merchantGoods';

/** Seconds within which the report of a fight follows its result, if it has not come before. */
const REPORT_DELAY = 0.5;

/** Index of the attack among the two inspired values; the other one is the defence. */
const ATTACK = 0;

/** Messages that say where the player is: on a floor, or outside. */
const SCENES = [
  Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE,
  Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES,
] as const;

/** Speaks with the server for the ancient city. */
export class AncientCityMsg extends Model {
  /**
   * What `hear` has registered, kept so that `unRegist` can take off exactly these handlers.
   */
  private readonly _heard: [id: AnswerId, tag: string][] = [];
  /** Detours of this exploration with the one that the player has asked for last. */
  private _detours = 0;

  /**
   * Only keeps the model; no handler is registered here. The model calls `regist` right after
   * construction, and must do so before the first answer arrives.
   */
  constructor(private readonly _model: AncientCity) {
    super('AncientCityMsg');
  }

  regist(): void {
    this.hear(Protocol.S_2_C_ANCIENT_CITY_ENTER, this.enterAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, this.enterSceneAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MOVE, this.moveAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, this.npcNtf);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_PLAYER, this.playerNtf);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, this.meetMerchant);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, this.meetGoldMerchant);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE, this.treasureNtf);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, this.secretRoomNtf);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_DETOUR, this.detourAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, this.getRewardNtf);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD, this.firstPassRewardAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_EXCHANGE, this.exchangeAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, this.repairAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_INSPIRE, this.inspireAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD, this.changeAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_SWEEP, this.sweepAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES, this.quitAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES, this.buyTimesAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, this.goldBuyAllAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE, this.lookupGuideAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, this.battleRes);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_FIND_REWARD, this.bribeAck);
    this.hear(Protocol.S_2_C_ANCIENT_CITY_GET_LOSE_JADE, this.loseJadeNtf);
  }

  /**
   * `splice(0)` hands out the entries and empties the list in one go, so a second call finds
   * nothing to take off.
   */
  unRegist(): void {
    for (const [id, tag] of this._heard.splice(0)) {
      Connection.get().off(id, tag);
    }
  }

  /**
   * Registers as the base class does, and also notes the tag for `unRegist`. The tag joins the
   * model's name with the handler's, so pass named methods: two nameless functions for the same
   * message would end up with the same tag.
   */
  protected override hear<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
  ): void {
    super.hear(id, handler);
    this._heard.push([id, this.name + handler.name]);
  }

  // The day

  enterReq(): void {
    Connection.get().send(Protocol.C_2_S_ANCIENT_CITY_ENTER);
  }

  /**
   * Replaces the data of the day as a whole. It has to be stored before `_tellTimes`, because
   * `leftTimes` is worked out from it.
   */
  enterAck(answer: Answers['S_2_C_ANCIENT_CITY_ENTER']): void {
    this._model.enterData = answer;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_ENTER);
    this._tellTimes();
  }

  buyTimesReq(): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES, {}, Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES);
  }

  buyTimesAck({ extra_times }: Answers['S_2_C_ANCIENT_CITY_BUY_TIMES']): void {
    // The number is the total of bought explorations, so it replaces the old one. Going from 1 to
    // 2 raises `leftTimes` by one and also moves the price of the next purchase. Without data of
    // the day the value goes into a throwaway object and is dropped.
    Object.assign(this._model.enterData ?? {}, { extra_times });
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_BUY_TIMES);
    this._tellTimes();
  }

  firstPassRewardReq(id: number): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD,
      { id },
      Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD,
    );
  }

  firstPassRewardAck({ id }: Answers['S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD']): void {
    // A pass that the server has not listed has no entry to mark; the event goes out all the same.
    Object.assign(this._model.getCityInfo(id) ?? {}, { first_pass: FirstPass.TAKEN });
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_FIRST_PASS_REWARD, id);
  }

  lookupGuideReq(country_id: COUNTRY_TYPE): void {
    Connection.get().send(Protocol.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE, { country_id });
  }

  lookupGuideAck({ guides }: Answers['S_2_C_ANCIENT_CITY_LOOKUP_GUIDE']): void {
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_GUIDES, guides);
  }

  /** The list of daily missions shows how many explorations are left. */
  private _tellTimes(): void {
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_TIMES_CHANGE, this._model.leftTimes);
  }

  // The way through the city

  enterSceneReq(id: number, layer: number): void {
    // Becomes 1 only for the first floor with no exploration left. With none left, floor 1 sends 1
    // but floor 2 sends 0, as going deeper does not begin a new exploration.
    const force = Number(layer === 1 && this._model.leftTimes <= 0);
    ask(Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id: id, layer, force }, SCENES);
  }

  enterSceneAck(answer: Answers['S_2_C_ANCIENT_CITY_ENTER_SCENE']): void {
    this._model.sceneData = answer;
    // A room that was offered on the floor before must not be offered again.
    this._model.secretRoom = null;
    // The beaten troop belonged to the floor before. If the flag stayed, the model would bar a
    // simple attack on the new floor too, until the next fight against a troop.
    this._model.isBeaten = false;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_ENTER_SCENE);
  }

  /** On to what comes next. Whatever the player still stands before is left behind. */
  moveReq(onRefusal?: () => void): void {
    // Tells the server whether a room was announced since the last floor message; 0 if there was
    // none.
    const has_secret_room = this._model.secretRoom?.exists ?? 0;
    // A step can be answered by the move itself, by a new floor or by finding the player outside.
    // Each of them has to settle the request.
    const answers = [Protocol.S_2_C_ANCIENT_CITY_MOVE, ...SCENES];
    ask(Protocol.C_2_S_ANCIENT_CITY_MOVE, { has_secret_room }, answers, { onRefusal });
  }

  moveAck(): void {
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MOVE);
  }

  sweepReq(id: number, auto: number): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_SWEEP, { id, bAuto: auto }, Protocol.S_2_C_ANCIENT_CITY_SWEEP);
  }

  /** The steps of the sweep follow by themselves. */
  sweepAck(): void {}

  treasureNtf(answer: Answers['S_2_C_ANCIENT_CITY_MEET_TREASURE']): void {
    this._model.treasure = answer;
    this._find(answer.rewards);
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_TREASURE);
  }

  /**
   * Adds finds to the list of this exploration, with one entry for each pair of `cost_type` and
   * `id`. If 10 of a good are there and 3 more come, its entry grows to 13; the same `id` under
   * another `cost_type` gets its own entry.
   */
  private _find(rewards: readonly AncientCityReward[]): void {
    const { found } = this._model;
    for (const reward of rewards) {
      const same = found.find(
        ({ cost_type, id }) => cost_type === reward.cost_type && id === reward.id,
      );
      if (same) {
        same.value += reward.value;
      } else {
        // A copy, because later finds are added onto `value`. The message itself stays in the
        // model as `treasure` or `rewards`, and would otherwise change with it.
        found.push({ ...reward });
      }
    }
  }

  // Troops

  npcNtf(answer: Answers['S_2_C_ANCIENT_CITY_MEET_NPC']): void {
    this._model.npc = answer;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MEET_NPC);
  }

  inspireReq(): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_INSPIRE, {}, Protocol.S_2_C_ANCIENT_CITY_INSPIRE);
  }

  inspireAck(answer: Answers['S_2_C_ANCIENT_CITY_INSPIRE']): void {
    const { res, buff_type, value } = answer;
    // The value replaces the old bonus and is not added to it. With `res` 0 both bonuses stay as
    // they are, yet the event still goes out, so listeners have to look at `res` themselves.
    if (res !== 0) {
      this._model.inspire[buff_type === ATTACK ? 0 : 1] = value;
    }
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_INSPIRE, answer);
  }

  detourReq(): void {
    // Counted when asking, not when the answer comes. From 2 detours this notes 3; if the next
    // floor arrives first and already says 3, `detourAck` writes 3 again, where adding one would
    // make it 4.
    this._detours = (this._model.sceneData?.detour_times ?? 0) + 1;
    ask(Protocol.C_2_S_ANCIENT_CITY_DETOUR, {}, Protocol.S_2_C_ANCIENT_CITY_DETOUR);
  }

  /** The next floor, before or after this answer, tells the detours as well; another troop of this one does not. */
  detourAck(): void {
    const { sceneData } = this._model;
    // The exploration may have ended before the answer, and then there is no floor to write to.
    if (sceneData) {
      sceneData.detour_times = this._detours;
    }
  }

  /** A fight that cannot begin costs nothing. */
  attackNpcReq(onFailed?: () => void): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_ATTACK,
      {},
      [Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, Protocol.S_2_C_BATTLE_FAILED],
      { onAnswer: (answer) => 'failed_res' in answer && onFailed?.() },
    );
  }

  battleRes(answer: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    // Only fights against troops touch the flag: a defeat (`res` 0) sets it, a victory clears it.
    // A fight with another player leaves it as it was.
    if (answer.battle_type === AncientBattleType.NPC) {
      this._model.isBeaten = answer.res === 0;
    }
    Account.get().role.battle.awaitReport(REPORT_DELAY);
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_BATTLE_RES, answer);
  }

  bribeReq(): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_FIND_REWARD, {}, Protocol.S_2_C_ANCIENT_CITY_FIND_REWARD);
  }

  /** The finds arrive in a later message. */
  bribeAck(): void {}

  // Other players

  playerNtf(answer: Answers['S_2_C_ANCIENT_CITY_MEET_PLAYER']): void {
    this._model.player = answer;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MEET_PLAYER);
  }

  /** 1 fights him; 0 lets him go, and is not answered. */
  challengeReq(result: number): void {
    // Nothing comes back for 0, so it is sent directly instead of through `ask`, which would have
    // no answer to settle it.
    if (result === 0) {
      Connection.get().send(Protocol.C_2_S_ANCIENT_CITY_CHALLENGE, { result });
      return;
    }
    ask(Protocol.C_2_S_ANCIENT_CITY_CHALLENGE, { result }, [
      Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
      Protocol.S_2_C_BATTLE_FAILED,
    ]);
  }

  loseJadeNtf(answer: Answers['S_2_C_ANCIENT_CITY_GET_LOSE_JADE']): void {
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_LOSE_JADE, answer);
  }

  // Merchants

  meetMerchant(): void {
    // Chooses which of the model's two tallies of sold goods is in use. This must come before any
    // exchange: while no merchant is set, the model reads each number as 0 and drops what is
    // written.
    this._model.meetshopType = AncientShopType.JADE;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MEET_MERCHANT, AncientShopType.JADE);
  }

  meetGoldMerchant(): void {
    this._model.meetshopType = AncientShopType.GOLD;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT, AncientShopType.GOLD);
  }

  exchangeReq(id: number, num: number): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_EXCHANGE, { id, num }, Protocol.S_2_C_ANCIENT_CITY_EXCHANGE);
  }

  /** The server tells how many have been sold altogether. */
  exchangeAck({ id, num }: Answers['S_2_C_ANCIENT_CITY_EXCHANGE']): void {
    // Read before it is overwritten, since listeners get the number just bought. With 2 sold
    // before and a new total of 5, the event says 3.
    const before = this._model.getExchangedNum(id);
    this._model.setExchangedNum(id, num);
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_MERCHANT_CHANGE, { id, num: num - before });
  }

  goldBuyAllReq(): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
      {},
      Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
    );
  }

  goldBuyAllAck(): void {
    // The answer is taken to cover the whole stock, so each good is set to its limit. `leftOf`
    // then finds 0 remaining and leaves it out.
    for (const { ident, qtyLimit } of goldGoods()) {
      this._model.setExchangedNum(ident, qtyLimit);
    }
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_GOLD_MERCHANT_CHANGE_ALL);
  }

  // The secret room

  secretRoomNtf(answer: Answers['S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM']): void {
    // Stored without an event. It stays until the next floor or the end of the exploration, and
    // `moveReq` reports it to the server.
    this._model.secretRoom = answer;
  }

  repairReq(): void {
    // The gold is compared when asking, and exactly the price is enough. The request goes out even
    // if it is too little; the warning appears only once the server refuses.
    const isTooDear = Account.get().role.gold < PRICE_OF_REPAIR;
    ask(
      Protocol.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM,
      {},
      Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM,
      isTooDear ? { onRefusal: () => warn('seatrade.nogold') } : {},
    );
  }

  repairAck(): void {
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_REPAIR);
  }

  // The end

  /** Draws another multiplier: 1 at the small price, 0 at the large one. */
  changeReq(isDouble: number): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_CHANGE_REWARD,
      { is_double: isDouble },
      Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD,
    );
  }

  changeAck({ rate }: Answers['S_2_C_ANCIENT_CITY_CHANGE_REWARD']): void {
    // Kept until the exploration ends, when `reset` puts it back to 0.
    this._model.rate = rate;
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_CHANGE_REWARD);
  }

  /**
   * If the server answers that the player is outside, this counts as a refusal; `quitAck` handles
   * that message and closes the exploration.
   */
  getRewardReq(isDouble: number): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_GET_REWARD,
      { is_double: isDouble },
      Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
      { refusal: Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES },
    );
  }

  /**
   * Rewards of type `CUR` and `CHALLENGE` come while the exploration goes on and are added to the
   * finds. Any other type ends it, but only `FINAL` counts it as used.
   */
  getRewardNtf(answer: Answers['S_2_C_ANCIENT_CITY_GET_REWARD']): void {
    const { enterData } = this._model;
    const { reward_type: type, rewards } = answer;
    const isUnderWay = type === AncientRewardType.CUR || type === AncientRewardType.CHALLENGE;
    this._model.rewards = answer;
    if (isUnderWay) {
      this._find(rewards);
    }
    // Counted before `_end`, which announces the explorations left: if `used_times` goes from 1 to
    // 2, the list of missions hears of one fewer.
    if (type === AncientRewardType.FINAL && enterData) {
      enterData.used_times++;
    }
    // Must come before `_end`: the reset clears `rewards`, `found` and `rate`, and listeners could
    // no longer read them.
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_REWARD);
    if (!isUnderWay) {
      this._end();
    }
  }

  escapeReq(): void {
    ask(
      Protocol.C_2_S_ANCIENT_CITY_ESCAPE,
      {},
      // Who has been beaten still stands before the troop.
      [Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, Protocol.S_2_C_ANCIENT_CITY_MEET_NPC],
      { refusal: Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES },
    );
  }

  /**
   * Here the message that the player is outside is the answer hoped for, whereas `getRewardReq`
   * and `escapeReq` take it as a refusal.
   */
  quitReq(): void {
    ask(Protocol.C_2_S_ANCIENT_CITY_QUIT_SCENE, {}, Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES);
  }

  quitAck({ times, extra_times }: Answers['S_2_C_ANCIENT_CITY_QUEST_TIMES']): void {
    // Both numbers are totals from the server and replace the local count, so an exploration that
    // was already counted here is not counted twice.
    Object.assign(this._model.enterData ?? {}, { used_times: times, extra_times });
    this._end();
  }

  /**
   * Empties the model first, so that listeners find no exploration under way. `enterData` outlives
   * the reset, which is why the times left can still be told afterwards.
   */
  private _end(): void {
    this._model.reset();
    EventCenter.instance.emit(EventEnum.ON_ANCIENT_RESET);
    this._tellTimes();
  }
}
