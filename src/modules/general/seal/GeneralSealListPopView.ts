import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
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

/** The seals for a slot: the one in it, those that are free, and those that can still be bought. */
export class GeneralSealListPopView extends UIView {
  private _list = ref(SuperScrollView, 'panel/sv');
  private _equipLabel = ref(Label, 'panel/equipBtn/lb');
  private _nodeShare = ref(Node, 'nodeShare');
  private _shareName = ref(Label, 'nodeShare/panel/lbName');
  private _offer = ref(SealOffer, 'buy_node');

  private _selectCom: GeneralSealBigItem | null = null;
  private _sealsMap: SealRecord[] = [];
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
    this.on(EventEnum.ON_CHAT_MESSAGE, (line) => this._show.onLine(line));
    this.hear(Protocol.S_2_C_BUY_MEDAL, this._onBought);
    this._fillList();
  }

  private _fillList(): void {
    const { medalInfo = [], new_medal_info = [] } = Account.get().role.general.sealsData ?? {};
    const notWorn = [...new_medal_info, ...medalInfo].filter(({ pos }) => pos <= 0);
    this._sealsMap = notWorn.sort((one, other) => other.pos - one.pos);
    if (this._curSealItem) {
      this._sealsMap.unshift(this._curSealItem);
    }
    // Keeps the selection on a seal that has just been bought.
    const chosen = this._selectCom?.sealData.medalId;
    const row = this._sealsMap.findIndex(({ medalId }) => medalId === chosen);
    this._selectCom = null;
    this._list.releaseAllItem();
    void this._list.setData(this._sealsMap, true, () => this._selectRow(Math.max(0, row)));
  }

  private _selectRow(row: number): void {
    this._list.getItem(row)?.getComponent(GeneralSealBigItem)?.onTouch();
    if (row > 0) {
      this._list.scrollToIndex(row);
    }
  }

  // Choosing

  private _onSelect(item: GeneralSealBigItem): void {
    this._nodeShare.active = false;
    const former = this._selectCom;
    if (former?.sealData.medalId === item.sealData.medalId) {
      return;
    }
    former?.selectStatus(false);
    this._selectCom = item;
    this._equipLabel.text = getText(ACTIONS[item.statusType]);
  }

  onEquip(): void {
    if (!this._selectCom) {
      return;
    }
    const { sealData, statusType } = this._selectCom;
    if (statusType === STATUS_TYPE.BUY) {
      if ('count' in sealData) {
        this._offer.open(sealData);
      }
      return;
    }
    void AudioMgr.instance.playSfx('26-Adorn.mp3');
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
    this._shareId = id;
    this._shareName.text = name;
    this._nodeShare.active = true;
  }

  onChannel(_event: unknown, channel: string): void {
    const type1 = Number(channel);
    this._show.start(type1, () =>
      Connection.get().send(Protocol.C_2_S_SHOW_MEDAL, { type1, itemId: this._shareId }),
    );
    this._nodeShare.active = false;
  }
}
