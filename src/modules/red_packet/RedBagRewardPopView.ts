import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, withCommas } from '@/engine';
import { getText } from '@/utils/getText';
import type { RedBagInfo } from './RedBagInfo';

/** Shows what the player has got out of a red packet. A tap closes it. */
export class RedBagRewardPopView extends UIView {
  private _title = ref(Label, 'lb0');
  private _amount = ref(Label, 'lb1');
  private _envelope = ref(Node, 'envelope');

  override init({ name, myNum }: RedBagInfo): void {
    this._title.text = name + getText('redEnvelopeList:text11');
    this._amount.text = `${withCommas(myNum)}${name}`;
  }

  override start(): void {
    super.start();
    shine(this._envelope, '15-Reap');
  }

  _closeClickEvent(): void {
    this.disposeSelf();
  }
}
