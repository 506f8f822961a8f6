import { char, count, double, int, list, ppclass, short, uint } from './ProtocolBase';

// The levy.

export class Protocol_C2S_LoadCollectionInfo extends ppclass('C_2_S_LOAD_COLLECTION_INFO') {}

export class Protocol_S2C_LoadCollectionInfo extends ppclass('S_2_C_LOAD_COLLECTION_INFO') {
  popularity = char();
  accountLevel = short();
  collectionTechLevel = short();
  coinageLevel = short();
  perDayCollectionTotalNum = short();
  perDayCollectionNum = short();
  prosperity = int();
  forceCollectionNeedCoin = uint();
  residentLevelNum = uint();
  development = double();
  collectionAdd = double();
  investmentAdd = double(); // investment bonus as a fraction
  collectMasterAdd = double(); // levy bonus as a fraction
  smeltMasterAdd = double(); // smelting bonus as a fraction, read by the smelting screen's price
  eventNum = count(short());
  eventId = list(int);
}

export class Protocol_C2S_Collection extends ppclass('C_2_S_COLLECTION') {}

export class Protocol_S2C_Collection extends ppclass('S_2_C_COLLECTION') {
  popularity = char();
  collectionTechLevel = char();
  isHaveGoldenCoins = char();
  isHaveContribute = char();
  coolRefreshTime = uint();
  collectionEventId = uint();
  money = uint();
}

export class Protocol_C2S_ForceCollection extends ppclass('C_2_S_FORCE_COLLECTION') {}

export class Protocol_S2C_ForceCollection extends ppclass('S_2_C_FORCE_COLLECTION') {
  popularity = char();
  collectionTechLevel = char();
  isHaveGoldenCoins = char();
  isHaveContribute = char();
  nextForceCost = uint();
  collectionEventId = uint();
  forceCost = uint();
  money = uint();
}

export class Protocol_C2S_EventSelect extends ppclass('C_2_S_EVENT_SELECT') {
  selectEventId = char(); // the chosen option: 1 for option A, 2 for option B
  index = int();
}

export class Protocol_S2C_EventSelect extends ppclass('S_2_C_EVENT_SELECT') {
  ret = char(); // 0: the choice was accepted and the option's rewards are shown
}

export class Protocol_C2S_FramHarvest extends ppclass('C_2_S_FRAM_HARVEST') {}

export class Protocol_S2C_FramHarvest extends ppclass('S_2_C_FRAM_HARVEST') {
  result = char(); // 0: harvested; any other value: refused
  harvest = uint();
  cd_time = uint();
}
