/*
 * Shows the player's overlord and the seats of his followers, and sends the requests for rewards.
 * At the start it registers its handlers, draws empty bars, fills in an overlord already known to
 * the role and then asks for the followers. From then on answers drive the screen: the buttons
 * only send, and the handlers change what is seen. Drawing the city reward or releasing a follower
 * asks for the followers again, so seats and reward button keep to the server's numbers.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Toast } from '@/core/common/Toast';
import { View } from '@/core/common/View';
import { Duration, Position, ToastColor, ToastType } from '@/core/enum/ToastEnum';
import { Button, instantiate, Label, Node, ProgressBar, prefabRef, ref } from '@/engine';
import { standingHead } from '@/modules/arena/standingHead';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  bonusOfLiege,
  MajestyReward,
  MOST_FOLLOWERS,
  NEEDED_ORDERS,
  NEEDED_VITALITY,
} from '@/rules/followers';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { FollowerItem } from './FollowerItem';

/** Screen of the player's overlord and followers. */
export class UnderlingsView extends View {
  _itemPrefab = prefabRef();

  private _majesty = ref(Node, 'left_bg/head_bg');
  private _nobody = ref(Node, 'left_bg/nobody');
  private _portrait = ref(FeastGuest, 'left_bg/head_bg/guest');
  private _name = ref(Label, 'left_bg/item_info/value');
  private _level = ref(Label, 'left_bg/item_info1/value');
  private _area = ref(Label, 'left_bg/item_info3/value');
  private _rate = ref(Label, 'left_bg/item_info4/value');
  private _orders = ref(Label, 'left_bg/bg/military');
  private _ordersBar = ref(ProgressBar, 'left_bg/bg/bar');
  private _vitality = ref(Label, 'left_bg/bg1/active');
  private _vitalityBar = ref(ProgressBar, 'left_bg/bg1/bar');
  private _getOrders = ref(Button, 'left_bg/get_military');
  private _getVitality = ref(Button, 'left_bg/get_active');
  private _list = ref(Node, 'follower_list');
  private _alone = ref(Node);
  private _getReward = ref(Button, 'get_reward');

  override start(): void {
    super.start();
    // The handlers are in place before anything is asked, so no answer can pass unheard.
    this.hear(Protocol.S_2_C_LOAD_FOLLOWER_INFO_BY_ID, this._onFollowers);
    this.hear(Protocol.S_2_C_MAJESTY_INFO, this._onMajesty);
    this.hear(Protocol.S_2_C_SUB_CITY_REWARD_DRAW, this._onSubCityReward);
    this.hear(Protocol.S_2_C_MAJESTY_REWARD_DRAW, this._onMajestyReward);
    this.hear(Protocol.S_2_C_GIVE_UP_FOLLOWER, this._onGivenUp);
    // Drawn before the known overlord, whose figures then replace the zeros; in the other order
    // they would be wiped out.
    this._showOrders(0);
    this._showVitality(0);
    // Some servers tell of him at the login only.
    const { majesty } = Account.get().role;
    if (majesty) {
      this._onMajesty(majesty);
    }
    this._askForFollowers();
  }

  onSubCityReward(): void {
    ask(Protocol.C_2_S_SUB_CITY_REWARD_DRAW, {}, Protocol.S_2_C_SUB_CITY_REWARD_DRAW);
  }

  onOrders(): void {
    this._draw(MajestyReward.ORDERS);
  }

  onVitality(): void {
    this._draw(MajestyReward.VITALITY);
  }

  private _draw(drawType: MajestyReward): void {
    // The server may answer with the overlord's data in place of a reward; ask is told to take
    // that as a refusal, and _onMajesty hears it too and sets the buttons anew.
    ask(Protocol.C_2_S_MAJESTY_REWARD_DRAW, { drawType }, Protocol.S_2_C_MAJESTY_REWARD_DRAW, {
      refusal: Protocol.S_2_C_MAJESTY_INFO,
    });
  }

  private _askForFollowers(): void {
    this.watch(Protocol.C_2_S_LOAD_FOLLOWER_INFO_BY_ID);
  }

  // Followers

  private _onFollowers(answer: Answers['S_2_C_LOAD_FOLLOWER_INFO_BY_ID']): void {
    // Both numbers must be above zero: leftNum 2 with count 0, or leftNum 0 with count 3, keeps
    // the button off.
    this._getReward.interactable = answer.leftNum > 0 && answer.count > 0;
    this._alone.active = answer.count === 0;
    for (let slot = 0; slot < MOST_FOLLOWERS; slot++) {
      // Missing seats are created and existing ones reused, so repeated answers do not add more of
      // them; every slot is filled again, the free ones included, which clears the seat of a
      // follower who has gone.
      const item = this._list.children[slot] ?? this._addItem();
      item.getComponent(FollowerItem)?.initItem(slot, answer);
    }
  }

  private _addItem(): Node {
    const item = instantiate(this._itemPrefab);
    this._list.addChild(item);
    return item;
  }

  private _onSubCityReward({ rewardNum }: Answers['S_2_C_SUB_CITY_REWARD_DRAW']): void {
    if (rewardNum > 0) {
      toast(getText('underlings.text19', rewardNum));
      this._askForFollowers();
    }
  }

  private _onGivenUp({ ret }: Answers['S_2_C_GIVE_UP_FOLLOWER']): void {
    if (ret === 0) {
      toast(getText('dialog.official.text4'));
      this._askForFollowers();
    }
  }

  // Overlord

  private _onMajesty(majesty: Answers['S_2_C_MAJESTY_INFO']): void {
    if (majesty.majestyId <= 0) {
      return;
    }
    const { officer, useOrder, vitality, leftOrderNum, leftVitalityNum } = majesty;
    // While officer is not above 0, the bars show zero whatever the answer holds.
    this._showOrders(officer > 0 ? useOrder : 0);
    this._showVitality(officer > 0 ? vitality : 0);
    this._getOrders.interactable = leftOrderNum > 0 && useOrder >= NEEDED_ORDERS;
    this._getVitality.interactable = leftVitalityNum > 0 && vitality >= NEEDED_VITALITY;
    this._showFacts(majesty);
    this._majesty.active = true;
    this._nobody.active = false;
    this._portrait.show(standingHead(Formula.generalIcon(majesty.imageType, majesty.imageId)));
  }

  private _showFacts({
    name,
    level,
    vipLvl,
    worldAreaId,
    areaId,
  }: Answers['S_2_C_MAJESTY_INFO']): void {
    // An empty name, a level of 0 or an unknown area leaves the text that is there; the rate is
    // written only together with the area.
    if (name) {
      this._name.text = name;
      if (level > 0) {
        this._level.text = level;
      }
    }
    const area = StaticData.instance.worldMap.getItemById(worldAreaId);
    if (area) {
      this._area.text = `${area.name}${areaId}${getText('vassalage7')}`;
      this._rate.text = `${bonusOfLiege(vipLvl)}%`;
    }
  }

  private _showOrders(orders: number): void {
    this._orders.text = getText('underlings.text07', orders, NEEDED_ORDERS);
    // Cut at 1, so a surplus leaves the bar full: half the needed orders give 0.5, twice as many
    // give 1. The text still shows the true number.
    this._ordersBar.progress = Math.min(1, orders / NEEDED_ORDERS);
  }

  private _showVitality(vitality: number): void {
    this._vitality.text = getText('underlings.text08', vitality, NEEDED_VITALITY);
    this._vitalityBar.progress = Math.min(1, vitality / NEEDED_VITALITY);
  }

  private _onMajestyReward({ drawType, rewardNum }: Answers['S_2_C_MAJESTY_REWARD_DRAW']): void {
    const isOfOrders = drawType === MajestyReward.ORDERS;
    // The button goes off at once, without waiting for new data; the next answer about the
    // overlord decides on it again.
    (isOfOrders ? this._getOrders : this._getVitality).interactable = false;
    inform(isOfOrders ? 'underlings.text20' : 'underlings.text21', rewardNum);
  }
}

const toast = (text: string) =>
  Toast.ShowText(text, Duration.LONG, ToastType.ONE, Position.CENTER, ToastColor.RED);
