import type { Player } from '../Player';

/** Raid team of each player who has one. */
const teams = new WeakMap<Player, object>();

export function noteTeam(player: Player, team: object | null): void {
  if (team) teams.set(player, team);
  else teams.delete(player);
}

export const areTeammates = (one: Player, other?: Player): boolean =>
  other !== undefined && teams.has(one) && teams.get(one) === teams.get(other);
