import { ChatGroup, ChatShowType, InviteType } from '@/core/enum/ChatEnum';

/** Stands in a line before the fields of an invitation, the first of which is its kind. */
export const TEAM_LINK = 'multibattle.label.attackLink';
export const LANTERN_LINK = 'multibattle.label.latern';

const TEAMS: Partial<Record<number, ChatGroup>> = {
  [ChatShowType.TROOP_TEAM]: ChatGroup.TROOP_TEAM,
  [ChatShowType.KNIGHT_TOWER]: ChatGroup.KNIGHT_TOWER,
  [ChatShowType.RAID_TEAM]: ChatGroup.RAID_TEAM,
};

/** The fields of the invitation to a team that a line holds, its marker with the kind first. */
export function teamFieldsOf(text: string): string[] {
  const start = text.indexOf(TEAM_LINK);
  return start < 0 ? [] : text.slice(start).split(',');
}

/** The kind of team in those fields, a `ChatShowType`. */
export function teamKindOf([marker = '']: readonly string[]): number {
  return Number(marker.slice(TEAM_LINK.length));
}

/** Group that a line invites to. */
export function groupOf(text: string): ChatGroup {
  if (text.includes(LANTERN_LINK) || text.includes(`param="${InviteType.LATERN},`)) {
    return ChatGroup.LANTERN;
  }
  return TEAMS[teamKindOf(teamFieldsOf(text))] ?? ChatGroup.NONE;
}
