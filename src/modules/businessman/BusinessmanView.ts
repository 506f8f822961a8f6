/*
 * Switches between the businessman's tabs and loads the content of each when it is first needed.
 * Loaded nodes are kept by tab index, and switching only changes which of them is active.
 */
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { Node, Prefab, ref, type Toggle } from '@/engine';
import { KitTab } from '@/theme/KitTab';

/** The secret businessman at night: what he barters, and what he sells for jade. */
export class BusinessmanView extends UIView {
  private _btnGroup = ref(Node, 'btn_group');
  private _content = ref(Node, 'content');

  private _curMenuId = 0;
  /**
   * In the order of the tabs in btn_group, since a tab's index there picks the view here.
   */
  private readonly _menuList = [ViewModule.BUSINESSMAN_MATERIAL, ViewModule.BUSINESSMAN_STONE];
  private readonly _contentViewMap = new Map<number, Node>();

  override init(menuId = 0): void {
    this._curMenuId = menuId;
  }

  override start(): void {
    super.start();
    this._btnGroup.children.forEach((tab, menuId) => {
      tab.getComponent(KitTab)?.setSilently(menuId === this._curMenuId);
    });
    this._showContent(this._curMenuId);
  }

  onTab({ node }: Toggle): void {
    this._showContent(this._btnGroup.children.indexOf(node));
  }

  onExit(): void {
    this.disposeSelf();
  }

  private _showContent(menuId: number): void {
    this._curMenuId = menuId;
    // While a new tab loads, the former content stays visible, as nothing is switched until the
    // prefab is there.
    if (this._contentViewMap.has(menuId)) {
      this._switchContents();
    } else {
      this._loadContent(menuId);
    }
  }

  /** The player may have gone on to another tab before it is there. */
  private _loadContent(menuId: number): void {
    const onLoaded = (prefab: Prefab) => {
      // Leaving a tab and coming back before it has loaded starts a second load; only the first to
      // arrive may add a node.
      if (!this._contentViewMap.has(menuId)) {
        const content = prefab.instantiate();
        this._contentViewMap.set(menuId, content);
        this._content.addChild(content);
      }
      this._switchContents();
    };
    // Nothing is stored on failure, so choosing the tab again tries once more.
    const onFailed = ({ message }: Error) => void console.log('businessman-->', message);
    loadFor(this, this._menuList[menuId], Prefab, onLoaded, onFailed);
  }

  private _switchContents(): void {
    for (const [menuId, content] of this._contentViewMap) {
      // Compares with the current tab, not the one just loaded, so a late arrival stays hidden.
      content.active = menuId === this._curMenuId;
    }
  }
}
