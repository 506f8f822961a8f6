import { ViewEnum } from '@/core/enum/ViewEnum';
import { View } from './View';

/** A pop-up that closes on a tap on its background, the child "bg". */
export abstract class PopView extends View {
  override onLoad(): void {
    super.onLoad();
    this.viewType = ViewEnum.POP;
  }

  override start(): void {
    this.node.find('bg')?.on('touch-end', this.disposeSelf, this);
  }
}
