import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { hasEnded } from '@/modules/activity/com/PanelStage';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/**
 * Options for a request whose refusal shows a text, unless it no longer matters or the event is
 * over.
 */
export const orSay = (key: string, doesMatter = () => true) => ({
  refusal: Protocol.S_2_C_SACRIFICE_HEAVEN_INFO,
  onRefusal: (isCertain: boolean) => {
    if (isCertain && doesMatter() && !hasEnded(ACTIVITY_TYPE.SACRIFICE)) {
      warn(key);
    }
  },
});
