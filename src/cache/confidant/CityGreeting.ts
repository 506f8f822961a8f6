/*
 * A registered update watches the open views from `begin` on and takes itself off through `end`,
 * either when the greeting opens or when the city is left.
 */
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';

const { MAIN_CITY_VIEW, MENU_VIEW, RIGHT_TOP_BAR_VIEW, PATFACE_VIEW, CONFIDANT_WELCOME_VIEW } =
  ViewModule;
const KEY = 'CityGreeting';

/**
 * Opens the greeting screen once after each login, when the city's menus are ready and its posters
 * closed.
 */
export class CityGreeting {
  private _isDone = false;

  begin(): void {
    if (!this._isDone) {
      UpdateManager.instance.registerUpdate(KEY, this._greet);
    }
  }

  end(): void {
    UpdateManager.instance.unRegisterUpdate(KEY);
  }

  private readonly _greet = (): void => {
    const ui = UIManager.instance;
    const hasLeft = !ui.getView(MAIN_CITY_VIEW);
    const isReady = ui.getView(MENU_VIEW) && ui.getView(RIGHT_TOP_BAR_VIEW);
    // Leaving the city does not set `_isDone`, so the next `begin` waits again.
    if (hasLeft) {
      this.end();
    } else if (isReady && !ui.isOpenOrDue(PATFACE_VIEW)) {
      this.end();
      // From now on `begin` does nothing.
      this._isDone = true;
      ui.open(CONFIDANT_WELCOME_VIEW);
    }
  };
}
