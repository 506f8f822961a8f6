import { EventEnum } from '@/core/enum/EventEnum';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Layout, Node, type PrefabElement, ref } from '@/engine';
import { CommonHeadItem } from './CommonHeadItem';
import { UIView } from './UIView';

/** Numbers, or their texts as tables have them. */
export type ResTypes = readonly (REWARD_GOODS_TYPE | string)[];

/** The bar along the top of a full window: its title, what the player has, and the way out. */
export class CommonHeadView extends UIView {
  /** Prefab of a resource. */
  _headItemPrefab: PrefabElement | null = null;

  /**
   * Returns whether gains are still hidden from the player; the bar keeps the old amounts
   * meanwhile.
   */
  isTense: (() => boolean) | null = null;

  private _title = ref(Label, 'flag/title');
  private _closeBtn = ref(Node, 'close_btn');
  private _layout = ref(Layout, 'item_layout');

  private _resTypeAry: ResTypes = [];
  private _closeFunc: (() => void) | null = null;
  private _isStart = false;
  private readonly _nodePool: Node[] = [];

  /** Shown from the last to the first. */
  set resTypeAry(types: ResTypes) {
    this._resTypeAry = types.toReversed();
    this._onResUpdate();
  }

  /** Text of the title; an empty one hides its flag. */
  set title(text: string) {
    this._title.text = text;
    this._showFlag();
  }

  /** For windows that close themselves. */
  get closeBtn(): Node {
    return this._closeBtn;
  }

  /** Fills the bar before it starts; the resources keep their order. */
  initData(closeFunc: (() => void) | null, types: ResTypes = []): void {
    this._closeFunc = closeFunc;
    this._resTypeAry = types;
  }

  override onLoad(): void {
    super.onLoad();
    this._showFlag();
    this._closeBtn.on('click', this._onClose, this);
  }

  override start(): void {
    super.start();
    this._isStart = true;
    this._onResUpdate();
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._onResUpdate);
    this.on(EventEnum.MATERIAL_UPDATE, this._onResUpdate);
    UIManager.instance.checkDoMainCityShow(false);
  }

  override onDestroy(): void {
    for (const item of this._nodePool) {
      item.destroy();
    }
    UIManager.instance.checkDoMainCityShow(true);
    super.onDestroy();
  }

  private _onClose(): void {
    this._closeFunc?.();
  }

  private _onResUpdate(): void {
    if (!this._isStart) {
      return;
    }
    if (this.isTense?.()) {
      this.soon(this._onResUpdate);
      return;
    }
    const { node: row } = this._layout;
    for (const item of [...row.children]) {
      item.removeFromParent();
      this._nodePool.push(item);
    }
    for (const type of this._resTypeAry) {
      const item = this._nodePool.shift() ?? this._makeItem();
      row.addChild(item);
      const indicator = item.getComponent(CommonHeadItem);
      if (indicator) {
        indicator.resType = Number(type);
      }
    }
  }

  private _makeItem(): Node {
    return this._headItemPrefab ? instantiate(this._headItemPrefab) : new Node();
  }

  private _showFlag(): void {
    const flag = this._title.node.parent;
    if (flag) {
      flag.active = this._title.text !== '';
    }
  }
}
