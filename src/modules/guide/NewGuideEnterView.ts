import { coverWindow } from '@/core/common/coverWindow';
import { View } from '@/core/common/View';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { Node, ref } from '@/engine';

/** Welcomes a new player to his country; after it the guide goes on. */
export class NewGuideEnterView extends View {
  private _scene = ref(Node, 'scene');

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._scene);
  }

  onEnter(): void {
    this.disposeSelf();
    NewGuideMgr.instance.canDoForceGuide();
  }
}
