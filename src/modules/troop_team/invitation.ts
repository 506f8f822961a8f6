/*
 * Builds one chat line and sends it: the enemy with his spoils, the state of the team, and a link
 * that carries the ids needed to join. The three parts are joined in that order, the spoils
 * coloured by font tags and the link written as a comma-separated list. The team's data come from
 * the role's troopTeam; when no team is found there, the link falls back on the player's own ids
 * and on zeros.
 */
import { Account } from '@/cache/account/Account';
import { TEAM_LINK } from '@/cache/chat/ChatInvitation';
import { lineTo } from '@/cache/chat/lineTo';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { exactId } from '@/network/exactId';
import { Protocol } from '@/network/protocol/Protocol';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolMutiBattle';
import { getCostInfo } from '@/static_data/costInfo';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { getText } from '@/utils/getText';

const MERIT_COLOUR = '#FFFFCC';

/** Asks others in the chat to join the player's team, in the channel of those who may. */
export function sendInvitation(instanceId: number, npc: MapObjectRow): void {
  const { troopTeam } = Account.get().role;
  const team = troopTeam.getTeam(troopTeam.selfCreateId);
  const count = troopTeam.teamPlayerInfoAry.length;
  // A country_limit of 0 and a team that was not found both lead to the channel for all.
  const channel = team?.country_limit ? ChatMsgType.CHAT_COUNTRY : ChatMsgType.CHAT_ALL;
  const text = describeEnemy(npc) + describeTeam(team, count) + linkTo(team, instanceId, npc);
  Connection.get().send(Protocol.C_2_S_CHAT_MSG, lineTo(channel, text));
}

/** Text for an enemy and his spoils. */
function describeEnemy({ name, level, Reward = [], DropItem = [] }: MapObjectRow): string {
  const rewards = [
    ...Reward.map(({ costType, value, num }) => nameOf(costType, value, num)),
    ...DropItem.map(({ itemId, rate }) => nameOf(Kind.EQUIPMENT, itemId, rate)),
  ];
  return `${name}(Lv.${level}  ${rewards.join('')})`;
}

/**
 * For rewards the third argument is an amount, for drops it is the rate, such as 0.5.
 */
function nameOf(costType: Kind, value: number, rate?: number): string {
  const { name, originColor } = getCostInfo(costType, value, rate, 1);
  const colour = costType === Kind.MILITARY ? MERIT_COLOUR : originColor;
  return `<font color='${colour}'>${name}</font> `;
}

function describeTeam(team: NpcMutiBattleTeamInfo | null, count: number): string {
  const opening = team?.is_first
    ? getText('dialog.af.info9') + getText('dialog.af.info12')
    : getText('dialog.af.info14');
  return opening + count + getText('dialog.af.info13');
}

/** The fields that lead others to the team; of one that is not listed its name is known. */
function linkTo(
  team: NpcMutiBattleTeamInfo | null,
  instanceId: number,
  { ident }: MapObjectRow,
): string {
  // The ?? operator replaces only null and undefined, so an empty server id stays as an empty
  // field and the later fields keep their places, as in 18,1,,7,84,0,1,0.
  const { selfServerId, selfCreateId } = Account.get().role.troopTeam;
  const fields = [
    ChatShowType.TROOP_TEAM,
    instanceId,
    team?.server_id ?? selfServerId,
    exactId(team?.create_id ?? selfCreateId),
    ident,
    team?.corps_id ?? 0,
    team?.country_limit ?? 0,
    team?.limit_level ?? 0,
  ];
  return `${TEAM_LINK}${fields.join(',')},`;
}
