/*
 * Builds the rich text of the question put before a cheer, from the current round, the kind of
 * competition and the countdown. The pieces of a line are coloured one by one and joined without a
 * gap, and the lines are then joined by a rich line break.
 */
import { Competition } from '@/cache/competition/Competition';
import { CommonConfig } from '@/core/config/CommonConfig';
import { RoundStage } from '@/core/enum/CompetitionEnum';
import { roundPlanOf } from '@/rules/competition';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';

const GREY = 0xc1bcac;
const GREEN = 0x2aff00;
const RED = 0xdc0000;
const { HOUR, MINUTE } = CommonConfig;

/** Asks whether to cheer for somebody: what it brings, what it costs, and when the next cheer is possible. */
export function cheerQuestion(name: string): string {
  const { isLocal, round } = Competition.instance;
  const write = (key: string, colour: number) =>
    StringUtil.rich(getText(`dialog.competition.dlg${key}`), colour);
  // The first round has one text for both kinds of competition; from then on isLocal decides.
  const price = round === 1 ? '6' : isLocal ? '8' : '7';
  const next = getText('dialog.competition.dlg13', timeToNext());
  return [
    [write('2', GREY), StringUtil.rich(plainText(name), GREEN), write('3', GREY)],
    [write('11', GREY), write(isLocal ? '5' : '10', GREEN), write('12', GREY)],
    [write(price, GREY)],
    [StringUtil.rich(next, RED)],
  ]
    .map((line) => line.join(''))
    .join(StringUtil.rich('\n'));
}

/**
 * In READY the round itself is still to come, so its length is added: 300 seconds left and a round
 * of 900 make 1200, shown as 0 hours and 20 minutes. Left-over seconds are dropped.
 */
function timeToNext(): string {
  const { isLocal, status, countDown, roundStage } = Competition.instance;
  const { length } = roundPlanOf(isLocal !== 0, status);
  const seconds = countDown + (roundStage === RoundStage.READY ? length : 0);
  const hours = Math.floor(seconds / HOUR) + getText('dialog.activity.activityleft.hour');
  const minutes = Math.floor((seconds % HOUR) / MINUTE);
  return `${hours}${minutes}${getText('dialog.activity.activityleft.minute')}`;
}
