/*
 * Builds an activity whose gifts are drawn one by one as the player's progress passes their
 * conditions. `festival` supplies the calendar and the day record, while the closure here keeps
 * only which steps are drawn, as bits of `drawn`. Progress is asked from `reached` whenever it is
 * needed.
 */
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import { type FestivalService, festival, type Gifts, giftTexts, rewardOf } from './festivals';

interface Steps {
  readonly type: ACTIVITY_TYPE;
  readonly name: string;
  readonly gifts: Gifts;
  /** Request for the gifts of a step, by its index. */
  readonly request: RequestId<{ index: number }>;
  /** Player's progress. */
  reached(player: Player, service: FestivalService): number;
}

/** Activity with a gift for each step that the player reaches. */
export const stepFestival = ({ type, name, gifts, request, reached }: Steps): Feature =>
  festival(type, name, (player, service) => {
    const { claim, send, gain } = service;
    // Whole-number keys are listed in ascending order, so index 0 is the lowest step.
    const steps = Object.entries(gifts);
    let drawn = 0;
    const tell = () =>
      send(Protocol.S_2_C_ACTIVITY_STATUS_INFO, { status_info: drawn << 8, activity_type: type });

    claim(request, ({ index }) => {
      // An unknown index gets a step that no progress can reach, and so no gift.
      const [step, rewards] = steps[index] ?? [Infinity, []];
      const isDrawn = (drawn >> index) & 1;
      if (isDrawn || reached(player, service) < Number(step)) return;
      drawn |= 1 << index;
      gain(...rewards.map(rewardOf));
      send(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, { ident: index, activity_type: type });
    });

    return {
      offer: () => giftTexts(gifts),
      value: () => reached(player, service),
      tell,
      // Runs whenever the run changes, at its end as well as at its start.
      begin() {
        drawn = 0;
      },
    };
  });
