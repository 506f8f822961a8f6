/*
 * Declares the messages for smelting, selling the goods, buying more attempts and switching two
 * options. The load reply gives the full state, and later replies carry just the parts their
 * action touches, so a receiver has to merge them into what it loaded.
 */
import { char, count, int, list, ppclass, short } from './ProtocolBase';

// Smelting.

export class Protocol_C2S_LoadSmeltInfo extends ppclass('C_2_S_LOAD_SMELT_INFO') {}

export class Protocol_S2C_LoadSmeltInfo extends ppclass('S_2_C_LOAD_SMELT_INFO') {
  times = int();
  /**
   * A short here but an int in the reply to buying times, so the two must not share one
   * declaration.
   */
  price = short();
  exp = int();
  level = int();
  selCrit = char(); // ASSISTANT_SET_STATE
  selGold = char(); // ASSISTANT_SET_STATE
  num = count(short());
  item = list(int);
}

export class Protocol_C2S_DoSmelt extends ppclass('C_2_S_DO_SMELT') {}

/**
 * Leaves out the price and both options, which keep the values received earlier.
 */
export class Protocol_S2C_DoSmelt extends ppclass('S_2_C_DO_SMELT') {
  result = char(); // SMELTING_ENUM
  times = int();
  exp = int();
  level = int();
  num = count(short());
  item = list(int);
}

export class Protocol_C2S_SellSmelt extends ppclass('C_2_S_SELL_SMELT') {
  type = char(); // the goods kind sold, SMELTING_GOODS_TYPE, COPPER or GOLD
}

export class Protocol_S2C_SellSmelt extends ppclass('S_2_C_SELL_SMELT') {
  type = char(); // the goods kind sold, SMELTING_GOODS_TYPE, COPPER or GOLD
  money = int();
}

export class Protocol_C2S_SmeltBuyTimes extends ppclass('C_2_S_SMELT_BUY_TIMES') {}

export class Protocol_S2C_SmeltBuyTimes extends ppclass('S_2_C_SMELT_BUY_TIMES') {
  times = int();
  price = int();
}

/**
 * Sends no wanted state; the one in force comes back in selCrit of the reply.
 */
export class Protocol_C2S_SmeltSelectCrit extends ppclass('C_2_S_SMELT_SELECT_CRIT') {}

export class Protocol_S2C_SmeltSelectCrit extends ppclass('S_2_C_SMELT_SELECT_CRIT') {
  selCrit = char(); // ASSISTANT_SET_STATE
}

export class Protocol_C2S_SmeltSelectGold extends ppclass('C_2_S_SMELT_SELECT_GOLD') {}

export class Protocol_S2C_SmeltSelectGold extends ppclass('S_2_C_SMELT_SELECT_GOLD') {
  selGold = char(); // ASSISTANT_SET_STATE
}
