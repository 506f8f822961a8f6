import { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** The ground of a difficulty that has no map of its own yet. */
export class EightTroopsMapView extends View {
  override start(): void {
    super.start();
    UIManager.instance.open(ViewModule.EIGHTTROOPS_MAP_UI_VIEW);
  }
}
