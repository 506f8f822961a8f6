import { View } from '@/core/common/View';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';

/** Welcomes a new player to his country; after it the guide begins. */
export class NewGuideEnterView extends View {
  onEnter(): void {
    this.disposeSelf();
    NewGuideMgr.instance.canDoForceGuide();
  }
}
