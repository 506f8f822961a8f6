/*
 * Opens a screen of the game in a state where one of its buttons can act, taps that button twice
 * in quick succession, and checks that the server was asked exactly once. The openers build these
 * states: they set fields on the shared role, feed messages through the shared test server, and
 * return the node in which the button is to be looked for. The table further down joins a button
 * name, an opener and the expected request, and one test body runs it row by row. Role and server
 * are created once for the whole run, so what an opener leaves on them is still there for later
 * rows. For that reason the openers set what they depend on themselves, and some first clear away
 * what earlier ones left. A last test covers a button that asks a question before it sends.
 */
import type { GameServer } from '@test/gameServer';
import { enterRaid } from '@test/raidTeam';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { ChildData } from '@/cache/child/ChildData';
import { Competition } from '@/cache/competition/Competition';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { Role } from '@/cache/role/Role';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CampaignNpcStateEnum } from '@/core/enum/CampaignEnum';
import { ChallengeTypeEnum, ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';
import { CHILD_PANEL_TYPE, CHILD_SECTION } from '@/core/enum/ChildEnum';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { KnightTowerTeamEnum } from '@/core/enum/KnightTowerEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import {
  ACTIVITY_TYPE,
  DISPATCH_STATUS_TYPE,
  EFFECT_TYPE,
  EQUIPMENT_LOCK_TYPE,
  REWARD_DIALOG_TYPE,
  REWARD_GOODS_TYPE,
  RechargeGiftEnum,
  SEVEN_LOGIN_REWARD,
  SWEEP_POP_TYPE,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, type Node } from '@/engine';
import { AttackLogic } from '@/modules/campaign/AttackLogic';
import { GeneralListPanel } from '@/modules/general/com/GeneralListPanel';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { AreaInfo } from '@/network/protocol/ProtocolArea';
import { ProtocolAthleticsPlayerInfo } from '@/network/protocol/ProtocolAthletics';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';
import {
  eliteForceSoldier,
  GeneralTaskData,
  Protocol_S2C_ExtraEliteForceSoldierList,
  SingleDispatchTask,
} from '@/network/protocol/ProtocolCommand';
import {
  HeroStoryPlayerData,
  PlayerDetail,
  Protocol_S2C_Competition_ChallengeInfo,
  Protocol_S2C_Competition_Status,
} from '@/network/protocol/ProtocolCompetition';
import { CrossBattlePlayer, CrossBattleTeam } from '@/network/protocol/ProtocolCrossBattle';
import { Protocol_S2C_EquipmentEnchanting } from '@/network/protocol/ProtocolEquipment';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';
import {
  KnightMoveInfo,
  NpcMutiBattleTeamInfo as KnightTeamInfo,
} from '@/network/protocol/ProtocolKnightTower';
import { MailRecord } from '@/network/protocol/ProtocolMail';
import {
  NpcMutiBattlePlayerInfo,
  NpcMutiBattleTeamInfo,
} from '@/network/protocol/ProtocolMutiBattle';
import { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { Protocol_S2C_WorldAreaInfo } from '@/network/protocol/ProtocolWorld';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { DialogUtil } from '@/utils/DialogUtil';
import { pack } from '../../../practice/link/codec';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;

/** 姜维. */
const ID = 509;
/** 张苞, whom insight raises. */
const RISING = 20;
/**
 * Holds just the two ids, the item's own key in the bag and its kind. openSlot and
 * openSilverRebuild spread it into a full item record, and openSlot sends the key 8 once more as
 * epid, so that the offer of the server refers to the item just added.
 */
const HALBERD = { ep_db_id: 8, ep_id: 111 };
/** An attribute for one that an item has. */
const OFFER = { attrtype: 1, replacetype: 1 };

/**
 * Both are filled in beforeAll and are undefined while the module loads. Rows such as openEnemy(5)
 * and constants such as openRebuild are evaluated at load time, so a factory must not touch role
 * or server itself; it may do so only inside the async function that it returns.
 */
let role: Role;
let server: GameServer;

beforeAll(async () => {
  ({ role, server } = await openTestStage());
  // Set once for the whole run; no opener sets this list again. One of its three entries is above
  // zero, and a change here reaches whatever screen reads the list, not one row alone.
  role.mainCity.timeList = [0, 754, 0];
});

// Views outlive a test unless they are hidden. A question left open would be found by confirm() in
// the next row and tapped there, and a lookup through getView could return a window from an
// earlier row. The role and its bag are not reset here.
afterEach(() => UIManager.instance.hideAll());

/**
 * Shows the pattern that most simple openers follow: open the view, let the server answer, hand
 * back the root node. Two rows use it, one for punishing and one for refreshing, so the counts
 * start at zero to leave both possible.
 */
async function openPatrol(): Promise<Node> {
  const { node } = await openView(ViewModule.PATROL_VIEW);
  server.answer(Protocol.S_2_C_PATROL_INFO, { quality: 0, refreshCount: 0, atkCount: 0 });
  return node;
}

/**
 * Takes the building's row from the static castle map and passes it to the view, since the view
 * wants the row and not the type. The exclamation mark asserts that the type has a row; a type
 * without one would hand undefined to the view.
 */
async function openBuilding(type: BuildEnum): Promise<Node> {
  const row = StaticData.instance.castleMap.getBuildById(type)!;
  return (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, 10, row)).node;
}

/** A tab of the module window. */
async function openTab(type: MOUDLE_TYPE): Promise<Node> {
  // The tabs share one window, COMMON_VIEW, and the type picks the page. What comes back is the
  // root of the window, so a search in it covers the frame as well as the page. Openers that need
  // the page alone go on to the child "container/" plus the type, or to a named node further in.
  return (await openView(ViewModule.COMMON_VIEW, type)).node;
}

/** The channel with a merchant's ship on it. */
async function openChannel(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_SEA_CHANNEL);
  // The ship is a fresh record with its defaults, and only accId is replaced, by 8. The spread
  // makes a plain object of it, so nothing that is sent is shared with another row.
  server.answer(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, { ship: { ...new SeaShip(), accId: 8 } });
  return window;
}

/**
 * One answer has to serve two rows: adding needs points to spend, and resetting needs a skill with
 * points in it. Hence the fives for what can be spent, and the 3 points that already lie in skill
 * 1.
 */
async function openSkills(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
    point_num: 5,
    point_ary: [5, 5, 5, 5, 5],
    skill_info_ary: [{ skill_type: 1, effect_type: EFFECT_TYPE.IGNORE_DEFENSE, point: 3 }],
  });
  return window;
}

/**
 * Here the answer comes before the tab is opened, so the list is already with the role when the
 * page is built. Both reward fields are 1, as one row takes the server's reward and another the
 * first one's, from the same state.
 */
async function openSupremacy(): Promise<Node> {
  const state = { stateId: 1, endTime: 1, progress: 0, globalReward: 1, firstReward: 1 };
  server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId: 1, stateInfos: [state] });
  return openTab(MOUDLE_TYPE.MODULE_SUPREMACY);
}

async function openCity(): Promise<Node> {
  // The wallet is due at 60 and the answer below gives 90 as the time online today, so 90 >= 60
  // and it can be taken. The row in the table looks for a node named '60', which is this
  // show_time; whoever changes the number must change the row too.
  const wallet = [{ show_time: 60, reward_status: 1 }];
  const { node } = await openView(ViewModule.MAIN_CITY_VIEW);
  await settle();
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 90, len: 1, wallet });
  return node;
}

/**
 * The level is written to charInfo before the bar opens, so that the bar finds it when it first
 * draws itself. The exclamation mark relies on openTestStage having given the role its charInfo.
 */
async function openBar(): Promise<Node> {
  role.charInfo!.vip_reward_level = 1;
  return (await openView(ViewModule.RIGHT_TOP_BAR_VIEW)).node;
}

/**
 * Writes the new name straight into the first EditBox below the view instead of typing it. Without
 * a text there would be nothing to send when the button is tapped.
 */
async function openRenaming(): Promise<Node> {
  const { node } = await openView(ViewModule.ROLE_CHANGE_NAME_VIEW);
  node.getComponentInChildren(EditBox)!.text = '燕人翼德';
  return node;
}

async function openTicket(): Promise<Node> {
  const { node } = await openView(ViewModule.GIFT_TICKET_VIEW);
  node.getComponentInChildren(EditBox)!.text = 'SG2024';
  return node;
}

/**
 * DialogUtil.show is given CITY_SKIN_BOX_VIEW, yet the node is fetched as COMMON_DIALOG_VIEW: the
 * box is shown inside the common dialog, and the confirm button is searched for from the dialog's
 * root. The dialog comes up asynchronously, hence the settle before it is looked up.
 */
async function openChest(): Promise<Node> {
  const rewards = [{ costType: REWARD_GOODS_TYPE.CITYFACADE, value: 3 }];
  DialogUtil.show(ViewModule.CITY_SKIN_BOX_VIEW, { dbId: 7, name: '', rewards });
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
  // Chooses the first and only reward of the chest, since confirming needs a choice. The children
  // exist only once the dialog has settled.
  tap(findDeep(node, 'content')!.children[0]);
  return node;
}

/** In a land where lords attack each other; the player lives there as well. */
async function openLordCity(): Promise<Node> {
  // One constant feeds both the player's own area and the area handed to the view, so the two
  // cannot drift apart. If they differed, the player would no longer live in the land of the lord
  // he attacks.
  const area = 40;
  role.worldAreaId = area;
  const lord = Object.assign(new AreaInfo(), { playerName: '邻人', country_type: 9 });
  return (await openView(ViewModule.AREA_CITY_VIEW, lord, area, 1)).node;
}

/** A place of the world that the player's corps, which he leads, holds or wants. */
const openWorld =
  (
    view: ViewModule.WORLD_AREA_CITY | ViewModule.WORLD_AREA_RES,
    place: number,
    legion_id: number,
  ) =>
  async (): Promise<Node> => {
    // The player's corps has the id 7, and legion_id says who holds the place. In the table, place
    // 63 with 7 leads to gaining its benefit or giving it up, while 63 with 0 leads to an attack.
    // The role is prepared before the view opens, because what it may offer depends on corps and
    // position.
    role.worldAreaId = 11;
    Object.assign(role.crops, { cropsState: 2, cropsId: 7, positionId: 0 });
    vi.spyOn(role.campaign, 'isPassInstance').mockReturnValue(true);
    const { node } = await openView(view, StaticData.instance.worldMap.getItemById(place)!);
    // The spread supplies defaults for the many fields of the record, and legion_id and dev_val
    // then replace theirs. The order matters: with the spread last, the defaults would win again.
    const info = { ...new Protocol_S2C_WorldAreaInfo(), legion_id, dev_val: [0, 0, 0] };
    server.answer(Protocol.S_2_C_WORLD_AREA_INFO, info);
    server.answer(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, { cur_gain_nums: 0 });
    return node;
  };

async function openDevelopment(): Promise<Node> {
  // No answer of the server is needed here, since this view takes the area's info as its argument.
  // dev_val is spelled out with three zeros, as in openWorld.
  const info = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [0, 0, 0] };
  return (await openView(ViewModule.WORLD_DEV, info)).node;
}

/** A field of the resource list, by who holds it. */
const openPoint = (owner_name: string) => async () => {
  // The role gets a fixed name so that a row can say whose field it is by the owner's name alone:
  // '' for nobody, 邻人 for another lord, 本人 for the player. The buttons in the table follow from
  // that: btn_1 occupies, btn_5 plunders, btn_3 and btn_4 work on his own field.
  role.accName = '本人';
  const { node } = await openView(ViewModule.AREA_RESOURCE_VIEW, 40);
  // Tapping an entry of the list opens a second window, and the owner's info is sent only after
  // that window has settled. The node returned belongs to this second window, not to the list in
  // which the tap took place.
  tap(findDeep(node, 'item')!);
  await settle();
  const times = { keep_time: 60, plunderCdTime: 0, plunderFlag: 0 };
  server.answer(Protocol.S_2_C_RES_OWNER_INFO, { owner_name, lvl: 90, ...times });
  return UIManager.instance.getView(ViewModule.RESOURCE_ITEM_VIEW)!.node;
};

async function openFirstPayment(): Promise<Node> {
  // firstPayReward is a getter, so it is spied on with 'get'; a plain assignment could not be
  // relied on. It has to be in place before the view opens and reads it.
  vi.spyOn(role.activity, 'firstPayReward', 'get').mockReturnValue(RechargeGiftEnum.FIRST_GIFT);
  return (await openView(ViewModule.RECHARGE_GIFT_VIEW)).node;
}

/** Begins an activity, and tells what it offers. */
function offer(activityType: ACTIVITY_TYPE, info: object): void {
  // The details of an activity travel as a JSON string inside the message, so object keys such as
  // 1 arrive as the string "1". Two messages go out: the first starts the activity with an end
  // time of 2 ** 31, far ahead as a count of seconds since 1970, and the second brings the
  // content. openFronts sends only the second one and so does not use this function.
  const activityInfo = JSON.stringify(info);
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { activityType, value: 1, endTime: 2 ** 31 });
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { index: 0, activityType, activityInfo });
}

/** An activity whose first step the player has reached, which some tell in a message of their own. */
const openActivity =
  (activityType: ACTIVITY_TYPE, tell = () => {}, first: object = ['1x0x5']) =>
  async () => {
    // The steps are keyed by what the player must reach, here 1, the lowest. The activity is
    // offered before the view opens, and tell runs after it, for activities whose progress comes
    // in a message of its own. Passing undefined for tell picks the empty default, which is how
    // the SEA_EXCHANGE row gets to the third parameter.
    offer(activityType, { 1: first });
    const { node } = await openView(ViewModule.COMMON_ACTIVITY_VIEW, activityType);
    tell();
    return node;
  };
/**
 * Spent is 1 and the step asks for 1, so it is reached exactly, and ret 0 leaves it undrawn. A
 * cost below the step would leave nothing to take.
 */
const tellSpending = () =>
  server.answer(Protocol.S_2_C_LOAD_CONSUME_REWARD, { cost: 1, consumes: [{ gold: 1, ret: 0 }] });
/**
 * The same balance as in tellSpending: a total of 1 meets a step of 1 that has not been drawn.
 * reward_info_len is the length of the string beside it, as '1x0x5' has 5 characters, so the two
 * must be changed together.
 */
function tellPayments(): void {
  const step = { gold: 1, is_draw: 0, reward_info_len: 5, reward_info: '1x0x5' };
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_LOAD, { total_gold: 1, pay_activity_info: [step] });
}
const tellPayment = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_PAY_REWARD, {
    reward_info: '1:1x0x5',
    receive_info: '0',
  });
const tellFestival = () =>
  server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, { current_gift_count: 2 });
/** Lunch is over. */
function tellEvening(): void {
  // The hour is built from local parts, so it is seven in the evening in whatever zone the run
  // takes place. getTime() gives milliseconds, and the division by 1000 turns them into the
  // seconds that the mocked server time is read in. The clock then runs on for a second, because
  // the view is already open and has to notice the new hour.
  const evening = new Date(2027, 0, 1, 19).getTime() / 1000;
  vi.spyOn(KeepAlive.instance, 'serverUTCTime', 'get').mockReturnValue(evening);
  clock.run(1);
}

async function openServerEvent(): Promise<Node> {
  const node = await openTab(MOUDLE_TYPE.MODULE_ACTIVITY);
  const event = { activityType: 1, remainTime: 60, times: [] };
  server.answer(Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, event);
  return node;
}

async function openSignIn(): Promise<Node> {
  // The key of the calendar is the year times 100 plus the month: 2024 * 100 + 5 = 202405, and the
  // date sent below names the same year and month. Were they to differ, the view would look for a
  // month that the offer does not hold. With day 3 and nothing signed yet, both today's button and
  // the one for earlier days have something to do.
  offer(ACTIVITY_TYPE.NEW_SIGN, { 202405: [[1, 5, 0]], vipLv: 0, vipGold: 0, sginDay: 3 });
  const { node } = await openView(ViewModule.MONTH_SIGN_IN_VIEW);
  const date = { year: 2024, month: 5, day: 3, last_sign_day: 0, sign_info: 0 };
  server.answer(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, date);
  return node;
}

async function openLoginReward(): Promise<Node> {
  offer(ACTIVITY_TYPE.LOGIN, { limit: { 1: [0, 0] }, reward: { 0: [[1, 5, 0]] } });
  return (await openView(ViewModule.LOGIN_REWARD_VIEW)).node;
}

/**
 * The reward type is used twice, in the answer and as the argument of the view, and must be the
 * same in both. A leaveTime of 0 means that no waiting is left, so the reward can be taken at
 * once. The answer precedes the opening.
 */
async function openOnlineReward(): Promise<Node> {
  const rewardType = REWARD_DIALOG_TYPE.ONLINE;
  server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident: 1, leaveTime: 0 });
  return (await openView(ViewModule.REWARD_DIALOG_VIEW, rewardType)).node;
}

/**
 * It is the first day and the list of days is empty, so the first reward is still to be had. The
 * row expects C_2_S_ONLINE_REWARD, the same request as for openOnlineReward, although the window
 * is another one.
 */
async function openFirstDays(): Promise<Node> {
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay: 1, days: [] });
  return (await openView(ViewModule.SEVEN_DAY_REWARD_VIEW)).node;
}

/**
 * The content of this activity is a plain array and not an object keyed by steps. Day 1 is marked
 * READY, and the view opens after both messages.
 */
async function openStars(): Promise<Node> {
  offer(ACTIVITY_TYPE.SEVENSTAR_LOGIN, [[1, 0, 5]]);
  const dayData = [{ day: 1, stat: SEVEN_LOGIN_REWARD.READY }];
  server.answer(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
  return (await openView(ViewModule.SEVEN_DAY_REWARD_NEW_VIEW)).node;
}

/**
 * Task 11 belongs to the current day 1 and has progress 1, while the list of drawn tasks is empty.
 * Both answers follow the opening; the second one must come too, as it tells that nothing has been
 * taken yet.
 */
async function openWeek(): Promise<Node> {
  const { node } = await openView(ViewModule.DRAW_SEVEN_VIEW);
  const SevenTask = [{ id: 11, value: 1 }];
  server.answer(Protocol.S_2_C_SEVEN_TASK_INFO, { endTime: 2 ** 31, day: 1, SevenTask });
  server.answer(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, { drawTaskNum: [] });
  return node;
}

async function openMatrix(): Promise<Node> {
  const { node } = await openView(ViewModule.EIGHT_MATRIX_VIEW);
  const info = { drawState: MATRIX_STATE.TO_GET, greatReward: 0, cell: [], bigCell: [] };
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, info);
  return node;
}

/** A red packet has been thrown a moment ago. */
async function openPackets(): Promise<Node> {
  // The computed key is the present second of the real clock, which places the packet at this very
  // moment. A fixed number would soon lie in the past. The packets info then says how far the
  // packet has been emptied, and it is sent when the view is open.
  offer(ACTIVITY_TYPE.HONGBAO, { [Math.floor(Date.now() / 1000)]: [1, 100, 5] });
  const { node } = await openView(ViewModule.RED_BAG_POP_VIEW);
  server.answer(Protocol.S_2_C_RED_PACKETS_INFO, { packets: [{ num: 2 }] });
  return node;
}

/** One of the great events, in which the player can do something. */
const openEvent =
  (activityType: ACTIVITY_TYPE, info: object, tell = () => {}) =>
  async () => {
    // Differs from openActivity in three ways: the content is passed through unchanged, the window
    // is the one of the great events, and a settle follows tell, so that what the message changes
    // has been drawn before the button is looked for.
    offer(activityType, info);
    const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, activityType);
    tell();
    await settle();
    // Returns the right half of the window only. Rows search it for names as common as 'btn',
    // 'get' and 'buy', and findDeep takes the first match, which in the whole window could be a
    // different button.
    return node.find('container/rightView')!;
  };
/**
 * The fields that two rows have in common. The row for the daily reward adds a reward under 0; the
 * row for the great gift passes an empty rewards object, so that this gift alone is on offer
 * there.
 */
const succession = { s_reward_1: '1x0x1', s_reward_2: '1x0x2', s_reward_3: '1x0x3', money: 1 };
/** Gold was paid on a day, and one of the great gifts is chosen. */
const tellSuccession = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO, {
    ...{ pay_gold: 1, daily_recharge_info: 1, daily_super_recharge_info: 1 },
  });
/**
 * The older sibling of the message above, without the field for the great gift. Spreading an
 * object literal in place adds its two fields to the message just as if they were written out.
 */
const tellRecharge = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_INFO, {
    ...{ pay_gold: 1, daily_recharge_info: 1 },
  });

/** The formation of a raid team that the player leads. */
const openRaid = (placed: number) => async () => {
  // The number of those placed decides what can be asked. With 5 the rows fight or inspire; with 4
  // one is still off the field, so quick_on has somebody to put there.
  enterRaid(role, server, { placed });
  const { node } = await openView(ViewModule.CROSSBATTLE_FIGHT_VIEW);
  // Emitted once the view stands, because an event reaches only those who listen at that moment.
  // It brings up the formation in which the three buttons of the raid rows are found.
  EventCenter.instance.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
  return node;
};

/**
 * Climbs from 'top_bg' to its parent to get the panel, and returns that instead of the window,
 * since the rows look for names like btn_2 and btn_3. One free draft is announced, and then the
 * tab btn_1 is tapped, so the answer is there before the tab is shown.
 */
async function openDrafts(): Promise<Node> {
  const panel = findDeep(await openTab(MOUDLE_TYPE.MOUDLE_DRAFT), 'top_bg')!.parent!;
  server.answer(Protocol.S_2_C_DRAFT_INFO, { free_num: 1 });
  tap(panel.find('top_bg/btn_1')!);
  return panel;
}

async function openBonds(): Promise<Node> {
  const { node } = await openView(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  server.answer(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, { bosomFriendBind: [] });
  return node;
}

/** A tab of the generals' window, with one general who drills, another one, and one who waits to be recruited. */
const openGenerals = (type: MOUDLE_TYPE) => async () => {
  // 509 drills with the full drill time ahead of him, 105 has nothing but his id, and 16 waits in
  // the list of recruits. The role's limits are raised as well: with room for 10 generals and 2
  // present, a recruit still fits in. They are set before the tab opens.
  const [id, other, waiting] = [509, 105, 16];
  const drilling = { id, level: 1, battle_soldier_id: 1, train_time: CommonConfig.DRILL_TIME };
  const generals = [drilling, { id: other }].map((one) => Object.assign(new GeneralInfo(), one));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: [waiting] });
  Object.assign(role, { generalMaxNum: 10, trainNums: 1, vipLevel: 9 });
  const window = await openTab(type);
  clock.run(1, 0.1);
  await settle();
  // The page is a child of 'container' and carries the number of its module type as its name.
  // Returning it keeps the search away from the frame of the window. The clock runs and the
  // loading settles before this, so that lists filled over several frames are there.
  return window.find(`container/${type}`)!;
};
/**
 * Narrows the page further, to the panel with the drill figures, where the four drill rows find
 * their buttons. The first general of openGenerals is the one in training, which those buttons
 * need.
 */
const openDrill = async () =>
  findDeep(await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL)(), 'GeneralDrillInfoUI')!;
/**
 * Taps the first active 'btn' on the page before it is returned, which brings the waiting general
 * into view for btnUp. The row for dismissing uses openGenerals directly and so stays on the view
 * that the page opens with.
 */
async function openRecruits(): Promise<Node> {
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT)();
  tap(findDeep(page, 'btn')!);
  return page;
}

/** On the ground of a formation that is not the default one. */
async function openFormation(): Promise<Node> {
  // Formation 1 is shown while 2 is the default. Had they been the same, there would be nothing to
  // change by btnSelect, which asks to make the shown one the default. selectId is set before the
  // page opens, so that the page starts on formation 1.
  const [shown, default_id] = [1, 2];
  const formations = [shown, default_id].map((formation_id) => {
    return { formation_id, open_loc_info: 0, lvl: 6, general_nums: 0, formationInfos: [] };
  });
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id, formations });
  role.formation.selectId = shown;
  return openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION)();
}

async function openFeast(): Promise<Node> {
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST)();
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, { bun_num: 99 });
  // Which general the page has selected is known only after it has opened, from the static field
  // of the list. The answer has to carry that general's id, for one about another general would
  // not describe the guest of honour. The buns come first, so that the feast can be paid.
  const { id: general_id } = role.general.getGeneralById(GeneralListPanel.selGeneralId)!;
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl: 0, current_exp: 0 });
  return page;
}

/** The appointment stage, where a general has left his post a moment ago. */
async function openStage(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
  // The cooling time ends 60 seconds after the present second of the real clock, and general_id 0
  // leaves the post empty. That gives general_pos_ui a wait to be shortened; with a time in the
  // past there would be none. The other row of this opener raises the stage itself.
  const post = { type: 1, pos: 0, general_id: 0, cd_time: Math.floor(Date.now() / 1000) + 60 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
    stage_lvl: 1,
    pur_gen_num: 9,
    base_general_cell: [],
    inherit_cell: [Object.assign(new ProtocolInheritGeneralCell(), post)],
  });
  return window;
}

/** A general who is to begin anew, for a token or, without one, for gold. */
const openDemotion = (token: EquipmentData | null) => async () => {
  // Two generals are loaded and RISING is the one to begin anew. The four answers that follow the
  // opening concern what he has gathered: soldiers, insight, feasts and weapons. A token leads to
  // C_2_S_REBUILD_GENERAL_BY_ITEM and null to C_2_S_REBUILD_GENERAL, which is why token may be
  // null here.
  const generals = [ID, RISING].map((id) => Object.assign(new GeneralInfo(), { id }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const { node } = await openView(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW, token, RISING);
  const general_id = RISING;
  server.answer(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, { general_id, soldier_id: [] });
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { general_id });
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl: 0, current_exp: 0 });
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [] });
  return node.find('bottom')!;
};

async function openInheritance(): Promise<Node> {
  const { node } = await openView(ViewModule.USE_INHERIT_TOKEN_VIEW, new EquipmentData());
  // entries() yields the index with the value, and the index serves as the side: type 0 is RISING,
  // type 1 is ID. The order of the array therefore decides who gives and who receives. The event
  // takes the place of picking each of them in a selection window.
  for (const [type, generalId] of [RISING, ID].entries()) {
    EventCenter.instance.emit(EventEnum.INHERIT_GENERAL_SELECT, { type, generalId });
  }
  return node.find('container')!;
}

/**
 * The general must be loaded before the view is opened, because the view is given the role's own
 * record of him, and the exclamation mark would hide an undefined one. The food follows afterwards
 * in plenty, so that both the insight and the eating can be paid.
 */
async function openInsight(): Promise<Node> {
  const general = Object.assign(new GeneralInfo(), { id: RISING, quality_type: 1 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const { node } = await openView(
    ViewModule.GENERAL_INSIGHT_VIEW,
    role.general.getGeneralById(RISING)!,
  );
  const food = { bun_num: 999, meat_num: 999, wine_num: 999 };
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { general_id: RISING, ...food });
  return node;
}

async function openSkill(): Promise<Node> {
  // The skill comes from the static table of generals, and the kind of card it takes from the
  // table of upgrades. Neither is written here as a number, so the opener goes on working when the
  // tables change. 99 of that card are put into the store to cover the price.
  const { skillId: skill_id } = StaticData.instance.general.json[ID];
  const general = Object.assign(new GeneralInfo(), { id: ID, skill_id, skill_level: 1 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  const card = StaticData.instance.skillUpgrade.getItemById(skill_id)!.type;
  role.material.updateResourceById(REWARD_GOODS_TYPE.SKILL_CARD, [[card, 99]]);
  const owned = role.general.getGeneralById(ID)!;
  return (await openView(ViewModule.GENERAL_SKILL_UPGRADE_VIEW, owned)).node;
}

/** A general who leads these two kinds of soldiers, and has been offered as many others. */
function loadLeader(soldier_id_1: number, soldier_id_2: number): GeneralData {
  // The first kind also becomes the one he fights with. 302 and 402 are offered to every caller,
  // whether it needs them or not: openReset does, for its replaceBtn.
  const soldiers = { soldier_id_1, soldier_id_2, battle_soldier_id: soldier_id_1 };
  const offered = { rebuild_soldier_id_1: 302, rebuild_soldier_id_2: 402 };
  const general = Object.assign(new GeneralInfo(), { id: ID, level: 50 }, soldiers, offered);
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  // Returns the role's own record, not the message that was sent. Callers use that: openCommand
  // sets military_id on it and openPupils reincarnation_times, and the screens opened later see
  // the change. The message carries a single general.
  return role.general.getGeneralById(ID)!;
}

async function openTransfer(): Promise<Node> {
  loadLeader(101, 201);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  clock.run(1, 0.1);
  return window;
}

/** A general at the top who commands this elite force, or could command another one. */
const openCommand = (military_id: number) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(240);
  // Written to the loaded record before the tab opens. 0 means that he commands no elite force,
  // which openForces needs for its commandBtn, and 1 means that he commands the first, so that
  // downBtn can relieve him.
  loadLeader(104, 204).military_id = military_id;
  // Two forces, 1 and 2, each with three skill places at 0, 1 and 2 that hold nothing yet. The
  // inner map runs for each force anew, so the two do not share a list.
  const soldierList = [1, 2].map((soldier_id) => {
    const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: 0 }));
    return Object.assign(new eliteForceSoldier(), { soldier_id, skill_list });
  });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, { soldierList });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  clock.run(1, 0.1);
  return window;
};
/**
 * Goes through a general without a force to the window in which one is chosen. The tap only starts
 * the opening, so the window is looked up after the settle.
 */
async function openForces(): Promise<Node> {
  tap(findDeep(await openCommand(0)(), 'commandBtn')!);
  await settle();
  return UIManager.instance.getView(ViewModule.COMMAND_SOLIDER_SELECT_VIEW)!.node;
}

/** The elite forces, with one of them chosen; the first is the player's and may be in training. */
const openMansion =
  (chosen: number, train_state = 0) =>
  async () => {
    // Twelve kinds of material with the numbers 72 to 83, as 72 + 0 up to 72 + 11, and 999 of
    // each. That covers the price of the upgrades without naming which kinds they take. The return
    // type makes each entry a pair and not an array of any length.
    const materials = Array.from({ length: 12 }, (_, index): [number, number] => [72 + index, 999]);
    role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, materials);
    const window = await openTab(MOUDLE_TYPE.MOUDLE_ELITE_FORCE);
    const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: 0 }));
    // Only force 1 is in the player's list. Choosing 1 hence leads to training it, and choosing 3,
    // which is not listed, to unlocking it; both have a button of the name upgradeBtn. A
    // train_state of 1 puts force 1 into training, so that speedBtn can be reached.
    const force = { ...new eliteForceSoldier(), soldier_id: 1, level: 6, train_state, skill_list };
    const quarters = { allUnclokPos: 2, canUnclokPos: 2 };
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
      ...new Protocol_S2C_ExtraEliteForceSoldierList(),
      ...quarters,
      soldierList: [force],
    });
    // The answer is drawn first and the force tapped afterwards; the tap would otherwise find the
    // nodes from before the answer, or none.
    await settle();
    tap(findDeep(window, `force${chosen}`)!);
    return window;
  };
const openFrom =
  (open: () => Promise<Node>, button: string, view: ViewModule) => async (): Promise<Node> => {
    // Chains two screens: it opens the first, taps a button in it and returns the second, which
    // that button brings up. There is a settle before the tap and one after it, since the button
    // must be ready and the new view loaded. If the view does not come up, reading its node throws
    // and the row fails there.
    const window = await open();
    await settle();
    tap(findDeep(window, button)!);
    await settle();
    return UIManager.instance.getView(view)!.node;
  };

/** A task for one general. */
const openDispatches = (state: DISPATCH_STATUS_TYPE) => async () => {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_DISPATCH);
  // Four places, of which the first asks for soldiers of type 2 and the other three for none,
  // which makes it a task for one. Each place is a record of its own, because the spread runs once
  // for each entry.
  const places = [2, 0, 0, 0].map((soldier_type) => ({ ...new GeneralTaskData(), soldier_type }));
  const cd_time = 2 ** 31;
  const task = { ...new SingleDispatchTask(), id: 1, ident: 1, name_id: 1, state, cd_time };
  // The list comes in three messages, a beginning, the tasks and an end, and they have to be sent
  // in this order. The state in the one task decides which buttons there are: WILL for starting,
  // refreshing and wishing, ING for recalling, GET for taking the reward.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, {});
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {
    task: [{ ...task, generals: places }],
  });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {});
  return window;
};
/**
 * The leader is loaded before the tasks are shown, so that oneKeyBtn has somebody to fill the
 * place with. Once it has been tapped, startBtn has a complete team to send.
 */
async function openHeroesOfTask(): Promise<Node> {
  loadLeader(104, 204);
  const open = openDispatches(DISPATCH_STATUS_TYPE.WILL);
  const node = await openFrom(open, 'commandBtn', ViewModule.COMMAND_DISPATCH_HERO_VIEW)();
  tap(findDeep(node, 'oneKeyBtn')!);
  return node;
}

/** With one guest who does not keep the player from others, and a god near by. */
async function openTavern(): Promise<Node> {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // The tavern opens its view itself, so openView is not used here and the node is fetched from
  // the UIManager in the end. The guest is answered after entering, and immortal stands at its
  // maximum, which lets the god be invited.
  role.tavern.enter();
  server.answer(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
    immortal: CommonConfig.TAVERN_MAX_GOD_VAL,
    talkCounts: 0,
    immNpcs: [],
    npcInfos: [{ npcId: 1, npcType: 1 }],
  });
  await settle();
  clock.run(1);
  return UIManager.instance.getView(ViewModule.TAVERN_VIEW)!.node;
}

/** A challenge cup in that stage; whoever can be chosen in it is chosen. */
const openCup = (view: CupView, cup_type: ChallengeTypeEnum, cc_type: Stage) => async () => {
  // The same three pieces of news are given whatever the stage is: the record of the cup, one
  // entrant of the last 64, and the lord in place 0 of the last 8. A screen takes from them what
  // its stage shows, so one opener does for TOP_64, TOP_8 and TOP_4.
  const { node } = await openView(view);
  const record = { cup_type, cc_type, remain_apply_time: 60, chip_challenge_info: [] };
  server.answer(Protocol.S_2_C_ENTER_CHALLENGE_CUP, record);
  const challenge_info = [{ is_npc: 0 }];
  server.answer(Protocol.S_2_C_REQUEST_TOP64, { cup_type, pos: -1, challenge_info });
  const lord = { pos: 0, name: '孙策', win: true, country_id: 2, is_npc: false };
  EventCenter.instance.emit(EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS, [lord]);
  // Looks for the two kinds of item in turn and keeps the first that is there; find(Boolean) drops
  // the undefined ones. If a stage has neither, choice stays undefined and nothing is tapped. It
  // is looked up before the clock runs, and tapped after.
  const choice = ['challenge_player_fight_item', 'challenge_rank_item_result']
    .map((name) => findDeep(node, name))
    .find(Boolean);
  clock.run(0.1);
  if (choice) tap(choice);
  // In the stage of the last 8 the button lies under 'bets', otherwise under 'btns'. The stage
  // passed in must therefore fit the button that the row names.
  return node.find(cc_type === Stage.TOP_8 ? 'bets' : 'btns')!;
};
/**
 * Restricts openCup to the two windows that can show a cup; another view does not compile there.
 * It can stand below its first use because types are resolved before the code runs.
 */
type CupView = ViewModule.CHALLENGE_VIEW | ViewModule.CHALLENGE_NATION_VIEW;

/** So many seconds into a stage of the competition, with a match of the player and one to cheer for. */
const openCompetition = (status: CompetitionStatus, passed: number) => async () => {
  // passed may be negative. With 10 the stage began ten seconds ago, and with -60 it begins only
  // in a minute, which is the time when signing up is still possible. Both times of the record get
  // this start, and the server's clock is used rather than that of the machine.
  const start = Math.floor(KeepAlive.instance.serverUTCTime) - passed;
  const record = { ...new Protocol_S2C_Competition_Status(), scheduleTime: start, openTime: start };
  server.answer(Protocol.S_2_C_COMPETITION_STATUS, { ...record, status, isLocal: 1 });
  const window = await openView(ViewModule.COMPETITION_VIEW);
  const serverID = PeerList.get().serverId;
  // nameLen counts bytes: 刘备 is two characters of three bytes each in UTF-8, so 6. accid and
  // serverID are those of the player himself, so the match below counts as his own.
  const player = { ...new PlayerDetail(), name: '刘备', nameLen: 6, accid: role.accId, serverID };
  // A stage whose number lies below First gets a match. The request for the pair is sent through
  // the competition itself and answered right after it, with the player on one side and a copy
  // with accid -1 on the other. This request does not disturb the count, since the test empties
  // the log before it taps.
  if (status < CompetitionStatus.First) {
    Competition.instance.msg.cheerPairReq();
    server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PAIR, {
      firstPlayer: player,
      secondPlayer: { ...player, accid: -1 },
      battleReportId: [],
    });
  }
  return window.node;
};

/**
 * Runs a whole competition opener first, for its state and not for its node, and then opens the
 * tools. hasSignedup is set after the status has been answered, so that the answer cannot
 * overwrite it.
 */
async function openCompetitionTools(): Promise<Node> {
  await openCompetition(CompetitionStatus.Top16, 10)();
  Competition.instance.hasSignedup = true;
  return (await openView(ViewModule.COMPETITION_TOOL_VIEW)).node;
}

/** With one thing on offer, which the player can pay. */
async function openCompetitionExchange(): Promise<Node> {
  // The price is 9 and the points answered below are 99, so the player can pay. The spy returns
  // these goods for whichever activity is asked about. The page is returned by its own name, as
  // 'exchange' could also match elsewhere in the window.
  const goods = { 1: [{ reward: [REWARD_GOODS_TYPE.COIN, 0, 5], price: 9, rank: 0 }] };
  vi.spyOn(role.activity, 'getActivityInfo').mockReturnValue(goods);
  const window = await openTab(MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE);
  await settle();
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 99, point: 0 });
  return findDeep(window, 'competition_exchange')!;
}

/** A hero of the last competition, whom the player can like and challenge. */
async function openHeroes(): Promise<Node> {
  const { node } = await openView(ViewModule.COMPETITION_HERO_STORY_VIEW);
  // Shared by the entry in the list and by the details, which are told in separate messages and
  // belong together through accid and serverID. serverIDLen is the length of '1'. Both counters of
  // likes stand at 0, so the free like and the one for gold are still open.
  const id = { accid: 9, serverID: '1', serverIDLen: 1 };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEID, {
    freeThumbsUp: 0,
    goldThumbsUp: 0,
    fighterInfo: [],
  });
  const hero = { ...new HeroStoryPlayerData(), ...id, name: '曹操', nameLen: 6 };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, { players: [hero] });
  const details = { ...new Protocol_S2C_Competition_ChallengeInfo(), ...id, generalLoc: [] };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFO, details);
  return node;
}

/** With a reward that waits, so many challenges used, and a rest of so many seconds. */
const openArena = (challenge_times: number, rest: number) => async () => {
  const window = await openView(ViewModule.ARENA_VIEW);
  const rival = { ...new ProtocolAthleticsPlayerInfo(), rank: 9 };
  // The number of challenges and the rest pick the button. (0, 0) allows a challenge, (5, 0) leads
  // to buying more of them, and (1, 90) leaves 90 seconds to wait, which count_down shortens.
  // There is one rival, at rank 9, just above the player at 10.
  const record = { rank: 10, buy_times: 0, challenge_times, challangers: [rival], battles: [] };
  server.answer(Protocol.S_2_C_ENTER_ATHLETICS, { ...record, cd_time: rest, fight_general_id: 0 });
  server.answer(Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME, { server_time: 0 });
  // The table of rewards travels as JSON text. Its only entry is for rank 10, the rank given to
  // the player above, which is how btnReward has something to draw; the two numbers have to agree.
  const reward = JSON.stringify([{ rank: 10, integral: 5, reward: [[1, 100]] }]);
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward });
  clock.run(1, 0.1);
  return window.node;
};

/** An exchange shop, with goods taken up that the player can pay. */
const openExchangeShop = (type: MOUDLE_TYPE) => async () => {
  // Fills merit here and the arena points below, so that either kind of price can be paid. The two
  // shops send different requests, C_2_S_ATHLETICS_EXCHANGE_ITEM and C_2_S_BUY_EQUIPMENT, from a
  // button of the same name.
  Object.assign(role, { merit: 99_999 });
  const window = await openTab(type);
  await settle();
  const points = { integral: 99_999, exchange_times: 0 };
  server.answer(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL, points);
  clock.run(1, 0.1);
  return window;
};

/** 黄骠 with so much experience, in training or not; 6000 are all it can have at its level. */
const openStable =
  (exp: number, isTrain: number, ident = 1) =>
  async () => {
    vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
    vi.spyOn(role, 'level', 'get').mockReturnValue(200);
    // An ident of 0 gives an empty list, a stable without any horse, and the row for unlocking
    // uses that. Otherwise there is one horse with the given figures: 6000 lets it rise, isTrain 1
    // lets the training be stopped or hastened, and ident 5 with 999999 is the case for
    // interactBuffBtn.
    const horseInfos = ident > 0 ? [{ ident, exp, isTrain }] : [];
    const rushes = { rushTrainNum: 0, rushTotalNum: 9, trainNum: 0 };
    server.answer(Protocol.S_2_C_HORSE_INFO, { ...rushes, achSorce: 0, forageNum: 9, horseInfos });
    return (await openView(ViewModule.STABLE_VIEW)).node;
  };
/**
 * The panel for feeding lies inside the stable's own node and is no view of its own, so it is
 * fetched as a child. Returning the panel keeps btnSure from being looked for in the stable around
 * it.
 */
async function openHay(): Promise<Node> {
  const stable = await openStable(0, 0)();
  tap(findDeep(stable, 'btnEat')!);
  await settle();
  return stable.find('stable_add_forage_panel')!;
}

/** The tournament, with rewards to be drawn. */
async function openTournament(): Promise<Node> {
  const { node } = await openView(ViewModule.TOURNAMENT_VIEW);
  // Nine fights won and an empty draw_index: the rewards have been earned and none has been drawn.
  // The same state serves for the rows on the main screen and, by way of openTournamentRewards,
  // for both tabs of rewards.
  const counts = {
    battle_num: 9,
    win_num: 9,
    draw_index: [],
    cur_integral: 900,
    max_integral: 900,
  };
  const week = { start_time: 0, end_time: 0, rank: 5, cur_credit: 0 };
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD, { ...counts, ...week });
  clock.run(0.5, 0.1);
  return node;
}
/**
 * Goes two steps into the tournament, first to the rewards and then to the tab 'daily' or
 * 'integral'. Both tabs have a button named 'get', so the tab decides which request follows. The
 * clock runs after the second tap, to let the list be built.
 */
const openTournamentRewards = (tab: string) => async () => {
  const node = await openTournament();
  tap(node.find('buttons/reward')!);
  const window = node.find('tournament_reward_ui/container')!;
  tap(window.find(`buttons/${tab}`)!);
  clock.run(0.5, 0.1);
  return window;
};

async function openPupils(): Promise<Node> {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // Works on the record that loadLeader returns, so the general has the nine rebirths before the
  // view lists him. The tap on the first entry then selects him, which btnSure needs.
  loadLeader(101, 201).reincarnation_times = 9;
  role.tavern.leaderAttr = 100;
  const { node } = await openView(ViewModule.TAVERN_GENERAL_VIEW);
  tap(findDeep(node, 'tavern_general_item')!);
  return node;
}

/**
 * Starts from soldiers 102 and 202, with 302 and 402 on offer from loadLeader. One opener thus
 * suits both rows: resetBtn asks for a new offer and replaceBtn accepts the present one.
 */
const openReset = async () =>
  (await openView(ViewModule.GENERAL_SOLDIER_RESET_VIEW, loadLeader(102, 202))).node;

async function openSkins(): Promise<Node> {
  const { node } = await openView(ViewModule.GENERAL_SKIN_LIST_VIEW, loadLeader(102, 202));
  // Two lists are told: the skins that the player has, with 901 in it, and those that are active,
  // which is empty. The difference between them is what activeBtn can act on. The clock runs
  // before the tap because the items are not there at once.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { skins: [901] });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, { skins: [] });
  clock.run(1, 0.02);
  tap(findDeep(node, 'general_skin_item')!);
  return node;
}

/**
 * 99 each of the materials 50 and 51 are stored before the view opens, so that the price can be
 * met from the beginning. The soldiers 104 and 204 are the same that openCommand gives its
 * general.
 */
async function openReinforcement(): Promise<Node> {
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    [50, 99],
    [51, 99],
  ]);
  const { node } = await openView(ViewModule.GENERAL_INTENSIFY_VIEW, loadLeader(104, 204));
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, { reinforced_soldiers: '' });
  return node;
}

async function openSoldierLimit(): Promise<Node> {
  // The new limit of 80 lies below both figures, the 90 soldiers he has and the 100 he may have,
  // so it is a real change. Typing 100 would ask for the limit that he has already.
  const soldiers = { general_id: ID, current_soldiers: 90, max_soldiers: 100 };
  const { node } = await openView(ViewModule.GENERAL_SOLDIRES_LOCK_VIEW, soldiers);
  node.getComponentInChildren(EditBox)!.text = '80';
  return node;
}

/** A general's own weapon, whose skills are off. */
const openWeapons = (general_id: number, ex_rank: number) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const generals = [Object.assign(new GeneralInfo(), { id: general_id })];
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON);
  // The rank tells a sleeping weapon from one in use: general 503 with rank 0 has actBtn, 502 with
  // rank 1 has upBtn, and both send C_2_S_EXCLUSIVE_WEAPON_UPGRADE. The drawings are told last, so
  // that the price can be paid in either case.
  const weapon = { general_id, ex_rank, ex_level: 0, skillId1: 0, skillId2: 0 };
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [weapon] });
  tellDrawings();
  return window;
};

async function openWeaponSkills(): Promise<Node> {
  const window = await openWeapons(502, 1)();
  // The full path leads to the panel of skills, where 'off' is looked for. The middle part of the
  // path is the number of the module type, as the pages are named by it.
  return window.find(
    `container/${MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON}/weaponNode/skillPanel`,
  )!;
}

/** Whole drawings of any weapon, and the pieces of one more. */
function tellDrawings(): void {
  // Six kinds, 99 of each, come in one message, and a second one closes the series and brings 999
  // stones. Callers open their tab first and call this afterwards.
  const objects = [1010, 2, 1021, 1022, 1023, 1024].map((type) => ({ type, num: 99 }));
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, { objects });
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, { stone: 999 });
}

/** The workshop of the drawings, at an entry of its list. */
const openWorkshop = (place: number) => async () => {
  // Entry 1 of the list is decomposed and entry 2 composed, so the place has to fit the button of
  // the row. The entries are built from the drawings, which is why these are told, and the clock
  // run on, before one of them is tapped.
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON);
  tellDrawings();
  clock.run(0.5, 0.1);
  tap(findDeep(window, `listItem${place}`)!);
  return window;
};

/** What the bag holds for the generals. */
async function openDressing(): Promise<Node> {
  // ep_fighter_id 0 says that nobody wears the sword, so it lies in the bag where it can be picked
  // for a general. It is added before the page opens. openExchange builds on this opener and adds
  // a second piece that is worn.
  const sword = { ep_db_id: 1, ep_id: 101, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(sword);
  const page = await openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT)();
  return findDeep(page, 'GeneralDressUI')!;
}

/** A tab of the etched house, with a stamp and an item that takes it. */
const openHouse =
  (type: MOUDLE_TYPE, level = 5) =>
  async () => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(250);
    Object.assign(role, { money: 9_999_999, orangeJade: 9999, gold: 9999 });
    // Unlike HALBERD this item uses 111 for both ids, so its key does not collide with that of the
    // smithy's halberd in the bag that the rows share.
    const halberd = { ep_db_id: 111, ep_id: 111, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
    role.equipment.addItem(halberd);
    const page = (await openTab(type)).find(`container/${type}`)!;
    // Nine stamps of one kind at the given level. The level changes what btnResolve does in the
    // bag: at the default 5 the row expects the stamp to be taken apart, at 20 to be lowered. The
    // single tick afterwards lets the page take up the answer.
    const etchedInfo = [{ type: REWARD_GOODS_TYPE.ATTACK, level, num: 9 }];
    server.answer(Protocol.S_2_C_ETCHED_HOUSE_MIX, { etchedInfo });
    clock.tick();
    return page;
  };

/**
 * Selects the first attribute of the item, for btnUnbrand works on a chosen one. The row for
 * btnBrand uses the same page without this tap.
 */
async function openBrandedItem(): Promise<Node> {
  const page = await openHouse(MOUDLE_TYPE.MOUDLE_ETCH_INLAY)();
  tap(page.find('nodeAttr0/spIcon')!);
  return page;
}

/** The caravan after so many journeys. */
const openCaravan = (dispatchNum: number) => async () => {
  // The number of journeys made today turns one button into two requests: after 0 the dispatch is
  // free to go, and after 5 btnDispatch asks to buy another.
  const page = await openHouse(MOUDLE_TYPE.MOUDLE_ETCH_CARAVAN)();
  const men = { caravanInfo: 1, refreshNum: 1, buyNum: 0 };
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, { ...men, dispatchNum });
  return page;
};

/** A workshop with a piece of equipment, and all that it takes. */
const openWorkbench =
  (type: MOUDLE_TYPE, ep_id: number, refined = {}) =>
  async () => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(250);
    Object.assign(role, { money: 9_999_999, orangeJade: 9999 });
    // Puts in the piece itself and the items 1402 and 1403, nine of each. The kind is also used as
    // the key, which is why ep_id can be handed to the view below to say which piece lies on the
    // bench.
    for (const id of [ep_id, 1402, 1403]) {
      const item = { ep_id: id, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1, left_num: 9 };
      role.equipment.addItem({ ep_db_id: id, ...item });
    }
    const { node } = await openView(ViewModule.COMMON_VIEW, type, '', ep_id);
    await settle();
    // The answer starts from defaults, names the piece and lets refined override the rest. Without
    // an argument no attribute is offered; with OFFER there is one to accept or to refuse.
    server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, {
      ...new Protocol_S2C_EquipmentEnchanting(),
      eqId: ep_id,
      ...refined,
    });
    return node;
  };
/** The room of single combat, with a dart and a slot chosen: of those worn, or of those to be composed. */
const openDuelRoom =
  (panel: 0 | 1, ...inSlots: number[]) =>
  async () => {
    // Three darts of the same kind, 8101, with the keys 81 to 83. A row names by key those that
    // lie in the slots already; the remaining ones are free to be put in.
    for (const ep_db_id of [81, 82, 83]) {
      const dart = { ep_db_id, ep_id: 8101, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
      role.equipment.addItem(dart);
    }
    // The list of the panel in question takes the keys and the other one is emptied, because the
    // role still holds what an earlier row put there. No key means an empty slot, for btnUse and
    // btnPutIn; 81 fills the first, for taking it out; 81 and 82 make up what btnCompose needs.
    role.gfItemId = panel === 0 ? inSlots : [];
    role.compItemId = panel === 1 ? inSlots : [];
    const type = MOUDLE_TYPE.MOUDLE_SOLO_WEAPON;
    const room = (await openTab(type)).find(`container/${type}`)!;
    tap(findDeep(room, `btn_${panel}`)!);
    tap(room.find(`midNode/node${panel}/node0`)!);
    return room;
  };
async function openFlagComposition(): Promise<Node> {
  role.cloth = 9999;
  return (await openView(ViewModule.EQUIP_FLAG_COMPOSE_VIEW)).node;
}
/**
 * Fixes the page and the piece 711 and leaves the offer to the row. It is called while the table
 * is being built, but openWorkbench puts its work into the function it returns, so nothing happens
 * before the test runs.
 */
const openRefining = (refined = {}) => openWorkbench(MOUDLE_TYPE.MODULE_EQUIP_REFINE, 711, refined);

/** A chapter with a task whose reward waits. */
async function openChapter(): Promise<Node> {
  // The chapter is unfinished while one of its tasks is done with its reward still to come, so
  // that get_reward_btn concerns the task. The answer arrives when the view is already open.
  const { node } = await openView(ViewModule.NEW_TASK_VIEW);
  const task_ary = [{ task_id: 101, progress: 1, reward_status: 1 }];
  const chapter = { chapter_id: 1, chapter_status: 0, finish_num: 1, task_ary };
  server.answer(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO, chapter);
  return node;
}

/** A task whose reward waits, among the main tasks and among the targets. */
async function openMainTask(): Promise<Node> {
  // The one task is complete, and its entry in the page has a button named simply 'btn'. The
  // detail panel is returned in place of the page, so that the search cannot end at another button
  // of that name.
  const page = await openTab(MOUDLE_TYPE.MOUDLE_MAIN_TASK);
  const task_info_ary = [{ task_id: 4, is_complete: 1, state: 2 }];
  server.answer(Protocol.S_2_C_LOAD_MAIN_TASK, { task_info_ary });
  return findDeep(page, 'task_detail_ui')!;
}
async function openTargets(): Promise<Node> {
  const { node } = await openView(ViewModule.TARGET_TASK_VIEW);
  const new_task_info_ary = [{ task_id: 5002, is_complete: 1 }];
  server.answer(Protocol.S_2_C_LOAD_NEW_TASK, { new_task_info_ary });
  return node;
}

/** Vitality with a task whose reward waits, and a prize left in the box. */
async function openVitality(): Promise<Node> {
  const page = await openTab(MOUDLE_TYPE.MODULE_VITALITY);
  // Two days of checking in stand against a 1 for what has been taken, which leaves a prize for
  // openSignBox. The one entry in VitalityItem gives 'get' and 'oneKey' something to collect.
  const info = { ...new Protocol_S2C_VitalityInfo(), checkinDays: 2, checkinRewardTaken: 1 };
  server.answer(Protocol.S_2_C_VITALITY_INFO, { ...info, VitalityItem: [{ id: 1, num: 1 }] });
  return page;
}
async function openSignBox(): Promise<Node> {
  const page = await openVitality();
  tap(findDeep(page, 'sign')!);
  return page;
}

/** The lord's seals; 1001 can rise, 1002 can be composed. */
async function openSeals(): Promise<Node> {
  // Level, gold and insigniaNum are prepared first, then the seals are told, and the tab opens
  // last. The three old seals 3, 4 and 5 have pos 0 and so are not worn, which btnOnkey needs.
  // Seal 1001 is owned at level 5, whereas 1002 is absent from the list.
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  Object.assign(role, { gold: 5000, insigniaNum: 5000 });
  server.answer(Protocol.S_2_C_MEDAL_INFO, {
    num: 5,
    cd_time: 0,
    medalInfo: [3, 4, 5].map((medalId) => ({ medalId, pos: 0, count: 0 })),
    new_medal_info: [{ medalId: 1001, level: 5, pos: 0 }],
  });
  return openTab(MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL);
}

async function openSealList(): Promise<Node> {
  await openSeals();
  return (await openView(ViewModule.GENERAL_SEAL_LIST_VIEW)).node;
}

/** A senior seal by its place in the list. */
const openSealWork = (place: number) => async () => {
  // The tab behind is opened for the state that it loads, and the node returned is that of the
  // second view. Place 0 in the list is 1001, which can be raised, and place 1 is 1002, which can
  // be composed; the order of the list decides here, not the id.
  await openSeals();
  const { node } = await openView(ViewModule.GENERAL_SEAL_INTENSIFY_VIEW);
  tap(node.find('node1/sv/view/content')!.children[place]);
  return node;
};

/**
 * Adds a piece worn by the first general in the role's list to what openDressing has left, so that
 * one of the two generals has something to give. The general's id is read from the role and not
 * written down, as the order of that list belongs to the role.
 */
async function openExchange(): Promise<Node> {
  await openDressing();
  const [{ id }] = role.general.allGenerals;
  const worn = { ep_db_id: 2, ep_id: 102, ep_fighter_id: id, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(worn);
  return (await openView(ViewModule.GENERAL_EXCHANGE_VIEW)).node;
}

/** A tab of the smithy, with an item in the rebuilding slot and what has been offered for it. */
const openSlot = (type: MOUDLE_TYPE, offer: object) => async () => {
  // The parameter named offer hides the function offer of this module within this body. What is
  // passed is spread into the answer about the slot, and it may be written at load time because it
  // holds no role data.
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  Object.assign(role, { gold: 5000, vipLevel: 9 });
  role.equipment.addItem({ ...HALBERD, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 });
  const { node } = await openView(ViewModule.COMMON_VIEW, type);
  clock.run(0.2);
  // epid names the halberd by its key 8, the one under which it was added above, so the slot holds
  // an item that is in the bag. Nine attribute stones of kind 1 follow, for the rows that inject
  // or compose them.
  const slot = { epid: HALBERD.ep_db_id, rebuild_type: RebuildType.GOLD_REBUILD };
  server.answer(Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO, { ...slot, ...offer });
  server.answer(Protocol.S_2_C_ATT_STONE_INFO, { count: 1, attStone: [{ ident: 1, count: 9 }] });
  // Returns the page of the tab in question, since the smithy's tabs share the window.
  return node.find(`container/${type}`)!;
};
/**
 * A ready opener for three rows: asking for another result, taking the present one and keeping the
 * old. It is built once while the module loads, and the state is made afresh whenever a row calls
 * it.
 */
const openRebuild = openSlot(MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD, {
  epcritrate: 1,
  epbeatbackrate: 1,
  epdecinjurerate: 1,
});
const openInjection = openSlot(MOUDLE_TYPE.MOUDLE_STONE_INJECT, {
  epcritrate: 1,
  epbeatbackrate: -100,
  epdecinjurerate: -100,
});
/**
 * Three layers deep: the injection tab, the synthesis behind btnAttSynthesis, and the box behind
 * btnHc, which is returned for its submit button. The clock runs between the two taps because the
 * second button has to be in place before it can be found.
 */
async function openComposition(): Promise<Node> {
  const page = await openInjection();
  tap(findDeep(page, 'btnAttSynthesis')!);
  clock.run(0.5);
  tap(findDeep(page, 'btnHc')!);
  return findDeep(page, 'hcBox')!;
}

/**
 * The item is taken back out of the role's list by its key, since the view needs the stored record
 * and not the message. The chosen step and btnRebuild then lead to btn_sure, the button of the
 * row. This way is paid with money, so that is what gets filled.
 */
async function openSilverRebuild(): Promise<Node> {
  Object.assign(role, { money: 1_000_000 });
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(200);
  role.equipment.addItem({ ...HALBERD, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 });
  const item = role.equipment.allEquipList.get(HALBERD.ep_db_id)!;
  const { node } = await openView(ViewModule.NORMAL_BUILD_VIEW, item);
  tap(findDeep(node, 'step_3')!);
  tap(findDeep(node, 'btnRebuild')!);
  return node;
}

async function openStoneChest(): Promise<Node> {
  const chest = { ep_db_id: 9, ep_id: 1461, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(chest);
  // The chest is passed by its key, so it has to be in the bag before the dialog is shown. As in
  // openChest, the content sits in the common dialog, and one of the stones must be chosen before
  // confirm has anything to send.
  DialogUtil.showDialogWithCb(ViewModule.STONE_BOX_VIEW, null, chest.ep_db_id);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
  tap(findDeep(node, 'stone_box_item_ui')!);
  return node;
}

async function openBinding(): Promise<Node> {
  const item = { equip_id: 1, lock_type: EQUIPMENT_LOCK_TYPE.NORMAL };
  return (await openView(ViewModule.GENERAL_LOCK_VIEW, item)).node;
}

/** The looks of 吕布, of which the player has one. */
async function openLooks(): Promise<Node> {
  // The player owns the general 561 and the look 611 for him, and both are told before the view
  // opens with the general's id. btnUse can then put on a look that he has.
  const general = Object.assign(new GeneralInfo(), { id: 561, quality_type: 6 });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [611] });
  return (await openView(ViewModule.GENERAL_COLLECTION_VIEW, general.id)).node;
}

/** A chest of generals or of their looks. */
const openGeneralChest = (ep_id: number) => async () => {
  // The kind of chest decides the request: 1491 gives C_2_S_USE_GENERAL_CHEST and 1497 gives
  // C_2_S_USE_GENERAL_SKIN_CHEST. showSpecialDialog uses the dialog of the warehouse, so the node
  // is fetched as WAREHOUSE_DIALOG_VIEW and not as the common one.
  const chest = { ep_db_id: 9, ep_id, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(chest);
  DialogUtil.showSpecialDialog(ViewModule.COLLECTED_GENERAL_VIEW, null, chest.ep_db_id);
  await settle();
  return UIManager.instance.getView(ViewModule.WAREHOUSE_DIALOG_VIEW)!.node;
};

/** The treasury with nothing but tokens of 貂蝉, or a gift. */
const openTreasury = (data: string) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(230);
  // The stock is a piece of text that the row supplies: '42:8,100' leads to the merge button and
  // '13:50' to the use button. It is sent before the tab opens, and the short run of the clock
  // lets the page build its entries.
  server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_RESOURCE_PAGE);
  clock.run(0.1);
  return window;
};

async function openTokenSale(): Promise<Node> {
  // The 7 after the colon is the same 7 that the view is opened with below, so the sale concerns
  // tokens that are in stock. The two have to be changed together.
  server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '42:7,100' });
  return (await openView(ViewModule.TOKEN_SELL_VIEW, 7)).node;
}

async function openTokenChest(): Promise<Node> {
  const chest = { ep_db_id: 9, ep_id: 1475, ep_fighter_id: 0, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(chest);
  // This dialog takes the stored item itself, whereas the chest of generals takes its key. It is
  // therefore read back from storeItemsList after it has been added.
  const item = role.equipment.storeItemsList.get(chest.ep_db_id)!;
  DialogUtil.showSpecialDialog(ViewModule.TOKEN_BOX_VIEW, null, item);
  await settle();
  return UIManager.instance.getView(ViewModule.WAREHOUSE_DIALOG_VIEW)!.node;
}

/** A way to an iron that merit buys. */
async function openItemWay(): Promise<Node> {
  role.merit = 1000;
  return (await openView(ViewModule.ITEM_WAY_VIEW, 1401, SWEEP_POP_TYPE.CAST_ITEM_TYPE)).node;
}

/** The older overview of a general with soldiers of that level. */
const openOverview = (level: number) => async () => {
  const { soldier } = StaticData.instance;
  // Picks the first kind of soldier of the wanted level that is no skin, so no id has to be known
  // here. The same ident then goes into all three fields. If no row fits, destructuring the
  // undefined result throws at once. Level 2 is used for changing the arm, level 4 for the
  // reinforcement.
  const { ident } = Object.values(soldier.json).find((row) => row.level === level && !row.isSkin)!;
  const soldiers = { soldier_id_1: ident, soldier_id_2: ident, battle_soldier_id: ident };
  const general = Object.assign(new GeneralInfo(), { id: ID, ...soldiers });
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  const { node } = await openView(ViewModule.GENERAL_VIEW);
  await settle();
  return node;
};
/**
 * The reinforcement opens within the overview, so it is the overview that is returned after the
 * tap and the settle.
 */
async function openOlderReinforcement(): Promise<Node> {
  const overview = await openOverview(4)();
  tap(findDeep(overview, 'intensify')!);
  await settle();
  return overview;
}

/** The bag, with nothing else in it. */
const openBag = (ep_id: number, ep_level: number) => async () => {
  Object.assign(role, { warehouseNum: 9, gold: 5000 });
  // Empties the bag the way the server does, by telling of each item that none is left. Rows share
  // one role, so earlier openers have left their things, and saleBtn or useBtn could otherwise
  // belong to one of those. The keys are copied into an array first, because the deletions change
  // the map while the loop runs.
  for (const ep_db_id of [...role.equipment.allEquipList.keys()]) {
    server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id, left_num: 0 });
  }
  role.equipment.addItem({ ep_db_id: 1, ep_id, ep_level, ep_fighter_id: 0, ep_expire_time: 0 });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
  await settle();
  return window;
};

/** The question how a chest of the bag is to be opened. */
const openBagChest = (id: number) => async () => {
  // Works on a bag with this one chest in it, so the first useBtn found is the right one. What is
  // returned is the dialog with the question, and the tested button is the confirm in it.
  tap(findDeep(await openBag(id, 1)(), 'useBtn')!);
  await settle();
  return UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!.node;
};

/** Equipment that a general wears, to rise by a level. */
async function openIntensify(): Promise<Node> {
  // ep_fighter_id is ID, so the record fetched by getEquipsByGeneralID is there. The tap on addBtn
  // raises the wanted level by one; without it the level asked for would be the present one and
  // equipBtn would have nothing to do.
  const item = { ep_db_id: 7, ep_id: 101, ep_fighter_id: ID, ep_expire_time: 0, ep_level: 1 };
  role.equipment.addItem(item);
  const worn = role.equipment.getEquipsByGeneralID(ID)!;
  const { node } = await openView(ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn);
  tap(findDeep(node, 'addBtn')!);
  return node;
}

async function openMerit(): Promise<Node> {
  const covert_json = { ident: 1401, cost: 0, name: '' };
  return (await openView(ViewModule.GENERAL_CONVERT_VIEW, { covert_json })).node;
}

/** A front of the eight troops is passed, and its reward waits. */
const openFronts = (view: ViewModule) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  // Sends the content of the activity without starting it through offer(). The reward belongs to
  // front 1, and the state below says that front 1 is passed and that the list of drawn rewards is
  // empty. All of it is told before the view opens, because the map and the reward window both
  // read it from there.
  const activityInfo = JSON.stringify({ 1: { easyRewards: [[REWARD_GOODS_TYPE.COIN, 1, 5]] } });
  const activityType = ACTIVITY_TYPE.EIGHT_TROOPS;
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { index: 0, activityType, activityInfo });
  const state = { level: 1, outFront: 1, inFront: 0, fronts: [1], buffs: [], rewards: [] };
  server.answer(Protocol.S_2_C_EIGHT_TROOS_ENTRY, state);
  await settle();
  return (await openView(view)).node;
};

/** How many attacks on an elite chapter, or cards for it, it shall be. */
const openElite = (button: string) => async () => {
  // Both buttons lead to the same window, ELITE_MAX_VIEW, and its ok_btn sends what the button
  // stood for: mop_out_btn an automatic attack, card_btn the purchase of cards. Nine attacks are
  // left and gold is at hand, so neither is refused.
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  role.gold = 999;
  const { node } = await openView(ViewModule.ELITE_VIEW);
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ident: 1, attack_left: 9, auto_attack: 1 });
  tap(node.find(button)!);
  await settle();
  return UIManager.instance.getView(ViewModule.ELITE_MAX_VIEW)!.node;
};

async function openAchievements(): Promise<Node> {
  // Set before the tab opens, as the page reads charInfo when it is built. The score of 20 with an
  // empty list of drawn rewards leaves one to be taken.
  role.charInfo!.counterpart_loc = [1];
  const window = await openTab(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT);
  const record = { cur_score: 20, reward_list: [], npc_list: [] };
  server.answer(Protocol.S_2_C_LOAD_ACHIEVEMENT, record);
  await settle();
  return window;
}

/** Somebody in a chapter who can still be fought so often today; nothing stands against an attack. */
const openEnemy =
  (counts: number, chapter = 1, npc_id = 82) =>
  async () => {
    // Replaces the check that stands before an attack by one that calls the given function at once
    // and reports success. The question mark covers callers that pass no function. Because of this
    // the rows test the lock of the button and not the conditions of a fight.
    vi.spyOn(AttackLogic.instance, 'attacklogic').mockImplementation((_step, _type, attack) => {
      attack?.();
      return true;
    });
    Object.assign(role, { gold: 5000, militaryOrder: 9 });
    const { file } = StaticData.instance.campaign.getById(chapter)!.map;
    // The enemy and his troop come from the real map of the chapter, read by the file name in the
    // static campaign data. An npc_id that is not on that map would fail at npc.troops. Calls such
    // as openEnemy(3, 201, 20103) thus need an npc of that very chapter.
    const map = (await StaticData.instance.readInstanceMap(`instance/${file}`))!;
    const npc = map.getObjectById(npc_id)!;
    const troop = map.getTroopById(npc.troops)!;
    // As const makes a tuple with fixed places out of the list, without which it could not be
    // spread into the typed parameters of openView.
    const params = [chapter, npc, troop, CampaignNpcStateEnum.PASS] as const;
    const { node } = await openView(ViewModule.PRE_FIGHT_VIEW, ...params);
    // counts is what the rows vary. With 5 the enemy can be attacked or swept, and with 0 only
    // force_attack_btn or, in chapter 201, reset_btn is left. The answer names the same chapter
    // and npc as the view, so that it applies to this enemy.
    const state = { counts, force_couts: 0, is_can_atk: 1, is_pass: 1, evaluate: 1 };
    server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, { instance_id: chapter, npc_id, ...state });
    return node;
  };
async function openBoard(): Promise<Node> {
  tap(findDeep(await openEnemy(5)(), 'formation_btn')!);
  await settle();
  return UIManager.instance.getView(ViewModule.PRE_FIGHT_FORMATION_VIEW)!.node;
}
async function openRepeats(): Promise<Node> {
  // Soldiers and orders are raised before the fight is opened, so that repeating it is affordable
  // by the time repeat_attack_btn is tapped. openBoard needs no such thing, as it plans a single
  // fight.
  Object.assign(role.charInfo!, { soldier_num: 99, military_order: 99 });
  tap(findDeep(await openEnemy(5)(), 'repeat_attack_btn')!);
  await settle();
  return UIManager.instance.getView(ViewModule.REPEAT_FIGHT_VIEW)!.node;
}

/** A mail with a reward lies open. */
async function openMail(): Promise<Node> {
  const { node } = await openView(ViewModule.ALL_MAIL_VIEW);
  // A mail travels as packed bytes and not as fields, so the record is encoded with the same codec
  // first. data_len gives the number of these bytes, and the buffer with them is handed over
  // beside the message. The closing message tells that the list is complete.
  const record = pack(MailRecord, { ...new MailRecord(), id: 1, reward: '1,0,5' });
  const rest = new DataBuffer(Uint8Array.from(record));
  server.answer(Protocol.S_2_C_MAIL_INFO, { data_len: record.length }, rest);
  server.answer(Protocol.S_2_C_MAIL_END, {});
  return node;
}

/** Somebody has come before the lord, and a levy is due. */
async function openLevy(): Promise<Node> {
  role.gold = 999;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_LEVY);
  const info = { ...new Protocol_S2C_LoadCollectionInfo(), perDayCollectionTotalNum: 9 };
  // Gold is 999 and the forced levy costs 2, so it can be paid; nine levies remain for the day.
  // eventId holds one visitor, whose first choice is select_a. The three rows of this opener each
  // need one of these parts.
  const figures = { ...info, forceCollectionNeedCoin: 2, eventId: [1] };
  server.answer(Protocol.S_2_C_LOAD_COLLECTION_INFO, figures);
  return window;
}
async function openStudies(): Promise<Node> {
  // The level of the buildings is mocked high, so that they do not hold the study back, and geste
  // pays for it. Technology 1 is known at level 1 and can hence rise by up_level.
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(200);
  role.geste = 9999;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY);
  server.answer(Protocol.S_2_C_TECHNOLOGY_LOAD, { techs: [{ id: 1, level: 1 }] });
  return window;
}

/** The study, with one book that can rise and one that can be opened; the player looks at one of them. */
const openBooks = (bookId: number) => async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    [88, 99],
    [89, 99],
    [93, 99],
  ]);
  // The choice is made before the tab opens, so that the page starts with this book. The answer
  // lists book 1 only and says with bookId 0 that none is in use: looking at 1 lets the player set
  // it, and looking at 2, which he does not have, lets him open it.
  role.militaryBook.chooseBookId = bookId;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MILITARY_BOOK);
  const books = [{ bookId: 1, rank: 1, level: 1, exp: 0 }];
  server.answer(Protocol.S_2_C_MILITARY_BOOK_INFO, { bookId: 0, books });
  return window;
};
/**
 * Runs openBooks for the state it loads and drops its node. The figures 1, 1, 1, 0 agree with the
 * record of book 1 that openBooks has told, and the two should be kept alike.
 */
async function openBookStudy(): Promise<Node> {
  await openBooks(1)();
  return (await openView(ViewModule.MILITARYBOOK_LEVELUP, 1, 1, 1, 0)).node;
}
async function openBookTrade(): Promise<Node> {
  await openBooks(1)();
  return (await openView(ViewModule.MILITARYBOOK_EXCHANGE, 1)).node;
}

/**
 * The opener for views that need no preparation and no answer. It returns a function, so that a
 * row can be written as open(view) and still not open anything while the table is built. openFrom,
 * openHeroesOfTask and others have a local of the same name, which hides this one there.
 */
const open = (view: ViewModule) => async () => (await openView(view)).node;

/**
 * Searches depth first, in the order of the children, and returns the first match: a child by its
 * own name before anything inside it, and the whole of an earlier child before a later one.
 * Inactive nodes are skipped together with what they contain, so a hidden button is not found. The
 * starting node itself is not compared. With no match the result is undefined, and the exclamation
 * marks of the callers then let the test fail.
 */
function findDeep(node: Node, name: string): Node | undefined {
  for (const child of node.children.filter(({ active }) => active)) {
    const found = child.name === name ? child : findDeep(child, name);
    if (found) {
      return found;
    }
  }
  return undefined;
}

/** Two taps so close together that no answer can come between them. */
function tapTwice(node: Node): void {
  tap(node);
  // Moves the game's clock by 0.06 between the taps. There is no await in this function, so no
  // pending promise can go on in between, and the button has to refuse the second tap by itself.
  clock.tick(0.06);
  tap(node);
}

/** Answers the question that a tap has brought up, if there is one. */
async function confirm(): Promise<void> {
  // The question loads asynchronously, so it is looked for after a settle. If there is none, the
  // button has sent directly and nothing more happens. If there is one, its confirm button is also
  // tapped twice, which puts a question under the same demand as the button before it.
  await settle();
  const question = UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW);
  if (question) {
    tapTwice(findDeep(question.node, 'confirm')!);
  }
}

/**
 * Counts the entries in the server's log whose first element is the given id; the rest of an
 * entry, its content, is not looked at. Requests with other ids do not affect the count.
 */
const sent = (id: number) => server.requests.filter(([request]) => request === id).length;

/** A screen of an exploration that has just begun. */
const openAncient =
  (view: ViewModule, happen = () => {}) =>
  async (): Promise<Node> => {
    // happen runs before the view opens and the state of the day is answered after it. The gold
    // merchant uses that slot, since his view needs the meeting to have taken place. City 1 is
    // marked as passed for the first time, which the claim row draws its reward from.
    const citys = [{ id: 1, layer: 6, first_pass: 1 }];
    const day = { used_times: 0, extra_times: 0, merchantNum: 0, citys };
    Object.assign(role, { gold: 1e6 });
    role.jade.orangeJade = 1e6;
    happen();
    const { node } = await openView(view);
    server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, day);
    return node;
  };
const meetGoldMerchant = () => server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});

/** The trades of the city, each with something to buy, to make and to sell. */
async function openItemShop(): Promise<Node> {
  // Money, gold and food are all filled, as the shop serves rows for buying and for refreshing.
  // The item on offer has is_buy 0, so it is not yet bought, and the tap selects it for the buy
  // button.
  Object.assign(role, { money: 1e9, gold: 1e6, food: 1e9 });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_ITEM_SHOP);
  server.answer(Protocol.S_2_C_SHOP_ITEM_INFO, { item_list: [{ id: 1, value: 1, is_buy: 0 }] });
  clock.tick();
  tap(findDeep(window, 'ShopItem')!);
  return window;
}

async function openWeavingHall(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MODULE_WORK_SHOP);
  // Five pieces are in stock and three turns of production remain, so the same state carries the
  // row that produces and the row that sells.
  const items = [{ item_type: 1, quality: 1, counts: 5, price: 9, current_exp: 0 }];
  server.answer(Protocol.S_2_C_LOAD_WORKSHOP, { produceNums: 3, items });
  return window;
}

async function openFurnace(): Promise<Node> {
  role.gold = 1e6;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_SMELTING);
  // Three turns are left for smelting, the price of 50 for more is covered by the gold above, and
  // item holds something to sell. Each of the three furnace rows relies on one of these.
  server.answer(Protocol.S_2_C_LOAD_SMELT_INFO, { times: 3, price: 50, level: 1, item: [2, 1] });
  return window;
}

const openStairs = async () => (await openView(ViewModule.TOWER_FIGHT_VIEW, 57, 0)).node;
const openTowerDefeat = async () =>
  (await openView(ViewModule.TOWER_FINISHED_FAIL_VIEW, false, null, 3)).node;
const openTowerRush = async () => {
  // The true answer holds for the first call only; later calls fall back to what the spy did
  // before. The tab asks when it is opened, so the order of calls matters if more checks are ever
  // added in front of it.
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValueOnce(true);
  const window = await openTab(MOUDLE_TYPE.MODULE_TOWER);
  // One free rush is left, and 56 is the highest floor reached. The tap on refresh_tower then
  // brings up the window that is returned, once it has settled.
  const info = { curMaxLayerNo: 56, leftfreeRushNum: 1, rankInfo: [] };
  server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, info);
  tap(findDeep(window, 'refresh_tower')!);
  await settle();
  return UIManager.instance.getView(ViewModule.TOWER_REFRESH_VIEW)!.node;
};

/** The altar of the weapons' souls, or one of its questions. */
const openSouls = (ask?: () => Promise<{ node: Node }>) => async (): Promise<Node> => {
  const exp = { dragon: 900, tiger: 0, basaltic: 0, suzaku: 0, roc: 0 };
  Object.assign(role, { money: 1e9, weaponSoul: 5000 });
  server.answer(Protocol.S_2_C_GENERAL_SOUL_INFO, { ...exp, astrology: 0 });
  // Without ask, the optional call gives undefined and the altar itself is opened. With ask, its
  // promise is used and openView for the altar is not called. ask is a function and not a promise,
  // so that its window opens after the souls have been told.
  return (await (ask?.() ?? openView(ViewModule.TOWER_WEAPON_SOUL_VIEW))).node;
};

async function openTowerHall(): Promise<Node> {
  role.weaponSoul = 5000;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_TOWER_GENERAL);
  const info = { soul: 5000, passLayerId: 50, latestRecGeneralId: 0 };
  server.answer(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO, info);
  return window;
}

/** Before an enemy whom only teams fight: among the teams of others, or in the player's own. */
const openTent = (isMember: boolean) => async () => {
  role.militaryOrder = 9;
  const map = (await StaticData.instance.readInstanceMap('instance/chapter_1'))!;
  const { node } = await openView(ViewModule.TROOP_TEAM_VIEW, 1, map.getObjectById(84)!, null);
  // Team 7 has two players and is listed for both cases. Among the teams of others it can be
  // joined; for a member, the next message tells that this same team 7 is his own.
  const team = Object.assign(new NpcMutiBattleTeamInfo(), { create_id: 7, players_count: 2 });
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary: [team] });
  if (isMember) {
    // The player's own name comes first in the team, so the children of grid_layout begin with him
    // and [1] is the other lord. That one is selected for kick_btn, since the leader would not
    // send himself away. The settle before the tap lets both entries be built.
    const player_info_ary = [role.accName, '张飞'].map((name) =>
      Object.assign(new NpcMutiBattlePlayerInfo(), { name }),
    );
    const own = { server_id: '', create_id: 7, player_info_ary };
    server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, own);
    await settle();
    tap(findDeep(node, 'grid_layout')!.children[1]);
  }
  return node;
};

/** The lobby of the raids; in a team the player, 1, leads it, or another lord. */
const openRaidLobby =
  (leader = 0, ready = 1) =>
  async (): Promise<Node> => {
    // Called for what it does and not for what it returns; the answer with the player's own server
    // comes further down. The new CrossBattle drops the team that an earlier row may have left,
    // without which the lobby could open inside a team.
    PeerList.get();
    Object.assign(role, { crossBattle: new CrossBattle() });
    role.accId = 1;
    const home = { serverName: '洛阳' };
    const team = (accid: number) =>
      Object.assign(new CrossBattleTeam(), { teamId: 7, accid, ...home });
    server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: '1', name: '', peer_name: '洛阳' });
    const { node } = await openView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
    const npcAttackNum = [{ npcId: 1, num: 2 }];
    const battleProgress = [{ battleId: 1, progress: 0, reset: 0, npcNum: 1, npcAttackNum }];
    server.answer(Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF, { assistNum: 0, battleProgress });
    const list = { battleID: 1, status: 0, teamIds: [7], teams: [team(2)] };
    server.answer(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, list);
    // Without a leader the player stands outside, with team 7 in the list to join. With 2 he is a
    // member, who can get ready or leave, and with 1 he leads. The parameter ready applies to all
    // five players: a leader with 1 goes on to the fight, and with 0 he asks the members to get
    // ready.
    if (leader) {
      const players = [1, 2, 3, 4, 5].map((accid) =>
        Object.assign(new CrossBattlePlayer(), { accid, index: accid, ready, ...home }),
      );
      const own = { err_code: 0, battleID: 1, team: team(leader), players };
      server.answer(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, own);
    }
    return node;
  };

/** Before the knight tower, where another lord leads a team, or the player himself. */
const openKnightTower = (isLeader: boolean) => async () => {
  const { knightTower } = role;
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  // Clears what an earlier row has left in the tower, in particular a team that the player led,
  // since the role is shared. It comes before the view opens, which then starts without a team.
  knightTower.clear();
  const { node } = await openView(ViewModule.KNIGHT_TOWER_VIEW);
  const choice = { ident: 1, chaos_level: 100, is_re_connect: 0, count: 0, num: 3 };
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, choice);
  tap(findDeep(node, 'teams')!);
  const team = Object.assign(new KnightTeamInfo(), { create_id: 7 });
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary: [team] });
  if (isLeader) {
    // The server's message about the members does not carry who leads, so the state is set by hand
    // before it is sent. The leader's row then finds dissolution_btn; the others use the list of
    // teams, in which team 7 can be joined.
    knightTower.teamState = KnightTowerTeamEnum.TEAM_LEADER;
    const members = { create_id: 7, player_data_ary: [] };
    server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, members);
  }
  return node;
};

/** In the middle of a fight before it. */
async function openKnightFight(): Promise<Node> {
  const { node } = await openView(ViewModule.KNIGHT_FIGHT_VIEW, true);
  // The entry carries the player's own name, which marks the knight as his. Only then is there
  // somebody to move when effect_0 is tapped.
  const knight = Object.assign(new KnightMoveInfo(), { name: role.accName });
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary: [knight] });
  return node;
}

/** How the server tells of a child that is so far in its life. */
const childAt = (stage: CHILD_SECTION, teacherId = 0): GeneralSchoolChild => {
  // A child has a name only after the first stage, so at ONE the text stays empty and openNaming
  // can give it one. The place is 1 for all children made here, and raise() looks them up by that
  // number.
  const name = stage > CHILD_SECTION.ONE ? '阿斗' : '';
  return Object.assign(new GeneralSchoolChild(), { name, pos: 1, sex: 1, stage, teacherId });
};
/** It is the player's only one. */
function raise(child: GeneralSchoolChild): ChildData {
  role.gold = 1e5;
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // The message lists this child alone, so what earlier rows raised is replaced. Returned is the
  // role's own record of it, which the views take as their argument, and not the message.
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs: [child] });
  return role.child.getChildByPos(1)!;
}
/**
 * The name is accepted by the server before the test begins, so the button in the table is the
 * confirm that follows it and creates the child. The true passed to the view belongs to this first
 * naming.
 */
async function openNaming(): Promise<Node> {
  const newborn = raise(childAt(CHILD_SECTION.ONE));
  const { node } = await openView(ViewModule.CHILD_CHANGE_NAME_VIEW, newborn, true);
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME, { pos: 1, name: '阿斗' });
  // The lock comes down on a chain.
  clock.run(1, 0.1);
  return node;
}
/**
 * The leader is loaded before the pupil, as he is the one to be chosen for a teacher. The choice
 * is made by an event that carries his record, and it is sent once the view is there to hear it.
 */
async function openTeachers(): Promise<Node> {
  loadLeader(101, 201);
  const pupil = raise(childAt(CHILD_SECTION.TWO, 1));
  const { node } = await openView(ViewModule.CHILD_TEACHER_VIEW, pupil);
  EventCenter.instance.emit(EventEnum.CHILD_TEACHER_SELECT_EVENT, role.general.getGeneralById(ID)!);
  return node;
}
const openSchool =
  (stage: CHILD_SECTION, type: CHILD_PANEL_TYPE.CHOOSE_HEAD | CHILD_PANEL_TYPE.CHILD_INFO) =>
  async () => {
    // One child object is used for both messages, so the list and the details agree. The event
    // then picks the panel: the choice of a head at stage TWO, or the child's info with its lock
    // at stage SIX. It has to follow the answer, since the panel shows what the answer brought.
    const child = childAt(stage);
    const data = raise(child);
    const { node } = await openView(ViewModule.CHILD_SCHOOL_VIEW, data);
    server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child });
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data });
    await settle();
    return node;
  };
const openWays = async () =>
  (await openView(ViewModule.CHILD_STEP_UP_VIEW, raise(childAt(CHILD_SECTION.NINE)))).node;
/** At a lesson that is free today and cannot fail. */
const openLesson = (stage: CHILD_SECTION.TWO | CHILD_SECTION.FOUR) => async (): Promise<Node> => {
  const pupil = raise(childAt(stage, 1));
  // Stage FOUR is about skills and has a view of its own; stage TWO trains attributes. There a
  // lesson must be selected before training, hence the tap on lesson0 further down, while the
  // skill view is used as it opens.
  const isSkill = stage === CHILD_SECTION.FOUR;
  const { node } = isSkill
    ? await openView(ViewModule.CHILD_REBUILD_SKILL_VIEW, pupil)
    : await openView(ViewModule.CHILD_REBUILD_ATTR_VIEW, pupil);
  const today = { refreshNum: 0, tainNum: 0, useGodBless: 1 };
  const projects = [1, 2, 3, 4];
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, { pos: 1, projects, ...today });
  if (!isSkill) tap(findDeep(node, 'lesson0')!);
  return node;
};
async function openLake(): Promise<Node> {
  const { node } = await openView(
    ViewModule.CHILD_AWAKE_PANEL,
    raise(childAt(CHILD_SECTION.SEVEN)),
  );
  // Three projects are on offer, with no skill chosen and no hit so far, and the counters of today
  // all stand at 0. Both asking for other projects and stopping are possible from this state.
  const offer = { count: 3, project: [1, 2, 3], skillId: 0, hitNum: 0, hitIndex: [] };
  const today = { awakeValue: 0, tainNum: 0, buyNum: 0, refreshNum: 0 };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, {
    pos: 1,
    hadSkill: [],
    ...offer,
    ...today,
  });
  return node;
}
/** It leaves school, or the lake, with the skill that it knows. */
const openEnd = (stage: CHILD_SECTION.FIVE | CHILD_SECTION.EIGHT) => async (): Promise<Node> => {
  const child = Object.assign(childAt(stage), { skillId: 131 });
  const { node } = await openView(ViewModule.CHILD_SCHOOL_VIEW, raise(child));
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, { child });
  await settle();
  // The item with the skill is there at the lake's end and has to be selected for btnOK. Where it
  // is not found, the tap is left out and the child simply leaves school by confirm, so both
  // stages can share the opener.
  const skill = findDeep(node, 'ChildAwakeSkillItem');
  if (skill) tap(skill);
  return node;
};

// The third column is a key of Protocol, so a misspelt request does not compile. Openers appear
// bare, or as calls of a factory that returns one; such calls run while the table is built, and
// the function they return runs in the test. The title of a test uses the button's name alone, so
// rows with the same button, like 'confirm', have the same title in a report. A new row needs an
// opener whose state really lets the button send.
test.each<[button: string, open: () => Promise<Node>, request: keyof typeof Protocol]>([
  ['punish', openPatrol, 'C_2_S_PATROL_OK'],
  ['refresh', openPatrol, 'C_2_S_PATROL_REFRESH'],
  ['level_up_btn', () => openBuilding(BuildEnum.SHOP), 'C_2_S_CITY_LVLUP'],
  ['func_btn_1', () => openBuilding(BuildEnum.FIELD), 'C_2_S_FRAM_HARVEST'],
  ['60', openCity, 'C_2_S_GET_WALLET_REWARD'],
  ['speed_btn', open(ViewModule.BUILD_TEAM_VIEW), 'C_2_S_DELETE_CD_TIME'],
  ['buy_btn', open(ViewModule.BUILD_TEAM_VIEW), 'C_2_S_BUY_BUILD_LIST'],
  ['half_btn', open(ViewModule.INCOME_FIND_VIEW), 'C_2_S_INCOME_FIND'],
  ['all_btn', open(ViewModule.INCOME_FIND_VIEW), 'C_2_S_INCOME_FIND'],
  ['btn_buy', open(ViewModule.BUY_ORDER_VIEW), 'C_2_S_BUY_MILITARY_ORDERS'],
  ['btnVipReward', openBar, 'C_2_S_DRAW_VIP_REWARD'],
  ['add_btn', openSkills, 'C_2_S_MASTER_ALLOC_SKILL'],
  ['resetBtn', openSkills, 'C_2_S_MASTER_RESET_SKILL'],
  ['enter', open(ViewModule.EIGHTTROOPS_ENTER_VIEW), 'C_2_S_EIGHT_TROOS_ENTRY'],
  ['reset', openFronts(ViewModule.EIGHTTROOPS_MAP_UI_VIEW), 'C_2_S_EIGHT_TROOS_RESET'],
  ['take_reward', openFronts(ViewModule.EIGHTTROOPS_REWARD_VIEW), 'C_2_S_EIGHT_TROOS_REWARD'],
  ['one_key', openFronts(ViewModule.EIGHTTROOPS_REWARD_VIEW), 'C_2_S_EIGHT_TROOS_REWARD_ONEKEY'],
  ['ok_btn', openElite('mop_out_btn'), 'C_2_S_ELITE_INSTANCE_AUTO_ATTACK'],
  ['ok_btn', openElite('card_btn'), 'C_2_S_ELITE_CARD_BUY'],
  ['get_btn', openAchievements, 'C_2_S_DRAW_ACHIEVE_REWARD'],
  ['attack_btn', openEnemy(5), 'C_2_S_REQUEST_BATTLE_PVE'],
  ['create_team_btn', openTent(false), 'C_2_S_MUTI_NPC_BATTLE_CREATE'],
  ['join_btn', openTent(false), 'C_2_S_MUTI_NPC_BATTLE_JION'],
  ['kick_btn', openTent(true), 'C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK'],
  ['fire_btn', openTent(true), 'C_2_S_MUTI_NPC_BATTLE_START'],
  ['force_attack_btn', openEnemy(0), 'C_2_S_REQUEST_BATTLE_PVE'],
  ['mop_up_btn', openEnemy(5), 'C_2_S_INSTANCE_SWEEP'],
  ['mop_up_btn', openEnemy(3, 201, 20103), 'C_2_S_REQUEST_BATTLE_HARD_PVE'],
  ['reset_btn', openEnemy(0, 201, 20103), 'C_2_S_LOOKUP_INSTANCE_NPC_RESET'],
  ['fight_btn', openBoard, 'C_2_S_REQUEST_BATTLE_PVE'],
  ['start_btn', openRepeats, 'C_2_S_REPEATED_BATTLE_PVE'],
  ['price', open(ViewModule.ROLE_BUY_AVATAR_VIEW), 'C_2_S_MASTER_IMG_BUY'],
  ['sureBtn', openRenaming, 'C_2_S_MODITY_ACCOUNT_NAME'],
  ['btnSure', openTicket, 'C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY'],
  ['confirm', openChest, 'C_2_S_CITY_SKIN_CHEST_USE'],
  ['btnUse', openLooks, 'C_2_S_GENERAL_EXTRA_SKIN_USE'],
  ['merge', openTreasury('42:8,100'), 'C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN'],
  ['use', openTreasury('13:50'), 'C_2_S_USE_CASH_GIFT'],
  ['confirm', openTokenSale, 'C_2_S_GENERAL_EXTRA_TOKEN_SELL'],
  ['confirm', openTokenChest, 'C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE'],
  ['go_btn', openItemWay, 'C_2_S_BUY_EQUIPMENT'],
  ['confirm', openGeneralChest(1491), 'C_2_S_USE_GENERAL_CHEST'],
  ['confirm', openGeneralChest(1497), 'C_2_S_USE_GENERAL_SKIN_CHEST'],
  ['actBtn', openWeapons(503, 0), 'C_2_S_EXCLUSIVE_WEAPON_UPGRADE'],
  ['upBtn', openWeapons(502, 1), 'C_2_S_EXCLUSIVE_WEAPON_UPGRADE'],
  ['off', openWeaponSkills, 'C_2_S_GENERAL_EXTRA_SET_WEAPON'],
  ['composeBtn', openWorkshop(2), 'C_2_S_EXCLUSIVE_WEAPON_COMPOSE'],
  ['decomposeBtn', openWorkshop(1), 'C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE'],
  ['change_arm', openOverview(2), 'C_2_S_TRANSFER_SOLDIER'],
  ['do_up', openOlderReinforcement, 'C_2_S_REINFORCED_SOLDIER'],
  ['serverTake', openSupremacy, 'C_2_S_SUPREMACY_DRAW_REWARD'],
  ['firstTake', openSupremacy, 'C_2_S_SUPREMACY_DRAW_REWARD'],
  ['btn_2', openDrafts, 'C_2_S_DRAFT_SOLDIER'],
  ['btn_3', openDrafts, 'C_2_S_DRAFT_FREE'],
  ['btn_collect', openLevy, 'C_2_S_COLLECTION'],
  ['btn_force_collect', openLevy, 'C_2_S_FORCE_COLLECTION'],
  ['select_a', openLevy, 'C_2_S_EVENT_SELECT'],
  ['up_level', openStudies, 'C_2_S_TECHNOLOGY_INTERSIFY'],
  ['set_btn', openBooks(1), 'C_2_S_MILITARY_BOOK_SET'],
  ['up_btn', openBooks(2), 'C_2_S_MILITARY_BOOK_RANK_UP'],
  ['Sure Button', openBookStudy, 'C_2_S_MILITARY_BOOK_LEVEL_UP'],
  ['confirm', openBookTrade, 'C_2_S_MILITARY_BOOK_EXCHANGE'],
  ['addBtn', openBonds, 'C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD'],
  ['confirm', openNaming, 'C_2_S_GENERAL_SCHOOL_CHILD_CREATE'],
  ['confirm', openTeachers, 'C_2_S_GENERAL_SCHOOL_CHILD_TEACHER'],
  [
    'confirm',
    openSchool(CHILD_SECTION.TWO, CHILD_PANEL_TYPE.CHOOSE_HEAD),
    'C_2_S_GENERAL_SCHOOL_CHILD_HEAD',
  ],
  [
    'lock',
    openSchool(CHILD_SECTION.SIX, CHILD_PANEL_TYPE.CHILD_INFO),
    'C_2_S_GENERAL_SCHOOL_CHILD_BIND',
  ],
  ['btnWakeStudy', openWays, 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
  ['btnPracticeStudy', openWays, 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH'],
  ['btnTrain', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN'],
  ['btnRefresh', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH'],
  ['btnReStudy', openLesson(CHILD_SECTION.TWO), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
  ['btn_1', openLesson(CHILD_SECTION.FOUR), 'C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4'],
  ['btn_2', openLesson(CHILD_SECTION.FOUR), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD'],
  ['confirm', openEnd(CHILD_SECTION.FIVE), 'C_2_S_GENERAL_SCHOOL_MAKE_GENERAL'],
  ['btnRefresh', openLake, 'C_2_S_GENERAL_SCHOOL_AWAKE_INFO'],
  ['btnStop', openLake, 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP'],
  ['btnOK', openEnd(CHILD_SECTION.EIGHT), 'C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE'],
  ['btnUp', openRecruits, 'C_2_S_RECRUIT_GENRAL'],
  ['btnDown', openGenerals(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT), 'C_2_S_DISMISSGENERAL'],
  ['btnFormation', openFormation, 'C_2_S_FORMATION_GENARAL_BATTLE'],
  ['btnSelect', openFormation, 'C_2_S_SET_DEFAULTFORMATION'],
  ['btnDrill', openDrill, 'C_2_S_OVER_TRAIN_GENERAL'],
  ['btnLvlUp', openDrill, 'C_2_S_SUDDEN_FLIGHT'],
  ['btnGold', openDrill, 'C_2_S_SUDDEN_FLIGHT'],
  ['btnAdd', openDrill, 'C_2_S_ADD_TRAIN_SOLT'],
  ['feastBtn', openFeast, 'C_2_S_REWARD_GENERAL'],
  ['insight_btn', openInsight, 'C_2_S_GENERAL_EPIPHANY'],
  ['insight_cost_btn_item', openInsight, 'C_2_S_GENERAL_EAT_FOOD'],
  ['up', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE'],
  ['confirm', openDemotion(new EquipmentData()), 'C_2_S_REBUILD_GENERAL_BY_ITEM'],
  ['confirm', openDemotion(null), 'C_2_S_REBUILD_GENERAL'],
  ['confirm', openInheritance, 'C_2_S_Inherit'],
  ['general_pos_ui', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD'],
  ['upgradeBtn', openSkill, 'C_2_S_GENERAL_SKILL_LEVEL_UP'],
  ['btnSure', openSoldierLimit, 'C_2_S_GENERAL_LIMIT_SOLDIER_NUM'],
  ['transferBtn', openTransfer, 'C_2_S_TRANSFER_SOLDIER'],
  ['confirm', openForces, 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL'],
  ['downBtn', openCommand(1), 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN'],
  ['upgradeBtn', openMansion(1), 'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION'],
  ['upgradeBtn', openMansion(3), 'C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY'],
  ['resetBtn', openMansion(1), 'C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET'],
  [
    'confirm',
    openFrom(openMansion(1, 1), 'speedBtn', ViewModule.COMMAND_LEVEL_SPEED_VIEW),
    'C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD',
  ],
  [
    'upgradeBtn',
    openFrom(openMansion(1), 'skill0', ViewModule.COMMAND_SKILL_UPGRADE_VIEW),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP',
  ],
  ['startBtn', openHeroesOfTask, 'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH'],
  [
    'recallBtn',
    openDispatches(DISPATCH_STATUS_TYPE.ING),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH',
  ],
  [
    'getBtn',
    openDispatches(DISPATCH_STATUS_TYPE.GET),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH',
  ],
  [
    'onekeyBtn',
    openDispatches(DISPATCH_STATUS_TYPE.GET),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD',
  ],
  [
    'refreshBtn',
    openDispatches(DISPATCH_STATUS_TYPE.WILL),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK',
  ],
  [
    'sp3',
    openDispatches(DISPATCH_STATUS_TYPE.WILL),
    'C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH',
  ],
  ['resetBtn', openReset, 'C_2_S_REBUILD_SOLDIER'],
  ['replaceBtn', openReset, 'C_2_S_REBUILD_SOLDIER_RES'],
  ['activeBtn', openSkins, 'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION'],
  ['intensifyBtn', openReinforcement, 'C_2_S_REINFORCED_SOLDIER'],
  ['spIcon', openDressing, 'C_2_S_EQUIP_ITEM'],
  ['btnExchange', openExchange, 'C_2_S_EXCHANGE_ITEM'],
  ['btnSure', openBinding, 'C_2_S_EQUIP_BIND'],
  ['castBtn', openWorkbench(MOUDLE_TYPE.MODULE_EQUIP_CAST, 109), 'C_2_S_ETCHED_HOUSE_CASTING'],
  ['btnRefin', openRefining(), 'C_2_S_EQUIPMENT_EXTRA_ENCHANTING'],
  ['btnReplace', openRefining(OFFER), 'C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE'],
  ['btnKeep', openRefining(OFFER), 'C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD'],
  ['btnSell', openWorkbench(MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG, 1101), 'C_2_S_BATTLE_FLAG_SELL'],
  ['btnUse', openDuelRoom(0), 'C_2_S_EQUIP_GF_ITEM'],
  ['btnUnEquip', openDuelRoom(0, 81), 'C_2_S_UNEQUIP_GF_ITEM'],
  ['btnPutIn', openDuelRoom(1), 'C_2_S_COMPOSITE_PUTIN_ITEM'],
  ['btnTakeOut', openDuelRoom(1, 81), 'C_2_S_COMPOSITE_TAKEOUT_ITEM'],
  ['btnCompose', openDuelRoom(1, 81, 82), 'C_2_S_COMPOSITE_ITEM'],
  ['btnOneKey', openDuelRoom(0), 'C_2_S_ONE_KEY_COMPOSITE_ITEM'],
  ['btnSell', openDuelRoom(0), 'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ['compose_btn', openFlagComposition, 'C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE'],
  ['sp0', openRefining({ attrtype: 1, attrtype2: 1 }), 'C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK'],
  ['btn_rebuild', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_REBUILD'],
  ['btn_change', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_UPDATE'],
  ['btn_keep', openRebuild, 'C_2_S_REBUILD_EQUIPMENT_RESET'],
  ['btn_sure', openSilverRebuild, 'C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD'],
  ['btnRebuildAtt', openInjection, 'C_2_S_REBUILD_EQUIPMENT_ATT_STONE'],
  ['btnRebuildAttGet', openInjection, 'C_2_S_REBUILD_EQUIPMENT_UPDATE'],
  ['submit', openComposition, 'C_2_S_ATT_STONE_MIX'],
  ['confirm', openStoneChest, 'C_2_S_USE_SELECT_CHEST'],
  ['btnBrand', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_INLAY), 'C_2_S_ETCHED_HOUSE_BRAND'],
  ['btnUnbrand', openBrandedItem, 'C_2_S_ETCHED_HOUSE_UNBRAND'],
  ['btnUpgrade', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_UPGRADE), 'C_2_S_ETCHED_HOUSE_STAMP_UPGRADE'],
  ['btnResolve', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG), 'C_2_S_ETCHED_HOUSE_DECOMPOSE'],
  ['btnResolve', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG, 20), 'C_2_S_ETCHED_HOUSE_STAMP_DEGRADE'],
  ['btnStamp', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG), 'C_2_S_ETCHED_HOUSE_AUTO_UPGRADE'],
  ['btnRefresh', openCaravan(0), 'C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH'],
  ['btnDispatch', openCaravan(0), 'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH'],
  ['btnDispatch', openCaravan(5), 'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY'],
  ['btnOnkey', openSeals, 'C_2_S_MEDAL_HANDLE'],
  ['equipBtn', openSealList, 'C_2_S_MEDAL_HANDLE'],
  ['btnIntensify', openSealWork(0), 'C_2_S_MEDAL_INTENSIFY'],
  ['btnCompose', openSealWork(1), 'C_2_S_MEDAL_COMBINE'],
  ['saleBtn', openBag(101, 1), 'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ['oneKeyDownLevel', openBag(101, 2), 'C_2_S_EQUIPMENT_ACTION'],
  ['buy', openBag(101, 1), 'C_2_S_ACCELERATE_WAREHOUSE_CELL'],
  ['confirm', openBagChest(1221), 'C_2_S_USE_CHEST'],
  ['confirm', openBagChest(1201), 'C_2_S_USE_CHEST'],
  ['equipBtn', openIntensify, 'C_2_S_EQUIPMENT_ACTION'],
  ['btnSure', openMerit, 'C_2_S_BUY_EQUIPMENT'],
  ['btn_3', openLordCity, 'C_2_S_REQUEST_BATLE_PVP'],
  ['btn_1', openPoint(''), 'C_2_S_RES_OCCUPANCY_INFO'],
  ['btn_5', openPoint('邻人'), 'C_2_S_PLUNDER_RES'],
  ['btn_3', openPoint('本人'), 'C_2_S_DOUBLE_RES_PRODUCT'],
  ['btn_4', openPoint('本人'), 'C_2_S_PATROL_RES'],
  ['add_time', openPoint('本人'), 'C_2_S_PLUNDER_RES_TIME_ADD'],
  ['btn_2', openWorld(ViewModule.WORLD_AREA_CITY, 32, 0), 'C_2_S_AREA_MOVECITY'],
  ['btn_4', openWorld(ViewModule.WORLD_AREA_CITY, 32, 0), 'C_2_S_REQUEST_MUTI_BATTLE_PVP'],
  ['btn_1', openWorld(ViewModule.WORLD_AREA_RES, 63, 7), 'C_2_S_GAIN_WORLD_RES_BENEFIT'],
  ['btn_2', openWorld(ViewModule.WORLD_AREA_RES, 63, 7), 'C_2_S_GIVEUP_WORLD_RES'],
  ['btn_3', openWorld(ViewModule.WORLD_AREA_RES, 63, 0), 'C_2_S_REQUEST_MUTI_BATTLE_PVP'],
  ['btn_develop', openDevelopment, 'C_2_S_WORLD_INVEST'],
  ['btn_get_reward', openMail, 'C_2_S_MAIL_REWARD'],
  ['btn_one_key_get', openMail, 'C_2_S_MAIL_DRAW_ALL_REWARD'],
  ['get_reward_btn', openChapter, 'C_2_S_CHAPTER_TASK_DRAW_REWARD'],
  ['btn', openMainTask, 'C_2_S_DRAW_MAIN_TASK_REWARD'],
  ['target_task_item_0', openTargets, 'C_2_S_DRAW_NEW_TASK_REWARD'],
  ['get', openVitality, 'C_2_S_VITALITY_TASK_REWARD'],
  ['oneKey', openVitality, 'C_2_S_VITALITY_TASK_REWARD'],
  ['prize_btn', openSignBox, 'C_2_S_VITALITY_TAKE_CHECKIN_REWARD'],
  ['btnBuyGift', open(ViewModule.PAY_VIEW), 'C_2_S_BUY_VIP_REWAES_GIFT'],
  ['reward_btn', openFirstPayment, 'C_2_S_ONLINE_REWARD_FIRST_PAY'],
  ['btn', openActivity(ACTIVITY_TYPE.MAIN_CITY_LEVEL), 'C_2_S_ACTIVITY_LV_TARGET_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.LOGIN_REWARD), 'C_2_S_ACTIVITY_LOGIN_DAY_REWARD'],
  ['btnOpen', openMatrix, 'C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW'],
  ['btnGet', openPackets, 'C_2_S_RED_PACKETS_GRAB'],
  ['exchange_btn', openServerEvent, 'C_2_S_DRAW_ACTIVITY_REWARD'],
  ['btn_signin', openSignIn, 'C_2_S_ACTIVITY_SIGN_IN'],
  ['btn_signin_before', openSignIn, 'C_2_S_ACTIVITY_SIGN_IN'],
  ['btnDraw', openLoginReward, 'C_2_S_ACTIVITY_DAILY_REWARD_DRAW'],
  ['btnGet', openOnlineReward, 'C_2_S_ONLINE_REWARD'],
  ['btnGet', openFirstDays, 'C_2_S_ONLINE_REWARD'],
  ['btnGet', openStars, 'C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD'],
  ['get', openWeek, 'C_2_S_DRAW_SEVEN_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.PRESTIGE), 'C_2_S_ACTIVITY_PRESTIGE_TARGET_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.TOWER_RANK), 'C_2_S_ACTIVITY_TOWER_RANK_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.EPIPHANY), 'C_2_S_GET_EPIPHANY_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.CONSUME_NEW, tellSpending), 'C_2_S_GET_CONSUME_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.ACCUMULATE, tellPayments), 'C_2_S_PAY_ACTIVITY_DRAW_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.SINGLE_PAY, tellPayment), 'C_2_S_ACTIVITY_PAY_REWARD_RECEIVE'],
  ['draw', openActivity(ACTIVITY_TYPE.FESTIVAL, tellFestival), 'C_2_S_DRAW_FESTIVAL_GIFT'],
  [
    'confirm_dinner',
    openActivity(ACTIVITY_TYPE.TIMING_SALARY, tellEvening),
    'C_2_S_TIMEING_SALARY',
  ],
  [
    'btn',
    openActivity(ACTIVITY_TYPE.SEA_EXCHANGE, undefined, { reward: { 1: [5] }, count: 1 }),
    'C_2_S_SEA_FEST_EXCHANGE_GIFT',
  ],
  [
    'killBtn',
    openEvent(ACTIVITY_TYPE.SUPPRESS, {
      reward: [
        [1, 5],
        [1, 6],
      ],
    }),
    'C_2_S_ACTIVITY_DRAW_REWARD',
  ],
  ['get', openEvent(ACTIVITY_TYPE.DAILYRECHARGE, {}, tellRecharge), 'C_2_S_GET_RECHARGE_REWARD'],
  [
    'buy',
    openEvent(ACTIVITY_TYPE.INVEST_MONEY, [{ price: 1, rewards: [] }]),
    'C_2_S_BUY_INVESTMENT',
  ],
  [
    'btn',
    openEvent(ACTIVITY_TYPE.REBATE_SHOP, [{ price: 1 }], () =>
      server.answer(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, { gift: [] }),
    ),
    'C_2_S_DISCOUNT_SHOP_GIFT_BUY',
  ],
  [
    'btn',
    openEvent(
      ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
      { ...succession, rewards: { 0: ['1x0x5'] } },
      tellSuccession,
    ),
    'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW',
  ],
  [
    'get_super',
    openEvent(
      ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
      { ...succession, rewards: {} },
      tellSuccession,
    ),
    'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP',
  ],
  ['one', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_APPOINT_ITEM'],
  ['wish', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_EXCLUSIVE_WEAPON_APPOINT'],
  ['mainBg', openTavern, 'C_2_S_TAVERN_TALK_WITH_NPC'],
  ['btnCity', openTavern, 'C_2_S_TAVERN_LOOK_FOR_OTHER_CITY'],
  ['btnDrink', openTavern, 'C_2_S_TAVERN_INVITE_FOR_DRINK'],
  ['btnInviteGod', openTavern, 'C_2_S_TAVERN_REQUEST_IMMORTAL'],
  ['btnSure', openPupils, 'C_2_S_TAVERN_ATTRI_ADD'],
  ['sign_up', openCompetition(CompetitionStatus.First, -60), 'C_2_S_COMPETITION_SIGNUP'],
  ['auto', openCompetition(CompetitionStatus.First, -60), 'C_2_S_COMPETITION_AUTOSIGNUP'],
  ['rob', openCompetition(CompetitionStatus.Top64, 10), 'C_2_S_COMPETITION_ROB_ATTACK_SIDE'],
  ['cheer_disc', openCompetition(CompetitionStatus.Top16, 10), 'C_2_S_COMPETITION_CHEER'],
  ['save', openCompetitionTools, 'C_2_S_COMPETITION_SAVE'],
  ['exchange', openCompetitionExchange, 'C_2_S_COMPETITION_POINTS_EXCHANGE'],
  ['like', openHeroes, 'C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT'],
  ['god_like', openHeroes, 'C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT'],
  ['fight', openHeroes, 'C_2_S_COMPETITION_CHALLENGE_16FIGHT'],
  ['btnChallenge', openArena(0, 0), 'C_2_S_ATHLETICS_CHALLENGE_PLAYER'],
  ['refresh', openArena(0, 0), 'C_2_S_ATHLETICS_CHANGE_PLAYER'],
  ['btn_save', openArena(0, 0), 'C_2_S_ATHLETICS_SAVE'],
  ['btnReward', openArena(0, 0), 'C_2_S_ATHLETICS_DRAW_REWARD'],
  ['btnBuyChallengeTimes', openArena(5, 0), 'C_2_S_ATHLETICS_BUY_TIMES'],
  ['count_down', openArena(1, 90), 'C_2_S_ATHLETICS_COOL_DOWN'],
  ['first', openTournament, 'C_2_S_TOURNAMENT_SAVE_FORMATION'],
  ['start', openTournament, 'C_2_S_TOURNAMENT_ENTER_MATCH'],
  ['get', openTournamentRewards('daily'), 'C_2_S_TOURNAMENT_DRAW_REWARD'],
  ['get', openTournamentRewards('integral'), 'C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD'],
  [
    'exchange',
    openExchangeShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL),
    'C_2_S_ATHLETICS_EXCHANGE_ITEM',
  ],
  ['exchange', openExchangeShop(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT), 'C_2_S_BUY_EQUIPMENT'],
  [
    'sign_in',
    openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_64),
    'C_2_S_DARE_CHALLENGER',
  ],
  [
    'sign_in',
    openCup(ViewModule.CHALLENGE_NATION_VIEW, CHALLENGE_NATION, Stage.TOP_64),
    'C_2_S_JOIN_CHALLENGE_CUP',
  ],
  ['chip', openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_8), 'C_2_S_CHIP_MONEY'],
  ['buy', openItemShop, 'C_2_S_SHOP_ITEM_BUY'],
  ['refresh', openItemShop, 'C_2_S_SHOP_ITEM_REFRESH'],
  ['production', openWeavingHall, 'C_2_S_PRODUCT'],
  ['sale', openWeavingHall, 'C_2_S_SALE'],
  ['smelting', openFurnace, 'C_2_S_DO_SMELT'],
  ['add', openFurnace, 'C_2_S_SMELT_BUY_TIMES'],
  ['sale', openFurnace, 'C_2_S_SELL_SMELT'],
  ['btn_speed_up', openChannel, 'C_2_S_SEA_TRADE_ACCELERATE'],
  ['btn_pirate', openChannel, 'C_2_S_SEA_TRADE_ROB'],
  ['unlock', openStable(0, 0, 0), 'C_2_S_HORSE_UNLOCK'],
  ['trainBtn', openStable(0, 0), 'C_2_S_HORSE_TRAIN'],
  ['trainStopBtn', openStable(0, 1), 'C_2_S_HORSE_TRAIN'],
  ['interactBtn', openStable(0, 1), 'C_2_S_HORSE_TRAIN_RUSH'],
  ['upStepBtn', openStable(6000, 0), 'C_2_S_HORSE_LEVEL_UP'],
  ['interactBuffBtn', openStable(999_999, 0, 5), 'C_2_S_HORSE_INSPIRE'],
  ['posAddBtn', openStable(0, 0), 'C_2_S_HORSE_BUY_TRAIN_NUM'],
  ['btnSure', openHay, 'C_2_S_HORSE_FEED_FORAGE'],
  [
    'btn_inject',
    openSouls(() => openView(ViewModule.TOWER_INJECT_SOUL_VIEW)),
    'C_2_S_GENERAL_SOUL_LEVELUP',
  ],
  [
    'button',
    openSouls(() => openView(ViewModule.TOWER_RESET_SOUL_VIEW, [[1, 2]])),
    'C_2_S_GENERAL_SOUL_RESET',
  ],
  ['unlockNode', openSouls(), 'C_2_S_GENERAL_SOUL_LOCK'],
  ['create', openRaidLobby(), 'C_2_S_CROSSBATTLE_CREATETEAM_REQ'],
  ['join', openRaidLobby(), 'C_2_S_CROSSBATTLE_JOINTEAM_REQ'],
  ['buy_times', openRaidLobby(), 'C_2_S_CROSSBATTLE_BUY_REQ'],
  ['ready', openRaidLobby(2, 0), 'C_2_S_CROSSBATTLE_READY_REQ'],
  ['leave', openRaidLobby(2), 'C_2_S_CROSSBATTLE_LEAVETEAM_REQ'],
  ['fight', openRaidLobby(1), 'C_2_S_CROSSBATTLE_FIGHTUI_REQ'],
  ['fight', openRaidLobby(1, 0), 'C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ'],
  ['create_btn', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_CREATE'],
  ['join', openKnightTower(false), 'C_2_S_KNIGHT_TOWER_TEAM_JOIN'],
  ['dissolution_btn', openKnightTower(true), 'C_2_S_KNIGHT_TOWER_TEAM_LEAVE'],
  ['effect_0', openKnightFight, 'C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE'],
  ['btn_choose', openTowerHall, 'C_2_S_RECRUIT_TOWER_GENERAL'],
  ['gold_praise', openStairs, 'C_2_S_TOWER_INSPIRE'],
  ['goon', openTowerDefeat, 'C_2_S_CONTINUE_RUSH_TOWER'],
  ['btn_get10', openTowerRush, 'C_2_S_AUTORUSH_TOWER_EXCHANGE'],
  ['explore', openAncient(ViewModule.ANCIENT_CITY), 'C_2_S_ANCIENT_CITY_ENTER_SCENE'],
  ['claim', openAncient(ViewModule.ANCIENT_CITY), 'C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD'],
  ['go', openAncient(ViewModule.ANCIENT_CITY_EXPLORE), 'C_2_S_ANCIENT_CITY_MOVE'],
  ['escape', openAncient(ViewModule.ANCIENT_CITY_EXPLORE), 'C_2_S_ANCIENT_CITY_ESCAPE'],
  ['btn_3', openAncient(ViewModule.ANCIENT_CITY_MEET_NPC), 'C_2_S_ANCIENT_CITY_ATTACK'],
  ['isp_btn', openAncient(ViewModule.ANCIENT_CITY_MEET_NPC), 'C_2_S_ANCIENT_CITY_INSPIRE'],
  ['fight', openAncient(ViewModule.ANCIENT_CITY_MEET_PLAYER), 'C_2_S_ANCIENT_CITY_CHALLENGE'],
  ['buy', openAncient(ViewModule.ANCIENT_CITY_MERCHANT), 'C_2_S_ANCIENT_CITY_EXCHANGE'],
  ['take', openAncient(ViewModule.ANCIENT_CITY_FINAL_REWARD), 'C_2_S_ANCIENT_CITY_GET_REWARD'],
  [
    'large_pouch',
    openAncient(ViewModule.ANCIENT_CITY_FINAL_REWARD),
    'C_2_S_ANCIENT_CITY_CHANGE_REWARD',
  ],
  ['start_sweep', openAncient(ViewModule.ANCIENT_CITY_SWEEP), 'C_2_S_ANCIENT_CITY_SWEEP'],
  [
    'exchange_all',
    openAncient(ViewModule.ANCIENT_CITY_GOLD_MERCHANT, meetGoldMerchant),
    'C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL',
  ],
  [
    'repair',
    openAncient(ViewModule.ANCIENT_CITY_SECRET_ROOM),
    'C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM',
  ],
  [
    'get_reward',
    openCup(ViewModule.CHALLENGE_VIEW, CHALLENGE_CUP, Stage.TOP_4),
    'C_2_S_GET_CHALLENGECUP_REWARD',
  ],
  ['fight', openRaid(5), 'C_2_S_CROSSBATTLE_STARTFIGHT_REQ'],
  ['inspire', openRaid(5), 'C_2_S_CROSSBATTLE_INSPIRE_REQ'],
  ['quick_on', openRaid(4), 'C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ'],
])('two quick taps on "%s" ask once', async (name, openScreen, request) => {
  const root = await openScreen();
  await settle();
  // Opening a screen sends requests of its own, which must not count. The settle before this line
  // waits for late ones. Setting the length to 0 empties the very array that the server writes to,
  // whereas the test could not count on a newly assigned one being used.
  server.requests.length = 0;
  tapTwice(findDeep(root, name)!);
  await confirm();
  // Exactly one: two would mean that the second tap got through, and none that the button did
  // nothing in this state. So the row also proves that its opener prepares the screen correctly.
  expect(sent(Protocol[request])).toBe(1);
});

// The second tap comes after the question has been answered, but no answer of the server is given
// in between, so the request is still under way. The button that asked must stay locked for that
// time, and not just the confirm button of the question.
test('behind a question the button that asked it is locked', async () => {
  const buy = findDeep(await open(ViewModule.BUILD_TEAM_VIEW)(), 'buy_btn')!;
  tap(buy);
  await confirm();
  // Comes after confirm() has already tapped the question twice. If the lock had not reached back
  // to this button, the tap would bring up a new question, and the settle gives it time to appear
  // before the check that there is none.
  tap(buy);
  await settle();
  expect(UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW)).toBeNull();
});
