import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { bounceNumber } from './bounceNumber';

/** Lets a general's level jump when it has risen. */
export class LevelLeap extends UIItem {
  override start(): void {
    this.on(EventEnum.GENERAL_DRILL_LVL_UP_EVENT, () => bounceNumber(this.node));
  }
}
