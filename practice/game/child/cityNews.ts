import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { FREE_QUARTERS_A_DAY } from '@/rules/childCity';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import type { Child } from './Child';

type Send = PracticeLink['send'];

/** Name of the daily counter for quarters, followed by the child's number. */
export const QUARTERS = 'quarters of child';

/** Sends the city state that belongs to the child's stage. */
export function tellCity(player: Player, child: Child, send: Send): void {
  const { pos, city, stage, achievements } = child;
  if (achievements.size > 0) {
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT, {
      pos,
      eventIds: [...achievements],
    });
  }
  if (!city) return;
  // The client takes this message as a sign that the child is still choosing.
  if (stage === Section.TEN) {
    const { exchanges: refreshCityNum, offer: cityIds } = city;
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos, refreshCityNum, cityIds });
  }
  if (stage === Section.ELEVEN) {
    const { row, quarter, skills: skillIds } = city;
    const cityId = row?.ident ?? 0;
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, { pos, cityId, quarter, useOneKey: 0 });
    send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, { pos, skillIds });
    tellValues(player, child, send);
  }
}

/** Sends the values and incidents of a child's city. */
export function tellValues({ today }: Player, { pos, city }: Child, send: Send): void {
  if (!city) return;
  const quarters = Math.max(0, FREE_QUARTERS_A_DAY - today.get(QUARTERS + pos));
  const values = new Map(city.values)
    .set(Value.PROSPERITY, city.valueOf(Value.PROSPERITY))
    .set(Value.RESET_TIME, quarters);
  send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
    pos,
    events: [...city.events].map((id) => ({ id })),
  });
  send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, {
    pos,
    affairInfo: [...values].map(([valueType, value]) => ({ valueType, value })),
  });
}
