/*
 * Fills one row with a kind of missed income, the full amount and the two prices for getting it
 * back. Both buttons lead to _find, which sends the request and warns if the answer shows it had
 * no effect. The row does not redraw itself; IncomeFindView builds new rows on its update event.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import type { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, Node, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { type FindPrice, foundIncome, priceOfFind } from '@/rules/incomeFind';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

/**
 * Pairs each price label with the currency it shows. Without `as const` the pairs would widen to
 * arrays of mixed type, and the kind could not be passed on.
 */
const PRICES = [
  ['half', Kind.COIN],
  ['all', Kind.GOLD],
] as const;

/** Kind of missed income, with what comes back and for what. */
export class IncomeFindItem extends UIItem {
  private _name = ref(Label, 'name');
  private _half = ref(Node, 'half_btn');
  private _all = ref(Node, 'all_btn');

  private _ident = 0;

  override init({ ident, name }: { ident: INCOME_FIND_TYPE; name: string }): void {
    const { level } = Account.get().role;
    this._ident = ident;
    this._name.text = name;
    // Asked for with GOLD, the price for everything, so the row names the full amount and not the
    // half that silver brings.
    const all = foundIncome(ident, Kind.GOLD, level);
    writeText(this.node, 'gain', amount(all.costType, all.value));
    for (const [place, kind] of PRICES) {
      const price = amount(kind, priceOfFind(kind, level));
      writeText(this.node, place, getText('maincity.find.price', price));
    }
  }

  onHalf(): void {
    this._find(Kind.COIN);
  }

  onAll(): void {
    this._find(Kind.GOLD);
  }

  private _find(type: FindPrice): void {
    const request = { incomeStatus: this._ident, type };
    ask(Protocol.C_2_S_INCOME_FIND, request, Protocol.S_2_C_INCOME_FIND, {
      locks: [this._half, this._all],
      onAnswer: ({ incomeStatus }) => {
        // The request carries the kind's number in incomeStatus, but the answer carries one bit
        // for each kind. For kind 2, binary 100 shifted by 2 gives 1 and passes; binary 011 gives
        // 0 and brings the warning.
        if (((incomeStatus >> this._ident) & 1) === 0) {
          warn('maincity.find.refused');
        }
      },
    });
  }
}

/**
 * May stand below the class because it is called only from init, after the module has been
 * evaluated.
 */
const amount = (kind: Kind, value: number): string =>
  withCommas(value) + StaticData.instance.types.getCostTypeAttrById(kind, 'name');
