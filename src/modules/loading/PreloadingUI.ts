import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, ProgressBar, ref } from '@/engine';

/** Seconds in which half of what is left of the bar fills. */
const HALF = 0.5;

/** Loading screen of the new world, which stays below the map. */
export class PreloadingUI extends UIView {
  private _picture = ref(Node, 'picture');
  private _bar = ref(ProgressBar, 'picture/progressBar');

  override start(): void {
    super.start();
    this.schedule(() => this._look(), 1);
  }

  override update(seconds: number): void {
    this._bar.progress += (1 - this._bar.progress) * (1 - 0.5 ** (seconds / HALF));
  }

  /** Hides the picture below the open map. If no map is going to open, the player returns to his city. */
  private _look(): void {
    const { instance: screens } = UIManager;
    this._picture.active = !screens.getView(ViewModule.NEW_WORLD_VIEW);
    if (!screens.isOpenOrDue(ViewModule.NEW_WORLD_VIEW)) {
      screens.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
    }
  }
}
