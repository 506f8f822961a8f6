import { Listening } from '@/core/common/Listening';
import { View } from '@/core/common/View';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** Closes the window of an activity when that is over, and tells the player so. */
export class ActivityEnd extends Listening {
  type = ACTIVITY_TYPE.ACCUMULATE;

  override onLoad(): void {
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, ({ activityType, value }) => {
      if (activityType === this.type && value < 0) {
        warn('activity.over');
        this.getComponent(View)?.disposeSelf();
      }
    });
  }
}
