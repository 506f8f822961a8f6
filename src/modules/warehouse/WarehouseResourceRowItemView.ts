import { qualityOf } from '@/core/common/goods';
import { SuperListItem } from '@/core/common/SuperListItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { clock, Label, Node, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** The treasury, as its cells know it. */
export interface Treasury {
  onResourceClick(cell: WarehouseResourceRowItemView): void;
  goResourceUse(cell: WarehouseResourceRowItemView): void;
}

/** Content of a cell. */
export interface ResourceCell {
  reward: CostInfoData;
  parent: Treasury;
}

/** Goods on a shelf; a double tap uses them. */
export class WarehouseResourceRowItemView extends SuperListItem {
  private _icon = ref(Sprite, 'icon');
  private _quality = ref(KitSprite, 'quality');
  private _name = ref(Label, 'name');
  private _count = ref(Label, 'count');
  private _selectedNode = ref(Node, 'select');

  private _reward: CostInfoData | null = null;
  private _parent: Treasury | null = null;
  private _lastClickTime = 0;

  get reward(): CostInfoData | null {
    return this._reward;
  }

  set selected(value: boolean) {
    this._selectedNode.active = value;
  }

  override setData({ reward, parent }: ResourceCell): void {
    this.init(reward, parent);
  }

  override init(reward: CostInfoData, parent: Treasury): void {
    this._reward = reward;
    this._parent = parent;
    this._name.text = reward.name;
    this._count.text = inShort(reward.num, 0);
    showAsyncImage(this._icon, reward.icon);
  }

  /** The ground behind goods that have no quality of their own is that of their group. */
  set groupQuality(quality: number) {
    const own = this._reward && qualityOf(this._reward);
    this._quality.part = `ui/kit/cells/${own || quality}`;
  }

  /** Acts as a tap. */
  actClick(): void {
    const isSecond = clock.now - this._lastClickTime < CommonConfig.DOUBLE_CLICK_TIME;
    this._lastClickTime = clock.now;
    if (isSecond) {
      this._parent?.goResourceUse(this);
    } else {
      this._parent?.onResourceClick(this);
    }
  }
}
