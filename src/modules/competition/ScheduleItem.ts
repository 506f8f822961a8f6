import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIItem } from '@/core/common/UIItem';
import type { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** A stage of the competition, and when it begins. */
export class ScheduleItem extends UIItem {
  private _title = ref(Label, 'title');
  private _date = ref(Label, 'date');
  private _time = ref(Label, 'time');
  private _today = ref(Node, 'bg_today');
  private _now = ref(Node, 'now');

  /** Takes the moment as "year-month-day hours:minutes", with seconds or without. */
  refresh(stage: CompetitionStatus, moment: string): void {
    const [date = '', time = ''] = moment.split(' ');
    const [, month = '', day = ''] = date.split('-');
    const [hours = '', minutes = ''] = time.split(':');
    this._title.text = getText(`dialog.competition.text${27 - stage}`);
    this._date.text = getText('worldfight.label.text82', month, day);
    this._time.text = `${hours}:${minutes}`;
    const today = new Date(KeepAlive.instance.serverUTCTime * 1000);
    if (today.getMonth() + 1 === Number(month) && today.getDate() === Number(day)) {
      this._today.active = true;
    }
  }

  /** Whether this stage is being fought. */
  set isNow(isNow: boolean) {
    this._now.active = isNow;
  }
}
