import { limits } from '@/config/settings';
import { char, count, int, list, ppclass, text, ushort } from './ProtocolBase';

// The assistant, which does daily work.

export class Protocol_C2S_AssistantSetting extends ppclass('C_2_S_ASSISTANT_SETTING') {
  settingInfoLen = count(ushort());
  settingInfo = text(limits.ASSISTANT_SETTING_LEN); // the settings JSON
}

export class Protocol_S2C_AssistantSetting extends ppclass('S_2_C_ASSISTANT_SETTING') {
  settingLen = count(ushort());
  settingInfo = text(limits.ASSISTANT_SETTING_LEN);
  isDrawSalary = char(); // non-zero: isDrawSalary becomes true, else false
  patrolNums = int();
  voyageNums = int();
  produceNums = int();
  talkCounts = int();
  freeSoldierNums = int();
  perDayCollectionTotalNum = int();
  perDayCollectionNum = int();
  huntingNum = int();
  towerOrderNum = int();
  playJarNum = int();
  dayTaskNum = int();
  dispatchNum = int();
  perDayContribute = int();
  isOfficerSelectDay = int(); // non-zero: isGetNation becomes true, else false
  questTimes = int();
  extraQuestTimes = int();
  autoRepair = int();
  cityBattle = int();
  appointNum = int();
  appointCdTime1 = int();
  appointCdTime2 = int();
  luckValue = int();
  appointTimes = int();
}

export class Protocol_C2S_AssistantExecutableInfo extends ppclass(
  'C_2_S_ASSISTANT_EXECUTABLE_INFO',
) {
  count = count(int());
  ids = list(int);
}

export class Protocol_S2C_AssistantExecutableInfo extends ppclass(
  'S_2_C_ASSISTANT_EXECUTABLE_INFO',
) {
  err = int(); // 0 when the answer is valid
  num = count(int());
  errCodes = list(int);
}

export class Protocol_C2S_AssistantFinish extends ppclass('C_2_S_ASSISTANT_FINISH') {
  ident = int(); // the item's ASSISTANT_TYPE
}

/** In `pp`: `num` as a short, then so many ProtocolChestReward: what the item brought. */
export class Protocol_S2C_AssistantFinish extends ppclass('S_2_C_ASSISTANT_FINISH') {
  ident = int(); // the item's ASSISTANT_TYPE
  errCode = int();
}
