import { Listening } from '@/core/common/Listening';
import type { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, Prefab } from '@/engine';

interface Wish {
  use(panel: Node): void;
  /** Asked when the panel arrives; without it, it always is. */
  isWanted?(): boolean;
}

/** Holds the panels of a window, each made below its node once it is needed, and kept from then on. */
export class PanelShelf extends Listening {
  private readonly _panels = new Map<ViewModule, Node>();
  /** For each panel that is still to come the last wish. */
  private readonly _wishes = new Map<ViewModule, Wish>();

  hide(views: Iterable<ViewModule>): void {
    for (const view of views) {
      const panel = this._panels.get(view);
      if (panel) {
        panel.active = false;
      }
    }
  }

  /** Shows a panel and hands it over, unless it is no longer wanted when it arrives. */
  show(view: ViewModule, wish: Wish, depth = 0): void {
    const panel = this._panels.get(view);
    if (panel) {
      panel.active = true;
      wish.use(panel);
      return;
    }
    const isComing = this._wishes.has(view);
    this._wishes.set(view, wish);
    if (!isComing) {
      this._load(view, depth);
    }
  }

  private _load(view: ViewModule, depth: number): void {
    const { instance: ui } = UIManager;
    const end = () => {
      ui.hideLoadingRing();
      const wish = this._wishes.get(view);
      this._wishes.delete(view);
      return wish;
    };
    ui.showLoadingRing();
    this.atEnd(() => this._wishes.has(view) && ui.hideLoadingRing());
    const onLoaded = (prefab: Prefab) => {
      const wish = end();
      if (wish && (wish.isWanted?.() ?? true)) {
        const panel = prefab.instantiate();
        this._panels.set(view, panel);
        this.node.addChild(panel, depth);
        wish.use(panel);
      }
    };
    loadFor(this, view, Prefab, onLoaded, end);
  }
}
