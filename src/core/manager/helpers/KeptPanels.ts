import type { View } from '@/core/common/View';
import type { ViewModule } from '@/core/enum/ViewModule';
import { type Node, Prefab } from '@/engine';
import { ResManager } from '../ResManager';

/** Panels over the screens. Each is made when it is first needed, and kept. */
export class KeptPanels {
  private readonly _panels = new Map<ViewModule, Node>();

  /** @param _layer where they lie */
  constructor(private readonly _layer: () => Node) {}

  find(viewModule: ViewModule): Node | null {
    const panel = this._panels.get(viewModule);
    return panel?.isValid ? panel : null;
  }

  /** Hands the panel over, or null when it cannot be loaded. */
  use(viewModule: ViewModule, action: (panel: Node | null) => void): void {
    const panel = this.find(viewModule);
    if (panel) {
      action(panel);
      return;
    }
    ResManager.instance.loadAsset(viewModule, Prefab, null, (_error, prefab) => {
      action(this.find(viewModule) ?? (prefab && this._make(viewModule, prefab)));
    });
  }

  drop(viewModule: ViewModule): void {
    this.find(viewModule)?.destroy();
    this._panels.delete(viewModule);
  }

  private _make(viewModule: ViewModule, prefab: Prefab): Node {
    const panel = prefab.instantiate();
    this._panels.set(viewModule, panel);
    const view = panel.getComponent<View>('View');
    if (view) {
      view.viewModule = viewModule;
    }
    this._layer().addChild(panel);
    return panel;
  }
}
