import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { hasEnded } from '@/modules/activity/com/PanelStage';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** What follows a wish that the server does not grant. That the event is over the player reads anyway. */
export const orSay = (key: string) => ({
  refusal: Protocol.S_2_C_SACRIFICE_HEAVEN_INFO,
  onRefusal: () => {
    if (!hasEnded(ACTIVITY_TYPE.SACRIFICE)) {
      warn(key);
    }
  },
});
