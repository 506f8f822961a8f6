import { UIView } from '@/core/common/UIView';
import type { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { instantiate, Node, Prefab, type PrefabElement, ref } from '@/engine';
import type { DisplayNodeType } from './DisplayNodeType';

interface Display {
  readonly kind: DisplayNodeType;
  readonly node: Node;
}

/** A window that lays one panel over the other. */
export abstract class DisplayView extends UIView {
  private _place = ref(Node, 'displays');
  /** The newest last. */
  private readonly _dnStack: Display[] = [];
  private readonly _loading = new Set<DisplayNodeType>();

  protected get _top(): DisplayNodeType | null {
    return this._dnStack.at(-1)?.kind ?? null;
  }

  protected _getShow(kind: DisplayNodeType): Node | null {
    return this._dnStack.find((display) => display.kind === kind)?.node ?? null;
  }

  protected _addShow(display: Display): void {
    this._dnStack.push(display);
    this._place.addChild(display.node);
  }

  protected _showCopy(kind: DisplayNodeType, prefab: PrefabElement): Node {
    const node = instantiate(prefab);
    this._addShow({ kind, node });
    return node;
  }

  /** Loads a panel and shows it, unless there is one by then or nobody wants it any more. */
  protected _loadShow(kind: DisplayNodeType, path: ViewModule, isWanted: () => boolean): void {
    if (this._loading.has(kind)) {
      return;
    }
    this._loading.add(kind);
    const end = () => this._loading.delete(kind);
    loadFor(
      this,
      path,
      Prefab,
      (prefab) => {
        end();
        if (isWanted() && !this._getShow(kind)) {
          this._addShow({ kind, node: prefab.instantiate() });
        }
      },
      end,
    );
  }

  /** Takes the lowest panel of that kind away; says whether there was one. */
  _removeShow(kind: DisplayNodeType): boolean {
    const index = this._dnStack.findIndex((display) => display.kind === kind);
    if (index < 0) {
      return false;
    }
    const [display] = this._dnStack.splice(index, 1);
    display?.node.destroy();
    const top = this._dnStack.at(-1);
    if (top) {
      top.node.active = true;
    }
    return true;
  }
}
