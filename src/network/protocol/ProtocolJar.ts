import { limits } from '@/config/settings';
import { count, int, objects, ppclass, short, text } from './ProtocolBase';

export class Protocol_C2S_PlayJarInfo extends ppclass('C_2_S_PLAY_JAR_INFO') {}

export class Protocol_S2C_PlayJarInfo extends ppclass('S_2_C_PLAY_JAR_INFO') {
  hitCount = int();
  times = int();
  jarInfo = int();
  rewardInfo = int();
  jarInfoAd = int();
  rewardInfoAd = int();
  jarInfoSp = int();
  rewardInfoSp = int();
  rate = int();
}

export class Protocol_C2S_PlayJarHit extends ppclass('C_2_S_PLAY_JAR_HIT') {
  pos = int();
  jarType = int();
}

export class Protocol_S2C_PlayJarHit extends ppclass('S_2_C_PLAY_JAR_HIT') {
  index = int();
  pos = int();
  jarType = int();
}

export class Protocol_C2S_PlayJarBomb extends ppclass('C_2_S_PLAY_JAR_BOMB') {
  jarType = int();
}

export class Protocol_S2C_PlayJarBomb extends ppclass('S_2_C_PLAY_JAR_BOMB') {
  jarType = int();
}

export class Protocol_C2S_PlayJarReset extends ppclass('C_2_S_PLAY_JAR_RESET') {
  jarType = int();
}

export class Protocol_S2C_PlayJarReset extends ppclass('S_2_C_PLAY_JAR_RESET') {
  jarType = int();
}

export class PlayJarRecord {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  costType = int();
  value = int();
}

export class Protocol_S2C_PlayJarRecord extends ppclass('S_2_C_PLAY_JAR_RECORD') {
  count = count(int());
  playJarRecord = objects(PlayJarRecord);
}

export class Protocol_C2S_PlayJarLeave extends ppclass('C_2_S_PLAY_JAR_LEAVE') {}
