import { Account } from '@/cache/Account';
import type { EquipmentLinkData } from '@/cache/EquipmentLinkData';
import { UIView } from '@/core/common/UIView';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_TYPE } from '@/core/enum/ItemEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import { CommonFirstUIItem } from '@/modules/common_ui/CommonFirstUIItem';
import type { MeritOffer } from '@/modules/equipment/exchange/GeneralMeritConvertPopView';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CommonLogic } from '@/utils/CommonLogic';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { GeneralSweepItem } from './GeneralSweepItem';
import { GeneralSweepItemSkip, OTHER_WAYS } from './GeneralSweepItemSkip';

const { SKILL_BOOK_TYPE, CAST_ITEM_TYPE, NEW_EQUIPMENT } = SWEEP_POP_TYPE;
const SIZE = { width: 670, height: 590 };
/** Rows that are shown at most. */
const ROOM = { equipment: 15, others: 999 };
const ROWS_PER_FRAME = 8;
const TEAM_BATTLE = 1;

/**
 * The enemies who leave what the player lacks: he beats them from here, one by one or all at once. Battles are not
 * played meanwhile.
 */
export class GeneralSweepPopView extends UIView {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _rt = ref(RichText, 'rt');
  private _content = ref(Node, 'sv/view/content');
  private _enemyRow = ref(Node, 'item0');
  private _wayRow = ref(Node, 'item1');
  private _noSource = ref(Node, 'tip0');
  private _noneBeaten = ref(Node, 'tip1');

  private _id = 0;
  private _curType = SKILL_BOOK_TYPE;
  private _convert: MeritOffer | null = null;
  private _showCount = ROOM.others;
  private _skillLinkData: readonly EquipmentLinkData[] = [];
  private _wasSkipping = false;
  /** Those whose fights have no result yet, in their order: the answers do not say whom they are about. */
  private readonly _fighting: GeneralSweepItem[] = [];

  override init(id: number, type: SWEEP_POP_TYPE, convert: MeritOffer | null = null): void {
    this._id = id;
    this._curType = type;
    this._convert = convert;
    this._showCount = type === NEW_EQUIPMENT ? ROOM.equipment : ROOM.others;
    this._rt.text = '';
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onResult);
    this.on(EventEnum.BATTLE_GROUP_EXIT, this._onResult);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onFailed);
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onNpcInfo);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, this._onTeam);
    this.hear(Protocol.S_2_C_MOPPING_UP_INSTANCE_INFO, this._onSweepInfo);
    const { battle } = Account.get().role;
    this._wasSkipping = battle.skipReport;
    battle.skipReport = true;
    this._addFrame();
    UIManager.instance.showLoadingRing();
    void this._showSources();
  }

  override onDestroy(): void {
    super.onDestroy();
    UIManager.instance.hideLoadingRing();
    Account.get().role.battle.skipReport = this._wasSkipping;
  }

  private _addFrame(): void {
    const node = instantiate(this._commonFirstUI);
    const frame = node.getComponent(CommonFirstUIItem);
    this._bg.addChild(node);
    if (frame) {
      frame.title = getText('general.sweep.tip.1');
      frame.setSize(SIZE.width, SIZE.height);
      frame.downParent.active = true;
      frame.closeFun = () => {
        this.disposeSelf();
        Account.get().role.campaign.clear();
      };
    }
  }

  // Sources

  private async _showSources(): Promise<void> {
    const { equipment } = Account.get().role;
    if (this._curType === SKILL_BOOK_TYPE) {
      this._skillLinkData = await equipment.getSkillLinkData(this._id);
      this._showLinks(this._skillLinkData, () => this._askForSkills());
    } else if (this._curType === CAST_ITEM_TYPE) {
      const links = await equipment.getLinkData(this._id);
      const offer = this._convert;
      this._showLinks(
        links,
        null,
        offer && Number(offer.cost) > 0 ? (way) => way.showPurchase(offer) : null,
      );
    } else if (this._curType === NEW_EQUIPMENT) {
      const type = EQUIP_TYPE[this._id];
      const links = (await equipment.getdropEquipmentData(type)) ?? [];
      const other = links.length > 0 ? OTHER_WAYS[type] : undefined;
      this._showCount -= other ? 1 : 0;
      this._showLinks(links, null, other ? (way) => way.showWay(other) : null);
    }
  }

  /** Lists another way first, if there is one; enemies are seen once the server says that they can be fought. */
  private _showLinks(
    links: readonly EquipmentLinkData[],
    onReady: (() => void) | null,
    fillWay: ((way: GeneralSweepItemSkip) => void) | null = null,
  ): void {
    if (!this.isValid) {
      return;
    }
    UIManager.instance.hideLoadingRing();
    this._content.destroyChildren();
    if (fillWay) {
      const node = this._addRow(this._wayRow);
      const way = node.getComponent(GeneralSweepItemSkip);
      node.active = true;
      if (way) {
        fillWay(way);
      }
    }
    this._noSource.active = links.length === 0 && !fillWay;
    this._noneBeaten.active = links.length > 0 && !fillWay;
    this._inTurn(
      links,
      (link) => this._addEnemy(link),
      () => {
        if (links.length > 0) {
          onReady?.();
        }
      },
    );
  }

  private _addEnemy(link: EquipmentLinkData): void {
    const row = this._addRow(this._enemyRow).getComponent(GeneralSweepItem);
    if (row) {
      row.link = link;
      row.onFight = (fighter) => this._noteFight(fighter);
      if (this._curType !== SKILL_BOOK_TYPE) {
        row.lookUp();
      }
    }
  }

  /** A few in each frame: some materials have so many sources that the screen would halt. */
  private _inTurn<Item>(
    items: readonly Item[],
    work: (item: Item) => void,
    onDone: () => void = () => {},
  ): void {
    items.slice(0, ROWS_PER_FRAME).forEach(work);
    const others = items.slice(ROWS_PER_FRAME);
    if (others.length > 0) {
      this.scheduleOnce(() => this._inTurn(others, work, onDone));
    } else {
      onDone();
    }
  }

  private _addRow(template: Node): Node {
    const node = cloneNode(template);
    this._content.addChild(node);
    return node;
  }

  private get _rows(): GeneralSweepItem[] {
    return this._content.children.flatMap((node) => node.getComponent(GeneralSweepItem) ?? []);
  }

  private _askForSkills(): void {
    const instances = this._skillLinkData.map(({ campaignId, npcId }) => {
      return { instanceId: Number(campaignId), npcId: Number(npcId) };
    });
    const request = { count: instances.length, instances };
    Connection.get().send(Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO, request);
  }

  // What the server tells

  private _onNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const { instance_id, npc_id, counts, force_couts, is_pass, is_can_atk } = info;
    for (const row of this._rows) {
      if (row.foe.instance_id !== instance_id || row.foe.npc_id !== npc_id) {
        continue;
      }
      const isShown = row.node.active;
      if ((is_pass || is_can_atk) && (isShown || this._showCount > 0)) {
        // Only who comes anew takes room.
        this._showCount -= isShown ? 0 : 1;
        Object.assign(row.link, { leftTime: counts, forceTime: force_couts });
        row.showCounts();
        this._noneBeaten.active = false;
      } else {
        row.node.active = false;
      }
    }
  }

  private _onSweepInfo({ items }: Answers['S_2_C_MOPPING_UP_INSTANCE_INFO']): void {
    if (this._curType !== SKILL_BOOK_TYPE) {
      return;
    }
    const rows = this._rows;
    const seen = rows.filter((_, index) => (items[index]?.forceNum ?? HIDDEN) !== HIDDEN);
    for (const [index, row] of rows.entries()) {
      const { passNum = 0, forceNum = HIDDEN } = items[index] ?? {};
      Object.assign(row.link, { leftTime: passNum, forceTime: forceNum });
    }
    this._noneBeaten.active = false;
    this._noSource.active = seen.length === 0;
    this._inTurn(rows, (row) => {
      if (seen.includes(row)) {
        row.showCounts();
      } else {
        row.node.active = false;
      }
    });
  }

  private _onTeam(): void {
    Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: TEAM_BATTLE });
  }

  // Fights

  private _noteFight(row: GeneralSweepItem): void {
    this._fighting.push(row);
    Account.get().role.general.sweepItemCom = row;
  }

  private _onResult({ win_type }: { win_type: number }): void {
    const row = this._fighting.shift();
    if (!row) {
      return;
    }
    const { link } = row;
    if (win_type !== BattleResultEnum.WIN) {
      warn('sweep.error.tip.1');
    } else if (row.isForce) {
      link.forceTime = (link.forceTime ?? 0) + 1;
    } else if (this._curType === CAST_ITEM_TYPE) {
      row.lookUp();
    } else {
      link.leftTime = (link.leftTime ?? 0) - 1;
      row.showCounts();
    }
  }

  private _offerOrders(): void {
    if (CommonLogic.instance.checkOrder()) {
      CommonLogic.instance.buyOrder();
    }
  }

  private _onFailed(): void {
    this._fighting.shift();
  }

  /** Fights everybody in the list who still can be fought today, as long as there are military orders for it. */
  onOnKeySweepClick(): void {
    const orders = Account.get().role.militaryOrder;
    let needed = 0;
    for (const row of this._rows) {
      if (row.isForTeams || (row.link.leftTime ?? 0) <= 0) {
        continue;
      }
      needed += row.orders;
      if (orders > 0 && needed > orders) {
        this._offerOrders();
        break;
      }
      row.fight();
    }
    if (this._curType === SKILL_BOOK_TYPE && this._skillLinkData.length > 0) {
      this._askForSkills();
    }
  }
}

/** Told of enemies whom the player has not beaten yet. */
const HIDDEN = -1;
