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

export class Protocol_S2C_SeaTradeLoadShips extends ppclass('S_2_C_SEA_TRADE_LOAD_SHIPS') {
  dataLen = short();
}

export class Protocol_C2S_SeaTradeEnterPort extends ppclass('C_2_S_SEA_TRADE_ENTER_PORT') {
  portId = short();
}

export class Protocol_S2C_SeaTradeEnterPort extends ppclass('S_2_C_SEA_TRADE_ENTER_PORT') {
  ret = char();
}

export class Protocol_C2S_SeaTradeLoadSelfInfo extends ppclass('C_2_S_SEA_TRADE_LOAD_SELF_INFO') {
  portId = short();
}

export class Protocol_S2C_SeaTradeLoadSelfInfo extends ppclass('S_2_C_SEA_TRADE_LOAD_SELF_INFO') {
  accId = longlong();
  remainTime = uint();
  remainAccelerateNums = uint();
  remainRobNums = uint();
  remainVoyageNums = uint();
  cdTime = uint();
  seaTradeTimeStamp = int();
}

export class GoodsInfo {
  goodId = int();
  goodNums = int();
}

export class Protocol_C2S_SeaTradeStart extends ppclass('C_2_S_SEA_TRADE_START') {
  portId = short();
  isDownWind = char();
  goodCount = count(short());
  goods = objects(GoodsInfo);
}

export class Protocol_S2C_SeaTradeStart extends ppclass('S_2_C_SEA_TRADE_START') {
  ret = char();
}

export class Protocol_C2S_SeaTradeAccelerate extends ppclass('C_2_S_SEA_TRADE_ACCELERATE') {
  portId = short();
  accId = longlong();
}

export class Protocol_S2C_SeaTradeAccelerate extends ppclass('S_2_C_SEA_TRADE_ACCELERATE') {
  ret = char();
  accelerateCDTime = int();
}

export class Protocol_C2S_SeaTradeRob extends ppclass('C_2_S_SEA_TRADE_ROB') {
  portId = short();
  accId = longlong();
}

export class Protocol_S2C_SeaTradeRob extends ppclass('S_2_C_SEA_TRADE_ROB') {
  ret = char();
  isRobber = char();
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
  remainTime = int();
  level = int();
  cdtime = int();
  nameLen = count(short());
  name = text(36);
  pos = int();
  countryId = char();
  channelIndex = char();
  isBeAccelerated = char();
}

export class Protocol_C2S_SeaTradeShipInfo extends ppclass('S_2_C_SEA_TRADE_SHIP_INFO') {
  ship = object(SeaShip);
}
