import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

const {
  C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO: CITY,
  C_2_S_PURPLE_CHILD_POLITICS_INFO: PURPLE_LINE,
} = Protocol;

/** For `ask`: when the server refuses something, the player reads so, and the screens learn how things are. */
const refusal = (news: typeof CITY | typeof PURPLE_LINE) => (pos: number) => ({
  refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP,
  onRefusal: () => {
    // Whoever has the school open hears it from there.
    if (!UIManager.instance.getView(ViewModule.CHILD_SCHOOL_VIEW)) {
      warn('child.purple.rule22');
    }
    Connection.get().send(news, { pos });
  },
});

/** Of what the governor of a city does ... */
export const cityRefusal = refusal(CITY);
/** ... and of what a child does on the purple line. */
export const purpleRefusal = refusal(PURPLE_LINE);
