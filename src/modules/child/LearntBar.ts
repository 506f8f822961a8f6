import type { ChildData } from '@/cache/child/ChildData';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Component, Label, ProgressBar, ref } from '@/engine';

/** Bar for the finished share of a child's time at school. */
export class LearntBar extends Component {
  private _bar = ref(ProgressBar, 'bar');
  private _label = ref(Label, 'label');

  show({ trainProgress }: ChildData): void {
    const rate = trainProgress / CommonConfig.CHILD_TRAIN_RANK2;
    this._bar.progress = rate;
    this._label.text = `${(100 * rate).toFixed(2)}%`;
  }
}
