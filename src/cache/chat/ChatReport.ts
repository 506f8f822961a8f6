import { ChatShowType } from '@/core/enum/ChatEnum';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { colored, linkMarkup, nameMarkup } from './ChatMarkup';

const REPORTS: ReadonlySet<number> = new Set([
  ChatShowType.PERSONAL_REPORT,
  ChatShowType.CORPS_REPORT,
  ChatShowType.MATCH_REPORT,
  ChatShowType.SKILL_REPORT,
  ChatShowType.NEW_CORPS_REPORT,
  ChatShowType.RAID_REPORT,
]);
const ANCHOR = "<a href='event:%d,%s'>";
const ERROR_COLOR = '#ff0000';
/** The fields of a report from the top of the arena that also names the place fought for. */
const WITH_PLACE = 6;

/** The colours of a report's names, and of the words between them. */
export interface ReportColors {
  readonly name: string;
  readonly text: string;
}

export function isReport(type: number): boolean {
  return REPORTS.has(type);
}

/** Shows who has fought whom, with a link; the text holds who shares it, the report's path and the two names. */
export function reportMarkup(text: string, type: ChatShowType, colors: ReportColors): string {
  const fields = text.split(',');
  while (fields.length < 4) {
    fields.push('');
  }
  if (type === ChatShowType.SKILL_REPORT) {
    return topReportMarkup(fields, colors);
  }
  const [sharer, path, attacker, defender] = fields;
  if (type !== ChatShowType.NEW_CORPS_REPORT && !(attacker && defender)) {
    return errorMarkup();
  }
  const names = [attacker || sharer, defender].map((name) =>
    colored(nameMarkup(name), colors.name),
  );
  const fight = names.join(colored(getText('chat.battle'), colors.text));
  return `[${fight}]${linkMarkup(getText('tower.enter.notice34'))}${anchor(type, path)}`;
}

/** Shows a fight among the first three of the arena, with a link. */
function topReportMarkup(fields: readonly string[], { name, text }: ReportColors): string {
  const [sharer, path, second, first = '', other = '', place = ''] = fields;
  if (!first || !other) {
    return errorMarkup();
  }
  const link = anchor(ChatShowType.SKILL_REPORT, `${path},${second}`);
  const rival = colored(nameMarkup(other), name);
  if (fields.length !== WITH_PLACE) {
    const who = colored(nameMarkup(sharer), name) + colored(nameMarkup(first), text);
    return `[${who}${rival}]${linkMarkup(getText('tower.enter.notice38'))}${link}`;
  }
  const fight =
    colored(nameMarkup(first), name) + colored(getText('athletics.topthree.text1'), text);
  const prize = colored(placeName(Number(place)), text);
  const label = linkMarkup(getText('athletics.topthree.text5'));
  return `[${fight}${rival}],${prize}${label}${link}`;
}

/** The texts of the places 1 to 3 begin with number 2. */
function placeName(place: number): string {
  return place >= 1 && place <= 3 ? getText(`athletics.topthree.text${place + 1}`) : '';
}

function anchor(type: ChatShowType, path: string): string {
  return StringUtil.fillMarkers(ANCHOR, type, nameMarkup(path));
}

function errorMarkup(): string {
  return colored(getText('chat.battleerror'), ERROR_COLOR);
}
