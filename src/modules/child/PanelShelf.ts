import { Listening } from '@/core/common/Listening';
import type { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, Prefab } from '@/engine';

/** Callback that fills a panel. */
type Use = (panel: Node) => void;

/** Panels of a window, each created below its node on first use and then kept. */
export class PanelShelf extends Listening {
  private readonly _panels = new Map<ViewModule, Node>();
  /** Latest callback for each panel that is still loading; null if it is no longer wanted. */
  private readonly _wishes = new Map<ViewModule, Use | null>();

  hide(views: Iterable<ViewModule>): void {
    for (const view of views) {
      const panel = this._panels.get(view);
      if (panel) {
        panel.active = false;
      } else if (this._wishes.has(view)) {
        this._wishes.set(view, null);
      }
    }
  }

  /** Shows a panel and fills it, unless it is hidden again while it loads. */
  show(view: ViewModule, use: Use, depth = 0): void {
    const panel = this._panels.get(view);
    if (panel) {
      panel.active = true;
      use(panel);
      return;
    }
    const isComing = this._wishes.has(view);
    this._wishes.set(view, use);
    if (!isComing) {
      this._load(view, depth);
    }
  }

  private _load(view: ViewModule, depth: number): void {
    const { instance: ui } = UIManager;
    const end = () => {
      ui.hideLoadingRing();
      const use = this._wishes.get(view);
      this._wishes.delete(view);
      return use;
    };
    ui.showLoadingRing();
    this.atEnd(() => this._wishes.has(view) && ui.hideLoadingRing());
    const onLoaded = (prefab: Prefab) => {
      const use = end();
      if (use) {
        const panel = prefab.instantiate();
        this._panels.set(view, panel);
        this.node.addChild(panel, depth);
        use(panel);
      }
    };
    loadFor(this, view, Prefab, onLoaded, end);
  }
}
