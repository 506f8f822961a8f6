/*
 * Describes the messages of elite instances and elite cards: entering, attacking by hand or
 * automatically, reading progress, and buying or using cards. Instance messages are matched by
 * ident and card messages by card_id. Replies do not share one success field, so each has to be
 * read by its own rule.
 */
import { char, count, int, objects, ppclass, short, text } from './ProtocolBase';

// Elite instances and cards.

export class Protocol_S2S_EliteCardBuy extends ppclass('S_2_S_ELITE_CARD_BUY') {
  card_id = int();
  num = int();
}

export class EliteReward {
  cost_type = int(); // reward type (a REWARD_GOODS_TYPE)
  value = int();
  id = int();
}

/**
 * The id string begins with S_2_S although the class name says S2C.
 */
export class Protocol_S2C_EliteCardUse extends ppclass('S_2_S_ELITE_CARD_USE') {
  card_id = int();
  /**
   * Measures the reward run with an int; 0 leaves elite_reward_ary empty.
   */
  count = count(int());
  elite_reward_ary = objects(EliteReward);
}

export class Protocol_C2S_EliteInstanceEnter extends ppclass('C_2_S_ELITE_INSTANCE_ENTER') {
  ident = int();
}

export class Protocol_S2C_EliteInstanceProcess extends ppclass('S_2_C_ELITE_INSTANCE_PROCESS') {
  ident = int();
  index = int();
}

export class Protocol_C2S_EliteInstanceAttack extends ppclass('C_2_S_ELITE_INSTANCE_ATTACK') {
  ident = int();
  is_show = char(); // 1 when the battle report is to be played, else 0
}

/**
 * Success is 1 here, unlike the result fields elsewhere that use 0: with progress at 4, result 1
 * moves it to 5.
 */
export class Protocol_S2C_EliteInstanceAttack extends ppclass('S_2_C_ELITE_INSTANCE_ATTACK') {
  ident = int();
  index = int();
  result = int(); // 1 when the attack won (the progress then advances by one)
}

export class Protocol_C2S_EliteInstanceInfo extends ppclass('C_2_S_ELITE_INSTANCE_INFO') {
  ident = int();
}

export class Protocol_S2C_EliteInstanceInfo extends ppclass('S_2_C_ELITE_INSTANCE_INFO') {
  ident = int();
  attack_left = int();
  index = int();
  auto_attack = int(); // non-zero when the instance may be auto-attacked
}

export class Protocol_C2S_EliteInstanceAutoAttack extends ppclass(
  'C_2_S_ELITE_INSTANCE_AUTO_ATTACK',
) {
  ident = int();
  attack_num = int();
}

export class Protocol_S2C_EliteInstanceAutoAttack extends ppclass(
  'S_2_C_ELITE_INSTANCE_AUTO_ATTACK',
) {
  ident = int();
  geste = int();
  /**
   * Made with int, not count, so it measures no following list and is a value in its own right.
   */
  count = int();
}

export class Protocol_C2S_EliteInstanceCardInfo extends ppclass('C_2_S_ELITE_INSTANCE_CARD_INFO') {}

export class Protocol_S2C_EliteCardsInfo extends ppclass('S_2_C_ELITE_CARDS_INFO') {
  buy_num = int();
  len = count(short());
  /**
   * Given no maximum length, unlike the text fields that take a limit; len alone states how long
   * it is.
   */
  card_info = text();
}

export class Protocol_C2S_EliteInstanceGuide extends ppclass('C_2_S_ELITE_INSTANCE_GUIDE') {
  ident = int();
  country_id = int();
}

export class Protocol_C2S_EliteCardBuy extends ppclass('C_2_S_ELITE_CARD_BUY') {
  card_id = int();
  value = int();
}

export class Protocol_C2S_EliteCardUse extends ppclass('C_2_S_ELITE_CARD_USE') {
  card_id = int();
}
