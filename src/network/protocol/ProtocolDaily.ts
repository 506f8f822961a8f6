import { char, int, ppclass } from './ProtocolBase';

export class Protocol_C2S_ShowDailyInfo extends ppclass('C_2_S_SHOW_DAILY_INFO') {}

export class Protocol_S2C_ShowDailyInfo extends ppclass('S_2_C_SHOW_DAILY_INFO') {
  challenge_type = int();
  challenge_remain_time = int();
  is_exists_challenger = char();
  is_chip_challenger = char();
  is_chip_challenge_hang_up = char();
  city_challenge_num = int();
  world_boss_state = int();
  world_boss_hit_left_time = int();
  left_quest_times = int();
  elite_attack_left_num = int();
  elite_attack_total_num = int();
}
