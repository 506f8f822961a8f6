/*
 * Lists the seals that may go into one slot and carries out the action of the chosen one: buy, put
 * on or take off. init stores the slot and its seal before start fills the list, and an update of
 * the record fills it again. Rows report taps by event; the chosen row's status decides the
 * button's text and what a click does. Sharing runs beside this, through a small panel that leads
 * to a chat channel.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Label, Node, ref } from '@/engine';
import { ChannelShow } from '@/modules/chat/ChannelShow';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { GeneralSealBigItem, STATUS_TYPE } from './GeneralSealBigItem';
import { SealOffer } from './SealOffer';
import type { SealRecord } from './sealTexts';

const ACTIONS = {
  [STATUS_TYPE.BUY]: 'vippay.text05',
  [STATUS_TYPE.EQUIP]: 'cities.battle.text20',
  [STATUS_TYPE.UNEQUIP]: 'eq.uneqitem',
};

/** Number of visible seals. */
const IN_VIEW = 8;

/** The seals for a slot: the one in it, those that are free, and those that can still be bought. */
export class GeneralSealListPopView extends UIView {
  private _list = ref(SuperScrollView, 'panel/sv');
  private _equipLabel = ref(Label, 'panel/equipBtn/lb');
  private _nodeShare = ref(Node, 'nodeShare');
  private _shareName = ref(Label, 'nodeShare/panel/lbName');
  private _offer = ref(SealOffer, 'buy_node');

  private _selectCom: GeneralSealBigItem | null = null;
  private _curSealItem?: SealRecord;
  /** The number of the slot. */
  private _slot = 0;
  private _shareId = 0;
  private _show = new ChannelShow();

  override init(worn?: SealRecord, slot = 0): void {
    this._curSealItem = worn;
    this._slot = slot;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_SEAL_SELECT_BIG_ITEM, this._onSelect);
    this.on(EventEnum.GENERAL_SEAL_LIST_SHARE_EVENT, this._onShare);
    this.on(EventEnum.EQUIP_MEDAL_UPDATE, this._fillList);
    // Chat lines go to the same ChannelShow that onChannel starts.
    this.on(EventEnum.ON_CHAT_MESSAGE, (line) => this._show.onLine(line));
    this.hear(Protocol.S_2_C_BUY_MEDAL, this._onBought);
    this._fillList();
  }

  private _fillList(): void {
    // Before a record has come both lists are empty, and at most the worn seal is shown.
    const { medalInfo = [], new_medal_info = [] } = Account.get().role.general.sealsData ?? {};
    // Seals in other slots are left out, since a position above 0 means worn.
    const notWorn = [...new_medal_info, ...medalInfo].filter(({ pos }) => pos <= 0);
    // Descending, so free seals at 0 stand before those with a negative position.
    notWorn.sort((one, other) => other.pos - one.pos);
    const seals = this._curSealItem ? [this._curSealItem, ...notWorn] : notWorn;
    const { content, pfItemTemplate } = this._list;
    const itemOf = keepRows(
      content,
      pfItemTemplate,
      GeneralSealBigItem,
      seals,
      ({ medalId }) => medalId,
    );
    const show = (seal: SealRecord) => this._showSeal(itemOf(seal), seal);
    fillInTurns(this, seals, IN_VIEW, show, () => this._onListed());
  }

  private _showSeal(item: GeneralSealBigItem, seal: SealRecord): void {
    item.initItem(seal);
    // With no valid choice, the first row drawn chooses itself. A chosen row that is still there
    // just refreshes the button, as its status may have changed, for instance from buy to put on.
    if (!this._selectCom?.isValid) {
      item.onTouch();
    } else if (item === this._selectCom) {
      this._showAction(item);
    }
  }

  /** A seal that has just been bought lies elsewhere. */
  private _onListed(): void {
    this._list.improveDC();
    const { _list: list, _selectCom: chosen } = this;
    // No choice or no content gives 0, and a row that is not found gives -1; neither scrolls, nor
    // does a choice in first place.
    const place = (chosen && list.content?.children.indexOf(chosen.node)) ?? 0;
    if (place > 0) {
      list.scrollToIndex(place);
    }
  }

  // Choosing

  private _onSelect(item: GeneralSealBigItem): void {
    this._nodeShare.active = false;
    // The former row may have been destroyed since it was chosen, so it is unmarked just if still
    // valid.
    if (this._selectCom?.isValid) {
      this._selectCom.selectStatus(false);
    }
    this._selectCom = item;
    this._showAction(item);
  }

  private _showAction({ statusType }: GeneralSealBigItem): void {
    this._equipLabel.text = getText(ACTIONS[statusType]);
  }

  onEquip(): void {
    if (!this._selectCom) {
      return;
    }
    const { sealData, statusType } = this._selectCom;
    if (statusType === STATUS_TYPE.BUY) {
      // A record without a count opens no offer, and the click then does nothing.
      if ('count' in sealData) {
        this._offer.open(sealData);
      }
      return;
    }
    void AudioMgr.instance.playSfx('26-Adorn.mp3');
    // For slot 3, putting on sends pos 3 and taking off sends pos 0.
    ask(
      Protocol.C_2_S_MEDAL_HANDLE,
      {
        medalId: sealData.medalId,
        pos: statusType === STATUS_TYPE.EQUIP ? this._slot : 0,
      },
      Protocol.S_2_C_MEDAL_HANDLE,
    );
  }

  /** The new record fills the list. */
  private _onBought({ ret }: Answers['S_2_C_BUY_MEDAL']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      this._offer.close();
      this.watch(Protocol.C_2_S_MEDAL_INFO);
    }
  }

  // Telling others

  private _onShare({ name, id }: { name: string; id: number }): void {
    // Kept for onChannel, since nothing is sent until a channel is picked.
    this._shareId = id;
    this._shareName.text = name;
    this._nodeShare.active = true;
  }

  onChannel(_event: unknown, channel: string): void {
    // The channel arrives as text and is sent as a number.
    const type1 = Number(channel);
    this._show.start(type1, () =>
      Connection.get().send(Protocol.C_2_S_SHOW_MEDAL, { type1, itemId: this._shareId }),
    );
    this._nodeShare.active = false;
  }
}
