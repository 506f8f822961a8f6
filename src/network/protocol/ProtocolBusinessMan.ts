/*
 * Describes the exchange of jade, epiphany materials and deity stones, along with a fixed set of
 * resource figures. The records are flat apart from the deity stone info, which holds a counted
 * list. An exchange request and its reply have the same fields but stay separate classes, because
 * the type string also tells the direction.
 */
import { count, int, objects, ppclass, short, uint } from './ProtocolBase';

// The businessman and his jade.

export class Protocol_S2C_LoadRewardGeneralResourceINFO extends ppclass(
  'S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO',
) {
  bun_num = uint();
  meat_num = uint();
  wine_num = uint();
  reward_order = uint();
  pearl = uint();
  jade = uint();
  censer = uint();
  amber = uint();
  sapphire = uint();
  langyaJade = uint();
}

export class Protocol_S2C_ExchangeJadeInfo extends ppclass('S_2_C_EXCHANGE_JADE_INFO') {
  goldcost = int();
  exchangeScale = int();
}

export class Protocol_S2C_ExchangeJadeOrange extends ppclass('S_2_C_EXCHANGE_JADE_ORANGE') {
  exchangeNum = int();
}

export class Protocol_S2C_EpiphanyMaterialExchange extends ppclass(
  'S_2_C_EPIPHANY_MATERIAL_EXCHANGE',
) {
  id = int();
  num = int();
}

export class Protocol_S2C_MaterialsDeitystonesExchanges extends ppclass(
  'S_2_C_MATERIALS_DEITYSTONES_EXCHANGES',
) {
  id = int();
  num = int();
}

export class DeityStonesMaterials {
  mType = short();
  mCount = int();
}

export class Protocol_S2C_MaterialsDeitystonesInfo extends ppclass(
  'S_2_C_MATERIALS_DEITYSTONES_INFO',
) {
  count = count(short());
  /**
   * Stops early if the buffer runs out: a count of 4 with bytes for just two records yields two
   * entries, so materials.length, not count, tells how many were read.
   */
  materials = objects(DeityStonesMaterials);
}

export class Protocol_C2S_ExchangeJadeOrange extends ppclass('C_2_S_EXCHANGE_JADE_ORANGE') {
  exchangeNum = int();
}

export class Protocol_C2S_LoadRewardResourceInfo extends ppclass(
  'C_2_S_LOAD_REWARD_RESOURCE_INFO',
) {}

export class Protocol_C2S_EpiphanyMaterialExchange extends ppclass(
  'C_2_S_EPIPHANY_MATERIAL_EXCHANGE',
) {
  id = int();
  num = int();
}

export class Protocol_C2S_ExchangeDeityStones extends ppclass('C_2_S_EXCHANGES_DEITYSTONES') {
  id = int();
  num = int();
}
