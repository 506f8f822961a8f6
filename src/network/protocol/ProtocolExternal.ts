/*
 * Describes the exchange of a gift ticket for resources: the request sends the ticket as text, and
 * the answer gives a result code followed by one unsigned amount per resource.
 */
import { limits } from '@/config/settings';
import { char, ppclass, text, uint } from './ProtocolBase';

// Gifts that were paid for outside the game.

export class Protocol_C2S_ExternalAccountGiftPay extends ppclass(
  'C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY',
) {
  /**
   * The length limit comes from the settings, so changing it there changes this layout too.
   */
  giftTicket = text(limits.MAX_GIFT_TICKET_LEN);
}

export class Protocol_S2C_ExternalAccountGiftPay extends ppclass(
  'S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY',
) {
  retType = char();
  gold = uint();
  silver = uint();
  gest = uint();
  soul = uint();
  purpleJade = uint();
  orangeJade = uint();
  bun = uint();
  meat = uint();
  wine = uint();
  order = uint();
  credit = uint();
  rewardOrder = uint();
  insigniaNum = uint();
  pearl = uint();
  jade = uint();
  censer = uint();
  amber = uint();
  sapphire = uint();
  langyaJade = uint();
  snowLotus = uint();
  ganoderma = uint();
  polygonumMultiflorum = uint();
}
