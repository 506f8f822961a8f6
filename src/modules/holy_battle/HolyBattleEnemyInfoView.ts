/*
 * Shows the guard at one point of the holy battle map and sends the requests to attack or replace
 * him. init() keeps the map point, and refresh() looks up the guard there and fills the texts,
 * buttons, rewards and multiples from his type. The buttons act on the guard that the last
 * refresh() found. News arrives as events: a replaced guard is drawn anew, and new battle
 * information redraws the view or closes it. The wish for a multiple is stored in the role's data,
 * so it is still there when another guard is opened.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask, warnIfRefused } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, prefabRef, ref, Sprite, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HolyBattleSecretGuard } from '@/network/protocol/ProtocolHolyBattle';
import { FREE_REFRESHES, PRICE_OF_REFRESH } from '@/rules/holyBattle';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import type { HolyBattleEnemyRow } from '@/static_data/HolyBattleEnemyJson';
import type { HolyBattlePointRow } from '@/static_data/HolyBattleMapJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { HolyBattleChooseDoublePanel } from './HolyBattleChooseDoublePanel';
import { HolyBattleRewardItem } from './HolyBattleRewardItem';
import { puff } from './shatter';

/** Seconds after which the pop-up makes room for the fight. */
const CLOSES_AFTER = 1;
/** Position of the attack button beside the one for another guard. */
const BESIDE_REFRESH = 125;
/** Rewards of this type are a jade, and the last that is shown. */
const JADE = { rewardType: 3, ident: 817, picture: `${VexaPath.IMAGES_UI}Item/BS_7` } as const;

/** A guard at close range: the player fights him, or has another one take his post. */
export class HolyBattleEnemyInfo extends UIView {
  _prefabeRewardItem = prefabRef();

  private _lblTitle = ref(Label);
  private _lblDesc = ref(Label);
  private _lblTalk = ref(Label);
  private _lblFreeTimes = ref(Label);
  private _lblCost = ref(Label);
  private _spGold = ref(Node);
  private _spIcon = ref(Sprite);
  private _nodeReward = ref(Node);
  private _toggleCost = ref(Toggle);
  private _btnAttack = ref(Button);
  private _btnRefresh = ref(Node);
  private _btnRefresh2 = ref(Node);
  private _scriptChooseDouble = ref(
    HolyBattleChooseDoublePanel,
    'panel/multiples/nodeChooseDouble',
  );

  private _mapData!: HolyBattlePointRow;
  private _dataEnemy: Readonly<HolyBattleSecretGuard> | null = null;

  override init(row: HolyBattlePointRow): void {
    // Must be kept before refresh(), which reads the ident of the point from it.
    this._mapData = row;
    this.refresh();
  }

  override onLoad(): void {
    super.onLoad();
    this._scriptChooseDouble.onOpen = () => {
      // onClickAttack() reads this toggle, so lifting the dimming alone would still send multiple
      // 0.
      this._toggleCost.isChecked = true;
    };
    this.on(EventEnum.HOLY_BATTLE_REFRESH_GUARD, this._evtHolyBattleRefreshGuard);
    this.on(EventEnum.HOLY_BATTLE_INFO, this._evtHolyBattleInfo);
  }

  override start(): void {
    super.start();
    const { isDoubleReward } = Account.get().role.holyBattle;
    // The toggle and the dimming are both set from the stored wish, so that they agree from the
    // start.
    this._toggleCost.setSilently(isDoubleReward);
    this._scriptChooseDouble.isOpen = isDoubleReward;
  }

  // Display

  refresh(): void {
    const guard = Account.get().role.holyBattle.getEnemyAt(this._mapData.ident);
    const row = guard && StaticData.instance.holyBattleEnemy.getEnemyByIdent(guard.guardType);
    // Stored ahead of the check below: at a point without a guard this becomes null, which makes
    // both request buttons do nothing, while the old texts stay.
    this._dataEnemy = guard;
    if (!guard || !row) {
      return;
    }
    this._lblTitle.text = `${row.name}Lv.${guard.level}`;
    this._lblDesc.text = row.desc;
    // The level picks the saying and wraps round: level 7 with 3 sayings gives index 1. An empty
    // list gives an empty text.
    this._lblTalk.text = row.Talk[guard.level % row.Talk.length]?.content ?? '';
    this._showRefresh(guard.guardType);
    const picture = row.icon.replace(/\.\w+$/, '');
    showAsyncImage(this._spIcon, `${VexaPath.IMAGES_UI}HolyBattle/${picture}`);
    this._showRewards(row);
    this._scriptChooseDouble.refresh(row);
  }

  /** Demons and stones take no orders. */
  private _showRefresh(type: Type): void {
    const { refreshNum } = Account.get().role.holyBattle;
    const isFixed = type === Type.DEMON || type === Type.STONE;
    // Exactly one of fixed, free and paid holds. Once refreshNum equals FREE_REFRESHES the next
    // replacement is already paid.
    const isFree = !isFixed && refreshNum < FREE_REFRESHES;
    const isPaid = !isFixed && !isFree;
    this._lblFreeTimes.node.active = isFree;
    this._lblFreeTimes.text = getText('holybattle.lbl.text2', FREE_REFRESHES - refreshNum);
    this._btnRefresh.active = isFree;
    this._spGold.active = isPaid;
    this._lblCost.node.active = isPaid;
    this._lblCost.text = PRICE_OF_REFRESH;
    this._btnRefresh2.active = isPaid;
    // With no refresh button beside it, the attack button moves to the middle.
    this._btnAttack.node.x = isFixed ? 0 : BESIDE_REFRESH;
  }

  private _showRewards({ Reward }: HolyBattleEnemyRow): void {
    // refresh() runs again with each event, so without this the rewards would pile up.
    this._nodeReward.destroyChildren();
    for (const row of Reward) {
      const [num, value] = [toInt(row.num ?? 0), toInt(row.value)];
      if (row.rewardType === JADE.rewardType) {
        this._addReward(getCostInfoNew(Kind.EQUIPMENT, JADE.ident, num), JADE.picture);
        return;
      }
      // A row without num holds the amount in value: value 500 becomes ident 0 and amount 500.
      // Otherwise value is the ident and num the amount, so value 30 with num 2 is two pieces of
      // 30.
      this._addReward(
        num === 0
          ? getCostInfoNew(row.costType, 0, value)
          : getCostInfoNew(row.costType, value, num),
      );
    }
  }

  private _addReward(goods: CostInfoData, picture?: string): void {
    addCopy(this._nodeReward, this._prefabeRewardItem, HolyBattleRewardItem).show(goods, picture);
  }

  // News

  /** Plays the replacement of the guard. */
  private _evtHolyBattleRefreshGuard(): void {
    // Comes before the effects, so that the title which pops is already that of the new guard.
    this.refresh();
    puff(this._spIcon.node, -90, 3.4);
    pop(this._lblTitle.node);
  }

  /** A new day has come, or somebody else plays for the same lord. */
  private _evtHolyBattleInfo(): void {
    this.refresh();
    // A missing guard also fails this test, so the view closes both when he is gone and when he is
    // beaten.
    if (this._dataEnemy?.alive !== 1) {
      this.disposeSelf();
    }
  }

  // Buttons

  onToggleCost({ isChecked }: Toggle): void {
    // Kept in the role's data, from which start() sets up the next view.
    Account.get().role.holyBattle.isDoubleReward = isChecked;
    this._scriptChooseDouble.isOpen = isChecked;
  }

  onClickAttack(): void {
    if (!this._dataEnemy) {
      return;
    }
    const { double, price } = this._scriptChooseDouble.getChooseDouble();
    const { isChecked } = this._toggleCost;
    // The price matters only with the toggle on. With it off gold is not checked, and the request
    // carries multiple 0.
    if (isChecked && !canPay(price)) {
      return;
    }
    const { guardType, index } = this._dataEnemy;
    // Stays off for the rest of the view's short life, so that a double tap does not send two
    // attacks.
    this._btnAttack.interactable = false;
    // Comes before the request, so that the wait has begun by the time an answer can arrive.
    Account.get().role.battle.awaitReport();
    ask(
      Protocol.C_2_S_HOLY_BATTLE_ATTACK_GUARD,
      { guardType, index, multiple: isChecked ? double : 0 },
      [Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD, Protocol.S_2_C_BATTLE_FAILED],
      REFUSED,
    );
    // Not tied to the answer: the view also closes when the server refuses the attack.
    this.scheduleOnce(() => this.disposeSelf(), CLOSES_AFTER);
  }

  onClickRefresh(): void {
    const { refreshNum } = Account.get().role.holyBattle;
    // The order of the conditions matters, since canPay() also warns the player: it may run only
    // when there is a guard and the free replacements are used up.
    if (!this._dataEnemy || (refreshNum >= FREE_REFRESHES && !canPay(PRICE_OF_REFRESH))) {
      return;
    }
    const { guardType, index } = this._dataEnemy;
    ask(
      Protocol.C_2_S_HOLY_BATTLE_REFRESH_GUARD,
      { guardType, index },
      Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD,
      REFUSED,
    );
  }

  onClickClose(): void {
    this.disposeSelf();
  }
}

/** The server refuses a request with the present list of guards. */
const REFUSED = {
  refusal: Protocol.S_2_C_HOLY_BATTLE_INFO,
  onRefusal: warnIfRefused('holybattle.changed'),
};

/**
 * Having exactly the price is enough: 50 gold pays for 50. On false the player has already been
 * warned, so callers simply stop. Nothing is deducted here.
 */
function canPay(gold: number): boolean {
  const isRich = Account.get().role.gold >= gold;
  if (!isRich) {
    warn('rider.label.goldNotEnough');
  }
  return isRich;
}
