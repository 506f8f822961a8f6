import { Component, Label, ProgressBar, ref } from '@/engine';
import { FULL_LUCK } from '@/rules/appoint';

/** Bar for the luck collected in a pool. */
export class LuckBar extends Component {
  private _luckyBar = ref(ProgressBar);
  private _luckyBarPer = ref(Label, 'luckyBar/label');

  show(luck: number): void {
    this._luckyBar.progress = luck / FULL_LUCK;
    this._luckyBarPer.text = `${luck}/${FULL_LUCK}`;
  }
}
