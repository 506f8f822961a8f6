/*
 * Declares the wire records for the straw-boat voyage, its forecast, the purchase of sailings, the
 * exchange and the rank. Field initializers run from top to bottom and take their values from the
 * buffer in that order, so the declarations are the wire format: inserting or swapping a field
 * shifts what follows it. Records without fields carry nothing but their message type.
 * BorrowArrowExChangeInfo and CrossRankInfo have no message type, because they are read as list
 * items of the exchange and rank replies.
 */
import { limits } from '@/config/settings';
import { count, int, objects, ppclass, short, text } from './ProtocolBase';

// Borrowing arrows with straw boats.

export class Protocol_S2C_Borrow_Arrow_Info extends ppclass('S_2_C_BORROW_ARROWS_INFOS') {
  sailNum = int();
  arrowNum = int();
  calculate = int(); // the forecast held for the coming voyage; 0 = none
  exp = int();
  intergate = int();
  buySailNum = int();
}

export class Protocol_S2C_Borrow_Arrow_Back extends ppclass('S_2_C_BORROW_ARROWS_BACK') {
  status = int(); // how the voyage ended, a BorrowArrowBackStatus
  sailNum = int();
  intergate = int();
  exp = int();
  addIntergate = int();
  costType = int();
  value = int();
  num = int();
}

export class Protocol_C2S_Borrow_Arrow_Info extends ppclass('C_2_S_BORROW_ARROWS_INFOS') {}

export class Protocol_C2S_Borrow_Arrow_Calcul extends ppclass('C_2_S_BORROW_ARROWS_CALCUL') {}

export class Protocol_C2S_Borrow_Arrow_Sail extends ppclass('C_2_S_BORROW_ARROWS_SAIL') {
  level = int(); // the tapped cloud: 0, 1 or 2
}

export class Protocol_C2S_Borrow_Arrow_Back extends ppclass('C_2_S_BORROW_ARROWS_BACK') {}

export class Protocol_C2S_Borrow_Arrow_BuyTimes extends ppclass('C_2_S_BORROW_ARROWS_BUY_TIMES') {
  num = int();
}

export class Protocol_C2S_Borrow_Arrow_Auto extends ppclass('C_2_S_BORROW_ARROWS_AUTO') {}

export class Protocol_C2S_Borrow_Arrow_Exchange_Infos extends ppclass(
  'C_2_S_BORROW_ARROWS_EXCHANGE_INFOS',
) {}

export class Protocol_C2S_Borrow_Arrow_Exchange_Award extends ppclass(
  'C_2_S_BORROW_ARROWS_EXCHANGE_AWARD',
) {
  index = int();
  num = int();
}

export class Protocol_C2S_Borrow_Arrow_Exchange_Rank extends ppclass('C_2_S_BORROW_ARROWS_Rank') {}

export class Protocol_S2C_Borrow_Arrow_Calcul extends ppclass('S_2_C_BORROW_ARROWS_CALCUL') {
  calculate = int(); // the forecast now held for the coming voyage; nonzero = bought
}

export class Protocol_S2C_Borrow_Arrow_Sail extends ppclass('S_2_C_BORROW_ARROWS_SAIL') {
  arrowNum = int();
  level = int();
}

export class Protocol_S2C_Borrow_Arrow_BuyTimes extends ppclass('S_2_C_BORROW_ARROWS_BUY_TIMES') {
  buySailNum = int();
}

export class BorrowArrowExChangeInfo {
  id = int();
  /**
   * A plain int, not marked by count(): it sizes no list, and Draft keeps it required.
   */
  count = int();
}

export class Protocol_S2C_Borrow_Arrow_Exchange_Infos extends ppclass(
  'S_2_C_BORROW_ARROWS_EXCHANGE_INFOS',
) {
  intergate = int();
  /**
   * The `count` being called is the imported function, since a field is reachable only through
   * `this`. A value of 3 makes exchangeInfos three records long; 0 leaves it empty.
   */
  count = count(short());
  exchangeInfos = objects(BorrowArrowExChangeInfo);
}

export class Protocol_S2C_Borrow_Arrow_Exchange_Award extends ppclass(
  'S_2_C_BORROW_ARROWS_EXCHANGE_AWARD',
) {
  index = int();
  count = int();
  intergate = int();
}

export class CrossRankInfo {
  rank = int(); // place in the rank, 1 for the first
  value = int();
  nameLen = count(short());
  /**
   * The width, not nameLen, decides how many bytes are consumed; without it the read would follow
   * nameLen and serverNameLen would be taken from the wrong place.
   */
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_Borrow_Arrow_Exchange_Rank extends ppclass('S_2_C_BORROW_ARROWS_RANK') {
  selfRank = int();
  selfValue = int(); // the player's own merit points counted for the rank
  count = count(int());
  rankInfos = objects(CrossRankInfo);
}
