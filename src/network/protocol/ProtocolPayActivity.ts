import { char, int, ppclass } from './ProtocolBase';

// The monthly sign-in and the investment.

export class Protocol_C2S_LoadActivitySingInfo extends ppclass('C_2_S_LOAD_ACTIVITY_SIGN_INFO') {}

export class Protocol_S2C_LoadActivitySingInfo extends ppclass('S_2_C_LOAD_ACTIVITY_SIGN_INFO') {
  year = int();
  month = int(); // current month, 1 to 12
  day = int(); // today's day of the month, from 1
  sign_info = int(); // bit i set: day i + 1 of the month is signed
  resign_count = int();
  last_sign_day = int();
}

export class Protocol_C2S_ActivitySignIn extends ppclass('C_2_S_ACTIVITY_SIGN_IN') {
  is_resign = char(); // 0: sign in for today; 1: make up the missed days
}

export class Protocol_S2C_ActivitySingIn extends ppclass('S_2_C_ACTIVITY_SIGN_IN') {
  is_resign = char();
  sign_info = int(); // the month's signed-day bits after the sign-in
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
