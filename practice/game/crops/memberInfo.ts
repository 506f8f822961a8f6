import type { Draft } from '@/network/protocol/ProtocolBase';
import type { CropsApplyMemberInfo, CropsMemberInfo } from '@/network/protocol/ProtocolCrops';
import type { Player } from '../Player';
import { officeExpOf } from '../protect/offices';
import { now } from '../time';
import type { Corps, Member } from './Corps';
import type { CorpsOffice } from './CorpsOffice';

const HOUR = 3600;
/**
 * Seconds since a simulated lord was last online: 0 for two in three, up to two days for the
 * others.
 */
const awayFor = ({ id }: Player): number => (id % 3 ? 0 : (1 + (id % 48)) * HOUR);

/** Applicant's record for the officers of a corps. */
export const applicantInfo = (player: Player): Draft<CropsApplyMemberInfo> => ({
  acc_id: player.id,
  name: player.name,
  level: player.level,
  prestige: officeExpOf(player),
  contribute: player.info.corps_contribute,
  province_id: player.info.world_area_id,
  area_zone_index: player.info.area_id,
});

/** Member's record for his corps. The log-off time of a member who is online is 0. */
export function memberInfo(
  corps: Corps,
  member: Member,
  office: CorpsOffice,
): Draft<CropsMemberInfo> {
  const { prestige: _, ...info } = applicantInfo(member.player);
  const away = office.isIdle(member.player) ? awayFor(member.player) : 0;
  return {
    ...info,
    position_id: member.post,
    rank: corps.rankOf(member),
    default_tech_id: member.techId,
    last_log_off_time: away && now() - away,
  };
}
