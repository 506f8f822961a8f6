/*
 * Looks up who leaves a wanted item, keeps a SweepFoe for each source and lists those the server
 * lets the player fight. Opening runs from init through onLoad to _showSources, _showLinks and
 * _askForFoes; the server's answers then fill in the counts and redraw the list. Fights start in
 * SweepFoe, which reports each one here before its request goes out. Results carry no enemy, so
 * they are matched to the fights by order alone, through the queue _fighting.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { TableView } from '@/core/common/TableView';
import { UIView } from '@/core/common/UIView';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_TYPE } from '@/core/enum/ItemEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, RichText, ref } from '@/engine';
import type { MeritOffer } from '@/modules/equipment/exchange/GeneralMeritConvertPopView';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CommonLogic } from '@/utils/CommonLogic';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { lookUp } from '../prefight/moreFights';
import { OTHER_WAYS, toPurchase, type Way } from './GeneralSweepItemSkip';
import { SweepFoe } from './SweepFoe';

const { SKILL_BOOK_TYPE, CAST_ITEM_TYPE, NEW_EQUIPMENT } = SWEEP_POP_TYPE;
const SIZE = { width: 670, height: 590 };
/** Rows that are shown at most. */
const ROOM = { equipment: 15, others: 999 };
/** Rows that can be seen at once. */
const IN_VIEW = 7;
const TEAM_BATTLE = 1;

/**
 * The enemies who leave what the player lacks: he beats them from here, one by one or all at once. Battles are not
 * played meanwhile.
 */
export class GeneralSweepPopView extends UIView {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _rt = ref(RichText, 'rt');
  private _list = ref(TableView, 'sv');
  private _noSource = ref(Node, 'tip0');
  private _noneBeaten = ref(Node, 'tip1');

  private _id = 0;
  private _curType = SKILL_BOOK_TYPE;
  private _convert: MeritOffer | null = null;
  /**
   * Room left for further enemies. _onNpcInfo lowers it by one for each row that it newly shows.
   */
  private _showCount = ROOM.others;
  private _foes: readonly SweepFoe[] = [];
  /** Another source of the same item, shown above the enemies. */
  private _way: Way | null = null;
  /**
   * The value of skipReport from before the view opened, which onDestroy puts back.
   */
  private _wasSkipping = false;
  /**
   * Enemies whose results are missing, in the order of the requests, as the answers do not name
   * them.
   */
  private readonly _fighting: SweepFoe[] = [];

  /**
   * Only stores what is wanted. The id is read according to the type, and for NEW_EQUIPMENT it is
   * an index into EQUIP_TYPE. onLoad starts the search with these values, so they have to be set
   * before it runs.
   */
  override init(id: number, type: SWEEP_POP_TYPE, convert: MeritOffer | null = null): void {
    this._id = id;
    this._curType = type;
    this._convert = convert;
    this._rt.text = '';
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onResult);
    // Handled like a battle result, so what this event carries needs a win_type too.
    this.on(EventEnum.BATTLE_GROUP_EXIT, this._onResult);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onFailed);
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onNpcInfo);
    this.hear(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, this._onTeam);
    this.hear(Protocol.S_2_C_MOPPING_UP_INSTANCE_INFO, this._onSweepInfo);
    // The remaining fights tell which requests a lost link has carried out.
    this.on(EventEnum.ROLE_LOAD, () => {
      this._fighting.length = 0;
    });
    this.onStale(this._askForFoes);
    const { battle } = Account.get().role;
    // Has to be read before the next line overwrites it, or onDestroy would leave reports skipped
    // for good.
    this._wasSkipping = battle.skipReport;
    battle.skipReport = true;
    this._addFrame();
    UIManager.instance.showLoadingRing();
    // Not awaited, so the view may be closed before the sources are found; _showLinks checks for
    // that.
    void this._showSources();
  }

  override onDestroy(): void {
    super.onDestroy();
    UIManager.instance.hideLoadingRing();
    Account.get().role.battle.skipReport = this._wasSkipping;
  }

  private _addFrame(): void {
    const frame = addFrame(this._bg, this._commonFirstUI, SIZE);
    frame.title = getText('general.sweep.tip.1');
    frame.downParent.active = true;
    frame.closeFun = () => {
      this.disposeSelf();
      // The campaign data is cleared only if the campaign view is not open, since that view would
      // still be using it.
      if (!UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
        Account.get().role.campaign.clear();
      }
    };
  }

  // Sources

  private async _showSources(): Promise<void> {
    const { equipment } = Account.get().role;
    if (this._curType === SKILL_BOOK_TYPE) {
      this._showLinks(await equipment.getSkillLinkData(this._id));
    } else if (this._curType === CAST_ITEM_TYPE) {
      const offer = this._convert;
      const links = await equipment.getLinkData(this._id);
      // Without an offer, or with a cost of 0, there is no purchase row.
      this._showLinks(links, offer && Number(offer.cost) > 0 ? toPurchase(offer) : undefined);
    } else if (this._curType === NEW_EQUIPMENT) {
      const type = EQUIP_TYPE[this._id];
      const links = (await equipment.getdropEquipmentData(type)) ?? [];
      // The other way is offered only beside enemies. If nobody leaves the equipment, the list
      // stays empty and the tip about missing sources appears.
      this._showLinks(links, links.length > 0 ? OTHER_WAYS[type] : undefined);
    }
  }

  /** Lists another way first, if there is one; enemies are seen once the server says that they can be fought. */
  private _showLinks(links: readonly EquipmentLinkData[], way?: Way): void {
    // The lookup was awaited, and the view may have been destroyed meanwhile; its nodes must not
    // be touched then.
    if (!this.isValid) {
      return;
    }
    UIManager.instance.hideLoadingRing();
    this._foes = links.map((link) => new SweepFoe(link, (foe) => this._noteFight(foe)));
    this._way = way ?? null;
    if (this._curType === NEW_EQUIPMENT) {
      // The other way takes one of the 15 rows, which leaves 14 for enemies.
      this._showCount = ROOM.equipment - (way ? 1 : 0);
    }
    // At most one of the two tips shows: no sources at all, or sources of whom none is known to be
    // beatable yet. Another way hides both, as the list then has a row.
    this._noSource.active = links.length === 0 && !way;
    this._noneBeaten.active = links.length > 0 && !way;
    this._list.init(0);
    this._redraw();
    this._askForFoes();
  }

  private _askForFoes(): void {
    // Skill cards ask for all their enemies in one request, the other types send a lookup for each
    // enemy.
    if (this._curType === SKILL_BOOK_TYPE) {
      this._askForSkills();
    } else {
      for (const { place } of this._foes) {
        lookUp(place);
      }
    }
  }

  /** Rows that are seen at once come one a frame: the first ones have to be made. */
  private _redraw(): void {
    const foes = this._foes.filter(({ isShown }) => isShown);
    const rows = this._way ? [this._way, ...foes] : foes;
    const { cellCount: before } = this._list;
    // Below 7 rows the list grows by one a run and calls itself again: 0 cells and 3 rows give 1,
    // then 2, then 3. From 7 on, the remaining rows come at once. If rows have gone, count is
    // simply their number.
    const count = before < IN_VIEW ? Math.min(before + 1, rows.length) : rows.length;
    this._list.setCellData(rows);
    // Of the two differences at most one is positive, so the list either shrinks from the end or
    // grows there.
    this._list.remove(count, before - count);
    this._list.insert(-1, count - before);
    this._list.reload();
    if (count < rows.length) {
      this.soon(this._redraw);
    }
  }

  private _askForSkills(): void {
    if (!this.isValid || this._foes.length === 0) {
      return;
    }
    // Keeps the order of _foes, because _onSweepInfo matches the answers to the enemies by index.
    const instances = this._foes.map(({ place }) => {
      return { instanceId: place.instance_id, npcId: place.npc_id };
    });
    const request = { instances };
    Connection.get().send(Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO, request);
  }

  // Messages of the server

  private _onNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const { instance_id, npc_id, counts, force_couts, is_pass, is_can_atk } = info;
    // Goes on after a match, so that an enemy listed twice is updated in both rows.
    for (const foe of this._foes) {
      if (foe.place.instance_id !== instance_id || foe.place.npc_id !== npc_id) {
        continue;
      }
      const wasShown = foe.isShown;
      // An enemy already listed stays even when no room is left; a new one needs a free row. With
      // 14 places and 20 enemies, the last six to be reported remain hidden.
      foe.isShown = Boolean(is_pass || is_can_atk) && (wasShown || this._showCount > 0);
      if (foe.isShown) {
        // Only an additional line takes room.
        this._showCount -= wasShown ? 0 : 1;
        Object.assign(foe.link, { leftTime: counts, forceTime: force_couts });
        this._noneBeaten.active = false;
      }
    }
    this.soon(this._redraw);
  }

  private _onSweepInfo({ items }: Answers['S_2_C_MOPPING_UP_INSTANCE_INFO']): void {
    // The items can be matched by index only if _askForSkills has asked for them, which it does
    // for skill cards alone.
    if (this._curType !== SKILL_BOOK_TYPE) {
      return;
    }
    for (const [index, foe] of this._foes.entries()) {
      // An enemy for whom no item has come counts as not beaten.
      const { passNum = 0, forceNum = HIDDEN } = items[index] ?? {};
      foe.isShown = forceNum !== HIDDEN;
      // Whatever number comes with who is not beaten yet, he cannot be swept.
      const leftTime = foe.isShown ? passNum : 0;
      Object.assign(foe.link, { leftTime, forceTime: forceNum });
    }
    this._noneBeaten.active = false;
    // If no enemy can be swept, the view says that there is no source, although links were found.
    this._noSource.active = !this._foes.some(({ isShown }) => isShown);
    this.soon(this._redraw);
  }

  private _onTeam(): void {
    Connection.get().send(Protocol.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: TEAM_BATTLE });
  }

  // Fights

  private _noteFight(foe: SweepFoe): void {
    // Called by SweepFoe before it sends the request, so the fight is queued before its result can
    // arrive.
    this._fighting.push(foe);
  }

  private _onResult({ win_type }: { win_type: number }): void {
    // Taken off first, whatever the outcome, so that the next result meets the next fight. A
    // result that comes while nothing is queued belongs to no row and is dropped.
    const foe = this._fighting.shift();
    if (!foe) {
      return;
    }
    const { link } = foe;
    if (win_type !== BattleResultEnum.WIN) {
      warn('sweep.error.tip.1');
    } else if (foe.isForce) {
      // Counted here because the next paid attack is priced by this number. The row does not show
      // it, so no redraw is needed.
      link.forceTime = (link.forceTime ?? 0) + 1;
    } else if (this._curType === CAST_ITEM_TYPE) {
      // Asks the server for the new count instead of counting down; the answer reaches the row
      // through _onNpcInfo.
      lookUp(foe.place);
    } else {
      // Only a victory uses up a fight of the day, so "(5/5)" becomes "(4/5)".
      link.leftTime = (link.leftTime ?? 0) - 1;
      this.soon(this._redraw);
    }
  }

  private _offerOrders(): void {
    if (CommonLogic.instance.checkOrder()) {
      CommonLogic.instance.buyOrder();
    }
  }

  private _onFailed(): void {
    // A refused fight brings no result. Left in the queue, it would take the result of the next
    // one.
    this._fighting.shift();
  }

  /** Fights everybody in the list who still can be fought today, as long as there are military orders for it. */
  onOnKeySweepClick(): void {
    // Read once before the loop; the sum in needed is held against this number.
    const orders = Account.get().role.militaryOrder;
    let needed = 0;
    for (const foe of this._foes) {
      // Team fights are left out, as fight() would close this view and lead to the map. Enemies
      // without fights left are left out too, or fight() would ask about a reset or a paid attack.
      if (foe.isForTeams || (foe.link.leftTime ?? 0) <= 0) {
        continue;
      }
      needed += foe.orders;
      // Checked before the fight starts. With 2 orders and enemies who cost 1 each, two are
      // fought; the third brings needed to 3, so orders are offered and the loop ends.
      if (orders > 0 && needed > orders) {
        this._offerOrders();
        break;
      }
      foe.fight();
    }
    if (this._curType === SKILL_BOOK_TYPE) {
      this._askForSkills();
    }
  }
}

/** Told of enemies whom the player has not beaten yet. */
const HIDDEN = -1;
