/*
 * Sends a typed gift code to the server and announces what it brought. The confirm button leads to
 * the request, while the rewards are shown by the listener set up in start, which handles success
 * and refusal alike. AMOUNTS links the two sides: it names the answer's fields that hold amounts
 * and the kind of goods for each.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { EditBox, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';

/** Kinds of goods for the amounts in the answer. */
const AMOUNTS = {
  gold: Kind.GOLD,
  silver: Kind.COIN,
  gest: Kind.MILITARY,
  soul: Kind.SOULWILL,
  purpleJade: Kind.PURPLE_JADE,
  orangeJade: Kind.ORANGE_JADE,
  bun: Kind.BUN,
  meat: Kind.MEAT,
  wine: Kind.WINE,
  order: Kind.ORDERS,
  credit: Kind.EXPLOIT,
  rewardOrder: Kind.KAOSHANG,
  insigniaNum: Kind.ARMYSOUL,
  pearl: Kind.PEARL,
  jade: Kind.JADE,
  censer: Kind.CENSER,
  amber: Kind.AMBER,
  sapphire: Kind.SAPPHIRE,
  langyaJade: Kind.LANGYA_JADE,
  snowLotus: Kind.SNOW_LOTUS,
  ganoderma: Kind.GANODERMA,
  polygonumMultiflorum: Kind.POLYGONUM_MULTIFLORUM,
} as const satisfies Partial<Record<keyof Answers['S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY'], Kind>>;

/** Takes the codes of gifts that players get outside the game. */
export class GiftTicketView extends UIView {
  private _ticket = ref(EditBox);

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, this._onGift);
  }

  onConfirm(): void {
    const giftTicket = this._ticket.text.trim();
    if (giftTicket === '') {
      warn('gift.ticket.empty');
    } else {
      ask(
        Protocol.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY,
        { giftTicket },
        Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY,
      );
    }
  }

  private _onGift(answer: Answers['S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY']): void {
    // A refused code stays in the box, so the player can correct it instead of typing it again.
    if (answer.retType !== ServerRetEnum.SUCCESS) {
      warn('gift.ticket.refused');
      return;
    }
    this._ticket.text = '';
    // Notices follow the order of AMOUNTS, and amounts of 0 are passed over: gold 100, silver 0
    // and bun 5 give two notices, gold first.
    for (const [field, kind] of Object.entries(AMOUNTS)) {
      const amount = answer[field as keyof typeof AMOUNTS];
      if (amount > 0) {
        NoticeUtil.showReward(kind, amount);
      }
    }
  }
}
