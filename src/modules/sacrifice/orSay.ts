import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { hasEnded } from '@/modules/activity/com/PanelStage';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** What follows a wish that the server does not grant, as long as it matters. That the event is over the player reads anyway. */
export const orSay = (key: string, doesMatter = () => true) => ({
  refusal: Protocol.S_2_C_SACRIFICE_HEAVEN_INFO,
  onRefusal: () => {
    if (doesMatter() && !hasEnded(ACTIVITY_TYPE.SACRIFICE)) {
      warn(key);
    }
  },
});
