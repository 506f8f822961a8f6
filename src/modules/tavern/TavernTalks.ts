/*
 * Sends the player's wishes in the tavern to the server: a talk with a guest, a search or a drink
 * to meet others, and the call for a god. These requests pass through _ask, which lets one out at
 * a time and notes its moment in _askedAt; an answer clears it. The update loop watches the same
 * field, and when an answer stays out it stops an automatic run and loads the state again. An
 * automatic run uses the same actions as the hand does, but skips their questions, and takes its
 * next step whenever _doAutoLogic is called.
 */
import { Account } from '@/cache/account/Account';
import type { Tavern } from '@/cache/tavern/Tavern';
import type { TavernNpcData } from '@/cache/tavern/TavernNpcData';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { drinkPrice, searchPrice, talkPrice } from '@/rules/tavern';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { NORMAL, GENERAL, GOD, BACK } = TAVERN_NPC_TYPE;

/** Milliseconds without an answer after which a request counts as refused. */
const ANSWER_TIMEOUT = 5000;

/** The ways to meet other guests, and how the player is asked about them. */
const SEARCH = {
  request: Protocol.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY,
  answer: Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY,
  free: 'dialog.tavern.text8',
  paid: 'dialog.tavern.lookForOtherCity',
  tip: ConsumeTipEnum.FIND_OTHER_PEOPLE,
};
const DRINK = {
  request: Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK,
  answer: Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK,
  free: 'dialog.tavern.text9',
  paid: 'dialog.tavern.drink',
  tip: ConsumeTipEnum.TRAVEL_DRINK_TIPS,
};

/** Actions of the player in the tavern, by hand or automatic. */
export abstract class TavernTalks extends UIView {
  /** When the server was asked for something that it has not answered yet. */
  private _askedAt: number | null = null;

  /**
   * Looked up at each use instead of being kept, so that it belongs to the role that the account
   * holds now.
   */
  protected get _tavern(): Tavern {
    return Account.get().role.tavern;
  }

  override onLoad(): void {
    super.onLoad();
    // One handler serves these four answers, as no two of their requests are open together. It
    // ignores what they say: a refusal frees the way for the next request just as a success does.
    this.hear(Protocol.S_2_C_TAVERN_TALK_WITH_NPC, this._onAnswer);
    this.hear(Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY, this._onAnswer);
    this.hear(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, this._onAnswer);
    this.hear(Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL, this._onAnswer);
    this.onStale(this._lookAgain);
  }

  override update(seconds: number): void {
    super.update(seconds);
    const { connected } = Connection.get();
    // Lost means noted but no longer waited for, because 5000 ms have passed or the connection is
    // down. This is worked out before _stop, which clears _askedAt; otherwise the state would not
    // be loaded again below.
    const isLost = this._askedAt !== null && !this._isWaiting;
    if (this._tavern.isAuto && (isLost || !connected)) {
      this._stop('dialog.tavern.text34');
    }
    if (isLost) {
      // Cleared first, or the next frame would find the same loss and load the state once more.
      this._askedAt = null;
      this._lookAgain();
    }
  }

  /** Ends an automatic run, which would otherwise skip the questions about gold. */
  override onDestroy(): void {
    this._tavern.isAuto = false;
    super.onDestroy();
  }

  /** Shows whether a run is going on. */
  protected abstract _showRun(): void;

  // One request at a time, since the prices depend on the last answer

  private get _isWaiting(): boolean {
    // A request noted at 10000 is still waited for at 14999, and no longer at 15000.
    const isAsking = this._askedAt !== null && clock.awake - this._askedAt < ANSWER_TIMEOUT;
    return isAsking && Connection.get().connected;
  }

  private _onAnswer(): void {
    this._askedAt = null;
  }

  /** Loads the state again, as the last request may have been successful. */
  protected _lookAgain(): void {
    if (Connection.get().connected) {
      Connection.get().send(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO);
    }
  }

  /**
   * Drops the call without a word while another request is open.
   */
  private _ask(send: () => void): void {
    if (!this._isWaiting) {
      // Noted before sending, so that an answer handled during the sending would not be
      // overwritten by a later note.
      this._askedAt = clock.awake;
      send();
    }
  }

  /**
   * Also used for actions by hand that lack the gold, where mainly the message matters.
   */
  protected _stop(reason: string): void {
    this._tavern.isAuto = false;
    this._askedAt = null;
    this._showRun();
    warn(reason);
  }

  // Talks

  /** Starts a talk, or a question about it, and returns whether it has. */
  protected readonly _onTalkWithNpc = (npc: TavernNpcData): boolean => {
    if (this._isWaiting) {
      return false;
    }
    const price = this._getCurTalkCost();
    // A free talk needs no consent, and a run got it before it began.
    if (price === 0 || this._tavern.isAuto) {
      return this._talk(npc, price);
    }
    const option = new MessageBoxOption(getText('dialog.tavern.talkNpc', price));
    option.consumeTip = ConsumeTipEnum.TAVERN_TALK;
    // The assistant may have talked meanwhile: then the player hears of the new price first.
    option.success = () =>
      this._getCurTalkCost() > price ? this._onTalkWithNpc(npc) : this._talk(npc, price);
    MessageBox.Show(option);
    return true;
  };

  private _talk({ npcType, npcId: id }: TavernNpcData, price: number): boolean {
    // Checked after the question, as the gold may have changed while it stood open. Gold equal to
    // the price is enough.
    if (Account.get().role.gold < price) {
      this._stop('politics.notgoal');
      return false;
    }
    this._ask(() => {
      void AudioMgr.instance.playSfx(price > 0 ? '25-Talk2' : '24-Talk1');
      ask(
        Protocol.C_2_S_TAVERN_TALK_WITH_NPC,
        { npcType, id },
        Protocol.S_2_C_TAVERN_TALK_WITH_NPC,
      );
    });
    return true;
  }

  private _getCurTalkCost(): number {
    return talkPrice(this._tavern.talkCount, discount());
  }

  // Other guests

  protected _getCurFindOtherCost(): number {
    return searchPrice(this._tavern.searchCount, discount());
  }

  protected _getCurDrinkCost(): number {
    return drinkPrice(this._tavern.drinkCount, discount());
  }

  protected readonly _findOtherCity = (): void => {
    this._meetOthers(SEARCH, () => this._getCurFindOtherCost());
  };

  protected readonly _inviteDrink = (): void => {
    this._meetOthers(DRINK, () => this._getCurDrinkCost());
  };

  /**
   * Takes the price as a function, because it is needed twice: for the question, and again when
   * the player agrees. If he was asked at 10 and the price is now 20, he is asked anew; at 10 or
   * less the request goes out.
   */
  private _meetOthers(way: typeof SEARCH | typeof DRINK, priceNow: () => number): void {
    const price = priceNow();
    // Comes before the question here, while a talk looks at the gold only after it.
    if (Account.get().role.gold < price) {
      this._stop('politics.notgoal');
      return;
    }
    const go = () =>
      this._ask(() => {
        ask(way.request, {}, way.answer);
      });
    if (this._tavern.isAuto) {
      go();
      return;
    }
    const option = new MessageBoxOption(getText(price > 0 ? way.paid : way.free, price));
    // By hand even a free meeting goes through the message box, though without a tip about
    // spending.
    option.consumeTip = price > 0 ? way.tip : ConsumeTipEnum.WITHOUT;
    option.success = () => (priceNow() > price ? this._meetOthers(way, priceNow) : go());
    MessageBox.Show(option);
  }

  protected readonly _inviteGod = (): void => {
    this._ask(() => {
      ask(Protocol.C_2_S_TAVERN_REQUEST_IMMORTAL, {}, Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL);
    });
  };

  /** A god comes when he is asked now. */
  protected get _isGodNear(): boolean {
    const { supremacy } = Account.get().role;
    const isFull = this._tavern.immortalVal >= CommonConfig.TAVERN_MAX_GOD_VAL;
    return isFull && supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD, false);
  }

  /** Asks first when somebody would leave whom one does not meet every day. */
  protected _checkCanFindOther(action: () => void): void {
    // True for an empty tavern as well, so there the action runs without a question.
    const isOnlyUsual = [...this._tavern.npcInfoMap.values()].every(
      ({ npcType }) => npcType === NORMAL,
    );
    if (isOnlyUsual) {
      action();
      return;
    }
    const option = new MessageBoxOption(getText('dialog.recruit.teshurenwu'));
    option.consumeTip = ConsumeTipEnum.TRAVEL_REFRESH_TIPS;
    option.success = action;
    MessageBox.Show(option);
  }

  // Automatic talks

  protected _startAuto(): void {
    this._tavern.isAuto = true;
    this._showRun();
    this._doAutoLogic();
  }

  protected _doAutoLogic(): void {
    const { _tavern: tavern } = this;
    // This class only reads the count and never lowers it. While a request is open the call does
    // nothing, and the step is left to a later call.
    if (tavern.autoCount <= 0) {
      this._stop('dialog.tavern.text33');
    } else if (tavern.isAuto && !this._isWaiting) {
      this._takeStep();
    }
  }

  private _takeStep(): void {
    const { _tavern: tavern } = this;
    const hasTalked = this._canAutoTalkNpc();
    // Lack of gold makes the talk fail and ends the run. Without the second check the step would
    // then go on to a drink or a search as if by hand.
    if (hasTalked || !tavern.isAuto) {
      return;
    }
    if (this._isGodNear) {
      this._inviteGod();
    } else if (tavern.isDrink) {
      this._inviteDrink();
    } else {
      this._findOtherCity();
    }
  }

  /** Talks with the first guest whom the player's settings name. */
  private _canAutoTalkNpc(): boolean {
    // Only the first match in the order of the map is tried; if that talk fails, no other guest is
    // asked in this step.
    const guest = [...this._tavern.npcInfoMap.values()].find((npc) => this._isWanted(npc));
    return guest !== undefined && this._onTalkWithNpc(guest);
  }

  private _isWanted({ npcType, npcId }: TavernNpcData): boolean {
    const { isGeneral, isNpc, autoNpcList, isBackNpc, isSpeGeneral } = this._tavern;
    switch (npcType) {
      case NORMAL:
        return false;
      case GENERAL:
        return isGeneral;
      // With isNpc every god will do. Without it, a list of [108] picks god 108 and passes over
      // the rest.
      case GOD:
        return isNpc || autoNpcList.includes(npcId);
      case BACK:
        return isBackNpc;
      default:
        return isSpeGeneral;
    }
  }
}

/**
 * A const is not usable before its line has run, so nothing may call this while the module is
 * still loading; the methods above run later.
 */
const discount = (): number => Account.get().role.getDiscountById(DISCOUNT_TYPE.TAVERN);
