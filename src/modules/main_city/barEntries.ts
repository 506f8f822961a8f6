/*
 * Decides which buttons the main city's bar offers, when they call for attention and what a tap on
 * them does. The table is built once, when the module loads, but its predicates read the role, the
 * static data and the server's time at the moment they are called. They hold no state and announce
 * no change, so whoever draws the bar has to ask them again. A tap either opens a view through the
 * shared helper, or enters a chapter, sends a request or opens a web page.
 */
import { Account } from '@/cache/account/Account';
import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { Competition } from '@/cache/competition/Competition';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { firstDailyLevel } from '@/cache/daily/DailyConfig';
import { DAYS } from '@/cache/daily_reward/SevenTasks';
import { EightTroops } from '@/cache/EightTroops';
import { ask } from '@/core/common/ask';
import { showModule } from '@/core/common/showModule';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { KingState } from '@/core/enum/ChallengeEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import {
  ACTIVITY_TYPE,
  RED_BAG_STATUS_TYPE,
  REWARD_DIALOG_TYPE,
  RechargeGiftEnum,
  SEVEN_LOGIN_REWARD,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { openPage } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { noteHoldings } from '@/utils/holdings';
import { informOf } from '@/utils/inform';
import { findTypesOnOffer } from './findTypesOnOffer';

/** A button of the bar: when it is there, when it calls for the player, and what a tap does. */
export interface BarEntry {
  isShown(): boolean;
  /** Whether there is something to take. */
  isPulsing?(): boolean;
  open(): void;
}

/**
 * Looked up at each call. A role stored in a constant would be the one of the moment when the
 * module loaded.
 */
const role = () => Account.get().role;
const now = () => KeepAlive.instance.serverUTCTime;
const isFrom = (level: number) => role().level >= level;

/**
 * Meant to be spread into an entry, which thereby gets its open method. The parameters are checked
 * against the view, and they are fixed when the table is built, so a value that changes during
 * play would go stale here.
 */
const opens = <V extends ViewModule>(view: V, ...params: ParamsOf<V>) => ({
  open: () => UIManager.instance.open(view, ...params),
});

const dayOf = (type: ACTIVITY_TYPE) => role().activity.getActivityDayInfo(type);

/**
 * A missing day is off, and so is one with a negative value; 0 still counts as on. The end must
 * lie strictly after the server's time, so a day is off in the very moment of its endTime.
 */
const isOn = (day?: ActivityDay) => day !== undefined && day.value >= 0 && day.endTime > now();
const isRunning = (type: ACTIVITY_TYPE) => isOn(dayOf(type));

/**
 * Asks whether there is a record at all, not what it holds.
 */
function hasRecord(type: REWARD_DIALOG_TYPE): boolean {
  return role().activity.getOnlineRewardIndexData(type) !== undefined;
}

/** Enters the chapter that a day record names. */
function enterChapter(day: ACTIVITY_TYPE): void {
  // Without a day record the lookup falls back to id 0. If no chapter is found the tap does
  // nothing.
  const chapter = StaticData.instance.campaign.getById(dayOf(day)?.value ?? 0);
  if (chapter) {
    role().campaign.enterInstance(chapter.ident, chapter.type);
  }
}

const firstPayState = () => role().activity.firstPayReward;

/**
 * Due while the recorded reward level lies below the VIP level: 2 recorded at VIP 3 is due, 3
 * recorded is not. If the record is missing, the VIP level is compared with itself, so the button
 * stays away until the data is there.
 */
function isVipRewardDue(): boolean {
  const { charInfo, vipLevel } = role();
  return vipLevel > 0 && (charInfo?.vip_reward_level ?? vipLevel) < vipLevel;
}

/** Entrances by node name. */
export const BAR_ENTRIES = {
  btnActive: {
    isShown: () => true,
    isPulsing: () => Account.get().role.mail.isHasNewMail,
    ...opens(ViewModule.ACTIVE_PANEL_VIEW),
  },
  btnSign: {
    isShown: () => true,
    isPulsing: () => role().monthSign.isDue,
    ...opens(ViewModule.MONTH_SIGN_IN_VIEW),
  },
  btnOnline: {
    isShown: () => hasRecord(REWARD_DIALOG_TYPE.ONLINE),
    ...opens(ViewModule.REWARD_DIALOG_VIEW, REWARD_DIALOG_TYPE.ONLINE),
  },
  btnOffline: {
    isShown: () => hasRecord(REWARD_DIALOG_TYPE.OFFLINE),
    // Being shown already means that a record is waiting, so no further test is needed.
    isPulsing: () => true,
    ...opens(ViewModule.REWARD_DIALOG_VIEW, REWARD_DIALOG_TYPE.OFFLINE),
  },
  btnLoginReward: {
    isShown: () => role().activity.getLoginRewardDatas().rewards.length > 0,
    isPulsing: () => true,
    ...opens(ViewModule.LOGIN_REWARD_VIEW),
  },
  btnSevenDayReward: {
    isShown: () => role().activity.checkShowOnceReward(),
    // The days taken are compared with the days logged in, capped by the length of DAYS. If DAYS
    // had 7 entries, a loginDay of 9 would count as 7, and the pulse would end once getDayNum
    // reached 7. Both are read as plain values, not called.
    isPulsing: () => {
      const { getDayNum, loginDay } = role().activity;
      return getDayNum < Math.min(loginDay, DAYS.length);
    },
    ...opens(ViewModule.SEVEN_DAY_REWARD_VIEW),
  },
  btnSevenDayLogin: {
    isShown: () => role().activity.checkShowSevenDay1334(),
    isPulsing: () =>
      role().activity.sevenDayLoginDays.some(({ stat }) => stat === SEVEN_LOGIN_REWARD.READY),
    ...opens(ViewModule.SEVEN_DAY_REWARD_NEW_VIEW),
  },
  btnSevenDayTask: {
    isShown: () => role().sevenTasks.isOn,
    isPulsing: () => role().sevenTasks.hasAnyReward(),
    ...opens(ViewModule.DRAW_SEVEN_VIEW),
  },
  btnSupremacy: {
    // A red point keeps the button in place even when isOpen says no, so that what it points to
    // can still be reached.
    isShown: () => role().supremacy.hasTotalRedPoint() || role().supremacy.isOpen(),
    isPulsing: () => role().supremacy.hasTotalRedPoint(),
    open: () => showModule(MOUDLE_TYPE.MODULE_SUPREMACY),
  },
  btnDaily: {
    isShown: () => isFrom(firstDailyLevel()),
    ...opens(ViewModule.DAILY_ACTIVITY_VIEW),
  },
  btnColorfulActivity: {
    isShown: () => role().activity.checkShowColorfulBtn(),
    isPulsing: () => role().activity.checkShowActivityHintAll(),
    ...opens(ViewModule.COLORFUL_ACTIVITY_VIEW),
  },
  btnActivity: {
    isShown: () => role().activity.checkShowActivityBtn(),
    ...opens(ViewModule.COMMON_ACTIVITY_VIEW),
  },
  btnAssistant: {
    isShown: () => isFrom(CommonConfig.ASSISTANT_SHOW_LV),
    ...opens(ViewModule.ASSISTANT_VIEW),
  },
  btnFind: {
    isShown: () => findTypesOnOffer().length > 0,
    ...opens(ViewModule.INCOME_FIND_VIEW),
  },
  btnArena: {
    // The level alone is not enough: one of the two kinds of arena must be on as well.
    isShown: () => {
      const { isCrossAthletics, isLocalAthletics } = role().arena;
      return isFrom(CommonConfig.ARENA_OPEN_LEVEL) && (isCrossAthletics || isLocalAthletics);
    },
    isPulsing: () => role().arena.arenaReward.length > 0,
    ...opens(ViewModule.ARENA_VIEW),
  },
  btnKing: {
    isShown: () =>
      isFrom(CommonConfig.KING_CHALLENGE_OPEN_LEVEL) &&
      role().challenge.kingState === KingState.SHOW,
    ...opens(ViewModule.CHALLENGE_NATION_VIEW),
  },
  btnCompetition: {
    // Shares isOpen and the view with btnCompetitionKuafu. The test of isLocal against 0 parts the
    // two, so never more than one of them is shown; change both conditions together.
    isShown: () => Competition.instance.isOpen() && Competition.instance.isLocal !== 0,
    isPulsing: () => Competition.instance.isCalling,
    ...opens(ViewModule.COMPETITION_VIEW),
  },
  btnCompetitionKuafu: {
    isShown: () => Competition.instance.isOpen() && Competition.instance.isLocal === 0,
    isPulsing: () => Competition.instance.isCalling,
    ...opens(ViewModule.COMPETITION_VIEW),
  },
  btnCorpBattle: {
    isShown: () => role().corpBattle.isCalling,
    ...opens(ViewModule.CORP_BATTLE_CITY_VIEW),
  },
  btnEightMatrix: {
    isShown: () => isRunning(ACTIVITY_TYPE.EIGHT_MATRIX),
    // Without matrix info the comparison is made with undefined, and the button does not pulse.
    isPulsing: () => role().activity.getEightMatrixInfo()?.drawState === MATRIX_STATE.TO_GET,
    ...opens(ViewModule.EIGHT_MATRIX_VIEW),
  },
  btnEightTroops: {
    isShown: () => EightTroops.instance.isOpen(),
    ...opens(ViewModule.EIGHTTROOPS_ENTER_VIEW),
  },
  btnActiveCopy: {
    isShown: () => isRunning(ACTIVITY_TYPE.INSTANCE_ACTIVITY),
    // The day's value serves as the chapter's id, so this entry needs no view of its own.
    open: () => enterChapter(ACTIVITY_TYPE.INSTANCE_ACTIVITY),
  },
  btnSkillCopy: {
    isShown: () => isRunning(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN),
    open: () => enterChapter(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN),
  },
  btnRedBag: {
    // Any status but NOT_OPEN shows the button, so it may stand there without pulsing when there
    // is nothing to get.
    isShown: () => role().activity.redBagStatus !== RED_BAG_STATUS_TYPE.NOT_OPEN,
    isPulsing: () => role().activity.redBagStatus === RED_BAG_STATUS_TYPE.OPEN_CAN_GET,
    ...opens(ViewModule.RED_BAG_POP_VIEW),
  },
  btnRechargeGift: {
    // Compares by order, so the states before the end of the gifts must keep numbers below
    // GIFT_FINISH.
    isShown: () =>
      isOn(role().activity.getRechargeGift()) && firstPayState() < RechargeGiftEnum.GIFT_FINISH,
    isPulsing: () =>
      [RechargeGiftEnum.FIRST_GIFT, RechargeGiftEnum.SUPER_GIFT].includes(firstPayState()),
    ...opens(ViewModule.RECHARGE_GIFT_VIEW),
  },
  btnVipReward: {
    isShown: isVipRewardDue,
    isPulsing: isVipRewardDue,
    // Nothing is marked as taken here. The button goes once the role's recorded reward level has
    // caught up with its VIP level.
    open: () => {
      ask(Protocol.C_2_S_DRAW_VIP_REWARD, {}, Protocol.S_2_C_DRAW_VIP_REWARD);
    },
  },
  btnCompensation: {
    // Missing info counts as a deadline of 0, which is long past, so the button is hidden.
    isShown: () => (role().compensationInfo?.deadline ?? 0) > now(),
    isPulsing: () => true,
    open: () => {
      ask(
        Protocol.C_2_S_GlOBAL_COMPENSATION_DRAW,
        { type1: 0, blood: 0 },
        Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW,
        { refusal: Protocol.S_2_C_GlOBAL_COMPENSATION_INFO },
      );
    },
  },
  btnCollectReward: {
    // The value must be exactly 0. A missing day gives undefined and hides the button, and unlike
    // isRunning this does not look at the end time.
    isShown: () => dayOf(ACTIVITY_TYPE.COLLECT_REWARD)?.value === 0,
    isPulsing: () => true,
    open: () => {
      // Must come before the request: the gains told of in the answer are measured against the
      // holdings noted here.
      const gains = noteHoldings();
      ask(Protocol.C_2_S_COLLECT_REWARD_GET_REWARD, {}, Protocol.S_2_C_COLLECT_REWARD_GET_REWARD, {
        onAnswer: () => {
          for (const { kind, gain } of gains()) {
            const { name, num } = getCostInfo(kind, gain);
            informOf(`${name}*${num}`);
          }
        },
      });
    },
  },
  btnLargess: {
    isShown: () => role().nation.isShowLagress,
    isPulsing: () => true,
    open: () => {
      // Set before the request leaves, so that the flag already stands when the answer arrives.
      role().nation.isLargessAsked = true;
      ask(Protocol.C_2_S_DRAW_LARGESS_REWARD, {}, Protocol.S_2_C_LARGESS_BENIFIT);
    },
  },
  btnEmperorEdict: {
    isShown: () => isRunning(ACTIVITY_TYPE.PASSPORT),
    isPulsing: () => role().emperorEdict.hasReward(),
    ...opens(ViewModule.EMPEROR_EDICT_VIEW),
  },
  btnInvestigate: {
    isShown: () => isRunning(ACTIVITY_TYPE.LINK),
    open: () => {
      const link = Object.values(role().activity.getActivityInfo(ACTIVITY_TYPE.LINK) ?? {});
      const address = link.find((value) => /^https?:\/\//.test(String(value)));
      if (address) {
        openPage(String(address));
      }
    },
  },
} satisfies Record<string, BarEntry>;

/**
 * The table uses satisfies instead of a type annotation, so its keys stay literal and this is the
 * union of the node names, not just string.
 */
export type BarButton = keyof typeof BAR_ENTRIES;
