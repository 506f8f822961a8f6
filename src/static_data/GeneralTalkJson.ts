import { MathUtil } from '@/utils/MathUtil';
import { BaseStaticDataJson } from './BaseStaticDataJson';

/** What generals say in the tavern. */
export class GeneralTalkJson extends BaseStaticDataJson<{ ident: number; content: string }> {
  static readonly FILE_NAME = 'GeneralTalk';
  protected readonly topKey = 'Talk';

  getRandomTalkStr(): string {
    const talks = Object.values(this.json);
    return talks[MathUtil.randomRangeInt(0, talks.length - 1)].content;
  }
}
