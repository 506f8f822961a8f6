import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
  uint,
} from './ProtocolBase';

// Trade by sea.

/** In `pp`: SeaShip records of `dataLen` bytes in all. */
export class Protocol_S2C_SeaTradeLoadShips extends ppclass('S_2_C_SEA_TRADE_LOAD_SHIPS') {
  dataLen = short();
}

export class Protocol_C2S_SeaTradeEnterPort extends ppclass('C_2_S_SEA_TRADE_ENTER_PORT') {
  portId = short(); // port, always 0
}

export class Protocol_S2C_SeaTradeEnterPort extends ppclass('S_2_C_SEA_TRADE_ENTER_PORT') {
  ret = char(); // 0: entered; any other value: refused
}

export class Protocol_C2S_SeaTradeLoadSelfInfo extends ppclass('C_2_S_SEA_TRADE_LOAD_SELF_INFO') {
  portId = short(); // always 0
}

export class Protocol_S2C_SeaTradeLoadSelfInfo extends ppclass('S_2_C_SEA_TRADE_LOAD_SELF_INFO') {
  accId = longlong();
  remainTime = uint(); // seconds until the own voyage ends
  remainAccelerateNums = uint();
  remainRobNums = uint();
  remainVoyageNums = uint();
  cdTime = uint(); // seconds of protection left for the own fleet
  seaTradeTimeStamp = int();
}

export class GoodsInfo {
  goodId = int();
  goodNums = int(); // quantity of that good, above 0 and at most 20
}

export class Protocol_C2S_SeaTradeStart extends ppclass('C_2_S_SEA_TRADE_START') {
  portId = short(); // always 0
  isDownWind = char(); // 1: the voyage paid with gold, sailing down wind
  goodCount = count(short());
  goods = objects(GoodsInfo);
}

export class Protocol_S2C_SeaTradeStart extends ppclass('S_2_C_SEA_TRADE_START') {
  ret = char(); // 0: the fleet sailed; 1 and 2: refused
}

export class Protocol_C2S_SeaTradeAccelerate extends ppclass('C_2_S_SEA_TRADE_ACCELERATE') {
  portId = short(); // always 0
  accId = longlong();
}

export class Protocol_S2C_SeaTradeAccelerate extends ppclass('S_2_C_SEA_TRADE_ACCELERATE') {
  ret = char(); // 0: done; 1 to 4: refused
  accelerateCDTime = int();
}

export class Protocol_C2S_SeaTradeRob extends ppclass('C_2_S_SEA_TRADE_ROB') {
  portId = short(); // always 0
  accId = longlong();
}

export class Protocol_S2C_SeaTradeRob extends ppclass('S_2_C_SEA_TRADE_ROB') {
  ret = char();
  isRobber = char(); // non-zero when the receiving player is the robber
  robCDTime = int();
  objNameLen = count(short());
  objName = text(limits.MAX_ACCOUNT_NAME_LEN);
  reportId = report();
  goodId = int();
  costType = int();
  costValue = int();
}

export class Protocol_S2C_SeaTradeLoadShipsBegin extends ppclass(
  'S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN',
) {}

export class Protocol_S2C_SeaTradeLoadShipsEnd extends ppclass('S_2_C_SEA_TRADE_LOAD_SHIPS_END') {}

export class SeaShip {
  accId = longlong();
  remainTime = int(); // seconds of voyage left
  level = int();
  cdtime = int(); // seconds of protection left; 0: the ship is not protected
  nameLen = count(short());
  name = text(36);
  pos = int();
  countryId = char(); // the owner's country (1 to 3, as the role's countryId)
  channelIndex = char();
  isBeAccelerated = char();
}

export class Protocol_C2S_SeaTradeShipInfo extends ppclass('S_2_C_SEA_TRADE_SHIP_INFO') {
  ship = object(SeaShip);
}
