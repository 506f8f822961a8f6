/*
 * Lays out the rewards of a chest as cards inside the bag's dialog and sends the place of the
 * chosen one to the server. `init` has to come before `onLoad`, which ties the dialog's confirm
 * button to this view; `start` then builds the cards. A card reports a tap through
 * `onGeneralItemClick`, which remembers it and frees the button. The dialog closes when the
 * server's answer arrives, not at the tap on confirm.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ResManager } from '@/core/manager/ResManager';
import { instantiate, Node, prefabRef, RichText, ref, SpriteAtlas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { SOULS_FOR_KNOWN_GENERAL } from '@/rules/generalChests';
import { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { StaticData } from '@/static_data/StaticData';
import { congratulate } from '@/utils/congratulate';
import { getText } from '@/utils/getText';
import {
  CollectedGeneralBoxItemView,
  type GeneralBox,
  type Offer,
} from './CollectedGeneralBoxItemView';
import { REVEAL } from './reveal';

const { GENERAL, GENERAL_SKIN } = REWARD_GOODS_TYPE;
const { ITEM_NEW_ROLE_GENERAL_BOX, ITEM_ROLE_GENERAL_BOX } = ITEM_TYPE;
/** Largest number of cards in a row, and their distances. */
const IN_ROW = 5;
/**
 * From centre to centre of neighbouring cards.
 */
const STEP = { x: 146, y: 186 } as const;
const TIP_HEIGHT = 44;

/** A chest from which the player takes one general or one look, in a dialog that the bag opens. */
export class CollectedGeneralBoxView extends UIView implements GeneralBox {
  /**
   * Must carry a CollectedGeneralBoxItemView, which is fetched from every copy.
   */
  _itemPrefab = prefabRef();

  private _body = ref(Node, 'body');
  private _tips = ref(RichText, 'tips');

  private _dialog: CommonDialogView | null = null;
  private _chest: EquipmentData | undefined;
  /** Kind of the chest's content; undefined if it cannot be selected here. */
  private _kind: REWARD_GOODS_TYPE | undefined;
  /**
   * Stays null as long as no card can be chosen; confirming then does nothing.
   */
  private _selected: CollectedGeneralBoxItemView | null = null;
  /** The place of each entry's reward in the chest. */
  private readonly _places = new Map<CollectedGeneralBoxItemView, number>();

  override init(dialog: CommonDialogView, dbId: number): void {
    this._dialog = dialog;
    // Undefined if the bag holds nothing under this id; `start` then closes the dialog.
    this._chest = Account.get().role.equipment.storeItemsList.get(dbId);
  }

  override onLoad(): void {
    super.onLoad();
    if (this._dialog) {
      this._dialog.confirmCallback = () => this._onConfirm();
    }
    this.hear(Protocol.S_2_C_USE_GENERAL_SKIN_CHEST, () => this._dialog?.close());
    this.hear(Protocol.S_2_C_USE_GENERAL_CHEST, this._onGeneralChest);
    this.on(EventEnum.GENERAL_GOT_NEW, this._onNewGeneral);
    // Fetched while the player is still choosing, so that the effect of a new look need not wait
    // for its pictures.
    ResManager.instance.preLoadAsset(Object.values(REVEAL), SpriteAtlas);
  }

  override start(): void {
    super.start();
    const { _chest: chest, _dialog: dialog } = this;
    if (!chest || !dialog) {
      dialog?.close();
      return;
    }
    // Must come before `_addEntries`, which may select a card and free the button; the other way
    // round it would stay locked in spite of a selection. The tip is set early for the same
    // reason, as a selection overwrites it.
    dialog.confirmInteractable = false;
    const isFirst = chest.type === ITEM_NEW_ROLE_GENERAL_BOX;
    this._tips.text = getText(`collection.general.box.choose${isFirst ? 2 : 3}`);
    this._makeRoom(chest.rewards.length);
    dialog.title = chest.name;
    dialog.subTitle = getText('collection.general.box.choose1');
    this._addEntries(chest);
  }

  get paysForKnown(): boolean {
    // The cards ask this for generals: where it is false, one whom the player knows already cannot
    // be chosen.
    return this._chest?.type !== ITEM_NEW_ROLE_GENERAL_BOX;
  }

  onGeneralItemClick(item: CollectedGeneralBoxItemView): void {
    this._selected = item;
    if (this._dialog) {
      this._dialog.confirmInteractable = true;
    }
    const instead = getText('collection.general.box.choose3');
    const { generalSkin: skin } = item;
    if (skin) {
      const isOwned = Account.get().role.general.hasSkin(skin.ident);
      // What is given instead matters only for a look that he owns, so the line is hidden for
      // others.
      this._tips.node.active = isOwned;
      this._tips.text =
        instead + skin.rewardList.map(({ name, num }) => `${name}*${num}`).join(' ');
    }
    if (this._chest?.type === ITEM_ROLE_GENERAL_BOX) {
      const souls = getText('store.new.text5', SOULS_FOR_KNOWN_GENERAL);
      this._tips.text = instead + souls;
    }
  }

  // Entries

  private _makeRoom(count: number): void {
    // Seven rewards make two rows: 5 * 146 = 730 wide and 2 * 186 + 44 = 416 high. The tip then
    // lies at -186, in the lowest 44 units, and the body moves up by 22 to fill the rest.
    const rows = Math.ceil(count / IN_ROW);
    this.node.setSize(STEP.x * Math.min(count, IN_ROW), STEP.y * rows + TIP_HEIGHT);
    this._tips.node.y = (TIP_HEIGHT - this.node.height) / 2;
    this._body.y = TIP_HEIGHT / 2;
  }

  private _addEntries({ rewards }: EquipmentData): void {
    // Looks take precedence over generals, and one kind holds for the whole chest. With neither in
    // it no card is made, and the button stays locked.
    this._kind = [GENERAL_SKIN, GENERAL].find((kind) =>
      rewards.some(({ costType }) => costType === kind),
    );
    // The index counts all rewards, also those without a known offer. Such a one leaves a gap, but
    // the places of the others still match the server's list.
    for (const [index, { value }] of this._kind ? rewards.entries() : []) {
      const offer = this._offerOf(value);
      if (offer) {
        this._addEntry(offer, index, rewards.length);
      }
    }
  }

  private _offerOf(id: number): Offer | null {
    const { general, generalSkin } = StaticData.instance;
    if (this._kind === GENERAL_SKIN) {
      return generalSkin.getGeneralDataBySkin(id);
    }
    const row = general.generalMap.get(id);
    return row ? new GeneralJsonData(row) : null;
  }

  private _addEntry(offer: Offer, index: number, count: number): void {
    const node = instantiate(this._itemPrefab);
    // Centres each row by the cards it holds. With seven rewards the last, index 6, is in row 1,
    // column 1 of two cards: x = 146 * (1 - 0.5) = 73 and y = 186 * (0.5 - 1) = -93.
    const [row, column] = [Math.floor(index / IN_ROW), index % IN_ROW];
    const inRow = Math.min(IN_ROW, count - row * IN_ROW);
    const rows = Math.ceil(count / IN_ROW);
    node.setPosition(STEP.x * (column - (inRow - 1) / 2), STEP.y * ((rows - 1) / 2 - row));
    // Comes before the selection below, because a tapped card finds its neighbours through its
    // parent.
    this._body.addChild(node);
    const item = node.getComponent(CollectedGeneralBoxItemView)!;
    item.init(offer, this);
    this._places.set(item, index);
    // The first card that can be chosen is selected by itself, so the player may confirm at once.
    if (!this._selected && item.canSelected) {
      item.onNodeClick();
    }
  }

  // Taking it

  private _onConfirm(): void {
    const index = this._selected && this._places.get(this._selected);
    // Compared with undefined and null one by one, since 0 is the place of the first reward.
    if (index === undefined || index === null || !this._chest) {
      return;
    }
    const choice = { index, ep_db_id: this._chest.dbId };
    if (this._kind === GENERAL_SKIN) {
      ask(Protocol.C_2_S_USE_GENERAL_SKIN_CHEST, choice, Protocol.S_2_C_USE_GENERAL_SKIN_CHEST);
    } else {
      ask(Protocol.C_2_S_USE_GENERAL_CHEST, choice, Protocol.S_2_C_USE_GENERAL_CHEST);
    }
  }

  private _onGeneralChest({ num }: Answers['S_2_C_USE_GENERAL_CHEST']): void {
    // With a count of 0 the dialog closes without a message.
    if (num > 0) {
      const text = getText('dialog.gift.text13') + num;
      congratulate(text);
    }
    this._dialog?.close();
  }

  private _onNewGeneral(id: number): void {
    const general = StaticData.instance.general.getGeneralById(id);
    if (general) {
      congratulate(general.name);
    }
  }
}
