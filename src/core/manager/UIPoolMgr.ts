/*
 * Lends out nodes for small, short-lived interface items and takes them back for reuse. A create
 * call pops a waiting node of its item, or loads the prefab and instantiates one when none waits;
 * a del call detaches the node and stores it again. The pool of an item must have been made by one
 * of the init methods first, because creating without a pool yields null.
 */
import { ViewModule } from '@/core/enum/ViewModule';
import { type Node, Prefab } from '@/engine';
import { HeldAssets } from './helpers/HeldAssets';
import { ResManager } from './ResManager';

/** Items that come and go all the time; detached nodes wait here for their next use. */
const POOLED = [
  ViewModule.HYPER_TEXT_ITEM,
  ViewModule.BTN_EFFECT_ITEM,
  ViewModule.NEW_GUIDE_WEAK_ITEM,
  ViewModule.CHAT_SELF_ITEM,
  ViewModule.CHAT_OTHER_ITEM,
  ViewModule.CHAT_SYSTEM_ITEM,
];

export class UIPoolMgr {
  private static _instance: UIPoolMgr | null = null;

  static get instance(): UIPoolMgr {
    UIPoolMgr._instance ??= new UIPoolMgr();
    return UIPoolMgr._instance;
  }

  private readonly _pools = new Map<ViewModule, Node[]>();
  /**
   * Keeps one reference per prefab, however often an empty pool loads it again.
   */
  private readonly _prefabs = new HeldAssets();

  /** Toasts are shown before the login, so their pool comes first. */
  initPoolInEnter(): void {
    this._makePool(ViewModule.HYPER_TEXT_ITEM);
  }

  /**
   * May follow initPoolInEnter: the toast pool then exists already and keeps its waiting nodes.
   */
  initPool(): void {
    for (const item of POOLED) {
      this._makePool(item);
    }
  }

  createHyperText(): Promise<Node | null> {
    return this._create(ViewModule.HYPER_TEXT_ITEM);
  }

  createBtnEff(): Promise<Node | null> {
    return this._create(ViewModule.BTN_EFFECT_ITEM);
  }

  createWeakGuideItem(): Promise<Node | null> {
    return this._create(ViewModule.NEW_GUIDE_WEAK_ITEM);
  }

  createChatMsgSelfItem(): Promise<Node | null> {
    return this._create(ViewModule.CHAT_SELF_ITEM);
  }

  createChatMsgOtherItem(): Promise<Node | null> {
    return this._create(ViewModule.CHAT_OTHER_ITEM);
  }

  createChatMsgSysItem(): Promise<Node | null> {
    return this._create(ViewModule.CHAT_SYSTEM_ITEM);
  }

  delHyperText(node: Node): void {
    this._putBack(ViewModule.HYPER_TEXT_ITEM, node);
  }

  delBtnEff(node: Node): void {
    this._putBack(ViewModule.BTN_EFFECT_ITEM, node);
  }

  delChatMsgSelfItem(node: Node): void {
    this._putBack(ViewModule.CHAT_SELF_ITEM, node);
  }

  delChatMsgOtherItem(node: Node): void {
    this._putBack(ViewModule.CHAT_OTHER_ITEM, node);
  }

  delChatMsgSysItem(node: Node): void {
    this._putBack(ViewModule.CHAT_SYSTEM_ITEM, node);
  }

  /** Makes one node of the item ahead of its use. */
  async _addToPool(path: ViewModule): Promise<Node | null> {
    const prefab = await this._getPfb(path);
    const node = prefab?.instantiate() ?? null;
    if (node) {
      this._pools.get(path)?.push(node);
    }
    return node;
  }

  /**
   * A failed load does not reject: the error is dropped, and a null prefab travels on to the
   * creator as a null node.
   */
  _getPfb(path: ViewModule): Promise<Prefab | null> {
    return new Promise((resolve) => {
      ResManager.instance.loadAsset(path, Prefab, null, (_error, prefab) => {
        if (prefab) {
          this._prefabs.add(prefab, Prefab);
        }
        resolve(prefab);
      });
    });
  }

  private async _create(item: ViewModule): Promise<Node | null> {
    const pool = this._pools.get(item);
    if (!pool) {
      return null;
    }
    if (pool.length === 0) {
      await this._addToPool(item);
    }
    // The pop also follows a fresh load, so that the new node leaves the pool while it is in use.
    return pool.pop() ?? null;
  }

  private _makePool(item: ViewModule): void {
    if (!this._pools.has(item)) {
      this._pools.set(item, []);
    }
  }

  /**
   * Destroyed nodes are dropped. Others keep the look they had, so whoever takes one resets it, as
   * HyperTexts does with opacity and scale.
   */
  private _putBack(item: ViewModule, node: Node): void {
    if (!node.isValid) {
      return;
    }
    node.removeFromParent();
    this._pools.get(item)?.push(node);
  }
}
