/*
 * Runs the free search and the paid search, and shows the waiting time of the free one. Both taps
 * first close the terrace and the talk panel, then go through `checkShowHint`, which continues at
 * once or after the player agrees. The people found are not drawn here: the answers serve to
 * recognise a refusal, by comparing the crowd before and after. The waiting time is read from the
 * model again each second while it is shown, and a confirmed payment clears it through an event.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CONFIDANT_NPC_TYPE, CONFIDANT_ICON_TYPE as Rank } from '@/core/enum/ConfidantEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DISCOUNT_TYPE, VIP_LEVEL } from '@/core/enum/TypeEnum';
import { Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { reducedPriceOfTime } from '@/rules/countdowns';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { BridgePeople } from './BridgePeople';

const { PEOPLE } = CONFIDANT_NPC_TYPE;
/** Longest waiting time, in seconds, that a search accepts without a question. */
const CD_LIMIT = 0;
/** Seconds within which people come after a search for gold. */
const PEOPLE_DELAY = 1;
const WAITS = 0x33ffff;
const MAY_GO = 0x00ff00;

/** Question and its text before a valuable person is left behind; the player can switch it off. */
function regretFor({ type, iconType }: ConfidantData): [ConsumeTipEnum, string] | null {
  // The same rank leads to different questions for the two kinds of people, so the kind is decided
  // first. TYPE_1 gives text3 for `PEOPLE` and text1 for the others. Null means that the person
  // may be left without a question.
  if (type === PEOPLE) {
    switch (iconType) {
      case Rank.TYPE_1:
        return [ConsumeTipEnum.MERCHANTS_LOOK_FOR_TIPS, 'confidant.hint.text3'];
      case Rank.TYPE_2:
        return [ConsumeTipEnum.LOOK_FOR_GREAT_HOUSE_TIPS, 'confidant.hint.text4'];
      default:
        return null;
    }
  }
  switch (iconType) {
    case Rank.TYPE_0:
      return [ConsumeTipEnum.HIGH_LEVEL_LOOK_FOR, 'confidant.hint.text2'];
    case Rank.TYPE_1:
      return [ConsumeTipEnum.NORMAL_LOOK_FOR, 'confidant.hint.text1'];
    default:
      return null;
  }
}

/** Searches on the bridge: a free one with a waiting time, and one for gold. */
export abstract class BridgeSearches extends BridgePeople {
  private _reduceCdBtn = ref(Node, 'bg/bottomBar/searchNode/reduceCdBtn');
  private _leftTimeLb = ref(Label, 'bg/bottomBar/searchNode/reduceCdBtn/leftTimeLb');
  private _free = ref(Node, 'bg/bottomBar/searchNode/free');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_DELETE_CD_TIME, this._onKillCdEvent);
  }

  abstract showTongQuePanel(isShown: boolean): void;

  onOther(): void {
    // While the button with the waiting time is shown, a tap on the free search offers to pay for
    // the rest of the wait. A player whose VIP level hides that button goes straight on to the
    // search.
    if (this._reduceCdBtn.active && this._mustWait) {
      this._doSkillSearchCd();
      return;
    }
    this._clearView();
    this.checkShowHint(() => this._search());
  }

  /**
   * Starts a free search. An unchanged state in the answer means that the day's searches are used
   * up.
   */
  private _search(): void {
    // Empty places are dropped, so a place cleared since the last message doesn't look like a new
    // crowd: place 2 with [5, -1, 9] and place 2 with [5, 9] both give "2,5,9". The order of the
    // people does count.
    const crowdOf = (place: number, people: readonly number[]) =>
      [place, ...people.filter((id) => id > 0)].join();
    // Taken before the request, because the model may hold the new people by the time the answer
    // is handled.
    const before = crowdOf(this._model.placeId, this._model.npcIdArr);
    ask(Protocol.C_2_S_CONFIDANT_SEARCH, {}, Protocol.S_2_C_CONFIDANT_INFO, {
      onAnswer: ({ placeId, npc }) => {
        if (crowdOf(placeId, npc) === before) {
          warn('confidant.search.over');
        }
      },
    });
  }

  onHigh(): void {
    this._clearView();
    this.checkShowHint(() => {
      // This price is for the question alone; `_searchHigh` reads it again when the player agrees.
      const price = this._model.getHightSearchCost();
      const question = markedText('confidant.hint.text5', price);
      const option = new MessageBoxOption(question);
      option.consumeTip = ConsumeTipEnum.BOSOM_FRIEND_LOOK_FOR;
      option.success = () => this._searchHigh();
      MessageBox.Show(option);
    });
  }

  /** Starts a paid search; returns false if the player cannot pay. */
  protected _searchHigh(onRefusal = () => {}): boolean {
    if (Account.get().role.gold < this._model.getHightSearchCost()) {
      warn('cities.battle.text120');
      return false;
    }
    // Keeps the array itself, not a copy. Another array in the model later means that people have
    // come, while a place emptied within this one does not.
    const { npcIdArr: before } = this._model;
    // `isCertain` decides about the message alone; the caller's `onRefusal` runs in both cases.
    const refuse = (isCertain: boolean) => {
      if (isCertain) {
        warn('confidant.search.over');
      }
      onRefusal();
    };
    ask(Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH, {}, Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH, {
      refusal: Protocol.S_2_C_CONFIDANT_INFO,
      onRefusal: refuse,
      // The people come before or after the answer; without any the search has been refused.
      onAnswer: () => {
        // The delay covers people who come after the answer. If the array has been replaced by
        // then, the comparison is false and `refuse` isn't called.
        this.scheduleOnce(() => this._model.npcIdArr === before && refuse(true), PEOPLE_DELAY);
      },
    });
    // True means that the request was sent. A refusal by the server comes later, through
    // `onRefusal`.
    return true;
  }

  private _clearView(): void {
    this.showTongQuePanel(false);
    EventCenter.instance.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
  }

  /** Asks before a rare person is left behind, and returns whether it did. */
  checkShowHint(action: () => void): boolean {
    const { tipSetting } = Account.get().role;
    // People are checked in the order of their arrival, and the first whose question is still
    // switched on decides. At most one question is shown, even with several rare people on the
    // bridge.
    const regret = [...this._itemMap.values()]
      .flatMap(({ dataInfo }) => (dataInfo ? [regretFor(dataInfo)] : []))
      .find((one) => one !== null && !tipSetting.getResult(one[0]));
    if (!regret) {
      action();
      return false;
    }
    // From here on the action waits for the player's consent, and the return value tells the
    // caller that it hasn't run yet.
    const [tip, key] = regret;
    const option = new MessageBoxOption(getText(key));
    option.consumeTip = tip;
    option.success = action;
    MessageBox.Show(option);
    return true;
  }

  // Waiting time

  private get _mustWait(): boolean {
    // With a limit of 0, one remaining second is enough to require a wait. `needKillCd` requires
    // it whatever the remaining time is.
    return this._model.searchCdTime > CD_LIMIT || this._model.needKillCd;
  }

  /** Shows the waiting time, which a high VIP level removes. */
  protected _checkShowCd(): void {
    const { searchCdTime } = this._model;
    const isWaiting = searchCdTime > 0 && Account.get().role.vipLevel < VIP_LEVEL.LEVEL_3;
    // Cancels the pending tick first. This method is called from outside as well as by the tick,
    // and without this each extra call would start another chain of ticks.
    this.unschedule(this._tick);
    this._reduceCdBtn.active = isWaiting;
    this._free.active = !isWaiting;
    if (isWaiting) {
      this._leftTimeLb.node.color = this._mustWait ? WAITS : MAY_GO;
      this._leftTimeLb.text = DateTimeUtil.downTime(searchCdTime);
      this.scheduleOnce(this._tick, 1);
    }
  }

  /**
   * An arrow function in a field is one fixed object bound to this view, so `unschedule` finds the
   * same function that was scheduled.
   */
  private readonly _tick = (): void => this._checkShowCd();

  onReduceCd(): void {
    if (this._reduceCdBtn.active) {
      this._doSkillSearchCd();
    }
  }

  private _doSkillSearchCd(): void {
    const { role } = Account.get();
    // The price follows from the remaining time and the player's discount at the moment of the
    // tap, and isn't computed again after the question.
    const cost = StaticData.instance.types.getKillCdCost(
      CDTimeEnum.LOOKING_SOMEONE,
      this._model.searchCdTime,
    );
    const discount = role.getDiscountById(DISCOUNT_TYPE.CONFIDANT_FIND_CD);
    const price = reducedPriceOfTime(cost, discount);
    if (role.gold < price) {
      warn('athletics.res.text30');
      return;
    }
    const option = new MessageBoxOption(getText('worldfight.label.text140', price));
    option.consumeTip = ConsumeTipEnum.BOSOM_FRIEND_REFRESH_COOL_DOWN;
    option.success = () => {
      const request = { cd_type: CDTimeEnum.LOOKING_SOMEONE, index: 0 };
      // Nothing changes on screen here; `_onKillCdEvent` clears the wait when the event arrives.
      ask(Protocol.C_2_S_DELETE_CD_TIME, request, Protocol.S_2_C_DELETE_CD_TIME);
    };
    MessageBox.Show(option);
  }

  private _onKillCdEvent({ cd_type }: Answers['S_2_C_DELETE_CD_TIME']): void {
    // The event also carries other kinds of waiting time, which must not end this one.
    if (cd_type === CDTimeEnum.LOOKING_SOMEONE) {
      this._model.searchCdTime = 0;
      this._checkShowCd();
    }
  }
}
