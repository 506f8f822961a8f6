/*
 * Turns one cheer record into a stage name and a coloured line of text. The result picks a text
 * key and a colour, the kind of competition picks the coin and, with the record's status, the
 * reward; name and outcome are then put into a common template.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CompetitionResult } from '@/core/enum/CompetitionEnum';
import { Label, RichText, ref } from '@/engine';
import type { CheerRecord } from '@/network/protocol/ProtocolCompetition';
import { rewardOfCheers } from '@/rules/competition';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { CompetitionUtil, nameWithServer } from './CompetitionUtil';

const { GREEN, RED, TITLE_YELLOW } = ColorConfig;
/**
 * The key completes a text name: WON leads to competition.cheer.won, drawn in green.
 */
const RESULTS: Readonly<Record<number, readonly [key: string, colour: number]>> = {
  [CompetitionResult.NONE]: ['open', TITLE_YELLOW],
  [CompetitionResult.WON]: ['won', GREEN],
  [CompetitionResult.LOST]: ['lost', RED],
};

/** For whom the player has cheered in a stage, and what has come of it. */
export class InspireRecordItem extends UIItem {
  private _stage = ref(Label, 'round_name');
  private _detail = ref(RichText, 'detail');

  override init({ round, status, accountName, serverID, result }: CheerRecord): void {
    this._stage.text = getText(CompetitionUtil.roundNames().get(round) ?? '');
    // A result that is not in the table is treated like NONE.
    const [key, colour] = RESULTS[result] ?? RESULTS[CompetitionResult.NONE];
    const { isLocal } = Competition.instance;
    const coin = getText(`competition.points.${isLocal ? 'local' : 'cross'}`);
    const reward = rewardOfCheers(isLocal !== 0, status);
    const outcome = getText(`competition.cheer.${key}`, reward, coin);
    // plainText comes first; in reverse order it would also be given the colour markup that rich
    // adds.
    const name = StringUtil.rich(plainText(nameWithServer(serverID, accountName)), TITLE_YELLOW);
    this._detail.text = StringUtil.format(
      getText('competition.cheer.for'),
      name,
      StringUtil.rich(outcome, colour),
    );
  }
}
