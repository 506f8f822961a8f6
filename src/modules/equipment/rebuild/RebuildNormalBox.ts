/*
 * Lets the player pull one of three rates upwards, previews what that does to the other two and
 * what it costs, and sends the raise after a confirmation. `init` fills the tubes from the item
 * and `start` adds the ceiling, which depends on the shop. Each pull then runs from a `RateStep`
 * through `_pull` to `btnClickCallBack`, which limits the raise and refreshes tubes and cost. The
 * preview is the client's own reckoning: the rates written to the item are those in the server's
 * answer.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { askForDetails } from '@/cache/equipment/equipmentDetails';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Label, Node, Picture, type PointerInput, ref, refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ceilingOfRates, changeOfOther, priceOfRate } from '@/rules/rebuild';
import { largePicture } from '@/static_data/picturePath';
import { INK, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { RATES } from '../com/rates';
import { RateStep } from './RateStep';

/** Raises one rate of an item for silver; the other two are drawn after it. */
export class RebuildNormalBox extends UIView {
  /** Rows in the order of `RATES`, like the numbers to confirm. */
  _items = refs(RateStep);
  _confirmOlds = refs(Label);
  _confirmNums = refs(Label);

  private _picture = ref(Picture, 'panel/place/picture');
  private _itemName = ref(Label, 'panel/place/itemName');
  private _ceiling = ref(Label, 'panel/ceiling');
  private _cost = ref(Label, 'panel/costBg/value');
  private _confirmBox = ref(Node, 'confirm_box');

  private _itemData: EquipmentData | null = null;
  /** The rate that is raised, 1 to 3. */
  private _curTag = 0;
  /**
   * Points by which the chosen rate is to rise. 0 means that nothing is chosen, and neither the
   * confirmation nor the request goes ahead with it.
   */
  private _optValue = 0;
  private _shopLvl = 0;
  /** The answer names no item: only what has been asked for here counts. */
  private _isWaiting = false;

  get itemData(): EquipmentData | null {
    return this._itemData;
  }

  override init(item: EquipmentData): void {
    this._itemData = item;
    this._picture.path = largePicture(item.icon);
    this._itemName.text = item.name;
    this._itemName.node.color = QUALITY_INK[item.qualityType];
    RATES.forEach(({ value }, index) => {
      const step = this._items[index];
      step.rate = item[value];
      // Tags count from 1, so that 0 can stand for no choice; the index is therefore raised by one
      // here and lowered wherever a tag looks up a row.
      step.onPull = (event, points) => this._pull(event, index + 1, points);
    });
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET, this._rebuildEqNormalRet);
    this.atEnd(() => this._leave());
    this._shopLvl = Account.get().role.mainCity.getBuildLevelById(BuildEnum.SHOP);
    const ceiling = ceilingOfRates(this._shopLvl);
    const key = ceiling > 0 ? 'smithy.ceiling' : 'smithy.noCeiling';
    this._ceiling.text = getText(key, this._shopLvl, ceiling);
    for (const item of this._items) {
      item.ceiling = ceiling;
    }
    this._markChosen();
  }

  // Choosing

  /** The first touch of the chosen tube only takes hold of it. */
  private _pull(event: PointerInput, tag: number, points: number): void {
    // A touch reports 0 points first. On another tube that still passes, and the lower limit in
    // `btnClickCallBack` turns it into a raise of one point; on the chosen tube it would change
    // nothing.
    if (points !== 0 || tag !== this._curTag) {
      this.btnClickCallBack(event, `${tag},${points}`);
    }
  }

  /** A step: "2,10" raises the second rate by ten points more. */
  btnClickCallBack(_event: PointerInput, data: string): void {
    const [tag, step] = data.split(',').map(Number);
    // Only one rate can be raised at a time, so changing tubes drops the raise prepared on the
    // former one.
    if (tag !== this._curTag) {
      this._curTag = tag;
      this._clear();
    }
    const chosen = this._items[tag - 1];
    // Whole points only: under a ceiling of 100 a rate of 92.5 has room for 7. Rates at or above
    // the ceiling leave by the branch below.
    const room = Math.floor(ceilingOfRates(this._shopLvl) - chosen.rate);
    if (room <= 0) {
      this._optValue = 0;
      return;
    }
    // Kept between 1 and the room. With room for 7 and 3 chosen, a step of 10 gives 7 and a step
    // of -10 gives 1, so pulling down never cancels the choice altogether.
    this._optValue = Math.max(1, Math.min(room, this._optValue + step));
    for (const item of this._items) {
      const raised = chosen.rate + this._optValue;
      // The others are reckoned from the height the chosen rate will reach, not from the last
      // step, so repeated pulls add up no errors.
      item.change = item === chosen ? this._optValue : changeOfOther(item.rate, raised);
    }
    this._markChosen();
    this._refreshCost();
  }

  private _clear(): void {
    this._optValue = 0;
    for (const item of this._items) {
      // The changes go to 0 before the cost is refreshed, because `_getCost` reads them. `_curTag`
      // stays, and with it the red pearl.
      item.change = 0;
    }
    this._markChosen();
    this._refreshCost();
  }

  private _markChosen(): void {
    this._items.forEach((item, index) => {
      item.mark(index + 1 === this._curTag, this._optValue > 0);
    });
  }

  private _refreshCost(): void {
    const cost = this._getCost();
    this._cost.text = cost;
    this._cost.node.color = cost > Account.get().role.money ? INK.loss : INK.gold;
  }

  private _getCost(): number {
    const chosen = this._items[this._curTag - 1];
    // The price is the difference between two heights, so only the points above the present rate
    // are paid. Before the first choice the tag 0 finds no row and the cost is 0.
    return chosen ? priceOfRate(chosen.rate + chosen.change) - priceOfRate(chosen.rate) : 0;
  }

  // Rebuilding

  _rebuildCallBack(): void {
    // Having exactly the price is enough, in line with the colour in `_refreshCost`. Without a
    // choice the cost is 0, so the next branch answers.
    if (Account.get().role.money < this._getCost()) {
      warn('train.auto.train.text5');
    } else if (this._optValue <= 0) {
      warn('dialog.intensify.error17_1');
    } else {
      this._confirmBox.active = true;
      this._items.forEach(({ rate, change }, index) => {
        this._confirmOlds[index].text = rate;
        this._confirmNums[index].text = rate + change;
        this._confirmNums[index].node.color = change < 0 ? INK.loss : INK.gain;
      });
    }
  }

  _hideConfirmBox(): void {
    this._confirmBox.active = false;
  }

  _sureRebuild(): void {
    const chosen = RATES[this._curTag - 1];
    if (!this._itemData || !chosen || this._optValue <= 0) {
      warn('dialog.intensify.error17_1');
      return;
    }
    const { dbId: epid } = this._itemData;
    // Built before `_clear`, which sets `_optValue` to 0. That same reset makes a second press of
    // the confirming button end in the warning above instead of a second request.
    const request = { epid, rebuild_type: chosen.kind, count: this._optValue };
    this._clear();
    this._isWaiting = true;
    ask(
      Protocol.C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD,
      request,
      Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET,
    );
  }

  /** An answer that comes too late for this screen changes the item all the same. */
  private _leave(): void {
    // This screen will not hear the outstanding answer any more, so the item's details are fetched
    // instead.
    if (this._isWaiting && this._itemData) {
      askForDetails(this._itemData.dbId);
    }
  }

  private _rebuildEqNormalRet(answer: Answers['S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET']): void {
    const item = this._itemData;
    if (!this._isWaiting || !item) {
      return;
    }
    // Reset before the result is looked at, so that a refusal ends the waiting too and `_leave`
    // has nothing to fetch.
    this._isWaiting = false;
    this._hideConfirmBox();
    if (answer.ret !== ServerRetEnum.SUCCESS) {
      warn('dialog.intensify.error17');
      return;
    }
    RATES.forEach(({ value, result }, index) => {
      // The item itself is changed, not just the tubes, and both get the server's numbers in place
      // of the preview.
      item[value] = answer[result];
      this._items[index].rate = answer[result];
    });
    shine(this._picture.node, '18-Rebuild');
    // Comes after the rates are written, since the listeners redraw from the item.
    EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_UPDATE_ATTR, this);
  }
}
