import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { escapeAllButColors } from '@/engine';
import type { MailRecord } from '@/network/protocol/ProtocolMail';

/** Link in the server's format: <a href='event:2,240b0203040560'>the text</a>. */
const LINK = /<a href=(['"])(.*?)\1>(.*?)<\/a>/gs;
const LINK_COLOR = '#a8321f';
const LINE_BREAK = /<br\s*\/?>/gi;

/** The markup of a mail's text, and the targets of its links. Players can write colours, but no links. */
export function readContent({ type, content }: MailRecord): { text: string; links: string[] } {
  if (type === MAIL_TYPE.MAIL_TYPE_PLAYER) {
    return { text: escapeAllButColors(content), links: [] };
  }
  const letter = content.replace(LINE_BREAK, '\n');
  const links: string[] = [];
  let text = '';
  let end = 0;
  for (const { 0: whole, 2: target, 3: name, index } of letter.matchAll(LINK)) {
    links.push(target);
    text += escapeAllButColors(letter.slice(end, index));
    text += `<color=${LINK_COLOR}><underline>${escapeAllButColors(name)}</underline></color>`;
    end = index + whole.length;
  }
  return { text: text + escapeAllButColors(letter.slice(end)), links };
}
