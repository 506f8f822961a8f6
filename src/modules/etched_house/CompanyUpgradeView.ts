/*
 * Lets the player pick a stamp, compares it with its next level, and pays coin and jade to engrave
 * it. StampPanel builds the list from _stamps and calls _showChosen on a selection, which sets the
 * cost that both the labels and onUpgrade use. After confirmation, _upgrade remembers the stamp
 * and sends the request. The answer is then applied to the remembered stamp, whose count in the
 * list drops by one.
 */
import { Account } from '@/cache/account/Account';
import type { StampRecord } from '@/cache/EtchedHouse';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, Picture, ref } from '@/engine';
import { stampPicture } from '@/modules/general/equipment/stamps';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { EtchedCostRow } from '@/static_data/EtchedUpgradeCostJson';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { StampPanel } from './StampPanel';
import { StampSide } from './StampSide';
import { getUpgradeEtchName, slotOf, sortName } from './stampNames';

const CHEER = '34-Develop';

/** Engraves stamps: of the same level, they then give more. */
export class CompanyUpgradeView extends StampPanel {
  protected override readonly moduleType = HEAD_MODULE_TYPE.COMPANY_UPGRADE_PANEL;

  private _picture = ref(Picture, 'stamp');
  private _before = ref(StampSide, 'board/before');
  private _after = ref(StampSide, 'board/after');
  private _jade = ref(Label, 'board/jade/value');
  private _coin = ref(Label, 'board/coin/value');

  /**
   * Set by _showChosen and read by _showCost and onUpgrade, so the price checked on a tap is the
   * price on display.
   */
  private _cost: Pick<EtchedCostRow, 'jade' | 'coin'> = { jade: 0, coin: 0 };
  /** Stamp in the last request, as another one may be selected before the answer. */
  private _asked: StampRecord | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, this._onStampUpgradeNetworkCallback);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCost);
    // Goes through _showKnown, not a plain rebuild: it forgets the former counts, so stamps of
    // equipment that has just been loaded are not lit up as gains.
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, () => this.soon(this._showKnown));
  }

  protected override _stamps(): StampRecord[] {
    // Highest level first: levels 3, 7 and 5 are listed as 7, 5, 3.
    return Account.get().role.etchedhouse.upgradeStamps.sort(
      ({ stamp_json: one }, { stamp_json: other }) => other.level - one.level,
    );
  }

  protected override _showNone(): void {
    this._before.clear();
    this._after.clear();
    this._picture.path = '';
  }

  protected override _showChosen({ type, stamp_json }: StampRecord): void {
    const slot = slotOf(type);
    const { etched, etchedUpgradeCost } = StaticData.instance;
    const next = etched.getUpgradeEtched(slot, stamp_json.level);
    this._cost = etchedUpgradeCost.getEtchedCost(stamp_json.level) ?? this._cost;
    this._before.show(slot, stamp_json, stamp_json.level + sortName(slot, stamp_json));
    if (next) {
      this._after.show(slot, next, getUpgradeEtchName(type, next.level));
      this._picture.path = stampPicture(next);
    }
    this._showCost();
  }

  private _showCost(): void {
    const { money, orangeJade } = Account.get().role;
    const { coin, jade } = this._cost;
    this._coin.text = coin;
    // Having exactly the cost counts as enough, which agrees with the checks in onUpgrade.
    this._coin.node.color = money < coin ? INK.loss : INK.gold;
    this._jade.text = jade;
    this._jade.node.color = orangeJade < jade ? INK.loss : INK.gold;
  }

  onUpgrade(): void {
    const { money, orangeJade } = Account.get().role;
    const { coin, jade } = this._cost;
    // Taken at the tap and kept by the confirmation below, so a selection made while the question
    // is open does not change which stamp is engraved.
    const record = this._chosen?.stamp_data;
    if (coin > money) {
      warn('etched.zhuzao.text17');
    } else if (jade > orangeJade) {
      warn('etched.zhuzao.text12');
    } else if (!record) {
      warn('command.lvl.tip.1');
    } else {
      const question = markedText('company.tip.1', coin, jade);
      const tip = ConsumeTipEnum.ETCHED_UPGRADE;
      MessageBox.Show(question, '', () => this._upgrade(record), null, '', '', tip);
    }
  }

  private _upgrade(record: StampRecord): void {
    const { equip_id: epId, type: etched_type, stamp_json } = record;
    this._asked = record;
    const request = { epId, etched_type, id: stamp_json.ident };
    ask(
      Protocol.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE,
      request,
      Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE,
    );
  }

  /** Stamps on equipment have been changed by the model. */
  private _onStampUpgradeNetworkCallback(
    _answer: Answers['S_2_C_ETCHED_HOUSE_STAMP_UPGRADE'],
  ): void {
    inform('etcheds.upgrade.text16');
    if (this.node.activeInScene) {
      shine(this._picture.node, CHEER);
    }
    // Looked up again by type, level and equipment, because the list may have been rebuilt since
    // the request. Without a matching item there is no count to correct here.
    const item = this._asked && this._itemOf(this._asked);
    const record = item?.stamp_data;
    // Cleared before the early return, so a later answer cannot count the same request twice.
    this._asked = null;
    if (!item || !record) {
      return;
    }
    // The list is corrected in place instead of being rebuilt: 3 becomes 2 and only the number
    // changes, while 1 becomes 0 and the item goes back to the pool, which also clears the choice
    // if it was the chosen one.
    record.num--;
    if (record.num > 0) {
      item.updateCount(record.num);
    } else {
      this._recycle(item);
    }
  }
}
