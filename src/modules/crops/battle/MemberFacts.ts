/*
 * Writes a member's details into a fixed row of labels, or dashes when there is no one to show.
 */
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIItem } from '@/core/common/UIItem';
import { Label, refs } from '@/engine';
import type { ProtocolCorpBattleMemberInfo } from '@/network/protocol/ProtocolWorld';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { postOfMember } from './postOfMember';

const HOUR = 3600;
const NOTHING = '—';

/** Details of a member who has signed up. */
export class MemberFacts extends UIItem {
  /**
   * Order matters: show fills these by position, so there must be at least seven, in the order of
   * facts.
   */
  _values = refs(Label);

  /**
   * Resets the colours too, since show tints two of the labels.
   */
  clear(): void {
    for (const value of this._values) {
      value.text = NOTHING;
      value.node.color = INK.cream;
    }
  }

  show(member: ProtocolCorpBattleMemberInfo): void {
    const post = postOfMember(member.position_id);
    const facts = [
      member.name,
      String(member.grade),
      Math.round(member.contribute),
      Math.round(member.rank),
      post.name,
      StaticData.instance.worldMap.getWorldName(member.province_id),
      lastSeen(member.last_logoff_time),
    ];
    for (const [row, fact] of facts.entries()) {
      this._values[row].text = fact;
    }
    // Rows 4 and 6 are the post and the last visit; a change in the order of facts has to be
    // followed here.
    this._values[4].node.color = post.color;
    this._values[6].node.color = member.last_logoff_time > 0 ? INK.sand : INK.gain;
  }
}

function lastSeen(time: number): string {
  if (time <= 0) {
    return getText('new.world.legion.member.label17');
  }
  // Both times are in seconds. Under 24 hours no number is shown; 30 hours give 1.25 and so 1 day,
  // 36 hours give 1.5 and so 2.
  const hours = (KeepAlive.instance.serverUTCTime - time) / HOUR;
  return hours < 24
    ? getText('new.world.legion.member.label18')
    : getText('new.world.legion.member.label19', String(Math.round(hours / 24)));
}
