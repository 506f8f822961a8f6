/*
 * Drops a chest into place and waits for a tap, which closes this view and opens the reward window
 * instead. A reset of the exploration closes it without opening anything.
 */
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Node, ref, tween } from '@/engine';

const FALL = 160;

/** A treasure that the player has come upon: a tap opens its chest. */
export class AncientCityBoxView extends View {
  private _box = ref(Node, 'box');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_RESET, this.onReset);
  }

  override start(): void {
    super.start();
    const { _box: box } = this;
    // The resting place is read before the box is moved, since the tween has to end there.
    const { y } = box;
    box.y = y + FALL;
    tween(box).to(0.35, { y }, ease.backOut).start();
  }

  onBoxClick(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.ANCIENT_CITY_REWARD);
  }

  onReset(): void {
    this.disposeSelf();
  }
}
