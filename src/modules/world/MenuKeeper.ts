import type { MenuStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, type Node } from '@/engine';

/** Lays the menu over a map, also when a way that leads to this very map has closed all other screens. */
export class MenuKeeper extends Component {
  private _state!: MenuStateEnum;
  private _isAsked = false;

  static watch(map: Node, state: MenuStateEnum): void {
    map.addComponent(MenuKeeper)._state = state;
  }

  override update(): void {
    const isOpen = UIManager.instance.getView(ViewModule.MENU_VIEW) !== null;
    if (!isOpen && !this._isAsked) {
      UIManager.instance.open(ViewModule.MENU_VIEW, this._state);
    }
    this._isAsked = !isOpen;
  }
}
