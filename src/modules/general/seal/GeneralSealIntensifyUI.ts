/*
 * Runs a list of senior seals beside two panels, one to raise an owned seal and one to compose a
 * seal not yet owned. Records from the server rebuild the maps and the list; a chosen item then
 * reports itself by event, and that event picks the panel. Composing and resetting also note which
 * seal to choose, and the next record's refill uses that up. onLoad must run before start, because
 * start may fill the list from the cached record at once.
 */
import { Account } from '@/cache/account/Account';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo } from '@/network/protocol/ProtocolEquipment';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { GeneralSealLeftBigItem, type SeniorSeal } from './GeneralSealLeftBigItem';
import { ItemPool } from './ItemPool';
import { SealComposePanel } from './SealComposePanel';
import { SealEffectBubble } from './SealEffectBubble';
import { SealIntensifyPanel } from './SealIntensifyPanel';

const { ARMYSOUL, TIGER_AMULET, GOLD } = REWARD_GOODS_TYPE;

/** Page of the senior seals: composing two ordinary ones, upgrading and resetting them. */
export class GeneralSealIntensifyUI extends View {
  _headPrefab = prefabRef();
  _cellPrefab = prefabRef();

  private _head = ref(Node, 'head');
  private _list = ref(Node, 'node1/sv/view/content');
  private _strongPanelNode = ref(SealIntensifyPanel, 'node1/node0');
  private _composePanelNode = ref(SealComposePanel, 'node1/node1');
  private _composeEffectNode = ref(SealEffectBubble, 'nodeEffect');

  private _leftItemPool!: ItemPool<GeneralSealLeftBigItem>;
  private readonly _leftListMap = new Map<number, SeniorSeal>();
  private readonly _lowMedalsMap = new Map<number, MedalInfo>();
  private _selectBigItemCom: GeneralSealLeftBigItem | null = null;
  /** The seal to go on with when the next record comes; 0 for the one that is chosen then. */
  private _netBackItemId = 0;
  /** The seal composed last, until it has been shown. */
  private _newSealId = 0;

  override onLoad(): void {
    super.onLoad();
    this._leftItemPool = new ItemPool(this._cellPrefab, GeneralSealLeftBigItem, this._list);
    this._composePanelNode.bubble = this._composeEffectNode;
  }

  override start(): void {
    super.start();
    this._addHead();
    this.node.on('touch-start', () => {
      this._composeEffectNode.node.active = false;
    });
    this.on(EventEnum.GENERAL_SEAL_SELECT_LEFT_BIG_ITEM, this._onSelect);
    this.on(EventEnum.EQUIP_MEDAL_UPDATE, this._onRecord);
    this.hear(Protocol.S_2_C_MEDAL_INTENSIFY, this._onIntensified);
    this.hear(Protocol.S_2_C_MEDAL_COMBINE, this._onComposed);
    this.hear(Protocol.S_2_C_BUY_MEDAL, this._onBought);
    this.hear(Protocol.S_2_C_MEDAL_REBUILD, this._onDemoted);
    // The cached record fills the page right away, and the fresh one asked for afterwards replaces
    // it.
    const { sealsData } = Account.get().role.general;
    if (sealsData) {
      this._onRecord(sealsData);
    }
    askForRecord();
  }

  override onDestroy(): void {
    this._leftItemPool.destroy();
    // The last deed may have no answer yet, and the tab below hears none.
    askForRecord();
    super.onDestroy();
  }

  private _addHead(): void {
    const head = instantiate(this._headPrefab);
    this._head.addChild(head);
    head.find('close_btn')?.on('touch-start', this.disposeSelf, this);
    const view = head.getComponent(CommonHeadView);
    if (view) {
      view.title = getText('1362');
      view.resTypeAry = [ARMYSOUL, TIGER_AMULET, GOLD];
    }
  }

  // The list

  private _onRecord(info: Answers['S_2_C_MEDAL_INFO']): void {
    // Both maps are complete before the list is filled, since the refill can choose an item and
    // _onSelect hands _lowMedalsMap to the compose panel.
    this._lowMedalsMap.clear();
    this._leftListMap.clear();
    for (const row of Object.values(StaticData.instance.seniorMedal.json)) {
      // data stays undefined for a seal the lord lacks, and that is what the rest of the page
      // tests for ownership. It is the record's own object, not a copy.
      const data = info.new_medal_info.find(({ medalId }) => medalId === row.ident);
      this._leftListMap.set(row.ident, { ...row, data });
    }
    for (const seal of info.medalInfo) {
      this._lowMedalsMap.set(seal.medalId, seal);
    }
    this._fillList();
    this._strongPanelNode.startCooldown(info.cd_time);
  }

  private _fillList(): void {
    // Read before the choice is cleared. A composed or reset seal goes first, then the one chosen
    // so far; with neither, the item at index 0 is chosen.
    const wanted = this._netBackItemId || this._selectBigItemCom?.sealData.ident;
    const seals = [...this._leftListMap.values()];
    // Owned seals come first and both groups keep their order: with 1 and 3 lacking and 2 and 4
    // owned, the list runs 2, 4, 1, 3.
    const ordered = [...seals.filter(({ data }) => data), ...seals.filter(({ data }) => !data)];
    // Without this, _onSelect would see the same ident and return, and the panel would go on
    // showing the old record's seal.
    this._selectBigItemCom = null;
    this._leftItemPool.fill(ordered, (item, seal, index) =>
      item.initItem(seal, wanted ? seal.ident === wanted : index === 0),
    );
    this._netBackItemId = 0;
  }

  private _onSelect(item: GeneralSealLeftBigItem): void {
    const former = this._selectBigItemCom;
    if (former?.sealData.ident === item.sealData.ident) {
      return;
    }
    former?.selectStatus(false);
    this._selectBigItemCom = item;
    const isOwned = item.sealData.data !== undefined;
    this._strongPanelNode.node.active = isOwned;
    this._composePanelNode.node.active = !isOwned;
    if (isOwned) {
      // The flag is true just for the seal composed last, and the id is dropped as soon as an
      // owned seal is shown.
      this._strongPanelNode.show(item.sealData, item.sealData.ident === this._newSealId);
      this._newSealId = 0;
    } else {
      this._composePanelNode.show(item.sealData, this._lowMedalsMap);
    }
  }

  // Answers

  private _onIntensified({ medal_id, level }: Answers['S_2_C_MEDAL_INTENSIFY']): void {
    const seal = this._leftListMap.get(medal_id);
    if (!seal?.data) {
      return;
    }
    // Written into the record's object, so the list and the panel can show the new level without
    // asking for a new record.
    seal.data.level = level;
    // Passing false leaves the item's mark as it is; true would emit a select event.
    this._leftItemPool.items.find(({ sealData }) => sealData === seal)?.initItem(seal, false);
    if (this._selectBigItemCom?.sealData === seal) {
      this._strongPanelNode.show(seal, true);
    }
  }

  private _onComposed({ new_medal_id }: Answers['S_2_C_MEDAL_COMBINE']): void {
    const name = this._leftListMap.get(new_medal_id)?.name ?? '';
    tellGain(name + getText('rank.power.text12'));
    // Both ids wait for the next record: its refill chooses the seal, and _onSelect then flags it
    // as new.
    this._newSealId = new_medal_id;
    this._netBackItemId = new_medal_id;
  }

  private _onBought({ ret }: Answers['S_2_C_BUY_MEDAL']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      askForRecord();
    }
  }

  private _onDemoted({ medal_id, num, tigerAmulet }: Answers['S_2_C_MEDAL_REBUILD']): void {
    // The amulets are named just when there are some: 0 adds no text.
    const amulets = tigerAmulet ? `,${getText('general.seal.intensify.tip.0')}*${tigerAmulet}` : '';
    tellGain(getText('dialog.gift.text19') + num + amulets);
    this._netBackItemId = medal_id;
  }
}

const askForRecord = () => Connection.get().send(Protocol.C_2_S_MEDAL_INFO);

const tellGain = (gain: string) => informOf(markedText('bless.award.congra', gain));
