import { ChildAwakeAutoData } from '@/cache/child/ChildAwakeAutoData';
import { EventCenter } from '@/cache/EventCenter';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref, refs, Toggle } from '@/engine';
import { getText } from '@/utils/getText';

/** Largest number of events in one run. */
const MOST = 60;

/** Settings of an automatic awakening: number and kinds of events. */
export class ChildAwakeAutoView extends AdjustNumBase {
  override _tip = ref(Label, 'bg/tip');
  /** By `CHILD_AUTO_AWAKE_TYPE`. */
  _filters = refs(Toggle);

  private _isSpeEvent = ref(Toggle, 'bg/special');
  private _isSpeSkill = ref(Toggle, 'bg/skill');

  /** @param tries Number of free tries left today. @param last Last settings. */
  override init(tries: number, last = new ChildAwakeAutoData()): void {
    this._isSpeEvent.isChecked = last.isSpeEvent;
    this._isSpeSkill.isChecked = last.isSpeSkill;
    this._filters[last.effectValue].isChecked = true;
    const start = (num: number) => this._start(num);
    this._setUp(Math.max(1, tries), start, () => getText('child.awake.auto.tip', tries));
    this.max = MOST;
    this.min = 1;
  }

  private _start(num: number): void {
    EventCenter.instance.emit(
      EventEnum.CHILD_AWAKE_START_AUTO,
      Object.assign(new ChildAwakeAutoData(), {
        num,
        effectValue: this._filters.findIndex(({ isChecked }) => isChecked),
        isSpeEvent: this._isSpeEvent.isChecked,
        isSpeSkill: this._isSpeSkill.isChecked,
      }),
    );
  }
}
