import { MathUtil } from '@/utils/MathUtil';
import { BaseStaticDataJson } from './BaseStaticDataJson';

interface GeneralTalkRow {
  ident: number;
  content: string;
  /** The only one who says this. */
  speaker?: string;
}

/** Words of generals in the tavern. */
export class GeneralTalkJson extends BaseStaticDataJson<GeneralTalkRow> {
  static readonly FILE_NAME = 'GeneralTalk';
  protected readonly topKey = 'Talk';

  /** Random line of a speaker; empty if he has none. */
  getRandomTalkStr(speaker?: string): string {
    const rows = Object.values(this.json);
    const own = rows.filter((row) => row.speaker && row.speaker === speaker);
    const talks = own.length > 0 ? own : rows.filter((row) => !row.speaker);
    return talks[MathUtil.randomRangeInt(0, talks.length - 1)].content;
  }
}
