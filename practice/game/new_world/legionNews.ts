/*
 * Turns legions and warlords into the records that messages carry. Small builders are spread into
 * larger ones, from a name with its server up to the entries for members and applicants, so a
 * field added to a small one appears in those built on it. Nothing here changes the realm; the
 * daily counters named here are read by detailOf and raised by the feature for duties.
 */
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  type NationalWarLegion,
  type NationalWarLegionApplicant,
  type NationalWarLegionMember,
  Protocol_S2C_NewWorldLegionDetailInfo,
} from '@/network/protocol/ProtocolNewWorld';
import type { Legion } from './Legion';
import { clockOf } from './news';
import type { Realm } from './Realm';
import type { Warlord } from './Warlord';

// Message records of legions.

/** Names of the daily counters for a member's duties. */
export const SIGNED = 'legion.signed';
export const DRAWN = 'legion.drawn';
export const ADVERTS = 'legion.adverts';

/** Whether a simulated lord is online and does his duties: two in three. */
const isOnDuty = ({ id, send }: Warlord): boolean => !send && id % 3 > 0;

export const nameOf = ({ name, server }: Warlord) => ({ name, server_name: server.name });

/**
 * Approvals look up an applicant by both acc_id and server_id, so the two must stay together.
 */
export const identityOf = (warlord: Warlord) => ({
  acc_id: warlord.id,
  server_id: warlord.server.id,
  ...nameOf(warlord),
});

/**
 * Orders about posts and removals name a member by member_id, which equals acc_id here. A warlord
 * with a send function counts as online; of the simulated ones, 6001 is online, since it leaves 1
 * when divided by 3, and 6003 isn't.
 */
export const memberOf = (warlord: Warlord): Draft<NationalWarLegionMember> => ({
  ...identityOf(warlord),
  member_id: warlord.id,
  level: warlord.level,
  online: warlord.send || isOnDuty(warlord) ? 1 : 0,
  position: warlord.post,
  contribute: warlord.contribute,
});

export const applicantOf = (warlord: Warlord): Draft<NationalWarLegionApplicant> => ({
  ...identityOf(warlord),
  level: warlord.level,
  power: warlord.power,
});

/** Sum of the members' contributions. */
const contributionOf = ({ members }: Legion): number =>
  members.reduce((sum, { contribute }) => sum + contribute, 0);

/**
 * Largest contribution first, as a new array; the realm's own order stays.
 */
export const rankingOf = ({ legions }: Realm): readonly Legion[] =>
  legions.toSorted((one, other) => contributionOf(other) - contributionOf(one));

export const entryOf = (legion: Legion): Draft<NationalWarLegion> => ({
  legion_id: legion.id,
  country_id: legion.country,
  member_num: legion.members.length,
  level: legion.level,
  contribution: contributionOf(legion),
  legion_name: legion.name,
  commander_name: legion.leader?.name ?? '',
  commander_server: legion.leader?.server.name ?? '',
});

/** Details of a warlord's legion; empty without one. */
export function detailOf(warlord?: Warlord): Protocol_S2C_NewWorldLegionDetailInfo {
  const detail = new Protocol_S2C_NewWorldLegionDetailInfo();
  const { legion, player } = warlord ?? {};
  if (!legion || !player) return detail;
  const { members, leader } = legion;
  // The message has two places for deputies, filled in the order of the members; an empty one gets
  // empty names.
  const [first, second] = members.filter(({ post }) => post === Post.DEPUTY_COMMANDER);
  // Simulated lords on duty count without a counter. With members 6001, 6002, 6003 and a player
  // who hasn't signed, the number is 2, and 3 once he has.
  const hasSigned = (one: Warlord) => isOnDuty(one) || one.player.today.get(SIGNED) > 0;
  // The signing, drawing and advert counters are those of the given warlord, so the details differ
  // from member to member.
  return Object.assign(detail, {
    id: legion.id,
    flag: legion.icon,
    level: legion.level,
    member_num: members.length,
    legion_name: legion.name,
    commander_name: leader?.name ?? '',
    commander_server_name: leader?.server.name ?? '',
    sub_commander_1_name: first?.name ?? '',
    sub_commander_1_server_name: first?.server.name ?? '',
    sub_commander_2_name: second?.name ?? '',
    sub_commander_2_server_name: second?.server.name ?? '',
    msg: legion.notice,
    declare_content: legion.declaration,
    sign_in_num: members.filter(hasSigned).length,
    is_sign_in: player.today.get(SIGNED),
    is_draw: player.today.get(DRAWN),
    move_time: clockOf(legion.settledUntil),
    city_id: legion.city,
    recruit_num: player.today.get(ADVERTS),
  });
}
