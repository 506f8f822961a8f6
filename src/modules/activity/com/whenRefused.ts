import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';
import { hasEnded } from './PanelStage';

/** What follows when an activity does not give what the player asks for. The server may just tell how it stands. */
export const whenRefused = (
  type: ACTIVITY_TYPE,
  refusal: AnswerId<object> = Protocol.S_2_C_ACTIVITY_DAY,
) => ({
  refusal,
  onRefusal: (isCertain: boolean) => {
    if (isCertain) {
      tellRefusal(type);
    }
  },
});

/** Tells that nothing has come of it, unless the player reads already that the activity is over. */
export function tellRefusal(type: ACTIVITY_TYPE): void {
  if (!hasEnded(type)) {
    warn('activity.refused');
  }
}
