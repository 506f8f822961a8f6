/*
 * Fills a dialog with the rewards of a chest, remembers the chosen cell and sends its position to
 * the server on confirmation. init has to come before start, which hooks the view into the dialog
 * and builds the cells. The dialog stays open after the request; the answer closes it and names
 * the reward.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import { type TokenBox, TokenBoxItemView } from './TokenBoxItemView';

/** Lets the player choose one thing from a chest of tokens, in a dialog that the bag opens. */
export class TokenBoxView extends UIView implements TokenBox {
  _preBoxItem = prefabRef();

  private _body = ref(Node, 'body');

  private _dialog: CommonDialogView | null = null;
  private _itemData: EquipmentData | null = null;
  private _currentItem: TokenBoxItemView | null = null;

  override init(dialog: CommonDialogView, item_data: EquipmentData): void {
    this._dialog = dialog;
    this._itemData = item_data;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE, this._s2cUseChest);
  }

  override start(): void {
    super.start();
    const { _dialog: dialog, _itemData: chest } = this;
    if (dialog && chest) {
      // Without a dialog or a chest the confirmation stays as it was.
      dialog.confirmCallback = () => this._onDraw();
      dialog.title = chest.name;
      dialog.subTitle = getText('token.text7');
    }
    this._showRewards();
  }

  onItemClick(cell: TokenBoxItemView): void {
    this._currentItem = cell;
  }

  private _showRewards(): void {
    this._body.destroyChildren();
    // The index goes to the server as the choice, so the cells must keep the order of the chest's
    // rewards.
    for (const [index, reward] of (this._itemData?.rewards ?? []).entries()) {
      const node = instantiate(this._preBoxItem);
      const cell = node.getComponent(TokenBoxItemView);
      cell?.init(this, describe(reward), index);
      this._body.addChild(node);
      // The first reward is chosen from the start, so confirming without a tap sends index 0.
      if (cell && index === 0) {
        cell.selected = true;
        this._currentItem = cell;
      }
    }
  }

  private _onDraw(): void {
    // An empty chest has no cell to choose, so nothing is sent.
    if (!this._itemData || !this._currentItem) {
      return;
    }
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE,
      {
        eq_id: this._itemData.dbId,
        index: this._currentItem.idx,
      },
      Protocol.S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE,
    );
  }

  /** The last chest of its kind has left the bag by now. */
  private _s2cUseChest(answer: Answers['S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE']): void {
    this._dialog?.close();
    const { storeItemsList } = Account.get().role.equipment;
    // The chest kept since init stands in when the bag has none under this id, so the reward can
    // still be named.
    const chest = storeItemsList.get(answer.eq_id) ?? this._itemData;
    const reward = chest?.rewards?.[answer.index];
    if (reward) {
      congratulate(describe(reward).desc);
    }
  }
}

/** Reward in a row: an amount, or with a number some pieces of a thing. */
function describe({ costType, value, num = 0 }: RewardRow): CostInfoData {
  // A row with value 500 and no num becomes an amount of 500; value 12 with num 3 becomes 3 pieces
  // of 12. A num below 1 counts as none.
  return Math.trunc(num) === 0
    ? getCostInfoNew(costType, 0, value)
    : getCostInfoNew(costType, value, num);
}
