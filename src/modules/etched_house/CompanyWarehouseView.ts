/*
 * Lists the stamps in the bag, shows details of the chosen one, and offers to take it apart or to
 * join all stamps of a quality. StampPanel fills the list from _stamps and reports the selection
 * through _showChosen or _showNone. Taking apart has two ways, depending on quality: the account's
 * model handles ETCH stamps, and for others a request is sent that costs jade. Each action waits
 * for a confirmation.
 */
import { Account } from '@/cache/account/Account';
import type { StampRecord } from '@/cache/EtchedHouse';
import { ask } from '@/core/common/ask';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ETCH_QUALITY } from '@/core/enum/TypeEnum';
import { Picture, ref } from '@/engine';
import { CommonStampInfoUI } from '@/modules/equipment/CommonStampInfoUI';
import { stampPicture } from '@/modules/general/equipment/stamps';
import { Protocol } from '@/network/protocol/Protocol';
import { canComeApart, priceOfParts, STAMPS_FOR_NEXT } from '@/rules/etchedHouse';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { StampPanel } from './StampPanel';
import { slotOf, sortName } from './stampNames';

/** The stamps in the bag: they come apart, and two of them become one of the next level. */
export class CompanyWarehouseView extends StampPanel {
  protected override readonly moduleType = HEAD_MODULE_TYPE.COMPANY_WAREHOUSE_PANEL;

  private _picture = ref(Picture, 'stamp');
  private _info = ref(CommonStampInfoUI, 'board/nodeInfo');

  protected override _stamps(): StampRecord[] {
    return Account.get().role.etchedhouse.bagStamps;
  }

  protected override _showChosen({ type, stamp_json }: StampRecord): void {
    const stamp_type = slotOf(type);
    // _showNone hides the board when the list is empty, so it has to be switched on again for the
    // next choice.
    this._info.node.active = true;
    this._info.updateStampInfo({ stamp_data: stamp_json, stamp_type });
    this._picture.path = stampPicture(stamp_json);
  }

  protected override _showNone(): void {
    this._info.node.active = false;
    this._picture.path = '';
  }

  // Taking apart

  onResolve(): void {
    const record = this._chosen?.stamp_data;
    if (!record) {
      return;
    }
    const { level, quality } = record.stamp_json;
    if (!canComeApart(record.stamp_json)) {
      warn('etched.storage.text15');
      return;
    }
    const name = sortName(slotOf(record.type), record.stamp_json);
    // The subtraction comes before the joining of text: level 5 is announced as "5" and "4", each
    // followed by the name.
    const question = getText('etched.storage.text9', level + name, level - 1 + name);
    if (quality === ETCH_QUALITY.ETCH) {
      MessageBox.Show(question, '', () => this._decompose(record));
    } else {
      // The price depends on the jade cost of both the lower and the present level. It is handed
      // to _degrade, so the amount checked there is the one the player agreed to.
      const jade = priceOfParts(jadeOf(level - 1), jadeOf(level));
      MessageBox.Show(question + getText('company.tip.10', jade), '', () =>
        this._degrade(record, jade),
      );
    }
  }

  private _decompose(record: StampRecord): void {
    Account.get().role.etchedhouse.decompose(record);
  }

  private _degrade({ type, stamp_json }: StampRecord, jade: number): void {
    // Checked only after the confirmation, against the jade held at that moment.
    if (jade > Account.get().role.orangeJade) {
      warn('superbusiness.orangelack');
      return;
    }
    const request = { etched_type: type, id: stamp_json.ident };
    ask(
      Protocol.C_2_S_ETCHED_HOUSE_STAMP_DEGRADE,
      request,
      Protocol.S_2_C_ETCHED_HOUSE_STAMP_DEGRADE,
    );
  }

  // Putting together

  /** Composes all stamps of an `ETCH_QUALITY`. */
  onAutoUpgrade(_button: unknown, text: string): void {
    // The quality arrives as text from the button; text that is not a number becomes NaN, which
    // matches no stamp in canJoin.
    const quality = Number(text);
    MessageBox.Show(getText('etched.storage.text14.confirm'), '', () => {
      ask(
        Protocol.C_2_S_ETCHED_HOUSE_AUTO_UPGRADE,
        { quality },
        Protocol.S_2_C_ETCHED_HOUSE_AUTO_UPGRADE,
      );
      // Decides only whether the warning appears; the request above goes out either way.
      if (!this._stamps().some((stamp) => canJoin(stamp, quality))) {
        warn('etched.noPair');
      }
    });
  }
}

/** Whether there are enough of them for one of the next level. */
function canJoin({ type, num, stamp_json }: StampRecord, quality: number): boolean {
  // A stamp of the highest level has no row above it, so it does not count however many there are.
  const next = StaticData.instance.etched.getEtched(slotOf(type), stamp_json.level + 1);
  return stamp_json.quality === quality && num >= STAMPS_FOR_NEXT && next !== undefined;
}

/**
 * A level without a row costs 0, so the price can still be worked out.
 */
const jadeOf = (level: number): number =>
  StaticData.instance.etchedUpgradeCost.getEtchedCost(level)?.jade ?? 0;
