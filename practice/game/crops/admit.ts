/*
 * Enrolls a player in a corps first and spreads the news afterwards: his record goes to all
 * members, his standing and the corps' battles to himself. A player who is not simulated is also
 * greeted in the chat and by letter.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { encode } from '../../link/text';
import type { Player } from '../Player';
import { now } from '../time';
import type { Corps } from './Corps';
import type { CorpsOffice } from './CorpsOffice';
import { tellBattlesOf } from './corpsNews';
import { JOINED, WELCOMES } from './corpsTexts';
import { memberInfo } from './memberInfo';

/** Makes a player a member of a corps, and informs him and the other members. */
export function admit(player: Player, corps: Corps, office: CorpsOffice): void {
  // The enrolment happens inside this call, so the member count below and the standing sent later
  // already include him.
  const { name, ...info } = memberInfo(corps, corps.enroll(player), office);
  const bytes = encode(player.name);
  const answer = {
    ...info,
    server_time: now(),
    crops_id: corps.id,
    current_num: corps.members.length,
    member_name_len: bytes.length,
    member_name: [...new Int8Array(bytes)],
  };
  office.tellMembers(corps, (tell) => tell(Protocol.S_2_C_CONFIRM_APPLY, answer));
  office.tellStanding(player);
  tellBattlesOf(corps, player, office);
  if (office.isIdle(player)) return;
  const { leader, founding } = corps;
  if (leader && founding) office.speak(leader, founding.welcome.replace('{you}', player.name));
  office.comment(corps, JOINED, player);
  office.write(corps, player, WELCOMES);
}
