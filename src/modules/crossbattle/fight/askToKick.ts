/*
 * Puts a question before the kick: the request, and right after it the optional `confirmed`, run
 * in the callback given to the message box. `confirmed` therefore does not wait for the server's
 * answer.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import type { CrossBattleGeneral } from '@/network/protocol/ProtocolCrossBattle';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

type Owner = Pick<CrossBattleGeneral, 'accid' | 'serverNameLen' | 'serverName' | 'name'>;

/** Asks the leader whether somebody shall leave the team. */
export function askToKick(
  { accid, serverNameLen, serverName, name }: Owner,
  confirmed?: () => void,
): void {
  MessageBox.Show(getText('crossBattle.text25', name), '', () => {
    CrossBattle.instance.msg.kickMemberReq(accid, serverNameLen, serverName);
    confirmed?.();
  });
}
