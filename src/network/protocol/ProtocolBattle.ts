import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  objects,
  ppclass,
  report,
  short,
  text,
  uchar,
  uint,
  ushort,
} from './ProtocolBase';

// Campaign battles and their reports.

export class Protocol_C2S_RequestBattlePve extends ppclass('C_2_S_REQUEST_BATTLE_PVE') {
  battle_type = char(); // kind of campaign fight, BattlePveEnum; always PVE_NORMAL
  instance_id = uint();
  npc_id = uint();
  is_force_atk = char();
  is_show = char(); // 0 or 1: 1 asks for the battle to be shown
}

export class Protocol_C2S_RequestBattleHardPve extends ppclass('C_2_S_REQUEST_BATTLE_HARD_PVE') {
  instance_id = int();
  npc_id = int();
  is_auto = char(); // 0 for a fight from the attack button
}

export class Protocol_C2S_RequestBatlePVP extends ppclass('C_2_S_REQUEST_BATLE_PVP') {
  attacked_name_len = count(short());
  attacked_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_C2S_RepeatedBattlePve extends ppclass('C_2_S_REPEATED_BATTLE_PVE') {
  battle_type = char(); // BattlePveEnum PVE_NORMAL for normal instances, PVE_HARD for hard ones
  instance_id = uint();
  npc_id = uint();
  fight_num = uint(); // always 1
}

export class Protocol_C2S_InstanceSweep extends ppclass('C_2_S_INSTANCE_SWEEP') {
  instance_id = uint();
  npc_id = uint();
  fight_num = uint(); // always 1
}

export class Protocol_S2C_BattleRes extends ppclass('S_2_C_BATTLE_RES') {
  battle_type = uchar(); // report kind, BattleReportTypeEnum
  report_id = report();
  battle_cool_down = uint();
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_BattleFailed extends ppclass('S_2_C_BATTLE_FAILED') {
  failed_res = char(); // refusal code, BattleFailedEnum
}

export class Protocol_S2C_BattleDropedInfo extends ppclass('S_2_C_BATTLE_DROPED_INFO') {
  win_type = int(); // outcome, BattleResultEnum
  is_auto = int();
  geste = int();
  item_id = int(); // equipment item dropped, 0 for none
  jade_type = int();
  jade_num = int();
  material_id = int();
  material_num = int();
  skill_card_id = int();
  skill_card_num = int();
}

export class Protocol_S2C_BattleDropedState extends ppclass('S_2_C_BATTLE_DROPED_STATE') {
  npc_id = int();
  instance_id = int();
  result = int();
}

export class SinglePveBattleRes {
  report_id = report();
  instance_id = uint();
  npc_id = uint(); // troop; 0 marks an empty slot
  lost_soldiers = uint();
  state = char(); // outcome, BattleResultEnum
}

export class BattleDropedInfo {
  geste = int();
  item_id = int();
  jade_type = int();
  jade_num = int();
  material_id = int();
  material_num = int();
  skill_card_id = int();
  skill_card_num = int();
}

export class Protocol_S2C_RepeatedPveBattleRes extends ppclass('S_2_C_REPEATED_PVE_BATTLE_RES') {
  end_cause = char();
  battle_count = uint();
  battle_reports = objects(SinglePveBattleRes, 10); // always 10, the first battle_count used
  drop_item_count = uint();
  drop_items = objects(BattleDropedInfo, 10); // always 10
}

export class Protocol_S2C_InstanceSweepRes extends ppclass('S_2_C_INSTANCE_SWEEP_RES') {
  end_cause = char();
  evaluate = uint();
  drop_item_count = count(uint());
  drop_items = objects(BattleDropedInfo);
}
