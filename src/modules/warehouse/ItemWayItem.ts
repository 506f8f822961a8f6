/*
 * Shows one way to an item and carries it out when its button is pressed. The content in `obj`
 * decides everything: an `EquipmentLinkData` is an enemy to fight, and a route is a purchase, a
 * screen or an elite chapter. Starting the row shows the matching panel and, for enemies and elite
 * chapters, asks the server for the current counts. Rows in a list hear the same messages, so the
 * handlers compare idents, or check whether this row began the fight, before they change anything.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { ask } from '@/core/common/ask';
import { showModule } from '@/core/common/showModule';
import { UIItem } from '@/core/common/UIItem';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { AttackLogicEnum, CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ELITE_IDENT, SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, RichText, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn, warnOf } from '@/utils/warn';
import { AttackLogic } from '../campaign/AttackLogic';
import { EliteMaxInfo } from '../campaign/EliteMaxInfo';
import { fight, fightHard } from '../campaign/prefight/fightRequests';
import { lookUp } from '../campaign/prefight/moreFights';
import { closeGenerals } from '../campaign/sweep/closeGenerals';
import { tellEliteRewards } from '../campaign/tellEliteRewards';
import type { ItemWayRoute } from './ItemWayRoute';

const { CROPS, TEAM } = NpcTypeEnum;
/** Level from which generals can be sent for equipment. */
const DELEGATION_LEVEL = 100;
const GREEN = 0x00ff6c;
/** A row about an elite chapter tells more. */
const ELITE_HEIGHT = 150;
/** Seconds until the same enemy can be attacked again. */
const PAUSE = 0.5;

/** Way to get an item, with its button: a fight, a purchase, a screen, or an elite chapter. */
export class ItemWayItem extends UIItem {
  /** The fight of a hard chapter has no result yet. */
  openSkip = false;

  /**
   * The refs find their nodes by path, so the paths must match the names in the row's prefab.
   */
  private _btnNode = ref(Button, 'go_btn');
  private _btnText = ref(Label, 'go_btn/Background/label');
  private _singleNode = ref(Node, 'singleNode');
  private _routeName = ref(Label, 'singleNode/name');
  private _price = ref(Label, 'singleNode/price');
  private _battleNode = ref(Node, 'battleNode');
  private _campaignName = ref(Label, 'battleNode/campaignName');
  private _npcLabel = ref(RichText, 'battleNode/npcLabel');
  private _itemName = ref(Label, 'battleNode/itemName');
  private _left = ref(Label, 'battleNode/left');
  private _eliteNode = ref(Node, 'eliteNode');
  private _eliteName = ref(Label, 'eliteNode/name');
  private _eliteChapter = ref(Label, 'eliteNode/chapter');
  private _eliteLeft = ref(Label, 'eliteNode/left');
  private _eliteGains = ref(Label, 'eliteNode/gains');
  private _eliteIcon = ref(Sprite, 'eliteNode/spIcon');

  private _obj: EquipmentLinkData | ItemWayRoute | null = null;
  private _eliteLeftNum = 0;
  /**
   * Null until the first info on this chapter arrives; until then `_onElite` does nothing.
   */
  private _eliteInstanceInfo: Answers['S_2_C_ELITE_INSTANCE_INFO'] | null = null;
  private _isForce = false;
  /**
   * Set by `_startAtk` and cleared by `_endFight`. It tells the row that began a fight from the
   * others that hear the same result.
   */
  private _isFighting = false;
  /**
   * False until the server says that the enemy can be attacked, so an early press offers to go to
   * the enemy's place instead.
   */
  private _canAtk = false;

  /** Content of the row, which must be set before the row starts. */
  get obj(): EquipmentLinkData | ItemWayRoute | null {
    return this._obj;
  }
  set obj(obj: EquipmentLinkData | ItemWayRoute) {
    // The content has to be stored first, because `_eliteIdent` reads it. The height is set here
    // and not in `start`, so that a list can already measure the row when it has been added.
    this._obj = obj;
    if (this._eliteIdent) {
      this.node.height = ELITE_HEIGHT;
    }
  }

  override start(): void {
    for (const node of [this._singleNode, this._battleNode, this._eliteNode]) {
      node.active = false;
    }
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_INFO, this._onEliteInstanceInfo);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, this._onEliteInstanceAutoAtk);
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onInstanceNpcInfo);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onBattleDropedInfo);
    // A refused fight has no result: the next one is that of another row.
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._endFight);
    // Comes after the listeners, since showing the row can send requests whose answers they take.
    this._show();
  }

  // Display

  private _show(): void {
    const { _obj: obj } = this;
    // The class test comes first and narrows the union, so that the later branches can read
    // `type`. A row without content keeps all its panels hidden.
    if (obj instanceof EquipmentLinkData) {
      this._updateForLinkData(obj);
    } else if (obj?.type === SWEEP_POP_TYPE.ELITE) {
      this._updateEliteData(obj);
    } else if (obj) {
      this._updateForSpecialType(obj);
    }
  }

  private _updateForLinkData(link: EquipmentLinkData): void {
    this._battleNode.active = true;
    this._btnText.text = getText('itemWay.btn2');
    this._campaignName.text = link.campaignName;
    this._npcLabel.text = link.npcName;
    this._itemName.text = link.equipName ?? '';
    const item = StaticData.instance.equipment.getItemById(link.equipId ?? 0);
    // The name is hidden for cast materials only; an item missing from the table gives undefined
    // here and keeps its name visible.
    this._itemName.node.active = item?.type !== ITEM_TYPE.ITEM_CAST_MATERIALS;
    // Shows the count the link already holds, if any, while `_lookUp` fetches a fresh one.
    this._showLeft(link);
    this._lookUp(link);
  }

  private _updateForSpecialType({ type, cost }: ItemWayRoute): void {
    // Besides a purchase, the types that get here lead to another screen, so they share one name
    // and one button text.
    const isPurchase = type === SWEEP_POP_TYPE.CAST_ITEM_TYPE;
    this._singleNode.active = true;
    this._routeName.text = getText(isPurchase ? 'itemWay.label0' : 'itemWay.label1');
    this._price.text = cost ? getText('itemWay.price', cost) : '';
    this._btnText.text = getText(isPurchase ? 'itemWay.btn1' : 'itemWay.btn0');
  }

  private _updateEliteData({ id }: ItemWayRoute): void {
    const { material: materials, eliteCfg, eliteCard } = StaticData.instance;
    const material = materials.getItemById(id);
    const ident = this._eliteIdent;
    this._eliteNode.active = true;
    // The button stays hidden until `_onEliteInstanceInfo` knows whether it should offer a fight
    // or a sweep.
    this._btnNode.node.active = false;
    this._eliteName.text = material?.name ?? '';
    this._eliteChapter.text = getText('itemWay.elite', eliteCfg.getItemById(ident)?.name ?? '');
    this._eliteGains.text =
      getText('itemWay.gains') + eliteCard.getCardRewardStringByCount(ident, 1);
    showAsyncImage(this._eliteIcon, material ? `images/${material.icon.toLowerCase()}` : '');
    // An ident of 0 means that no chapter has this stone: nothing is asked, and the button never
    // appears.
    if (ident) {
      this._askElite();
    }
  }

  /** Shows the number of fights left today, once it is known. */
  private _showLeft({ leftTime }: EquipmentLinkData): void {
    // Only undefined leaves the label empty. Zero is a known count and is shown as such.
    this._left.text = leftTime === undefined ? '' : getText('itemWay.left', leftTime);
  }

  // Messages of the server

  /** Updates the row, if the news is about its elite chapter. */
  private _onEliteInstanceInfo(info: Answers['S_2_C_ELITE_INSTANCE_INFO']): void {
    if (info.ident !== this._eliteIdent) {
      return;
    }
    // The info is kept because `_onElite` later takes the chapter, the mode and the count from it.
    this._eliteInstanceInfo = info;
    this._eliteLeftNum = info.attack_left;
    this._eliteLeft.text = getText('itemWay.left', info.attack_left);
    // The button text follows the same test on `auto_attack` as `_onElite`, so a change to one
    // needs the other.
    const isByHand = info.auto_attack === 0;
    this._btnText.text = getText(isByHand ? 'fight.force.text20' : 'dialog.supercampaign.text2');
    this._btnNode.node.active = true;
  }

  /**
   * Takes the counts for this row's enemy. The link's ids are turned into numbers, because a
   * strict comparison with a string would never match.
   */
  private _onInstanceNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const link = this._obj;
    if (
      !(link instanceof EquipmentLinkData) ||
      info.instance_id !== Number(link.campaignId) ||
      info.npc_id !== Number(link.npcId)
    ) {
      return;
    }
    // In `is_can_atk` zero is the value that permits the attack: with `is_pass` 0, a 0 gives true
    // and a 1 gives false. An enemy already passed can be attacked either way.
    this._canAtk = info.is_pass !== 0 || info.is_can_atk === 0;
    if (this._canAtk) {
      // The counts are written into the link itself, so `_onFight` reads them from there on the
      // next press.
      link.leftTime = info.counts;
      link.forceTime = info.force_couts;
      this._showLeft(link);
    }
  }

  // The button

  _onGoBtn(): void {
    const { _obj: obj } = this;
    if (obj instanceof EquipmentLinkData) {
      this._onFight(obj);
      return;
    }
    switch (obj?.type) {
      case SWEEP_POP_TYPE.CAST_ITEM_TYPE:
        this._askToBuy(obj);
        break;
      case SWEEP_POP_TYPE.NEW_EQUIPMENT:
        // This way also closes the generals and the exchange screen, which would otherwise lie
        // before the new one; the exclusive kind closes just the list of ways.
        this._sendOut(
          [ViewModule.ITEM_WAY_VIEW],
          [ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT],
          [ViewModule.GENERAL_EXCHANGE_VIEW],
        );
        break;
      case SWEEP_POP_TYPE.EXCLUSIVE_EQUIPMENT:
        this._sendOut([ViewModule.ITEM_WAY_VIEW]);
        break;
      case SWEEP_POP_TYPE.ELITE:
        this._onElite();
        break;
    }
  }

  private _askToBuy(route: ItemWayRoute): void {
    const question = getText('etched.zhuzao.text22', route.cost ?? 0, route.name ?? '');
    // Nothing is sent until the player confirms; a missing cost or name still gives a complete
    // question.
    MessageBox.Show(
      question,
      '5197',
      () => this._conformBuy(route),
      null,
      getText('etched.zhuzao.text24'),
    );
  }

  private _conformBuy({ id, cost = 0 }: ItemWayRoute): void {
    // Merit is checked on confirmation and not when the question opens, so it reflects what the
    // player has by then. A price equal to the merit passes.
    if (cost > Account.get().role.merit) {
      warn('cities.battle.text87');
      return;
    }
    // The row doesn't handle the result itself: `ItemWayView` hears the answer and updates the
    // number owned.
    ask(Protocol.C_2_S_BUY_EQUIPMENT, { equipmentTypeId: id }, Protocol.S_2_C_BUY_EQUIPMENT);
  }

  /** Goes to where the lord's men are sent for equipment, and closes screens that would lie before it. */
  private _sendOut(...closed: [view: ViewModule, module?: MOUDLE_TYPE][]): void {
    // The level is checked before anything is closed, so a player at level 99 gets the warning and
    // keeps the list open.
    if (Account.get().role.level < DELEGATION_LEVEL) {
      const level = StringUtil.rich(DELEGATION_LEVEL, GREEN);
      warnOf(StringUtil.format(getText('dailyMission.text'), level));
      return;
    }
    for (const [view, module] of closed) {
      UIManager.instance.hide(view, module);
    }
    showModule(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
  }

  // Elite chapters

  /** The elite chapter whose stone the row is about. */
  private get _eliteIdent(): number {
    const { _obj: obj } = this;
    const isElite = !(obj instanceof EquipmentLinkData) && obj?.type === SWEEP_POP_TYPE.ELITE;
    // Searches the table backwards, from stone to chapter. If it held 3: 501, a row with id 501
    // would give the key '3' and so the number 3; without a match the result is 0.
    const chapter = Object.entries(ELITE_IDENT).find(([, id]) => isElite && id === obj.id);
    return Number(chapter?.[0] ?? 0);
  }

  /**
   * Called when the row is shown and again after a sweep; `_onEliteInstanceInfo` takes the news
   * and refreshes the count.
   */
  private _askElite(): void {
    this.watch(Protocol.C_2_S_ELITE_INSTANCE_INFO, { ident: this._eliteIdent });
  }

  private _onElite(): void {
    const info = this._eliteInstanceInfo;
    if (!info) {
      return;
    }
    // Comes before the choice of mode, because neither a sweep nor a fight is possible without
    // attempts left.
    if (this._eliteLeftNum <= 0) {
      warn('dialog.supercampaign.text32');
    } else if (info.auto_attack !== 0) {
      // The count window gets its limit and two callbacks: one describes the gains for the number
      // chosen so far, the other starts the sweep with the final number.
      const count = Object.assign(new EliteMaxInfo(), {
        title: getText('dialog.supercampaign.text34'),
        max_value: this._eliteLeftNum,
        tips_callback: ({ cur_value }: EliteMaxInfo) =>
          StaticData.instance.eliteCard.getCardRewardStringByCount(info.ident, cur_value),
        ok_callback: (_text: string, { cur_value }: EliteMaxInfo) => this._mopUp(cur_value),
      });
      UIManager.instance.open(ViewModule.ELITE_MAX_VIEW, count);
    } else {
      const name = StaticData.instance.eliteCfg.getItemById(info.ident)?.name ?? '';
      const question = getText('dialog.supercampaign.text13', name, info.attack_left);
      // The chapter is entered from the callback, so closing the question costs no attempt.
      MessageBox.Show(question, '', () =>
        Account.get().role.campaign.enterInstance(info.ident, CampaignTypeEnum.ELITE),
      );
    }
  }

  /**
   * Sweeps the chapter `attack_num` times in one request. The number comes from the count window,
   * whose maximum is the attempts left.
   */
  private _mopUp(attack_num: number): void {
    ask(
      Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK,
      {
        ident: this._eliteIdent,
        attack_num,
      },
      Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
    );
  }

  private _onEliteInstanceAutoAtk(answer: Answers['S_2_C_ELITE_INSTANCE_AUTO_ATTACK']): void {
    if (answer.ident !== this._eliteIdent) {
      return;
    }
    tellEliteRewards(answer);
    // The sweep has used up attempts, so the count on the row is out of date until new info
    // arrives.
    this._askElite();
    // Passes the row itself, so that listeners can tell which one was swept.
    EventCenter.instance.emit(EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_WAY_EVENT, this);
  }

  // Fights

  private _onFight(link: EquipmentLinkData): void {
    const { role } = Account.get();
    const isInCompany = link.linkType === CROPS || link.linkType === TEAM;
    // The checks run from the enemy to the player's means, and the first that fails decides the
    // message. An enemy not open to attack comes first, because then the counts in the link were
    // never filled in.
    if (!this._canAtk) {
      this._showNpcBox(link);
    } else if (!role.campaign.isPassInstance(Number(link.campaignId))) {
      warn('lk.campass.text4');
    } else if (role.militaryOrder < 1) {
      warn('milleniumprison.militoryOrderlack');
    } else if ((link.leftTime ?? 0) <= 0) {
      warn(isInCompany ? 'world.boss.battle.text64' : 'itemWay.alart.timeLimit');
    } else {
      // Locks the button before either kind of fight, so a quick second tap cannot start another.
      this._rest();
      // Enemies of these two kinds are not fought from the row: the campaign opens at their place
      // instead.
      if (isInCompany) {
        this._showInCampaign(link);
      } else {
        // The attack itself is handed over as a callback, so it starts only when `attacklogic`
        // calls it.
        AttackLogic.instance.attacklogic(AttackLogicEnum.CD, link.campaignType, () =>
          this._startAtk(link, false),
        );
      }
    }
  }

  /**
   * Disables the button and enables it again after `PAUSE`, whether or not a result has come by
   * then.
   */
  private _rest(): void {
    this._btnNode.interactable = false;
    this.scheduleOnce(() => {
      this._btnNode.interactable = true;
    }, PAUSE);
  }

  private _showInCampaign({ campaignId, npcId }: EquipmentLinkData): void {
    // The generals' screen is closed first, so that it doesn't cover the campaign.
    closeGenerals();
    Account.get().role.campaign.showCampaign(Number(campaignId), Number(npcId));
  }

  /** Opens the place of an enemy who has not been beaten yet. */
  private _showNpcBox(link: EquipmentLinkData): void {
    MessageBox.Show(
      getText('itemWay.npc', link.campaignName, link.npcName),
      '',
      () => Account.get().role.campaign.showCampaign(Number(link.campaignId), Number(link.npcId)),
      null,
      getText('itemWay.btn0'),
    );
  }

  /**
   * Starts the fight and marks the row as the one waiting for its result. The flags are set before
   * the request, since `_onBattleDropedInfo` ignores a result while `_isFighting` is false.
   */
  private _startAtk({ campaignId, npcId, campaignType }: EquipmentLinkData, force = false): void {
    const enemy = { instance_id: Number(campaignId), npc_id: Number(npcId) };
    this._isForce = force;
    this._isFighting = true;
    if (campaignType === CampaignTypeEnum.HARD) {
      this.openSkip = true;
      fightHard(enemy, true);
    } else {
      fight(enemy, false, force);
    }
  }

  private _onBattleDropedInfo({ win_type }: Answers['S_2_C_BATTLE_DROPED_INFO']): void {
    const link = this._obj;
    // The handler doesn't compare enemies, so this flag is what keeps the other rows from claiming
    // the result.
    if (!this._isFighting || !(link instanceof EquipmentLinkData)) {
      return;
    }
    // Comes before the look at the outcome, so that a defeat also leaves the row ready for the
    // next fight.
    this._endFight();
    if (win_type !== BattleResultEnum.WIN) {
      warn('sweep.error.tip.1');
      return;
    }
    if (this._isForce) {
      // A forced win is added up here, starting from 0 when no count is known: undefined becomes
      // 1, and 2 becomes 3. After an ordinary win the counts are asked for anew.
      link.forceTime = (link.forceTime ?? 0) + 1;
    } else {
      this._lookUp(link);
    }
  }

  /**
   * Also hears refused fights, in each row; for a row that isn't fighting it changes nothing, as
   * both flags are false already.
   */
  private _endFight(): void {
    this._isFighting = false;
    this.openSkip = false;
  }

  /**
   * The numbers come back through `_onInstanceNpcInfo`, which matches them by the same two ids.
   */
  private _lookUp({ campaignId, npcId }: EquipmentLinkData): void {
    lookUp({ instance_id: Number(campaignId), npc_id: Number(npcId) });
  }
}
