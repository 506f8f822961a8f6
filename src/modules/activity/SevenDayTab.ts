import { UIItem } from '@/core/common/UIItem';
import { Button, Label, Node, Picture, ref } from '@/engine';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';

/** Colours of the days: those before, today, those to come, and today while the player looks at another one. */
const PAST = 0xdcb4a6;
const TODAY = 0xcccc99;
const TO_COME = INK.loss;
const TODAY_LEFT = 0xffffff;

/** The button of one of the first seven days. */
export class SevenDayTab extends UIItem {
  private _button = ref(Button, '.');
  private _selected = ref(Node, 'selected');
  private _sign = ref(Picture, 'sign');
  private _name = ref(Label, 'name');
  private _redPoint = ref(Node, 'red_point');

  show(day: number, today: number, hasReward: boolean): void {
    this.node.name = String(day);
    this._name.text = getText(`draw.seven.reward.text0${day}`);
    this._sign.path = day > today ? 'ui/sign/月' : 'ui/sign/日';
    this._redPoint.active = hasReward;
    this._name.node.color = [PAST, TODAY, TO_COME][Math.sign(day - today) + 1];
  }

  /** Whether the tab is selected; a selected one cannot be tapped. */
  set isChosen(isChosen: boolean) {
    this._button.enabled = !isChosen;
    this._selected.active = isChosen;
  }

  /** Marks today's button as seen. */
  set isTodaySeen(isSeen: boolean) {
    this._name.node.color = isSeen ? TODAY : TODAY_LEFT;
  }
}
