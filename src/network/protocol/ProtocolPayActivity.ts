import { char, int, ppclass } from './ProtocolBase';

export class Protocol_C2S_LoadActivitySingInfo extends ppclass('C_2_S_LOAD_ACTIVITY_SIGN_INFO') {}

export class Protocol_S2C_LoadActivitySingInfo extends ppclass('S_2_C_LOAD_ACTIVITY_SIGN_INFO') {
  year = int();
  month = int();
  day = int();
  sign_info = int();
  resign_count = int();
  last_sign_day = int();
}

export class Protocol_C2S_ActivitySignIn extends ppclass('C_2_S_ACTIVITY_SIGN_IN') {
  is_resign = char();
}

export class Protocol_S2C_ActivitySingIn extends ppclass('S_2_C_ACTIVITY_SIGN_IN') {
  is_resign = char();
  sign_info = int();
}

export class Protocol_C2S_InvestmentInfo extends ppclass('C_2_S_INVESTMENT_INFO') {
  invest_type = char();
}

export class Protocol_S2C_InvestmentInfo extends ppclass('S_2_C_INVESTMENT_INFO') {
  invest_type = char();
  status = int();
}

export class Protocol_C2S_BuyInvestment extends ppclass('C_2_S_BUY_INVESTMENT') {
  invest_type = char();
  item_type = char();
}

export class Protocol_S2C_BuyInvestment extends ppclass('S_2_C_BUY_INVESTMENT') {
  invest_type = char();
  item_type = char();
}
