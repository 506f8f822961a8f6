/*
 * Turns the server's record of a member into an object with the client's field names, and tells
 * whether that member is the player.
 */
import { isPlayer } from '@/cache/account/isPlayer';
import { LEGION_MEMBER_TYPE } from '@/core/enum/LegionEnum';
import type { NationalWarLegionMember } from '@/network/protocol/ProtocolNewWorldLegion';

/** A member of the player's legion. */
export class LegionMemberInfo {
  accId = 0;
  serverId = '';
  memberId = 0;
  level = 0;
  online = 0;
  /**
   * Uses the numbering of `LEGION_MEMBER_TYPE`; `Legion` translates it before storing it as the
   * player's post.
   */
  position = LEGION_MEMBER_TYPE.NORMAL;
  contribute = 0;
  name = '';
  serverName = '';
  /** Time at which he takes over the command, in server seconds; 0 for all others. */
  changeState = 0;

  static from(record: NationalWarLegionMember): LegionMemberInfo {
    const info = new LegionMemberInfo();
    info.parse(record);
    return info;
  }

  get isOwn(): boolean {
    return isPlayer(this.accId, this.serverId);
  }

  /**
   * Leaves `changeState` alone: it is 0 in a new object and keeps its value when an existing one
   * is filled again.
   */
  parse(record: NationalWarLegionMember): void {
    this.accId = record.acc_id;
    this.serverId = record.server_id;
    this.memberId = record.member_id;
    this.level = record.level;
    this.online = record.online;
    this.position = record.position;
    this.contribute = record.contribute;
    this.name = record.name;
    this.serverName = record.server_name;
  }
}
