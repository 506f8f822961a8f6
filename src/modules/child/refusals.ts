import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

const {
  C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO: CITY,
  C_2_S_PURPLE_CHILD_POLITICS_INFO: PURPLE_LINE,
} = Protocol;

/** Options for `ask`: a refusal shows its reason, and the screens load the present state. */
const refusal =
  (news: typeof CITY | typeof PURPLE_LINE) =>
  (pos: number, reason = 'child.purple.rule22') => ({
    refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP,
    onRefusal: (isCertain: boolean) => {
      // An open school shows the text itself.
      if (isCertain && !UIManager.instance.getView(ViewModule.CHILD_SCHOOL_VIEW)) {
        warn(reason);
      }
      Connection.get().send(news, { pos });
    },
  });

/** Options for the actions of a governor. */
export const cityRefusal = refusal(CITY);
/** Options for the actions on the purple line. */
export const purpleRefusal = refusal(PURPLE_LINE);
