import type { TextContent } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

export interface WomenTalkRow {
  /** The situation, a `CONFIDANT_WOMEN_TALK_TYPE`. */
  functionType: number;
  /** Case of the situation: for gifts 1 stands for the wife, for proposals for the yes. */
  sendTo: number;
  /** The rank of favour that the line suits. */
  dear: number;
  temperaType: number;
  talkType: number;
  /** The picture of the speaker. */
  gicon: string;
  Content: TextContent[];
}

/** Words of confidants and others in talks. */
export class WomenTalkJson extends StaticDataInfo<{ Talk: WomenTalkRow[] }> {
  static readonly FILE_NAME = 'WomenTalk';

  getTalkListByType(functionType: number): WomenTalkRow[] {
    return this._data.Talk.filter((row) => row.functionType === functionType);
  }

  getTalksByTypeAndSendTo(functionType: number, sendTo: number): WomenTalkRow[] {
    return this.getTalkListByType(functionType).filter((row) => row.sendTo === sendTo);
  }

  getTalksByDearAndTypeAndSendTo(
    dear: number,
    functionType: number,
    sendTo: number,
  ): WomenTalkRow | null {
    const talks = this.getTalksByTypeAndSendTo(functionType, sendTo);
    return talks.find((row) => row.dear === dear) ?? null;
  }
}
