import { Account } from '@/cache/account/Account';
import type { ChatLine } from '@/cache/chat/ChatLine';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { silenceIn } from './speak';

/** Shows what the player owns in a channel, and tells him when it stands there. Its owner passes on the new lines. */
export class ChannelShow {
  /** The channel in which the thing is to appear. */
  private _awaited: number | null = null;

  /** Asks the server to show it, or says why nobody there would see it. */
  start(channel: number, ask: () => void): void {
    const fault = silenceIn(channel);
    if (fault) {
      warn(fault);
      return;
    }
    this._awaited = channel;
    ask();
  }

  onLine(line: ChatLine | undefined): void {
    const isHis = line?.playerName === Account.get().role.accName;
    if (isHis && line.msg_type === this._awaited) {
      this._awaited = null;
      inform('chat.shown');
    }
  }
}
