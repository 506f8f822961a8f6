/*
 * Joins the gift rows of the push gift activity with the offers that the server has opened for
 * this player. Each info message builds all gifts anew, fills both maps, tells the listeners and
 * then preloads what the gift views need. A purchase shows the rewards and asks for the info
 * again, so the counts come from the server and aren't kept up by hand. The rows are read through
 * the Activity given to the constructor, and without them an info message changes nothing.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { VexaPath } from '@/config/VexaPath';
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { Prefab, SpriteAtlas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Activity } from './Activity';
import type { LevelGiftRow, RuleGiftRow } from './ActivityInfos';
import { PushGiftData } from './PushGiftData';

const { LEVEL, RULE } = PUSH_GIFT_TYPE;
const HOUR = 3600;

type Offers = Answers['S_2_C_ACTIVITY_PUSH_GIFT_INFO']['pushGift'];
export type PushGiftMap = ReadonlyMap<PUSH_GIFT_TYPE, readonly PushGiftData[]>;

/** The gifts for money that the server offers the player for some hours. */
export class ActivityPushGifts extends Model {
  /** Gifts on offer, the first to expire first. */
  curPushGiftMap: PushGiftMap = new Map();
  /** Whatever there is, on offer or not. */
  allPushGiftMap: PushGiftMap = new Map();

  constructor(private readonly _activity: Activity) {
    super('ActivityPushGifts');
    this.hear(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, this._s2cActivityPushGiftInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_GAIN, this._s2cActivityPushGiftGain);
  }

  /**
   * Returns nothing: the answer comes as an info message, and listeners hear of it through
   * PUSH_GIFT_INFO.
   */
  request(): void {
    Connection.get().send(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO);
  }

  private _s2cActivityPushGiftInfo({ pushGift }: Answers['S_2_C_ACTIVITY_PUSH_GIFT_INFO']): void {
    const info = this._activity.getActivityInfo(ACTIVITY_TYPE.PUSH_GIFT);
    // Until the rows are there the maps keep what they had, and no event is sent.
    if (!info) {
      return;
    }
    // The gifts must be new objects for each message, since offerOf turns their time from hours
    // into a moment. Doing that twice to one gift would spoil it.
    const levelGifts = (info.level ?? []).map((row) => offerOf(levelGift(row), pushGift));
    const ruleGifts = (info.ruler ?? []).map((row) => offerOf(ruleGift(row), pushGift));
    // Gifts without a running offer stay in this map, so that a purchase finds its rewards even if
    // the gift has left the current one.
    this.allPushGiftMap = new Map([
      [LEVEL, levelGifts.map(({ gift }) => gift)],
      [RULE, ruleGifts.map(({ gift }) => gift)],
    ]);
    this.curPushGiftMap = new Map([
      [LEVEL, buyable(levelGifts)],
      [RULE, buyable(ruleGifts)],
    ]);
    // Both maps are replaced before this, so listeners can read either of them.
    EventCenter.instance.emit(EventEnum.PUSH_GIFT_INFO, this.curPushGiftMap);
    this._preload();
  }

  private _preload(): void {
    const levelGifts = this.curPushGiftMap.get(LEVEL) ?? [];
    if (levelGifts.length > 0) {
      ResManager.instance.preLoadAsset(ViewModule.PUSH_GIFT_VIEW, Prefab);
      // Each level gift has a title atlas of its own, named by its lvImageKey.
      const titles = levelGifts.map(
        ({ lvImageKey }) => `${VexaPath.PUSH_GIFT_ANIM}LvGiftTitle_${lvImageKey}`,
      );
      ResManager.instance.preLoadAsset(titles, SpriteAtlas);
    }
    if (this.curPushGiftMap.get(RULE)?.length) {
      ResManager.instance.preLoadAsset(ViewModule.SUPREMACY_PUSH_GIFT_VIEW, Prefab);
    }
  }

  private _s2cActivityPushGiftGain(gain: Answers['S_2_C_ACTIVITY_PUSH_GIFT_GAIN']): void {
    const { role } = Account.get();
    // A 0 in the message leaves the known value as it is, here and in the next line.
    role.vipLevel = gain.vipLv || role.vipLevel;
    role.payAllGold = gain.exp || role.payAllGold;
    // Looks through both kinds of gift. If the id isn't found, only the reward window is left out:
    // the events and the new request still follow.
    const gift = [...this.allPushGiftMap.values()].flat().find(({ giftId }) => giftId === gain.id);
    if (gift) {
      UIManager.instance.show(
        ViewModule.COMMON_REWARD_UI,
        ViewShowType.NO_LOADING_PUSH,
        null,
        gift.rewards,
      );
    }
    EventCenter.instance.emit(EventEnum.PUSH_GIFT_GAIN, gain);
    EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
    this.request();
  }
}

function levelGift(row: LevelGiftRow): PushGiftData {
  const gift = new PushGiftData();
  gift.parseLevelByMsg(row);
  return gift;
}

function ruleGift(row: RuleGiftRow): PushGiftData {
  const gift = new PushGiftData();
  gift.parseRuleByMsg(row);
  return gift;
}

interface Offer {
  gift: PushGiftData;
  isBuyable: boolean;
}

/** Gives a gift the end of its offer, if it has one. */
function offerOf(gift: PushGiftData, offers: Offers): Offer {
  const offer = offers.find(({ id }) => id === gift.giftId);
  if (!offer) {
    // Here gift.time is still the number of hours from the row, not a moment.
    return { gift, isBuyable: false };
  }
  // An offer that starts at 1000000 and lasts 2 hours ends at 1007200. The right side still reads
  // the hours.
  gift.time = offer.startTime + HOUR * gift.time;
  gift.hasBuyCount = offer.count;
  // With a buyCount of 3, a count of 2 leaves one purchase and a count of 3 none.
  const isLeft = offer.count < gift.buyCount;
  // The second in which the offer ends still counts as open.
  return { gift, isBuyable: isLeft && gift.time >= KeepAlive.instance.serverUTCTime };
}

function buyable(offers: readonly Offer[]): PushGiftData[] {
  // filter makes a new array, so the sort leaves the caller's list alone. Equal end times give a
  // difference of 0, and then the lower limitLevel comes first.
  return offers
    .filter(({ isBuyable }) => isBuyable)
    .map(({ gift }) => gift)
    .sort((one, other) => one.time - other.time || one.limitLevel - other.limitLevel);
}
