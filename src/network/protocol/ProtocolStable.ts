/*
 * Declares the messages for loading, unlocking, feeding, training, inspiring and levelling horses.
 * Two keys are in use: unlocking and levelling name a horse by ident, while single info, feeding,
 * training, rush and inspiring send blood. The feed and rush replies carry both keys, together
 * with the new exp.
 */
import { char, count, int, longlong, object, objects, ppclass, short } from './ProtocolBase';

// Horses.

export class HorseInfo {
  ident = int();
  exp = longlong();
  isTrain = char(); // 1: in training
}

export class Protocol_S2C_HorseInfo extends ppclass('S_2_C_HORSE_INFO') {
  rushTrainNum = int();
  rushTotalNum = int();
  trainNum = int();
  achSorce = int();
  forageNum = longlong();
  /**
   * Belongs to horseInfos, not to the training numbers above, which are plain values.
   */
  num = count(short());
  horseInfos = objects(HorseInfo);
}

export class Protocol_C2S_HorseInfo extends ppclass('C_2_S_HORSE_INFO') {}

export class Protocol_S2C_HorseFeedForage extends ppclass('S_2_C_HORSE_FEED_FORAGE') {
  ident = int();
  blood = int();
  exp = longlong();
  num = int();
}

export class Protocol_S2C_HorseTrainRush extends ppclass('S_2_C_HORSE_TRAIN_RUSH') {
  ident = int();
  blood = int();
  exp = longlong();
  rushTrainNum = int();
  rushTotalNum = int();
  rate = int();
}

/**
 * Names no horse, neither by ident nor by blood, so the effect cannot be tied to one from this
 * message alone.
 */
export class Protocol_S2C_HorseInspire extends ppclass('S_2_C_HORSE_INSPIRE') {
  effectId = int();
  effectTime = int();
}

export class Protocol_C2S_HorseSingleInfo extends ppclass('C_2_S_HORSE_SINGLE_INFO') {
  blood = int();
}

export class Protocol_S2C_HorseSingleInfo extends ppclass('S_2_C_HORSE_SINGLE_INFO') {
  horseInfo = object(HorseInfo);
}

export class Protocol_C2S_HorseUnlock extends ppclass('C_2_S_HORSE_UNLOCK') {
  ident = int();
}

export class Protocol_S2C_HorseUnlock extends ppclass('S_2_C_HORSE_UNLOCK') {
  ident = int();
}

export class Protocol_C2S_HorseLevelUp extends ppclass('C_2_S_HORSE_LEVEL_UP') {
  ident = int();
}

export class Protocol_S2C_HorseLevelUp extends ppclass('S_2_C_HORSE_LEVEL_UP') {
  ident = int();
  /**
   * A second id next to the one the request sent, so do not assume that ident is still the one to
   * use afterwards.
   */
  nextId = int();
}

/**
 * The class name is spelled Hors while its message name has HORSE; a search for HorseTrain misses
 * this request.
 */
export class Protocol_C2S_HorsTrain extends ppclass('C_2_S_HORSE_TRAIN') {
  blood = int();
}

export class Protocol_S2C_HorseTrain extends ppclass('S_2_C_HORSE_TRAIN') {
  /**
   * The only key in this reply, so the horse has to be looked up by blood, not by ident.
   */
  blood = int();
  isTrain = char(); // 1: now training
}

export class Protocol_C2S_HorsTrainRush extends ppclass('C_2_S_HORSE_TRAIN_RUSH') {
  blood = int();
}

export class Protocol_C2S_HorseBuyTrainNum extends ppclass('C_2_S_HORSE_BUY_TRAIN_NUM') {}

export class Protocol_S2C_HorseBuyTrainNum extends ppclass('S_2_C_HORSE_BUY_TRAIN_NUM') {
  trainNum = int();
}

export class Protocol_C2S_HorseInspire extends ppclass('C_2_S_HORSE_INSPIRE') {
  blood = int();
}

export class Protocol_C2S_HorseFeedForage extends ppclass('C_2_S_HORSE_FEED_FORAGE') {
  blood = int();
  num = int();
}
