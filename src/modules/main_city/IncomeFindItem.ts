import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import type { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** Kind of missed income. */
export class IncomeFindItem extends UIItem {
  private _name = ref(Label, 'name');
  private _half = ref(Node, 'half_btn');
  private _all = ref(Node, 'all_btn');

  private _ident = 0;

  override init({ ident, name }: { ident: INCOME_FIND_TYPE; name: string }): void {
    this._ident = ident;
    this._name.text = name;
  }

  onHalf(): void {
    this._find(REWARD_GOODS_TYPE.COIN);
  }

  onAll(): void {
    this._find(REWARD_GOODS_TYPE.GOLD);
  }

  private _find(type: REWARD_GOODS_TYPE): void {
    const request = { incomeStatus: this._ident, type };
    ask(Protocol.C_2_S_INCOME_FIND, request, Protocol.S_2_C_INCOME_FIND, {
      locks: [this._half, this._all],
      onAnswer: ({ incomeStatus }) => {
        if (((incomeStatus >> this._ident) & 1) === 0) {
          warn('maincity.find.refused');
        }
      },
    });
  }
}
