/*
 * Lists the stages with their starting times and a tip below. The list is built from
 * Competition.config on load and built anew when the configuration is announced, so it does not
 * matter which comes first. Closing only emits an event.
 */
import { Competition } from '@/cache/competition/Competition';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Node, prefabRef, RichText, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { DisplayNodeType } from './DisplayNodeType';
import { readSchedule } from './readSchedule';
import { ScheduleItem } from './ScheduleItem';

/** When the stages of the competition begin. */
export class ScheduleUI extends UIItem {
  _itemPfb = prefabRef();

  private _layout = ref(Node, 'board/layout');
  private _tips = ref(RichText, 'board/tips');
  private _close = ref(Node, 'board/close');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPETITION_ON_CONFIG_LOADED, this._fill);
    this._fill();
  }

  /** Whether there is something below it to go back to. */
  set canClose(canClose: boolean) {
    this._close.active = canClose;
  }

  private _fill(): void {
    const { config, status, hasSignedup } = Competition.instance;
    // The copy of the list keeps the loop steady while rows are destroyed.
    for (const row of [...this._layout.children]) {
      row.destroy();
    }
    for (const { stage, moment } of readSchedule(config)) {
      const item = addCopy(this._layout, this._itemPfb, ScheduleItem);
      item.refresh(stage, moment);
      item.isNow = stage === status;
    }
    const isOver = status === CompetitionStatus.Close;
    // Close takes precedence; whether the player has signed up counts only in the other stages.
    const tips = isOver ? 'next' : hasSignedup ? 'in' : 'out';
    this._tips.text = getText(`competition.schedule.${tips}`);
  }

  onClose(): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_REMOVE_DISPLAY, DisplayNodeType.SCHEDULE);
  }
}
