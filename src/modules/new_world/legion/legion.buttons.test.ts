/*
 * Checks that buttons on the legion's screens send the expected requests to the server. Each case
 * names a button, a function that opens the screen holding it, and the request that a tap should
 * send. The opening functions first put the player into the new world with a suitable post through
 * enter, then feed in the server answers that the screen needs before its button can be used.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { PeerList } from '@/cache/connection/PeerList';
import { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NEW_WORLD_LEGION_POS as Post } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarLegionApplicant,
  NationalWarLegionMember,
  Protocol_S2C_NewWorldLegionDetailInfo,
} from '@/network/protocol/ProtocolNewWorld';

const ID = 7;

/** Enters the new world with a post in a legion, or without a legion. */
function enter(post: Post | null): void {
  // The detail answer decides the membership: id 0 stands for a player without a legion, and ID
  // for a member. The post is set separately on the role and falls back to COMMON when there is no
  // legion.
  role.mainCity.buildMap.get(BuildEnum.MAIN_CITY)!.cur_level = 220;
  role.countryId = COUNTRY_TYPE.SHU;
  const detail = { ...new Protocol_S2C_NewWorldLegionDetailInfo(), level: 3, flag: 1 };
  const id = post === null ? 0 : ID;
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, { ...detail, id });
  role.newWorld.legionPosition = post ?? Post.COMMON;
}

/**
 * Returns a function instead of opening the page at once, so that the table below can hold it and
 * the role is prepared only when the case runs.
 */
const openPage = (tab: MOUDLE_TYPE, post: Post | null) => () => {
  enter(post);
  return openTab(tab);
};
const openInfo = openPage(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO, Post.LEADER);

/** Opens a screen by a button of the legion's page. */
const openBy = (button: string, view: ViewModule) => async () => {
  // The first tap only leads to the second screen; the button under test is then looked for in the
  // view returned here.
  tap(findDeep(await openInfo(), button)!);
  return opened(view);
};

async function openFounding(): Promise<Node> {
  enter(null);
  role.gold = 1000;
  const { node } = await openView(ViewModule.NEW_WORLD_CREATE_CROPS_VIEW);
  // The form gets a name here, because the case itself only taps the button for founding.
  findDeep(node, 'eb_name')!.getComponent(EditBox)!.type('燕赵豪杰');
  return node;
}

async function openJoining(): Promise<Node> {
  enter(null);
  // Passed as the argument of the view, just as LegionRankView does with a tapped row. The legion
  // shares the player's country.
  const legion = Object.assign(new LegionRankInfo(), { legionId: 11, countryId: role.countryId });
  return (await openView(ViewModule.NEW_WORLD_LEGION_JOIN, legion)).node;
}

/** Opens the member list with another member selected. */
const openMembers =
  (post: Post, ...others: string[]) =>
  async () => {
    const page = await openPage(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_MEMBER, post)();
    const { serverId: server_id } = PeerList.get();
    const member = new NationalWarLegionMember();
    // The player's own row carries the real account and server ids and member_id 1. The others
    // start at 2, so a single name gives member_id 2, and they use -1 as their account.
    const own = { ...member, acc_id: role.accId, server_id, member_id: 1, position: post };
    const rows = others.map((name, index) => ({
      ...member,
      name,
      acc_id: -1,
      member_id: index + 2,
    }));
    // The other members come before the player's own row, so the first item found in the list
    // below is another member.
    server.answer(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, { member_ary: [...rows, own] });
    server.answer(Protocol.S_2_C_NEWWORLDLEGION_MEMBERS_END, { supp_leader: 0, transfer_time: 0 });
    // The rows must exist before one of them can be tapped. Without other names nothing is
    // selected, which is enough for the cases that leave or dissolve the legion.
    await settle();
    if (others.length > 0) {
      tap(findDeep(findDeep(page, 'scroll')!, 'legion_member_item')!);
    }
    return page;
  };

async function openTechnology(): Promise<Node> {
  const page = await openPage(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH, Post.COMMON)();
  const tech_info_ary = [{ tech_id: 35, exp: 0, level: 3 }];
  // With exp 0 the whole price of the next level is still missing, and LegionTechItem enables its
  // button only if the contribution covers it; hence the large amount.
  server.answer(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO, { contribution: 1e6, tech_info_ary });
  return page;
}

async function openApplicants(): Promise<Node> {
  const page = await openPage(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_APPLY, Post.LEADER)();
  const applicant_ary = [new NationalWarLegionApplicant()];
  // The list is sent as a beginning with one default applicant followed by an end message, giving
  // the approval buttons somebody to act on.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN, { applicant_ary });
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_END, {});
  return page;
}

// Some names occur twice on purpose. exit_btn quits the legion for a common member but dissolves
// it for the leader, and btn_recruit first opens the advert from the legion's page and then sends
// it from the form. The second argument gives the reasons for three requests that have no case in
// the table.
testButtons(
  [
    [
      'auto_join_btn',
      openPage(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK, null),
      'C_2_S_NEWWORLD_AUTO_JOIN_LEGION',
    ],
    ['join_btn', openJoining, 'C_2_S_NEWWORLD_APPLY_JOIN_LEGION'],
    ['btn_create', openFounding, 'C_2_S_NEWWORLD_CREATE_LEGION'],
    ['btn_sign', openInfo, 'C_2_S_NEWWORLD_SIGNIN'],
    ['btn_reward', openInfo, 'C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD'],
    [
      'btn_change',
      openBy('btn_change_icon', ViewModule.NEW_WORLD_LEGION_CHANGE_ICON),
      'C_2_S_NEWWORLD_EDIT_LEGION_LOGO',
    ],
    [
      'ok_btn',
      openBy('btn_setting', ViewModule.NEW_WORLD_LEGION_SETTING),
      'C_2_S_NEWWORLD_LEGION_EDIT_LIMIT',
    ],
    [
      'btn_recruit',
      openBy('btn_recruit', ViewModule.NEW_WORLD_LEGION_RECRUIT),
      'C_2_S_NEWWORLD_RECRUITMENT_TALENTS',
    ],
    [
      'btn_appoint',
      openMembers(Post.LEADER, '关羽'),
      'C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER',
    ],
    ['btn_change_master', openMembers(Post.LEADER, '关羽'), 'C_2_S_NEWWORLD_HANDOVER_COMMANDER'],
    ['btn_kickout', openMembers(Post.DEPUTY, '关羽'), 'C_2_S_NEWWORLD_ELIMINATE_FROM_LEGION'],
    ['exit_btn', openMembers(Post.COMMON), 'C_2_S_NEWWORLD_QUIT_LEGION'],
    ['exit_btn', openMembers(Post.LEADER), 'C_2_S_NEWWORLD_DISSOLVE_LEGION'],
    ['btn', openTechnology, 'C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY'],
    ['btn_agree', openApplicants, 'C_2_S_NEWWORLD_APPROVE_JOIN_LEGION'],
    ['agree_all_btn', openApplicants, 'C_2_S_NEWWORLD_BATCH_APPROVAL_JOIN_LEGION'],
  ],
  {
    C_2_S_NEWWORLD_CHECK_DECLARATION: 'reads what an answer has changed',
    C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT: 'the question after writing has closed with the first tap',
    C_2_S_NEWWORLD_EDIT_DECLARATION: 'the question after writing has closed with the first tap',
  },
);
