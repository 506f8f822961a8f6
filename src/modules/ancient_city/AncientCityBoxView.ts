import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ease, Node, ref, tween } from '@/engine';
import { openFinds } from './rewardScreens';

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
    const { y } = box;
    box.y = y + FALL;
    tween(box).to(0.35, { y }, ease.backOut).start();
  }

  onBoxClick(): void {
    this.disposeSelf();
    openFinds();
  }

  onReset(): void {
    this.disposeSelf();
  }
}
