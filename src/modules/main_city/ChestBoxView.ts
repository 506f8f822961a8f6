import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, prefabRef, ref, ScrollView } from '@/engine';
import { itemOf } from '@/static_data/itemOf';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { type ChestBox, ChestBoxItemView } from './ChestBoxItemView';

/** A chest of the player's bag. */
export interface Chest {
  dbId: number;
  name: string;
  rewards: readonly RewardRow[];
}

/** Lets the player choose one thing from a chest of looks, in a dialog that the bag opens. */
export abstract class ChestBoxView extends UIView implements ChestBox {
  _itemPrefab = prefabRef();

  private _list = ref(ScrollView, 'list');

  private _chest: Chest | null = null;
  private _dialog: CommonDialogView | null = null;
  private _chosen: ChestBoxItemView | null = null;

  /** The kind of reward that is a look; all others are goods. */
  protected abstract readonly lookKind: REWARD_GOODS_TYPE;
  /** Path before the pictures that a table names. */
  protected readonly iconRoot: string = '';
  protected abstract isOwned(look: number): boolean;
  protected abstract useChest(ep_db_id: number, index: number): void;

  override init(dialog: CommonDialogView, chest: Chest): void {
    this._dialog = dialog;
    this._chest = chest;
    dialog.title = chest.name;
    dialog.confirmCallback = () => this._onConfirm();
    for (const [index, reward] of chest.rewards.entries()) {
      this._addItem(reward, index);
    }
  }

  chooseAvatar(item?: ChestBoxItemView): void {
    this._chosen = item ?? null;
  }

  /** The server has taken the chest: says what came out of it. */
  protected onUsed(answer: { ep_db_id: number; index: number }): void {
    const reward = this._chest?.rewards[answer.index];
    if (reward && answer.ep_db_id === this._chest?.dbId) {
      NoticeUtil.showReward(reward.costType, reward.value, reward.num);
      this._dialog?.close();
    }
  }

  private _addItem({ costType, value }: RewardRow, index: number): void {
    const isLook = costType === this.lookKind;
    const row = isLook
      ? itemOf(costType, value)
      : StaticData.instance.types.getCostTypeById(costType);
    const node = instantiate(this._itemPrefab);
    const entry = { index, icon: row ? this.iconRoot + row.icon : '', is_head: isLook, value };
    node.getComponent(ChestBoxItemView)?.init(this, entry, isLook && this.isOwned(value));
    this._list.content?.addChild(node);
  }

  /** Confirms the choice; without one it closes the dialog, which may have no other button. */
  private _onConfirm(): void {
    if (this._chosen && this._chest) {
      this.useChest(this._chest.dbId, this._chosen.index);
    } else {
      this._dialog?.close();
    }
  }
}
