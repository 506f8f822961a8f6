/*
 * Declares the layouts for spending city defence credit on equipment, resources or etched items,
 * and for showing the credit held. The two exchanges each pair a request with a reply whose res
 * tells whether it was made.
 */
import { char, int, ppclass } from './ProtocolBase';

// Spending the credit of city defence.

export class Class extends ppclass('C_2_S_CITY_DEFENSE_BATTLE_BUY_EQUIP') {
  equip_id = char();
}

export class Protocol_C2S_CityDefenseBattleExchangeResource extends ppclass(
  'C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE',
) {
  credit_num = int();
  resource_type = char();
  ident = int();
}

/**
 * After res, the fields of the request return in another order, type before credit_num, and ident
 * is left out, so the two layouts cannot share code.
 */
export class Protocol_S2C_CityDefenseBattleExchangeResourceRes extends ppclass(
  'S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES',
) {
  res = char(); // 0 when the exchange was made
  resource_type = char();
  credit_num = int();
}

export class Protocol_C2S_CityDefenseBattleExchangeEtched extends ppclass(
  'C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED',
) {
  credit_num = int();
  etched_type = char();
  quality = char();
}

export class Protocol_S2C_CityDefenseBattleExchangeEtchedRes extends ppclass(
  'S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED_RES',
) {
  res = char(); // 0 when the exchange was made
  etched_type = char();
  quality = char();
  credit_num = int();
}

export class Protocol_S2C_CityDefenseBattleShowCredit extends ppclass(
  'S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT',
) {
  credit = int();
}
