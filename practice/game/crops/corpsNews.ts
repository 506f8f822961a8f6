import { Protocol } from '@/network/protocol/Protocol';
import type { Player } from '../Player';
import { type Area, conquer } from '../world/world';
import type { Corps } from './Corps';
import type { CorpsOffice } from './CorpsOffice';
import { warOf } from './CorpsWar';
import { DEFEATS, VICTORIES } from './corpsTexts';
import type { Siege } from './Siege';

/** Summary of the battles for a place, as all players get it. */
export const battlesFor = (area: Area, lords: readonly Player[]) => ({
  world_area_id: area.row.ident,
  corp_battles: warOf(lords)
    .battlesFor(area)
    .map(({ record }) => record),
});

/** Sends a new member the battles of his corps. */
export function tellBattlesOf(corps: Corps, player: Player, office: CorpsOffice): void {
  const { lords } = office;
  const sieges = warOf(lords).sieges.filter((siege) => siege.concerns(corps));
  for (const area of new Set(sieges.map((siege) => siege.area))) {
    office.tell(player, (tell) => tell(Protocol.S_2_C_MUTIL_BATTLE_MSG, battlesFor(area, lords)));
  }
}

export function tellBattles({ area }: Siege, lords: readonly Player[], office: CorpsOffice): void {
  const message = battlesFor(area, lords);
  office.tellEveryone((tell) => tell(Protocol.S_2_C_MUTIL_BATTLE_MSG, message));
}

interface Result {
  /** Whether the attackers have won. */
  readonly isTaken: boolean;
  /** Link to the report of the last fight. */
  readonly report: string;
}

/** Ends a battle: the place may change hands, and the participants get a letter. */
export function conclude(
  siege: Siege,
  { isTaken, report }: Result,
  lords: readonly Player[],
  office: CorpsOffice,
): void {
  const { area, attacker, defender } = siege;
  warOf(lords).remove(siege);
  if (isTaken) {
    conquer(lords, area, attacker);
    const answer = {
      world_area_id: area.row.ident,
      atk_corp_name: attacker.name,
      def_corp_name: defender?.name ?? '',
    };
    office.tellEveryone((tell) => tell(Protocol.S_2_C_MUTI_BATTLE_CROPS_OCCUPY, answer));
  }
  tellBattles(siege, lords, office);
  for (const corps of [attacker, defender]) {
    if (!corps) continue;
    const letters = isTaken === (corps === attacker) ? VICTORIES : DEFEATS;
    for (const fighter of siege.signedOf(corps)) {
      if (office.isIdle(fighter)) continue;
      office.write(corps, fighter, letters, { area: area.row.name, report: `\n${report}` });
    }
  }
}
