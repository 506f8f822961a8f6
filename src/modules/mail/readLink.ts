import { MAIL_SHOW_TYPE } from '@/core/enum/TypeEnum';

/** Target of a link in a mail. */
export interface MailLink {
  readonly type: MAIL_SHOW_TYPE;
  readonly args: readonly [first: string, second: string];
}

/** Reads "event:type,first,second". */
export function readLink(link: string): MailLink {
  const [target, first = '', second = ''] = link.split(',');
  return { type: Number.parseInt(target.split(':')[1] ?? '', 10), args: [first, second] };
}

/** Whether it is the battle between two players, which has a page of its own for others. */
export const isReplay = ({ type }: MailLink): boolean =>
  type === MAIL_SHOW_TYPE.BATTLE_REPORT || type === MAIL_SHOW_TYPE.BATTLE_REPORT1;
