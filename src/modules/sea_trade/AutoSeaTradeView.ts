/*
 * Lets the player type the number of pieces for a hold, on top of the choice of goods from
 * `CargoView`. The number comes back as an event and is turned into whole steps before it is
 * saved.
 */
import type { Payload } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, type PointerInput, ref } from '@/engine';
import { CargoView } from './CargoView';

/** Loads for automatic voyages, by hold. */
export class AutoSeaTradeView extends CargoView {
  protected _setList = ref(Node, 'panel/set_list');
  protected _switch = ref(Node, 'panel/switch');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SEA_CHOOSE_GOOD_NUM, this._onGoodNumChoose);
    // The goods can be drawn only now, after the base class has read the setting.
    this._showGoods();
  }

  onNum(_event: PointerInput, hold: string): void {
    this._mark(Number(hold));
    UIManager.instance.open(ViewModule.SEA_GOOD_CHOOSE_NUM, Number(hold));
  }

  private _onGoodNumChoose({ index, num }: Payload<EventEnum.SEA_CHOOSE_GOOD_NUM>): void {
    const pieces = Number.parseInt(num, 10);
    // Text that does not begin with a number leaves the hold as it was.
    if (Number.isNaN(pieces)) {
      return;
    }
    const steps = [...this._goodChoiceNum];
    // Rounded down, so fewer pieces than one step make 0, and `_loads` then leaves the hold out.
    steps[index] = Math.floor(pieces / CommonConfig.SEA_TRADE_GOOD_ADD_STEP);
    this._choose(this._goodChoice, steps);
  }
}
