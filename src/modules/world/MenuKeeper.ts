import type { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { Component, type Node } from '@/engine';
import { Connection } from '@/network/Connection';

/** Seconds after which a menu whose file was lost is asked for again. */
const AGAIN = 3;

/** Lays its menu over a map, also when a way that leads to this very map has closed all other screens. */
export class MenuKeeper extends Component {
  private _menu!: ViewModule;
  private _open!: () => void;
  private _pause = AGAIN;

  static watch<V extends ViewModule>(map: Node, menu: V, ...params: ParamsOf<V>): void {
    const keeper = map.addComponent(MenuKeeper);
    keeper._menu = menu;
    keeper._open = () => UIManager.instance.open(menu, ...params);
    if (!UIManager.instance.isOpenOrDue(menu)) {
      keeper._open();
    }
  }

  override update(seconds: number): void {
    const { instance: screens } = UIManager;
    if (screens.getView(this._menu)) {
      this._pause = 0;
    } else if (!screens.isOpenOrDue(this._menu) && Connection.get().connected) {
      this._pause -= seconds;
      if (this._pause <= 0) {
        this._pause = AGAIN;
        this._open();
      }
    }
  }
}
