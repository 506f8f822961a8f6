import { char, int, ppclass } from './ProtocolBase';

// The list of daily missions.

export class Protocol_C2S_ShowDailyInfo extends ppclass('C_2_S_SHOW_DAILY_INFO') {}

export class Protocol_S2C_ShowDailyInfo extends ppclass('S_2_C_SHOW_DAILY_INFO') {
  challenge_type = int();
  challenge_remain_time = int(); // seconds until the next challenge cup begins
  is_exists_challenger = char(); // non-zero when the cup has a challenger
  is_chip_challenger = char(); // non-zero when the player has placed a chip (bet) in the cup
  is_chip_challenge_hang_up = char(); // non-zero when the player's chip state is the hang-up state
  city_challenge_num = int();
  world_boss_state = int(); // state of the world boss; 1 = open for attacks
  world_boss_hit_left_time = int();
  left_quest_times = int();
  elite_attack_left_num = int();
  elite_attack_total_num = int();
}
